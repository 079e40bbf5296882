/*
 * Lists the profile's one page, whose code loads on demand through the dynamic import.
 */
import type { AreaRoute } from '../routes'

export default [
  { path: '/profile', name: 'profile', topLevel: true, page: 'Profile', load: () => import('./ProfilePage.vue') },
] satisfies AreaRoute[]
