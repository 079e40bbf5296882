import { given } from '@/format'
import type { CustomerFile, CustomerFilters } from './backend'

/** For whom something is: customers with chosen traits, or those of a list. Both stay while one switches between them. */
export interface Targeting {
  selectedOption: 'type' | 'csv'
  customerFilters: CustomerFilters
  csvCustomerIds?: string[]
  customerCSVFileDetails?: CustomerFile
  /** False once a check has missed the file; the next file makes it true. */
  validCsvSelection: boolean
}

export const noFilters = (): CustomerFilters => ({
  type: [],
  category: [],
  influencer: [],
  subscription: [],
  deviceStatus: [],
  deviceType: [],
  states: [],
  crops: [],
  entitlements: [],
})

export const newTargeting = (): Targeting => ({
  selectedOption: 'type',
  customerFilters: noFilters(),
  validCsvSelection: true,
})

/** As it was stored. */
export const byFilters = (customerFilters: Partial<CustomerFilters>): Targeting => ({
  ...newTargeting(),
  customerFilters: { ...noFilters(), ...given(customerFilters) },
})

export const byList = (csvCustomerIds?: string[], customerCSVFileDetails?: CustomerFile): Targeting => ({
  ...newTargeting(),
  selectedOption: 'csv',
  csvCustomerIds,
  customerCSVFileDetails,
})

export const hasFilter = ({ customerFilters }: Targeting) =>
  Object.values(customerFilters).some((values) => values.length > 0)
