type BilledUnit = 'mainUnit' | 'satelliteUnit' | 'polyhouseUnit' | 'nurseryUnit' | 'soilMoistureUnit'
/** What one device of each kind costs in a month. */
type UnitPrices = Record<`${BilledUnit}Price`, number>

export interface BillingPlanRecord extends UnitPrices {
  _id: string
  name: string
  currency: string
}

/** What a customer's devices cost, and what is left to pay it with. */
export interface BillingDetails {
  name: string
  credits?: number
  billingPlan: Partial<UnitPrices> & { name?: string; currency?: string }
  /** Counts of the customer's devices, and what each kind costs. */
  billingDueInfo: { billDue?: number; billingDetails?: Partial<Record<BilledUnit, number> & UnitPrices> }
}
