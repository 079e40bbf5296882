/*
 * Wraps each sheet's dynamic import in `onOpening`, keeping both out of static imports.
 */
import { onOpening } from '@/ui/overlays/onOpening'

export const DripDetailsBottomSheet = onOpening(() => import('./DripDetailsBottomSheet.vue'))
export const TransplantationBottomSheet = onOpening(() => import('./TransplantationBottomSheet.vue'))
