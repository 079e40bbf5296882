/*
 * Adds the profile's two backend calls and their data to the `RemoteMethods` of `call` by
 * declaration merging, so nothing here runs.
 */
import type { CustomerBilling } from '@/features/account'

export interface ProfileUpdate {
  name: string
  email: string
  phone: string
  region: string
  profession: string
  crops: string
  imageUrl: string
  lang: string
}

/**
 * Each name is the key of a count and, with `Price` added, of a price: `mainUnit` goes with
 * `mainUnitPrice`.
 */
type BilledUnit = 'mainUnit' | 'satelliteUnit' | 'polyhouseUnit' | 'nurseryUnit' | 'soilMoistureUnit'
/** What one unit costs in a month. */
type UnitPrices = Partial<Record<`${BilledUnit}Price`, number>>

export interface BillingDetails extends Pick<CustomerBilling, 'credits'> {
  name: string
  billingPlan: UnitPrices & { name?: string; currency?: string }
  /** Counts of the customer's devices, and what each kind costs. */
  billingDueInfo: { billDue?: number; billingDetails?: Partial<Record<BilledUnit, number>> & UnitPrices }
}

export interface ProfileMethods {
  updateProfile(update: ProfileUpdate): unknown
  getCustomerBillingDetailsProfile(): BillingDetails
}

declare module '@/backend/call' {
  interface RemoteMethods extends ProfileMethods {}
}
