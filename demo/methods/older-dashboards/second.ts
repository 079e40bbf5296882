/*
 * Answers the second older dashboard: access check, plot parameters, soil status and irrigation
 * advice. The plot is looked up for the caller by visiblePlot, then joined with air and sensor
 * helpers that the first dashboard uses too. VPD data is borrowed from the plotDashboard handlers
 * instead of being computed here.
 */
import type { SensorCode } from '../../../src/backend/records'
import type { SecondDashboardMethods } from '../../../src/features/growers/older-dashboards/second/backend'
import {
  cropOf,
  DAY,
  devicesOf,
  evapotranspiration,
  irrigationSystemOf,
  languageOf,
  lastSync,
  latestReading,
  litresPerPlant,
  moistureLabels,
  plotRecord,
  presentIrrigationAdvice,
  rainBetween,
  soilMoistureBands,
  stageAt,
  statusColours,
  totalGDD,
  visiblePlot,
  type PlotRow,
} from '../../world'
import type { Handlers } from '../handlers'
import { plotDashboard } from '../plot-dashboard/plotDashboard'
import { airOf, sensorMap } from './readings'

function rainOf(plot: PlotRow) {
  // The windows end at the latest PLV2 reading, so a silent device shows the rain before it fell
  // silent; without such a reading the fields are absent.
  const until = latestReading(plot, 'PLV2')?.datetime.getTime()
  if (!until) return {}
  const since = (span: number) => Number(rainBetween(plot.place, until - span, until).toFixed(3))
  return { rainFallHour: since(DAY / 24), rainFallDay: since(DAY), rainFallLastSevenDays: since(7 * DAY) }
}

export const secondDashboard: Handlers<SecondDashboardMethods> = {
  checkIfUserHasPlotAccess(plotId) {
    // Stands outside the try, so that a failed sign-in check isn't turned into false; a throw from
    // visiblePlot is.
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
    const latest = (sensor: SensorCode) => latestReading(plot, sensor)?.value
    const cycle = cropOf(plot)
    return {
      plotDetails: plotRecord(plot),
      sensorMap: sensorMap(plot),
      ...airOf(plot),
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
      currentStage: cycle && stageAt(cycle, totalGDD(cycle))?.stageName,
      irrigationSystemDetails: irrigationSystemOf(plot),
    }
  },

  getVPDData(plotId) {
    // call hands over this, which the borrowed handler needs for its own lookup of the plot by
    // sensorId.
    return plotDashboard['dashboardV3.getVPDData'].call(this, visiblePlot(this, plotId).sensorId)
  },

  /** Only the plot's id counts: the record is the caller's. */
  getSoilSensorStatusData({ _id }, reading, depth) {
    const plot = visiblePlot(this, _id)
    const isPrimary = depth === 'primarySoilMoistureStatus'
    const bands = soilMoistureBands(plot.soil?.identifier, isPrimary ? 'primary' : 'secondary', cropOf(plot))
    // The first band whose max lies above the reading wins, so bands must come in rising order.
    // With max 20 and 40 a reading of 20 falls in the second band, and 40 in none, which returns
    // undefined.
    const band = bands.find(({ max }) => reading < max)
    // English goes in first and the user's language overwrites it, so words lacking there fall
    // back to English.
    const words = { ...moistureLabels('en'), ...moistureLabels(languageOf(this.signedIn())) }
    return (
      band && {
        status: words[band.status],
        color: statusColours.get(band.status)?.colour,
      }
    )
  },

  getIrrigationAdvice(plotId) {
    const plot = visiblePlot(this, plotId)
    const advice = presentIrrigationAdvice(plot)
    if (!advice || advice.verdict === 'not_needed') return {}
    // Required advice gives irrigation_advice_amount; other verdicts put their own name in the
    // message and still carry water.
    return {
      message: `irrigation_advice_${advice.required ? 'amount' : advice.verdict}`,
      water: litresPerPlant(plot, advice.litres),
    }
  },
}
