// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { answer } from '@/testing'
import { later } from '@/testing/backend'
import { EndpointUpload, SignedUploadService } from './uploads'

/** A request that the test answers. */
class Request {
  /**
   * The upload makes its request itself, so the test gets hold of it here, once it is sent.
   */
  static latest: Request
  status = 0
  responseText = ''
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {}
  onload?: () => void
  onerror?: () => void
  onabort?: () => void
  onloadend?: () => void
  open() {}
  setRequestHeader() {}
  send() {
    Request.latest = this
  }
  abort() {
    this.onabort?.()
  }
  /**
   * Status 0 stands for a lost connection and takes the error path; any other status arrives as a
   * loaded answer, even 500.
   */
  answer(status: number, text: string) {
    Object.assign(this, { status, responseText: text })
    if (status) this.onload?.()
    else this.onerror?.()
  }
}
beforeEach(() => vi.stubGlobal('XMLHttpRequest', Request))

const start = () => {
  const upload = new EndpointUpload('/api/uploadBulkDevice')
  // The order of the fields matters: send() runs as far as the request's own send() without
  // waiting, so Request.latest is already this upload's when it is read.
  return { upload, done: upload.send(new File(['a'], 'a.csv')), request: Request.latest }
}

test('progress, then the answer', async () => {
  const { upload, done, request } = start()
  request.upload.onprogress?.({ loaded: 1, total: 4 })
  expect(upload.progress.value).toBe(0.25)
  request.answer(200, '{"awsResponse":{"Location":"x"}}')
  expect(await done).toEqual({ awsResponse: { Location: 'x' } })
  expect(upload.progress.value).toBe(1)
})

// Each row is status, body and expected reason. A message in a JSON body wins, then the text for
// that status, then the general one. The last row passes as a success in transmit() and fails only
// because its body is no JSON.
test.each([
  [0, '', 'upload_no_connection'],
  [401, '<html>', 'upload_signed_out'],
  [413, '', 'upload_too_large'],
  [500, '{"message":"Row 3 has no serial number"}', 'Row 3 has no serial number'],
  [502, '<html>', 'upload_failed'],
  [200, '<html>', 'upload_failed'],
])('a failure with %i says why', async (status, text, reason) => {
  const { done, request } = start()
  request.answer(status, text)
  await expect(done).rejects.toMatchObject({ reason })
})

test('an aborted upload gives nothing, whatever still comes', async () => {
  const { upload, done, request } = start()
  upload.abort()
  // The abort has already settled the promise with undefined, so this late answer changes nothing.
  request.answer(200, '{"awsResponse":{}}')
  expect(await done).toBeUndefined()
})

test('an upload can be called off before it has been permitted', async () => {
  // The permission stays out, so only the abort can end the race in send(), before there is a
  // request to cancel.
  answer({ permitUpload: () => later<never>().promise })
  const upload = new SignedUploadService('scoutingPicsUploadS3')
  const done = upload.send(new Blob())
  upload.abort()
  expect(await done).toBeUndefined()
})
