import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/dashboard',
    name: 'dashboard',
    topLevel: true,
    page: 'PlotSelectV2',
    sample: { alsoAs: ['9000000004', '9000000009', '9000000086'] },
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
