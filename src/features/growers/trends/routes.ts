/*
 * Lists the pages of the trends area as plain data, which satisfies checks against AreaRoute
 * without widening the literals. A page's code is fetched only when its load runs, so the table
 * itself stays small. The pages below the list lead back to /analytics.
 */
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
    ofToday: true,
    back: '/analytics',
    load: () => import('./page/TrendsDashboard.vue'),
  },
  {
    path: '/trends-pastdata/:plot/past-season/:seasonId',
    name: 'trends-pastdata',
    page: 'TrendsDashboardPastData',
    back: '/analytics',
    load: () => import('./page/PastSeasonTrends.vue'),
  },
  {
    path: '/trends/sensor/:sensorId',
    name: 'trends-dashboard',
    page: 'AnalyticsDashboard',
    ofToday: true,
    back: '/analytics',
    load: () => import('./first-generation/AnalyticsDashboard.vue'),
  },
] satisfies AreaRoute[]
