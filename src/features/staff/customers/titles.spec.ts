// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { topNavigationData } from '@/notices'
import { router } from '@/router'
import { answer, later, settled, signedIn, type Answers } from '@/testing'
import { openPage } from '@/testing/page'

test.each<[string, (promise: Promise<never>) => Answers, object]>([
  ['/manage-customer-billing/patil', (late) => ({ getCustomerBillingDetails: () => late }), { name: 'Patil' }],
  [
    '/customer-update-logs/patil',
    (late) => ({ getCustomerUpdateLogs: () => late }),
    { list: [], custDetails: { name: 'Patil', type: 'PAID' } },
  ],
])('%s names its customer, and no page that is opened before the name comes', async (address, answers, found) => {
  signedIn({ rights: ['MANAGE_CUSTOMER', 'VIEW_CUSTOMER_BILLING'] })
  // Runs the same visit twice, staying or leaving before the answer is given, and returns the
  // title that is left at the end.
  const title = async (leaves: boolean) => {
    const { promise, give } = later<never>()
    // The answer is set up before the page opens, so its request finds the promise that is still
    // open.
    answer(answers(promise))
    const page = await openPage(address)
    if (leaves) await router.push('/user-search-delete')
    give(found as never)
    // Whatever the page does with the answer has to be done before it is unmounted and the title
    // is read.
    await settled()
    page.unmount()
    return topNavigationData.value.title
  }
  expect(await title(false)).toContain('Patil')
  expect(await title(true)).not.toContain('Patil')
})
