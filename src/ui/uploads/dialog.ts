import type { StoredFile } from '@/backend'

/** What every dialog takes that sends one file. Texts are text keys or plain words. */
export interface UploadDialogProps {
  show?: boolean
  url: string
  mainTitle?: string
  subTitle?: string
  browseFileTitle?: string
  inProgressTitle?: string
  /** Bytes. */
  most?: number
  tooLargeTitle?: string
  /** Said in a toast once the file is stored. */
  storedTitle?: string
  confirmTitle?: string
  cancelTitle?: string
  /** Kept for pages that pass it. */
  successMail?: string
  fileType?: string
  /** Of the input that takes the file. */
  fileId?: string
  /** Form fields that go with the file. */
  fields?: Record<string, string>
  /** It stays open at Escape. */
  ignoresEscape?: boolean
  /** Something beside the file is still missing. */
  disabled?: boolean
  /** No file is asked for yet. */
  withheld?: boolean
  /**
   * What follows the confirmation. The dialog is busy until the answer and closes with success; after a refusal the
   * file stays, and the same can be tried again. Without it the dialog tells the page and is done for good.
   */
  send?: (details: StoredFile, fileName: string) => Promise<unknown>
}

export interface UploadDialogEvents {
  'close-handler': []
  'confirm-file-upload-handler': [details: StoredFile, fileName: string]
}
