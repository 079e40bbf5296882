/*
 * Gives the addresses with an `:itemId` a concrete example, with the measure in the query.
 */
import type { Samples } from '@/features/routes'

export default {
  '/kirvo-inventory/edit/:itemId': { at: '/kirvo-inventory/edit/item-patil-urea?type=WEIGHT' },
  '/kirvo-inventory/stock-details/:itemId': { at: '/kirvo-inventory/stock-details/item-patil-urea?type=WEIGHT' },
} satisfies Samples
