/*
 * Declares the list of users and the page for one user's access rights, which takes the id from
 * its path and leads back to the list.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  { path: '/admin/users', name: 'users', topLevel: true, page: 'Users', load: () => import('./list/UsersPage.vue') },
  {
    path: '/manage-user-accessright/:userId',
    name: 'manage-user-access-rights',
    page: 'ManageAccessRight',
    load: () => import('./rights/AccessRightsPage.vue'),
    title: 'access_rights_heading',
    back: '/admin/users',
  },
] satisfies AreaRoute[]
