/*
 * Runs `useFileUpload` against a fake endpoint whose `send` the tests steer, and reads the outcome
 * from the returned refs and the shared toast. The cases cover the size limit and the recovery
 * after a failed upload.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { toast } from '@/notices'
import { useFileUpload } from './useFileUpload'

/**
 * `vi.mock` is moved above the imports, so the function that its factory uses must be hoisted,
 * too.
 */
const send = vi.hoisted(() => vi.fn())
vi.mock('@/backend/uploads', () => ({
  MOST_BYTES: 10_000_000,
  EndpointUpload: class {
    progress = ref(0)
    send = send
    abort() {}
  },
}))

/**
 * An own `size` overrides the real one, so ten million bytes need not be allocated.
 */
const file = (size: number) => Object.defineProperty(new File([''], 'list.csv'), 'size', { value: size })
const start = () => effectScope().run(() => useFileUpload(() => '/api/uploadBulkDevice'))!

beforeEach(() => {
  toast.value = undefined
  send.mockReset().mockResolvedValue({ awsResponse: { Location: 'x' } })
})

test('a file may weigh ten million bytes, and not one more', async () => {
  const upload = start()
  await upload.pick(file(10_000_001))
  expect([send.mock.calls.length, upload.fileName.value, toast.value?.style]).toEqual([0, undefined, 'error'])
  await upload.pick(file(10_000_000))
  expect([upload.fileName.value, upload.details.value]).toEqual(['list.csv', { Location: 'x' }])
})

test.each([
  ['fails', () => Promise.reject(new Error('Row 3 has no serial number'))],
  ['stores nothing', () => Promise.resolve({})],
])('an upload that %s says so, and another file can be picked', async (_, answer) => {
  const upload = start()
  // For one call only: the second pick gets the answer set in `beforeEach`.
  send.mockImplementationOnce(answer)
  await upload.pick(file(1))
  expect([upload.fileName.value, upload.uploading.value, toast.value?.style]).toEqual([undefined, false, 'error'])
  await upload.pick(file(1))
  expect(upload.details.value).toEqual({ Location: 'x' })
})
