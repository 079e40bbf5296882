/*
 * Gives the routes that have parameters an address with real values in place of them. The keys
 * must repeat the paths of the route list letter by letter. Samples of the second framework also
 * name, under `as`, the account they belong to.
 */
import type { Samples } from '@/features/routes'

export default {
  '/crop-planner-vue/season/:seasonId': { at: '/crop-planner-vue/season/crop-of-plot-thompson' },
  '/crop-planner-vue-v2/season/:seasonId': {
    as: '9000000002',
    at: '/crop-planner-vue-v2/season/crop-of-plot-v2-grape',
  },
  '/crop-planner/season/:seasonId': { at: '/crop-planner/season/crop-of-plot-bhagwa' },
  '/crop-planner-vue-v2/season/:seasonId/spray': {
    as: '9000000002',
    at: '/crop-planner-vue-v2/season/crop-of-plot-v2-grape/spray',
  },
  '/crop-history/:plotId': { at: '/crop-history/plot-thompson' },
  '/harvested-crop-data/plot/:plotId/season/:seasonId': {
    at: '/harvested-crop-data/plot/plot-thompson/season/season-past-crop-of-plot-thompson',
  },
} satisfies Samples
