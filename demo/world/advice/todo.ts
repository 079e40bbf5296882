import type { ActionableItem, PlannerActivityItem } from '../../../src/features/growers/plot-list/backend'
import { DAY, hourAndDayText, hourStart, hourText } from '../clock'
import { cropOf } from '../crops/growth'
import type { PlotRow } from '../land/plots'
import { presentRisks } from '../models/ofPlots'
import { customers, usesV2 } from '../people/customers'
import { isDoneToday } from '../planner/done'
import { dueTasks } from '../planner/seasonPlan'
import { rainWord } from '../weather/rain'
import { spellsBetween } from '../weather/weather'
import { irrigationMessage, litresPerPlant, presentIrrigationAdvice, wateringTime } from './irrigation'

export function rainMessage(customer: string, start: number, end: number, mm: number) {
  const inInches = customers.get(customer)?.internationalization?.rainfallMeasurementUnit === 'INCHES'
  const totalRain = Number(inInches ? (mm / 25.4).toFixed(2) : mm.toFixed(1))
  return {
    message: `common_notification_${rainWord(mm)}_chance_of_rain_between${inInches ? '_inches' : ''}`,
    messageOptions: { fromTime: hourAndDayText(start), toTime: hourText(end), totalRain },
  }
}

/** The next rain of the coming day, as far as it matters. */
function rainAhead({ place, customer }: PlotRow) {
  const next = spellsBetween(place, Date.now(), hourStart(Date.now()).getTime() + DAY).find(({ mm }) => rainWord(mm))
  return next && rainMessage(customer, next.start, next.end, next.mm)
}

const planned = (plot: PlotRow): PlannerActivityItem[] =>
  dueTasks(plot).map((ACTIVITY_NAME) => ({ ACTIVITY_TYPE: 'STATIC', ACTIVITY_NAME, isDynamicActivity: false }))

/** What weather, soil and models ask for today, but not on a plot that is set aside. The planner shows what is done, too. */
export function askedToday(plot: PlotRow, withDone = false) {
  if (!plot.isActive) return { risks: [] }
  const water = presentIrrigationAdvice(plot, withDone)
  return {
    // The second framework has no words for soil that is too wet.
    water: water?.required || (water?.verdict === 'too_wet' && !usesV2(plot)) ? water : undefined,
    rain: rainAhead(plot),
    risks: presentRisks(plot).filter(({ identifier }) => withDone || !isDoneToday(plot, identifier)),
  }
}

/** What a grower should do or know on a plot today, the most urgent first. */
export function todo(plot: PlotRow): ActionableItem[] {
  if (!cropOf(plot)) return []
  const items: ActionableItem[] = []
  const { water, rain, risks } = askedToday(plot)
  if (water)
    items.push({
      type: 'SMART_IRRIGATION',
      withIrrigationFramework: true,
      message: `irrigation_advice_${water.verdict}`,
      messageOptions: { cropwater: litresPerPlant(plot, water.litres), time: hourText(wateringTime()) },
    })
  if (rain) items.push({ type: 'CHANCE_OF_RAINFALL', ...rain })
  const warnings = risks.map(({ identifier, kind }): PlannerActivityItem => ({
    ACTIVITY_TYPE: kind === 'pest' ? 'PEST_PREDICTION' : 'DISEASE_PREDICTION',
    identifier,
    isDynamicActivity: true,
  }))
  const plannerData = [...warnings, ...planned(plot)]
  return plannerData.length ? [...items, { type: 'PLANNER_ACTIVITIES', plannerData }] : items
}

/** The same in the form of the second crop framework. */
export function todoV2(plot: PlotRow, nameOf: (model: string) => Record<string, string>): ActionableItem[] {
  if (!cropOf(plot)) return []
  const items: ActionableItem[] = []
  const { water, rain, risks } = askedToday(plot)
  if (water) items.push({ type: 'IRRIGATION', plannerData: [{ data: irrigationMessage(plot, water, 'actionitems') }] })
  const warnings = risks.map(({ identifier }) => ({
    ACTIVITY_TYPE: 'PEST_PREDICTION_V2',
    isDynamicActivity: true,
    data: { pestName: nameOf(identifier) },
  }))
  if (warnings.length) items.push({ type: 'PEST_PREDICTION_V2', plannerData: warnings })
  if (rain) items.push({ type: 'CHANCE_OF_RAINFALL', plannerData: [{ rainfallChanceData: rain }] })
  const tasks = planned(plot)
  return tasks.length ? [...items, { type: 'PLANNER_ACTIVITIES', plannerData: tasks }] : items
}
