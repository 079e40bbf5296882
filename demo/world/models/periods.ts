import { randomUUID } from 'node:crypto'
import { ago, DAY, dayNumber, dayStart } from '../clock'
import { cropOf } from '../crops/growth'
import type { RiskModel } from '../crops/riskModels'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { appliedModels, chooseModel, chosenModels } from './ofPlots'

/** The time for which a disease or pest model runs, or ran, on a plot. */
interface ModelPeriod {
  _id: string
  plot: string
  identifier: string
  appliedOn: Date
  unappliedOn?: Date
  /** Somebody switched it on; the others came with the crop's stage. */
  byHand?: boolean
}

const past = (plot: string, identifier: string, from: number, to: number): ModelPeriod => ({
  _id: `${plot}-${identifier}-${from}`,
  plot,
  identifier,
  appliedOn: ago(from * DAY),
  unappliedOn: ago(to * DAY),
})

/** Those that are over, and those that run since somebody has chosen. */
export const modelPeriods = new Table<ModelPeriod>('modelPeriods', () => [
  past('plot-thompson', 'GRAPE_POWDERY_MILDEW', 90, 41),
  past('plot-thompson', 'GRAPE_BOTRYTIS_BUNCH_ROT', 75, 30),
  past('plot-thompson', 'GRAPE_NEMATODE', 120, 100),
  // Before the tomatoes, other crops grew there.
  past('plot-seven', 'POTATO_LATE_BLIGHT', 300, 230),
  past('plot-seven', 'POTATO_EARLY_BLIGHT', 300, 230),
  past('plot-seven', 'EGGPLANT_POWDERY_MILDEW', 220, 150),
  past('plot-seven', 'EGGPLANT_EARLY_BLIGHT', 205, 150),
  past('plot-seven', 'CHILLI_EARLY_BLIGHT', 140, 90),
])

const idOf = (plot: PlotRow, identifier: string) => `${plot._id}/${identifier}`

/** By itself a model starts with the season, by hand a while ago. */
function firstDay(plot: PlotRow, byHand: boolean) {
  const daysAgo = (days: number) => dayStart(dayNumber(Date.now()) - days)
  if (byHand) return daysAgo(24)
  const cycle = cropOf(plot)
  const season = cycle?.transplantedOn ?? cycle?.createdOn ?? daysAgo(0)
  return season > daysAgo(45) ? season : daysAgo(45)
}

/** What runs on a plot now. */
export const runningModels = (plot: PlotRow): ModelPeriod[] =>
  appliedModels(plot).map(({ identifier }) => {
    const _id = idOf(plot, identifier)
    const byHand = !!chosenModels.get(plot._id)?.identifiers.includes(identifier)
    return modelPeriods.get(_id) ?? { _id, plot: plot._id, identifier, appliedOn: firstDay(plot, byHand), byHand }
  })

/** Switches one model on or off on a plot. The others stay, and keep the day on which they began. */
export function switchModel(plot: PlotRow, { identifier }: RiskModel, on: boolean) {
  const running = runningModels(plot)
  const own = running.find((period) => period.identifier === identifier)
  if (on === !!own) return
  for (const period of running) modelPeriods.insert(period)
  if (own) {
    modelPeriods.remove(own._id)
    modelPeriods.insert({ ...own, _id: randomUUID(), unappliedOn: new Date() })
  } else {
    const _id = idOf(plot, identifier)
    modelPeriods.insert({ _id, plot: plot._id, identifier, appliedOn: new Date(), byHand: true })
  }
  chooseModel(plot._id, identifier, on)
}

/** On which of a customer's plots each model runs. */
export function plotsByModel(customer: string) {
  const found = new Map<string, ModelPeriod[]>()
  for (const plot of plots.find((row) => row.customer === customer)) {
    for (const period of runningModels(plot))
      found.set(period.identifier, [...(found.get(period.identifier) ?? []), period])
  }
  return found
}
