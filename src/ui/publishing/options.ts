import { LANGUAGES } from '@/texts'

/** For whom something is published. The values are stored, the labels stand as they are. */
export const LANGUAGE_OPTIONS = LANGUAGES.map(({ code, name }) => ({ label: name, value: code }))

export const CUSTOMER_TYPES = [
  { label: 'demo', value: 'DEMO' },
  { label: 'Trial', value: 'TRIAL' },
  { label: 'Paid', value: 'PAID' },
]

export const CUSTOMER_CATEGORIES = [
  { label: 'Retail', value: 'RETAIL_CUSTOMER' },
  { label: 'Institutional', value: 'IB_CUSTOMER' },
]
