import { expect, it } from 'vitest'
import type { RiskLevel } from '../backend'
import { chartPoints, lastChange } from './history'

it.each<[string, (RiskLevel | undefined)[], string]>([
  ['a rise', ['LOW', 'HIGH', 'HIGH'], 'HIGH since day 2'],
  ['all the time', ['LOW', 'LOW'], 'LOW since day 1 or longer'],
  ['a day without an assessment', ['NO_RISK', 'MEDIUM', undefined, 'MEDIUM'], 'MEDIUM since day 2'],
  ['nothing assessed', [undefined], 'unknown'],
])('tells since when a risk holds: %s', (_, levels, expected) => {
  const days = levels.map((risk, index) => ({ createdOn: new Date(2026, 0, index + 1), risk }))
  const change = lastChange(chartPoints(days))
  const told =
    change && `${change.level} since day ${new Date(change.since).getDate()}${change.isOlder ? ' or longer' : ''}`
  expect(told ?? 'unknown').toBe(expected)
})
