/*
 * Gives an address with its values filled in for route patterns of this area. The keys repeat the
 * paths in routes.ts letter for letter, so they change together.
 */
import type { Samples } from '@/features/routes'

export default {
  '/farm/:farmId': { at: '/farm/farm-sahyadri' },
  '/farm/:farmId/plot/:plotId': { at: '/farm/farm-sahyadri/plot/plot-thompson' },
  '/crop-add/:plotId': { at: '/crop-add/plot-thompson' },
  '/crop-v2-add-crop/:plotId': { as: '9000000002', at: '/crop-v2-add-crop/plot-v2-empty' },
  '/device-add/:plotId': { at: '/device-add/plot-seven' },
  '/select-plot': { at: '/select-plot?deviceId=100000000000001' },
} satisfies Samples
