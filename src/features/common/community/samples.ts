/*
 * Holds samples keyed by route path; the listing form's also gives a full address with its query.
 */
import type { Samples } from '@/features/routes'

export default {
  '/upgrade': { as: '9000000003' },
  '/buy-kirvo': { as: '9000000003' },
  '/rate-app': { as: null },
  '/kirvo-fresh': { as: '9000000007' },
  '/kirvo-fresh-add-edit': { at: '/kirvo-fresh-add-edit?editFreshSupply=fresh-tomato', as: '9000000007' },
} satisfies Samples
