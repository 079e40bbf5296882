/*
 * Tests the checks on a model's typed numbers, the order of its thresholds, the identifiers built
 * from its name, and the numbering and storing of its pictures. The upload class is replaced by
 * one that records what it is given, so `storePictures` runs in full without a backend.
 */
import { describe, expect, it, test, vi } from 'vitest'
import { faultOfInterval } from '../monitoring-interval/interval'
import { faultOfValue, identityOf, sumsToHundred } from './checks'
import { faultsOfOrder, thresholds, weights, type Threshold, type Weight } from './parameters'
import { endingFor, storePictures, type Picture } from './pictures'

/**
 * Created through `vi.hoisted` so that it exists before the mock factory, which Vitest moves above
 * the imports.
 */
const sent = vi.hoisted(() => [] as string[][])
vi.mock('@/backend/uploads', async (original) => ({
  ...(await original<object>()),
  EndpointUpload: class {
    /**
     * Each call adds one entry, so requests can be counted. `storePictures` throws unless it gets
     * as many responses as it sent files, hence one `Location` per file.
     */
    async send(files: File[]) {
      sent.push(files.map(({ name, type }) => `${name} ${type}`))
      return { awsResponses: files.map(({ name }) => ({ Location: `/stored/${name}` })) }
    }
  },
}))

const rowOf = (key: Threshold) => thresholds.find((row) => row.key === key)!

// Both limits are allowed: 85 passes and 85.1 fails. Empty text must be a fault rather than count
// as 0, which lies within the range of `tMin`.
test.each<[string, Threshold, string | undefined]>([
  ['-40', 'tMin', undefined],
  ['85', 'tMax', undefined],
  ['2.5', 'lwMin', undefined],
  ['85.1', 'tMax', 'Please enter a value between -40 °C - 85 °C'],
  ['-1', 'rainfallMin', 'Please enter a value between 0 mm - 15000 mm'],
  ['', 'tMin', 'Enter a valid number'],
  ['12abc', 'tMin', 'Enter a valid number'],
])('"%s" as %s: %s', (typed, key, fault) => expect(faultOfValue(typed, rowOf(key))).toBe(fault))

// `Number('')` is 0, so an empty interval gets the message for zero, while 2.5 gets past that test
// and fails as a fraction.
test.each([
  ['0', 'Please enter a valid number greater than 0.'],
  ['', 'Please enter a valid number greater than 0.'],
  ['2.5', 'Enter a whole number value greater than or equal to 0.'],
  ['7', undefined],
])('an interval of "%s": %s', (typed, fault) => expect(faultOfInterval(typed)).toBe(fault))

describe('weights', () => {
  const of = (given: Partial<Record<Weight, string>>) =>
    ({ ...Object.fromEntries(weights.map(({ key }) => [key, '0'])), ...given }) as Record<Weight, string>

  // An empty weight fails even though the other two make 100, because it turns the whole sum into
  // NaN.
  it.each([
    [true, { tMin: '50', tMax: '50' }],
    [true, { tMin: '33.4', tMax: '33.3', ldr: '33.3' }],
    [false, { tMin: '50', tMax: '50', ldr: '' }],
    [false, { tMin: '50', tMax: '50.5' }],
  ])('pass: %s for %o', (passes, given) => expect(sumsToHundred(of(given))).toBe(passes))
})

test('thresholds rise strictly, each compared with all above it', () => {
  const zeros = Object.fromEntries(thresholds.map(({ key }) => [key, 0]))
  const faults = faultsOfOrder(zeros)
  // Equal values are faults, so zeros fail every pair: 6 for temperature, 6 for humidity and 1 for
  // each of the four two-key rows.
  expect(faults).toHaveLength(16)
  expect(faults[0]).toEqual({
    key: 'tMinExtreme',
    text: 'Minimum Temperature Extreme should be less than Minimum Temperature',
  })
  // `ldrMin` has no partner here; comparing with undefined gives false, so a missing threshold
  // raises no fault.
  expect(faultsOfOrder({ rainfallMin: 10, rainfallMax: 10.5, ldrMin: 5, tMin: -3, tMax: 2 })).toEqual([])
})

test('a model is called by crop, type and name', () => {
  // Outer spaces are trimmed, but each inner space becomes its own underscore, so two give
  // `LEAF__CURL`.
  expect(identityOf('KIRVO_CROP_TOMATO', 'VIRAL', ' Leaf  curl ')).toEqual({
    pestIdentifier: 'TOMATO_VIRAL_LEAF__CURL',
    name: 'PEST_TOMATO_VIRAL_LEAF__CURL_NAME',
    description: 'PEST_TOMATO_VIRAL_LEAF__CURL_DESCRIPTION',
  })
  expect(identityOf('KIRVO_CROP_TOMATO', '', 'Leaf curl')).toBeUndefined()
})

describe('pictures', () => {
  const file = (name: string) => new File(['x'], name)
  const fresh = (name: string, others: Picture[]): Picture => ({
    url: `blob:${name}`,
    file: file(name),
    ending: endingFor(name, others),
  })
  // Without a file or an `ending`, its number can only be found in the address.
  const stored = (ending: string): Picture => ({ url: `https://store.example/a-image-${ending}` })

  it('take the lowest free number', () => {
    // Numbers 0 and 2 are taken, so the new PNG files get 1 and 3, while SVG files count from 0 on
    // their own.
    const shown = [stored('0.png'), stored('2.png')]
    shown.push(fresh('leaf.spot.png', shown))
    shown.push(fresh('b.png', shown))
    shown.push(fresh('c.svg', shown))
    expect(shown.map(({ ending }) => ending)).toEqual([undefined, undefined, '1.png', '3.png', '0.svg'])
  })

  it('are sent under the name of the moment, and again only under another one', async () => {
    const shown = [fresh('a.svg', []), stored('4.png')]
    const first = await storePictures(shown, 'GRAPE_FUNGAL_ROT')
    expect(first.map(({ url }) => url)).toEqual(['/stored/grape-fungal-rot-image-0.svg', shown[1]!.url])
    // The first call noted name and address in `stored`, so the same identifier sends nothing;
    // another identifier changes the name and sends the file again.
    expect(await storePictures(shown, 'GRAPE_FUNGAL_ROT')).toEqual(first)
    await storePictures(shown, 'GRAPE_VIRAL_ROT')
    expect(sent).toEqual([
      ['grape-fungal-rot-image-0.svg image/svg+xml'],
      ['grape-viral-rot-image-0.svg image/svg+xml'],
    ])
  })
})
