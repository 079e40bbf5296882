export type CustomerType = 'PAID' | 'DEMO' | 'TRIAL' | 'DISTRIBUTOR' | 'SUPPORT' | 'LONG_PAID'

export interface Customer {
  _id: string
  name: string
  type?: CustomerType
  category?: 'RETAIL_CUSTOMER' | 'IB_CUSTOMER'
  entitlements?: string[]
  lang?: string
  timezone?: string
  billingPlan?: string
  credits?: number
  /** Its name, as "Grape". */
  primaryCrop?: string
  isInfluentialCustomer?: boolean
  /** Takes part in the programme of experience farms. */
  isKirvoXCustomer?: boolean
  /** Sells through the fresh-produce programme. */
  enrolledFresh?: boolean
  relationshipManager?: { profile?: { name?: string } }
  internationalization?: {
    currencyType?: string
    measurementStandard?: 'SI' | 'USU'
    rainfallMeasurementUnit?: 'MM' | 'INCHES'
  }
  coBrandingData?: { imageUrl?: string }
  createdOn?: Date
  /** Id of the organisation that looks after the customer. */
  distributor?: string
  isTestAccount?: boolean
  /** 1 when the customer's devices speak over an encrypted line. */
  ssl?: number
  totalLandSize?: number
  billingName?: string
  billingAddress?: string
  billingAddressLine?: string
  billingCountry?: string
  billingState?: string
  billingDistrict?: string
  town?: string
  pincode?: string
  GSTNumber?: string
}
