import type { SensorCode, SensorReading } from '@/backend'
import {
  afterNumber,
  convertValueByParam,
  dialBand,
  getStatusColorAndMappedOptimalRangesForDialV3,
  getUnitOfSensor,
  getV3GaugeDialNeedlePosition,
  roundOf,
  toOptimumRangeBands,
  type DialRange,
} from '@/format'
import type { CardReadings } from './cardReadings'

/** Sensors with a dial: the text key of their name, and the property under which their ranges are kept. */
export const sensorMap: Partial<Record<SensorCode, { label: string; property: string }>> = {
  TC: { label: 'page_dashboard_temperature', property: 'temperature' },
  HUM: { label: 'page_dashboard_humidity', property: 'humidity' },
  SOIL_B: { label: 'soil_moisture', property: 'primary_soil_moisture' },
  SOIL_C: { label: 'plot_select_secondary_soil_moisture_label', property: 'secondary_soil_moisture' },
  SOILTC: { label: 'plot_dashboard_v3_soil_temperature', property: 'soil_temperature' },
}

export interface SensorDial {
  code: SensorCode
  label: string
  ranges: DialRange[]
  needle: number
  /** The reading with its unit. */
  text: string
  color: string
  status?: string
}

/** One dial for each reading that has ranges, in the readings' order. */
export const sensorDials = (readings: readonly SensorReading[], judged: CardReadings): SensorDial[] =>
  readings.flatMap(({ sensor: code, value: raw }) => {
    const sensor = sensorMap[code]
    const own = judged.optimumRangeData[sensor?.property ?? '']
    const bands = own?.length ? own : judged.optimumRangeDefault[sensor?.property ?? '']
    if (!sensor || !bands?.length) return []
    const ranges = toOptimumRangeBands(bands)
    const value = convertValueByParam(code as string, raw) as number | undefined
    const dial = getStatusColorAndMappedOptimalRangesForDialV3(ranges, judged.statusColors, value, code)
    return {
      code,
      label: sensor.label,
      ranges: dial.mappedGaugeRangesForDialV3,
      needle: getV3GaugeDialNeedlePosition(value, code),
      text: roundOf(value) + afterNumber(getUnitOfSensor(code)),
      color: dial.statusColor,
      status: dialBand(ranges, value ?? NaN)?.status,
    }
  })
