/** What a device of each kind costs in a month. */
export interface BillingPlanRecord {
  _id: string
  name: string
  currency: string
  mainUnitPrice: number
  satelliteUnitPrice: number
  polyhouseUnitPrice: number
  nurseryUnitPrice: number
  soilMoistureUnitPrice: number
}

type BilledUnit = 'mainUnit' | 'satelliteUnit' | 'polyhouseUnit' | 'nurseryUnit' | 'soilMoistureUnit'
/** What one unit costs in a month. */
type UnitPrices = Partial<Record<`${BilledUnit}Price`, number>>

/** What a customer's devices cost, and what is left to pay it with. */
export interface BillingDetails {
  name: string
  credits?: number
  billingPlan: UnitPrices & { name?: string; currency?: string }
  /** Counts of the customer's devices, and what each kind costs. */
  billingDueInfo: { billDue?: number; billingDetails?: Partial<Record<BilledUnit, number>> & UnitPrices }
}
