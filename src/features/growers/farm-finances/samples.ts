/*
 * Gives a filled-in example address for each route pattern here that has parameters.
 */
import type { Samples } from '@/features/routes'

export default {
  '/kirvo-farms/activity-details/:activityId': { at: '/kirvo-farms/activity-details/activity-patil-11' },
  '/kirvo-farms/report/:plotId/:activity': {
    at: '/kirvo-farms/report/plot-thompson/labourDetails?filter=all&transactionType=EXPENSE',
  },
} satisfies Samples
