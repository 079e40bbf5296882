/**
 * Defines the numeric fields of a pest model: the thresholds, the weights, and the order that the
 * thresholds must keep. Both tables are built by the same helper, and the key types are derived
 * from them, so a new row also widens its type. `faultsOfOrder` compares each threshold with all
 * that follow it in its row of `rising`, and equal values count as a fault. With `tMin` 20, `tMax`
 * 15 and `tMaxExtreme` 18 it reports two faults, both under `tMin`. A missing or NaN value makes
 * the comparison false and so goes unreported.
 */
export interface Parameter<Key extends string = string> {
  key: Key
  label: string
  min: number
  max: number
  unit: string
}

/**
 * Each unit starts with a space because `faultOfValue` puts it straight after the number, as in
 * "85 °C".
 */
const units = { temperature: ' °C', percent: ' %', rain: ' mm', hours: ' hours', speed: ' kmph' }

/**
 * The type parameter keeps each key as a literal; with plain `string` the key types derived from
 * the tables would lose their names.
 */
const parameter = <Key extends string>(
  key: Key,
  label: string,
  min: number,
  max: number,
  unit: string,
): Parameter<Key> => ({ key, label, min, max, unit })

/** Conditions under which a disease or pest is active, in the order of their fields. */
export const thresholds = [
  parameter('tMinExtreme', 'Minimum Temperature Extreme', -40, 85, units.temperature),
  parameter('tMin', 'Minimum Temperature', -40, 85, units.temperature),
  parameter('tMax', 'Maximum Temperature', -40, 85, units.temperature),
  parameter('tMaxExtreme', 'Maximum Temperature Extreme', -40, 85, units.temperature),
  parameter('rhMinExtreme', 'Minimum Humidity Extreme', 0, 100, units.percent),
  parameter('rhMin', 'Minimum Humidity', 0, 100, units.percent),
  parameter('rhMax', 'Maximum Humidity', 0, 100, units.percent),
  parameter('rhMaxExtreme', 'Maximum Humidity Extreme', 0, 100, units.percent),
  parameter('rainfallMin', 'Minimum Rainfall', 0, 15000, units.rain),
  parameter('rainfallMax', 'Maximum Rainfall', 0, 15000, units.rain),
  parameter('ldrMin', 'Minimum Solar Intensity', 0, 100, units.percent),
  parameter('ldrMax', 'Maximum Solar Intensity', 0, 100, units.percent),
  parameter('lwMin', 'Minimum Leaf Wetness', 0, 100, units.hours),
  parameter('lwMax', 'Maximum Leaf Wetness', 0, 100, units.hours),
  parameter('windSpeedMin', 'Minimum Wind Speed', 0, 240, units.speed),
  parameter('windSpeedMax', 'Maximum Wind Speed', 0, 240, units.speed),
]
/**
 * A union of the sixteen keys above, so a misspelt key in `rising` does not compile.
 */
export type Threshold = (typeof thresholds)[number]['key']

/**
 * A single weight may take the full 100, since `sumsToHundred` tests only the total of them all.
 */
const weight = <Key extends string>(key: Key, label: string) => parameter(key, label, 0, 100, '')

/** How much each condition counts. */
export const weights = [
  weight('tMinExtreme', 'Minimum Temperature Extreme'),
  weight('tMin', 'Minimum Temperature'),
  weight('tMax', 'Maximum Temperature'),
  weight('tMaxExtreme', 'Maximum Temperature Extreme'),
  weight('rhMinExtreme', 'Minimum Humidity Extreme'),
  weight('rhMin', 'Minimum Humidity'),
  weight('rhMax', 'Maximum Humidity'),
  weight('rhMaxExtreme', 'Maximum Humidity Extreme'),
  weight('rainfall', 'Rainfall'),
  weight('ldr', 'Solar Intensity'),
  weight('lw', 'Leaf Wetness'),
  weight('windSpeed', 'Wind Speed'),
]
/**
 * Not the same set as `Threshold`: rainfall, solar intensity, leaf wetness and wind speed have one
 * weight each, where the thresholds have a minimum and a maximum.
 */
export type Weight = (typeof weights)[number]['key']

/** Each of a row has to be less than all that follow it. */
const rising: Threshold[][] = [
  ['tMinExtreme', 'tMin', 'tMax', 'tMaxExtreme'],
  ['rhMinExtreme', 'rhMin', 'rhMax', 'rhMaxExtreme'],
  ['rainfallMin', 'rainfallMax'],
  ['ldrMin', 'ldrMax'],
  ['lwMin', 'lwMax'],
  ['windSpeedMin', 'windSpeedMax'],
]

/**
 * The assertion holds because `Threshold` is made from the keys of this very table.
 */
const labelOf = (key: Threshold) => thresholds.find((row) => row.key === key)!.label

/** What is wrong with the order of the thresholds, each with the field that is too high. */
export const faultsOfOrder = (sensors: Partial<Record<Threshold, number>>) =>
  rising.flatMap((row) =>
    row.flatMap((low, at) =>
      row
        .slice(at + 1)
        .filter((high) => sensors[low]! >= sensors[high]!)
        .map((high) => ({ key: low, text: `${labelOf(low)} should be less than ${labelOf(high)}` })),
    ),
  )
