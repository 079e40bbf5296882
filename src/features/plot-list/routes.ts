/*
 * Declares the routes of the plot list and the growth stage page, importing each page's component
 * only when its load function is called.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/dashboard',
    name: 'dashboard',
    topLevel: true,
    page: 'PlotSelectV2',
    load: () => import('./PlotSelectV2.vue'),
  },
  {
    path: '/crop-growth-stage/:id',
    name: 'crop-growth-stage',
    page: 'CropGrowthStages',
    sample: { at: '/crop-growth-stage/plot-thompson' },
    rebuildOn: ['id'],
    load: () => import('./stages/CropGrowthStages.vue'),
  },
] satisfies AreaRoute[]
