/*
 * Checks how records become table columns: names before identifiers, hidden fields dropped, and
 * both ends of a range joined in one column.
 */
import { expect, test } from 'vitest'
import { columnsOf, rangeOf } from './columns'

test('a crop is told by its name, and every other field gets a column', () => {
  const [crop] = [{ _id: '1', age: true, notes: [1], uploadInfo: {}, cropIdentifier: 'GRAPE', cropName: 'Grape' }]
  const columns = columnsOf([crop])
  expect(columns.map(({ label }) => label)).toEqual(['CROP NAME', 'CROP IDENTIFIER', 'AGE', 'NOTES'])
  expect(columns.map(({ value }) => value!(crop))).toEqual(['Grape', 'GRAPE', 'Yes', '[1]'])
  // Of these fields only notes has no heading of its own, so it alone is quiet.
  expect(columns.map(({ quiet }) => quiet)).toEqual([false, false, false, true])
  expect(columnsOf([])).toEqual([])
})

test.each([
  [{ ageMin: 2, ageMax: 5 }, '2 to 5 years'],
  [{ ageMin: 0, ageMax: 0 }, '0 to 0 years'],
  [{ ageMin: 'DEFAULT', ageMax: 'DEFAULT' }, 'DEFAULT'],
  [{}, ''],
])('the ends of a range share a column: %j', (record, text) => {
  expect(rangeOf(record, 'age')).toBe(text)
  // The empty record has no keys and hence no columns, so it is left out here.
  if (text) expect(columnsOf([record]).map(({ label, value }) => [label, value!(record)])).toEqual([['AGE', text]])
})
