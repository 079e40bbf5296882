/*
 * Checks that missing parts leave no stray separator behind, in the name and in the heading alike.
 */
import { expect, test } from 'vitest'
import { setHeading, setName } from './setName'

test('a set whose season and zone are gone keeps the names that are left', () => {
  const left = { crop: 'Grape', variety: 'Sonaka' }
  expect([setName(left), setHeading(left)]).toEqual(['Grape - Sonaka', 'Grape - Sonaka'])
})
