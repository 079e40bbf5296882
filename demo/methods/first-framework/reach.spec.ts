/*
 * Sends one sheet of each kind through the real handlers and asks, grower by grower, whose advice
 * changed. The table pairs an uploader and its rows with a question, the expected answer and the
 * growers who should get it. A single test body runs all rows: nobody has the answer at first, the
 * right growers have it once the clock has moved on, and refused files leave that unchanged. A
 * last test sends a downloaded file back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { everywhere } from '../../../src/features/staff/propertyKeys'
import { workbook } from '../../made/workbook'
import { as, restoreWorld } from '../../testing'
import { writeSpreadsheet } from '../../uploads/spreadsheet'
import { keep } from '../../uploads/store'
import {
  cropOf,
  defaultRanges,
  dryPointFor,
  fileInForce,
  inForce,
  optimumRanges,
  plannerOf,
  plots,
  productsFor,
  propertySetAt,
  rangesId,
  type Growing,
} from '../../world'
import { optimumRangeFiles } from '../optimum-ranges/optimumRanges'
import { irrigationFiles } from './irrigation'
import { plannerFiles } from './planner'
import { sprayFiles } from './sprays'

restoreWorld()
// Only Date is faked, so that a test can jump ahead in time while timers and promises go on as
// usual.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

const staff = as('9000000032')
const thompson = cropOf(plots.get('plot-thompson')!)!
const { cropIdentifier } = thompson.crop
const set = inForce(thompson, propertySetAt)!
const [onTheCoast] = plots.find(({ place }) => place === 'ratnagiri')
/**
 * The last two are copies of thompson with one field changed, so a difference in the result can
 * come only from the plot or the customer.
 */
const growers: Record<string, Growing> = {
  thompson,
  sonaka: cropOf(plots.get('plot-sonaka')!)!,
  'on the coast': { ...thompson, plotId: onTheCoast!._id },
  'other customer': { ...thompson, customer: 'customer-godavari' },
}
/**
 * What is sent for the set of thompson reaches these two: the customer plays no part, but the
 * variety and the place do.
 */
const ofVariety = ['thompson', 'other customer']

const MILDEW = 'GRAPE_DOWNY_MILDEW'
const LOAM = 'KIRVO_SOIL_SANDY_LOAM'
const names = { seasonName: '', climaticZoneName: '', ageName: '' }
const about = (rows: string[][]) => ({
  awsResponse: { Location: keep({ name: 'a', type: '', bytes: writeSpreadsheet(rows) }) },
  info: { uploadedOn: new Date(), uploadedBy: '', fileName: 'a.xlsx' },
})

/**
 * The scope is spread last and so overrides the set. With only a customerId the file still holds
 * the set's own fields, and therefore reaches thompson alone.
 */
function sendSprays(rows: string[][], scope: object = set) {
  const { awsResponse, info } = about(rows)
  const uploadInfo = { ...set, ...info, ...scope }
  return sprayFiles.queueSprayRecommendationExcelForParsing.call(staff, { awsResponse, uploadInfo })
}
const mineral = (grower: Growing) => productsFor(MILDEW, grower).inorganicSpray
const sprays = [
  ['Model', 'Inorganic'],
  [MILDEW, 'Cymoxanil'],
]

/**
 * In order: the name, how to send, the rows, what to ask of a grower, the answer that shows the
 * file arrived, and the growers who should get it.
 */
const cases: [string, (rows: string[][]) => unknown, string[][], (grower: Growing) => unknown, unknown, string[]][] = [
  ['sprays', sendSprays, sprays, mineral, 'Cymoxanil', ofVariety],
  [
    'sprays for a crop',
    (rows) => sendSprays(rows, { ...everywhere, cropIdentifier }),
    sprays,
    mineral,
    'Cymoxanil',
    Object.keys(growers),
  ],
  [
    'sprays for a customer',
    (rows) => sendSprays(rows, { customerId: thompson.customer }),
    sprays,
    mineral,
    'Cymoxanil',
    ['thompson'],
  ],
  [
    'water',
    (rows) => {
      const { awsResponse, info } = about(rows)
      const uploadInfo = { ...set, ...info }
      return irrigationFiles.queueSmartIrrigationConfigurationForParsing.call(staff, { awsResponse, uploadInfo })
    },
    [
      ['SOIL', 'WATER_THRESHOLD'],
      [LOAM, '7'],
    ],
    (grower) => dryPointFor(LOAM, grower),
    7,
    ofVariety,
  ],
  [
    'ranges',
    (rows) => {
      const { awsResponse, info } = about(rows)
      // The same scope goes both beside the upload and inside its uploadInfo, as the handler takes
      // it in both places.
      const scope = {
        ...set,
        propertyIdentifier: 'temperature',
        cropPropertyId: set._id,
        isDefaultConfiguration: false,
      }
      const uploadInfo = { ...scope, ...info }
      const upload = { ...scope, awsResponse, passedDate: new Date(), uploadInfo }
      return optimumRangeFiles.queueOptimumRangeExcelForParsing.call(staff, upload)
    },
    [
      ['Start GDD', 'End GDD', 'Start Range', 'End Range', 'Status'],
      ['0', '900', '0', '50', 'OPTIMUM'],
    ],
    (grower) => optimumRanges(grower, 'temperature')![0]!.ranges[0]!.endRange,
    50,
    ofVariety,
  ],
  [
    'planner',
    (rows) => {
      const { awsResponse, info } = about(rows)
      const plannerInfo = { ...set, ...names, ...info, cropPropertyId: set._id }
      return plannerFiles.queueCropPlannerForParsing.call(staff, { awsResponse, plannerInfo })
    },
    [
      ['Day GDD', 'Activity name'],
      ['90', 'PLAN_OWN'],
    ],
    (grower) => plannerOf(grower)[0]?.ACTIVITY_NAME,
    'PLAN_OWN',
    ofVariety,
  ],
]

test.each(cases)(
  '%s reach those whom they are for, and a wrong file takes nothing away',
  (...[, send, rows, ask, told, whom]) => {
    // Names come in the order of the keys of `growers`, so the expected lists must keep that order
    // too.
    const reached = () => Object.keys(growers).filter((name) => ask(growers[name]!) === told)
    // Shows that the answer is not there beforehand; otherwise the later check would pass without
    // any upload.
    expect(reached()).toEqual([])
    void send(rows)
    // 31 seconds on, the parse is over and its result can be seen.
    vi.setSystemTime(Date.now() + 31_000)
    expect(reached()).toEqual(whom)

    // Both refusals are thrown by the call itself, before any wait: first for foreign columns,
    // then for a heading without lines below it.
    expect(() => send([['OTHER'], ['x']])).toThrow(/lacks columns: [A-Z_]+/)
    expect(() => send([rows[0]!])).toThrow('No line')
    // The clock moves once more, so that a parse begun in error by a refused file would have ended
    // and would show in the next check.
    vi.setSystemTime(Date.now() + 31_000)
    expect(reached()).toEqual(whom)
  },
)

test('the ranges for all crops can be downloaded, and sent back as they are', () => {
  const scope = { ...everywhere, propertyIdentifier: 'humidity', cropPropertyId: '', isDefaultConfiguration: true }
  const file = fileInForce(rangesId('humidity', {}))!
  // Takes the bare name from the address: one that ends in '/humidity.xlsx' would give 'humidity',
  // by which `workbook` finds the bytes.
  const bytes = workbook(/([^/]+)\.xlsx$/.exec(file.signedURL)![1]!)!
  const before = defaultRanges()
  const awsResponse = { Location: keep({ name: 'a', type: '', bytes }) }
  const uploadInfo = { ...scope, uploadedOn: new Date(), uploadedBy: '', fileName: 'a.xlsx' }
  void optimumRangeFiles.queueOptimumRangeExcelForParsing.call(staff, {
    ...scope,
    awsResponse,
    passedDate: new Date(),
    uploadInfo,
  })
  vi.setSystemTime(Date.now() + 31_000)
  // Equal ranges alone would prove little, since nothing may have been read. The new address shows
  // that the file sent is now the one in force.
  expect(fileInForce(file._id)!.signedURL).toBe(awsResponse.Location)
  expect(defaultRanges()).toEqual(before)
})
