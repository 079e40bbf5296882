import { DAY, dayNumber, dayStart, HOUR } from '../clock'
import { soilMoisture } from '../weather/ground'
import { crops, type CropCycle } from '../crops/crops'
import { cropOf } from '../crops/growth'
import { devicesOrFormer, lastMessage, latestReading } from '../devices/readings'
import { dripTimes, irrigationCutoffs, shareToGive } from '../framework/water'
import type { PlotRow } from '../land/plots'
import { isDoneToday, wateredOn } from '../planner/done'
import { rainExpected, rainWord } from '../weather/rain'
import { dryPointFor } from './dryPoint'

const SQUARE_METRES_PER_ACRE = 4046.86
/** Drip wets the rows, not the paths between them. */
const WETTED = 0.2

const wetted = ({ plotSize }: PlotRow) => plotSize * SQUARE_METRES_PER_ACRE * WETTED
const efficiency = ({ dripDetails }: PlotRow) => (dripDetails?.efficiency ?? 90) / 100

/** Litres at the pump that bring some mm to the roots, and the other way round. */
export const litresFor = (plot: PlotRow, mm: number) => (mm * wetted(plot)) / efficiency(plot)
export const mmFrom = (plot: PlotRow, litres: number) => (litres * efficiency(plot)) / wetted(plot)

/** What the drip lines let through in an hour. */
export function litresPerHour({ dripDetails: drip, plotSize }: PlotRow) {
  const plants = drip && (plotSize * SQUARE_METRES_PER_ACRE) / (drip.emitterSpacing * drip.lateralSpacing)
  return plants && plants * drip.emitterCount * drip.flowRate
}

export interface IrrigationAdvice {
  datetime: Date
  required: boolean
  verdict: 'irrigate' | 'too_wet' | 'not_needed'
  /** Tension (cb) that decided, and the one from which on the soil is dry. */
  moisture: number
  dryAt: number
  litres: number
  /** Known once the drip lines are. */
  minutes?: number
  /** mm of rain within a day for which it pays to wait. */
  rainAhead: number
}

/** It looks whenever the soil has been measured. */
function lastLook(plot: PlotRow) {
  const measured = latestReading(plot, 'SOIL_B')?.datetime.getTime() ?? Date.now() - HOUR
  return new Date(measured - (plot.adviceAge - 1) * HOUR)
}

/** What the service advised when it last looked at the plot, or at another moment. */
export function irrigationAdvice(plot: PlotRow, datetime = lastLook(plot)): IrrigationAdvice {
  const { primary: moisture, missing } = soilMoisture(plot, datetime)
  const cycle = crops.get(plot.activeCropId)
  const dryAt = dryPointFor(plot.soil?.identifier, cycle)
  const crop = cycle?.crop.cropIdentifier
  const perHour = litresPerHour(plot)
  const wanted = litresFor(plot, missing * shareToGive(crop, plot.soil?.identifier, missing))
  const isWorthIt = wanted > 0 && !(perHour && (wanted / perHour) * 60 < (irrigationCutoffs.get(crop)?.value ?? 0))
  const required = moisture >= dryAt && isWorthIt
  const least = ((perHour ?? 0) * (plot.dripTime ?? dripTimes.get(crop)?.dripTime ?? 0)) / 60
  const litres = required ? Math.round(Math.max(wanted, least) / 10) * 10 : 0
  const rain = rainExpected(plot.place, datetime, datetime.getTime() + DAY)?.mm ?? 0
  return {
    datetime,
    required,
    verdict: required ? 'irrigate' : moisture < 10 ? 'too_wet' : 'not_needed',
    moisture,
    dryAt,
    litres,
    minutes: perHour ? Math.round((litres / perHour) * 60) : undefined,
    rainAhead: rainWord(rain) === 'low' ? 0 : rain,
  }
}

/** The same as what the soil's moisture means. */
export const moistureAdvice = ({ verdict, moisture, dryAt }: IrrigationAdvice) =>
  ({ irrigate: moisture < dryAt + 20 ? 'DRY' : 'VERY_DRY', too_wet: 'WET', not_needed: 'MOIST' })[verdict]

/** When somebody gave the water that is advised today. Soil that is too wet stays so. */
export const followedOn = (plot: PlotRow, { required }: IrrigationAdvice) =>
  required ? wateredOn(plot._id, dayNumber(Date.now())) : undefined

/** Whether it was done, or somebody says so. */
export const isFollowed = (plot: PlotRow, advice: IrrigationAdvice) =>
  isDoneToday(plot, 'water', followedOn(plot, advice))

/** From then on all pages call a reading too old for advice. */
const SILENT = 3 * HOUR

/**
 * What holds on a plot now: nothing without a crop, and nothing where the soil was measured long ago or never. What
 * somebody has followed holds no more, but for who asks for it, too.
 */
export function presentIrrigationAdvice(plot: PlotRow, withDone = false): IrrigationAdvice | undefined {
  const measured = latestReading(plot, 'SOIL_B')?.datetime.getTime() ?? 0
  if (!cropOf(plot) || Date.now() - measured >= SILENT) return undefined
  const advice = irrigationAdvice(plot)
  const isOpen = withDone || !isFollowed(plot, advice)
  return isOpen && Date.now() - advice.datetime.getTime() < DAY ? advice : undefined
}

/** Between when the soil of a crop was measured, by the plot's device or the one that it had last. */
export function soilKnown({ plotId, transplantedOn, createdOn }: CropCycle) {
  const device = devicesOrFormer(plotId).find(({ sensors }) => sensors.includes('SOIL_B'))
  const to = lastMessage(device)
  return to && { from: Math.max(Number(device?.billingApplicableFrom ?? 0), Number(transplantedOn ?? createdOn)), to }
}

/** The mornings between two days, the second one not included, on which a plot had first become dry enough for water. */
export function dryMornings(plot: PlotRow, firstDay: number, lastDay: number): IrrigationAdvice[] {
  const cycle = cropOf(plot)
  const known = cycle && soilKnown(cycle)
  if (!known) return []
  const days = Array.from({ length: Math.max(0, lastDay - firstDay + 1) }, (_, index) => firstDay - 1 + index)
  const advised = days.map((day) => irrigationAdvice(plot, new Date(dayStart(day).getTime() + 5 * HOUR)))
  const isTold = ({ required, datetime }: IrrigationAdvice) =>
    required && Number(datetime) >= known.from && datetime <= known.to
  return advised.filter((advice, at) => at && isTold(advice) && !isTold(advised[at - 1]!))
}

/** The hour around which water does most good. */
export const wateringTime = (day = dayNumber(Date.now())) => new Date(dayStart(day).getTime() + 6 * HOUR)

/** Plants that share the water of an acre. */
const PLANTS_PER_ACRE = 900

export const litresPerPlant = (plot: PlotRow, litres: number) =>
  Math.max(1, Math.round(litres / (plot.plotSize * PLANTS_PER_ACRE)))

/** An advice as the second crop framework words it. */
export function irrigationMessage(plot: PlotRow, advice: IrrigationAdvice, use: 'actionitems' | 'alert') {
  const { litres, minutes, rainAhead } = advice
  const system = minutes === undefined ? 'no_drip_irrigation_details' : 'drip_irrigation_details'
  return {
    message: `updated_crop_v2_framework_${system}_${rainWord(rainAhead) ?? 'no'}_rainfall_message_${use}`,
    amountOfWater: litres,
    plotSize: plot.plotSize,
    hours: String(Math.trunc((minutes ?? 0) / 60)),
    minute: String((minutes ?? 0) % 60),
  }
}
