import type { Customer, DeviceTypeCode } from '../../../src/backend/records'
import type { BillingDetails } from '../../../src/features/profile/backend'
import { devices } from '../devices/devices'
import { plots } from '../land/plots'

const plans: Record<string, BillingDetails['billingPlan']> = {
  STANDARD: {
    name: 'Standard',
    mainUnitPrice: 250,
    satelliteUnitPrice: 150,
    polyhouseUnitPrice: 300,
    nurseryUnitPrice: 200,
    soilMoistureUnitPrice: 100,
  },
  ENTERPRISE: {
    name: 'Enterprise',
    mainUnitPrice: 220,
    satelliteUnitPrice: 120,
    polyhouseUnitPrice: 260,
    nurseryUnitPrice: 180,
    soilMoistureUnitPrice: 80,
  },
}

const billed = [
  ['mainUnit', 'GSM_GATEWAY'],
  ['satelliteUnit', 'GSM_NODE1'],
  ['polyhouseUnit', 'GSM_POLYHOUSE'],
  ['nurseryUnit', 'GSM_NODE5'],
  ['soilMoistureUnit', 'GSM_NODE4'],
] as const satisfies [string, DeviceTypeCode][]

/** What a customer's devices cost in a month, and what is left to pay it with. */
export function billingDetails({ _id, name, credits = 0, billingPlan = 'STANDARD' }: Customer): BillingDetails {
  const plan = plans[billingPlan] ?? plans.STANDARD!
  const own = new Set(plots.find((plot) => plot.customer === _id).map((plot) => plot._id))
  const due = billed.map(([unit, type]) => {
    const count = devices.find((device) => device.deviceType === type && own.has(device.plotId ?? '')).length
    return { unit, count, amount: count * (plan[`${unit}Price`] ?? 0) }
  })
  return {
    name,
    credits,
    billingPlan: { currency: 'INR', ...plan },
    billingDueInfo: {
      billDue: due.reduce((sum, { amount }) => sum + amount, 0),
      billingDetails: Object.fromEntries(
        due.flatMap(({ unit, count, amount }) => [
          [unit, count],
          [`${unit}Price`, amount],
        ]),
      ),
    },
  }
}
