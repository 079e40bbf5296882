import type { PlotRecord, PlotSensorSummary } from '@/backend'
import { asNumber, convertHertz, hoursSince } from '@/format'
import type { dials } from '@/ui/dials'

type Ring = InstanceType<typeof dials.CircularProgress>['$props']

const LABEL = 'page_plot_select_card_percent_widget_lable_'

const SOIL_UNIT: Record<string, Ring> = {
  SOIL_B: { kind: 'soilMoisture', passedLabel: `${LABEL}soil_moisture_primary` },
  SOIL_C: { kind: 'soilMoisture', passedLabel: `${LABEL}soil_moisture_secondary` },
  SOILTC: { kind: 'temperature', passedLabel: `${LABEL}soil_temperature` },
}
const OTHERS: Record<string, Ring> = {
  TC: { kind: 'temperature' },
  HUM: { kind: 'humidity' },
  SOIL_B: { kind: 'soilMoisture' },
}

/** A raw reading as its ring shows it. These devices send 0 for what they have not measured. */
export function convertedSensorData(code: string, raw: unknown): string | number | undefined {
  const value = asNumber(raw)
  if (!value || !Number.isFinite(value)) return undefined
  if (code.startsWith('SOIL_')) {
    const centibar = convertHertz(value)
    return Number.isNaN(centibar) ? undefined : centibar.toFixed(2)
  }
  return code === 'HUM' ? Math.max(8, Math.round(100 * value) / 100) : value
}

/** One ring for each reading that has one, in the readings' order. */
export const ringsOf = ({ sensorData, soil }: PlotRecord): (Ring & { code: string })[] =>
  (sensorData?.sensorSpecificData ?? []).flatMap(({ sensor: code, value }) => {
    const ring = (sensorData?.deviceType === 'GSM_NODE4' ? SOIL_UNIT : OTHERS)[code]
    return ring ? [{ ...ring, code, reading: convertedSensorData(code, value), soilType: soil }] : []
  })

/** Hours after which a silent device has to be started anew. */
const TOO_LONG = 5

/** Why a device has no readings to show: a text key. */
export function silenceReason({ battery, lastsync }: PlotSensorSummary = {}, knowsBattery = true) {
  if (knowsBattery && String(battery) === '0') return 'page_dashboard_recharge_battery'
  return hoursSince(lastsync) > TOO_LONG ? 'page_dashboard_sync_error_restart' : 'page_dashboard_sync_error'
}

/** How strong a device's signal was; undefined for those that don't tell, which then have no icon. */
export function signalStrength({ version, sensorSpecificData: readings }: PlotSensorSummary): number | undefined {
  if (version !== 1 && version !== 2) return undefined
  if (!readings?.length) return 0
  if (version === 1) return undefined
  const strength = Number(readings.find(({ sensor }) => sensor === 'RSSI')?.value)
  return strength >= -1 ? strength : 0
}
