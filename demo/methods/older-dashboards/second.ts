import type { SensorCode } from '../../../src/backend/records'
import type { DayReadings, SecondDashboardMethods } from '../../../src/features/older-dashboards/second/backend'
import {
  adviceKey,
  cropOf,
  DAY,
  dayNumber,
  dayStart,
  devicesOf,
  evapotranspiration,
  irrigationAdvice,
  irrigationSystemOf,
  irrigationTexts,
  languageOf,
  lastSync,
  latestReading,
  litresPerPlant,
  moistureLabels,
  plotRecord,
  rainBetween,
  readings,
  soilMoistureBands,
  stageAt,
  statusColours,
  totalGDD,
  visiblePlot,
  type PlotRow,
} from '../../world'
import type { Handlers } from '../handlers'
import { plotDashboard } from '../plot-dashboard/plotDashboard'

/** What a sensor said last, with the least and the most since midnight. */
function dayOf(plot: PlotRow, sensor: SensorCode): DayReadings | undefined {
  const last = latestReading(plot, sensor)
  if (!last) return undefined
  const day = readings(plot, sensor, dayStart(dayNumber(last.datetime)), last.datetime)
  const least = (sign: 1 | -1) =>
    day.reduce((found, reading) => (sign * (Number(reading.value) - Number(found.value)) < 0 ? reading : found), last)
  const [min, max] = [least(1), least(-1)]
  return { current: last.value, min: min.value, minTime: min.datetime, max: max.value, maxTime: max.datetime }
}

function rainOf(plot: PlotRow) {
  const until = latestReading(plot, 'PLV2')?.datetime.getTime()
  if (!until) return {}
  const since = (span: number) => Number(rainBetween(plot.place, until - span, until).toFixed(3))
  return { rainFallHour: since(DAY / 24), rainFallDay: since(DAY), rainFallLastSevenDays: since(7 * DAY) }
}

export const secondDashboard: Handlers<SecondDashboardMethods> = {
  checkIfUserHasPlotAccess(plotId) {
    this.signedIn()
    try {
      return !!visiblePlot(this, plotId)
    } catch {
      return false
    }
  },

  'v2/getPlotParameters'(plotId) {
    const plot = visiblePlot(this, plotId)
    const [device] = devicesOf(plotId)
    const sensors = devicesOf(plotId).flatMap((device) => device.sensors)
    const latest = (sensor: SensorCode) => latestReading(plot, sensor)?.value
    const cycle = cropOf(plot)
    return {
      plotDetails: plotRecord(plot),
      sensorMap: Object.fromEntries(sensors.map((sensor) => [sensor, true])),
      temp: dayOf(plot, 'TC'),
      hum: dayOf(plot, 'HUM'),
      pres: dayOf(plot, 'PRES'),
      lux: dayOf(plot, 'LUX'),
      ldr: dayOf(plot, 'LDR'),
      leafWetness: latest('LW'),
      soilTemp: latest('SOILTC'),
      soilPrimary: latest('SOIL_B'),
      soilSecondary: latest('SOIL_C'),
      windSpeed: latest('ANE'),
      windDirection: latest('WV') as string | undefined,
      ...rainOf(plot),
      foreCastETList: evapotranspiration(plot.place, Date.now(), 7).map(({ date, et0 }) => ({
        date,
        evapoTranspiration: et0,
      })),
      lastsync: lastSync(device),
      battery: { value: device?.battery },
      rssi: { value: device?.signal },
      currentStage: cycle && stageAt(cycle.crop, totalGDD(cycle))?.stageName,
      irrigationSystemDetails: irrigationSystemOf(plot),
    }
  },

  getVPDData(plotId) {
    return plotDashboard['dashboardV3.getVPDData'].call(this, visiblePlot(this, plotId).sensorId)
  },

  /** Only the plot's id counts: the record is the caller's. */
  getSoilSensorStatusData({ _id }, reading, depth) {
    const plot = visiblePlot(this, _id)
    const isPrimary = depth === 'primarySoilMoistureStatus'
    const bands = soilMoistureBands(plot.soil?.identifier, isPrimary ? 'primary' : 'secondary')
    const band = bands.find(({ max }) => reading < max)
    return (
      band && {
        status: moistureLabels(languageOf(this.signedIn()))[band.status],
        color: statusColours.get(band.status)?.colour,
      }
    )
  },

  getSoilMoistureInterpretationAndRecommendation(plotId) {
    visiblePlot(this, plotId)
    const code = languageOf(this.signedIn())
    return {
      localization: Object.fromEntries(
        Object.entries(irrigationTexts).map(([key, texts]) => [key, texts[code] ?? texts.en!]),
      ),
    }
  },

  getIrrigationAdvice(plotId) {
    const plot = visiblePlot(this, plotId)
    const advice = irrigationAdvice(plot)
    const message = adviceKey(advice)
    return message ? { message, water: litresPerPlant(plot, advice.litres) } : {}
  },
}
