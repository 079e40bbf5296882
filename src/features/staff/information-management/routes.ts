import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/information-management',
    name: 'information-management',
    group: 'info-management',
    topLevel: true,
    sample: { as: '9000000099' },
    page: 'informationManagement',
    load: () => import('./InformationManagement.vue'),
  },
] satisfies AreaRoute[]
