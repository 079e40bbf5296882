export interface Customer {
  _id: string
  name: string
  type?: 'PAID' | 'DEMO' | 'TRIAL' | 'DISTRIBUTOR' | 'SUPPORT'
  category?: 'RETAIL_CUSTOMER' | 'IB_CUSTOMER'
  entitlements?: string[]
  lang?: string
  timezone?: string
  billingPlan?: string
  credits?: number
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
}
