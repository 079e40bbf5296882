/*
 * Pairs each address pattern with an "as" value, and with a concrete address in "at" where the
 * pattern has parameters.
 */
import type { Samples } from '@/features/routes'
import { HOME } from './address'

const as = '9000000032'

export default {
  [HOME]: { as },
  [`${HOME}/crop/:cropIdentifier`]: { at: `${HOME}/crop/KIRVO_CROP_GRAPE`, as },
  [`${HOME}/crop/:cropIdentifier/variety/:varietyIdentifier`]: {
    at: `${HOME}/crop/KIRVO_CROP_GUAVA/variety/GUAVA_VNR_BIHI`,
    as,
  },
  [`${HOME}/varietyProperties/:propertyId`]: { at: `${HOME}/varietyProperties/00000000000000000000006f`, as },
} satisfies Samples
