import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/get-started',
    name: 'get-started',
    sample: { as: '9000000021' },
    page: 'personalDetailsScreen',
    load: () => import('./PersonalDetailsScreen.vue'),
  },
] satisfies AreaRoute[]
