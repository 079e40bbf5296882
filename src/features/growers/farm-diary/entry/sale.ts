import type { ActivityRecord } from '@/backend'
import type { MeasurementStandard } from '@/format'

/** Units in which one weighs a harvest, the usual one first. */
export const harvestUnits = { SI: ['TON', 'KILO_GRAM', 'QUINTAL'], USU: ['TON', 'LBS'] } as const
/** Units for which a price is given. */
export const priceUnits = { SI: ['KILO_GRAM', 'QUINTAL'], USU: ['LBS'] } as const

/** What each unit weighs in the standard's smallest one. */
const weights: Record<string, Record<string, number>> = {
  SI: { KILO_GRAM: 1, QUINTAL: 100, TON: 1000 },
  USU: { LBS: 1, TON: 2000 },
}

interface Sale {
  quantity: number
  unit: string
  price: number
  /** The unit that costs this price. */
  priceUnit: string
}

/** What the buyer pays. */
export function sellingPrice({ quantity, unit, price, priceUnit }: Sale, standard: MeasurementStandard) {
  if (unit === priceUnit) return quantity * price
  const weight = weights[standard]!
  return quantity * weight[unit]! * (price / weight[priceUnit]!)
}

/** The text key of what is wrong with the fees: they must leave something of the price. */
export function feeFault({ sellingPrice = 0, agentFee, transportationCharges }: Partial<ActivityRecord>) {
  if ((agentFee ?? 0) + (transportationCharges ?? 0) < sellingPrice) return undefined
  const fault = 'activity_create_activity_crop_sale_'
  if (agentFee !== undefined && transportationCharges !== undefined) return `${fault}agent_fee_transport_error`
  if (agentFee !== undefined) return `${fault}agent_fee_error`
  if (transportationCharges !== undefined) return `${fault}transportation_error`
  return undefined
}
