import { computed, shallowRef, watch } from 'vue'
import type { StoredFile } from '@/backend'
import { now } from '@/format'
import { hasAccess, user } from '@/session'
import { useLoad } from '../useLoad'
import type { UploadDialogProps } from './dialog'

type Nothing = null | undefined | false | ''

/** The file that the server reads at present. */
export interface PendingSheet {
  fileName?: string
}

/** The file in force. */
export interface SheetInForce {
  fileName?: string
  uploadedByName?: string
  email?: string
  uploadedOn?: Date
  signedURL?: string
}

/** A stored file and its sender, as every request to read it carries them. */
export interface SheetToRead {
  awsResponse: StoredFile
  uploadInfo: { uploadedOn: Date; uploadedBy: string; fileName: string }
}

/** What surrounds the call that queues a file: a mark for later visits after it, or a lock before it. */
type Order<About> =
  | { mark(sheet: SheetToRead, about: About): Promise<unknown> }
  | { lock(sheet: SheetToRead, about: About): Promise<string> }

/**
 * One kind of spreadsheet that staff upload and the server reads: everything that differs from the others. `Scope` says
 * which one is meant, `Entries` what is entered beside the file.
 */
export type SpreadsheetKind<
  Scope = undefined,
  File extends SheetInForce = SheetInForce,
  Pending extends PendingSheet = PendingSheet,
  Entries = unknown,
> = {
  endpoint: string
  /** Who may upload; without it whoever sees the page. */
  right?: Parameters<typeof hasAccess>[0]
  texts: {
    /** The control that opens the dialog, and the same where a file is in force. */
    add: string
    replace?: string
    /** Said while the server reads a file. */
    pending: string
  }
  dialog?: Partial<UploadDialogProps>
  /** A file that was picked is still there when the dialog opens again. */
  keepsDialog?: boolean
  /** Form fields that go with the file. */
  fields?: (about: Scope & Entries) => Record<string, string>
  check(scope: Scope): Promise<Pending | true | Nothing>
  inForce?: (scope: Scope) => Promise<File | Nothing>
  /** The file in force also shows while another one is being read. */
  keepsFile?: boolean
  /** Has the server read the file; `lock` is the id that the lock gave. */
  queue(sheet: SheetToRead, about: Scope & Entries, lock: string): Promise<unknown>
} & Order<Scope & Entries>

/** The course of one spreadsheet: the file in force, the one being read, and the way to send another. */
export function useSpreadsheet<Scope, File extends SheetInForce, Pending extends PendingSheet, Entries>(
  kind: SpreadsheetKind<Scope, File, Pending, Entries>,
  scope: () => Scope,
) {
  const scopeKey = () => JSON.stringify(scope())
  /** Sent from here just now: shows before the server says so itself. */
  const sent = shallowRef<PendingSheet>()
  watch(scopeKey, () => (sent.value = undefined))

  const check = useLoad(async () => (await kind.check(scope())) || null, [scopeKey])
  const isIdle = computed(() => check.data.value === null && !sent.value)
  const mayAsk = computed(() => kind.keepsFile || isIdle.value)
  const file = useLoad(async () => (mayAsk.value && (await kind.inForce?.(scope()))) || undefined, [scopeKey, mayAsk])

  const pending = computed<Pending | PendingSheet | undefined>(() => {
    const said = check.data.value
    return (said === true ? {} : said) || sent.value
  })

  /** The lock of a file that could not be queued yet. */
  let held: { sheet: SheetToRead; aboutKey: string; lock: string } | undefined

  /** For `send` of the upload dialog. A repeated one goes on where the refused one stood. */
  async function send(awsResponse: StoredFile, fileName: string, entries?: Entries) {
    const key = scopeKey()
    const about = { ...scope(), ...entries } as Scope & Entries
    const aboutKey = JSON.stringify(about)
    let sheet: SheetToRead = {
      awsResponse,
      uploadInfo: { uploadedOn: now(), uploadedBy: user.value?._id ?? '', fileName },
    }
    try {
      if ('lock' in kind) {
        if (held?.sheet.awsResponse !== awsResponse || held.aboutKey !== aboutKey)
          held = { sheet, aboutKey, lock: await kind.lock(sheet, about) }
        sheet = held.sheet
        await kind.queue(sheet, about, held.lock)
        held = undefined
      } else await kind.queue(sheet, about, '')
    } catch (error) {
      // Perhaps somebody else's file is being read by now.
      if (!held) void check.reload()
      throw error
    }

    if (key === scopeKey()) sent.value = { fileName }
    void settle(key, 'mark' in kind ? kind.mark(sheet, about) : undefined)
  }

  /** What the server says in the end holds. */
  async function settle(key: string, marked?: Promise<unknown>) {
    await marked?.catch(() => undefined)
    if (key !== scopeKey()) return
    await check.reload()
    if (key === scopeKey() && !check.error.value) sent.value = undefined
  }

  return {
    check: check.state,
    file: file.state,
    inForce: file.data,
    pending,
    /** Offered until a file is known to be read: the server decides. */
    mayUpload: computed(() => (!kind.right || hasAccess(kind.right)) && !pending.value),
    send,
  }
}
