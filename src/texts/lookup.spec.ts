/*
 * Pins down how texts are looked up and filled, against small tables set in place of the real
 * ones. The rows go through `localization`, and the later tests cover crop names and server texts.
 * Language, tables and crop texts are module state that the tests share, so the full English table
 * returns at the end, and the crop test empties the language and the crop texts again.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { readSources, wholeTable } from '../../scripts/texts/merge'
import {
  clearCropTexts,
  cropPlannerLocalization,
  language,
  localization,
  localizeDynamically,
  mergeIrrigationTexts,
  setTable,
  t,
  tCrop,
  updateCropV2Localization,
  updateFromKeyToAvailableValue,
} from '.'

beforeAll(() => {
  setTable('en', {
    '': '',
    greeting: 'Hello __name__, __name__ of __farm__',
    minimum: 'At least {0} characters',
    plain: 'Plain',
    none: '',
    GRAPE: 'grape',
    grape: 'Grape',
  })
  // The empty greeting and the absent keys send Hindi lookups on to English; the letters around
  // the placeholder are outside `\w`.
  setTable('hi', { greeting: '', plain: 'सादा', spray: 'वाजता__name__ची' })
})
afterAll(() => setTable('en', wholeTable(readSources(), 'en')))

// A row holds its title, the arguments and the expected text. With `name: false` and no farm, only
// null and undefined become empty, so the result is `Hello false, false of `.
it.each([
  ['the text of the language', ['plain', 'hi'], 'सादा'],
  ['English for an empty text', ['greeting', 'hi'], 'Hello __name__, __name__ of __farm__'],
  ['English for a language without a table', ['plain', 'bn'], 'Plain'],
  ['English without a language', ['plain', ''], 'Plain'],
  ['an empty English text as it is', ['none', 'hi'], ''],
  ['nothing for the empty key', ['', 'hi'], ''],
  ['words that are no key', ['Match failed [403]', 'hi'], 'Match failed [403]'],
  ['names that every object has', ['constructor', 'hi'], 'constructor'],
  ['keys by their case', ['GRAPE', 'en'], 'grape'],
  ['every placeholder of a name', ['greeting', 'en', { name: 'A', farm: 0 }], 'Hello A, A of 0'],
  ['nothing for a missing value', ['greeting', 'en', { name: false }], 'Hello false, false of '],
  [
    'values as they are typed',
    ['greeting', 'en', { name: '$& __farm__', farm: 'B' }],
    'Hello $& __farm__, $& __farm__ of B',
  ],
  ['letters that touch a placeholder', ['spray', 'hi', { name: 'X' }], 'वाजताXची'],
  ['placeholders without values', ['greeting', 'en', {}], 'Hello __name__, __name__ of __farm__'],
  ['placeholders when given a mere word', ['greeting', 'en', 'hi'], 'Hello __name__, __name__ of __farm__'],
  ['the mark of a form rule', ['minimum', 'en', { name: 'A' }], 'At least {0} characters'],
] as const)('gives %s', (_, [key, code, params]: readonly [string, string?, unknown?], text) => {
  expect(localization(key, code, params)).toBe(text)
})

it('gives nothing for no key, so that a page can show its dashes', () => {
  expect(t(undefined)).toBeUndefined()
  expect(t(null)).toBeUndefined()
})

it('names crop identifiers in the language, else in English, and keeps what it has learnt', () => {
  // Parsing JSON makes `__proto__` an own key, which an object literal would take as the prototype
  // instead.
  updateCropV2Localization(
    JSON.parse(
      '[{"_id":"en","lang":{"C1":"Grape","V1":"Flame","__proto__":"x"}},{"_id":"hi","lang":{"C1":"अंगूर","V1":""}}]',
    ),
  )
  // Later updates must add to Hindi without losing C1, and a missing list, a null entry or a
  // non-list must not throw.
  updateCropV2Localization([{ _id: 'hi', lang: { C2: 'आम' } }, { _id: 'ta' }])
  updateCropV2Localization(undefined)
  updateCropV2Localization([null, { _id: 'hi', lang: { C4: 'केला' } }] as never)
  updateCropV2Localization({} as never)
  expect([tCrop('C1', 'hi'), tCrop('V1', 'hi'), tCrop('C1', 'ta'), tCrop('C3', 'hi')]).toEqual([
    'अंगूर',
    'Flame',
    'Grape',
    'C3',
  ])
  expect(tCrop('toString', 'hi')).toBe('toString')

  // Names follow from the identifiers, replacing the old crop name; `season` is swapped because
  // its value is a known key, while the array stays.
  const record = { cropIdentifier: 'C1', varietyIdentifier: 'V1', cropName: 'old', season: 'C2', size: 3, all: ['C1'] }
  const [shown, word] = updateFromKeyToAvailableValue([record, 'C1'], 'hi')
  expect(shown).toEqual({ ...record, cropName: 'अंगूर', varietyName: 'Flame', season: 'आम' })
  expect(record.season).toBe('C2')
  expect(word).toBe('C1')

  language.value = 'hi'
  expect(tCrop('C1')).toBe('अंगूर')
  language.value = ''
  clearCropTexts()
})

it('fills what the server marks with an at sign, the first fitting name winning', () => {
  mergeIrrigationTexts({ dry: 'Water @PlotName at @timeout, mail a@b.c' })
  expect(localizeDynamically('dry', { time: '@plotname', timeout: 5, plotName: '$&' })).toBe(
    'Water $& at @plotnameout, mail a@b.c',
  )
  expect(localizeDynamically('dry')).toBe('Water @PlotName at @timeout, mail a@b.c')
  expect(localizeDynamically('wet @time', { time: 0 })).toBe('wet 0')
  expect(cropPlannerLocalization('constructor')).toBe('constructor')
})
