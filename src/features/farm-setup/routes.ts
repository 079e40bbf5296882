import type { AreaRoute } from '../routes'

const farms: AreaRoute[] = []

const wizards: AreaRoute[] = [
  {
    path: '/farm-management/create',
    name: 'add-plot',
    page: 'farmPlotAddFlow',
    load: () => import('./wizards/FarmPlotAddFlow.vue'),
  },
]

export default [...farms, ...wizards] satisfies AreaRoute[]
