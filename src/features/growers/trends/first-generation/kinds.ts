/*
 * Builds the cards of the first trends page from the shared kinds, with other icons and, for some,
 * another axis, total or loader. The adapted kinds are made once, when the module loads;
 * firstCardsOf then picks those whose sensors and entitlements are there and returns them with
 * their codes. The axis and total functions read a loaded series through summaryOf.
 */
import { call } from '@/backend'
import { summaryOf } from '@/format'
import { customer, hasEntitlement } from '@/session'
import type { ChartRange } from '@/ui/charts'
import { readingNumber } from '@/ui/readings'
import type { TrendsRecord } from '../backend'
import { degreeDaysOfPlot, kinds, type Kind, type KindCode } from '../cards/kinds'
import { rainByDay, type Series } from '../cards/series'
import { periodArguments, spanOf } from '../page/period'

const sumOf = ({ points }: Series) => summaryOf(points).total
/** One day makes no sum, and a sum of nothing says nothing. */
const sumOfSeveral = (series: Series) => (series.points.length > 1 && sumOf(series)) || undefined

const ten = (value: number) => 10 * Math.ceil(value / 10)
/**
 * Lowest 1003 and highest 1012 give an axis from 1000 to 1020. Taking 10 off before rounding up
 * keeps the bottom below the lowest value: 1000 gives 990.
 */
function pressureAxis(points: Series['points']): ChartRange {
  const { min, max } = summaryOf(points)
  return min && max ? { min: ten(min.value - 10), max: ten(max.value) } : {}
}
/** Wet ground draws a line at the bottom, not across the chart. */
const groundAxis = (points: Series['points']): ChartRange => {
  // A highest value of 4 fixes the top at 10; above 10 the axis follows the values.
  const { max } = summaryOf(points)
  return max && max.value <= 10 ? { max: 10 } : {}
}

/**
 * Copies the shared kind, so that its other users keep theirs; what stands in more wins over both
 * the kind and the icon.
 */
const withIcon = (code: KindCode, icon: string, more: Partial<Kind> = {}): Kind => ({ ...kinds[code], icon, ...more })

/** The cards of the first trends page, in their order: the newer ones with differences of their own. */
const firstKinds: Partial<Record<KindCode, Kind>> = {
  TC: withIcon('TC', '/thermometer.png', { legend: true }),
  HUM: withIcon('HUM', '/humidity-icon.png', { legend: true }),
  PRES: withIcon('PRES', '/air-pressure-icon.png', { axis: pressureAxis }),
  ANE: withIcon('ANE', '/anemometer.png'),
  LUX: withIcon('LUX', '/light-bulb.svg'),
  LDR: withIcon('LDR', '/sun.svg'),
  PH: withIcon('PH', '/ph-meter.png'),
  EC: withIcon('EC', '/biomass.png'),
  PLV2: withIcon('PLV2', '/rainy-cloud-icon.png'),
  PLV2_DAY: withIcon('PLV2_DAY', '/rainy-cloud-icon.png', {
    total: sumOf,
    // The time zone stands between days and range, so the arguments are taken apart first, and an
    // absent range is left out. Values become numbers before rainByDay adds them up, as it skips
    // what is not finite.
    async load({ sensorId }, period) {
      const [days, range] = periodArguments(period)
      const zone = customer.value?.timezone
      const raw = await call('getRainFallDayAnalytics/v2', sensorId, days, zone, ...(range ? [range] : []))
      const points = raw?.map(({ value, datetime }) => ({ value: readingNumber('PLV2', value), datetime }))
      return points && { points: rainByDay(points, spanOf(period)) }
    },
  }),
  LW: withIcon('LW', '/leaf.png'),
  SOIL_B: withIcon('SOIL_B', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOIL_C: withIcon('SOIL_C', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOIL_D: withIcon('SOIL_D', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOIL_E: withIcon('SOIL_E', '/soil-moisture-icon.png', { axis: groundAxis }),
  SOILTC: withIcon('SOILTC', '/soil-temperature.png'),
  VPD: withIcon('VPD', '/vpd-leaf.png'),
  GDD: withIcon('GDD', '/gdd-sidebar-icon.png', { hidesEmpty: true, load: degreeDaysOfPlot }),
  ETO: withIcon('ETO', '/Evapotranspiration.svg', { total: sumOfSeveral }),
}

export function firstCardsOf(sensorMap: TrendsRecord['sensorMap'] = {}) {
  const has = (...codes: string[]) => codes.every((code) => sensorMap[code as keyof typeof sensorMap])
  // A code without an entry here needs just a sensor of that same code.
  const conditions: Partial<Record<KindCode, () => boolean>> = {
    PLV2: () => has('PLV1'),
    PLV2_DAY: () => has('PLV1'),
    VPD: () => has('TC', 'HUM') && hasEntitlement('ENABLE_VPD'),
    GDD: () => has('TC') && hasEntitlement('ENABLE_GROWING_DEGREE_DAYS'),
    ETO: () => has('TC', 'HUM', 'PRES', 'ANE') && hasEntitlement('ENABLE_EVAPOTRANSPIRATION'),
  }
  // String keys keep the order in which they were written, so the order of firstKinds is the order
  // of the cards.
  return Object.entries(firstKinds).flatMap(([code, kind]) =>
    (conditions[code as KindCode] ?? (() => has(code)))() ? [{ code, kind }] : [],
  )
}
