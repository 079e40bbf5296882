/*
 * Checks how the items of a plot become the few lines on its card, once for each crop framework.
 * Session and backend are mocked, while the texts run for real on a tiny table. Lines are compared
 * after `fill` has put the params in, so a test sees the words a grower would read.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fill, replacePlannerTexts, setTable, updateCropV2Localization } from '@/texts'
import type { ActionableItem } from '../backend'
import { dynamicLabel, dynamicLabelV2, type AdviceLine } from './adviceLines'

/**
 * Mock factories run before the module's own code, so the ref they hand out must be hoisted too,
 * and Vue is imported inside.
 */
const customer = await vi.hoisted(async () => {
  const { ref } = await import('vue')
  return ref({ internationalization: {} as object })
})
vi.mock('@/session', () => ({ customer, hasEntitlement: () => false }))
vi.mock('@/backend', () => ({ settings: { conversions: { rainfall: { MM_TO_INCHES: 0.0393701 } } } }))

setTable('en', {
  rain: '__value__ __measurementUnit__ at __time__',
  chance: 'Up to __totalRain__, then __totalRain__',
  planner_MILDEW: 'Mildew',
  page_dashboard_rainFall_mm: 'mm',
  page_dashboard_rainFall_inches: 'inches',
})
replacePlannerTexts({ PRUNE: 'Prune', WEED: 'Weed' })
updateCropV2Localization([{ _id: 'en', lang: { PRUNE: 'Prune', WEED: 'Weed' } }])

// The ref is shared by all tests, and the rain test switches it to inches.
beforeEach(() => (customer.value.internationalization = {}))

const words = (lines: AdviceLine[]) => lines.map(({ text, params }) => fill(text, params))
const say = (message: string): ActionableItem => ({ type: 'MESSAGE', message })
const tasks = ['PRUNE', 'WEED'].map((ACTIVITY_NAME) => ({ ACTIVITY_TYPE: 'STATIC', ACTIVITY_NAME }))

test('messages come first, then risks, then what the calendar plans', () => {
  const risk = { ACTIVITY_TYPE: 'DISEASE_PREDICTION', identifier: 'MILDEW', isDynamicActivity: true }
  // The risk stands between the two tasks, so only sorting can put it ahead of "Prune". "Weed"
  // would be the fourth line and is cut.
  const planner = { type: 'PLANNER_ACTIVITIES', plannerData: [tasks[0]!, risk, tasks[1]!] }
  expect(words(dynamicLabel([planner, say('Hello')]))).toEqual(['Hello', 'Mildew', 'Prune'])
  expect(words(dynamicLabel([...'abcde'].map(say)))).toEqual(['a', 'b', 'c'])
  expect(dynamicLabel()).toEqual([])
})

test('the second framework keeps the order of the items and drops empty lines', () => {
  const pest = { ACTIVITY_TYPE: 'PEST_PREDICTION_V2', isDynamicActivity: true, data: { pestName: { en: 'Thrips' } } }
  const planner = { type: 'PLANNER_ACTIVITIES', plannerData: [pest, ...tasks] }
  // Without plannerData there is no text key, so this item would become an empty line if it were
  // not dropped.
  const bare = { type: 'IRRIGATION', plannerData: [] }
  expect(words(dynamicLabelV2([planner, bare, say(''), say('Hello')]))).toEqual(['Thrips', 'Hello', 'Prune'])
})

test('rain is told in the unit of the customer, however often it is drawn', () => {
  // A time of 0 counts as empty, which is why the first framework's line ends after "at ".
  const messageOptions = { value: 25.4, time: 0 }
  const rain = [{ type: 'RAINFALL', message: 'rain', messageOptions }]
  const rainV2 = [{ type: 'RAINFALL', plannerData: [{ message: 'rain', totalRain: 25.4, time: '6 AM' }] }]
  expect(words(dynamicLabel(rain))).toEqual(['25.4 mm at '])
  customer.value.internationalization = { rainfallMeasurementUnit: 'INCHES' }
  // Converting the options in place would pass the first drawing and fail the second: 25.4 mm
  // gives 1.00, and converting that again gives 0.04.
  for (let drawn = 0; drawn < 2; drawn++) {
    expect(words(dynamicLabel(rain))).toEqual(['1.00 inches at '])
    expect(words(dynamicLabelV2(rainV2))).toEqual(['1.00 inches at 6 AM'])
  }
})

test.each([
  [50, '50+'],
  [49.9, '49.9'],
])('%s mm that may come are written as %s', (totalRain, text) => {
  const options = { message: 'chance', messageOptions: { totalRain } }
  const first = dynamicLabel([{ type: 'CHANCE_OF_RAINFALL', ...options }])
  // The first framework fills a repeated placeholder once and leaves the second as it stands; the
  // second framework fills both.
  expect(words(first)).toEqual([`Up to ${text}, then __totalRain__`])
  const second = dynamicLabelV2([{ type: 'CHANCE_OF_RAINFALL', plannerData: [{ rainfallChanceData: options }] }])
  expect(words(second)).toEqual([`Up to ${text}, then ${text}`])
})
