/*
 * Holds samples for the developer routes; the authorization page's has a query instead of an `as`.
 */
import type { Samples } from '@/features/routes'

export default {
  '/developer-options': { as: '9000000004' },
  '/debug-data': { as: '9000000004' },
  '/oauth/authorize': {
    at: '/oauth/authorize?client_id=field-notes&redirect_uri=%2Foauth%2Fsample-application&state=7',
  },
} satisfies Samples
