// @vitest-environment happy-dom
import type { VueWrapper } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import type { ActivityRecord, StoredActivity } from '@/backend'
import { hasUnsaved } from '@/notices'
import { answer, later, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import ActivityPage from './ActivityPage.vue'

vi.mock('@/phone/photos', () => ({ pickPhoto: async () => new File(['leaf'], 'leaf.png') }))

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
  const lines = [later<void>(), later<void>()]
  const waiting = [...lines]
  answer({
    getActivityById: () => stored,
    async updateActivity(correction: ActivityRecord) {
      await waiting.shift()!.promise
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
    page.unmount()
  }

  await correct('150')
  await correct('170')
  const page = await show(ActivityPage, { activityId: 'weeding' })
  expect(fuel(page).element.value).toBe('100')
  lines[0]!.give()
  await settled()
  expect(fuel(page).element.value).toBe('150')
  await fuel(page).setValue('160')
  lines[1]!.give()
  await settled()
  expect([fuel(page).element.value, page.text()]).toEqual(['160', expect.stringContaining('has been changed')])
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
