import type { AreaRoute } from '../routes'

export default [
  { path: '/dashboard', name: 'dashboard', page: 'PlotSelectV2', load: () => import('./PlotSelectV2.vue') },
] satisfies AreaRoute[]
