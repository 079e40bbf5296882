import { t } from '@/texts'
import { withoutNoise } from './numbers'
import { quantity, type Measurement } from './quantity'
import { standardOf, type InventoryType, type StockUnit } from './stockUnits'

/** What is in a lot, or was taken from one, in each unit. */
export interface StockAmount {
  quantity: Partial<Record<StockUnit, number>>
  baseUnit: StockUnit
  measurement?: Measurement
}

const unitLabel = (unit: StockUnit) => t(`kirvo_farm_add_inventory_unit_${unit}`)

/** Plants are counted, alone or in trays. */
const isCount = (unit?: string): unit is 'SAPLINGS' | 'TRAYS' => unit === 'SAPLINGS' || unit === 'TRAYS'

/** A unit as the farm diary calls it. Plants are counted in the words of the store. */
export const unitName = (unit?: string) =>
  isCount(unit) ? unitLabel(unit) : unit ? t(`activity_creation_unit_${unit}`) : ''

/** Nobody knows what a lot holds that doesn't say so. */
const baseAmount = ({ quantity, baseUnit }: StockAmount) => (quantity ? (quantity[baseUnit] ?? 0) : NaN)

/** What the lots hold together, in their base unit. */
const baseTotal = (lots: StockAmount[]) => withoutNoise(lots.reduce((sum, lot) => sum + baseAmount(lot), 0))

function amountText(
  lots: StockAmount[],
  total: number,
  type: InventoryType | undefined,
  standard: string | undefined,
): string {
  if (Number.isNaN(total)) return '—'
  const [first] = lots
  if (!first || total === 0) return t('kirvo_farm_out_of_stock_message')
  if (type === 'SAPLINGS' || isCount(first.baseUnit)) return `${total} ${unitLabel(first.baseUnit)}`
  const measurement = { ...first.measurement, standard: standardOf(standard) }
  return quantity(total, measurement).replace(/ +/g, ' ').trim()
}

/** What is left in the lots, in the farm's present units. Of an item that did not load, the lots tell the kind. */
export const stockText = (
  lots: StockAmount[] | undefined,
  type: InventoryType | undefined,
  standard: string | undefined,
) => (lots ? amountText(lots, baseTotal(lots), type, standard) : '—')

/** What came into the store or left it. Of each lot only whole base units count. */
export function movedText(
  lots: StockAmount[] | undefined,
  type: InventoryType | undefined,
  standard: string | undefined,
): string {
  if (!lots) return '—'
  const total = lots.reduce((sum, lot) => sum + Math.trunc(withoutNoise(baseAmount(lot))), 0)
  return total === 0 && lots[0] ? `0 ${unitLabel(lots[0].baseUnit)}` : amountText(lots, total, type, standard)
}
