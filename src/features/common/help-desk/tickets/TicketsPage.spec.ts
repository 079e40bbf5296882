// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { answer, signedIn } from '@/testing'
import { show } from '@/testing/page'
import TicketsPage from './TicketsPage.vue'

it('lists every ticket, and those as ongoing that are not closed', async () => {
  signedIn({ rights: ['VIEW_ISSUE'], entitlements: ['ENABLE_CUSTOMER_SUPPORT'] })
  // One ticket per state, named after it. Only 4 and 5 count as closed; 6 and a missing status,
  // which isClosed reads as 0, belong with the ongoing ones.
  const states = { open: 2, pending: 3, resolved: 4, closed: 5, 'waiting for the grower': 6, unknown: undefined }
  answer({
    getRecentConversations: Object.entries(states).map(([subject, status]) => ({
      _id: subject,
      subject,
      ticket: { status },
    })),
  })
  await show(TicketsPage)
  const sections = [...document.querySelectorAll('section')]
  // Compares the titles section by section, so both the grouping and the order within it count.
  expect(
    sections.map((section) => [...section.querySelectorAll('strong')].map(({ textContent }) => textContent)),
  ).toEqual([
    ['open', 'pending', 'waiting for the grower', 'unknown'],
    ['resolved', 'closed'],
  ])
})
