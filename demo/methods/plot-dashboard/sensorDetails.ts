import type { SensorDetailsMethods } from '../../../src/features/plot-dashboard/details/backend'
import {
  ago,
  chilling,
  chillingByHour,
  DAY,
  dayNumber,
  dayStart,
  HOUR,
  hoursFrom,
  latestReading,
  needsChilling,
  readings,
  visiblePlot,
  visiblePlotOfTelemetry,
  weatherOfDay,
} from '../../world'
import type { Handlers } from '../handlers'

/** As far back as the demo's devices have reported. */
const HISTORY = 60 * DAY
const round = (value: number) => Number(value.toFixed(2))

function within(from: Date, to: Date) {
  const start = Math.max(Number(from), ago(HISTORY).getTime())
  const end = Math.min(Number(to), Date.now())
  const holds = (time: Date) => start <= time.getTime() && time.getTime() <= end
  /** Numbers of the days that the range touches. */
  const days =
    start <= end
      ? Array.from({ length: dayNumber(end) - dayNumber(start) + 1 }, (_, index) => dayNumber(start) + index)
      : []
  return { start, end, holds, days }
}

export const sensorDetails: Handlers<SensorDetailsMethods> = {
  'dashboardV3.SensorDataInRange'({ idWasp = '', sensor, start, end }) {
    const range = within(start, end)
    return readings(visiblePlotOfTelemetry(this, idWasp), sensor, new Date(range.start), new Date(range.end)).reverse()
  },

  'dashboardV3.getCurrentSensorData'({ idWasp = '', sensor }) {
    return latestReading(visiblePlotOfTelemetry(this, idWasp), sensor)
  },

  getVPDAnalytics(plotId, _, { startDate, endDate }) {
    const { place } = visiblePlot(this, plotId)
    const { start, end, holds } = within(startDate, endDate)
    return hoursFrom(place, start, Math.max(0, Math.ceil((end - start) / HOUR) + 1))
      .filter(({ time }) => holds(time))
      .map(({ time, vpd }) => ({ vpd: round(vpd), createdOn: time }))
  },

  evapotranspirationActualAnalytics(plotId, _, { startDate, endDate }) {
    const { place } = visiblePlot(this, plotId)
    const { days, holds } = within(startDate, endDate)
    return days
      .map((day) => ({
        createdOn: new Date(dayStart(day).getTime() + 9 * HOUR),
        actualETs: { evapoTranspiration: round(weatherOfDay(place, day - 1).et0) },
      }))
      .filter(({ createdOn }) => holds(createdOn))
  },

  getChillingHoursAnalytics(plotId, _, { startDate, endDate }) {
    const plot = visiblePlot(this, plotId)
    if (!needsChilling(plot)) return {}
    const { start, end, holds } = within(startDate, endDate)
    // Of a day or two the hours tell more than their sums.
    const counted =
      end - start <= 2 * DAY
        ? chillingByHour(plot.place, end)
        : chilling(plot.place, end).map((entry) => ({ ...entry, time: dayStart(entry.day).getTime() }))
    const series = (field: 'hours' | 'utah' | 'portions') =>
      counted
        .map((entry) => ({ value: round(entry[field]), datetime: new Date(entry.time) }))
        .filter(({ datetime }) => holds(datetime))
    return { chillingHours: series('hours'), utahModel: series('utah'), dynamicModel: series('portions') }
  },
}
