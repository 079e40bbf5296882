import { onOpening } from '@/ui/overlays/onOpening'
import type DripDetailsType from './DripDetailsBottomSheet.vue'
import type TransplantationType from './TransplantationBottomSheet.vue'

export const DripDetailsBottomSheet: typeof DripDetailsType = onOpening(() =>
  import('./DripDetailsBottomSheet.vue').then((file) => file.default),
)
export const TransplantationBottomSheet: typeof TransplantationType = onOpening(() =>
  import('./TransplantationBottomSheet.vue').then((file) => file.default),
)
