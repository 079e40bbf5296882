import { inject, provide, shallowRef, type InjectionKey } from 'vue'
import { sameValue, snapshot, type RemoteError } from '@/backend'
import { reportFault } from '@/errors'
import {
  confirm,
  dropUnsaved,
  hasUnsaved,
  mayLose,
  patiently,
  tellLost,
  type SentEntries,
  type SharedRecord,
} from '@/notices'
import { storedNow } from './storedNow'

/** The record that a form began with, which can tell whether it has changed while somebody wrote. */
export interface EditedRecord extends SharedRecord {
  /** Begins the form anew, which may be a part of the page. */
  showNewer: (form?: Element) => unknown
}

const EDITED_RECORD: InjectionKey<EditedRecord | undefined> = Symbol('edited record')

/** Pictures that are kept from strangers get another address with each answer. */
const SIGNATURE = /\?[^\s"'<>\\]*\bsig(nature)?=[^\s"'<>\\]*/gi
const comparable = (record: unknown): unknown =>
  JSON.parse(JSON.stringify(snapshot(record) ?? null).replace(SIGNATURE, ''))

interface Source<T> {
  read: () => Promise<T>
  /** Begins the form anew. */
  show: (newer: T) => unknown
  /** What of the record the form writes: the rest may change by itself. */
  written?: (record: T) => unknown
}

/** For whatever gives a form its record, of which others may make another one meanwhile. */
export function useBeginning<T>({ read, show, written = (record) => record }: Source<T>) {
  /** Came while somebody wrote. */
  const newer = shallowRef<T>()
  /** As it came: the form may change what it was given. */
  let begunWith: unknown
  const isSame = (now: T) => sameValue(comparable(written(now)), begunWith)

  const record: EditedRecord = {
    isOvertaken: () => newer.value !== undefined,
    async showNewer(form) {
      const found = newer.value
      if (found === undefined || (hasUnsaved(form) && !(await mayLose()))) return
      dropUnsaved(form)
      show(found)
    },
    async look() {
      const now = await storedNow<T | undefined>(read(), undefined)
      if (now === undefined) return
      begunWith ??= comparable(written(now))
      newer.value = isSame(now) ? undefined : now
    },
    noteSaved: () => (begunWith = newer.value = undefined),
  }
  return {
    record,
    newer,
    isSame,
    begin(record: T) {
      newer.value = undefined
      begunWith = comparable(written(record))
    },
    provideRecord: () => provide(EDITED_RECORD, record),
  }
}

/** For the form that begins with the record of its page. What lies inside the form changes the form, not the record. */
export function useRecord() {
  const record = inject(EDITED_RECORD, undefined)
  provide(EDITED_RECORD, undefined)
  return record
}

/**
 * Right before a save: looks at the records that it changes, and asks before the change of another is saved over.
 * Without an answer the save goes on, also for who has left the page meanwhile.
 */
export async function maySaveOver({ records, whileOnTheWay }: SentEntries, page: string, isOpen: () => boolean) {
  try {
    await patiently(whileOnTheWay(() => Promise.all(records.map(({ look }) => look()))))
  } catch (error) {
    // Who has signed out saves nothing any more, least of all for the next one.
    if ((error as RemoteError).silent) throw error
    reportFault(error)
  }
  if (!records.some(({ isOvertaken }) => isOvertaken())) return true
  if (!isOpen()) {
    tellLost(page, 'record_changed')
    return false
  }
  return confirm({
    title: 'save_over_question',
    text: 'save_over_question_help',
    tone: 'warning',
    confirmLabel: 'page_plotDetails_save',
  })
}
