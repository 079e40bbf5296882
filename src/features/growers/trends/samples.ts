/*
 * Gives each trends path that has parameters an address to open it at; keys repeat the route's
 * path exactly.
 */
import type { Samples } from '@/features/routes'

export default {
  '/analytics/sensor/:sensorId': { at: '/analytics/sensor/telemetry-plot-thompson?plot=plot-thompson' },
  '/trends-pastdata/:plot/past-season/:seasonId': {
    at: '/trends-pastdata/plot-thompson/past-season/past-crop-of-plot-thompson',
  },
  '/trends/sensor/:sensorId': { at: '/trends/sensor/telemetry-plot-thompson?plot=plot-thompson' },
} satisfies Samples
