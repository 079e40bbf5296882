/*
 * Declares the two pages for signed-out users, in the `public` group.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/',
    name: 'home',
    topLevel: true,
    page: 'authScreen',
    group: 'public',
    forSignedOut: true,
    load() {
      // The largest thing on the page comes beside its code.
      new Image().src = '/v2/enter-mobile-number.png'
      // The image request above isn't awaited, so it runs while this import fetches the page.
      return import('./SignInPage.vue')
    },
  },
  {
    path: '/forgot-password',
    name: 'forgot-password',
    title: 'onboarding_v4_forgot_password_heading_label',
    page: 'forgotPasswordScreen',
    group: 'public',
    forSignedOut: true,
    load: () => import('./ForgotPasswordPage.vue'),
  },
] satisfies AreaRoute[]
