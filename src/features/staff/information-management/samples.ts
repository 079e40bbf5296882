/*
 * Gives the sample entry for the page at `/information-management`, checked against the `Samples`
 * type.
 */
import type { Samples } from '@/features/routes'

export default {
  '/information-management': { as: '9000000099' },
} satisfies Samples
