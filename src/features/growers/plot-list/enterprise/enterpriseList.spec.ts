/*
 * Runs useEnterpriseList against a backend that is one mocked function, so each test decides what
 * is answered, refused or left pending. The answers table is filled anew before each test, and a
 * test changes its entries before the step that asks for them. The list runs in an effect scope
 * that stands for the page, and stopping it means that the user has left. Most cases turn on
 * order: a star changes at once, while its save, the farm's plots or the readings are still on
 * their way.
 */
import { flushPromises } from '@vue/test-utils'
import { effectScope } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import type { PlotRecord } from '@/backend'
import { lostSaves } from '@/notices'
import { FAVOURITES, useEnterpriseList } from './useEnterpriseList'

const { call } = vi.hoisted(() => ({ call: vi.fn() }))
vi.mock('@/backend', async () => ({ call, ...(await vi.importActual('@/backend/switchTo')) }))
vi.mock('@/session', () => ({
  customer: { value: { type: 'PAID' } },
  hasAccess: () => true,
  hasEntitlement: () => false,
}))

const favourite = (_id: string): PlotRecord => ({ _id, name: _id, farmId: 'north', isFavourited: true })
let answers: Record<string, unknown>

beforeEach(() => {
  answers = {
    getFarmsForEnterPrise: [{ _id: 'north', name: 'North' }],
    getAllFavouritePlots: ['a', 'b', 'c'].map(favourite),
    getPlotsForFarmEnterPrise: ['a', 'b', 'c', 'd'].map(favourite),
    atLeastOneOfCustomerPlotsHasDeviceAttached: true,
    getActionableNotificationByPlotIds: { filteredNotifications: {} },
  }
  // An Error in the table is thrown, a promise is awaited, and a method without an entry answers
  // with an empty list.
  call.mockImplementation(async (method: string) => {
    if (answers[method] instanceof Error) throw answers[method]
    return answers[method] ?? []
  })
})

/**
 * The flush lets farms and favourites answer, so the first choice has fallen before a test goes
 * on.
 */
async function open() {
  const page = effectScope()
  const list = page.run(useEnterpriseList)!
  await flushPromises()
  return { list, plots: () => list.shown.value?.data.value ?? [], leave: () => page.stop() }
}

test('a refused change leaves the favourites as they were', async () => {
  answers.toggleFavourite = new Error('busy')
  const { list, plots } = await open()
  expect(list.selection.value).toBe(FAVOURITES)
  // No await yet: the star goes out before the backend answers. The refusal then puts b back at
  // its old place, 1, between a and c.
  const change = list.toggleFavourite(plots()[1]!)
  expect(plots().map(({ _id }) => _id)).toEqual(['a', 'c'])
  await change
  expect(plots().map(({ _id, isFavourited }) => [_id, isFavourited])).toEqual([
    ['a', true],
    ['b', true],
    ['c', true],
  ])
})

test('a star that is tapped while the readings of its farm are on their way stays on', async () => {
  const farm = (isFavourited: boolean) => [{ ...favourite('a'), isFavourited, sensorId: 's', sensorNodes: ['1'] }]
  answers.getAllFavouritePlots = []
  answers.getPlotsForFarmEnterPrise = farm(false)
  let giveReadings = () => {}
  answers.getSensorDataBySensorIds = new Promise((resolve) => (giveReadings = () => resolve({})))
  const { list, plots } = await open()
  await vi.waitFor(() => expect(plots()).toHaveLength(1))
  call.mockImplementation(async (method: string) => {
    // The answer is taken before the wait, so a farm list that is asked for too early still brings
    // the star switched off.
    const answer = answers[method]
    await flushPromises()
    if (method === 'toggleFavourite') answers.getPlotsForFarmEnterPrise = farm(true)
    return answer ?? []
  })
  const change = list.toggleFavourite(plots()[0]!)
  const isOn = () => plots().map(({ isFavourited }) => isFavourited)
  expect(isOn()).toEqual([true])
  await change
  giveReadings()
  await vi.waitFor(() => expect(plots()[0]).not.toHaveProperty('isUnread', true))
  expect(isOn()).toEqual([true])
})

test('farms wait for their own stars, not for those of others', async () => {
  answers.toggleFavourite = new Promise(() => {})
  answers.getAllFavouritePlots = []
  const { list } = await open()
  // Opening has already asked for the plots of north; only the later calls count here.
  call.mockClear()
  void list.toggleFavourite({ _id: 's', name: 's', farmId: 'south' })
  for (const farm of ['south', 'west']) list.slot(farm)
  await flushPromises()
  const asked = call.mock.calls.filter(([method]) => method === 'getPlotsForFarmEnterPrise')
  expect(asked).toEqual([['getPlotsForFarmEnterPrise', 'west']])
})

test('who has left the plots is told that a favourite was refused', async () => {
  answers.toggleFavourite = new Error('busy')
  const { list, plots, leave } = await open()
  const change = list.toggleFavourite(plots()[1]!)
  // The page closes before the refusal arrives, so the failure is kept in lostSaves instead of
  // being shown.
  leave()
  await change
  expect(lostSaves.size).toBe(1)
})

test('cards do not say that there is nothing to do while nobody knows', async () => {
  answers.atLeastOneOfCustomerPlotsHasDeviceAttached = new Error('busy')
  const { list, plots } = await open()
  expect(list.extrasOf(plots()[0]!).adviceState).toBe('failed')
  // A failed question about devices is forgotten, so the next loadExtras asks it again.
  answers.atLeastOneOfCustomerPlotsHasDeviceAttached = true
  await list.loadExtras(plots())
  expect(list.extrasOf(plots()[0]!).adviceState).toBeUndefined()
})

test('favourites that never come leave the way to the first farm free', async () => {
  // Promises stay real; only the timers that decide when favourites count as slow are moved by
  // hand.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  answers.getAllFavouritePlots = new Promise(() => {})
  const list = effectScope().run(useEnterpriseList)!
  await vi.advanceTimersByTimeAsync(15_000)
  expect(list.selection.value).toBe('north')
  vi.useRealTimers()
})
