/*
 * Checks for each crop that no optimum band reaches into what the app's format code calls bad.
 */
import { expect, test } from 'vitest'
import { badConditions } from '../../../src/format'
import { cropKinds } from '..'
import { optimumRanges } from './ranges'

test.each(['temperature', 'humidity'] as const)('no %s is ideal on one page and bad on another', (quantity) => {
  const ideal = cropKinds.all().flatMap(({ identifier }) => {
    const [{ to = -Infinity } = {}, { from = Infinity } = {}] = badConditions(identifier, quantity)
    return optimumRanges(identifier, quantity)!
      .flatMap(({ ranges }) => ranges)
      .filter(({ status }) => status === 'OPTIMUM')
      .map((band) => ({ identifier, ...band, to, from }))
  })
  expect(ideal.filter(({ startRange, endRange, to, from }) => startRange < to || endRange > from)).toEqual([])
  // Missing limits default to infinities and would pass the check above, as would an empty list,
  // so one real limit must exist.
  expect(ideal.some(({ to }) => to > 0)).toBe(true)
})
