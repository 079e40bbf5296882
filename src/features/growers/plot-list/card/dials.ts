import type { SensorCode, SensorReading } from '@/backend'
import { afterNumber, convertValueByParam, getUnitOfSensor, layOutDial, roundOf, type Dial } from '@/format'
import type { CardReadings } from './cardReadings'

/** Sensors with a dial: the text key of their name, and the property under which their ranges are kept. */
export const sensorMap: Partial<Record<SensorCode, { label: string; property: string }>> = {
  TC: { label: 'page_dashboard_temperature', property: 'temperature' },
  HUM: { label: 'page_dashboard_humidity', property: 'humidity' },
  SOIL_B: { label: 'soil_moisture', property: 'primary_soil_moisture' },
  SOIL_C: { label: 'plot_select_secondary_soil_moisture_label', property: 'secondary_soil_moisture' },
  SOILTC: { label: 'plot_dashboard_v3_soil_temperature', property: 'soil_temperature' },
}

export interface SensorDial extends Dial {
  code: SensorCode
  label: string
  /** The reading with its unit. */
  text: string
}

/** One dial for each reading that has ranges, or would have them, in the readings' order. */
export const sensorDials = (readings: readonly SensorReading[], judged: CardReadings): SensorDial[] =>
  readings.flatMap(({ sensor: code, value: raw }) => {
    const sensor = sensorMap[code]
    const bands = sensor && judged.bands[sensor.property]
    if (!bands) return []
    const value = convertValueByParam(code as string, raw) as number | undefined
    return {
      ...layOutDial(code, value, bands, judged.statusColors),
      code,
      label: sensor.label,
      text: roundOf(value) + afterNumber(getUnitOfSensor(code)),
    }
  })
