/*
 * Checks how a plot gets its crop configuration: first by place and height, then by the questions
 * about a variety. A shared set of rows, built by `row` from defaults that fit any place and
 * height, is handed to `findCorrectConfig` in varying order, so that the outcome shows which rule
 * decided. The later tests feed `narrow` with answers made by `answer` and follow which questions
 * remain and which rows are left.
 */
import { expect, it } from 'vitest'
import { ObjectId, type CropV2PropertyRecord } from '@/backend'
import { answer, findCorrectConfig, narrow } from './configurations'

const ANY = 'DEFAULT'
/**
 * Counts the rows made so far; padded to 24 digits it gives each row a valid ObjectId of its own.
 */
let made = 0
const row = (fields: Partial<CropV2PropertyRecord>): CropV2PropertyRecord => ({
  _id: new ObjectId(String(++made).padStart(24, '0')),
  varietyType: 'FRESH',
  varietyClass: 'A',
  season: 'RABI',
  ageMin: 0,
  ageMax: 3,
  country: ANY,
  state: ANY,
  district: ANY,
  elevationMin: ANY,
  elevationMax: ANY,
  ...fields,
})

/**
 * Each place builds on the wider one above it, so a row for the district carries its state and
 * country too, as the exact comparison in `findCorrectConfig` demands.
 */
const country = { country: 'India' }
const state = { ...country, state: 'Maharashtra' }
const district = { ...state, district: 'Nashik' }
const band = (elevationMin: number | string, elevationMax: number | string) => ({ elevationMin, elevationMax })

const rows = {
  abroad: row({ country: 'Kenya' }),
  otherDistrict: row({ ...state, district: 'Pune' }),
  world: row({}),
  worldLow: row(band(0, 1000)),
  country: row(country),
  stateHigh: row({ ...state, ...band(1000, ANY) }),
  state: row(state),
  district: row(district),
  districtLow: row({ ...district, ...band(0, 1000) }),
  districtMiddle: row({ ...district, ...band(1000, 2000) }),
  noLowerEnd: row({ ...district, ...band(ANY, 2000) }),
}
type Name = keyof typeof rows

// A case lists the rows in the order they are handed over, the plot's height in metres and the row
// expected. Heights are compared in whole feet: 200 m become 656, 400 m become 1312, 304.8 m
// become 1000 and 305.1 m become 1001, which is just past a band that ends at 1000.
it.each<[string, Name[], number | undefined, Name | undefined]>([
  ['the district’s band', ['state', 'districtLow'], 200, 'districtLow'],
  ['the state when no band of the district holds the height', ['districtLow', 'state'], 400, 'state'],
  ['the district at any height before the state’s band', ['stateHigh', 'district'], 400, 'district'],
  ['a band before any height of the same place', ['district', 'districtLow'], 200, 'districtLow'],
  ['the first of two bands that both hold the height', ['districtMiddle', 'districtLow'], 304.8, 'districtMiddle'],
  ['an upper end that is in the band: 304.9 m are 1000 feet', ['districtLow', 'state'], 304.9, 'districtLow'],
  ['the next band one foot higher', ['districtLow', 'state'], 305.1, 'state'],
  ['a band without an upper end', ['state', 'stateHigh'], 3000, 'stateHigh'],
  ['no band without a lower end', ['noLowerEnd', 'world'], 200, 'world'],
  ['no band for a plot whose height is 0', ['districtLow', 'country'], 0, 'country'],
  ['no band for a plot of unknown height', ['districtLow', 'country'], undefined, 'country'],
  ['the country before the world', ['world', 'country'], 200, 'country'],
  ['the world before other places, in whatever order', ['abroad', 'otherDistrict', 'world'], 200, 'world'],
  ['other places when there is nothing else', ['abroad', 'otherDistrict'], 200, 'abroad'],
  ['nothing when no height fits', ['worldLow', 'districtLow'], 400, undefined],
])('finds for a plot in Nashik %s', (_, names, elevation, found) => {
  const candidates = names.map((name) => rows[name])
  const location = { country: 'India', state: 'Maharashtra', district: 'Nashik' }
  // Compares by identity, so an equal copy of a row would not pass; where no name is expected,
  // this asks for `undefined`.
  expect(findCorrectConfig(candidates, { location, elevation })).toBe(found && rows[found])
})

// An empty location counts like none: without a country only the rows for everywhere are looked
// at, and the last resort of rows for other places is left out.
it('takes only what holds everywhere for a plot of unknown place', () => {
  const { abroad, district, country, worldLow, world } = rows
  for (const location of [undefined, {}]) {
    const plot = { location, elevation: 200 }
    // 200 m are 656 feet, inside 0 to 1000, so the band wins although `world` fits too.
    expect(findCorrectConfig([abroad, district, country, worldLow, world], plot)).toBe(worldLow)
    expect(findCorrectConfig([abroad, district, country], plot)).toBeUndefined()
  }
})

it('asks only what has several answers, and forgets what was answered below a change', () => {
  const single = row({})
  expect(narrow([single], {})).toEqual({ asked: [], candidates: [single] })

  const half = row({ varietyType: 'RAISINS', ageMin: 0.5, ageMax: ANY })
  const old = row({ varietyType: 'RAISINS', ageMin: 3, ageMax: ANY })
  const wine = row({ varietyType: 'WINE', ageMin: 0.5, ageMax: ANY })
  const older = row({ varietyType: 'WINE', ageMin: 8, ageMax: ANY })
  const all = [single, half, old, wine, older]
  // Leaves out `under` and puts each question's name before its options, to keep the expectations
  // short.
  const ask = (answers: Parameters<typeof answer>[0]) => {
    const { asked, candidates } = narrow(all, answers)
    return [asked.map(({ name, options }) => [name, ...options]), candidates]
  }

  const type = ['selectedVarietyType', 'FRESH', 'RAISINS', 'WINE']
  expect(ask({})).toEqual([[type], []])
  const raisins = answer({}, 'selectedVarietyType', 'RAISINS')
  // The age of the FRESH row, "0 to 3 years", is no option here, since the type has already ruled
  // that row out.
  expect(ask(raisins)).toEqual([[type, ['selectedVarietyAge', '0.5 to DEFAULT years', '3 to DEFAULT years']], []])
  const aged = answer(raisins, 'selectedVarietyAge', '0.5 to DEFAULT years')
  expect(ask(aged)[1]).toEqual([half])
  // WINE has a row of the same age, so `wine` would be found if the age given for RAISINS were
  // kept. It is dropped, and the age is open again.
  expect(ask(answer(aged, 'selectedVarietyType', 'WINE'))[1]).toEqual([])
  expect(ask(answer(aged, 'selectedVarietyType', 'FRESH'))).toEqual([[type], [single]])
})

it('offers no empty answer for a configuration that says nothing', () => {
  // The explicit `undefined` overrides the default class 'A' when the fields are spread.
  const [a, b, silent] = [row({}), row({ varietyClass: 'B' }), row({ varietyClass: undefined })]
  const { asked } = narrow([silent, a, b], {})
  expect(asked.map(({ options }) => options)).toEqual([['A', 'B']])
  // The exact match moves ahead of the silent row, although the silent one was handed in first.
  expect(narrow([silent, a, b], { selectedVarietyClass: 'B' }).candidates).toEqual([b, silent])
  expect(narrow([silent, a], {})).toEqual({ asked: [], candidates: [a, silent] })
})
