import type { BillingDetails } from '@/backend/records'
import type { CustomerBilling } from '@/features/common/account'
import { withoutNoise } from '@/format'
import { monthlyAmount } from '../dues/dues'

/** The amounts that the top-up offers: what the customer's devices cost in so many months. */
export function withTopUps(details: BillingDetails): BillingDetails & CustomerBilling {
  const month = monthlyAmount(details)
  return {
    ...details,
    oneMonthBalance: month,
    threeMonthBalance: withoutNoise(3 * month),
    sixMonthBalance: withoutNoise(6 * month),
    twelveMonthBalance: withoutNoise(12 * month),
  }
}
