/*
 * Lists the one onboarding page, whose code loads on demand.
 */
import type { AreaRoute } from '../routes'

export default [
  { path: '/get-started', page: 'personalDetailsScreen', load: () => import('./PersonalDetailsScreen.vue') },
] satisfies AreaRoute[]
