import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/plot-dashboard/:plotId/:nodevice',
    page: 'PlotDashboard',
    load: () => import('./second/PlotDashboard.vue'),
    props: true,
    rebuildOn: ['plotId', 'nodevice'],
    sample: { at: '/plot-dashboard/plot-chavan/GSM_GATEWAY', as: '9000000008' },
  },
  {
    path: '/plot-select/:plotId/sensor/:sensorId/lat/:lat/long/:long/:nodevice',
    name: 'plot-dashboard',
    page: 'FirstPlotDashboard',
    load: () => import('./first/PlotDashboard.vue'),
    props: true,
    rebuildOn: ['plotId', 'nodevice'],
    back: '/dashboard',
    sample: {
      at: '/plot-select/plot-more/sensor/telemetry-plot-more/lat/0/long/0/GSM_GATEWAY',
      as: '9000000009',
    },
  },
] satisfies AreaRoute[]
