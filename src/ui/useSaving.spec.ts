/*
 * Plays taps against `useSaving` with a `send` whose promises the tests settle by hand, so that
 * they can look between tap and answer. An effect scope stands for the page: stopping it runs the
 * `onScopeDispose` by which `save` learns that the page has closed. The toast and the lost saves
 * live outside that scope, so they can be read after it has stopped.
 */
import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { signedOut } from '@/errors'
import {
  hasUnsaved,
  keepWaiting,
  longWaits,
  lostSaves,
  mayLose,
  openQuestion,
  toast,
  useEntries,
  useUnsaved,
  whileSaving,
  type Toast,
} from '@/notices'
import { useSaving } from './useSaving'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/**
 * `answers[n]` settles call n of `send`, counted from 0; a tap that `save` turns away adds none.
 */
function open() {
  const answers: { answer: (value: string) => void; refuse: (reason: unknown) => void }[] = []
  const send = vi.fn((_plot: string) => new Promise<string>((answer, refuse) => answers.push({ answer, refuse })))
  const done = vi.fn()
  const scope = effectScope()
  return { answers, send, done, scope, ...scope.run(() => useSaving({ send, success: 'Saved', done }))! }
}

it('sends a double tap once, goes on after the answer, and leaves a closed page alone', async () => {
  const { answers, send, done, scope, busy, save } = open()
  const first = save('north')
  expect([await save('north'), busy.value]).toEqual([false, true])
  answers[0]!.refuse({ reason: 'Not your plot' })
  expect([await first, busy.value, toast.value?.message]).toEqual([false, false, 'Not your plot'])

  const second = save('south')
  // This can settle at once: with no records to look at again, `save` has called `send` before its
  // first wait.
  answers[1]!.answer('id')
  expect([await second, toast.value?.message]).toEqual([true, 'Saved'])
  expect(done.mock.calls).toEqual([['id', 'south']])

  const third = save('east')
  scope.stop()
  answers[2]!.answer('id')
  expect([await third, done.mock.calls.length, send.mock.calls.length]).toEqual([true, 1, 3])
})

const refusal = { reason: 'Not your plot' }
it.each([
  ['a save that succeeds', {}, undefined, 'What you sent has been saved', undefined],
  ['a save that fails', {}, refusal, undefined, refusal],
  ['a save that the end of the sign-in cut off', {}, signedOut(), undefined, signedOut()],
  ['a question that fails', { isQuestion: true }, refusal, undefined, undefined],
])('tells who has left the page how it ended: %s', async (_, options, error, words, lost) => {
  toast.value = undefined
  lostSaves.clear()
  vi.stubGlobal('document', { title: 'Sprays' })
  const scope = effectScope()
  const send = () => (error ? Promise.reject(error) : Promise.resolve())
  const { save } = scope.run(() => useSaving({ send, done: () => {}, failed: () => {}, ...options }))!
  const sent = save()
  // `save` goes on only in a later microtask, so it finds the page closed. The title changes
  // meanwhile too: a lost save has to carry the name taken at the tap, Sprays and not Plots.
  scope.stop()
  vi.stubGlobal('document', { title: 'Plots' })
  await sent
  vi.unstubAllGlobals()
  expect((toast.value as Toast | undefined)?.message).toBe(words)
  expect([...lostSaves]).toEqual(lost ? [['Sprays', lost]] : [])
})

it('counts as saved what the backend has taken, whatever else was saved meanwhile', async () => {
  const { answers, save, scope } = open()
  const [diary, stock] = scope.run(() => [useEntries(), useEntries()] as const)!
  diary.note()
  diary.noteSending()
  const refused = save('north')
  answers[0]!.refuse(refusal)
  await refused
  stock.note()
  stock.noteSending()
  await whileSaving(async () => {})
  // Noted and forgotten again, `stock` has nothing open, so the true below comes from `diary`,
  // whose save was refused.
  stock.note()
  stock.forget()
  expect(hasUnsaved()).toBe(true)

  diary.noteSending()
  const taken = save('north')
  // Noted after the sending, so the answer to that save does not cover it: `diary` stays unsaved
  // until it is sent again.
  diary.note()
  answers[1]!.answer('id')
  await taken
  expect(hasUnsaved()).toBe(true)
  diary.noteSending()
  await whileSaving(async () => {})
  expect(hasUnsaved()).toBe(false)
})

it('says that no answer has come, again after a while of more waiting, and no longer than that', async () => {
  const { answers, save } = open()
  void save('north')
  vi.advanceTimersByTime(15_000)
  expect(longWaits.size).toBe(1)
  // Empties the set and starts the wait anew: told at 15 s, again at 30 s.
  keepWaiting()
  expect(longWaits.size).toBe(0)
  vi.advanceTimersByTime(15_000)
  expect(longWaits.size).toBe(1)
  answers[0]!.answer('late')
  await flushPromises()
  expect(longWaits.size).toBe(0)
})

it('calls lost what nobody has sent, and nothing that is on its way', async () => {
  const { answers, send, scope } = open()
  const [form, other] = scope.run(() => [useUnsaved(() => true), useEntries()] as const)!
  const { save } = scope.run(() => useSaving({ send, entries: () => form }))!
  const asked = () => (void mayLose(), openQuestion.value?.title)
  void save('north')
  expect(asked()).toBe('still_saving_question')
  // One unsent entry outweighs the save on its way, so the question changes while `form` is still
  // being sent.
  other.note()
  expect(asked()).toBe('unsaved_question')
  other.forget()
  answers[0]!.refuse({ reason: 'Not your plot' })
  await flushPromises()
  expect(asked()).toBe('unsaved_question')
  void save('north')
  expect(asked()).toBe('still_saving_question')
})

it('leaves alone what the page before has sent and never saved', async () => {
  // Overtaken on purpose: had the next page's `save` taken it along, it would have to pass
  // `maySaveOver` before `send`.
  const record = { look: vi.fn(), isOvertaken: () => true, noteSaved() {} }
  const before = effectScope()
  before.run(() => useEntries(undefined, record))!.noteSending()
  before.stop()
  const { send, save } = open()
  void save('north')
  await flushPromises()
  expect([record.look.mock.calls.length, send.mock.calls.length]).toEqual([0, 1])
})
