import { convertHertz } from '@/format'

/** Parameters of an alarm that are stored as the frequency of a soil sensor. */
const SOIL_OF_ALARMS = ['SOIL_B', 'SOIL_C', 'SOIL_D', 'SOIL_E', 'SOIL_B_C_AVERAGE']

/** A value that somebody has entered for an alarm, as it is stored: soil moisture comes in centibar, pressure in hPa. */
export function convertCentibarToHertz(parameter: string, entered: number): number {
  if (SOIL_OF_ALARMS.includes(parameter)) return (150940 + 137.5 * entered) / (2.8875 * entered + 19.74)
  return parameter === 'PRES' ? 100 * entered : entered
}

/** The way back. Soil moisture is shown in whole centibar. */
export function convertRuleValueForDisplay(parameter: string, stored: number): number {
  if (SOIL_OF_ALARMS.includes(parameter)) return Math.round(convertHertz(stored)) + 0
  // without the dust of a division
  return parameter === 'PRES' ? Number((stored / 100).toPrecision(12)) : stored
}
