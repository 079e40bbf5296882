/*
 * Samples for the nutrient management routes; the keys must equal the routes' paths.
 */
import type { Samples } from '@/features/routes'

const HOME = '/information-management/nutrient-management'

export default {
  [HOME]: { as: '9000000032' },
  [`${HOME}/fertilizer-list`]: { as: '9000000032' },
  [`${HOME}/6tier-classification`]: { as: '9000000032' },
} satisfies Samples
