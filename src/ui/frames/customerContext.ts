import { customer, distributor } from '@/session'
import { t } from '@/texts'

/** For which customer one works; nothing before the customer is known. */
export function customerContext(): string {
  const now = customer.value
  if (!now) return ''
  const own = now._id === distributor.value?._id ? ` (${t('your_account')})` : ''
  return `${t('customer_context')}: ${now.name}${own}`
}
