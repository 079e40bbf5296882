/*
 * Works out a customer's monthly bill from the billable devices on its plots. The plan table is
 * filled when the module loads; a bill then takes the customer's plan, counts the devices of each
 * billed type and multiplies by that plan's price. Each unit name in billed, with Price added, has
 * to match a price field of the plan.
 */
import type { BillingDetails, BillingPlanRecord, Customer, DeviceTypeCode } from '../../../src/backend/records'
import { devices } from '../devices/devices'
import { plots } from '../land/plots'
import { Table } from '../table'

export const billingPlans = new Table<BillingPlanRecord>('billingPlan')
for (const [_id, name, currency, mainUnitPrice, satelliteUnitPrice, ...prices] of [
  ['STANDARD', 'Standard', 'INR', 250, 150, 300, 200, 100],
  ['ENTERPRISE', 'Enterprise', 'INR', 220, 120, 260, 180, 80],
  ['EXPORT', 'Export estates', 'USD', 4.5, 2.75, 5, 3.5, 2],
] as const) {
  const [polyhouseUnitPrice, nurseryUnitPrice, soilMoistureUnitPrice] = prices
  const more = { polyhouseUnitPrice, nurseryUnitPrice, soilMoistureUnitPrice }
  billingPlans.insert({ _id, name, currency, mainUnitPrice, satelliteUnitPrice, ...more })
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
  // An unknown plan falls back to STANDARD. Its _id is dropped from the returned plan and renamed
  // here because the customer's _id is in scope.
  const { _id: _, ...plan } = billingPlans.get(billingPlan) ?? billingPlans.get('STANDARD')!
  // Devices name a plot, not a customer, so ownership is decided through the plots.
  const own = new Set(plots.find((plot) => plot.customer === _id).map((plot) => plot._id))
  const due = billed.map(([unit, type]) => {
    const count = devices.find(
      ({ deviceType, isBillable, plotId = '' }) => deviceType === type && !!isBillable && own.has(plotId),
    ).length
    // With STANDARD, 3 main units give 3 × 250 = 750; a missing price counts as 0.
    return { unit, count, amount: count * (plan[`${unit}Price`] ?? 0) }
  })
  // In billingDetails the keys ending in Price hold the amount for all units of a kind, not the
  // price of one.
  return {
    name,
    credits,
    billingPlan: plan,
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
