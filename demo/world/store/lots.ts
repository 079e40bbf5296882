import { randomUUID } from 'node:crypto'
import type { InventoryItemRecord, StockGroupRecord, StockLotRecord } from '../../../src/backend/records'
import {
  MEASUREMENT_INFO,
  measurementTypeOf,
  standardOfUnit,
  type MeasurementStandard,
  type MeasurementType,
  type StockUnit,
} from '../../../src/format/stockUnits'
import { fail } from '../../protocol/caller'
import { Table } from '../table'

export interface ItemRow extends InventoryItemRecord {
  customer: string
}

/** One purchase, as it was entered. */
interface LotRow {
  _id: string
  itemId: string
  addedOn: Date
  bought: number
  selectedUnit: StockUnit
  totalCost: number
  /** That of the farm when somebody corrected it; the unit stays what it was. */
  standard?: MeasurementStandard
}

/** What an entry of the farm diary took out of a lot, in the lot's unit. */
interface StockUse {
  _id: string
  activityId: string
  lotId: string
  amount: number
  createdOn: Date
}

export const items = new Table<ItemRow>('inventoryItems')
export const lots = new Table<LotRow>('stockLots')
export const stockUses = new Table<StockUse>('stockUses')

const exact = (amount: number) => Math.round(amount * 1e9) / 1e9

/** Saplings and trays of them are counted; nothing else measures them. */
const isCounted = (unit: StockUnit) => unit === 'SAPLINGS' || unit === 'TRAYS'

const infoOf = (unit: StockUnit) => MEASUREMENT_INFO[standardOfUnit(unit)][measurementTypeOf(unit)]

/** How many there are of each unit in one of this one. */
const conversionOf = (unit: StockUnit): Partial<Record<StockUnit, number>> =>
  isCounted(unit) ? { [unit]: 1 } : infoOf(unit).conversion[unit]!

export const converted = (amount: number, from: StockUnit, to: StockUnit) =>
  exact(amount * (conversionOf(from)[to] ?? fail(400, 'stock_unit_not_valid_error')))

export const inEveryUnit = (amount: number, unit: StockUnit) =>
  Object.fromEntries(Object.entries(conversionOf(unit)).map(([other, size]) => [other, exact(amount * size)]))

export const pricesOf = ({ selectedUnit, totalCost, bought }: LotRow) =>
  Object.fromEntries(
    Object.entries(conversionOf(selectedUnit)).map(([unit, size]) => [unit, bought && totalCost / (bought * size)]),
  )

/** An amount of what is in a lot, as phones read it. */
export const amountOf = ({ selectedUnit, standard }: LotRow, amount: number) => ({
  quantity: inEveryUnit(amount, selectedUnit),
  baseUnit: isCounted(selectedUnit) ? selectedUnit : infoOf(selectedUnit).baseUnit,
  measurement: { standard: standard ?? standardOfUnit(selectedUnit), type: measurementTypeOf(selectedUnit) },
})

export const usesOf = (lot: LotRow) => stockUses.find(({ lotId }) => lotId === lot._id)

export const leftIn = (lot: LotRow) => exact(usesOf(lot).reduce((left, { amount }) => left - amount, lot.bought))

export const lotRecord = (lot: LotRow): StockLotRecord => ({
  _id: lot._id,
  addedOn: lot.addedOn,
  selectedUnit: lot.selectedUnit,
  totalCost: lot.totalCost,
  ...amountOf(lot, leftIn(lot)),
  price: pricesOf(lot),
  available: true,
})

export const itemRecord = ({ _id, name, type, crop }: ItemRow): InventoryItemRecord => ({
  _id,
  name,
  type,
  ...(crop && { crop }),
})

/** All purchases of an item by weight, or by volume, oldest first. */
export const lotsOf = (itemId: string, type: MeasurementType) =>
  lots
    .find((lot) => lot.itemId === itemId && measurementTypeOf(lot.selectedUnit) === type)
    .toSorted((a, b) => a.addedOn.getTime() - b.addedOn.getTime())

/** Those that hold something. */
export const stockLots = (itemId: string, type: MeasurementType) =>
  lotsOf(itemId, type)
    .filter((lot) => leftIn(lot) > 0)
    .map(lotRecord)

/** What is left of an item, by weight and by volume. A group stays when all of it is used up. */
export const stockOf = (item: ItemRow): StockGroupRecord[] =>
  (['WEIGHT', 'VOLUME'] as const)
    .filter((type) => lotsOf(item._id, type).length)
    .map((type) => ({
      combinedGroup: { itemId: item._id, type },
      item: itemRecord(item),
      stocks: stockLots(item._id, type),
    }))

const alike = (a = '', b = '') => a.trim().toLowerCase() === b.trim().toLowerCase()

/** A purchase of something the farm already has is one more lot of it. */
export function buy(what: Omit<ItemRow, '_id'>, lot: Omit<LotRow, '_id' | 'itemId'>, itemId: string = randomUUID()) {
  const known = items.find(
    ({ customer, type, name, crop }) =>
      customer === what.customer &&
      type === what.type &&
      alike(name, what.name) &&
      alike(crop?.name, what.crop?.name) &&
      alike(crop?.variety, what.crop?.variety),
  )[0]
  const item = known ?? items.insert({ _id: itemId, ...what })
  const number = lots.find((other) => other.itemId === item._id).length + 1
  return lots.insert({ _id: `${item._id}-lot-${number}`, itemId: item._id, ...lot })
}
