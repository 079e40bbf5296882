import { randomUUID } from 'node:crypto'
import type { StockTransactionRecord } from '../../../src/backend/records'
import type { MeasurementType, StockUnit } from '../../../src/format/stockUnits'
import { fail } from '../../protocol/caller'
import { amountOf, converted, inEveryUnit, items, leftIn, lots, lotsOf, pricesOf, stockUses, usesOf } from './lots'

/** What an entry says it took out of a lot. */
interface Draw {
  stockId: string
  quantity: number
  unit: StockUnit
}

/** Amounts that differ by less are the same: 0.7 + 0.1 is 0.8. */
const HAIR = 1e-6

const ofActivity = (activityId: string) => stockUses.find((use) => use.activityId === activityId)

/**
 * Takes out of the store what an entry used; what the entry took before goes back first. Either all of it is there and
 * the customer's own, or nothing changes. An entry that is deleted draws nothing.
 */
export function drawStock(customer: string, activityId: string, draws: Draw[], createdOn = new Date()) {
  const before = ofActivity(activityId)
  const wanted = new Map<string, number>()
  for (const { stockId, quantity, unit } of draws) {
    const lot = lots.get(stockId)
    if (!lot || items.get(lot.itemId)?.customer !== customer) return fail(404, 'stock_not_accessible_error')
    if (!(quantity >= 0)) return fail(400, 'stock_not_enough_error')
    wanted.set(stockId, (wanted.get(stockId) ?? 0) + converted(quantity, unit, lot.selectedUnit))
  }
  for (const [lotId, amount] of wanted) {
    const back = before.filter((use) => use.lotId === lotId).reduce((sum, use) => sum + use.amount, 0)
    if (amount > leftIn(lots.get(lotId)!) + back + HAIR) return fail(400, 'stock_not_enough_error')
  }
  for (const { _id } of before) stockUses.remove(_id)
  for (const [lotId, amount] of wanted)
    if (amount > 0) {
      const left = leftIn(lots.get(lotId)!)
      stockUses.insert({ _id: randomUUID(), activityId, lotId, amount: Math.min(amount, left), createdOn })
    }
}

/** A stored draw with the prices of its lot and its amount in every unit. */
export function drawRecord<T extends Draw>(draw: T) {
  const lot = lots.get(draw.stockId)
  return { ...draw, price: lot && pricesOf(lot), quantityMap: inEveryUnit(draw.quantity, draw.unit) }
}

/** What came into the store of an item and what left it, newest first. */
export function transactionsOf(itemId: string, type: MeasurementType): StockTransactionRecord[] {
  const all = lotsOf(itemId, type)
  const bought = all.map((lot) => ({
    type: 'STOCK_ADD' as const,
    action: 'PURCHASE',
    createdOn: lot.addedOn,
    stockInvolved: [amountOf(lot, lot.bought)],
  }))
  const used = new Map<string, StockTransactionRecord>()
  for (const lot of all)
    for (const { activityId, amount, createdOn } of usesOf(lot)) {
      const known = used.get(activityId)
      const stockInvolved = [...(known?.stockInvolved ?? []), amountOf(lot, amount)]
      used.set(activityId, { type: 'STOCK_DEDUCT', action: 'ACTIVITY', activityId, createdOn, stockInvolved })
    }
  return [...bought, ...used.values()].toSorted((a, b) => b.createdOn.getTime() - a.createdOn.getTime())
}
