/*
 * Answers what a grower earned and spent, by plot, by entry and for the farm as a whole. Plots and
 * entries are looked up among those of the caller, so a foreign id ends the call or is left out.
 * Entries of a plot are first chosen by season and category, then narrowed by period and by income
 * or expense.
 */
import type { DiaryEntry, FarmFinancesMethods } from '../../../src/features/growers/farm-finances/backend'
import { isWithin, ownActivities, ownPlot, ownPlots, plotDiary, plotFinances, storedActivity } from '../../world'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'

const ownEntry = (caller: Caller, id: string) =>
  ownActivities(caller.signedIn()).find(({ _id }) => _id === id) ?? caller.fail(404, 'activity_not_accessible_error')

/** Income goes by the type of its entry, an expense by the field that holds it. */
const hasPartIn = (entry: DiaryEntry, category: string) =>
  entry.transactionType === 'REVENUE' ? entry.type === category : !!entry[category as keyof DiaryEntry]

export const farmFinances: Handlers<FarmFinancesMethods> = {
  // What remains of the options after the three named ones is the period. A missing
  // transactionType lets both income and expenses through.
  getKirvoFarmActivities(plotId, { subType, transactionType, seasonId, ...period }) {
    const plot = ownPlot(this, plotId)
    const entries = subType
      ? plotDiary(this.signedIn(), plot, seasonId).filter((entry) => hasPartIn(entry, subType))
      : plotFinances(this.signedIn(), plot, seasonId)
    return entries.filter(
      (entry) =>
        isWithin(period, entry.activityDate!) && (!transactionType || entry.transactionType === transactionType),
    )
  },

  getKirvoFarmActivity(id) {
    return storedActivity(ownEntry(this, id))
  },

  getFarmLevelActivity(id) {
    return storedActivity(ownEntry(this, id))
  },

  getPlotDetailsForActivityDetails(plotIds) {
    const seen = ownPlots(this.signedIn()).filter(({ _id }) => plotIds.includes(_id))
    // Keyed by plot id, so a caller can look up each name and an unknown id simply has no key.
    return Object.fromEntries(seen.map(({ _id, name }) => [_id, { _id, name }]))
  },

  getKirvoFarmsExpenses(period) {
    return ownActivities(this.signedIn())
      .filter(({ plotIds, activityDate }) => !plotIds.length && isWithin(period, activityDate))
      .map(storedActivity)
  },
}
