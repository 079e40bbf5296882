/*
 * Builds the label that names who changed the credits.
 */
import { t } from '@/texts'
import type { TransactionRecord } from '../backend'

/** Who changed the credits, for those who may know. */
export function changedBy(
  { type, updatedBy }: TransactionRecord,
  withId = type === 'CUSTOMER_CREDIT_ADD_REMOVE',
): string | undefined {
  if (type === 'CUSTOMER_BILLING') return 'By: Kirvo'
  const { name, _id } = updatedBy ?? {}
  // The id stands in where the name is missing, even when withId is false; with neither, the
  // result is undefined.
  const who = name && _id && withId ? `${name} (${_id})` : name || _id
  return who && `${t('page_customer_billing_by')}: ${who}`
}
