/*
 * Checks the words staff read about a listed notification and whether it can still be changed. The
 * table puts one row through both `statusOf` and `canChange`, since the second rests on the first.
 * The other test writes out filters with names from the options.
 */
import { expect, test } from 'vitest'
import type { FilterOptions } from '../../targeting/options'
import { noFilters } from '../../targeting/targeting'
import type { ListedNotification } from '../backend'
import { canChange, statusOf, targetLines } from './notificationText'

/**
 * This count alone parts 'Completed' (12) from 'Failed' (0) in the table.
 */
const sent = (notificationStatusSent: number) => ({ metrics: { notificationStatusSent } })

test.each<[string, boolean, Partial<ListedNotification>]>([
  ['Draft', true, { saveAsDraft: true, status: 'FAILED' }],
  ['Completed', false, { status: 'FAILED', ...sent(12) }],
  ['Failed', false, { status: 'FAILED', ...sent(0) }],
  ['Active', false, {}],
  ['Scheduled', true, { status: 'SCHEDULED' }],
])('%s, can be changed: %s', (status, changes, fields) => {
  const row = { _id: 'a', notification: [], ...fields }
  expect([statusOf(row), canChange(row)]).toEqual([status, changes])
})

test('who is meant, with the stored value where a name is missing', () => {
  // Only states have options here, so the other groups also show that a missing list is borne.
  const options = { states: { options: [{ label: 'Goa', value: 'GA' }] } } as Partial<FilterOptions> as FilterOptions
  const row = { _id: 'a', notification: [], customerFilters: { ...noFilters(), states: ['GA', 'Kerala'] } }
  const lines = targetLines(row, options)
  // One line for each group, the eight empty ones included.
  expect(lines).toHaveLength(9)
  expect(lines).toEqual(expect.arrayContaining(['State:Goa, Kerala', 'Crops:No']))
})
