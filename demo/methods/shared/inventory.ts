/*
 * Lists the inventory items of the caller's customer by name, as plain records or with their
 * stock. Both ways go through ownItems, which keeps the items of other customers out.
 */
import type { InventoryMethods, StockGroupRecord } from '../../../src/backend/records'
import { itemRecord, items, stockOf } from '../../world'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'

const byName = (a: { name: string }, b: { name: string }) => a.name.localeCompare(b.name)

/**
 * Without types, items of every type pass; an empty list lets none through.
 */
function ownItems(caller: Caller, types?: readonly string[]) {
  const { customer } = caller.signedIn()
  return items.find((item) => item.customer === customer && (!types || types.includes(item.type))).toSorted(byName)
}

const wanted: Record<string, (group: StockGroupRecord) => boolean> = {
  AVAILABLE: ({ stocks }) => stocks.length > 0,
  UNAVAILABLE: ({ stocks }) => stocks.length === 0,
}

export const inventory: Handlers<InventoryMethods> = {
  getInventoryItems(type) {
    return ownItems(this, type ? [type] : undefined).map(itemRecord)
  },

  // 'ALL' has no entry in wanted, so the lookup gives undefined and the group stays.
  getInventoryStock(types, status = 'ALL') {
    return ownItems(this, types)
      .flatMap(stockOf)
      .filter((group) => wanted[status]?.(group) ?? true)
  },
}
