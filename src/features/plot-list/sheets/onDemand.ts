/*
 * Wraps two bottom sheets so that each has its own dynamic import; the imports above are types
 * only and load no component code.
 */
import { onDemand } from '@/ui/onDemand'
import type DripDetailsType from './DripDetailsBottomSheet.vue'
import type TransplantationType from './TransplantationBottomSheet.vue'

/** The plots show first; what asks for more follows. */
export const DripDetailsBottomSheet: typeof DripDetailsType = onDemand(() =>
  import('./DripDetailsBottomSheet.vue').then((file) => file.default),
)
export const TransplantationBottomSheet: typeof TransplantationType = onDemand(() =>
  import('./TransplantationBottomSheet.vue').then((file) => file.default),
)
