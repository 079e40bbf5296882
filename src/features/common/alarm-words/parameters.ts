/*
 * Describes alarm parameters by their code and operators by their name. The labels are text keys,
 * to be translated before they are shown. Codes come from stored records, so the table of limits
 * is partial and a lookup can find nothing; `parameterLabel` then gives back the code.
 */
import type { Operator } from './records'

interface Parameter {
  /** Text key. */
  label: string
  /**
   * Empty for plain numbers such as PH and LUX.
   */
  unit: string
  /**
   * Bounds apply before conversion, not to stored values: PRES ends at 1400 hPa, which is stored
   * as 140000.
   */
  min: number
  max: number
}

/** What an alarm can watch: labels, units and bounds of what is entered. */
export const ruleParameterLimits: Partial<Record<string, Parameter>> = {
  TC: { label: 'page_addRule_temperature', unit: '°C', min: -40, max: 100 },
  HUM: { label: 'page_addRule_humidity', unit: '%', min: 0, max: 100 },
  PRES: { label: 'page_addRule_pressure', unit: 'hPa', min: 0, max: 1400 },
  LW: { label: 'page_addRule_leaf_wetness', unit: '%', min: 0, max: 100 },
  SOIL_B: { label: 'page_addRule_soil_moisture_l1', unit: 'centibar', min: 0, max: 200 },
  SOIL_C: { label: 'page_addRule_soil_moisture_l2', unit: 'centibar', min: 0, max: 200 },
  SOIL_B_C_AVERAGE: { label: 'page_addRule_soil_moisture_l1_l2_average', unit: 'centibar', min: 0, max: 200 },
  SOILTC: { label: 'page_addRule_soil_temperature', unit: '°C', min: -55, max: 125 },
  LUX: { label: 'page_addRule_lux', unit: '', min: 0, max: 100000 },
  LDR: { label: 'page_addRule_ldr', unit: '%', min: 0, max: 100 },
  PLV2: { label: 'page_addRule_rain_fall', unit: 'mm', min: 0, max: 10000 },
  SOIL_D: { label: 'page_addRule_soil_moisture_l3', unit: 'centibar', min: 0, max: 200 },
  SOIL_E: { label: 'page_addRule_soil_moisture_l4', unit: 'centibar', min: 0, max: 200 },
  PH: { label: 'page_addRule_ph', unit: '', min: 0, max: 14 },
  EC: { label: 'page_addRule_ec', unit: 'μS/cm', min: 0, max: 10000 },
}

/** Text key, or the code itself where nobody knows it. */
export const parameterLabel = (code: string) =>
  code === 'GDD' ? 'page_addRule_GDD' : (ruleParameterLimits[code]?.label ?? code)

/**
 * Unlike the limits this record is complete: a new member of `Operator` doesn't compile until it
 * has a text key here.
 */
export const operatorLabels: Record<Operator, string> = {
  LESS_THAN: 'page_addRule_less_than',
  LESS_THAN_EQUAL_TO: 'page_addRule_less_or_equal',
  GREATER_THAN: 'page_addRule_greater_than',
  GREATER_THAN_EQUAL_TO: 'page_addRule_greater_or_equal',
  EQUAL_TO: 'page_addRule_equal_to',
  RANGE: 'page_addRule_range',
  UP: 'page_addRule_up',
  DOWN: 'page_addRule_down',
}
