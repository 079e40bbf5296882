import type { LotDraw, StockGroupRecord, StockLotRecord, UsedItem, UsedStock } from '@/backend'
import { makeEach } from '@/errors'
import { withoutNoise, type MeasurementStandard, type MeasurementType, type StockUnit } from '@/format'
import { MEASUREMENT_INFO, measurementTypeOf, standardOfUnit, unitsToBuy } from '@/format/stockUnits'

/** Lots as an entry may draw on them: what it took before is still in them. */
export type Lot = Pick<StockLotRecord, '_id' | 'quantity' | 'price' | 'baseUnit' | 'measurement'> & {
  wasPresent?: boolean
  /** What the entry that took from it reckoned in. */
  takenIn?: MeasurementStandard
}

/** An item by weight, or by volume, and how much of it was used. */
export interface PickerRow {
  key: string
  itemId: string
  name: string
  type: MeasurementType
  lots: Lot[]
  isPicked: boolean
  /** As typed. */
  quantity: string
  unit: StockUnit
  /** As an entry has it that names no lots: nothing of it can go back into the store. */
  withoutLots?: UsedStock
}

/** An item stands there twice when there is some by weight and some by volume. */
const keyOf = (itemId: string, type: MeasurementType) => `${itemId}-${type}`

/** Of what was bought, in the units it was bought in; the smallest comes first. */
export function unitsOf({ lots, type }: Pick<PickerRow, 'lots' | 'type'>, standard: MeasurementStandard) {
  const standards = new Set(lots.map(({ baseUnit }) => standardOfUnit(baseUnit)))
  return [...(standards.size ? standards : [standard])]
    .flatMap((each) => unitsToBuy(each, 'FERTILIZERS'))
    .filter((unit) => measurementTypeOf(unit) === type)
}

/** What was bought in kilograms isn't taken by the pound, unless an entry has done so before. */
function lotsIn(unit: StockUnit, lots: readonly Lot[]) {
  const standard = standardOfUnit(unit)
  const own = lots.filter(({ baseUnit, takenIn }) => [standardOfUnit(baseUnit), takenIn].includes(standard))
  return own.length ? own : lots
}

export function available({ lots, withoutLots }: Pick<PickerRow, 'lots' | 'withoutLots'>, unit: StockUnit) {
  const inStore = withoutNoise(lotsIn(unit, lots).reduce((sum, { quantity }) => sum + (quantity[unit] ?? 0), 0))
  return withoutLots?.unit === unit ? Math.max(inStore, withoutLots.quantity) : inStore
}

/** What an entry took from a lot, as a lot. */
function lotOf(draw: LotDraw, type: MeasurementType): Lot {
  const standard = standardOfUnit(draw.unit)
  return {
    _id: draw.stockId,
    quantity: draw.quantityMap ?? { [draw.unit]: draw.quantity },
    price: draw.price ?? { [draw.unit]: draw.quantity ? draw.cost / draw.quantity : 0 },
    baseUnit: MEASUREMENT_INFO[standard][type].baseUnit,
    measurement: { type, standard },
    wasPresent: true,
    takenIn: standard,
  }
}

/** The lots that an entry drew on come first, with what it took back in them. */
function lotsWith(taken: Lot[], inStock: readonly Lot[]): Lot[] {
  const refilled = taken.map((lot) => {
    const left = inStock.find(({ _id }) => _id === lot._id)
    if (!left) return lot
    const units = Object.keys(lot.quantity) as StockUnit[]
    const quantity = units.map((unit) => [unit, withoutNoise(lot.quantity[unit]! + (left.quantity[unit] ?? 0))])
    return { ...lot, ...left, quantity: Object.fromEntries(quantity) }
  })
  return [...refilled, ...inStock.filter(({ _id }) => !taken.some((lot) => lot._id === _id))]
}

/** What one can pick: first what the entry has used, also when nothing of it is left, then the rest of the stock. */
export function pickerRows(
  groups: readonly StockGroupRecord[],
  used: readonly UsedStock[],
  standard: MeasurementStandard,
): PickerRow[] {
  const stock = makeEach(groups, ({ combinedGroup: { itemId, type }, item, stocks = [] }) => ({
    key: keyOf(itemId, type),
    itemId,
    type,
    name: item.name,
    lots: stocks as Lot[],
    isPicked: false,
    quantity: '',
    unit: unitsOf({ lots: stocks, type }, standard)[0]!,
  }))
  const picked = used.map((entry): PickerRow => {
    const { itemId, measurement: type, name, quantity, unit } = entry
    const key = keyOf(itemId, type)
    const known = stock.find((row) => row.key === key)
    const taken = entry.stocksInvolved.map((draw) => lotOf(draw, type))
    return {
      key,
      itemId,
      type,
      unit,
      name: known?.name ?? name,
      lots: lotsWith(taken, known?.lots ?? []),
      isPicked: true,
      quantity: String(quantity),
      withoutLots: entry.stocksInvolved.length ? undefined : entry,
    }
  })
  return [...picked, ...stock.filter(({ key }) => !picked.some((row) => row.key === key))]
}

/** Amounts that differ by less are the same: 0.7 + 0.1 is 0.8. */
const HAIR = 1e-6
const toCents = (amount: number) => Math.round(withoutNoise(100 * amount)) / 100

/** Takes an amount out of the lots, front to back, each part at the price of its lot. */
export function drawFrom(lots: readonly Lot[], amount: number, unit: StockUnit): LotDraw[] {
  const draws: LotDraw[] = []
  let left = amount
  for (const { _id, quantity, price, wasPresent } of lotsIn(unit, lots)) {
    if (left <= 0) break
    const held = quantity[unit] ?? 0
    const isEnough = held + HAIR >= left
    const taken = isEnough ? left : held
    draws.push({
      quantity: taken,
      unit,
      cost: toCents((price[unit] ?? 0) * taken),
      stockId: _id,
      ...(wasPresent !== undefined && { wasPresent }),
    })
    left = isEnough ? 0 : withoutNoise(left - held)
  }
  return draws
}

export const totalCostOf = (costs: readonly { cost: number }[]) => costs.reduce((sum, { cost }) => sum + (cost || 0), 0)

function drawn({ name, type, itemId, lots, quantity: typed, unit, withoutLots }: PickerRow): UsedStock {
  const quantity = Number(typed)
  if (withoutLots?.quantity === quantity && withoutLots.unit === unit) return withoutLots
  const stocksInvolved = drawFrom(lots, quantity, unit)
  return { name, measurement: type, itemId, quantity, unit, stocksInvolved, cost: totalCostOf(stocksInvolved) }
}

/** What was picked, as the entry keeps it. */
export const usedStock = (rows: readonly PickerRow[]) => rows.filter(({ isPicked }) => isPicked).map(drawn)

/** What an entry uses already, by what the lots hold and cost now. Where they hold too little, it is for the user to change. */
export const drawnAnew = (used: readonly UsedItem[], rows: readonly PickerRow[]) =>
  used.map((item) => {
    const row = !item.isNew && rows.find(({ key }) => key === keyOf(item.itemId, item.measurement))
    const isEnough = row && item.quantity <= available(row, item.unit) + HAIR
    return isEnough ? drawn({ ...row, quantity: String(item.quantity), unit: item.unit }) : item
  })

/** Rows for a new answer of the store, with what was chosen and typed in the old ones. */
export const withChoices = (rows: readonly PickerRow[], before: readonly PickerRow[]) =>
  rows.map((row) => {
    const old = before.find(({ key }) => key === row.key)
    return old ? { ...row, isPicked: old.isPicked, quantity: old.quantity, unit: old.unit } : row
  })
