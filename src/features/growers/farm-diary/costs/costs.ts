import type { WorkRecord } from '@/backend'

/** What stands in the editor: a number with the cost of each, or names with a cost each. */
export interface TypedCosts {
  isAdvanced: boolean
  number: string
  each: string
  rows: { name: string; cost: string }[]
}

export function typedCosts(rows: readonly WorkRecord[], isAdvanced: boolean): TypedCosts {
  const [first] = rows
  return {
    isAdvanced,
    number: first?.number ?? '',
    each: isAdvanced ? '' : String(first?.cost ?? ''),
    rows:
      isAdvanced && first
        ? rows.map(({ name = '', cost }) => ({ name, cost: String(cost) }))
        : [{ name: '', cost: '' }],
  }
}

/** Of what is typed so far. */
export const totalOf = ({ isAdvanced, number, each, rows }: TypedCosts) =>
  isAdvanced ? rows.reduce((sum, { cost }) => sum + (Number(cost) || 0), 0) : Number(number) * Number(each) || 0

export const recordsOf = ({ isAdvanced, number, each, rows }: TypedCosts): WorkRecord[] =>
  isAdvanced
    ? rows.filter(({ name }) => name).map(({ name, cost }) => ({ name, cost: Number(cost) }))
    : [{ number, cost: Number(each) }]

/** As it is shown once it was entered. */
export interface CostRow {
  name: string
  facts: [label: string, value: string | number][]
}
