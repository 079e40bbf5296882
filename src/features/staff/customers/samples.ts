/*
 * Pairs each customer route with an `as` value, and the one with a parameter with a concrete
 * address.
 */
import type { Samples } from '@/features/routes'

export default {
  '/manage-customer': { as: '9000000031' },
  '/manage-customer-entitlement': { as: '9000000099' },
  '/customer-update-logs/:customer': { at: '/customer-update-logs/customer-patil', as: '9000000031' },
  '/user-search-delete': { as: '9000000099' },
} satisfies Samples
