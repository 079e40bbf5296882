/*
 * Registers the one page of this area, whose component is imported only when `load` is called.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/information-management',
    name: 'information-management',
    group: 'info-management',
    topLevel: true,
    page: 'informationManagement',
    load: () => import('./InformationManagement.vue'),
  },
] satisfies AreaRoute[]
