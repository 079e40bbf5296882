/*
 * Pairs each dashboard route pattern with a concrete path that fills in all its parameters.
 */
import type { Samples } from '@/features/routes'

export default {
  '/plot-dashboard/:plotId/:nodevice': { at: '/plot-dashboard/plot-chavan/GSM_GATEWAY', as: '9000000008' },
  '/plot-select/:plotId/sensor/:sensorId/lat/:lat/long/:long/:nodevice': {
    at: '/plot-select/plot-more/sensor/telemetry-plot-more/lat/0/long/0/GSM_GATEWAY',
    as: '9000000009',
  },
} satisfies Samples
