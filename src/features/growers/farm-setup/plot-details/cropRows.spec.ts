/*
 * Runs the crop and date helpers over small hand-made records, cast to the record types because
 * each holds just the fields its case needs. The texts registered first turn keys such as CROP_X
 * into words, and the tables then compare plain strings.
 */
import { expect, it } from 'vitest'
import type { PlotCropRecord, PlotRecord } from '@/backend'
import { updateCropV2Localization } from '@/texts'
import type { PastCropRecord } from '../backend'
import { cropLabel, cropRows } from './cropRows'
import { longDate, pastCropName } from './historyRows'

// Registered before the cases, since the expected words come from here: GRAPE_X reads Crimson.
// GRAPE_SONAKA is left out on purpose of the first case, where an identifier without a text must
// add no second row.
updateCropV2Localization([
  { _id: 'en', lang: { GRAPE_X: 'Crimson', CROP_X: 'Grape', GRAPE_ANY: 'Other Variety', FORWARD: 'Forward pruning' } },
])

const values = (crop: object) => cropRows(crop as PlotCropRecord).map(({ value }) => value)

it.each([
  ['names of the first framework', { varietyName: 'Sonaka', varietyIdentifier: 'GRAPE_SONAKA' }, ['Sonaka']],
  ['a word for all other varieties', { varietyName: 'default', varietyIdentifier: 'GRAPE_ANY' }, ['Other Variety']],
  ['both names where they differ', { varietyName: 'Red', varietyIdentifier: 'GRAPE_X' }, ['Red', 'Crimson']],
  ['keys of the second one', { varietyIdentifier: 'GRAPE_X', season: 'FORWARD' }, ['Crimson', 'Forward pruning']],
  ['an age from 0', { season: { name: 'Rabi' }, ageMin: 0, ageMax: 3 }, ['Rabi', '0 to 3 years']],
])('a crop shows %s', (_, crop, shown) => expect(values(crop)).toEqual(shown))

// The last plot carries a word that plain objects inherit as a property. The lookup counts own
// keys alone, so the label stays empty.
it.each([
  [{ crop: { cropName: 'Apple', cropIdentifier: 'CROP_X' } }, 'Apple'],
  [{ crop: { cropIdentifier: 'CROP_X' } }, 'Grape'],
  [{ activeCropName: 'IVY_GUARD' }, 'Ivy gourd'],
  [{ activeCropName: 'constructor' }, ''],
])('%o is called %s', (plot, name) => expect(cropLabel(plot as PlotRecord)).toBe(name))

it.each([
  [{ crop: { cropName: 'Grape', varietyName: 'Sonaka' } }, 'Grape (Sonaka)'],
  [
    { crop: { cropIdentifier: 'CROP_X', varietyIdentifier: 'GRAPE_X' }, updatedBy: 'CROP_FRAMEWORK_V2' },
    'Grape (Crimson)',
  ],
  [{ crop: { cropIdentifier: 'CROP_X' } }, ''],
  [{ crop: 'ONION' }, 'Onion'],
])('the past season %o was one of %s', (season, name) => expect(pastCropName(season as PastCropRecord)).toBe(name))

it('writes dates out, and a dash for none', () => {
  // Months count from 0 in a Date, so 2 is March.
  expect(longDate(new Date(2026, 2, 5))).toBe('March 5, 2026')
  expect(longDate()).toBe('-')
})
