/*
 * Gives the public profile a sample address, including its user parameter.
 */
import type { Samples } from '@/features/routes'

export default {
  '/public-profile': { at: '/public-profile?user=user-9000000004' },
} satisfies Samples
