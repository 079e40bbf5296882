import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/get-started',
    name: 'get-started',
    title: 'onboarding_v4_personal_details_welcome_to_kirvo_heading_label',
    page: 'personalDetailsScreen',
    load: () => import('./PersonalDetailsScreen.vue'),
    // Who is through would save everything a second time.
    enter: async () => ((await import('@/session')).isOnboarded() ? '/dashboard' : undefined),
  },
] satisfies AreaRoute[]
