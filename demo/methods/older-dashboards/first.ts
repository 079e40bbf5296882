/*
 * Answers the first of two older dashboards for a single plot, from sensor readings, weather and
 * irrigation advice. Each method starts with visiblePlot, so the plot has been looked up for the
 * caller before anything is gathered. Latest values and day ranges come from the readings helpers,
 * charts from series and water figures from waterNeeds. The methods hold no state of their own
 * between calls.
 */
import type { SensorCode } from '../../../src/backend/records'
import type { FirstDashboardMethods, MoistureBand } from '../../../src/features/growers/older-dashboards/first/backend'
import {
  ago,
  cropOf,
  DAY,
  devicesOf,
  evapotranspiration,
  HOUR,
  languageOf,
  lastSync,
  latestReading,
  litresPerPlant,
  moistureLabels,
  type PlotRow,
  plotRecord,
  presentIrrigationAdvice,
  rainBetween,
  readings,
  soilMoistureBands,
  totalGDD,
  visiblePlot,
  wateringTime,
} from '../../world'
import type { Handlers } from '../handlers'
import { airOf, dayReading, latest, sensorMap } from './readings'

const round = (value: number) => Number(value.toFixed(2))
/** Earliest first, as charts want them. */
const series = (plot: PlotRow, sensor: SensorCode, days: number) =>
  readings(plot, sensor, ago(days * DAY))
    .reverse()
    .map(({ datetime, value }) => ({ datetime, value, sensor }))

/** Water that a meadow drinks, from the day before yesterday to the day after tomorrow: today is the third. */
function waterNeeds({ place }: PlotRow) {
  // Five days starting two days back give indexes 0 to 4, with today at index 2. The first three
  // get an actual value, while the forecast list takes the full five.
  const days = evapotranspiration(place, ago(2 * DAY), 5)
  // The factor falls day by day: 1.04, 1.01, then 0.98. With et0 at 5 the actual values are 5.2,
  // 5.05 and 4.9, and the differences 0.2, 0.05 and -0.1.
  const actual = days.slice(0, 3).map(({ et0 }, day) => round(et0 * (1.04 - 0.03 * day)))
  return {
    foreCasteTList: days.map(({ date, et0 }) => ({ date, value: et0 })),
    actualeTList: actual.map((value) => ({ value })),
    etDiffrence: actual.map((value, day) => round(value - days[day]!.et0)),
  }
}

const LOOKS: Record<string, string> = { WET: '#e57373', MOIST: '#48a047', DRY: '#ffa000', VERY_DRY: '#f44336' }
/** The crop whose soil is judged by bands of its own. */
const WELL_KNOWN = 'KIRVO_CROP_GRAPE'

export const firstDashboard: Handlers<FirstDashboardMethods> = {
  getPlotNameById(plotId) {
    return { name: visiblePlot(this, plotId).name }
  },

  getPlotParameters(plotId) {
    const plot = visiblePlot(this, plotId)
    const [device] = devicesOf(plot._id)
    const last = lastSync(device)
    // Rain is counted back from the first device's last sync, not from now. Without a sync the
    // totals stay undefined rather than zero.
    const rain = (hours: number) =>
      last ? round(rainBetween(plot.place, last.getTime() - hours * HOUR, last)) : undefined
    // battery is a single number when the first device has version 1, otherwise a list with one
    // entry per device, which is empty for a plot without devices.
    return {
      plotDetails: plotRecord(plot),
      sensorMap: sensorMap(plot),
      ...airOf(plot),
      ec: dayReading(plot, 'EC'),
      ph: dayReading(plot, 'PH'),
      windSpeed: latest(plot, 'ANE'),
      windDirection: latestReading(plot, 'WV')?.value as string | undefined,
      rainFallHour: rain(1),
      rainFallDay: rain(24),
      rainFallLastSevenDays: rain(7 * 24),
      rainFallData: series(plot, 'PLV1', 7),
      totalGDD: totalGDD(cropOf(plot)),
      ...waterNeeds(plot),
      lastsync: last,
      deviceVersion: device?.version,
      battery:
        device?.version === 1
          ? device.battery
          : devicesOf(plot._id).map(({ deviceType, battery }) => ({ type: deviceType!, value: battery })),
      rssi: devicesOf(plot._id).map(({ signal }) => ({ value: signal })),
    }
  },

  getSoilAndLefParametersNew(plotId) {
    const plot = visiblePlot(this, plotId)
    const devices = devicesOf(plot._id)
    // Both soil moisture series share one chart list, SOIL_C before SOIL_B; each point carries its
    // sensor code, which lets a reader split them again.
    return {
      sensorMap: sensorMap(plot),
      soilMoistureB: latest(plot, 'SOIL_B'),
      soilMoistureC: latest(plot, 'SOIL_C'),
      soilMoistureChartData: [...series(plot, 'SOIL_C', 7), ...series(plot, 'SOIL_B', 7)],
      leafWetness: latest(plot, 'LW'),
      leafWetnessChartData: series(plot, 'LW', 1),
      soilTemp: latest(plot, 'SOILTC'),
      soilTempChartData: series(plot, 'SOILTC', 1),
      battery: devices.map(({ battery }) => ({ value: battery })),
      rssi: devices.map(({ signal }) => ({ value: signal })),
      lastsync: lastSync(devices[0]),
    }
  },

  getEtoData(plotId) {
    const days = evapotranspiration(visiblePlot(this, plotId).place, Date.now(), 5)
    return { forcastedETs: days.map(({ date, et0 }) => ({ date, evapoTranspiration: et0 })) }
  },

  getIrrigationAdvisory(plotId) {
    const plot = visiblePlot(this, plotId)
    const advice = presentIrrigationAdvice(plot)
    if (!advice) return {}
    // Devices of the first version advise in words that the app has.
    const byTable = devicesOf(plot._id)[0]?.version === 1
    // A required watering gives smart_irrigation_decision_irrigate_around, other advice ends in
    // not_needed. A plot without devices doesn't count as first version, so
    // withIrrigationFramework is true for it.
    return {
      decision: {
        message: `smart_irrigation_decision_irrigate_${advice.required ? 'around' : 'not_needed'}`,
        value: wateringTime(),
        water: litresPerPlant(plot, advice.litres),
        messages: { primarySoilAdvisory: `irrigation_advice_${advice.verdict}` },
      },
      withIrrigationFramework: !byTable,
    }
  },

  /** What the caller says of the plot's ground and crop is not needed. */
  getSoilMoistureInterpretationAndRecommendation(plotId) {
    const plot = visiblePlot(this, plotId)
    const bands = (depth: 'primary' | 'secondary'): MoistureBand[] =>
      soilMoistureBands(plot.soil?.identifier, depth, cropOf(plot)).map((band) => ({
        ...band,
        color: LOOKS[band.status],
      }))
    // Spreading false adds nothing, so crops other than WELL_KNOWN, and plots without a crop,
    // receive the labels alone.
    return {
      localization: moistureLabels(languageOf(this.signedIn())),
      ...(cropOf(plot)?.crop.cropIdentifier === WELL_KNOWN && {
        primarySoilMoistureStatus: bands('primary'),
        secondarySoilMoistureStatus: bands('secondary'),
      }),
    }
  },
}
