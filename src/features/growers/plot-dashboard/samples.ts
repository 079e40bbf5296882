/*
 * Pairs the dashboard's path pattern with one concrete address.
 */
import type { Samples } from '@/features/routes'

export default {
  '/plot-dashboard-v3/:plotId/:paramLv1?/:paramLv2?/:paramLv3?/:paramLv4?': {
    at: '/plot-dashboard-v3/plot-thompson/current/my-sensors',
  },
} satisfies Samples
