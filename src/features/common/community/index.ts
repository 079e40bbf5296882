import { onDemand } from '@/ui/onDemand'
import type DeviceOfferType from './device-offer/DeviceOffer.vue'

/** What the field device would do for the crop, in place of a feature that needs one. */
export const upgradeToKirvoSense: typeof DeviceOfferType = onDemand(() =>
  import('./device-offer/DeviceOffer.vue').then((part) => part.default),
)

export { enrol, isEnrolled } from './fresh/enrolment'
