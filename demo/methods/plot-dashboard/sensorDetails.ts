/*
 * Delivers the series behind the detail charts: raw readings, VPD, evapotranspiration and chilling
 * over a chosen period. The analytics methods take the period and its test holds from periodOf,
 * compute a list that may reach past the period, and let holds trim it. Sensor methods find the
 * plot by telemetry id, the others by plot id.
 */
import type { SensorDetailsMethods } from '../../../src/features/growers/plot-dashboard/details/backend'
import {
  chilling,
  chillingByHour,
  chillingSummary,
  DAY,
  dayStart,
  HOUR,
  hoursFrom,
  latestReading,
  needsChilling,
  readings,
  usesV2,
  visiblePlot,
  visiblePlotOfTelemetry,
  weatherOfDay,
} from '../../world'
import type { Handlers } from '../handlers'
import { HISTORY, periodOf, within } from '../shared/periods'

const round = (value: number) => Number(value.toFixed(2))

export const sensorDetails: Handlers<SensorDetailsMethods> = {
  'dashboardV3.SensorDataInRange'({ idWasp = '', sensor, start, end }) {
    const range = within(start, end, HISTORY)
    return readings(visiblePlotOfTelemetry(this, idWasp), sensor, new Date(range.start), new Date(range.end)).reverse()
  },

  'dashboardV3.getCurrentSensorData'({ idWasp = '', sensor }) {
    return latestReading(visiblePlotOfTelemetry(this, idWasp), sensor)
  },

  getVPDAnalytics(plotId, days, range) {
    const { place } = visiblePlot(this, plotId)
    const { start, end, holds } = periodOf(days, range)
    // One extra hour covers the end of the period: 2.5 hours make 3 + 1 = 4 entries, which holds
    // then filters. An end two hours before the start gives 0 instead of -1.
    return hoursFrom(place, start, Math.max(0, Math.ceil((end - start) / HOUR) + 1))
      .filter(({ time }) => holds(time))
      .map(({ time, vpd }) => ({ vpd: round(vpd), createdOn: time }))
  },

  evapotranspirationActualAnalytics(plotId, days, range) {
    const { place } = visiblePlot(this, plotId)
    const { days: touched, holds } = periodOf(days, range)
    // Each entry is stamped nine hours into its day but holds the value of the day before, so day
    // 100 shows day 99. The filter tests the stamp and therefore follows the map.
    return touched
      .map((day) => ({
        createdOn: new Date(dayStart(day).getTime() + 9 * HOUR),
        actualETs: { evapoTranspiration: round(weatherOfDay(place, day - 1).et0) },
      }))
      .filter(({ createdOn }) => holds(createdOn))
  },

  getChillingHoursAnalytics(plotId, days, range) {
    const plot = visiblePlot(this, plotId)
    if (!needsChilling(plot)) return {}
    // A span of 36 hours is counted by hour; five days are counted by day, each stamped with its
    // start so that series can treat both alike.
    const { start, end, holds } = periodOf(days, range)
    // Of a day or two the hours tell more than their sums.
    const counted =
      end - start <= 2 * DAY
        ? chillingByHour(plot.place, end)
        : chilling(plot.place, end).map((entry) => ({ ...entry, time: dayStart(entry.day).getTime() }))
    const series = (field: 'hours' | 'utah' | 'portions') =>
      counted
        .map((entry) => ({ value: round(entry[field]), datetime: new Date(entry.time) }))
        .filter(({ datetime }) => holds(datetime))
    return {
      // The first framework counts by the two models alone.
      chillingHours: usesV2(this.signedIn()) ? series('hours') : [],
      utahModel: series('utah'),
      dynamicModel: series('portions'),
      requiredChillingHours: chillingSummary(plot).requiredChillingHours,
    }
  },
}
