/*
 * Checks how knowledge files are queued, read, copied and refused, by calling the handlers
 * directly with a caller as `this`. Requests are built by requestOf, the function from the page's
 * own code, so both sides are tested against the same shape. The tests work on the shared store
 * and its sample data.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { everywhere } from '../../../src/features/staff/propertyKeys'
import { requestOf } from '../../../src/features/staff/first-framework/configurations/configurations'
import { as } from '../../testing'
import { writeSpreadsheet } from '../../uploads/spreadsheet'
import { keep } from '../../uploads/store'
import { propertySets, seasonsOf, setsOfAge } from '../../world'
import { irrigationFiles } from './irrigation'
import { library } from './library'
import { sprayFiles } from './sprays'

// One test replaces the clock; without this the tests after it would run on the stopped date.
afterEach(() => void vi.useRealTimers())

const staff = as('9000000032')
const sprays = writeSpreadsheet([
  ['MODEL', 'INORGANIC'],
  ['GRAPE_DOWNY_MILDEW', 'Neem oil'],
])
/**
 * Stores the bytes and wraps their location in a request for the given scope. The uploader is
 * named 'somebody-else' on purpose: a later test expects the caller's name instead, which shows
 * that this field is not believed.
 */
const about = (scope: Parameters<typeof requestOf>[1], fileName = 'new.xlsx', bytes = sprays) =>
  requestOf(
    {
      awsResponse: { Location: keep({ name: fileName, type: '', bytes }) },
      uploadInfo: { uploadedOn: new Date(), uploadedBy: 'somebody-else', fileName },
    },
    scope,
  )

test('a file for everything says so, one for a set does not', () => {
  const { isDefaultConfiguration, ...rest } = about({ ...everywhere, cropIdentifier: 'KIRVO_CROP_ONION' }).uploadInfo
  expect(isDefaultConfiguration).toBe(true)
  expect(rest).not.toHaveProperty('cropPropertyId')
  // A real property set has its own keys, so the request must not carry the default flag.
  expect(about(propertySets.all()[0]!).uploadInfo).not.toHaveProperty('isDefaultConfiguration')
})

test('a file is in force after half a minute, and only one is read at a time', () => {
  // Only Date is replaced, so timers and promises keep working as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const request = about({ ...everywhere, cropIdentifier: 'KIRVO_CROP_ONION' })
  const scope = request.uploadInfo
  sprayFiles.queueSprayRecommendationExcelForParsing.call(staff, request)
  // Right after queueing, the file is not yet in force, and a second one for the same scope is
  // refused while the first is being read.
  expect(sprayFiles.getSprayRecommendationExcelForVariety.call(staff, scope)).toBeUndefined()
  expect(() => sprayFiles.queueSprayRecommendationExcelForParsing.call(staff, request)).toThrow()
  // One second more than the half minute, so that the test does not sit on the boundary.
  vi.advanceTimersByTime(31_000)
  expect(sprayFiles.checkSprayRecommendationExcelParserInProgress.call(staff, scope)).toBeUndefined()
  expect(sprayFiles.getSprayRecommendationExcelForVariety.call(staff, scope)).toMatchObject({
    fileName: 'new.xlsx',
    uploadedByName: staff.user?.profile?.name,
  })
})

test('a copied variety brings its seasons, their properties and its files along', () => {
  library.cloneCropVariety.call(staff, 'KIRVO_CROP_GRAPE', 'Black Sonaka', 'GRAPE_SONAKA')
  const seasons = seasonsOf('GRAPE_BLACK_SONAKA')
  expect(seasons.map(({ name }) => name)).toEqual(['Forward pruning', 'Back pruning'])
  const sets = seasons.flatMap(({ ages }) => ages.flatMap(({ _id }) => setsOfAge(_id)))
  // Compares only sets that have stages: the copy must have as many of them as the source variety.
  expect(sets.filter(({ stages }) => stages)).toHaveLength(
    propertySets.find(({ varietyIdentifier, stages }) => varietyIdentifier === 'GRAPE_SONAKA' && !!stages).length,
  )
  const files = sets.map((set) => irrigationFiles.getSmartIrrigationConfigurationForVariety.call(staff, set))
  // Most of the copied sets may have no file, so the empty answers are filtered out first. The one
  // that remains still names the variety it was copied from.
  expect(files.filter(Boolean)).toMatchObject([{ varietyName: 'Sonaka', fileName: 'irrigation-grape-sonaka.xlsx' }])
})

test('without the right nothing is read or replaced', () => {
  // The reader may look but not upload, and the grower may not even look, so each is tried on the
  // call that must refuse them.
  const [reader, grower] = [as('9000000036'), as('9000000001')]
  expect(() => irrigationFiles.queueSmartIrrigationConfigurationForParsing.call(reader, about(everywhere))).toThrow()
  expect(() => irrigationFiles.getSmartIrrigationConfigurationForVariety.call(grower, everywhere)).toThrow()
  expect(() => sprayFiles.getCustomerSprayRecommendationExcelForVariety.call(grower, everywhere)).toThrow()
})

test('a file of sprays that names an unknown model is refused, with its line', () => {
  const bytes = writeSpreadsheet([
    ['MODEL', 'INORGANIC'],
    ['GRAPE_DOWNY_MILDEW', 'Cymoxanil'],
    ['GRAPE_DOWNY_MILDW', 'Cymoxanil'],
  ])
  const request = about({ ...everywhere, cropIdentifier: 'KIRVO_CROP_GRAPE' }, 'new.xlsx', bytes)
  expect(() => sprayFiles.queueSprayRecommendationExcelForParsing.call(staff, request)).toThrow(
    'Line 3 of this file names a model that does not exist: GRAPE_DOWNY_MILDW',
  )
})
