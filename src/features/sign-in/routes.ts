/*
 * Lists the sign-in page and the one for a forgotten password. Both open without a signed-in user,
 * and `forSignedOut` sends on whoever is signed in already.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/',
    name: 'home',
    topLevel: true,
    page: 'authScreen',
    group: 'public',
    forSignedOut: true,
    sample: { as: null },
    load: () => import('./SignInPage.vue'),
  },
  {
    path: '/forgot-password',
    name: 'forgot-password',
    page: 'forgotPasswordScreen',
    group: 'public',
    forSignedOut: true,
    sample: { as: null },
    load: () => import('./ForgotPasswordPage.vue'),
  },
] satisfies AreaRoute[]
