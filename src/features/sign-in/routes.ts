import type { AreaRoute } from '../routes'
import { signedInUsersLeave } from './signedInUsersLeave'

export default [
  {
    path: '/',
    name: 'home',
    page: 'authScreen',
    group: 'public',
    enter: signedInUsersLeave,
    load: () => import('./SignInPage.vue'),
  },
  {
    path: '/forgot-password',
    name: 'forgot-password',
    page: 'forgotPasswordScreen',
    group: 'public',
    enter: signedInUsersLeave,
    load: () => import('./ForgotPasswordPage.vue'),
  },
] satisfies AreaRoute[]
