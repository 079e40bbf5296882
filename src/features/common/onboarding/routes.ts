import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/get-started',
    name: 'get-started',
    page: 'personalDetailsScreen',
    load: () => import('./PersonalDetailsScreen.vue'),
  },
] satisfies AreaRoute[]
