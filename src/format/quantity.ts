import { t } from '@/texts'

export interface Measurement {
  standard?: string
  type?: string
}

/** Units of a measurement with what they hold of its base unit, largest first. */
const UNITS: Record<string, [unit: string, size: number][]> = {
  SI_WEIGHT: [
    ['QUINTAL', 100_000],
    ['KILO_GRAM', 1000],
    ['GRAM', 1],
  ],
  SI_VOLUME: [
    ['LITRE', 1000],
    ['MILLI_LITRE', 1],
  ],
  USU_WEIGHT: [
    ['LBS', 16],
    ['OZ', 1],
  ],
  USU_VOLUME: [
    ['QT', 32],
    ['FL_OZ', 1],
  ],
}

/** The text of an amount in stock, which is held in base units. Parts that are 0 leave their blank. */
export function quantity(amount: number, measurement?: Measurement): string {
  if (amount === 0) return t('kirvo_farm_out_of_stock_message')
  // 1.005 kg arrives as 1004.9999999999999 g
  let left = Math.round(amount * 1e6) / 1e6
  const parts = (UNITS[`${measurement?.standard}_${measurement?.type}`] ?? []).map(([unit, size]) => {
    const count = Math.trunc(left / size)
    left -= count * size
    return count > 0 ? `${count} ${t(`kirvo_farm_add_inventory_unit_${unit}`)}` : ''
  })
  return parts.join(' ')
}
