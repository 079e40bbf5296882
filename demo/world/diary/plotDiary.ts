import type { User } from '../../../src/backend/records'
import type { AskedPeriod, DiaryEntry, Fee } from '../../../src/features/growers/farm-finances/backend'
import { dayNumber } from '../clock'
import { cycleOfSeason } from '../crops/crops'
import type { PlotRow } from '../land/plots'
import { ownActivities, type ActivityRow } from './activities'
import { seasonOfEntry } from './seasonOfEntry'
import { sharesOf } from './shares'

const dayOf = (date: Date | string | undefined) =>
  dayNumber(date instanceof Date ? date : date ? new Date(Number(date)) : Date.now())

/** Whether a date lies in the time asked for. A last day counts in full; days that nobody has chosen are today. */
export function isWithin({ timeFrame, startDate, endDate }: AskedPeriod, date: Date): boolean {
  if (timeFrame === 'all') return true
  const today = dayNumber(Date.now())
  const days = Number(timeFrame)
  const [first, last] = days > 0 ? [today - days + 1, today] : [dayOf(startDate), dayOf(endDate)]
  return dayNumber(date) >= first && dayNumber(date) <= last
}

const feesOf = ({ _id, activityDate, ...entry }: DiaryEntry): DiaryEntry[] =>
  (['agentFee', 'transportationCharges'] satisfies Fee[])
    .filter((fee) => entry[fee])
    .map((type) => ({
      type,
      transactionType: 'EXPENSE',
      activityDate,
      parentActivityId: _id,
      activityTotal: entry[type],
    }))

function shareOf(entry: ActivityRow, plotId: string): DiaryEntry {
  const { customer: _customer, creator: _creator, writtenDuring: _written, ...row } = entry
  return { ...row, ...sharesOf(row)[plotId] }
}

/** What was done on a plot in a season, oldest first, with the plot's part of what it cost or brought. */
export function plotDiary(user: User, plot: PlotRow, season?: string): DiaryEntry[] {
  const asked = season
    ? cycleOfSeason(season)?._id
    : (plot.activeCropId ?? seasonOfEntry(plot._id, { activityDate: new Date() }))
  return ownActivities(user)
    .filter((row) => row.plotIds.includes(plot._id) && seasonOfEntry(plot._id, row) === asked)
    .map((row) => shareOf(row, plot._id))
}

/** The same with the fees of sales as expenses of their own. */
export const plotFinances = (user: User, plot: PlotRow, season?: string) =>
  plotDiary(user, plot, season).flatMap((entry) => [entry, ...feesOf(entry)])
