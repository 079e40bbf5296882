/*
 * Declares two disease analytics routes, one to pick a plot and one for the history of the plot
 * named in the path. Each page is imported only when its load is called.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/disease-analytics',
    name: 'disease-analytics',
    title: 'nav_disease_analytics',
    back: '/diesease-prediction',
    page: 'diseaseAnalyticsPlotSelection',
    load: () => import('./history/PlotPickerPage.vue'),
  },
  {
    path: '/disease-analytics/plot/:plotId',
    name: 'disease-analytics-dashboard',
    back: '/diesease-prediction',
    page: 'diseaseAnalytics',
    load: () => import('./history/PlotHistoryPage.vue'),
    props: true,
    rebuildOn: ['plotId'],
    sample: { at: '/disease-analytics/plot/plot-thompson' },
  },
] satisfies AreaRoute[]
