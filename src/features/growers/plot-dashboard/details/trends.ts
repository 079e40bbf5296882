import dayjs from 'dayjs'
import { call, type Reading, type SensorCode } from '@/backend'
import type { Visit } from '@/features/growers/plot-visit'
import { convertReading } from '@/format'
import type { DateRange } from '@/ui/dates'

/** Worked out by the backend from several sensors, whatever the device carries. */
export const isDerived = (sensor: SensorCode) => ['CH', 'ETO', 'VPD'].includes(sensor)

async function loadVpd({ plotId }: Visit, range: DateRange) {
  const records = (await call('getVPDAnalytics', plotId, null, range)) ?? []
  return records.map(({ vpd, createdOn }) => ({ value: vpd, datetime: createdOn }))
}

/** A day's water is worked out on the next day. */
async function loadEto({ plotId }: Visit, range: DateRange) {
  const records = (await call('evapotranspirationActualAnalytics', plotId, null, range)) ?? []
  return records.map(({ createdOn, actualETs }) => ({
    value: actualETs?.evapoTranspiration ?? NaN,
    datetime: dayjs(createdOn ?? null)
      .subtract(1, 'day')
      .toDate(),
  }))
}

async function loadReadings({ plot }: Visit, { startDate, endDate }: DateRange, sensor: SensorCode) {
  const { sensorId } = await plot.get()
  const wanted = { idWasp: sensorId, sensor, start: startDate, end: endDate }
  const raw = await call('dashboardV3.SensorDataInRange', wanted)
  if (!raw) throw undefined
  return raw.map(({ value, datetime }) => ({ value: convertReading(sensor, value), datetime }))
}

/** The readings of a sensor in the unit in which they are shown; rain in millimetres. None without its time. */
export async function loadTrend(visit: Visit, sensor: SensorCode, range: DateRange): Promise<readonly Reading[]> {
  const load = sensor === 'VPD' ? loadVpd : sensor === 'ETO' ? loadEto : loadReadings
  const points = await load(visit, range, sensor)
  return points.filter(({ value, datetime }) => Number.isFinite(value) && Number.isFinite(Number(datetime ?? NaN)))
}
