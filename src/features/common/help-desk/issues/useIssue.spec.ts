// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { router } from '@/router'
import { answer, later, settled, signedIn } from '@/testing'
import { openPage } from '@/testing/page'

test('an address without an issue leads to the tickets, and nobody away from another page', async () => {
  signedIn()
  for (const [isLeft, path] of [
    [false, '/support-desk-tickets'],
    [true, '/farm'],
  ] as const) {
    // Held back so that the second round is already on /farm when the list arrives. Being empty,
    // it has no issue "gone", which leads to the tickets only if the page is still open.
    const issues = later<[]>()
    answer({ getIssuesFromCategory: () => issues.promise, getRecentConversations: [] })
    const page = await openPage('/support-desk/issue-details?categoryType=DEVICE#gone')
    if (isLeft) await router.push('/farm')
    issues.give([])
    await settled()
    expect(router.currentRoute.value.path).toBe(path)
    page.unmount()
  }
})
