/*
 * Takes a planner spreadsheet from upload to deletion attempt under a clock the test moves by
 * hand, and checks that a spreadsheet survives writing and reading. One caller may send files and
 * the other may only look, so each right is tested by swapping the caller. Both tests share the
 * same rows.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { as } from '../../testing'
import { readSpreadsheet, writeSpreadsheet } from '../../uploads/spreadsheet'
import { keep } from '../../uploads/store'
import { propertySets } from '../../world'
import { plannerFiles as planners } from './planner'

const staff = as('9000000032')
const viewer = as('9000000036')
const [set] = propertySets.find(({ stages }) => !stages)
const names = { seasonName: '', climaticZoneName: '', ageName: '' }
const pageInfo = { ...set!, ...names, cropPropertyId: set!._id }
/**
 * The blank cell would show whether later cells slip to the left, and the angle brackets,
 * ampersand and quotes whether text is escaped in the file's XML.
 */
const rows = [
  ['DAY', 'TIP', 'ACTIVITY_NAME'],
  ['3', '', 'Tie <up> & "prune"'],
]

afterEach(() => void vi.useRealTimers())

test('a planner is read in half a minute, one at a time, from the own store, for who may send it', async () => {
  // Only Date is faked; timers and promises run on as usual, so the awaits still settle.
  vi.useFakeTimers({ toFake: ['Date'] })
  const Location = keep({ name: 'a.xlsx', type: '', bytes: writeSpreadsheet(rows) })
  const queue = (who = staff, address = Location) =>
    planners.queueCropPlannerForParsing.call(who, {
      awsResponse: { Location: address },
      plannerInfo: { ...pageInfo, uploadedOn: new Date(0), uploadedBy: 'somebody', fileName: 'a.xlsx' },
    })
  const versions = async () => await planners.getParsedCropPlannersForVariety.call(viewer, pageInfo)

  // Both refused calls come first and must leave nothing running, or the valid one after them
  // would fail with "Another file".
  expect(() => queue(viewer)).toThrow('not allowed')
  expect(() => queue(staff, 'https://elsewhere.example/a.xlsx')).toThrow()
  queue()
  expect(() => queue()).toThrow('Another file')
  expect(planners.checkCropPlannerParserInProgress.call(viewer, pageInfo)).toMatchObject({
    plannerInfo: { fileName: 'a.xlsx', uploadedBy: 'user-9000000032' },
  })
  expect(await versions()).toEqual([])

  // One second past the half minute, so the next listing finds the planner read.
  vi.setSystemTime(Date.now() + 31_000)
  const [version] = await versions()
  expect(planners.getCropPlannerDetailsById.call(viewer, version!._id, 'en')).toMatchObject({
    planner: [{ DAY: '3', ACTIVITY_NAME: 'Tie <up> & "prune"' }],
  })
  expect(() => planners.deleteCropPlannerById.call(viewer, version!._id)).toThrow('not allowed')
  expect(planners.checkCropPlannerParserInProgress.call(viewer, pageInfo)).toBeUndefined()
})

test('a spreadsheet that is written reads the same', () => {
  expect(readSpreadsheet(writeSpreadsheet(rows))).toEqual(rows)
})
