// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { shareLimits } from './shares'

test('when a user leaves too much unread, the line with most of it ends, not the one that is read', () => {
  const lines = [1, 30, 25].map((millions) => {
    const end = vi.fn()
    const line = { subscriptions: () => 0, incoming: () => 0, unread: () => millions * 1_000_000, end }
    return { end, ...shareLimits(line) }
  })
  lines.forEach(({ join }) => join('grower'))
  lines[0]!.relieve()
  // Together 56 million lie unread where 50 are allowed, so the first call ends the line with 30.
  // The remaining 26 fit, and the second call must end nothing.
  lines[0]!.relieve()
  expect(lines.map(({ end }) => end.mock.calls.length)).toEqual([0, 1, 0])
})
