import { call, needed } from '@/backend'
import type { PendingSheet, SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { ParseAction, ParseJob, RunningJob } from '../backend'

/** What is being read: as the backend tells of it, or as it was sent just now. */
export type PendingJob = RunningJob & PendingSheet

interface Kind<About> {
  /** Of which others are locked while one is being read. */
  actions: ParseAction[]
  /** What a job says beside its file. */
  job(about: About): Omit<ParseJob, 'awsResponse' | 'actionItem' | 'uploadInfo'> & {
    action: ParseAction
    subject: Partial<ParseJob['uploadInfo']>
  }
  prepare?: (about: About) => Promise<unknown>
}

/** A workbook of the crop framework: everybody else is locked out first, then it is queued. */
export function workbook<Scope, Entries>({
  actions,
  job,
  prepare,
}: Kind<Scope & Entries>): SpreadsheetKind<Scope, object, PendingJob, Entries> {
  const jobOf = ({ awsResponse, uploadInfo }: SheetToRead, about: Scope & Entries, parserId?: string): ParseJob => {
    const { action, subject, ...content } = job(about)
    return {
      ...content,
      awsResponse,
      actionItem: { action, passedDate: uploadInfo.uploadedOn, ...(parserId && { parserId }) },
      uploadInfo: { ...uploadInfo, ...subject },
    }
  }
  return {
    endpoint: '/api/cropV2Framework',
    right: 'ADD_CROP_V2_INFO_MGMT',
    check: () => call('checkCropV2ParserInProgress', actions),
    prepare,
    lock: (sheet, about) => needed(call('setCropV2ParserInProgress', jobOf(sheet, about))),
    queue: (sheet, about, parserId) => call('queueCropV2ForParsing', jobOf(sheet, about, parserId)),
  }
}
