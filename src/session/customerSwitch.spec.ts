import { expect, test, vi } from 'vitest'
import { openDialog, showDialog } from '@/notices'
import { followCustomerSwitch } from './customerSwitch'
import { sessionValue } from './sessionValues'

const { userId, customer, reloadPage } = await vi.hoisted(async () => {
  const { ref } = await import('vue')
  return { userId: ref<string>(), customer: ref<{ _id: string }>(), reloadPage: vi.fn() }
})
vi.mock('@/backend', () => ({ userId }))
vi.mock('./account', () => ({ customer }))
vi.mock('./navigation', () => ({ reloadPage, currentRoute: () => undefined }))

test('the page is built anew for another customer of the same user, and only then', () => {
  const plan = sessionValue('none')
  followCustomerSwitch()
  const show = (id?: string) => (customer.value = id ? { _id: id } : undefined)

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

  userId.value = undefined
  show(undefined)
  userId.value = 'asha'
  show('east')
  expect(reloadPage).toHaveBeenCalledOnce()
})
