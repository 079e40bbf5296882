import { shallowRef } from 'vue'
import { call, type Reading, type SensorCode } from '@/backend'
import { useLoadOnce, useVisit, type LoadedOnce, type Visit } from '@/features/growers/plot-visit'
import { convertValueByParam, daysAhead } from '@/format'
import type { DateRange } from '@/ui/dates'
import { rangeOf, type Timeframe } from '@/ui/readings/timeframes'
import { sharedByPage } from '@/ui/sharedByPage'
import { loadTrend } from './trends'

/** What the details of all sensors share while a plot is visited. */
export function createDetails(visit: Visit) {
  const loadOnce = useLoadOnce()
  const sensorId = async () => (await visit.plot.get()).sensorId

  /** One range for all sensors. */
  const pickedRange = shallowRef<DateRange>()

  const etoDays = loadOnce(async () => daysAhead(await call('dashboardV3.getETOData', await sensorId())), {
    quiet: true,
  })
  const chillingHours = loadOnce(async () => (await call('getChillingHours', visit.plotId)) ?? {})

  async function loadLatest(sensor: SensorCode): Promise<Reading | null> {
    const idWasp = await sensorId()
    if (sensor === 'VPD') {
      const { actualVPD } = (await call('dashboardV3.getVPDData', idWasp)) ?? {}
      return actualVPD ? { value: actualVPD.vpd, datetime: actualVPD.createdOn } : null
    }
    const reading = await call('dashboardV3.getCurrentSensorData', { idWasp, sensor })
    return reading
      ? { value: Number(convertValueByParam(sensor as string, reading.value)), datetime: reading.datetime }
      : null
  }

  const readings = new Map<SensorCode, LoadedOnce<Reading | null>>()

  /** The latest reading; `null` where there has never been one. */
  function latest(sensor: SensorCode): LoadedOnce<Reading | null> {
    const known = readings.get(sensor) ?? loadOnce(() => loadLatest(sensor), { quiet: true })
    readings.set(sensor, known)
    return known
  }

  /** What stands above the trend is as fresh as the trend. */
  function renewTop(sensor: SensorCode) {
    const top = sensor === 'ETO' ? etoDays : sensor === 'CH' ? chillingHours : latest(sensor)
    if (!top.loading) void top.reload()
  }

  /** Trends of the fixed timeframes by sensor and timeframe. */
  const kept = new Map<string, readonly Reading[]>()
  const place = (sensor: SensorCode, param: string) => `${sensor} ${param}`

  const range = (timeframe: Timeframe) =>
    rangeOf(timeframe, visit.openedAt, timeframe.days ? undefined : pickedRange.value)

  async function trend(sensor: SensorCode, timeframe: Timeframe): Promise<readonly Reading[]> {
    const known = kept.get(place(sensor, timeframe.param))
    if (known) return known
    renewTop(sensor)
    const isPicked = !timeframe.days && !!pickedRange.value
    const points = await loadTrend(visit, sensor, range(timeframe))
    // Without a picked range, custom is the last day.
    if (!isPicked) kept.set(place(sensor, timeframe.days ? timeframe.param : 'daily'), points)
    return points
  }

  async function chillingTrends(timeframe: Timeframe) {
    renewTop('CH')
    return (await call('getChillingHoursAnalytics', visit.plotId, null, range(timeframe))) ?? {}
  }

  /** The next look at a sensor asks anew for all but its last day. */
  function forget(sensor: SensorCode) {
    for (const param of ['weekly', 'monthly']) kept.delete(place(sensor, param))
  }

  return { pickedRange, etoDays, chillingHours, latest, range, trend, chillingTrends, forget }
}

export type Details = ReturnType<typeof createDetails>

/** Everything on the page of the details calls `useDetails`. */
export const [provideDetails, useDetails] = sharedByPage(() => createDetails(useVisit()))
