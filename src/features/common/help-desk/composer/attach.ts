import { reactive } from 'vue'
import { callAside, needed } from '@/backend'
import { showError } from '@/notices'
import type { SentFile } from '../backend'

/** A photo or recording of the message: it is sent at once, and kept until the server has it or the user drops it. */
export interface Attachment {
  readonly name: string
  /** As a data URL. */
  readonly content: string
  stored?: SentFile
  failed: boolean
  send(): Promise<void>
  drop(): void
}

export function attach(type: 'IMAGE' | 'AUDIO', name: string, content: string): Attachment {
  const dropped = new AbortController()
  const attachment: Attachment = reactive({
    name,
    content,
    stored: undefined,
    failed: false,
    async send() {
      attachment.failed = false
      try {
        attachment.stored = await needed(callAside(dropped.signal, 'uploadFileForSupportTicket', content, name, type))
      } catch (error) {
        if (dropped.signal.aborted) return
        attachment.failed = true
        showError(error)
      }
    },
    drop: () => dropped.abort(),
  })
  void attachment.send()
  return attachment
}

export const locationsOf = (attachments: readonly Attachment[]) =>
  attachments.flatMap(({ stored }) => (stored ? [stored.Location] : []))

export const areStored = (attachments: readonly Attachment[]) => attachments.every(({ stored }) => stored)
