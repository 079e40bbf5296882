/*
 * Builds the timeline of a season from the crop calendar, past advice, today's advice and pictures
 * from space. seasonEntries gathers the four sources, brings them into the form of the asked
 * generation and sorts them by time. A Season is handed through all builders, and its isV2 decides
 * on type names and on how the data is packed. Apart from calendar tasks, entries are made by
 * `dynamic`, which gives them their id and their completion.
 */
import type { PlannerActivity } from '../../../src/features/growers/crop-planner/backend'
import {
  ago,
  askedId,
  askedToday,
  chance,
  completionOf,
  customers,
  dateText,
  DAY,
  dayNumber,
  dayStart,
  devicesOf,
  followedOn,
  HOUR,
  type IrrigationAdvice,
  irrigationMessage,
  litresFor,
  litresPerPlant,
  plannedTasks,
  type CropCycle,
  type PastAdvice,
  pastAdvice,
  type PlotRow,
  rainMessage,
  rainWord,
  type RiskModel,
  seasonDays,
  soilMoisture,
  sprayAdvisory,
  usuallyDone,
  wateringTime,
  totalGDD,
  healthPictureAddress,
  healthPictures,
  hourText,
  markersOf,
} from '../../world'

/**
 * Turns the order of the parts around: 1-2-3 becomes 3-2-1.
 */
const dateOf = (time: Date | number) => dateText(time).split('-').reverse().join('-')

/** Nothing to be done about them but to know. */
const FORECASTS = /^RAINFALL_CHANCE|FORECAST|NOWCASTING/

/**
 * isV2 is the form that is asked for and need not be the one the season was planned in:
 * getCurrentPlanner passes false for whatever season it is given.
 */
interface Season {
  plot: PlotRow
  cycle: CropCycle
  isV2: boolean
}

/** An entry that weather, soil or a model brings. */
function dynamic({ cycle }: Season, time: Date, name: string, type: string, fields: Partial<PlannerActivity>) {
  // Marking finds an entry again by this id, so a name such as 'water' has to stay the same from
  // call to call.
  const _id = askedId(cycle, time, name)
  const day = dayNumber(time)
  // Past entries fall back on the day such work is usually done. Today's and later ones have no
  // fallback and stay open until something is recorded.
  const doneOn = day < dayNumber(Date.now()) ? usuallyDone(_id, day) : undefined
  return {
    _id,
    ACTIVITY_TYPE: type,
    date: dateOf(time),
    datetime: time,
    isDynamicActivity: true,
    ...(!FORECASTS.test(type) && { completed: completionOf(_id, doneOn) }),
    ...fields,
  }
}

const planned = ({ cycle, isV2 }: Season): PlannerActivity[] => {
  const total = totalGDD(cycle)
  return plannedTasks(cycle).map(({ _id, task, stage, gdd, from, to, day, details }) => {
    // Calendar tasks are set six hours into their day, which gives them a fixed place among that
    // day's other entries.
    const time = new Date(dayStart(day).getTime() + 6 * HOUR)
    // The usual completion counts only once the task's span of warmth is over. With `to` at 300, a
    // total of 280 leaves the task open unless it was marked, and 301 lets the fallback in.
    // `completed` comes after the details, so they cannot override it.
    return {
      _id,
      ACTIVITY_TYPE: 'STATIC',
      isDynamicActivity: false,
      date: dateOf(time),
      datetime: time,
      ...(!isV2 && { GDD_DAY: gdd, GDD_START: from, GDD_END: to, STAGE: stage }),
      ACTIVITY_NAME: task,
      ...details,
      completed: completionOf(_id, total > to ? usuallyDone(_id, day) : undefined),
    }
  })
}

/** Some customers want no chemicals named to them. */
const namesProducts = ({ customer }: PlotRow) =>
  !customers.get(customer)?.entitlements?.includes('ENABLE_ADVISORY_WITHOUT_MOLECULE')

function riskEntry(season: Season, time: Date, { identifier, kind }: Pick<RiskModel, 'identifier' | 'kind'>) {
  const data = sprayAdvisory(season.plot, identifier, time)
  // The older form tells pest from disease by the entry's type; the newer has one type for both
  // and puts the kind into the data.
  if (!season.isV2)
    return dynamic(season, time, identifier, kind === 'pest' ? 'PEST_PREDICTION' : 'DISEASE_PREDICTION', {
      identifier,
      data,
    })
  return dynamic(season, time, identifier, 'PEST_PREDICTION_V2', {
    identifier,
    data: {
      ...data,
      pestIdentifier: identifier,
      pestType: kind.toUpperCase(),
      messageToSend: `pest_v2_email_content_${namesProducts(season.plot) ? '' : 'without_molecule_'}HIGH_RISK`,
    },
  })
}

/** Only water that was given is done. */
const givenOn = (entry: PlannerActivity, time: Date | undefined): PlannerActivity => ({
  ...entry,
  completed: completionOf(entry._id!, time),
})

/** The ground's past is known for two months; before that it was as dry as growers let it get. */
function moistureThen(plot: PlotRow, time: Date) {
  // Between two shares of the dry point, by chance of the day. With a dry point of 40 and a chance
  // of 0.5 it is 40 * 0.725 = 29, and the secondary value is 29 * 0.7 = 20.3.
  const habit = plot.dryPoint * (0.55 + 0.35 * chance(35, dayNumber(time)))
  const { primary, secondary } =
    time > ago(59 * DAY) ? soilMoisture(plot, time) : { primary: habit, secondary: habit * 0.7 }
  return { actualSoilMoisture: primary, secondaryMoisture: secondary }
}

function waterEntry(season: Season, time: Date, mm: number) {
  const { plot, isV2 } = season
  // Rounded to tens, so 1234 litres become 1230. The amount per plant below is worked out from the
  // rounded figure.
  const litres = Math.round(litresFor(plot, mm) / 10) * 10
  const moisture = moistureThen(plot, time)
  if (isV2)
    return dynamic(season, time, 'water', 'SMART_IRRIGATION_V2', {
      message: 'updated_crop_v2_framework_no_drip_irrigation_details_no_rainfall_message_actionitems',
      data: { amountOfWater: litres, plotSize: plot.plotSize, ...moisture },
    })
  const water = litresPerPlant(plot, litres)
  // Even and odd days take turns between two wordings; the amount and the time are unaffected.
  const isByWarmth = dayNumber(time) % 2 === 0
  return dynamic(season, time, 'water', 'SMART_IRRIGATION', {
    irrigationData: {
      ...moisture,
      decision: {
        water,
        value: time,
        message: isByWarmth
          ? 'smart_irrigation_decision_irrigate_around'
          : 'smart_irrigation_decision_irrigate_with_water_requirement',
      },
    },
  })
}

/** Forecasts of rain come in several forms, the closer the surer. */
function rainEntry(season: Season, { time, start, end, mm, isClose, day }: PastAdvice & { kind: 'rain ahead' }) {
  const window = { startTime: hourText(start), endTime: hourText(end) }
  const noMainUnitCaution = !devicesOf(season.plot._id).some(({ deviceType }) => deviceType === 'GSM_GATEWAY')
  // Rain that is close is told by radar on odd days and as a nowcast on even ones. Neither form
  // carries an amount or the main unit caution.
  if (isClose)
    return day % 2
      ? dynamic(season, time, 'radar', 'RADAR_FORECAST', { radarForecastData: window })
      : dynamic(season, time, 'nowcast', 'NOWCASTING_ALERT', { nowcastingForecastData: window })
  const inRegion = {
    message: `action_notification_rain_fall_notification_${rainWord(mm)}_chance_of_rain_between`,
    messageOptions: { fromTime: window.startTime, toTime: window.endTime },
  }
  // The amount picks the form: 5 mm gives the V2 type, 10 mm the older type with the same regional
  // message, and from 12 mm on rainMessage words it for the customer.
  if (mm < 8)
    return dynamic(season, time, 'chance', 'RAINFALL_CHANCE_V2', {
      rainfallChanceDataV2: { ...inRegion, noMainUnitCaution },
    })
  const message = mm < 12 ? inRegion : rainMessage(season.plot.customer, start, end, mm)
  return dynamic(season, time, 'chance', 'RAINFALL_CHANCE', { rainfallChanceData: { ...message, noMainUnitCaution } })
}

function pastEntry(season: Season, advice: PastAdvice): PlannerActivity {
  const { time } = advice
  // Each case narrows the advice to its own fields. The declared return type makes the type
  // checker object if a kind is added without a case.
  switch (advice.kind) {
    case 'water':
      // Replaces the completion set by `dynamic`: without a givenOn date the usual day must not
      // make the water count as given.
      return givenOn(waterEntry(season, time, advice.mm), advice.givenOn)
    case 'rain':
      // toFixed gives text, hence the Number around it: 3.26 becomes 3.3.
      return dynamic(season, time, 'rain', 'ACTUAL_RAINFALL', { totalRain: Number(advice.mm.toFixed(1)) })
    case 'rain ahead':
      return rainEntry(season, advice)
    case 'after rain':
      return dynamic(season, time, 'after-rain', 'POST_RAINFALL_ALERT', {
        postRainfallAlertData: { message: 'smart_irrigation_decision_irrigate_not_needed' },
      })
    case 'risk':
      return riskEntry(season, time, advice.model)
  }
}

function waterToday(season: Season, now: Date, advice: IrrigationAdvice) {
  const { plot, isV2 } = season
  const moisture = moistureThen(plot, now)
  if (isV2) {
    // The message is needed twice, at the top of the entry and within its data.
    const data = irrigationMessage(plot, advice, 'actionitems')
    return dynamic(season, now, 'water', 'SMART_IRRIGATION_V2', {
      message: data.message,
      data: { ...data, ...moisture },
    })
  }
  const decision = {
    water: litresPerPlant(plot, advice.litres),
    value: wateringTime(),
    messages: { plannerActionItem: `irrigation_advice_${advice.verdict}` },
  }
  return dynamic(season, now, 'water', 'SMART_IRRIGATION', {
    irrigationData: { ...moisture, withIrrigationFramework: true, decision },
  })
}

/** What the plot's card says today, too. */
function today(season: Season): PlannerActivity[] {
  // One moment for all of today's entries, so they sort as equals and keep the order water, rain,
  // risks.
  const now = new Date()
  const { water, rain, risks } = askedToday(season.plot, true)
  const entries = [
    ...(water ? [givenOn(waterToday(season, now, water), followedOn(season.plot, water))] : []),
    ...(rain ? [dynamic(season, now, 'chance', 'RAINFALL_CHANCE', { rainfallChanceData: rain })] : []),
    ...risks.map((model) => riskEntry(season, now, model)),
  ]
  return entries.map((entry) => ({ ...entry, showDetails: true }))
}

/** The plot's outline is asked for once, and pictures from space follow it. */
function fromSpace(season: Season): PlannerActivity[] {
  const { plot, cycle } = season
  // Eight hours into the day after transplanting, or after the crop was created if it was not
  // transplanted.
  const began = dayStart(dayNumber(cycle.transplantedOn ?? cycle.createdOn) + 1).getTime() + 8 * HOUR
  const asked = dynamic(season, new Date(began), 'boundary', 'INITIAL_NDVI_LOCATION_TRIGGER', { plotId: plot._id })
  const [drawn] = markersOf(plot._id)
  if (!drawn) return [asked]
  const marked = dynamic(season, drawn.createdOn, 'marked', 'COORINATES_SELECTION_MESSAGE', { plotId: plot._id })
  // Pictures travel under the types of pest and disease predictions, so the identifier
  // PLOT_HEALTH_IMAGE is what tells them apart. The picture's own id serves as the name, which
  // keeps several pictures distinct.
  const pictures = healthPictures(plot).map(({ _id, time }) =>
    dynamic(season, time, _id, season.isV2 ? 'PEST_PREDICTION_V2' : 'DISEASE_PREDICTION', {
      identifier: 'PLOT_HEALTH_IMAGE',
      data: { generalHealthImage: healthPictureAddress(_id), plotId: plot._id },
    }),
  )
  return [asked, marked, ...pictures]
}

/** Planners that say between which degree days a task makes sense, but not on which it is planned. */
const WITHOUT_DEGREE_DAY = ['KIRVO_CROP_GUAVA']

/** Everything of a season up to today, and what its calendar plans after it. */
export function seasonEntries(season: Season): PlannerActivity[] {
  const { cycle, plot } = season
  if (cycle.isUnplanned) return []
  // A harvested season leaves out today's advice and the pictures, since both are drawn from the
  // plot as it is now.
  const entries = [
    ...planned(season),
    ...pastAdvice(plot, cycle).map((advice) => pastEntry(season, advice)),
    ...(cycle.harvestDate ? [] : [...today(season), ...fromSpace(season)]),
  ]
  const days = seasonDays(cycle)
  const total = totalGDD(cycle)
  // Keeps past days below the present total and today or later at or above it, even where the
  // daily sums disagree. With a total of 500, a past day reckoned at 505 gives 499, and today
  // reckoned at 490 gives 500.
  const gddOn = (day: number) =>
    day < dayNumber(Date.now()) ? Math.min(days.gddOn(day), total - 1) : Math.max(days.gddOn(day), total)
  const inForm = (entry: PlannerActivity) => {
    if (season.isV2) return entry
    // The default reaches only entries without a degree day of their own, so calendar tasks keep
    // the planned one.
    const { GDD_DAY = gddOn(dayNumber(entry.datetime!)), ...others } = entry
    return WITHOUT_DEGREE_DAY.includes(cycle.crop.cropIdentifier) ? others : { ...others, GDD_DAY }
  }
  // Callers depend on this order, and entries of equal time stay as they were gathered because the
  // sort is stable.
  return entries.map(inForm).sort((a, b) => a.datetime!.getTime() - b.datetime!.getTime())
}
