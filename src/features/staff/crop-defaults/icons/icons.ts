import type { UploadWords } from '@/ui/uploads/spreadsheets'

/** What has a picture that staff replace, crops and growth stages: all in which their two pages differ. */
export interface Pictured {
  id: string
  picture?: string
}

export interface PictureKind {
  none: string
  list(): Promise<Pictured[]>
  upload: {
    url: string
    /** Form field that says for what the picture is. */
    field: string
    accept: string
    lead?: string
    words: UploadWords
  }
  store(id: string, address: string): Promise<unknown>
}
