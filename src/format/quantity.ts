import { t } from '@/texts'
import { withoutNoise } from './numbers'
import { UNIT_SIZES } from './stockUnits'

export interface Measurement {
  standard?: string
  type?: string
}

/** The text of an amount in stock, which is held in base units. Parts that are 0 leave their blank. */
export function quantity(amount: number, measurement?: Measurement): string {
  if (amount === 0) return t('kirvo_farm_out_of_stock_message')
  // 1.005 kg arrives as 1004.9999999999999 g
  let left = withoutNoise(amount)
  const { standard, type } = measurement ?? {}
  const sizes: Record<string, Record<string, Record<string, number>>> = UNIT_SIZES
  const parts = Object.entries(sizes[standard!]?.[type!] ?? {}).map(([unit, size]) => {
    const count = Math.trunc(left / size)
    left -= count * size
    return count > 0 ? `${count} ${t(`kirvo_farm_add_inventory_unit_${unit}`)}` : ''
  })
  return parts.join(' ')
}
