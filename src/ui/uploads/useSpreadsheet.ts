import { computed, ref, shallowRef, watch } from 'vue'
import type { StoredFile } from '@/backend'
import { now } from '@/format'
import { hasAccess, user } from '@/session'
import { useLoad } from '../useLoad'
import { ways, type SheetEvent, type SheetState } from './sheetStates'

type Nothing = null | undefined | false | ''

/** The file that the server reads at present. */
export interface PendingSheet {
  fileName?: string
}

/** As the server tells of it. Of one that was sent just now, its name alone is known. */
export type ShownSheet<Pending> = Partial<Pending> & PendingSheet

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
  /** Form fields that go with the file. */
  fields?: (about: Scope & Entries) => Record<string, string>
  check(scope: Scope): Promise<Pending | true | Nothing>
  inForce?: (scope: Scope) => Promise<File | Nothing>
  /** What must hold before the server is asked to read anything. */
  prepare?: (about: Scope & Entries) => Promise<unknown>
  /** Has the server read the file; `lock` is the id that the lock gave. */
  queue(sheet: SheetToRead, about: Scope & Entries, lock: string): Promise<unknown>
} & Order<Scope & Entries>

/**
 * The course of one spreadsheet: the file in force, the one being read, and the way to send another. `onRead` runs when
 * what a file brings has changed.
 */
export function useSpreadsheet<Scope, File extends SheetInForce, Pending extends PendingSheet, Entries>(
  kind: SpreadsheetKind<Scope, File, Pending, Entries>,
  scope: () => Scope,
  onRead?: () => unknown,
) {
  const scopeKey = () => JSON.stringify(scope())
  const state = ref<SheetState>('none')
  const happens = (event: SheetEvent) => (state.value = ways[state.value][event] ?? state.value)
  /** Sent from here: shows before the server says so itself. */
  const sent = shallowRef<PendingSheet>()
  /** The server's id for the place that is taken. */
  let lock: string | undefined

  const check = useLoad(async () => ({ running: (await kind.check(scope())) || null }), [scopeKey])
  const file = useLoad(async () => (await kind.inForce?.(scope())) || undefined, [scopeKey])
  watch(scopeKey, () => (state.value = 'none'), { flush: 'sync' })
  watch(check.data, (said) => said && happens(said.running ? 'reads one' : 'reads none'), { flush: 'sync' })
  watch(state, (now) => {
    if (now !== 'done') return
    void file.reload()
    onRead?.()
  })

  const pending = computed<ShownSheet<Pending> | undefined>(() => {
    if (!['queued', 'being read', "someone else's"].includes(state.value)) return undefined
    const running = check.data.value?.running
    return (running === true ? {} : (running ?? sent.value)) as ShownSheet<Pending> | undefined
  })

  /** For `send` of the upload dialog. After a refusal the place on the server is kept for the next file. */
  async function send(awsResponse: StoredFile, fileName: string, entries?: Entries) {
    const key = scopeKey()
    const about = { ...scope(), ...entries } as Scope & Entries
    const sheet: SheetToRead = {
      awsResponse,
      uploadInfo: { uploadedOn: now(), uploadedBy: user.value?._id ?? '', fileName },
    }
    const tell = (event: SheetEvent) => key === scopeKey() && happens(event)

    async function queue() {
      await kind.prepare?.(about)
      if (!('lock' in kind)) return kind.queue(sheet, about, '')
      // The server keeps a place for a while only.
      if (state.value === 'marked') await check.reload()
      const held = state.value === 'marked' ? lock : undefined
      lock = held ?? (await kind.lock(sheet, about))
      tell('mark')
      await kind.queue(sheet, about, lock)
    }

    tell('send')
    try {
      await queue()
    } catch (error) {
      tell('refuse')
      // Perhaps somebody else's file is being read by now.
      void check.reload()
      throw error
    }
    sent.value = { fileName }
    tell('queue')
    void settle('mark' in kind ? kind.mark(sheet, about).then(() => tell('mark')) : undefined)
  }

  /** The server knows best, once it has been told. */
  async function settle(marked?: Promise<unknown>) {
    await marked?.catch(() => undefined)
    await check.reload()
  }

  return {
    state,
    check: check.state,
    file: file.state,
    inForce: file.data,
    pending,
    /** Offered until a file is known to be read: the server decides. */
    mayUpload: computed(() => (!kind.right || hasAccess(kind.right)) && !pending.value),
    send,
  }
}
