import { t } from '@/texts'
import { rainUnitKey, type RainfallUnit } from './rain'

/**
 * Soil water tension in centibar from the frequency in hertz that the sensor reports. One that isn't plugged in reports
 * next to none, which is no reading.
 */
export const convertHertz = (frequency: number) =>
  frequency > 137.5 / 2.8875 ? (150940 - 19.74 * frequency) / (2.8875 * frequency - 137.5) : NaN

const RAIN = ['PLV1', 'PLV2', 'PLV3']
const SOIL_MOISTURE = ['SOIL_B', 'SOIL_C', 'SOIL_D', 'SOIL_E']

/** Only the wind direction is a text. */
type Converted<Code extends string> = ('WV' extends Code ? string : never) | number | undefined

/** A raw reading in the unit in which it is shown; `mmToInches` is a public setting. */
export function convertValueByParam<Code extends string>(
  code: Code,
  value: unknown,
  rainfallUnit?: RainfallUnit,
  mmToInches = 1 / 25.4,
): Converted<Code> {
  if (code === 'WV') return value as Converted<Code>
  if (value === undefined || value === null) return undefined
  const number = typeof value === 'number' ? value : typeof value === 'string' ? parseFloat(value) : NaN
  if (RAIN.includes(code)) return rainfallUnit === 'INCHES' ? number * mmToInches : number
  if (SOIL_MOISTURE.includes(code)) return convertHertz(number)
  if (code === 'PRES') return number / 100
  return code === 'HUM' && number < 8 ? 8 : number
}

/** The same with at most two decimals, as every page shows it. Rain stays in millimetres. */
export const convertReading = (code: string, value: unknown): number =>
  Math.round(100 * Number(convertValueByParam(code, value))) / 100

const UNITS: Record<string, string> = {
  LW: 'page_dashboard_percentage',
  HUM: 'page_dashboard_percentage',
  LDR: 'page_dashboard_percentage',
  SOILTC: 'page_dashboard_celsius',
  TC: 'page_dashboard_celsius',
  PRES: 'page_dashboard_hPa',
  ANE: 'page_dashboard_kmh',
  VPD: 'page_dashboard_latest_vpd_unit',
  ETO: 'page_dashboard_evapotranspiration_unit',
  CH: 'page_dashboard_chilling_hours_utah_unit',
}

export function getUnitOfSensor(code: string, rainfallUnit?: RainfallUnit): string | undefined {
  if (SOIL_MOISTURE.includes(code)) return t('page_dashboard_soil_moisture_cb')
  if (RAIN.includes(code)) return t(rainUnitKey(rainfallUnit))
  return t(UNITS[code])
}

/** A unit as it follows a number: percent and degrees touch it. */
export const afterNumber = (unit = '') => (/^[%°\s]|^$/.test(unit) ? unit : ` ${unit}`)

const NAMES: Record<string, string> = {
  TC: 'page_dashboard_temperature',
  HUM: 'page_dashboard_humidity',
  PRES: 'page_dashboard_air_press',
  SOIL_B: 'page_plot_soil_mositure_l1',
  SOIL_C: 'page_plot_soil_mositure_l2',
  SOIL_D: 'page_plot_soil_mositure_l3',
  SOIL_E: 'page_plot_soil_mositure_l4',
  SOILTC: 'page_plot_soil_temp',
  ANE: 'page_plot_anemometer',
  WV: 'page_plot_wind_vane',
  PLV1: 'page_plot_precipitation',
  PLV2: 'page_plot_PLV2',
  PLV3: 'page_plot_PLV3',
  LW: 'page_plot_leaf_wetness',
  LDR: 'page_plot_solar_radiation',
  LUX: 'page_plot_solar_lux',
  EC: 'page_plot_EC',
  PH: 'page_plot_PH',
  BAT: 'page_plot_BAT',
}

export const getSensorName = (code: string): string => t(NAMES[code]) ?? code
