import { onDemand } from '@/ui/onDemand'

/** What the field device would do for the crop, in place of a feature that needs one. */
export const upgradeToKirvoSense = onDemand(() => import('./device-offer/DeviceOffer.vue'))

export { enrol, isEnrolled } from './fresh/enrolment'
