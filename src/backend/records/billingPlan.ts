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
