// @vitest-environment happy-dom
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { client } from '@/backend/connection'
import { signedOut } from '@/errors'
import { LIMITS } from '@/limits'
import { isAllOnItsWay, longWaits, lostSaves, openQuestion } from '@/notices'
import { answer } from '@/testing'
import { useLoad } from '../useLoad'
import { useSaving } from '../useSaving'
import FormGroup from './FormGroup.vue'

/**
 * Only the query differs between two signatures of one picture, so a fresh signature must not pass
 * for a change, while another file name must.
 */
const picture = (signature: string) => `https://pictures.example/leaf.jpg?expires=9&Signature=${signature}`
const entry = { cost: 40, photo: picture('a1'), views: 7 }

/** A form that begins with the entry. The second look at it gets this answer. */
async function write(second: () => Promise<object>) {
  // The first read fills the form. After the mount `read` is given another answer, so the next
  // call is the look at the record right before the save. The helper already types 50 and submits
  // once.
  const read = vi.fn(async (): Promise<object> => entry)
  const send = vi.fn(async () => 'saved')
  const EntryForm = {
    components: { FormGroup },
    setup: () => useSaving({ send }),
    template: '<FormGroup @submit="save()"><input value="40" /></FormGroup>',
  }
  document.title = 'Diary'
  const page = mount({
    components: { EntryForm },
    // `written` leaves out `views`, which changes without anybody editing: going from 7 to 8
    // raises no question.
    setup: () => useLoad(read, [], { isEdited: true, written: ({ views: _, ...rest }: { views?: number }) => rest }),
    template: '<EntryForm v-if="data" :key="edition" />',
  })
  await flushPromises()
  read.mockImplementation(second)
  await page.get('input').setValue('50')
  const tap = async () => {
    await page.get('form').trigger('submit')
    await flushPromises()
  }
  await tap()
  return { page, read, send, tap }
}

enableAutoUnmount(afterEach)
// Lost saves and the open question are shared between tests; a question left open would be taken
// for that of the next one.
beforeEach(() => {
  vi.useFakeTimers()
  lostSaves.clear()
  openQuestion.value?.answer('closed')
})
afterEach(() => {
  vi.useRealTimers()
  client.status.value = 'connecting'
})

test.each([
  ['the same', { ...entry }, false],
  ['what changes by itself', { ...entry, photo: picture('b2'), views: 8 }, false],
  ['a change', { ...entry, cost: 45 }, true],
  ['another picture', { ...entry, photo: picture('a1').replace('leaf', 'stem') }, true],
])('right before a save the record is read again: %s', async (_, now, asks) => {
  const { send } = await write(async () => now)
  expect([openQuestion.value?.title, send.mock.calls.length]).toEqual(asks ? ['save_over_question', 0] : [undefined, 1])
})

test('a save goes on without an answer about the record, soon and once, but not for who has signed out', async () => {
  client.status.value = 'connected'
  // Signed out, nothing is sent and the save is noted as lost. With any other error, as below, it
  // is sent unchecked.
  const left = await write(() => Promise.reject(signedOut()))
  expect([left.send.mock.calls.length, lostSaves.size]).toEqual([0, 1])

  const refused = await write(() => Promise.reject(new Error('Busy')))
  expect(refused.send).toHaveBeenCalledOnce()

  answer({ getHashOfLanguage: [] })
  const { read, send, tap } = await write(() => new Promise(() => {}))
  await tap()
  // The second tap adds neither a read nor a save: the two reads are the load and the first check.
  // When `LIMITS.question` has passed, the save goes out once.
  expect([read.mock.calls.length, send.mock.calls.length]).toEqual([2, 0])
  await vi.advanceTimersByTimeAsync(LIMITS.question)
  expect(send).toHaveBeenCalledOnce()
})

test('who waits for a line that has died unnoticed is told so', async () => {
  client.status.value = 'connected'
  // The status still says connected, but this question stays unanswered, too.
  answer({ getHashOfLanguage: () => new Promise<[]>(() => {}) })
  await write(() => new Promise(() => {}))
  await vi.advanceTimersByTimeAsync(LIMITS.told)
  expect(longWaits.size).toBe(1)
})

test('what was saved by the form itself is no change of others', async () => {
  const { read, send, tap } = await write(async () => entry)
  // The record now differs from the 40 that was loaded, but by the form's own 50, so the second
  // save goes out without a question.
  read.mockResolvedValue({ ...entry, cost: 50 })
  await tap()
  expect([openQuestion.value, send.mock.calls.length]).toEqual([undefined, 2])
})

test.each([
  ['saved', entry, { sent: 1, lost: [] }],
  ['told which page was not saved over a change', { ...entry, cost: 45 }, { sent: 0, lost: ['Diary'] }],
])('who leaves while the record is read is %s', async (_, now, { sent, lost }) => {
  // `give` is set when the second read begins, which lets the test unmount the page before the
  // answer arrives.
  let give!: (now: object) => void
  const { page, send } = await write(() => new Promise((resolve) => (give = resolve)))
  expect(isAllOnItsWay()).toBe(true)
  page.unmount()
  // The title changes before the answer comes, yet the lost save must carry the name of the page
  // it was written on.
  document.title = 'Plots'
  give(now)
  await flushPromises()
  expect({ sent: send.mock.calls.length, lost: [...lostSaves.keys()] }).toEqual({ sent, lost })
})
