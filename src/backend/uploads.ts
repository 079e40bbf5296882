import { ref } from 'vue'
import { LineError, RemoteError } from '@/errors'
import { LIMITS } from '@/limits'
import { loginToken } from './accounts'
import { call, httpAddress, needed } from './connection'
import { decode } from './wireValues'

export type UploadDirective =
  | 'attachedIssuePicsUploadS3'
  | 'scoutingPicsUploadS3'
  | 'coBrandingLogoPicsUploadS3'
  | 'feedImageUploadS3'
  | 'homePagePromptImageUploadS3'
  | 'notificationBannerImageUploadS3'
  | 'inAppAnnouncementsBannerUploadS3'
  | 'inAppAnnouncementsImageUploadS3'
  | 'inAppAnnouncementsVideoUploadS3'

export interface UploadMethods {
  /** A short-lived permission to store one file: where to put it, and where everybody finds it afterwards. */
  permitUpload(
    directive: UploadDirective,
    file: { name: string; type: string; size: number },
  ): { putTo: string; address: string }
}

declare module '@/backend/call' {
  interface RemoteMethods extends UploadMethods {}
}

/** What an endpoint may weigh when nothing smaller is said. */
export const MOST_BYTES = 10_000_000

const json = (text: string): { message?: string } | undefined => {
  try {
    return decode(text) as { message?: string }
  } catch {
    return undefined
  }
}

const reasons: Record<number, string> = {
  401: 'upload_signed_out',
  403: 'upload_not_allowed',
  413: 'upload_too_large',
}

/** One request with its progress. It settles once; an aborted one gives nothing. */
class Sending {
  readonly progress = ref(0)
  private request?: XMLHttpRequest
  private isOver = false
  private end = () => {}
  /** Gives nothing, once the upload is aborted. */
  protected readonly over = new Promise<undefined>((resolve) => (this.end = () => resolve(undefined)))

  abort() {
    this.isOver = true
    this.end()
    this.request?.abort()
  }

  protected transmit(method: string, address: string, body: XMLHttpRequestBodyInit, headers: Record<string, string>) {
    if (this.isOver) return Promise.resolve(undefined)
    const request = (this.request = new XMLHttpRequest())
    return new Promise<string | undefined>((resolve, reject) => {
      const fail = (status: number) =>
        reject(new RemoteError(status, json(request.responseText)?.message || reasons[status] || 'upload_failed'))
      const lost = () => reject(new LineError(0, 'upload_no_connection'))
      let silence: ReturnType<typeof setTimeout>
      const heard = () => {
        clearTimeout(silence)
        silence = setTimeout(() => {
          lost()
          request.abort()
        }, LIMITS.upload)
      }
      request.open(method, address)
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
      request.upload.onprogress = ({ loaded, total }) => {
        heard()
        if (total) this.progress.value = loaded / total
      }
      request.onload = () => {
        if (request.status < 200 || request.status > 299) return fail(request.status)
        this.progress.value = 1
        resolve(request.responseText)
      }
      request.onerror = lost
      request.onabort = () => resolve(undefined)
      request.onloadend = () => clearTimeout(silence)
      heard()
      request.send(body)
    })
  }
}

/** Stores one file in the public object store and gives its address; nothing when it was aborted. */
export class SignedUploadService extends Sending {
  constructor(private readonly directive: UploadDirective) {
    super()
  }

  async send(file: Blob): Promise<string | undefined> {
    const name = file instanceof File ? file.name : ''
    const about = { name, type: file.type, size: file.size }
    const permit = await Promise.race([needed(call('permitUpload', this.directive, about)), this.over])
    if (!permit) return undefined
    const answer = await this.transmit('PUT', httpAddress(permit.putTo), file, { 'content-type': file.type })
    return answer === undefined ? undefined : httpAddress(permit.address)
  }
}

/** Sends files to an endpoint under /api/ and gives its answer; nothing when it was aborted. */
export class EndpointUpload<Answer = { awsResponse: StoredFile }> extends Sending {
  constructor(private readonly path: string) {
    super()
  }

  async send(files: File | readonly File[], fields: Record<string, string> = {}): Promise<Answer | undefined> {
    const form = new FormData()
    for (const [name, value] of Object.entries(fields)) form.append(name, value)
    for (const file of [files].flat()) form.append('files[]', file)
    const text = await this.transmit('POST', httpAddress(this.path), form, {
      authorization: `Bearer ${loginToken() ?? ''}`,
    })
    if (text === undefined) return undefined
    const answer = json(text)
    if (!answer) throw new RemoteError('no-json', 'upload_failed')
    return answer as Answer
  }
}

/** What an endpoint says about a stored file. */
export interface StoredFile {
  Location: string
  [detail: string]: unknown
}

/** "data:image/png;base64,…" as a file's content. */
export function b64toBlob(dataUrl: string, type = ''): Blob {
  const bytes = atob(dataUrl.slice(dataUrl.indexOf(',') + 1))
  return new Blob([Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))], { type })
}

/** About how many kilobytes an image weighs, from the length of its whole data URL. */
export const estimatedImageSizeKb = (length: number) => (4 * Math.ceil(length / 3) * 0.5624896334383812) / 1000

/** The same for a file that nobody has read yet. */
export const estimatedFileSizeKb = ({ type, size }: Blob) =>
  estimatedImageSizeKb(`data:${type || 'application/octet-stream'};base64,`.length + 4 * Math.ceil(size / 3))
