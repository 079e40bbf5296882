/*
 * Sums the totals of the cost blocks and the type's own amounts and takes off the fees: a sale of
 * 30,000 with fees of 500 and 300 gives 29,200. Income and costs both count as positive.
 */
import type { ActivityRecord } from '@/backend/records'

/** What an entry costs, or what it brings in after the fees. Never rounded. */
export function activityTotal(record: Partial<ActivityRecord>): number {
  const { labourDetails, machineDetails, otherExpenseDetails, fuelExpenseDetails, ...own } = record
  const parts = [
    labourDetails?.totalCost,
    machineDetails?.totalCost,
    otherExpenseDetails?.totalCost,
    own.sprayDetails?.totalCost,
    own.fertilizerDetails?.totalCost,
    fuelExpenseDetails?.totalCost,
    own.waterCost,
    own.mulchCost,
    own.machinePurchasedCost,
    own.seedTotalCost,
    own.incomeAmount,
    own.sellingPrice,
    -(own.agentFee ?? 0),
    -(own.transportationCharges ?? 0),
  ]
  // `||` turns NaN into 0 as well as a missing part.
  return parts.reduce<number>((sum, part) => sum + (part || 0), 0)
}
