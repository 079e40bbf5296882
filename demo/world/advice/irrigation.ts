import { HOUR } from '../clock'
import { soilMoisture } from '../land/ground'
import { crops } from '../crops/crops'
import { dripTimes, irrigationCutoffs, shareToGive } from '../framework/water'
import type { PlotRow } from '../land/plots'
import { rainBetween } from '../weather/weather'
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
  /** Tension (cb) that decided, and the one from which on the soil is dry. */
  moisture: number
  dryAt: number
  litres: number
  /** Known once the drip lines are. */
  minutes?: number
  /** mm expected within a day. */
  rainAhead: number
}

/** What the service advised when it last looked at the plot, or at another moment. */
export function irrigationAdvice(
  plot: PlotRow,
  datetime = new Date(Date.now() - plot.adviceAge * HOUR),
): IrrigationAdvice {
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
  return {
    datetime,
    required,
    moisture,
    dryAt,
    litres,
    minutes: perHour ? Math.round((litres / perHour) * 60) : undefined,
    rainAhead: rainBetween(plot.place, datetime, datetime.getTime() + 24 * HOUR),
  }
}

/** Key of the words for an advice that tells no hour; none where nothing is to be done. */
export const adviceKey = ({ required, moisture }: IrrigationAdvice) =>
  required ? 'irrigation_advice_amount' : moisture < 10 ? 'irrigation_advice_too_wet' : undefined
