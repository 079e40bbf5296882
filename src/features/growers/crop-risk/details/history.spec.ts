/*
 * Feeds short runs of daily risk levels through `chartPoints` and `lastChange` and compares the
 * answer as a phrase. The days belong to one fixed January and the present day is passed in, so
 * the real clock plays no part.
 */
import { expect, it } from 'vitest'
import type { RiskLevel } from '../backend'
import { chartPoints, lastChange } from './history'

// In the third case the unassessed day is dropped, so both MEDIUM days adjoin and the change stays
// on day 2.
it.each<[string, (RiskLevel | undefined)[], present: RiskLevel | undefined, today: number, string]>([
  ['a rise', ['LOW', 'HIGH', 'HIGH'], 'HIGH', 3, 'since day 2'],
  ['all the time', ['LOW', 'LOW'], 'LOW', 3, 'since day 1 or longer'],
  ['a day without an assessment', ['NO_RISK', 'MEDIUM', undefined, 'MEDIUM'], 'MEDIUM', 4, 'since day 2'],
  ['nothing assessed', [undefined], 'LOW', 1, 'unknown'],
  ['another level by now', ['HIGH', 'MEDIUM'], 'HIGH', 2, 'unknown'],
  ['no present level', ['HIGH', 'HIGH'], undefined, 2, 'unknown'],
  ['the last assessment ten days old', ['HIGH', 'HIGH'], 'HIGH', 12, 'unknown'],
])('tells since when the present risk holds: %s', (_, levels, present, today, expected) => {
  const days = levels.map((risk, index) => ({ createdOn: new Date(2026, 0, index + 1), risk }))
  const change = lastChange(chartPoints(days), present, new Date(2026, 0, today))
  const told = change && `since day ${new Date(change.since).getDate()}${change.isOlder ? ' or longer' : ''}`
  expect(told ?? 'unknown').toBe(expected)
})
