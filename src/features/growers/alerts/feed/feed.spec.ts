// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { RemoteError } from '@/backend'
import { answer, callsOf, onPage, settled, signedIn } from '@/testing'
import { later, publish } from '@/testing/backend'
import type { AlertRecord } from '../backend'
import { useFeed } from './useFeed'

/**
 * Newest first, as the feed expects: alerts(20, 1) gives twenty records with ids from "20" down to
 * "1".
 */
const alerts = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, at): AlertRecord => ({
    _id: `${from - at}`,
    type: 'X',
    datetime: new Date(0),
  }))

test('all alerts that came meanwhile show, in their order, and a tap made meanwhile stands', async () => {
  signedIn({})
  const page = (server: AlertRecord[]) => (at: number) => server.slice(at * 10, at * 10 + 10)
  answer({ alertsWithLimitData: page(alerts(20, 1)) })
  const feed = onPage(useFeed)
  await settled()
  const ids = () => feed.pages.items.value.map(({ _id }) => _id)
  expect(ids()).toHaveLength(10)

  // Holds the backend's answer back, so that the tap below happens while the comparison is still
  // waiting for its first page.
  const slow = later<void>()
  const fresh = page(alerts(35, 1))
  answer({ alertsWithLimitData: (at) => slow.promise.then(() => fresh(at)) })
  document.dispatchEvent(new Event('visibilitychange'))
  // Opens alert "20". Its type has no target, so the test stays on the page.
  feed.open(feed.pages.items.value[0]!)
  slow.give()
  await settled()
  await settled()
  // The feed held 20 to 11, so the comparison reads on until it meets 11 again and leaves out the
  // older 10 to 6 of that page.
  expect(ids()).toEqual(alerts(35, 11).map(({ _id }) => _id))
  // The late answer carries no mark for this alert; the feed has to add the one made here.
  expect(feed.pages.items.value.find(({ _id }) => _id === '20')?.read).toBe(true)
  // One call for the first page, then three to compare: 35 to 26, 25 to 16 and 15 to 6.
  expect(callsOf('alertsWithLimitData'), 'no more pages than hold something new').toHaveLength(4)
})

test.each([
  ['where the backend has said that there are none', true],
  ['where it has said nothing before', false],
])('the first alerts show, or that they did not load, %s', async (_, isKnown) => {
  signedIn()
  const tell = (exists: boolean) => publish('unseenAlertsExists', Object.assign({ _id: 'asha' }, { exists }))
  // markAllAsSeen never finishes, so a mark from here stays under way throughout. News of unseen
  // alerts must get through all the same.
  answer({ alertsWithLimitData: [], markAllAsSeen: () => new Promise<void>(() => {}) })
  if (isKnown) tell(false)
  const { pages } = onPage(useFeed)
  await settled()
  expect(pages.items.value).toEqual([])

  answer({ alertsWithLimitData: new RemoteError(503, 'Busy') })
  tell(true)
  await settled()
  expect(pages.state.error).toBeDefined()

  answer({ alertsWithLimitData: alerts(2, 1) })
  // Going back to false first makes the next true count as newly unseen; a repeated true would be
  // ignored while a mark is under way.
  tell(false)
  tell(true)
  await settled()
  expect(pages.items.value).toHaveLength(2)
})
