import { settings } from '@/backend'

/** The backend reads the parameter in this spelling. */
export const referralAddress = (customer: string) =>
  `${settings.referralUrl ?? ''}?refferedBy=${encodeURIComponent(customer)}`
