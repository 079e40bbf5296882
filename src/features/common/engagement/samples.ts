/*
 * Gives one route path an example address with its query, and an `as` value.
 */
import type { Samples } from '@/features/routes'

export default {
  '/information-management/feature-launch-discovery-alerts/view': {
    at: '/information-management/feature-launch-discovery-alerts/view?alertId=alert-satellite',
    as: '9000000072',
  },
} satisfies Samples
