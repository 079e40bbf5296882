import type { AlertRecord } from '../../../src/features/growers/alerts/backend'
import { advisoriesOf } from '../advice/advisories'
import { dryMornings, irrigationMessage, litresPerPlant, wateringTime } from '../advice/irrigation'
import type { Ring } from '../alarms/ringing'
import { dayNumber, dayStart, HOUR, hourText } from '../clock'
import { cropOf, totalGDD } from '../crops/growth'
import { stageAt } from '../crops/stages'
import { farms } from '../land/farms'
import type { PlotRow } from '../land/plots'
import { customers, usesV2 } from '../people/customers'
import { seasonDays } from '../planner/seasonPlan'
import { rainWord } from '../weather/rain'
import { spellsBetween } from '../weather/weather'

export interface AlertRow extends Omit<AlertRecord, '_id' | 'read'> {
  _id: string
  customer: string
  /** Which conditions of its alarm were met. */
  conditonEvaluationArray?: boolean[]
  /** Some texts name the plot by a field of their own. */
  plotName?: string
  startTime?: string
  endTime?: string
}

/** How far back (days) alerts are kept. */
const KEPT = 24

export function alertOn(plot: PlotRow, type: string, datetime: Date, details: Partial<AlertRow> = {}): AlertRow {
  const { rainfallMeasurementUnit } = customers.get(plot.customer)?.internationalization ?? {}
  return {
    _id: `${plot._id}-${type}-${datetime.getTime()}`,
    customer: plot.customer,
    type,
    datetime,
    plot: { _id: plot._id, name: plot.name, internationalization: { rainfallMeasurementUnit } },
    farm: { name: farms.get(plot.farmId)?.name },
    ...details,
  }
}

export const alertOfRing = ({ plot, datetime, rule, met }: Ring) =>
  alertOn(plot, 'RULE_EVALUATION', datetime, { rule, conditonEvaluationArray: met })

/** Alerts bear the model's name, with some old exceptions. */
const typeOf = (model: string) =>
  model === 'POMEGRANATE_BACTERIAL_BLIGHT'
    ? model
    : `${model.replace('PEST_GRAPE_THRIPS', 'GRAPE_THRIPS').replace('_ROOT_KNOT_', '_')}_ALERT`

/** Of a crop nothing is told from the time before it stood there. */
function fromDay(plot: PlotRow) {
  const { transplantedOn, createdOn } = cropOf(plot)!
  return Math.max(dayNumber(Date.now()) - KEPT, dayNumber(transplantedOn ?? createdOn))
}

const risks = (plot: PlotRow) =>
  advisoriesOf(plot, fromDay(plot)).map(({ model, time: datetime, record: { plot: _plot, ...record } }) => {
    if (!usesV2(plot)) return alertOn(plot, typeOf(model.identifier), datetime, record)
    const details = {
      ...record,
      messageToSend: 'pest_v2_email_content_with_inorganic_HIGH_RISK',
      pestIdentifier: model.identifier,
      pestType: model.kind === 'pest' ? 'INSECT' : 'FUNGAL',
    }
    const alert = alertOn(plot, 'PEST_V2_ALERT', datetime, details)
    return { ...alert, _id: `${alert._id}-${model.identifier}` }
  })

/** On the first morning of each dry spell. */
const irrigation = (plot: PlotRow) =>
  dryMornings(plot, fromDay(plot), dayNumber(Date.now()) + 1).map((advice) => {
    const { datetime } = advice
    if (!usesV2(plot))
      return alertOn(plot, 'SMART_IRRIGATION', datetime, {
        withIrrigationFramework: true,
        message: 'irrigation_alert',
        option: hourText(wateringTime()),
        cropwater: litresPerPlant(plot, advice.litres),
      })
    return alertOn(plot, 'SMART_IRRIGATION_V2', datetime, irrigationMessage(plot, advice, 'alert'))
  })

/** How long before it falls a rain is announced. */
const AHEAD = 8 * HOUR

/** The rain over some plots. One that several plots of a farm have in common counts once, for the first of them. */
function rainOver(plots: PlotRow[]) {
  const spells = plots.flatMap((plot) =>
    spellsBetween(plot.place, dayStart(fromDay(plot)), Date.now() + AHEAD).map((spell) => ({ plot, ...spell })),
  )
  return new Map(
    spells.toReversed().map((spell) => [[spell.plot.farmId, spell.start, spell.mm].join(), spell]),
  ).values()
}

/** Rain is announced some hours before; where much was expected, the day after tells how it went. */
function rain(plots: PlotRow[]): AlertRow[] {
  const alerts: AlertRow[] = []
  for (const { plot, start, end, mm } of rainOver(plots)) {
    const inInches = customers.get(plot.customer)?.internationalization?.rainfallMeasurementUnit === 'INCHES'
    const word = rainWord(mm)
    if (!word) continue
    const messageOptions = {
      alertMessage: `platform_alert_rain_fall_notification_${word}_chance_of_rain_between${inInches ? '_inches' : ''}`,
      fromTime: hourText(start),
      toTime: hourText(end),
      farmName: farms.get(plot.farmId)?.name,
      totalRain: inInches ? (mm / 25.4).toFixed(2) : mm.toFixed(1),
    }
    alerts.push(alertOn(plot, 'RAINFALL_ALERT', new Date(start - AHEAD), { messageOptions }))
    if (mm > 5)
      alerts.push(alertOn(plot, 'POST_RAINFALL_ALERT', new Date(end + 3 * HOUR), { status: 'SUCCESSFUL_PREDICTION' }))
  }
  return alerts
}

function newStage(plot: PlotRow): AlertRow[] {
  const cycle = cropOf(plot)
  const gdd = totalGDD(cycle)
  const stage = cycle && gdd > 0 && stageAt(cycle, gdd)
  const began = stage ? seasonDays(cycle).dayOf(stage.stageStartGDD) : undefined
  if (began === undefined) return []
  const noon = new Date(dayStart(began).getTime() + 12 * HOUR)
  return [
    alertOn(plot, 'CROP_GROWTH_STAGE_UPDATE', noon, { message: 'alerts_growth_stage_changed', plotName: plot.name }),
  ]
}

/** What the weather, the soil and the crop of some plots have given to tell lately. */
export function alertsOfPlots(plots: PlotRow[]): AlertRow[] {
  const since = dayStart(dayNumber(Date.now()) - KEPT)
  return [...plots.flatMap((plot) => [...risks(plot), ...irrigation(plot), ...newStage(plot)]), ...rain(plots)].filter(
    ({ datetime }) => datetime >= since && datetime <= new Date(),
  )
}
