import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { effectScope, shallowRef } from 'vue'
import { useSpreadsheet, type SpreadsheetKind } from './useSpreadsheet'

vi.mock('@/session', () => ({ hasAccess: () => true, user: { value: { _id: 'me' } } }))

const stored = { Location: 'stages.xlsx' }
const open = (kind: Partial<SpreadsheetKind<object>>, scope = shallowRef({})) =>
  effectScope().run(() =>
    useSpreadsheet(
      { endpoint: '/api/x', texts: { add: '', pending: '' }, ...kind } as SpreadsheetKind<object>,
      () => scope.value,
    ),
  )!

test('a file that could not be queued keeps its lock, until the file or the entries change', async () => {
  const lock = vi.fn().mockResolvedValueOnce('first').mockResolvedValueOnce('second')
  const queue = vi.fn().mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error()).mockResolvedValue(true)
  const sheet = open({ check: async () => false, lock, queue })
  await expect(sheet.send(stored, 'a', { crop: 'GRAPE' })).rejects.toThrow()
  await expect(sheet.send(stored, 'a', { crop: 'GRAPE' })).rejects.toThrow()
  await sheet.send(stored, 'a', { crop: 'ONION' })
  expect(queue.mock.calls.map(([job, about, id]) => [job.uploadInfo.uploadedBy, about.crop, id])).toEqual([
    ['me', 'GRAPE', 'first'],
    ['me', 'GRAPE', 'first'],
    ['me', 'ONION', 'second'],
  ])
  expect(queue.mock.calls[0]![0]).toBe(queue.mock.calls[1]![0])
})

test('a queued file shows at once and bars another one; then the server has the last word', async () => {
  let mark = (): void => undefined
  const check = vi.fn().mockResolvedValueOnce(null).mockResolvedValue({ fileName: 'from the server' })
  const inForce = vi.fn(async () => ({ fileName: 'old' }))
  const sheet = open({
    check,
    inForce,
    queue: async () => true,
    mark: () => new Promise((done) => (mark = () => done(0))),
  })
  await flushPromises()
  expect([sheet.mayUpload.value, sheet.inForce.value?.fileName]).toEqual([true, 'old'])
  await sheet.send(stored, 'new')
  await flushPromises()
  expect([sheet.mayUpload.value, sheet.pending.value, sheet.inForce.value]).toEqual([
    false,
    { fileName: 'new' },
    undefined,
  ])
  mark()
  await flushPromises()
  expect(sheet.pending.value).toEqual({ fileName: 'from the server' })
})

test('what was sent for one scope says nothing of another', async () => {
  const scope = shallowRef<object>({ set: 1 })
  let queued = (): void => undefined
  const sheet = open(
    { check: async () => null, queue: () => new Promise((done) => (queued = () => done(0))), mark: async () => 0 },
    scope,
  )
  const sending = sheet.send(stored, 'late')
  scope.value = { set: 2 }
  queued()
  await sending
  expect(sheet.pending.value).toBeUndefined()
})

test('a refused file makes the one show that somebody else has sent meanwhile', async () => {
  const check = vi.fn().mockResolvedValueOnce(null).mockResolvedValue({ fileName: 'theirs' })
  const sheet = open({ check, queue: () => Promise.reject(new Error()), mark: async () => 0 })
  await flushPromises()
  await expect(sheet.send(stored, 'mine')).rejects.toThrow()
  await flushPromises()
  expect([sheet.mayUpload.value, sheet.pending.value]).toEqual([false, { fileName: 'theirs' }])
})
