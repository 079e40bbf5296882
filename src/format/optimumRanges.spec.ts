/*
 * Checks which growth stage supplies the bands, and how stored soil moisture settings are turned
 * into such stages.
 */
import { expect, test } from 'vitest'
import { formatSoilMoistureData, getStageSpecificSensorData, type OptimumRangeStage } from './optimumRanges'

/**
 * The bounds are the same everywhere; the status alone shows which stage was picked.
 */
const ranges = (status: string) => [{ status, startRange: 0, endRange: 10 }]
const stages: OptimumRangeStage[] = [
  { gddStart: 'DEFAULT', gddEnd: 'DEFAULT', ranges: ranges('default') },
  { gddStart: 0, gddEnd: 100, datStart: 0, datEnd: 30, ranges: ranges('first') },
  { gddStart: 100, gddEnd: 200, datStart: 31, datEnd: 60, ranges: ranges('second') },
]
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000)

// Both bounds belong to a stage and the first match wins, so 100 gives the first. Degree days of 0
// count as unknown and leave the choice to the date, while 300 rules the date out even though no
// stage holds it. Days keep their fraction, so 30.5 falls between 30 and 31 and gets the default.
test.each([
  ['150 degree days', 150, undefined, 'second'],
  ['the bound of two stages', 100, undefined, 'first'],
  ['degree days beyond all stages, whatever the date', 300, daysAgo(10), 'default'],
  ['no degree days yet, planted 40 days ago', 0, daysAgo(40), 'second'],
  ['between two stages', undefined, daysAgo(30.5), 'default'],
  ['nothing known', undefined, undefined, 'default'],
])('ranges for %s', (_, gdd, transplantedOn, status) => {
  expect(getStageSpecificSensorData(stages, gdd, transplantedOn)?.[0]?.status).toBe(status)
})

test('without a default stage there may be no ranges', () => {
  expect(getStageSpecificSensorData(stages.slice(1), 300)).toBeUndefined()
})

test('soil moisture ranges become stages', () => {
  const status = (min: number) => [{ min, max: 90, status: 'good' }]
  // Different minimums show that the two depths aren't mixed up.
  const one = { primarySoilMoistureStatus: status(1), secondarySoilMoistureStatus: status(2) }
  const band = (startRange: number) => [{ startRange, endRange: 90, status: 'good' }]

  expect(formatSoilMoistureData({ configuration: { CLAY: one } }, 'GSM_NODE4', 'CLAY')).toEqual({
    primary: [{ gddStart: 'DEFAULT', gddEnd: 'DEFAULT', ranges: band(1) }],
    secondary: [{ gddStart: 'DEFAULT', gddEnd: 'DEFAULT', ranges: band(2) }],
  })
  // A list gives one stage per item, and the bound that is left out becomes `DEFAULT`.
  const byStage = { configuration: { CLAY: [{ ...one, gdd: { max: 100 } }] } }
  expect(formatSoilMoistureData(byStage, 'GSM_GATEWAY', 'CLAY').primary).toEqual([
    { gddStart: 'DEFAULT', gddEnd: 100, ranges: band(1) },
  ])
})
