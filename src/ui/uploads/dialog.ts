import type { StoredFile } from '@/backend'

/** In what a dialog differs from the usual words: text keys or plain words. */
export interface UploadWords {
  title?: string
  about?: string
  browse?: string
  waiting?: string
  tooLarge?: string
  /** In a toast, once the file is stored. */
  stored?: string
  confirm?: string
  cancel?: string
}

/** What every dialog takes that sends one file. */
export interface UploadDialogProps {
  url: string
  words?: UploadWords
  /** File types that the chooser offers; workbooks where nothing is said. */
  accept?: string
  /** Bytes. */
  most?: number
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
