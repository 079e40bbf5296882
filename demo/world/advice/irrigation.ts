import { HOUR } from '../clock'
import { soilMoisture } from '../land/ground'
import type { PlotRow } from '../land/plots'
import { soilOf } from '../land/soils'
import { rainBetween } from '../weather/weather'

const SQUARE_METRES_PER_ACRE = 4046.86
/** Drip wets the rows, not the paths between them. */
const WETTED = 0.35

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

/** What the service advised when it last looked at the plot. */
export function irrigationAdvice(plot: PlotRow): IrrigationAdvice {
  const datetime = new Date(Date.now() - plot.adviceAge * HOUR)
  const { primary: moisture, missing } = soilMoisture(plot, datetime)
  const { dryAt } = soilOf(plot.soil?.identifier)
  const required = moisture >= dryAt
  const drip = plot.dripDetails
  const litres = required
    ? Math.round((missing * plot.plotSize * SQUARE_METRES_PER_ACRE * WETTED * 100) / (drip?.efficiency ?? 90) / 10) * 10
    : 0
  const plants = drip && (plot.plotSize * SQUARE_METRES_PER_ACRE) / (drip.emitterSpacing * drip.lateralSpacing)
  const perHour = plants && plants * drip.emitterCount * drip.flowRate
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
