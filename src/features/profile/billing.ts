import type { CustomerBilling } from '@/features/account'
import type { BillingDetails } from './backend'

const units = ['mainUnit', 'satelliteUnit', 'polyhouseUnit', 'nurseryUnit', 'soilMoistureUnit'] as const

function monthlyAmount({ billingPlan, billingDueInfo }: BillingDetails) {
  const counts = billingDueInfo?.billingDetails ?? {}
  return units.reduce((sum, unit) => sum + (counts[unit] ?? 0) * (billingPlan?.[`${unit}Price`] ?? 0), 0)
}

/** The amounts to top up with: what the customer's devices cost in so many months. */
export function withTopUps(details: BillingDetails): BillingDetails & CustomerBilling {
  const month = monthlyAmount(details)
  return {
    ...details,
    oneMonthBalance: month,
    threeMonthBalance: 3 * month,
    sixMonthBalance: 6 * month,
    twelveMonthBalance: 12 * month,
  }
}

/** Bills are due at the start of each month. */
export const nextDueDate = (now = new Date()) => new Date(now.getFullYear(), now.getMonth() + 1, 1)
