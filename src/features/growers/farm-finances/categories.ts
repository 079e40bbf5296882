export type Side = 'EXPENSE' | 'REVENUE'

export interface Category {
  side: Side
  /** Where an entry holds the amount: in a block with a total, in a plain field, or in the total of the entry itself. */
  from: 'block' | 'field' | 'fee' | 'total'
  colour: string
  /** Name of its picture, if it has one. */
  picture?: string
}

/** What money goes into and comes from, in the order in which an entry is looked through. */
const categories: Record<string, Category> = {
  labourDetails: { side: 'EXPENSE', from: 'block', colour: '#469ae3', picture: 'labourDetails' },
  machineDetails: { side: 'EXPENSE', from: 'block', colour: '#00613c', picture: 'MACHINE_PURCHASE' },
  otherExpenseDetails: { side: 'EXPENSE', from: 'block', colour: '#ffab2d', picture: 'otherExpenseDetails' },
  sprayDetails: { side: 'EXPENSE', from: 'block', colour: '#9966ff', picture: 'SPRAY' },
  fertilizerDetails: { side: 'EXPENSE', from: 'block', colour: '#00315b', picture: 'FERTIGATION' },
  fuelExpenseDetails: { side: 'EXPENSE', from: 'block', colour: '#1ba26f', picture: 'fuelExpenseDetails' },
  agentFee: { side: 'EXPENSE', from: 'fee', colour: '#76fbc9', picture: 'agentFee' },
  transportationCharges: { side: 'EXPENSE', from: 'fee', colour: '#ffe366', picture: 'transportationCharges' },
  seedTotalCost: { side: 'EXPENSE', from: 'field', colour: '#e968c8' },
  mulchCost: { side: 'EXPENSE', from: 'field', colour: '#bfe1ff', picture: 'MULCHING' },
  waterCost: { side: 'EXPENSE', from: 'field', colour: '#b2ef8c', picture: 'waterCost' },
  CROP_SALE: { side: 'REVENUE', from: 'total', colour: '#ffe366', picture: 'CROP_SALE' },
  NEW_ACTIVITY: { side: 'REVENUE', from: 'total', colour: '#469ae3', picture: 'NEW_ACTIVITY' },
}

const known = (key: string) => (Object.hasOwn(categories, key) ? categories[key] : undefined)

/** Income of a kind that is not in the table stands under its own name. */
export const categoryOf = (key: string): Category => known(key) ?? { side: 'REVENUE', from: 'total', colour: '#7f8891' }

export const categoryLabel = (key: string) => `kirvo_farms_${key.toLowerCase()}_type_label`

/** An entry of the farm diary, or a fee of a sale that stands for itself. */
interface Entry {
  type?: string
  transactionType?: string
  activityTotal?: number
}

export interface Amount {
  key: string
  amount: number
}

const toNumber = (value: unknown) => Number(value) || 0
const totalOf = (block: unknown) => toNumber((block as { totalCost?: unknown }).totalCost)

/** What an entry adds to which categories. A block of 0 is there and adds nothing; a field or fee of 0 is not there. */
function amountsOf(entry: Entry): Amount[] {
  const { type = '', transactionType, activityTotal } = entry
  if (transactionType === 'REVENUE') return [{ key: type, amount: toNumber(activityTotal) }]
  if (transactionType !== 'EXPENSE') return []
  const held = entry as Record<string, unknown>
  return Object.entries(categories).flatMap(([key, { from }]) => {
    if (from === 'block') return held[key] ? [{ key, amount: totalOf(held[key]) }] : []
    if (from === 'total') return []
    const value = from === 'fee' ? type === key && activityTotal : held[key]
    return value && Number(value) !== 0 ? [{ key, amount: toNumber(value) }] : []
  })
}

/** An entry's part of one category. Of a sale this is the fee itself. */
export function amountIn(entry: Entry, key: string, side: string | undefined): number {
  if (side === 'REVENUE') return toNumber(entry.activityTotal)
  const value = (entry as Record<string, unknown>)[key]
  return side === 'EXPENSE' && value ? (categoryOf(key).from === 'block' ? totalOf(value) : toNumber(value)) : 0
}

/** To the last paisa: 1.005 is 1.01, though no computer can write it. */
export const toPaisa = (amount: number) => Math.round(Number((100 * amount).toFixed(6))) / 100

export interface SideSum {
  total: number
  /** In the order in which they were met. */
  categories: Amount[]
}

/** Money spent and earned, by category. */
export function sumUp(entries: readonly Entry[]): Record<Side, SideSum> {
  const sums = new Map<string, Amount & { side: Side }>()
  for (const entry of entries)
    for (const { key, amount } of amountsOf(entry)) {
      const side = entry.transactionType as Side
      const sum = sums.get(side + key)
      if (sum) sum.amount += amount
      else sums.set(side + key, { key, amount, side })
    }
  const of = (side: Side): SideSum => {
    const own = [...sums.values()].filter((sum) => sum.side === side)
    return {
      total: toPaisa(own.reduce((total, { amount }) => total + amount, 0)),
      categories: own.map(({ key, amount }) => ({ key, amount })),
    }
  }
  return { EXPENSE: of('EXPENSE'), REVENUE: of('REVENUE') }
}

export const largestFirst = (amounts: readonly Amount[]) => amounts.toSorted((a, b) => b.amount - a.amount)

/** Percent of a whole, as one writes it: what is there is at least 1. */
export const shareOf = (amount: number, total: number) => (total ? Math.round((100 * amount) / total) || 1 : 0)
