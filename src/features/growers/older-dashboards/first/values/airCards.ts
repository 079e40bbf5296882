/*
 * Turns the air data of a plot into cards of ready text. A fixed table pairs sensor codes with
 * functions that build a card; those whose sensor the device has are run in the order of the
 * table. Most quantities share one builder, while rain and wind have their own. If the device has
 * not been heard of lately, the finished cards are dated and lose their words.
 */
import type { SensorCode } from '@/backend'
import { afterNumber, convertTimeHHMM, rainUnitKey, roundOfOrHyphen } from '@/format'
import { t } from '@/texts'
import { rainfallUnit } from '@/ui/readings'
import { readingDate, sensorConfig } from '@/ui/readings/sensors'
import { isPresent } from '@/ui/status/deviceState'
import { extremeOf, timeOrDate } from '../../shared/ofItsDay'
import type { DayReading, PlotParameters } from '../backend'
import { hpa, luxInterpretation, rainText, rainWithUnit } from './readings'

export interface AirCard {
  sensor: SensorCode
  icon?: string
  /** Text key. */
  label: string
  /**
   * Stands without its unit, which is kept apart below; the values in the lines carry theirs in
   * the text.
   */
  value: string
  unit: string
  /** Beside the name. */
  at?: string
  /** Text key of what the value means. */
  words?: string
  /** Their dates are times of the day, of another day with its date. */
  lines: { name: string; value: string; date?: string }[]
}

/**
 * The fields of PlotParameters that hold a DayReading, so that plain can look them up by name.
 */
type Quantity = 'temp' | 'hum' | 'pres' | 'ldr' | 'lux' | 'ec' | 'ph'

/**
 * Besides filling gaps, this is compared with written values to leave the unit off where there is
 * no number.
 */
const MISSING = '-'
const unitOf = (key?: string) => afterNumber(t(key))
const at = (time?: Date) => {
  const clock = convertTimeHHMM(time)
  // The space that cannot break keeps the clock and what follows it on one line. Without a clock
  // nothing is written, not even the word before it.
  return clock && `${t('page_dashboard_at')} ${clock.replace(' ', '\u00a0')}`
}

/** The extremes stand as they come, but for the air pressure. */
function plain(
  sensor: SensorCode,
  field: Quantity,
  label: string,
  { unit, icon, write }: { unit?: string; icon?: string; write?: (value: unknown) => string } = {},
) {
  // The table below is built once, when the module loads. Returning a function puts off the unit
  // texts until a card is made, so they follow the language of that moment.
  return (air: PlotParameters): AirCard => {
    const { current, min, minTime, max, maxTime }: DayReading = air[field] ?? {}
    // A maximum of 31.46 is written in full, though the current value goes through
    // roundOfOrHyphen. A 0 counts as a reading and keeps its unit; only a missing value becomes a
    // bare "-".
    const extreme = (value?: number) => {
      const shown = write ? write(value) : String(value ?? MISSING)
      return shown === MISSING ? shown : shown + unitOf(unit)
    }
    return {
      sensor,
      icon: icon ?? sensorConfig[sensor]?.icon,
      label,
      value: (write ?? roundOfOrHyphen)(current),
      unit: unitOf(unit),
      words: sensor === 'LUX' ? luxInterpretation(current) : undefined,
      lines: [
        { ...extremeOf('max', maxTime, air.lastsync, at), value: extreme(max) },
        { ...extremeOf('min', minTime, air.lastsync, at), value: extreme(min) },
      ],
    }
  }
}

function rain({ rainFallHour, rainFallDay, rainFallLastSevenDays, lastsync }: PlotParameters): AirCard {
  // The sums have no time of their own, so both lines take that of the last sync.
  const date = timeOrDate(lastsync, at)
  return {
    sensor: 'PLV1',
    icon: sensorConfig.PLV2?.icon,
    label: 'page_dashboard_rainfall_last_synced',
    value: rainText(rainFallHour),
    unit: unitOf(rainUnitKey(rainfallUnit.value)),
    at: at(lastsync),
    lines: [
      { name: 'page_dashboard_last_24_hour', value: rainWithUnit(rainFallDay), date },
      { name: 'page_dashboard_last_7_days', value: rainWithUnit(rainFallLastSevenDays), date },
    ],
  }
}

/**
 * The direction is tested for being empty, not just missing, so an empty text shows as "-" too.
 */
const wind = ({ windSpeed, windDirection }: PlotParameters): AirCard => ({
  sensor: 'ANE',
  icon: sensorConfig.ANE?.icon,
  label: 'page_dashboard_wind_speed',
  value: roundOfOrHyphen(windSpeed),
  unit: unitOf('page_dashboard_kmh'),
  lines: [{ name: 'page_dashboard_wind_direction', value: windDirection || MISSING }],
})

/**
 * The order here is the order of the cards. One code of an entry is enough: a device with only TC
 * and ANE gets the temperature and then the wind, though it has no WV.
 */
const CARDS: readonly [shownWith: SensorCode[], card: (air: PlotParameters) => AirCard][] = [
  [['TC'], plain('TC', 'temp', 'page_dashboard_temperature', { unit: 'page_dashboard_celsius' })],
  [['HUM'], plain('HUM', 'hum', 'page_dashboard_humidity', { unit: 'page_dashboard_percentage' })],
  [['PLV1'], rain],
  [['PRES'], plain('PRES', 'pres', 'page_dashboard_air_press', { unit: 'page_dashboard_hPa', write: hpa })],
  [['WV', 'ANE'], wind],
  [['LDR'], plain('LDR', 'ldr', 'page_dashboard_solar_intensity', { unit: 'page_dashboard_percentage' })],
  [['LUX'], plain('LUX', 'lux', 'page_dashboard_lux')],
  [
    ['EC'],
    plain('EC', 'ec', 'page_dashboard_electrical_conductivity', {
      unit: 'page_dashboard_ec_unit',
      icon: '/biomass.png',
    }),
  ],
  [['PH'], plain('PH', 'ph', 'page_dashboard_ph', { icon: '/ph-meter.png' })],
]

/** One card for what each sensor of the device says, in their order. What it said long ago stands with its day. */
export function airCards(air: PlotParameters): AirCard[] {
  const cards = CARDS.flatMap(([codes, card]) => (codes.some((code) => air.sensorMap?.[code]) ? card(air) : []))
  // The cards are copied with the date of the reading, also those that had nothing beside their
  // name. The words are dropped because they would judge a value that is no longer current.
  return isPresent(air.lastsync)
    ? cards
    : cards.map((card) => ({ ...card, at: readingDate(air.lastsync), words: undefined }))
}
