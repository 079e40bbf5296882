/*
 * Turns stored risk shares into the daily index series that growers see for a disease, and lists
 * the models that run or ran on a plot. The disease queries pass through one path: the plot must
 * be visible to the caller, the period must be valid and the model must have run there, and then
 * each day's share is mapped to an index on the disease's own scale. Most of these handlers come
 * from one small factory; grape powdery mildew has its own, since it adds a forecast.
 */
import type { HistoryMethods } from '../../../src/features/growers/disease-pest-models/backend'
import type { Caller } from '../../protocol/caller'
import {
  DAY,
  dayNumber,
  farmRecord,
  modelPeriods,
  newestFirst,
  ownFarms,
  ownPlots,
  riskHistory,
  riskModel,
  runningModels,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'

const LONGEST = 366

/** Risk indexes rise with the hours in which a disease could spread: at these shares a level ends. */
const shares = [0, 0.65, 1, 2]
/**
 * Each list pairs with the shares by position, so all need the same length: on the hundred scale a
 * share of 0.65 gives 30.
 */
const scales = { hundred: [0, 30, 60, 100], five: [0, 2, 4, 5], botrytis: [0, 0.5, 1, 1.8] }

/**
 * Finds the level in which the share falls and interpolates within it. On the hundred scale 0.8
 * lies between 0.65 and 1, so part is 0.15 / 0.35 and the index 30 + 0.4286 * 30 = 42.86.
 */
function indexOf(share: number, scale: number[]) {
  // The last share only closes a level and never starts one, or step + 1 would run past the lists.
  const step = Math.max(
    0,
    shares.findLastIndex((start, at) => share >= start && at < shares.length - 1),
  )
  // Shares above 2 stay at the top of the scale: 3 gives part 1, not 2.
  const part = Math.min(1, (share - shares[step]!) / (shares[step + 1]! - shares[step]!))
  return Number((scale[step]! + part * (scale[step + 1]! - scale[step]!)).toFixed(2))
}

/** A model's index, one a day, as far as it ran on the plot. */
function indexes(
  caller: Caller,
  identifier: string,
  [plotId, from, to]: [string, Date, Date],
  scale: keyof typeof scales,
  daysAhead = 0,
) {
  const plot = visiblePlot(caller, plotId)
  const end = Math.min(Number(to), Date.now())
  // The negated comparison also catches invalid dates, as NaN <= end is false. A period that
  // starts in the future fails too, because end is cut off at now.
  if (!(Number(from) <= end) || end - Number(from) > LONGEST * DAY) caller.fail(400, 'Not a period of at most a year')
  const ran = [...runningModels(plot), ...modelPeriods.find((period) => period.plot === plot._id)]
  if (!ran.some((period) => period.identifier === identifier)) return []
  return riskHistory(plot.place, riskModel(identifier)!, dayNumber(from), dayNumber(end) + daysAhead).map(
    ({ createdOn, share }) => ({ createdOn, index: indexOf(share, scales[scale]) }),
  )
}

/**
 * Builds a handler that returns the index under the field name its disease uses. It must be a
 * plain function, not an arrow, because the caller arrives as this.
 */
const named = <Field extends string>(field: Field, identifier: string, scale: keyof typeof scales) =>
  function (this: Caller, ...period: [string, Date, Date]) {
    return indexes(this, identifier, period, scale).map(
      ({ createdOn, index }) => ({ createdOn, [field]: index }) as { createdOn: Date } & Record<Field, number>,
    )
  }

const DAYS_AHEAD = 4

export const diseaseHistory: Handlers<HistoryMethods> = {
  getAllFarmDiseaseAnalytics() {
    const user = this.signedIn()
    if (!this.may('VIEW_FARM')) return []
    const own = ownPlots(user)
    return ownFarms(user).map((farm) => farmRecord(farm, own))
  },

  getActiveDiseaseModels(plotId) {
    const plot = visiblePlot(this, plotId)
    const data = runningModels(plot).filter(({ identifier }) => riskModel(identifier)?.kind === 'disease')
    return { name: plot.name, data }
  },

  getPastDiseaseModels(plotId) {
    const plot = visiblePlot(this, plotId)
    // A period without unappliedOn still runs, so it is left out here.
    const past = modelPeriods.find(
      (period) => period.plot === plot._id && !!period.unappliedOn && riskModel(period.identifier)?.kind === 'disease',
    )
    return newestFirst(past, ({ unappliedOn }) => unappliedOn)
  },

  /** What is foreseen bears the day on which it was worked out. */
  grapePowderyMildewAnalytics(...period) {
    const all = indexes(this, 'GRAPE_POWDERY_MILDEW', period, 'hundred', DAYS_AHEAD)
    // A forecast comes only with a period that ends less than half a day ago or later; one that
    // ended yesterday at this hour gets data alone.
    const isNow = Number(period[2]) > Date.now() - DAY / 2
    const record = (back: number) => (point: (typeof all)[number]) => ({
      date: new Date(Number(point.createdOn) - back),
      riskIndex: point.index,
    })
    // The last DAYS_AHEAD points are the ones asked for beyond the end, so both slices must use
    // the same number as the call above. An empty series leaves both lists empty.
    return {
      data: all.slice(0, -DAYS_AHEAD).map(record(0)),
      ...(isNow && { forecast: { powderyIndexes: all.slice(-DAYS_AHEAD).map(record(DAY)) } }),
    }
  },
  grapeBotrytisBunchRotAnalytics: named('index', 'GRAPE_BOTRYTIS_BUNCH_ROT', 'botrytis'),
  chilliPowderyMildewAnalytics: named('totalDSI', 'CHILLI_POWDERY_MILDEW', 'hundred'),
  eggplantPowderyMildewAnalytics: named('totalDSI', 'EGGPLANT_POWDERY_MILDEW', 'hundred'),
  chilliEarlyBlightAnalytics: named('dsi', 'CHILLI_EARLY_BLIGHT', 'five'),
  eggplantEarlyBlightAnalytics: named('dsi', 'EGGPLANT_EARLY_BLIGHT', 'five'),
  potatoEarlyBlightAnalytics: named('dsi', 'POTATO_EARLY_BLIGHT', 'five'),
  potatoLateBlightAnalytics: named('dsi', 'POTATO_LATE_BLIGHT', 'five'),
  tomatoEarlyBlightAnalytics: named('dsi', 'TOMATO_EARLY_BLIGHT', 'five'),
  tomatoLateBlightAnalytics: named('dsi', 'TOMATO_LATE_BLIGHT', 'five'),
}
