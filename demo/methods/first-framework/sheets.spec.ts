/*
 * Follows uploads from the sender to what others then see. The first test takes one planner
 * through refusal, queueing, waiting and reading; the second checks the spreadsheet writer against
 * the reader; the third sends four kinds of sheet and looks for each in what a grower is told.
 * Time is moved by hand, as results appear only after the wait.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { as } from '../../testing'
import { readSpreadsheet, writeSpreadsheet } from '../../uploads/spreadsheet'
import { keep } from '../../uploads/store'
import { crops, irrigationAdvice, plannedTasks, plannerTexts, plots, productsFor, propertySets } from '../../world'
import { everywhere } from '../../../src/features/staff/propertyKeys'
import { irrigationFiles } from './irrigation'
import { knowledgeTexts } from './localization'
import { plannerFiles as planners } from './planner'
import { sprayFiles } from './sprays'

const staff = as('9000000032')
/**
 * May look but not send, which lets the tests tell the two rights apart.
 */
const viewer = as('9000000036')
/**
 * A set without stages serves as the page from which the planner is sent.
 */
const [set] = propertySets.find(({ stages }) => !stages)
const names = { seasonName: '', climaticZoneName: '', ageName: '' }
const pageInfo = { ...set!, ...names, cropPropertyId: set!._id }
/**
 * The empty cell and the signs that mean something in XML are there on purpose: a reader that
 * skipped blanks would shift the columns, and unescaped text would break the file.
 */
const rows = [
  ['DAY', 'TIP', 'ACTIVITY_NAME'],
  ['3', '', 'Tie <up> & "prune"'],
]

afterEach(() => void vi.useRealTimers())

test('a planner is read in half a minute, one at a time, from the own store, for who may send it', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const Location = keep({ name: 'a.xlsx', type: '', bytes: writeSpreadsheet(rows) })
  // The defaults make the allowed upload; each refusal below changes just one of the two.
  const queue = (who = staff, address = Location) =>
    planners.queueCropPlannerForParsing.call(who, {
      awsResponse: { Location: address },
      plannerInfo: { ...pageInfo, uploadedOn: new Date(0), uploadedBy: 'somebody', fileName: 'a.xlsx' },
    })
  const versions = async () => await planners.getParsedCropPlannersForVariety.call(viewer, pageInfo)

  expect(() => queue(viewer)).toThrow('not allowed')
  // A file must lie in the own store, so a foreign address is refused even to staff who may send.
  expect(() => queue(staff, 'https://elsewhere.example/a.xlsx')).toThrow()
  queue()
  // The first file is still being read, and the second has to wait for its end.
  expect(() => queue()).toThrow('Another file')
  // The client claimed 'somebody' as the sender, yet the record names the user who called.
  expect(planners.checkCropPlannerParserInProgress.call(viewer, pageInfo)).toMatchObject({
    plannerInfo: { fileName: 'a.xlsx', uploadedBy: 'user-9000000032' },
  })
  // Until the wait is over the version is not listed, although the parse can already be seen.
  expect(await versions()).toEqual([])

  vi.setSystemTime(Date.now() + 31_000)
  const [version] = await versions()
  expect(planners.getCropPlannerDetailsById.call(viewer, version!._id, 'en')).toMatchObject({
    planner: [{ DAY: '3', ACTIVITY_NAME: 'Tie <up> & "prune"' }],
  })
  expect(() => planners.deleteCropPlannerById.call(viewer, version!._id)).toThrow('not allowed')
  // Once read, the file no longer counts as in progress.
  expect(planners.checkCropPlannerParserInProgress.call(viewer, pageInfo)).toBeUndefined()
})

test('a spreadsheet that is written reads the same', () => {
  expect(readSpreadsheet(writeSpreadsheet(rows))).toEqual(rows)
})

test('what staff send reaches the growers whose crop is meant', () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const plot = plots.get('plot-thompson')!
  const cycle = crops.get(plot.activeCropId)!
  const { crop } = cycle
  // Finds the set that fits the variety, season and age of this cycle, so that the planner is sent
  // for exactly what the plot grows.
  const grown = propertySets.find(
    ({ varietyIdentifier, seasonId, ageId }) =>
      varietyIdentifier === crop.varietyIdentifier && seasonId === crop.season?.id && ageId === crop.age?.id,
  )[0]!
  const sent = (lines: string[][]) => ({ Location: keep({ name: 'a', type: '', bytes: writeSpreadsheet(lines) }) })
  const info = { uploadedOn: new Date(), uploadedBy: '', fileName: 'a.xlsx' }
  planners.queueCropPlannerForParsing.call(staff, {
    awsResponse: sent([
      ['ACTIVITY_NAME', 'GDD_DAY', 'TIP'],
      ['PLAN_OWN', '90', 'PLAN_OWN_TIP'],
    ]),
    plannerInfo: { ...pageInfo, ...grown, cropPropertyId: grown._id, ...info },
  })
  // The planner holds keys such as PLAN_OWN; this sheet supplies the words for them in each
  // language.
  knowledgeTexts.queueCropPlannerLocalizationForParsing.call(staff, {
    awsResponse: sent([
      ['KEY', 'EN', 'HI'],
      ['PLAN_OWN', 'Ring the bark', 'छाल छल्ला करें'],
    ]),
    localeInfo: info,
  })
  const model = 'GRAPE_DOWNY_MILDEW'
  const everything = { ...everywhere, cropIdentifier: crop.cropIdentifier }
  sprayFiles.queueSprayRecommendationExcelForParsing.call(staff, {
    awsResponse: sent([
      ['MODEL', 'INORGANIC'],
      [model, 'Cymoxanil'],
    ]),
    uploadInfo: { ...everything, ...info },
  })
  irrigationFiles.queueSmartIrrigationConfigurationForParsing.call(staff, {
    awsResponse: sent([
      ['SOIL', 'WATER_THRESHOLD'],
      [plot.soil!.identifier!, '1'],
    ]),
    uploadInfo: { ...everything, ...info },
  })
  // Asked before the clock moves, to show that queueing alone changes no advice.
  expect(productsFor(model, cycle).inorganicSpray).not.toBe('Cymoxanil')

  vi.setSystemTime(Date.now() + 31_000)
  // The cell '90' comes back as the number 90, and TIP moves into the details of the task.
  expect(plannedTasks(cycle)).toMatchObject([{ task: 'PLAN_OWN', gdd: 90, details: { TIP: 'PLAN_OWN_TIP' } }])
  expect(plannerTexts('hi').PLAN_OWN).toBe('छाल छल्ला करें')
  expect(productsFor(model, cycle).inorganicSpray).toBe('Cymoxanil')
  expect(irrigationAdvice(plot)).toMatchObject({ dryAt: 1, required: true })
})
