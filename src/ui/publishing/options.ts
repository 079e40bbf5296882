/** For whom something is published. The values are stored, the labels stand as they are. */
export const LANGUAGES = [
  { label: 'English', value: 'en' },
  { label: 'Marathi', value: 'mr' },
  { label: 'Hindi', value: 'hi' },
  { label: 'Gujarati', value: 'gu' },
  { label: 'Kannada', value: 'kn' },
  { label: 'Tamil', value: 'ta' },
  { label: 'Telugu', value: 'te' },
]

export const CUSTOMER_TYPES = [
  { label: 'demo', value: 'DEMO' },
  { label: 'Trial', value: 'TRIAL' },
  { label: 'Paid', value: 'PAID' },
]

export const CUSTOMER_CATEGORIES = [
  { label: 'Retail', value: 'RETAIL_CUSTOMER' },
  { label: 'Institutional', value: 'IB_CUSTOMER' },
]
