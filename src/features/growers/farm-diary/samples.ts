/*
 * Gives an example address for each of the diary's route patterns, with the parameters filled in.
 */
import type { Samples } from '@/features/routes'

export default {
  '/kirvo-farms/create/:plotId': { at: '/kirvo-farms/create/plot-thompson' },
  '/kirvo-farms/create/:plotId/:activity': { at: '/kirvo-farms/create/plot-thompson/WEEDING' },
  '/kirvo-farms/update/:activityId': { at: '/kirvo-farms/update/activity-patil-11' },
} satisfies Samples
