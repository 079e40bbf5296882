/*
 * Declares the user's own profile and the public one as routes. Each page is imported when its
 * `load` is called.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/profile',
    name: 'profile',
    title: 'page_profile_profile',
    topLevel: true,
    page: 'Profile',
    load: () => import('./ProfilePage.vue'),
  },
  {
    path: '/public-profile',
    name: 'public-profile',
    title: 'page_profile_profile',
    page: 'PublicProfile',
    load: () => import('./PublicProfilePage.vue'),
  },
] satisfies AreaRoute[]
