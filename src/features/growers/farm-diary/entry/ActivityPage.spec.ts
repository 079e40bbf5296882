// @vitest-environment happy-dom
import type { VueWrapper } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import type { ActivityRecord, StoredActivity } from '@/backend'
import { hasUnsaved, openQuestion } from '@/notices'
import { answer, callsOf, later, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import ActivityPage from './ActivityPage.vue'

// No picker can open in a test, so a small file stands in for the chosen photo.
vi.mock('@/phone/photos', () => ({ pickPhoto: async () => new File(['leaf'], 'leaf.png') }))

// Runs after a failed test too, so a faked clock can't leak into the next one.
afterEach(() => void vi.useRealTimers())

/**
 * Has no harvest date, on which the test over night relies. Months count from 0, so this is 1
 * June.
 */
const entry: Partial<StoredActivity> = {
  type: 'WEEDING',
  plotIds: ['terrace'],
  costDivision: 'EQUALLY',
  activityDate: new Date(2026, 5, 1),
  fuelExpenseDetails: { totalCost: 100 },
}

test('an entry that is opened again while its correction is on its way shows it as soon as it is there', async () => {
  signedIn()
  let stored = entry
  // One promise for each of the two corrections. The answers take theirs from the copy `waiting`,
  // so `lines` keeps both and the test can release them by index.
  const lines = [later<void>(), later<void>()]
  const waiting = [...lines]
  answer({
    getActivityById: () => stored,
    async updateActivity(correction: ActivityRecord) {
      await waiting.shift()!.promise
      // Happens only after the release; until then a read still gives the old entry.
      stored = { ...stored, ...correction }
      return 'weeding'
    },
  })
  const fuel = (page: VueWrapper) => page.get<HTMLInputElement>('#fuel-cost')
  const correct = async (cost: string) => {
    const page = await show(ActivityPage, { activityId: 'weeding' })
    await fuel(page).setValue(cost)
    await page.get('form').trigger('submit')
    await settled()
    // Leaves the page while the call is still open, as somebody does who goes back at once.
    page.unmount()
  }

  await correct('150')
  await correct('170')
  const page = await show(ActivityPage, { activityId: 'weeding' })
  expect(fuel(page).element.value).toBe('100')
  lines[0]!.give()
  await settled()
  // Nothing was typed on this page yet, so it takes over the 150 by itself.
  expect(fuel(page).element.value).toBe('150')
  await fuel(page).setValue('160')
  lines[1]!.give()
  await settled()
  // Now 160 has been typed: the second correction, 170, must not overwrite it, and a text tells of
  // the change instead.
  expect([fuel(page).element.value, page.text()]).toEqual(['160', expect.stringContaining('has been changed')])
})

test('an entry without a harvest date that is corrected over night asks about no change but that of another', async () => {
  signedIn()
  // Fakes the date alone, so real timers keep running while the page settles.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 8, 22) })
  const sowing = { ...entry, type: 'SOWING', creatorName: 'Asha' } as const
  answer({ getActivityById: sowing, updateActivity: 'sowing' })
  const page = await show(ActivityPage, { activityId: 'sowing' })
  await page.get('#fuel-cost').setValue('150')
  // A draft without a stored harvest date starts with today's. One built this morning would differ
  // from last evening's in that date alone, which must not pass for somebody's change.
  vi.setSystemTime(new Date(2026, 5, 9, 7))
  const ask = async (now: Partial<StoredActivity>) => {
    answer({ getActivityById: now })
    await page.get('form').trigger('submit')
    await settled()
    return openQuestion.value?.title
  }
  // Another has put 120 where 150 is about to be saved, so the page asks first.
  expect(await ask({ ...sowing, fuelExpenseDetails: { totalCost: 120 } })).toBe('save_over_question')
  openQuestion.value!.answer('no')
  await settled()
  // The creator's name is no part of a draft, so its change raises no question. The count of 1
  // also shows that the 'no' before sent nothing.
  expect([await ask({ ...sowing, creatorName: 'Asha Rao' }), callsOf('updateActivity').length]).toEqual([undefined, 1])
})

test('a photo is an entry that nobody loses unasked', async () => {
  signedIn()
  answer({ getActivityById: { ...entry, type: 'SCOUTING' } })
  const page = await show(ActivityPage, { activityId: 'scouting' })
  expect(hasUnsaved()).toBe(false)
  await page.get('.add-more-attachments').trigger('click')
  await settled()
  expect(hasUnsaved()).toBe(true)
})

test('plots of one name say on which farm they lie; the farms are asked for only then', async () => {
  signedIn({ rights: ['ADD_FARM_EXPENSE'] })
  // Two farms, each with a plot named 'Plot 1'; the ids are the names of the farms.
  const [first, second] = ['Hill', 'River'].map((name) => ({ name, plots: [plot({ _id: name, name: 'Plot 1' })] }))
  answer({ getAllFarm: [first!, second!], getPlotsAvailableForFarms: [{ _id: 'River', name: 'Plot 1' }] })
  const open = async () => (await show(ActivityPage, { plotId: 'River', activity: 'WEEDING' })).get('.plot-selector')
  expect((await open()).text()).not.toContain('River')
  // With a single plot on offer its name is clear, and the request for the farms is spared.
  expect(callsOf('getAllFarm')).toHaveLength(0)

  answer({ getPlotsAvailableForFarms: ['Hill', 'River'].map((_id) => ({ _id, name: 'Plot 1' })) })
  const selector = await open()
  // Closed, the selector lists only the chosen plot; opened, it lists both.
  expect(selector.findAll('li').map((each) => each.text())).toEqual(['Plot 1, River'])
  await selector.get('.open').trigger('click')
  expect(selector.findAll('li').map((each) => each.text())).toEqual(['Plot 1, Hill', 'Plot 1, River'])
})
