/*
 * Checks what the cards are told when answers come late, twice, or not at all. Most tests drive
 * useExtras directly inside an effect scope; the last two go through usePlots, which loads the
 * plots as well. The backend is one mocked function that reads from the answers table, so swapping
 * an entry between two loads gives the second load another answer. A promise whose resolver is
 * kept outside lets a test choose the moment, and so the order, in which answers arrive.
 */
import { flushPromises } from '@vue/test-utils'
import { effectScope } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import type { PlotRecord } from '@/backend'
import { showError } from '@/notices'
import { useExtras } from './extras'
import { usePlots } from './usePlots'
import { useSetUpSheets } from './useSetUpSheets'

/**
 * Mock factories run before the imports of this file, so the function they hand out has to be
 * created by then too.
 */
const { call } = vi.hoisted(() => ({ call: vi.fn() }))
vi.mock('@/backend', () => ({ call }))
vi.mock('@/notices', async (original) => ({ ...(await original<object>()), showError: vi.fn() }))
vi.mock('@/session', () => ({
  customer: { value: { type: 'DEMO' } },
  hasEntitlement: (name: string) => name === 'ENABLE_CROP_PLANNER',
}))

/**
 * Without gdd a plot is asked about its season start; with gdd, as in the next one, about its
 * growth stages. Both share season s and so the same count.
 */
const undated: PlotRecord = { _id: 'p', name: 'p', activeCropId: 'c', seasonId: 's', crop: { cropIdentifier: 'X' } }
const growing: PlotRecord = { ...undated, _id: 'q', activeCropId: 'd', gdd: { baseTemperature: 10, optimalGDD: 14 } }
let answers: Record<string, unknown>

beforeEach(() => {
  // Clears the recorded calls, since tests count how often showError was called and look up the
  // first call of a method.
  vi.clearAllMocks()
  answers = {
    getDashboardPlannerActivitiesCounts: { s: 1 },
    getPlotCropStageMap: { q: ['Leaves', 'Flowers'] },
    getActionableNotificationByPlotIds: { filteredNotifications: { p: [{ type: 'first' }], q: [] } },
    plotSelectTransplantation: ['c'],
  }
  call.mockImplementation(async (method: string) => {
    if (answers[method] instanceof Error) throw answers[method]
    return answers[method]
  })
})

const argumentOf = (method: string) => call.mock.calls.find(([name]) => name === method)?.[1]

test('later answers raise counts, but neither replace advice nor ask again for what was entered', async () => {
  const data = effectScope().run(useExtras)!
  await data.loadExtras([undated, growing])
  // loadExtras waits for the advice alone; counts, stages and season starts need the flush.
  await flushPromises()
  expect(argumentOf('plotSelectTransplantation')).toEqual(['c'])
  expect(argumentOf('getPlotCropStageMap')).toMatchObject([{ plotId: 'q' }])
  expect(data.extrasOf(undated)).toMatchObject({ needsSeasonStart: true })
  expect(data.extrasOf(growing)).toMatchObject({ stageNames: ['Leaves', 'Flowers'], advice: undefined })

  // The entered false has to outlast the next answer, which still names crop c. Only an undefined
  // value is filled from the backend.
  data.add([undated], () => ({ needsSeasonStart: false }))
  answers.getDashboardPlannerActivitiesCounts = { s: 4 }
  answers.getActionableNotificationByPlotIds = { filteredNotifications: { p: [{ type: 'second' }] } }
  await data.loadExtras([undated])
  await flushPromises()
  expect(data.extrasOf(undated)).toMatchObject({
    needsSeasonStart: false,
    newActivities: 4,
    advice: [{ type: 'first' }],
  })
})

// Two requests overlap. The second is made for p alone, because p has changed, so its advice
// replaces what the first brought. Its answer also holds an item for q, but only plots that were
// asked for are stored, and q keeps the first.
test('what was entered for a plot brings new advice, also while the first is still on its way', async () => {
  let first = (_: unknown) => {}
  answers.getActionableNotificationByPlotIds = new Promise((resolve) => (first = resolve))
  const data = effectScope().run(useExtras)!
  void data.loadAdvice([undated, growing])
  const sheets = useSetUpSheets(data)
  sheets.openTransplantationBottomSheetFor('PRUNING', undated)
  sheets.openTransplantationBottomSheetFor('PRUNING', growing)

  let second = (_: unknown) => {}
  answers.getActionableNotificationByPlotIds = new Promise((resolve) => (second = resolve))
  sheets.transplantationAdditionSuccess('p')
  first({ filteredNotifications: { p: [{ type: 'first' }], q: [{ type: 'first' }] } })
  await flushPromises()
  second({ filteredNotifications: { p: [{ type: 'second' }], q: [{ type: 'second' }] } })
  await flushPromises()
  expect([undated, growing].map((plot) => data.extrasOf(plot).advice)).toEqual([
    [{ type: 'second' }],
    [{ type: 'first' }],
  ])
})

test('advice that failed is no all-clear, and tells nobody who has left the page', async () => {
  answers.getActionableNotificationByPlotIds = new Error('busy')
  const scope = effectScope()
  const data = scope.run(useExtras)!
  await data.loadExtras([undated])
  expect(data.extrasOf(undated).adviceState).toBe('failed')
  expect(showError).toHaveBeenCalledTimes(1)

  // The request starts while the page is open and fails after it has closed, so the count of shown
  // errors stays at 1.
  const late = data.loadAdvice([undated])
  scope.stop()
  await late
  expect(showError).toHaveBeenCalledTimes(1)
})

test('advice that never comes is told in words, and fills the card when it comes after all', async () => {
  vi.useFakeTimers()
  let answer = (_: unknown) => {}
  answers.getActionableNotificationByPlotIds = new Promise((resolve) => (answer = resolve))
  const data = effectScope().run(useExtras)!
  const loading = data.loadAdvice([undated])
  // The state is set before loadAdvice first waits, so it can be read without a flush.
  expect(data.extrasOf(undated).adviceState).toBe('loading')
  vi.advanceTimersByTime(15_000)
  expect(data.extrasOf(undated).adviceState).toBe('failed')
  // Running out of time changes only the state. The request is still awaited, and its answer
  // clears the failure.
  answer({ filteredNotifications: { p: [{ type: 'late' }] } })
  await loading
  expect(data.extrasOf(undated)).toMatchObject({ adviceState: undefined, advice: [{ type: 'late' }] })
  vi.useRealTimers()
})

test('a plot without a device keeps its card when nobody can say whether its season is planned', async () => {
  answers.getAllFarm = [{ name: 'A', plots: [undated] }]
  answers.checkIfPlannerExists = new Error('busy')
  const list = effectScope().run(() => usePlots())!
  await flushPromises()
  expect(list.ownPlots.value).toMatchObject([{ _id: 'p' }])
  // Not knowing counts as advised, with the failure shown. Only the empty answer below takes the
  // advice away.
  expect([list.isAdvised(undated), list.extrasOf(undated).adviceState]).toEqual([true, 'failed'])

  answers.checkIfPlannerExists = []
  await list.retryAdvice()
  expect([list.isAdvised(undated), list.extrasOf(undated).adviceState]).toEqual([false, undefined])
})

test('plots show without what their devices say, until it comes; those of others wait for none of it', async () => {
  vi.useFakeTimers()
  const device = { sensorId: 's', sensorNodes: ['1'] }
  answers.getAllFarm = [{ name: 'A', plots: [{ ...undated, ...device }] }]
  // Without sensor nodes the shared plot has no readings to wait for, so it shows while those of
  // the own plot are pending.
  answers.getSharedPlotsForUser = [{ ...growing, sensorNodes: [] }]
  let read = (_: unknown) => {}
  answers.getSensorDataBySensorIds = new Promise((resolve) => (read = resolve))
  const list = effectScope().run(() => usePlots())!
  await vi.advanceTimersByTimeAsync(600)
  expect(list.ownPlots.value).toMatchObject([{ _id: 'p', isUnread: true }])
  expect(list.sharedPlots.value).toMatchObject([{ _id: 'q' }])

  read({ s: { deviceType: 'GSM_NODE4' } })
  await vi.advanceTimersByTimeAsync(600)
  expect(list.ownPlots.value[0]).toMatchObject({ sensorData: { deviceType: 'GSM_NODE4' } })
  // The mark has to be gone altogether, not merely set to false.
  expect(list.ownPlots.value[0]).not.toHaveProperty('isUnread')
  vi.useRealTimers()
})
