/*
 * Declares the one route of the plot dashboard, whose page is imported when `load` is called.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/plot-dashboard-v3/:plotId/:paramLv1?/:paramLv2?/:paramLv3?/:paramLv4?',
    name: 'plot-dashboard-v3',
    page: 'PlotDashboardV3',
    ofToday: true,
    keepOn: ['paramLv1', 'paramLv2', 'paramLv3', 'paramLv4'],
    load: () => import('./PlotDashboardV3.vue'),
  },
] satisfies AreaRoute[]
