/*
 * Runs the framework handlers against the demo world, with callers of different rights and with
 * workbooks written on the spot. Most changes here only start a job, so a test calls a method,
 * moves the fake clock on, and then looks at the world. What counts is mostly seen from the
 * growers' side, through the stages, planner and degree days of a planted crop, and not only in
 * the stored set.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ParseJob } from '../../../src/features/staff/second-framework/backend'
import { as, restoreWorld } from '../../testing'
import { keep } from '../../uploads/store'
import { workbook } from '../../made/workbook'
import { readSpreadsheet, writeSpreadsheet } from '../../uploads/spreadsheet'
import {
  audits,
  configurationFor,
  configurationsOf,
  cropOfConfiguration,
  frameworkPlanners,
  modelsInStage,
  plannerOf,
  plantCrop,
  plots,
  stagePestsOf,
  stagesOf,
} from '../../world'
import { layouts, readLayout } from '../../uploads/layouts'
import { cropV2 } from '../farm-setup/cropV2'
import { frameworkCopies as copies } from './copies'
import { frameworkParses as parses } from './parses'
import { frameworkPests as pests } from './pests'
import { frameworkPlannerFiles as planners } from './planners'
import { frameworkSets as sets } from './sets'

restoreWorld()

const editor = as('9000000032')
const colleague = as('9000000099')
const viewer = as('9000000036')
const grower = as('9000000001')
const { _id: propertyId, stages } = configurationFor('GRAPE_SONAKA', 'Forward pruning')!
const growing = (id: string) => ({ crop: cropOfConfiguration(id)!, plotId: '', customer: '' })
const grown = growing(propertyId)
const { cropIdentifier, varietyIdentifier } = grown.crop

// Jobs take effect as time passes, so the clock has to be fake before a test starts its first one.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())
/**
 * Long enough for the copies, readings and workbook locks in these tests to run out.
 */
const later = () => vi.advanceTimersByTime(40_000)

/**
 * Puts the rows into the upload store as a real spreadsheet and gives the answer of an upload,
 * which the parse methods take as awsResponse.
 */
const store = (rows: string[][]) => ({
  Location: keep({ name: 'a.xlsx', type: '', bytes: writeSpreadsheet(rows) }),
})
const info = { uploadedOn: new Date(), uploadedBy: 'user-9000000001', fileName: 'a.xlsx', propertyId }
/**
 * The parserId key is left out altogether when none is given, as in the first request that asks
 * for the lock.
 */
const stagesJob = (awsResponse: ParseJob['awsResponse'], parserId?: string): ParseJob => ({
  type: 'CROP_V2_GDD_CONFIGURATION',
  awsResponse,
  actionItem: { action: 'GROWTH_STAGES_UPDATE', passedDate: new Date(), ...(parserId && { parserId }) },
  uploadInfo: info,
})

test('who may look changes nothing, and growers see nothing', () => {
  const edit = { propertyId, stageCode: 'FLOWERING', pestList: [], cropIdentifier }
  // This copy has no targets and would be refused for an editor too, which is why the loop below
  // matches the message and doesn't settle for any error.
  const copy = { copyFrom: propertyId, copyToArray: [], copyPlanner: true, cropIdentifier: '', datetime: new Date() }
  for (const who of [viewer, grower])
    for (const change of [
      () => sets.resetGrowthStages.call(who, propertyId),
      () => sets.updateMainPropertiesForVariety.call(who, { propertyId, data: {} }),
      () => parses.setCropV2ParserInProgress.call(who, stagesJob(store([]))),
      () => copies.copyV2VarietyProperties.call(who, copy),
      () => pests.setPestToStage.call(who, edit),
      () => pests.deleteStagePestData.call(who, edit),
    ])
      expect(change).toThrow('not allowed')
  expect(sets.getCropV2Variety.call(viewer, propertyId)).toHaveProperty('configData')
  expect(() => sets.getCropV2Variety.call(grower, propertyId)).toThrow()
  // Searching the whole answer as text finds a signedURL at whatever depth it sits.
  const seen = (who: typeof grower) =>
    JSON.stringify(cropV2.getCropV2VarietyConfiguration.call(who, { varietyIdentifier }))
  expect([seen(viewer).includes('signedURL'), seen(grower).includes('signedURL')]).toEqual([true, false])
})

test('a workbook is read for who has locked the others out, and its stages reach the growers', () => {
  const file = store([
    ['STAGE_NAME', 'START_GDD', 'END_GDD'],
    ['Pea Size', '0', '400'],
    ['Last leaves', '401', '900'],
  ])
  // An address that keep did not give out is refused. The file is read before the job starts, so
  // this failure leaves no lock in the way of the next call.
  expect(() => parses.setCropV2ParserInProgress.call(editor, stagesJob({ Location: 'https://else.where/a' }))).toThrow()
  const lock = parses.setCropV2ParserInProgress.call(editor, stagesJob(file)) as string
  expect(parses.checkCropV2ParserInProgress.call(viewer, ['GROWTH_STAGES_UPDATE'])).toMatchObject({
    propertyId,
    uploadInfo: { uploadedByName: 'Prakash Rao' },
  })
  // Neither asking for the place again nor guessing a parserId gets a colleague past the lock.
  // Only the value handed to the editor does.
  expect(() => parses.setCropV2ParserInProgress.call(colleague, stagesJob(file))).toThrow()
  expect(() => parses.queueCropV2ForParsing.call(colleague, stagesJob(file, 'guessed'))).toThrow()
  void parses.queueCropV2ForParsing.call(editor, stagesJob(file, lock))
  later()
  expect(stagesOf(grown).map(({ stageName }) => stageName)).toEqual(['Pea Size', 'Last leaves'])

  // Nobody stays locked out by a lock that leads to nothing.
  void parses.setCropV2ParserInProgress.call(editor, stagesJob(file))
  later()
  expect(parses.checkCropV2ParserInProgress.call(viewer, ['GROWTH_STAGES_UPDATE'])).toBeUndefined()
})

test('what is copied replaces what was there, its planner only if wanted', () => {
  // Another variety of the same crop, since copies across crops are refused.
  const target = configurationFor('GRAPE_THOMPSON_SEEDLESS', 'Forward pruning')!._id
  const planted = growing(target)
  const edit = { propertyId, stageCode: stages![0]!.stageCode!, pestList: ['GRAPE_INSECTS_THRIPS'], cropIdentifier }
  // With a list set at the source first, the comparison after the copy has at least one pest to
  // carry over.
  void pests.setPestToStage.call(editor, edit)
  expect(audits.all().at(-1)?.details.type).toMatch('PEST')

  const copy = (copyPlanner: boolean) => {
    const request = { copyFrom: propertyId, copyToArray: [target], copyPlanner, cropIdentifier, datetime: new Date() }
    void copies.copyV2VarietyProperties.call(editor, request)
    // The clock has not moved yet, so the job still runs and even a set that is only a target
    // refuses changes.
    expect(() => sets.resetGrowthStages.call(colleague, target)).toThrow('being copied')
    later()
  }
  copy(false)
  expect(stagePestsOf(target)).toEqual(stagePestsOf(propertyId))
  expect(stagesOf(planted)).toEqual(stagesOf(grown))
  expect(plannerOf(planted).some(({ ACTIVITY_NAME }) => ACTIVITY_NAME === 'PLAN_NEW')).toBe(false)

  const awsResponse = store([
    ['PERCENTAGE_DAY', 'ACTIVITY_NAME'],
    ['50', 'PLAN_NEW'],
  ])
  const { configData: properties } = sets.getCropV2Variety.call(editor, propertyId) as { configData: never }
  const job = { type: 'CROP_V2_PLANNER_UPLOAD', awsResponse, properties, propertyId: grown.crop.propertyId } as const
  void planners.setCropV2PlannerParserInProgress.call(editor, { ...job, uploadInfo: info })
  // The editor's own lock does not stand in the way here, because takePlanner compares it with the
  // id of the caller.
  void planners.queueCropV2PlannerForParsing.call(editor, { ...job, uploadInfo: info })
  later()
  copy(true)
  // The workbook gives a day as a percentage, and growers get it in degree days of the whole
  // season. If the last stage ended at 900, the 50 percent would become 450.
  const halfway = Math.round(stagesOf(grown).at(-1)!.stageEndGDD / 2)
  expect(plannerOf(planted)).toEqual([{ ACTIVITY_NAME: 'PLAN_NEW', GDD_DAY: halfway }])
})

test('a workbook with the page’s own columns is read, and one with others changes nothing', () => {
  // Takes the lock and then queues the same stored file with it. A wrong workbook throws in the
  // first of the two calls, before a lock exists, so the next one sent is not refused as a second
  // reading.
  const send = (rows: string[][]) => {
    const job = stagesJob(store(rows))
    const parserId = parses.setCropV2ParserInProgress.call(editor, job) as string
    void parses.queueCropV2ForParsing.call(editor, stagesJob(job.awsResponse, parserId))
    later()
  }
  const names = () => stagesOf(grown).map(({ stageName }) => stageName)
  const watched = () => modelsInStage(grown, 'Pea Size').map(({ identifier }) => identifier)
  // The stored stages are named by keys such as PEA_SIZE, while growers see the readable Pea Size.
  const stageCode = stages!.find(({ stageName }) => stageName === 'PEA_SIZE')!.stageCode!
  const edit = { propertyId, stageCode, pestList: ['GRAPE_INSECTS_THRIPS'], cropIdentifier }
  void pests.setPestToStage.call(editor, edit)
  send([
    ['Name', 'Start GDD', 'End GDD'],
    ['Pea Size', '0', '400'],
    ['Last leaves', '401', '900'],
  ])
  expect(names()).toEqual(['Pea Size', 'Last leaves'])
  // The workbook has no column for codes. The stage keeps its former code because its name
  // matches, and the pest list stored under that code still applies.
  expect(watched()).toEqual(['PEST_GRAPE_THRIPS'])
  for (const [wrong, why] of [
    [[['Stage'], ['Pea Size']], 'lacks columns: STAGE_NAME, START_GDD, END_GDD'],
    [
      [
        ['Name', 'Start GDD', 'End GDD'],
        ['Pea Size', 'soon', '400'],
      ],
      'Line 2',
    ],
    [
      [
        ['Name', 'Start GDD', 'End GDD'],
        ['A', '0', '400'],
        ['B', '300', '500'],
      ],
      'degree days of B',
    ],
  ] as const)
    expect(() => send(wrong.map((line) => [...line]))).toThrow(why)
  // The refused workbooks threw before a job was started, so the stages of the last good one are
  // still there.
  expect(names()).toEqual(['Pea Size', 'Last leaves'])

  void pests.deleteStagePestData.call(editor, edit)
  expect(watched()).toEqual([])
})

test('a new crop is called and grows as its workbook says', () => {
  const subject = { cropIdentifier: 'KIRVO_CROP_PITAYA', varietyIdentifier: 'PITAYA_LISA' }
  const awsResponse = store([
    ['Crop Name', 'Variety Name', 'Base Temperature', 'Total GDD'],
    ['Dragon Fruit', 'American Beauty', '15', '3100'],
  ])
  const actionItem = { action: 'ADD_NEW_CROP' as const, passedDate: new Date() }
  const type = 'CROP_V2_VARIETY_CONFIGURATION'
  const job: ParseJob = { ...subject, type, awsResponse, actionItem, uploadInfo: { ...info, ...subject } }
  // Queueing without a lock is allowed as long as nothing runs in the place for crops.
  void parses.queueCropV2ForParsing.call(editor, job)
  later()
  const { _id } = configurationsOf('PITAYA_LISA')[0]!
  const crop = cropOfConfiguration(_id)!
  expect(crop).toMatchObject({ cropName: 'Dragon Fruit', varietyName: 'American Beauty' })
  // The plot is planted before the properties change, to show that later changes reach crops
  // already in the ground.
  plantCrop('plot-v2-empty', { crop, date: new Date(), transplantedOn: new Date() })
  const warmth = () => plots.get('plot-v2-empty')!.gdd
  expect(warmth()).toEqual({ baseTemperature: 15, optimalGDD: 3100 })
  // The total is text on purpose: it is accepted as an amount, and the plot still ends up with the
  // number 2900.
  const data = { baseTemperature: 13, totalGDD: '2900' }
  void sets.updateMainPropertiesForVariety.call(editor, { propertyId: _id, data })
  expect(warmth()).toEqual({ baseTemperature: 13, optimalGDD: 2900 })

  // Another file changes what it is about, and adds what is new.
  const edit = { ...job, season: true, actionItem: { ...actionItem, action: 'EDIT_CROP' as const } }
  // The row without a season is about the set that exists, whose base temperature goes from 13 to
  // 14. Kharif has no set yet and gets one with 16. There is no column for the total, so 2900
  // stays.
  const lines = [
    ['Season', 'Base Temperature'],
    ['', '14'],
    ['Kharif', '16'],
  ]
  void parses.queueCropV2ForParsing.call(editor, { ...edit, awsResponse: store(lines) })
  later()
  expect(warmth()).toEqual({ baseTemperature: 14, optimalGDD: 2900 })
  expect(configurationsOf('PITAYA_LISA').map(({ season, mainProperties }) => [season, mainProperties])).toMatchObject([
    [undefined, { baseTemperature: 14 }],
    ['KHARIF', { baseTemperature: 16 }],
  ])
})

test('what was there before can be downloaded, and sent back as it is', () => {
  const addresses = [stages![0]!.uploadDetails!.signedURL!, frameworkPlanners.all()[0]!.file.signedURL]
  // The index pairs each address with its layout, so both lists must keep the same order.
  for (const [at, layout] of [layouts.stages, layouts.frameworkPlanner].entries()) {
    // The last part of the address without its ending is the name under which workbook makes the
    // file. Reading it with the layout used for uploads shows that a download can be sent back.
    const name = /([^/]+)\.xlsx$/.exec(addresses[at]!)![1]!
    expect(readLayout(readSpreadsheet(workbook(name)!), layout)).toBeInstanceOf(Array)
  }
})

test('a planner that is sent back as it was leaves the growers their work', () => {
  const work = () => plannerOf(grown).map(({ ACTIVITY_NAME }) => ACTIVITY_NAME)
  const before = work()
  // These are the bytes of the made planner for this variety, sent unchanged, so the activities
  // must come out the same and in the same order.
  const bytes = workbook(`planner-${varietyIdentifier!.toLowerCase()}`)!
  const awsResponse = { Location: keep({ name: 'a.xlsx', type: '', bytes }) }
  const job = {
    type: 'CROP_V2_PLANNER_UPLOAD',
    awsResponse,
    properties: {} as never,
    propertyId: grown.crop.propertyId,
  }
  void planners.queueCropV2PlannerForParsing.call(editor, { ...job, uploadInfo: info } as never)
  later()
  expect(work()).toEqual(before)
})
