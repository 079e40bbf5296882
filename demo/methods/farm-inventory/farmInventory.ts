/*
 * Keeps the supplies of a grower: items, each with lots that were bought at some time and are used
 * up by entries. Methods that take an item id go through ownItem, so the lots are reached by way
 * of an item that is the caller's. Buying and editing check everything first and write afterwards.
 * A lot that something was taken from can no longer be edited.
 */
import type { FarmInventoryMethods } from '../../../src/features/growers/farm-inventory/backend'
import { INVENTORY_TYPES, unitsToBuy, type InventoryType, type StockUnit } from '../../../src/format/stockUnits'
import {
  buy,
  cropKinds,
  itemRecord,
  items,
  type ItemRow,
  lotRecord,
  lots,
  lotsOf,
  stockLots,
  transactionsOf,
  usesOf,
} from '../../world'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'

const LONGEST_NAME = 200

function ownItem(caller: Caller, id: string): ItemRow {
  const { customer } = caller.signedIn()
  const item = items.get(id)
  // An item of another customer fails exactly like one that does not exist.
  return item && item.customer === customer ? item : caller.fail(404, 'stock_not_accessible_error')
}

const isName = (name: unknown) => typeof name === 'string' && name.length > 0 && name.length <= LONGEST_NAME
/**
 * A unit is fine if it can be bought in either of the two systems, whichever the grower uses.
 */
const isUnitOf = (unit: StockUnit, type: InventoryType) =>
  [...unitsToBuy('SI', type), ...unitsToBuy('USU', type)].includes(unit)

/** Amounts come as numbers or as they were typed. */
const amount = (value: unknown) => (String(value ?? '').trim() ? Number(value) : NaN)

const unusedLots = (itemId: string, type: Parameters<typeof lotsOf>[1]) =>
  lotsOf(itemId, type).filter((lot) => !usesOf(lot).length)

export const farmInventory: Handlers<FarmInventoryMethods> = {
  createInventory({ addedOn, name, type, lot, crop }) {
    const { customer } = this.need('ADD_FARM_INVENTORY')
    const bought = amount(lot?.quantity)
    const totalCost = amount(lot?.cost)
    // Seeds and saplings are of a crop, which must be a known kind with a named variety. For other
    // types a crop that is sent along is ignored.
    const needsCrop = type === 'SEEDS' || type === 'SAPLINGS'
    const isValid =
      isName(name?.trim()) &&
      INVENTORY_TYPES.includes(type) &&
      isUnitOf(lot.unit, type) &&
      bought >= 1 &&
      totalCost >= 1 &&
      addedOn instanceof Date &&
      addedOn.getTime() <= Date.now() &&
      (!needsCrop || (cropKinds.all().some((kind) => kind.crop === crop?.name) && isName(crop?.variety)))
    if (!isValid) this.fail(400, 'stock_entry_not_valid_error')
    return buy(
      { customer: customer!, name: name.trim(), type, ...(needsCrop && { crop }) },
      { addedOn, bought, selectedUnit: lot.unit, totalCost },
    ).itemId
  },

  getInventoryItemForEdit(itemId, measurementType) {
    this.need('EDIT_FARM_INVENTORY')
    const { _id, name, type } = ownItem(this, itemId)
    return { _id, name, type, stocks: unusedLots(_id, measurementType).map(lotRecord) }
  },

  updateInventory({ id, name, stocks }) {
    this.need('EDIT_FARM_INVENTORY')
    const item = ownItem(this, id)
    // Each lot must belong to this very item and be unused, because entries already draw on the
    // others. Unlike in a purchase, zero is allowed here. An empty list passes, and then just the
    // name changes.
    const isValid = stocks.every(({ id: lotId, quantity, selectedUnit, totalCost }) => {
      const lot = lots.get(lotId)
      return (
        lot?.itemId === id &&
        !usesOf(lot).length &&
        isUnitOf(selectedUnit, item.type) &&
        quantity >= 0 &&
        totalCost >= 0
      )
    })
    if (!isName(name) || !isValid) this.fail(400, 'stock_entry_not_valid_error')
    // Nothing is written until the name and all lots have passed, so one bad lot leaves the item
    // as it was.
    items.update(id, { name })
    for (const { id: lotId, quantity, selectedUnit, totalCost, measurement } of stocks)
      lots.update(lotId, { bought: quantity, selectedUnit, totalCost, standard: measurement.standard })
  },

  getItemDetails(itemId) {
    return itemRecord(ownItem(this, itemId))
  },

  getStockDetails(itemId, type) {
    return stockLots(ownItem(this, itemId)._id, type)
  },

  getTransactionDetails(itemId, type) {
    return transactionsOf(ownItem(this, itemId)._id, type)
  },
}
