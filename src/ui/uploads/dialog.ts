import type { StoredFile } from '@/backend'

/** What every dialog takes that sends one file. Texts are text keys. */
export interface UploadDialogProps {
  show?: boolean
  url: string
  mainTitle?: string
  subTitle?: string
  browseFileTitle?: string
  inProgressTitle?: string
  /** Kept for pages that pass it. */
  successMail?: string
  fileType?: string
}

export interface UploadDialogEvents {
  'close-handler': []
  'confirm-file-upload-handler': [details: StoredFile, fileName: string]
}
