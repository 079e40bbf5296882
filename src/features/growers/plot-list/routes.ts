/*
 * Declares the area's two pages; each is loaded by a dynamic import, and `satisfies` checks the
 * entries without widening their types.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/dashboard',
    name: 'dashboard',
    topLevel: true,
    page: 'PlotSelectV2',
    ofToday: true,
    load: () => import('./PlotSelectV2.vue'),
  },
  {
    path: '/crop-growth-stage/:id',
    name: 'crop-growth-stage',
    title: 'crop_growth_details_page_title',
    page: 'CropGrowthStages',
    ofToday: true,
    load: () => import('./stages/CropGrowthStages.vue'),
  },
] satisfies AreaRoute[]
