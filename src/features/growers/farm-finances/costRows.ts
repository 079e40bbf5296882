/*
 * Turns recorded costs into rows of label and value, with labels looked up by text key and amounts
 * put in the currency. The lists for labour, machines and other expenses are complete and end in a
 * total row. The rows of a single spray or fertilizer carry no cost, so their callers append a
 * costRow, either per item or once for the whole block.
 */
import type { ActivityRecord, LabourDetails, MachineDetails, UsedItem } from '@/backend/records'
import { asNumber } from '@/format'
import { unitName } from '@/format/stockText'
import { t } from '@/texts'
import { currencyLabel } from '@/ui/money'
import { money, plain } from './money'

export interface Row {
  label: string
  value: string
  /** Money that went out or came in, summed up. */
  total?: 'expense' | 'income'
}

export const totalRow = (key: string, amount: unknown, total: Row['total'] = 'expense'): Row => ({
  label: t(key),
  value: money(amount),
  total,
})

/**
 * The trim removes the space that is left at the end when the unit has no name.
 */
export const withUnit = (quantity: unknown, unit?: string) => `${plain(quantity)} ${unitName(unit)}`.trim()

/**
 * Same keys as MACHINES, so that workRows can word either kind of work.
 */
const WORKERS = {
  number: 'kirvo_farms_v2_activity_details_no_of_workers_label',
  each: 'kirvo_farms_v2_activity_details_cost_per_worker_label',
  total: 'kirvo_farms_v2_activity_details_total_worker_cost_label',
} as const

const MACHINES = {
  number: 'kirvo_farms_v2_activity_details_no_of_machine_label',
  each: 'kirvo_farms_v2_activity_details_cost_per_machine_label',
  total: 'kirvo_farms_v2_activity_details_total_machine_cost_label',
} as const

type Work = LabourDetails['labours']

/**
 * With named set, each item gets a row with its own cost. Otherwise the count comes from the first
 * item alone, and the cost of each is worked out from the total: 1000 for 3 workers shows
 * 333.3333333333333.
 */
function workRows(words: typeof WORKERS | typeof MACHINES, named: boolean, work: Work, totalCost = 0): Row[] {
  // Unless the count is above 0, both rows show a dash, which also keeps the division below from
  // giving Infinity.
  const number = asNumber(work[0]?.number)
  const rows = named
    ? work.map(({ name = '', cost }) => ({ label: name, value: money(cost) }))
    : [
        { label: t(words.number), value: number > 0 ? String(number) : '—' },
        // Shown as it comes out: nobody has said how to round it.
        { label: t(words.each), value: number > 0 ? currencyLabel.value + totalCost / number : '—' },
      ]
  return [...rows, totalRow(words.total, totalCost)]
}

export const labourRows = ({ isAdvanced, labours = [], totalCost }: LabourDetails) =>
  workRows(WORKERS, isAdvanced, labours, totalCost)
export const machineRows = ({ isAdvanced, machines = [], totalCost }: MachineDetails) =>
  workRows(MACHINES, isAdvanced, machines, totalCost)

export const otherRows = ({
  otherExpenses = [],
  totalCost,
}: NonNullable<ActivityRecord['otherExpenseDetails']>): Row[] => [
  ...otherExpenses.map(({ name, cost }) => ({ label: name, value: `${currencyLabel.value} ${plain(cost)}` })),
  totalRow('kirvo_farms_v2_activity_details_total_other_cost_label', totalCost),
]

const SPRAY = {
  name: 'kirvo_farms_v2_activity_details_spray_name_label',
  quantity: 'kirvo_farms_activity_spray_quantity_label',
} as const

const FERTILIZER = {
  name: 'kirvo_farms_v2_activity_details_fertilizer_name_label',
  quantity: 'kirvo_farms_activity_fertilizer_quantity_label',
} as const

/**
 * Takes the words first and the item second, so that the functions made from it can be handed
 * straight to flatMap.
 */
const itemRows =
  (words: typeof SPRAY | typeof FERTILIZER) =>
  ({ name, quantity, unit }: UsedItem): Row[] => [
    { label: t(words.name), value: name },
    { label: t(words.quantity), value: withUnit(quantity, unit) },
  ]
export const sprayRows = itemRows(SPRAY)
export const fertilizerRows = itemRows(FERTILIZER)

export const costRow = (amount: unknown) => totalRow('kirvo_farms_activity_cost_label', amount)
