import dayjs from 'dayjs'
import { call } from '@/backend'
import { summaryOf } from '@/format'
import { customer, hasEntitlement } from '@/session'
import type { ChartRange } from '@/ui/charts'
import { readingNumber } from '@/ui/readings'
import type { TrendsRecord } from '../backend'
import { degreeDaysOfPlot, kinds, type Kind, type KindCode } from '../cards/kinds'
import { rainByDay, type Series } from '../cards/series'
import { asked } from '../page/period'

const sumOf = ({ points }: Series) => summaryOf(points).total
/** One day makes no sum, and a sum of nothing says nothing. */
const sumOfSeveral = (series: Series) => (series.points.length > 1 && sumOf(series)) || undefined

const ten = (value: number) => 10 * Math.ceil(value / 10)
function pressureAxis(points: Series['points']): ChartRange {
  const { min, max } = summaryOf(points)
  return min && max ? { min: ten(min.value - 10), max: ten(max.value) } : {}
}
/** Wet ground draws a line at the bottom, not across the chart. */
const groundAxis = (points: Series['points']): ChartRange => {
  const { max } = summaryOf(points)
  return max && max.value <= 10 ? { max: 10 } : {}
}

const like = (code: KindCode, icon: string, more: Partial<Kind> = {}): Kind => ({ ...kinds[code], icon, ...more })

/** The cards of the first trends page, in their order: the newer ones with differences of their own. */
const firstKinds: Partial<Record<KindCode, Kind>> = {
  TC: like('TC', '/thermometer.png', { legend: true }),
  HUM: like('HUM', '/humidity-icon.png', { legend: true }),
  PRES: like('PRES', '/air-pressure-icon.png', { axis: pressureAxis }),
  ANE: like('ANE', '/anemometer.png'),
  LUX: like('LUX', '/light-bulb.svg'),
  LDR: like('LDR', '/sun.svg'),
  PH: like('PH', '/ph-meter.png'),
  EC: like('EC', '/biomass.png'),
  PLV2: like('PLV2', '/rainy-cloud-icon.png'),
  PLV2_DAY: like('PLV2_DAY', '/rainy-cloud-icon.png', {
    total: sumOf,
    async load({ sensorId }, period) {
      const [days, range] = asked(period)
      const zone = customer.value?.timezone
      const raw = await call('getRainFallDayAnalytics/v2', sensorId, days, zone, ...(range ? [range] : []))
      const points = raw?.map(({ value, datetime }) => ({ value: readingNumber('PLV2', value), datetime }))
      return points && { points: rainByDay(points) }
    },
  }),
  LW: like('LW', '/leaf.png'),
  SOIL_B: like('SOIL_B', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOIL_C: like('SOIL_C', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOIL_D: like('SOIL_D', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOIL_E: like('SOIL_E', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOILTC: like('SOILTC', '/soil-temperature.png'),
  VPD: like('VPD', '/vpd-leaf.png'),
  GDD: like('GDD', '/gdd-sidebar-icon.png', { hidesEmpty: true, load: degreeDaysOfPlot }),
  ETO: like('ETO', '/Evapotranspiration.svg', {
    total: sumOfSeveral,
    /** Worked out the day after the one it is about. */
    async load(source, period) {
      const series = await kinds.ETO.load(source, period)
      const dayBefore = (date: Date) => dayjs(date).subtract(1, 'day').toDate()
      return series && { points: series.points.map((point) => ({ ...point, datetime: dayBefore(point.datetime) })) }
    },
  }),
}

export function firstCardsOf(sensorMap: TrendsRecord['sensorMap'] = {}) {
  const has = (...codes: string[]) => codes.every((code) => sensorMap[code as keyof typeof sensorMap])
  const conditions: Partial<Record<KindCode, () => boolean>> = {
    PLV2: () => has('PLV1'),
    PLV2_DAY: () => has('PLV1'),
    VPD: () => has('TC', 'HUM') && hasEntitlement('ENABLE_VPD'),
    GDD: () => has('TC') && hasEntitlement('ENABLE_GROWING_DEGREE_DAYS'),
    ETO: () => has('TC', 'HUM', 'PRES', 'ANE') && hasEntitlement('ENABLE_EVAPOTRANSPIRATION'),
  }
  return Object.entries(firstKinds).flatMap(([code, kind]) =>
    (conditions[code as KindCode] ?? (() => has(code)))() ? [{ code, kind }] : [],
  )
}
