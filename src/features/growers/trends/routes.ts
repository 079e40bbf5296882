import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/analytics',
    name: 'analytics',
    page: 'TrendsPlotSelect',
    topLevel: true,
    load: () => import('./plot-list/TrendsPlotSelect.vue'),
  },
  {
    path: '/analytics/sensor/:sensorId',
    name: 'analytics-dashboard',
    page: 'TrendsDashboard',
    back: '/analytics',
    load: () => import('./page/TrendsDashboard.vue'),
    rebuildOn: ['sensorId'],
    sample: { at: '/analytics/sensor/telemetry-plot-thompson?plot=plot-thompson' },
  },
  {
    path: '/trends-pastdata/:plot/past-season/:seasonId',
    name: 'trends-pastdata',
    page: 'TrendsDashboardPastData',
    back: '/analytics',
    load: () => import('./page/PastSeasonTrends.vue'),
    props: true,
    rebuildOn: ['plot', 'seasonId'],
    sample: { at: '/trends-pastdata/plot-thompson/past-season/past-crop-of-plot-thompson' },
  },
  {
    path: '/trends/sensor/:sensorId',
    name: 'trends-dashboard',
    page: 'AnalyticsDashboard',
    back: '/analytics',
    load: () => import('./first-generation/AnalyticsDashboard.vue'),
    props: true,
    rebuildOn: ['sensorId'],
    sample: { at: '/trends/sensor/telemetry-plot-thompson?plot=plot-thompson' },
  },
] satisfies AreaRoute[]
