/*
 * Gives the pause route a concrete address, with `:deviceSerialNo` filled in.
 */
import type { Samples } from '@/features/routes'

export default {
  '/billing-details/subscriptions/pause/:deviceSerialNo': {
    at: '/billing-details/subscriptions/pause/861234050009062',
  },
} satisfies Samples
