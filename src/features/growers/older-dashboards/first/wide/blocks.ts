/*
 * Builds the list of blocks for the wide page from the latest readings of a device. Each block is
 * paired with a condition, a sensor in the map or a flag from the caller, and only those whose
 * condition holds are returned, in the order written here. Values arrive as finished texts with a
 * hyphen for what is missing, so the page has nothing left to format.
 */
import { afterNumber, asNumber, roundOfOrHyphen } from '@/format'
import { t } from '@/texts'
import { sensorConfig } from '@/ui/readings/sensors'
import type { PlotParameters } from '../backend'
import { hpa } from '../values/readings'

interface Figure {
  /** Text key, where a block has several. */
  name?: string
  value: string
  unit?: string
}

interface Block {
  /** Text keys. */
  label: string
  caption?: string
  icon?: string
  figures: Figure[]
  /** Tells the three rows of the crop's thirst in place of figures. */
  isWaterNeed?: boolean
}

/**
 * The unit is taken from the translated text by afterNumber, so it follows the language.
 */
const unitOf = (key: string) => afterNumber(t(key))
/**
 * Only null and undefined become a hyphen; a wind speed of 0 is told as "0".
 */
const asGiven = (value: unknown) => String(value ?? '-')

/** "88%", never below 0 nor above 100. */
export const chargeText = (charge: unknown) => {
  const percent = asNumber(charge)
  // NaN has to be caught before the clamping, as Math.min and Math.max would let it through as
  // "NaN%". A charge of 120 gives "100%", one of -5 gives "0%".
  return Number.isNaN(percent) ? '-' : `${Math.min(100, Math.max(0, percent))}%`
}

/** What the device says now, in the order in which the wide page tells it. Rain is in millimetres for everybody. */
export function blocksOf(air: PlotParameters, { gdd, waterNeed }: { gdd: boolean; waterNeed: boolean }): Block[] {
  const { sensorMap = {} } = air
  const rain = (name: string, mm?: number): Figure => ({
    name,
    value: roundOfOrHyphen(mm),
    unit: unitOf('page_dashboard_rainFall_mm'),
  })
  // The conditions are tested for truthiness only. The wind block appears with either of its two
  // sensors, and then checks each again so that it holds a figure just for the one that is there.
  const blocks: [shown: unknown, block: Block][] = [
    [
      gdd,
      {
        label: 'page_analyticsDashboard_gdd',
        caption: 'page_dashboard_so_far',
        icon: '/dashboardIcons/gdd.png',
        figures: [{ value: roundOfOrHyphen(air.totalGDD) }],
      },
    ],
    [
      sensorMap.TC,
      {
        label: 'page_dashboard_temperature',
        icon: sensorConfig.TC?.icon,
        figures: [{ value: roundOfOrHyphen(air.temp?.current), unit: unitOf('page_dashboard_celsius') }],
      },
    ],
    [
      sensorMap.HUM,
      {
        label: 'page_dashboard_humidity',
        icon: sensorConfig.HUM?.icon,
        figures: [{ value: roundOfOrHyphen(air.hum?.current), unit: unitOf('page_dashboard_percentage') }],
      },
    ],
    [
      waterNeed,
      {
        label: 'page_dashboard_evapotranspiration',
        caption: 'page_dashboard_evapotranspiration_unit',
        icon: sensorConfig.ETO?.icon,
        figures: [],
        isWaterNeed: true,
      },
    ],
    [
      sensorMap.PRES,
      {
        label: 'page_dashboard_air_press',
        icon: sensorConfig.PRES?.icon,
        figures: [{ value: hpa(air.pres?.current), unit: unitOf('page_dashboard_hPa') }],
      },
    ],
    [
      sensorMap.ANE || sensorMap.WV,
      {
        label: 'page_dashboard_wind_speed_and_direction',
        icon: sensorConfig.ANE?.icon,
        figures: [
          ...(sensorMap.WV ? [{ name: 'page_dashboard_wind_direction', value: asGiven(air.windDirection) }] : []),
          ...(sensorMap.ANE
            ? [{ name: 'page_dashboard_wind_speed', value: asGiven(air.windSpeed), unit: unitOf('page_dashboard_kmh') }]
            : []),
        ],
      },
    ],
    [
      sensorMap.PLV1,
      {
        label: 'page_dashboard_rainfall',
        icon: sensorConfig.PLV2?.icon,
        figures: [
          rain('page_dashboard_last_hour', air.rainFallHour),
          rain('page_dashboard_last_24_hour', air.rainFallDay),
        ],
      },
    ],
  ]
  // An empty array vanishes in flatMap, which drops the hidden blocks without changing the order.
  return blocks.flatMap(([shown, block]) => (shown ? block : []))
}
