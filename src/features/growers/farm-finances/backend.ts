import type { ActivityRecord, ActivityType, StoredActivity } from '@/backend/records'

export type Frame = 'all' | '1' | '7' | '30' | 'custom'

/** A time frame by its name, or 0 with two days. A link's days are texts. */
export interface AskedPeriod {
  timeFrame: Frame | 0
  startDate?: Date | string
  endDate?: Date | string
}

export type Fee = 'agentFee' | 'transportationCharges'

/** An entry as one plot has it, or a fee of a sale, which stands for itself. */
export type DiaryEntry = Partial<Omit<ActivityRecord, 'type'>> & {
  _id?: string
  type?: ActivityType | Fee
  /** The sale to which a fee belongs. */
  parentActivityId?: string
}

/** Something paid for the farm as a whole. Older ones name what it was themselves. */
export type FarmExpense = StoredActivity & { expenseName?: string; expenseAmount?: number }

export interface AskedEntries extends AskedPeriod {
  seasonId?: string
  /** Key of a category: entries that have a part in it. */
  subType?: string
  transactionType?: string
}

export interface FarmFinancesMethods {
  /** Oldest first. */
  getKirvoFarmActivities(plotId: string, asked: AskedEntries): DiaryEntry[] | undefined
  getKirvoFarmActivity(id: string): StoredActivity | undefined
  getFarmLevelActivity(id: string): StoredActivity | undefined
  getPlotDetailsForActivityDetails(plotIds: string[]): Record<string, { _id: string; name: string }> | undefined
  /** Of the farm as a whole, oldest first. */
  getKirvoFarmsExpenses(asked: AskedPeriod & { transactionType: 'EXPENSE' }): FarmExpense[] | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends FarmFinancesMethods {}
}
