/*
 * Drives `useSpreadsheet` through its states with a server whose answers the test gives by hand.
 * `open` builds a kind with either a lock or a mark and maps each `SheetEvent` to the call or
 * answer that causes it; the walks replay such events and compare the state after each. Together
 * they must take exactly the transitions in `ways`, so a new transition there needs a walk here.
 * Further tests look at what is shown, at a place that is held and at a changed scope.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { effectScope, shallowRef } from 'vue'
import { later } from '@/testing/backend'
import { ways, type SheetEvent, type SheetState } from './sheetStates'
import { useSpreadsheet, type SpreadsheetKind } from './useSpreadsheet'

vi.mock('@/session', () => ({ hasAccess: () => true, user: { value: { _id: 'me' } } }))

const stored = { Location: 'stages.xlsx' }
const running = { fileName: 'from the server' }

/** A server that answers when the test says so. */
function open(order: 'lock' | 'mark', scope = shallowRef<object>({})) {
  // The question still waiting for each call; a second call of the same name replaces the first.
  const asked: Partial<Record<'check' | 'queue' | 'lock' | 'mark', ReturnType<typeof later<unknown>>>> = {}
  const ask = (what: keyof typeof asked) => vi.fn(() => (asked[what] = later()).promise)
  const inForce = vi.fn(async () => ({ fileName: 'in force' }))
  const onRead = vi.fn()
  // The order's name becomes the key, because `useSpreadsheet` tells the two orders apart by
  // whether `lock` is in the kind.
  const calls = { check: ask('check'), queue: ask('queue'), [order]: ask(order) }
  const kind = { endpoint: '/api/x', inForce, ...calls } as unknown
  const sheet = effectScope().run(() =>
    useSpreadsheet(kind as SpreadsheetKind<object, object, object, object>, () => scope.value, onRead),
  )!

  async function answer(what: keyof typeof asked, value?: unknown) {
    // Where no check is waiting, one is started, so the server can speak at any point of a walk.
    if (what === 'check' && !asked.check) void sheet.check.reload()
    const question = asked[what]!
    // Removed so that `refuse` can tell whether a queue call is still waiting, and a later check
    // is asked anew.
    delete asked[what]
    if (value instanceof Error) question.refuse(value)
    else question.give(value)
    await flushPromises()
  }
  const events: Record<SheetEvent, () => unknown> = {
    send() {
      // Where a walk refuses, `send` rejects by design; left unhandled, that would fail the run.
      sheet.send(stored, 'mine').catch(() => {})
      return flushPromises()
    },
    // The value counts for a lock only: it is the id that later goes to `queue`.
    mark: () => answer(order, 'place-1'),
    queue: () => answer('queue'),
    // A waiting queue call is refused first. In the fourth walk it has been answered already, so
    // the mark is refused.
    refuse: () => answer(asked.queue ? 'queue' : order, new Error('Busy')),
    'reads one': () => answer('check', running),
    'reads none': () => answer('check'),
  }
  return { sheet, calls, inForce, onRead, answer, happen: async (event: SheetEvent) => void (await events[event]()) }
}

/**
 * Each walk is an order followed by pairs of an event and the state after it. A repeated state,
 * such as 'queued' after 'refuse', asserts that the event changes nothing.
 */
const walks: ['lock' | 'mark', ...(SheetEvent | SheetState)[]][] = [
  ['mark', 'send', 'sending', 'queue', 'queued', 'mark', 'being read', 'reads none', 'done', 'send', 'sending'],
  ['mark', 'reads one', "someone else's", 'reads none', 'done', 'reads one', "someone else's", 'send', 'sending'],
  ['mark', 'send', 'sending', 'refuse', 'failed', 'send', 'sending', 'refuse', 'failed', 'reads one', "someone else's"],
  // Only the mark is refused: the file stays, whatever the server says of it.
  ['mark', 'send', 'sending', 'queue', 'queued', 'refuse', 'queued', 'reads none', 'queued', 'reads one', 'being read'],
  ['lock', 'send', 'sending', 'mark', 'marked', 'queue', 'being read', 'reads one', 'being read', 'reads none', 'done'],
  // Its own place bars nobody: the next file goes there, as long as it is held.
  ['lock', 'send', 'sending', 'mark', 'marked', 'refuse', 'marked', 'reads one', 'marked', 'send', 'marked'],
  ['lock', 'send', 'sending', 'mark', 'marked', 'refuse', 'marked', 'reads none', 'failed', 'send', 'sending'],
]

test('a spreadsheet goes every way from one state to another', async () => {
  const walked: Record<string, Record<string, string>> = {}
  for (const [order, ...steps] of walks) {
    const { sheet, happen } = open(order)
    for (let at = 0; at < steps.length; at += 2) {
      const [event, state] = steps.slice(at, at + 2) as [SheetEvent, SheetState]
      const before = sheet.state.value
      await happen(event)
      expect(sheet.state.value, `${order}: ${steps.slice(0, at + 1).join(', ')}`).toBe(state)
      // Only real changes are noted, as `ways` leaves out events without effect.
      if (state !== before) (walked[before] ??= {})[event] = state
    }
  }
  // This fails for a transition in `ways` that no walk takes, as well as for one walked that
  // `ways` lacks.
  expect(walked).toEqual(ways)
})

test('a check that never answers hides nothing, and a queued file shows before the server tells of it', async () => {
  const { sheet, happen, inForce, onRead } = open('mark')
  await flushPromises()
  expect([sheet.inForce.value, sheet.mayUpload.value]).toEqual([{ fileName: 'in force' }, true])
  await happen('send')
  await happen('queue')
  // No check has answered so far, so the name comes from the file sent here.
  expect([sheet.pending.value, sheet.mayUpload.value]).toEqual([{ fileName: 'mine' }, false])
  await happen('mark')
  await happen('reads one')
  expect([sheet.pending.value, onRead.mock.calls.length]).toEqual([running, 0])
  await happen('reads none')
  expect([sheet.pending.value, onRead.mock.calls.length, inForce.mock.calls.length]).toEqual([undefined, 1, 2])
})

test('after a refusal the next file goes to the place that is held, with its own entries', async () => {
  const { sheet, calls, happen, answer } = open('lock')
  await happen('send')
  await happen('mark')
  await happen('refuse')
  // At 'marked', `send` checks first whether the place is still held. 'reads one' leaves that
  // state alone, so 'place-1' is used again without a second lock; 'reads none' would lead to
  // 'failed' and a new lock.
  void sheet.send(stored, 'another', { crop: 'ONION' })
  await flushPromises()
  await happen('reads one')
  await answer('queue')
  expect(calls.lock).toHaveBeenCalledOnce()
  expect(calls.queue).toHaveBeenLastCalledWith(
    expect.objectContaining({ uploadInfo: expect.objectContaining({ uploadedBy: 'me', fileName: 'another' }) }),
    { crop: 'ONION' },
    'place-1',
  )
})

test('what was sent for one scope says nothing of another', async () => {
  const scope = shallowRef<object>({ set: 1 })
  const { sheet, happen } = open('mark', scope)
  await happen('send')
  // The new scope resets the state to 'none' at once. The answer to the old queue call then finds
  // a different key and moves nothing.
  scope.value = { set: 2 }
  await happen('queue')
  expect([sheet.state.value, sheet.pending.value]).toEqual(['none', undefined])
})
