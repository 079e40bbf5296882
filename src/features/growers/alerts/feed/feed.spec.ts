// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, callsOf, onPage, settled, signedIn } from '@/testing'
import { later } from '@/testing/backend'
import type { AlertRecord } from '../backend'
import { useFeed } from './useFeed'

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

  const slow = later<void>()
  const fresh = page(alerts(35, 1))
  answer({ alertsWithLimitData: (at) => slow.promise.then(() => fresh(at)) })
  document.dispatchEvent(new Event('visibilitychange'))
  feed.open(feed.pages.items.value[0]!)
  slow.give()
  await settled()
  await settled()
  expect(ids()).toEqual(alerts(35, 11).map(({ _id }) => _id))
  expect(feed.pages.items.value.find(({ _id }) => _id === '20')?.read).toBe(true)
  expect(callsOf('alertsWithLimitData'), 'no more pages than hold something new').toHaveLength(4)
})
