import type { ActivityRecord, ActivityShare, CostDivision } from '../../../src/backend/records'
import { activityTotal } from '../../../src/features/growers/farm-diary/entry/activityTotal'
import { plots, sizesGone } from '../land/plots'

const clean = (amount: number) => Number(amount.toFixed(6))

/** Divides an amount by weight. Each part but the last is in whole paise; together they are the amount. */
function divide(amount: number, weights: number[]): number[] {
  const all = weights.reduce((sum, weight) => sum + weight, 0)
  const last = weights.length - 1
  let weight = 0
  let given = 0
  return weights.map((own, index) => {
    weight += own
    const upToHere = index === last ? amount : Math.round((100 * amount * weight) / all) / 100
    const part = clean(upToHere - given)
    given = upToHere
    return part
  })
}

/** What an entry costs or brings in. The fees of a sale are expenses of their own. */
export const totalOf = (record: Partial<ActivityRecord>) =>
  activityTotal({ ...record, agentFee: 0, transportationCharges: 0 })

/** By size, a plot without one counts as much as the others do on average. */
export function weightsOf(plotIds: string[], division: CostDivision): number[] {
  const sizes = plotIds.map((id) => (plots.get(id) ?? sizesGone.get(id))?.plotSize || 0)
  const known = sizes.filter((size) => size > 0)
  if (division === 'EQUALLY' || !known.length) return plotIds.map(() => 1)
  const average = known.reduce((sum, size) => sum + size, 0) / known.length
  return sizes.map((size) => size || average)
}

const costs = [
  'waterCost',
  'mulchCost',
  'seedTotalCost',
  'machinePurchasedCost',
  'incomeAmount',
  'sellingPrice',
  'agentFee',
  'transportationCharges',
] as const

/** What falls to each plot of an entry. The parts of every cost add up to it, and a plot's parts to its total. */
export function sharesOf(record: ActivityRecord): Record<string, ActivityShare> {
  const weights = weightsOf(record.plotIds, record.costDivision)
  const shares = record.plotIds.map((id, at) => {
    const part = (amount: number) => divide(amount, weights)[at]!
    const items = <T extends { cost: number; quantity?: number }>(list: T[]) =>
      list.map((item) => ({
        ...item,
        cost: part(item.cost),
        ...(item.quantity !== undefined && { quantity: part(item.quantity) }),
      }))
    const total = (list: { cost: number }[]) => ({
      totalCost: clean(list.reduce((sum, { cost }) => sum + part(cost), 0)),
    })
    const work = (
      list: { cost: number }[],
      { isAdvanced, totalCost = 0 }: { isAdvanced: boolean; totalCost?: number },
    ) => (isAdvanced ? total(list) : { totalCost: part(totalCost) })

    const { labourDetails: labour, machineDetails: machine, otherExpenseDetails: other } = record
    const { fuelExpenseDetails: fuel, fertilizerDetails: fertilizer, sprayDetails: spray } = record
    const share: Partial<ActivityRecord> = {
      ...(labour && { labourDetails: { ...labour, labours: items(labour.labours), ...work(labour.labours, labour) } }),
      ...(machine && {
        machineDetails: { ...machine, machines: items(machine.machines), ...work(machine.machines, machine) },
      }),
      ...(other && {
        otherExpenseDetails: { otherExpenses: items(other.otherExpenses), ...total(other.otherExpenses) },
      }),
      ...(fuel && { fuelExpenseDetails: { totalCost: part(fuel.totalCost) } }),
      ...(fertilizer && {
        fertilizerDetails: { fertilizers: items(fertilizer.fertilizers), ...total(fertilizer.fertilizers) },
      }),
      ...(spray && { sprayDetails: { sprays: items(spray.sprays), ...total(spray.sprays) } }),
      ...(record.incomeName && { incomeName: record.incomeName }),
    }
    for (const cost of costs) if (record[cost] !== undefined) share[cost] = part(record[cost])
    return [id, { ...share, activityTotal: clean(totalOf(share)) }] as const
  })
  return Object.fromEntries(shares)
}
