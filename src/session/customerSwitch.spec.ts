/*
 * Drives the real followCustomerSwitch through mocked refs for user and customer, and counts how
 * often it asks for a new page. Its watchers are set up once, in the first test, and stay on for
 * the table of cases after it. Notices and session values are the real ones.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { lostSaves, openDialog, showDialog, useEntries, whileSaving } from '@/notices'
import { followCustomerSwitch } from './customerSwitch'
import { sessionValue } from './sessionValues'

/**
 * Calls of vi.mock are lifted above the imports, so what their factories hand out has to be made
 * up here, too.
 */
const { userId, customer, reloadPage, page } = await vi.hoisted(async () => {
  const { ref } = await import('vue')
  return { userId: ref<string>(), customer: ref<{ _id: string }>(), reloadPage: vi.fn(), page: { area: {} as object } }
})
vi.mock('@/backend', () => ({ userId }))
vi.mock('./account', () => ({ customer }))
vi.mock('./navigation', () => ({ reloadPage, currentRoute: () => ({ meta: page }) }))

const show = (id?: string) => (customer.value = id ? { _id: id } : undefined)
beforeEach(() => reloadPage.mockClear())

test('the page is built anew for another customer of the same user, and only then', () => {
  const plan = sessionValue('none')
  followCustomerSwitch()

  userId.value = 'ravi'
  show('north')
  show(undefined)
  show('north')
  expect(reloadPage).not.toHaveBeenCalled()

  plan.value = 'of the north'
  showDialog({})
  show(undefined)
  show('south')
  expect([reloadPage.mock.calls.length, plan.value, openDialog.value]).toEqual([1, 'none', undefined])

  // Signing out empties shownCustomer, so "east" is a first customer for "asha" and the count
  // stays at one.
  userId.value = undefined
  show(undefined)
  userId.value = 'asha'
  show('east')
  expect(reloadPage).toHaveBeenCalledOnce()
})

test.each([
  ['a list of plots', {}, false, 1, 0],
  ['an entry about a plot', {}, true, 1, 1],
  ['an entry that is on its way', {}, 'sent', 1, 0],
  ['a page for no customer in particular', { ofAllCustomers: true }, true, 0, 0],
  ['a ticket that is being written', { keepsEntries: true }, true, 0, 0],
  ['a ticket that nobody has begun', { keepsEntries: true }, false, 1, 0],
])('what was written goes only with what belongs to the customer before: %s', (_, area, isWriting, rebuilt, told) => {
  // By way of undefined the id changes even where the case before left "ravi". That empties
  // shownCustomer, and "north" is no switch.
  userId.value = undefined
  userId.value = 'ravi'
  show('north')
  reloadPage.mockClear()
  lostSaves.clear()
  page.area = area
  const form = effectScope()
  const entries = form.run(useEntries)!
  if (isWriting) entries.note()
  if (isWriting === 'sent') {
    entries.noteSending()
    // This promise never settles: the save is still on its way when "south" comes.
    void whileSaving(() => new Promise(() => {}))
  }
  showDialog({})
  show('south')
  expect([reloadPage.mock.calls.length, lostSaves.size, !openDialog.value]).toEqual([rebuilt, told, !!rebuilt])
  form.stop()
})
