/*
 * Gives the device routes a sample user, and a filled-in address in `at` where the path has a
 * parameter.
 */
import type { Samples } from '@/features/routes'

/** Who looks after devices. */
const as = '9000000033'

export default {
  '/device-management': { as },
  '/device-management/create': { as },
  '/device-management/modify/:deviceId': { at: '/device-management/modify/861234050009062', as },
  '/device-management/details/:deviceId': { at: '/device-management/details/861234050009062', as },
  '/manage-device': { as },
} satisfies Samples
