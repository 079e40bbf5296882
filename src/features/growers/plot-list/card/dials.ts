import type { SensorCode, SensorReading } from '@/backend'
import { afterNumber, convertValueByParam, getUnitOfSensor, layOutDial, roundOf, type Dial } from '@/format'
import type { OptimumBands } from './optimumBands'

/** Text keys of the sensors that have a dial. */
export const dialLabels: Partial<Record<SensorCode, string>> = {
  TC: 'page_dashboard_temperature',
  HUM: 'page_dashboard_humidity',
  SOIL_B: 'soil_moisture',
  SOIL_C: 'plot_select_secondary_soil_moisture_label',
  SOILTC: 'plot_dashboard_v3_soil_temperature',
}

export interface SensorDial extends Dial {
  code: SensorCode
  label: string
  /** The reading with its unit. */
  text: string
}

/** One dial for each reading that has ranges, or would have them, in the readings' order. */
export const sensorDials = (readings: readonly SensorReading[], judged: OptimumBands): SensorDial[] =>
  readings.flatMap(({ sensor: code, value: raw }) => {
    const label = dialLabels[code]
    const bands = judged.bands[code]
    if (!label || !bands) return []
    const value = convertValueByParam(code as string, raw) as number | undefined
    return {
      ...layOutDial(code, value, bands, judged.statusColors),
      code,
      label,
      text: roundOf(value) + afterNumber(getUnitOfSensor(code)),
    }
  })
