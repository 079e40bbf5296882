/*
 * Describes the three blocks of costs as data: which list of the record each one fills, and which
 * text keys name it. Code that handles costs can look up a block here instead of telling the three
 * apart itself. As the table is a `Record` over `CostBlock`, a new block does not compile without
 * its entry.
 */
import type { NamedCost, WorkRecord } from '@/backend'
import type { CostBlock } from '../entry/activityTypes'

/**
 * `summary` and `editor` differ only by 'edit_', and some words exist under both, such as
 * 'manage_labours'.
 */
const summary = 'activity_create_component_lable_'
const editor = 'activity_create_component_edit_lable_'

/** A kind of costs: the list that its record holds, and its words. */
export interface CostKind {
  /**
   * These names are also fields of `CostDetails`, so `list` can index such a record.
   */
  list: 'labours' | 'machines' | 'otherExpenses'
  heading: string
  manage: string
  title: string
  name: string
  add: string
  /** Where a number and the cost of each will do. */
  simple?: { counted: string; number: string; each: string }
}

/**
 * Other expenses have no `simple`: they are entered by name only.
 */
export const costKinds: Record<CostBlock, CostKind> = {
  labourDetails: {
    list: 'labours',
    heading: `${summary}workers`,
    manage: `${summary}manage_labours`,
    title: `${editor}manage_labours`,
    name: `${editor}name_of_labour`,
    add: `${editor}add_labour`,
    simple: {
      counted: `${summary}number_labours`,
      number: `${editor}number_labour`,
      each: `${editor}cost_per_labour`,
    },
  },
  machineDetails: {
    list: 'machines',
    heading: `${summary}machinery`,
    manage: `${summary}manage_machines`,
    title: `${editor}manage_machines`,
    name: `${editor}name_of_machine`,
    add: `${editor}add_machine`,
    simple: {
      counted: `${summary}number_machines`,
      number: `${editor}number_machines`,
      each: `${editor}cost_per_machine`,
    },
  },
  otherExpenseDetails: {
    list: 'otherExpenses',
    heading: `${summary}other_expenses`,
    manage: `${summary}manage_expenses`,
    title: `${editor}manage_other_expenses`,
    name: `${editor}name_of_expense`,
    add: `${editor}add_more_expenses`,
  },
}

/** Any of the three records of costs. */
export interface CostDetails {
  /**
   * All is optional because a record holds just the list of its own kind.
   */
  isAdvanced?: boolean
  labours?: WorkRecord[]
  machines?: WorkRecord[]
  otherExpenses?: NamedCost[]
  totalCost?: number
}
