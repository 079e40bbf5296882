import { t } from '@/texts'
import { withoutNoise } from './numbers'
import { quantity } from './quantity'
import { measurementTypeOf, standardOfUnit, type StockUnit } from './stockUnits'

/** What is in a lot, or was taken from one, in each unit. */
export interface StockAmount {
  quantity: Partial<Record<StockUnit, number>>
  baseUnit: StockUnit
}

const unitLabel = (unit: StockUnit) => t(`kirvo_farm_add_inventory_unit_${unit}`)

/** Plants are counted, alone or in trays. */
const isCount = (unit?: string): unit is 'SAPLINGS' | 'TRAYS' => unit === 'SAPLINGS' || unit === 'TRAYS'

/** A unit as the farm diary calls it. Plants are counted in the words of the store. */
export const unitName = (unit?: string) =>
  isCount(unit) ? unitLabel(unit) : unit ? t(`activity_creation_unit_${unit}`) : ''

/** Nobody knows what a lot holds that doesn't say so. */
const baseAmount = ({ quantity, baseUnit }: StockAmount) => (quantity ? (quantity[baseUnit] ?? 0) : NaN)

function unitText(total: number, unit: StockUnit): string {
  if (isCount(unit)) return `${total} ${unitLabel(unit)}`
  const measurement = { standard: standardOfUnit(unit), type: measurementTypeOf(unit) }
  return quantity(total, measurement).replace(/ +/g, ' ').trim()
}

/** What was bought in kilograms reads so, whatever the farm reckons in by now. */
function amountText(lots: StockAmount[], amountOf: (lot: StockAmount) => number): string {
  const totals = new Map<StockUnit, number>()
  for (const lot of lots) totals.set(lot.baseUnit, withoutNoise((totals.get(lot.baseUnit) ?? 0) + amountOf(lot)))
  if ([...totals.values()].some(Number.isNaN)) return '—'
  const held = [...totals].filter(([, total]) => total !== 0)
  return held.map(([unit, total]) => unitText(total, unit)).join(' + ') || t('kirvo_farm_out_of_stock_message')
}

/** What is left in the lots. */
export const stockText = (lots: StockAmount[] | undefined) => (lots ? amountText(lots, baseAmount) : '—')

/** What came into the store or left it. Of each lot only whole base units count. */
export function movedText(lots: StockAmount[] | undefined): string {
  if (!lots) return '—'
  const whole = (lot: StockAmount) => Math.trunc(withoutNoise(baseAmount(lot)))
  return lots[0] && lots.every((lot) => whole(lot) === 0) ? `0 ${unitLabel(lots[0].baseUnit)}` : amountText(lots, whole)
}
