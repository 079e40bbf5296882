import { t } from '@/texts'
import type { TransactionRecord } from '../backend'

/** Who changed the credits, for those who may know. */
export function changedBy({ type, updatedBy }: TransactionRecord) {
  if (type === 'CUSTOMER_BILLING') return 'By: Kirvo'
  if (!updatedBy) return undefined
  const id = type === 'CUSTOMER_CREDIT_ADD_REMOVE' ? ` (${updatedBy._id})` : ''
  return `${t('page_customer_billing_by')}: ${updatedBy.name}${id}`
}
