import type { BillingDetails, DeviceTypeCode } from '@/backend/records'
import { currencyConvert, mathRoundOf, withoutNoise } from '@/format'

/** What is billed, under its name in the backend's counts and prices. */
const billed = [
  ['nurseryUnit', 'GSM_NODE5'],
  ['soilMoistureUnit', 'GSM_NODE4'],
  ['polyhouseUnit', 'GSM_POLYHOUSE'],
  ['satelliteUnit', 'GSM_NODE1'],
  ['mainUnit', 'GSM_GATEWAY'],
] as const satisfies [string, DeviceTypeCode][]

interface DueLine {
  unitType: DeviceTypeCode
  count: number
  amount: number
}

/** The kinds of devices that the customer has, with the amounts that the backend gives. */
export function dueLines({ billingDueInfo }: BillingDetails): DueLine[] {
  const due = billingDueInfo?.billingDetails ?? {}
  return billed.flatMap(([unit, unitType]) => {
    const count = due[unit]
    return count ? [{ unitType, count, amount: due[`${unit}Price`] ?? 0 }] : []
  })
}

/** What the customer's devices cost in a month at the prices of the plan. */
export function monthlyAmount({ billingPlan, billingDueInfo }: BillingDetails): number {
  const counts = billingDueInfo?.billingDetails ?? {}
  return withoutNoise(
    billed.reduce((sum, [unit]) => sum + (counts[unit] ?? 0) * (billingPlan?.[`${unit}Price`] ?? 0), 0),
  )
}

export interface PaymentPlan {
  amount: number
  label: string
}

/** Credits that don't last for a month are taken off once, whatever the plan. */
export function paymentPlans(details: BillingDetails): PaymentPlan[] {
  const month = monthlyAmount(details)
  const credits = details.credits ?? 0
  const deduction = credits > 0 && credits < month ? credits : 0
  return [
    { months: 1, label: 'page_customer_billing_add_balance_one_month' },
    { months: 3, label: 'page_customer_billing_add_balance_three_month' },
    { months: 6, label: 'page_customer_billing_add_balance_six_month' },
    { months: 12, label: 'page_customer_billing_add_balance_twelve_month' },
  ].map(({ months, label }) => ({ amount: withoutNoise(months * month - deduction), label }))
}

/** "₹ 2400" */
export const money = (currency: string | undefined, amount: unknown) =>
  `${currencyConvert(currency) ?? ''} ${mathRoundOf(amount)}`.trim()

/** "₹2400" */
export const closeMoney = (currency: string | undefined, amount: unknown) =>
  `${currencyConvert(currency) ?? ''}${mathRoundOf(amount)}`
