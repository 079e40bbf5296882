/*
 * Serves the cards of a plot's dashboard, from device state and sensor readings to rain, VPD,
 * irrigation advice, chilling and crop stage. Requests name a plot, a device serial or a telemetry
 * id; visiblePlot or visiblePlotOfTelemetry resolves these for the caller, and the figures follow
 * from that plot and its place. Common tables, such as colours and default ranges, ask just for a
 * signed-in user. updateDiseaseTabAnimationCount is the one method here that updates a record, the
 * caller's own profile.
 */
import type { PlotRecord } from '../../../src/backend/records'
import type { PlotDashboardMethods } from '../../../src/features/growers/plot-dashboard/backend'
import type { PlotVisitMethods } from '../../../src/features/growers/plot-visit/backend'
import {
  chillingSummary,
  climaticZoneOf,
  cropOf,
  DAY,
  dayNumber,
  dayStart,
  defaultRanges,
  devices,
  devicesOf,
  evapotranspiration,
  HOUR,
  hoursFrom,
  languageOf,
  lastSync,
  latestReading,
  moistureAdvice,
  moistureLabels,
  needsChilling,
  optimumRanges,
  presentIrrigationAdvice,
  rainBetween,
  type Reading,
  readings,
  soilMoistureBands,
  sprayHours,
  stageAt,
  statusColours,
  timeText,
  totalGDD,
  users,
  visiblePlot,
  visiblePlotOfTelemetry,
  type Weather,
  weatherAt,
} from '../../world'
import type { Handlers } from '../handlers'
import { seasons } from '../shared/seasons'

/**
 * The counter's name becomes a key of the profile, so only these two are let through.
 */
const counters = ['diseasePestAnimationCount', 'smartIrrigationBadgeCount']
const round = (value: number) => Number(value.toFixed(2))
const vpdSlot = ({ time, vpd }: Weather) => ({
  time: timeText(time),
  showTime: timeText(time).slice(11),
  vpd: round(vpd),
})

export const plotDashboard: Handlers<PlotVisitMethods & PlotDashboardMethods> = {
  'dashboardV3.DeviceDetails'(serial) {
    const device = devices.get(serial)
    // The device is read first because it holds the plot's id; the check still precedes any answer
    // about it.
    visiblePlot(this, device?.plotId)
    return device && { deviceType: device.deviceType, sensors: device.sensors }
  },

  'dashboardV3.BatAndRssiData'(sensorId = '') {
    const [device] = devicesOf(visiblePlotOfTelemetry(this, sensorId)._id)
    const datetime = lastSync(device)
    // Each entry carries the sync time, so without a device or a sync the answer is empty.
    if (!device || !datetime) return {}
    return {
      BAT: { value: device.battery, lastSync: datetime },
      RSSI: { value: device.signal, lastSync: datetime },
      lastSync: { datetime },
    }
  },

  'dashboardV3.getAgroZoneByZipcode'(zipcode) {
    this.signedIn()
    return climaticZoneOf(zipcode)
  },

  'dashboardV3.getOptimumRangeStatusColors'() {
    this.signedIn()
    return statusColours.all().map(({ key, colour }) => ({ key, colour }))
  },

  'dashboardV3.getDefaultOptimumRange'() {
    this.signedIn()
    return defaultRanges()
  },

  'dashboardV3.getOptimumRangeForSensor'({ propertyIdentifier, cropIdentifier, ...wanted }) {
    this.signedIn()
    const { varietyIdentifier, seasonId, ageId, climaticZoneId } = wanted
    // Just these five keys reach the lookup; whatever else the caller sent in wanted is dropped.
    const keys = { cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId }
    const properties = optimumRanges(keys, propertyIdentifier)
    return properties && { properties }
  },

  'dashboardV3.getSmartIrrigationConfigAndAdvice'({ plotId }) {
    const plot = visiblePlot(this, plotId)
    const bands = (depth: 'primary' | 'secondary') => soilMoistureBands(plot.soil?.identifier, depth, cropOf(plot))
    const advice = presentIrrigationAdvice(plot)
    // Without advice the message is absent, while labels and both band lists are still sent.
    return {
      ...(advice && { advisoryMessage: { message: `ADVICE_${moistureAdvice(advice)}` } }),
      localizedLabels: moistureLabels(languageOf(this.signedIn())),
      sensorConfiguration: { SOIL_B: bands('primary'), SOIL_C: bands('secondary') },
    }
  },

  getDeltaTData(plotId) {
    const { now, next } = sprayHours(visiblePlot(this, plotId).place)
    return { actualDeltaT: { ...now, isActual: true }, forecastedDeltaT: { deltaT: next } }
  },

  /** The last day that the device reported. */
  'dashboardV3.SensorData'({ idWasp = '', sensor }) {
    const plot = visiblePlotOfTelemetry(this, idWasp)
    const last = latestReading(plot, sensor)?.datetime
    // The day is counted back from the last reading, so a device silent for a week still shows its
    // final 24 hours.
    return last ? readings(plot, sensor, new Date(last.getTime() - DAY), last) : []
  },

  'dashboardV3.WVLastData'(sensorId = '') {
    return latestReading(visiblePlotOfTelemetry(this, sensorId), 'WV') as Reading & { value: string }
  },

  'dashboardV3.getPLV2CumulativeData'(sensorId = '') {
    const plot = visiblePlotOfTelemetry(this, sensorId)
    const latest = latestReading(plot, 'PLV2')
    if (!latest) return {}
    // Both sums end at the latest PLV2 reading, and the seven days include the last 24 hours.
    const until = latest.datetime.getTime()
    return {
      latestData: { value: Number(latest.value), datetime: latest.datetime },
      last24Hours: { value: round(rainBetween(plot.place, until - DAY, until)) },
      last7Days: { value: round(rainBetween(plot.place, until - 7 * DAY, until)) },
    }
  },

  'dashboardV3.getVPDData'(sensorId = '') {
    const { place } = visiblePlotOfTelemetry(this, sensorId)
    const now = weatherAt(place, Date.now())
    // 48 hours from the start of the current day cover today and tomorrow, including hours already
    // past.
    const hours = hoursFrom(place, dayStart(dayNumber(Date.now())), 48)
    // createdOn is cut down to the full hour: 14:37 UTC becomes 14:00 UTC.
    return {
      actualVPD: { vpd: round(now.vpd), createdOn: new Date(Math.floor(Date.now() / HOUR) * HOUR) },
      forecastedVPD: { vpd: hours.map(vpdSlot) },
    }
  },

  'dashboardV3.getETOData'(sensorId = '') {
    const { place } = visiblePlotOfTelemetry(this, sensorId)
    return evapotranspiration(place, Date.now(), 7).map(({ date, et0 }) => ({ date, evapoTranspiration: et0 }))
  },

  'dashboardV3.isChillingHoursEnabledForPlotCHCard'(plotId) {
    return needsChilling(visiblePlot(this, plotId))
  },

  getChillingHours(plotId) {
    const plot = visiblePlot(this, plotId)
    return needsChilling(plot) ? chillingSummary(plot) : undefined
  },

  'dashboardV3.getCropStageForPlot'(plotId) {
    const cycle = cropOf(visiblePlot(this, plotId))
    if (!cycle) return {}
    // The sum is taken once, so totalGDD and currentStage rest on the same figure.
    const gdd = totalGDD(cycle)
    // The borrowed handler gets this for the caller, and a record that holds just the id.
    return {
      ...seasons.getCropV2LocaleForPlotCard.call(this, { _id: plotId } as PlotRecord),
      totalGDD: gdd,
      currentStage: stageAt(cycle, gdd)?.stageName,
    }
  },

  updateDiseaseTabAnimationCount(counter, count) {
    const { _id, profile } = this.signedIn()
    // Zero is allowed, which resets a counter; negatives and fractions are refused.
    if (!counters.includes(counter) || !Number.isInteger(count) || count < 0) this.fail(400, 'Unknown counter')
    // Spreading the old profile first keeps its other fields.
    users.update(_id, { profile: { ...profile, [counter]: count } })
  },
}
