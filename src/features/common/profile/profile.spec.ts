/*
 * Checks the line that describes a user and the units that count as chosen, both plain functions
 * without a backend.
 */
import { expect, it } from 'vitest'
import { aboutUser } from './aboutUser'
import { chosenUnits } from './settings/units'

// Land decides the separator: with it the parts are joined by bars, without it by spaces.
it.each([
  [{ profession: 'Farmer', crops: 'Tomato' }, 'Farmer Grows Tomato'],
  [{ profession: 'Farmer', crops: 'Tomato', land: { value: 4, unit: 'acres' } }, 'Farmer | 4 acres | Grows Tomato'],
  [{ profession: 'Farmer', land: { value: 4 } }, 'Farmer | 4'],
  [{}, ''],
])('tells of %o: %s', (profile, line) => expect(aboutUser(profile)).toBe(line))

it('sends a choice with those made before, also while they are on their way', () => {
  expect(chosenUnits(undefined)).toEqual({ rainfallMeasurementUnit: 'MM' })
  const stored = { currencyType: 'INR', rainfallMeasurementUnit: 'INCHES' } as const
  // The undefined currency under way must not wipe out the stored INR, and the stored INCHES wins
  // over the default MM.
  expect(chosenUnits(stored, { measurementStandard: 'SI', currencyType: undefined })).toEqual({
    ...stored,
    measurementStandard: 'SI',
  })
})
