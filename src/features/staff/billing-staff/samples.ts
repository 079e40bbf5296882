/*
 * Gives each billing route a user to test it as; the keys must equal the paths in `routes.ts`.
 */
import type { Samples } from '@/features/routes'

export default {
  '/billing-dashboard': { as: '9000000034' },
  '/manage-customer-billing/:customerId': { at: '/manage-customer-billing/customer-patil', as: '9000000031' },
} satisfies Samples
