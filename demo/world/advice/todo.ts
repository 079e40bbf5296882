import type { ActionableItem, PlannerActivityItem } from '../../../src/features/growers/plot-list/backend'
import { DAY, HOUR, dateText, dayNumber, hourText } from '../clock'
import { customers } from '../people/customers'
import { cropOf } from '../crops/growth'
import { lastSync } from '../devices/devices'
import { soilMoisture } from '../land/ground'
import { irrigationAdvice } from './irrigation'
import { dueTasks } from './seasonPlan'
import type { PlotRow } from '../land/plots'
import { devicesOf } from '../devices/readings'
import { appliedModels, riskAt } from './risks'
import { rainWord, weatherOfDay } from '../weather/weather'

/** Plants that share the water of an acre. */
const PLANTS_PER_ACRE = 900
const FORESEEN_DAYS = 5
const WORTH_TELLING = 2

/** Stands inside texts of any language: figures only beside the hour. */
function timeOf(time: number) {
  const hour = hourText(time)
  const [, month, day] = dateText(time).split('-')
  return dayNumber(time) === dayNumber(Date.now()) ? hour : `${hour} (${day}/${month})`
}

export function rainMessage(customer: string, start: number, end: number, mm: number) {
  const inInches = customers.get(customer)?.internationalization?.rainfallMeasurementUnit === 'INCHES'
  const totalRain = Number(inInches ? (mm / 25.4).toFixed(2) : mm.toFixed(1))
  return {
    message: `common_notification_${rainWord(mm)}_chance_of_rain_between${inInches ? '_inches' : ''}`,
    messageOptions: { fromTime: timeOf(start), toTime: hourText(end), totalRain },
  }
}

/** The next rain that matters: any within a day, only heavy rain further ahead. */
function rainAhead({ place, customer }: PlotRow) {
  const today = dayNumber(Date.now())
  for (let day = today; day < today + FORESEEN_DAYS; day++)
    for (const { start, end, mm } of weatherOfDay(place, day).spells) {
      if (start > Date.now() && mm >= (start < Date.now() + DAY ? WORTH_TELLING : 20))
        return rainMessage(customer, start, end, mm)
    }
}

export const hasFreshReadings = (plot: PlotRow) => {
  const last = lastSync(devicesOf(plot._id)[0])
  return !!last && Date.now() - last.getTime() < DAY
}

/** Models that warn of a plot's crop right now. */
export const presentRisks = (plot: PlotRow) =>
  appliedModels(plot).filter(
    (model) => model.crop === cropOf(plot)?.crop.cropIdentifier && riskAt(plot.place, model) === 'HIGH',
  )

const planned = (plot: PlotRow): PlannerActivityItem[] =>
  dueTasks(plot).map((ACTIVITY_NAME) => ({ ACTIVITY_TYPE: 'STATIC', ACTIVITY_NAME, isDynamicActivity: false }))

export const litresPerPlant = (plot: PlotRow, litres: number) =>
  Math.max(1, Math.round(litres / (plot.plotSize * PLANTS_PER_ACRE)))

/** What a grower should do or know on a plot today, the most urgent first. */
export function todo(plot: PlotRow): ActionableItem[] {
  if (!cropOf(plot)) return []
  const items: ActionableItem[] = []
  if (hasFreshReadings(plot)) {
    const { required, litres } = irrigationAdvice(plot)
    const advice = required
      ? 'irrigation_advice_irrigate'
      : soilMoisture(plot, lastSync(devicesOf(plot._id)[0])).primary < 10
        ? 'irrigation_advice_too_wet'
        : undefined
    if (advice)
      items.push({
        type: 'SMART_IRRIGATION',
        withIrrigationFramework: true,
        message: advice,
        messageOptions: { cropwater: litresPerPlant(plot, litres), time: '6\u00a0AM' },
      })
  }
  const rain = rainAhead(plot)
  if (rain) items.push({ type: 'CHANCE_OF_RAINFALL', ...rain })
  const risks = presentRisks(plot).map(({ identifier, kind }): PlannerActivityItem => ({
    ACTIVITY_TYPE: kind === 'pest' ? 'PEST_PREDICTION' : 'DISEASE_PREDICTION',
    identifier,
    isDynamicActivity: true,
  }))
  const plannerData = [...risks, ...planned(plot)]
  return plannerData.length ? [...items, { type: 'PLANNER_ACTIVITIES', plannerData }] : items
}

/** The same in the form of the second crop framework. */
export function todoV2(plot: PlotRow, nameOf: (model: string) => Record<string, string>): ActionableItem[] {
  if (!cropOf(plot)) return []
  const items: ActionableItem[] = []
  const { required, litres, minutes, rainAhead: mm, datetime } = irrigationAdvice(plot)
  if (required && hasFreshReadings(plot) && Date.now() - datetime.getTime() < 24 * HOUR) {
    const system = minutes === undefined ? 'no_drip_irrigation_details' : 'drip_irrigation_details'
    const chance = mm >= 8 ? 'high' : mm >= 2 ? 'medium' : 'no'
    const data = {
      message: `updated_crop_v2_framework_${system}_${chance}_rainfall_message_actionitems`,
      amountOfWater: litres,
      plotSize: plot.plotSize,
      hours: String(Math.trunc((minutes ?? 0) / 60)),
      minute: String((minutes ?? 0) % 60),
    }
    items.push({ type: 'IRRIGATION', plannerData: [{ data }] })
  }
  const risks = presentRisks(plot).map(({ identifier }) => ({
    ACTIVITY_TYPE: 'PEST_PREDICTION_V2',
    isDynamicActivity: true,
    data: { pestName: nameOf(identifier) },
  }))
  if (risks.length) items.push({ type: 'PEST_PREDICTION_V2', plannerData: risks })
  const rain = rainAhead(plot)
  if (rain) items.push({ type: 'CHANCE_OF_RAINFALL', plannerData: [{ rainfallChanceData: rain }] })
  const tasks = planned(plot)
  return tasks.length ? [...items, { type: 'PLANNER_ACTIVITIES', plannerData: tasks }] : items
}
