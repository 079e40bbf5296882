import dayjs from 'dayjs'
import { call, type Reading } from '@/backend'
import { hasEntitlement } from '@/session'
import type { ChartRange } from '@/ui/charts'
import { readingNumber } from '@/ui/readings'
import type { ReadingsMethods } from '../backend'
import { periodArguments, spanOf, type Period } from '../page/period'
import { inOrder, rainByDay, type Series } from './series'

/** Whose readings are shown. */
export interface Source {
  plotId: string
  sensorId: string
  /** The crop cycle whose degree days count. */
  cropId: () => Promise<string | undefined>
  cropIdentifier?: string
}

export interface Kind {
  /** Text key. */
  title: string
  icon?: string
  /** Comes once a day, and is not asked for in a single day. */
  daily?: true
  /** What the crop's likes and dislikes are told of. */
  quantity?: 'temperature' | 'humidity'
  /** In inches where the customer measures it so. */
  isRain?: true
  /** Counted up rather than measured: its sum is what one wants to know. */
  accumulated?: true
  /** The sum stands below the other figures, where the series has one. */
  total?(series: Series): number | undefined
  /** Says what the colours mean, also where the crop's likes are not known. */
  legend?: true
  /** Shown only once there is something to show. */
  hidesEmpty?: true
  /** Ends of the value axis; without them they follow from the values. */
  axis?(points: readonly Reading[]): ChartRange
  /** Nothing where the backend has nothing to say. */
  load(source: Source, period: Period): Promise<Series | undefined>
}

const points = <Point>(list: Point[] | undefined, read: (point: Point) => Reading): Series | undefined =>
  list && { points: inOrder(list.map(read)) }

const measured = (method: keyof ReadingsMethods, code: string) => async (source: Source, period: Period) =>
  points(await call(method, source.sensorId, ...periodArguments(period)), ({ value, datetime }) => ({
    value: readingNumber(code, value),
    datetime,
  }))

const rain = measured('getRainFallAnalytics', 'PLV2')

const chilling = (model: 'chillingHours' | 'utahModel' | 'dynamicModel') => async (source: Source, period: Period) => {
  const answer = await call('getChillingHoursAnalytics', source.plotId, ...periodArguments(period))
  return answer && { points: inOrder(answer[model] ?? []), required: answer.requiredChillingHours }
}

export const degreeDaysOfPlot = async ({ plotId }: Source, period: Period) =>
  points(await call('getGDDAnalytics/v2', plotId, ...periodArguments(period)), ({ gdd, createdOn }) => ({
    value: Number(gdd),
    datetime: createdOn,
  }))

async function degreeDays(source: Source, period: Period): Promise<Series | undefined> {
  if (!hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')) return degreeDaysOfPlot(source, period)
  const { plotId, cropId } = source
  const crop = await cropId()
  if (!crop) return { points: [] }
  const list = await call('getGDDAnalytics/cropV2', plotId, crop, ...periodArguments(period))
  return points(list, ({ actualStage, datetime }) => ({ value: Number(actualStage?.modGdd), datetime }))
}

/** What the crop drank stands at the day it is about: the backend works it out on the next one. */
const atDayBefore = (point: Reading): Reading => ({
  ...point,
  datetime: dayjs(point.datetime).subtract(1, 'day').toDate(),
})

const icon = (name: string) => `/dashboardIcons/${name}`

export type KindCode =
  | ('TC' | 'HUM' | 'PRES' | 'ANE' | 'LUX' | 'LDR' | 'PH' | 'EC' | 'PLV2' | 'PLV2_DAY' | 'LW' | 'SOILTC')
  | ('SOIL_B' | 'SOIL_C' | 'SOIL_D' | 'SOIL_E' | 'VPD' | 'GDD' | 'ETO' | 'CH' | 'CH_U' | 'CH_D')

/** Everything that can be followed over time. */
export const kinds: Record<KindCode, Kind> = {
  TC: {
    title: 'page_analyticsDashboard_temperature',
    icon: icon('temp.svg'),
    quantity: 'temperature',
    load: measured('getTemprateureAnalytics', 'TC'),
  },
  HUM: {
    title: 'page_analyticsDashboard_humidity',
    icon: icon('9.svg'),
    quantity: 'humidity',
    load: measured('getHumedityAnalytics', 'HUM'),
  },
  PRES: {
    title: 'page_analyticsDashboard_air_pressure',
    icon: icon('6.svg'),
    load: measured('getAirPresureAnalytics', 'PRES'),
  },
  ANE: {
    title: 'page_analyticsDashboard_wind_speed',
    icon: icon('13.svg'),
    load: measured('getWindSpeedAnalytics', 'ANE'),
  },
  LUX: { title: 'page_analyticsDashboard_lux', icon: icon('18.svg'), load: measured('getLuxAnalytics', 'LUX') },
  LDR: { title: 'page_analyticsDashboard_ldr', icon: icon('21.svg'), load: measured('getLdrAnalytics', 'LDR') },
  PH: { title: 'page_analyticsDashboard_ph', load: measured('getPhAnalytics', 'PH') },
  EC: { title: 'page_analyticsDashboard_ec', load: measured('getEcAnalytics', 'EC') },
  PLV2: { title: 'page_analyticsDashboard_rain_fall', icon: icon('11.svg'), isRain: true, load: rain },
  PLV2_DAY: {
    title: 'page_analyticsDashboard_rain_fall_day',
    icon: icon('11.svg'),
    daily: true,
    isRain: true,
    async load(source, period) {
      const hourly = await rain(source, period)
      return hourly && { points: rainByDay(hourly.points, spanOf(period)) }
    },
  },
  LW: {
    title: 'page_analyticsDashboard_leaf_wetness',
    icon: icon('7.svg'),
    load: measured('getLeafWetnessAnalytics', 'LW'),
  },
  SOIL_B: {
    title: 'page_analyticsDashboard_soil_moisture_l1',
    icon: icon('5.svg'),
    load: measured('getSoilMoistureBAnalytics', 'SOIL_B'),
  },
  SOIL_C: {
    title: 'page_analyticsDashboard_soil_moisture_l2',
    icon: icon('5.svg'),
    load: measured('getSoilMoistureCAnalytics', 'SOIL_C'),
  },
  SOIL_D: { title: 'page_analyticsDashboard_soil_moisture_l3', load: measured('getSoilMoistureDAnalytics', 'SOIL_D') },
  SOIL_E: { title: 'page_analyticsDashboard_soil_moisture_l4', load: measured('getSoilMoistureEAnalytics', 'SOIL_E') },
  SOILTC: {
    title: 'page_analyticsDashboard_soil_temp',
    icon: icon('12.svg'),
    load: measured('getSoilTempratureAnalytics', 'SOILTC'),
  },
  VPD: {
    title: 'page_analyticsDashboard_vpd',
    icon: icon('10.svg'),
    load: async ({ plotId }, period) =>
      points(await call('getVPDAnalytics', plotId, ...periodArguments(period)), ({ vpd, createdOn }) => ({
        value: Number(vpd),
        datetime: createdOn,
      })),
  },
  GDD: { title: 'page_analyticsDashboard_gdd', icon: icon('gdd.png'), daily: true, load: degreeDays },
  ETO: {
    title: 'page_analyticsDashboard_evapotranspiration',
    icon: icon('4.svg'),
    daily: true,
    async load({ plotId }, period) {
      const list = await call('evapotranspirationActualAnalytics', plotId, ...periodArguments(period))
      const series = points(list, ({ actualETs, createdOn }) => ({
        value: Number(actualETs?.evapoTranspiration),
        datetime: createdOn,
      }))
      return series && { points: series.points.map(atDayBefore) }
    },
  },
  CH: {
    title: 'page_dashboard_chilling_hours_label',
    icon: icon('22.svg'),
    accumulated: true,
    load: chilling('chillingHours'),
  },
  CH_U: { title: 'page_analyticsboard_chilling_hours_utah', icon: icon('22.svg'), load: chilling('utahModel') },
  CH_D: { title: 'page_analyticsboard_chilling_hours_dynamic', icon: icon('22.svg'), load: chilling('dynamicModel') },
}
