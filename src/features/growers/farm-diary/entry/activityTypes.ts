import type { ActivityType, TransactionType } from '@/backend'

export type CostBlock = 'labourDetails' | 'machineDetails' | 'otherExpenseDetails'
export type StockBlock = 'fertilizerDetails' | 'sprayDetails'
export type Block = CostBlock | StockBlock | 'fuelExpenseDetails'

const work = ['labourDetails', 'machineDetails'] as const satisfies Block[]
const costs = [...work, 'otherExpenseDetails'] as const satisfies Block[]
const costsAndFuel = [...costs, 'fuelExpenseDetails'] as const satisfies Block[]

/** The kinds of costs that one enters for a type, in the order of its form. Types without a line have no form. */
const blocks: Partial<Record<ActivityType, readonly Block[]>> = {
  IRRIGATION: costsAndFuel,
  SPRAY: ['sprayDetails', ...costsAndFuel],
  FERTIGATION: ['fertilizerDetails', ...costsAndFuel],
  WEEDING: costsAndFuel,
  SCOUTING: costs,
  PLOUGHING: costsAndFuel,
  PRUNING: costs,
  SOWING: costsAndFuel,
  TRANSPLANTATION: costs,
  MULCHING: costsAndFuel,
  HARVEST: costsAndFuel,
  CROP_SALE: [],
  MACHINE_PURCHASE: [],
  NEW_ACTIVITY: work,
}

export const hasForm = (type: string): type is ActivityType => Object.hasOwn(blocks, type)

/** What brings money in carries no costs. */
export const blocksOf = (type: ActivityType, transactionType: TransactionType): readonly Block[] =>
  transactionType === 'REVENUE' ? [] : (blocks[type] ?? [])
