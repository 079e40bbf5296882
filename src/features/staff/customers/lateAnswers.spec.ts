// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { RemoteError } from '@/backend'
import { openQuestion, topNavigationData } from '@/notices'
import { router } from '@/router'
import { answer, later, settled, signedIn, type Answers } from '@/testing'
import { openPage } from '@/testing/page'

// Each row holds an address, the answers that hang on a promise held back by the test, and what
// that promise gives in the end.
test.each<[string, (promise: Promise<never>) => Answers, object]>([
  ['/manage-customer-billing/patil', (late) => ({ getCustomerBillingDetails: () => late }), { name: 'Patil' }],
  [
    '/customer-update-logs/patil',
    (late) => ({ getCustomerUpdateLogs: () => late }),
    { list: [], custDetails: { name: 'Patil', type: 'PAID' } },
  ],
])('%s names its customer, and no page that is opened before the name comes', async (address, answers, found) => {
  signedIn({ rights: ['MANAGE_CUSTOMER', 'VIEW_CUSTOMER_BILLING'] })
  // The page is opened first, then left if asked, and only after that does the answer come. The
  // title at the end tells whether the late answer still wrote to it.
  const title = async (leaves: boolean) => {
    const { promise, give } = later<never>()
    answer(answers(promise))
    const page = await openPage(address)
    if (leaves) await router.push('/user-search-delete')
    give(found as never)
    await settled()
    page.unmount()
    return topNavigationData.value.title
  }
  expect(await title(false)).toContain('Patil')
  expect(await title(true)).not.toContain('Patil')
})

// The refusal is the same in both rows. Whoever is still on the list ends at /dashboard, and
// whoever has moved on stays where they went.
test.each([
  [false, '/dashboard'],
  [true, '/user-search-delete'],
])('who may not step into a customer is led away only from their list', async (leaves, path) => {
  signedIn({ rights: ['VIEW_CUSTOMER', 'SUPER_ADMIN'] })
  const { promise, refuse } = later<void>()
  answer({ updateCustomerForSuperAdmin: () => promise })
  const page = await openPage('/manage-customer')
  await page.get('[aria-label^=Use]').trigger('click')
  openQuestion.value?.answer('yes')
  if (leaves) await router.push(path)
  // Refusing has to come after the push, or the second row would test the same as the first.
  refuse(new RemoteError(403, 'Not open to you'))
  await settled()
  expect(router.currentRoute.value.path).toBe(path)
})
