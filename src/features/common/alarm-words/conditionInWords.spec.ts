/*
 * Compares whole sentences: the phrases of `conditionInWords` are joined into one string, so a
 * change of wording, unit, rounding or order of phrases fails here. Which phrases are strong is
 * not checked.
 */
import { expect, test } from 'vitest'
import { conditionInWords } from './conditionInWords'
import type { RuleCondition } from './records'

const inHours = { timePeriod: 2, timeParameter: 'HOUR' as const }
const sentence = (condition: RuleCondition) =>
  conditionInWords(condition)
    .map(({ text }) => text)
    .join('')

// The values are as stored: the long SOIL_C number reads as 25 centibar and 101325 as 1013.25 hPa.
// A range keeps its recorded order, even with the higher bound first. WIND has no entry among the
// parameters, so it shows its bare code and the unit NA.
test.each<[RuleCondition, string]>([
  [
    { isAvg: true, parameter: 'SOIL_C', operator: 'GREATER_THAN', value: 1679.3396970438662, ...inHours },
    'If average value of the sensor for Soil moisture (Secondary Root Zone) is greater than 25 centibar for 2 hours',
  ],
  [
    { isAvg: false, parameter: 'PRES', operator: 'RANGE', value: [101325, 90000], timePeriod: 1, timeParameter: 'DAY' },
    'If every reading of the sensor for Pressure is range from 1013.25 hPa to 900 hPa for 1 days',
  ],
  [
    { isRelative: true, parameter: 'PLV2', operator: 'UP', value: 12.5, ...inHours },
    'If Rain fall goes up 12.5 mm within 2 hours',
  ],
  [{ isGDD: true, parameter: 'GDD', operator: 'RANGE', value: [640, 700] }, 'If GDD is range from 640 to 700'],
  [
    { isAvg: false, parameter: 'EC', operator: 'EQUAL_TO', value: 3, ...inHours },
    'If every reading of the sensor for Ec is equal to 3 μS/cm for 2 hours',
  ],
  [
    { isAvg: false, parameter: 'WIND', operator: 'LESS_THAN', value: 3, ...inHours },
    'If every reading of the sensor for WIND is less than 3 NA for 2 hours',
  ],
])('%o in words', (condition, words) => expect(sentence(condition)).toBe(words))
