/*
 * Declares the two plot dashboards as routes; each page's component is imported dynamically, so
 * its code is fetched only once load is called.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/plot-dashboard/:plotId/:nodevice',
    name: 'plot-dashboard-vue',
    page: 'PlotDashboard',
    ofToday: true,
    load: () => import('./second/PlotDashboard.vue'),
  },
  {
    path: '/plot-select/:plotId/sensor/:sensorId/lat/:lat/long/:long/:nodevice',
    name: 'plot-dashboard',
    page: 'FirstPlotDashboard',
    ofToday: true,
    keepOn: ['sensorId', 'lat', 'long'],
    load: () => import('./first/PlotDashboard.vue'),
    back: '/dashboard',
  },
] satisfies AreaRoute[]
