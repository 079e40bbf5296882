import { getCurrentScope, onScopeDispose, shallowReactive, watch } from 'vue'

/** A record that others may change while somebody writes. */
export interface SharedRecord {
  /** Reads it once more. */
  look: () => Promise<unknown>
  isOvertaken: () => boolean
  /** It has changed by the entries themselves. */
  noteSaved: () => void
}

interface Entries {
  /** Where they stand. */
  root: () => Element | null | undefined
  /** What they change. */
  record?: SharedRecord
}

const unsaved = shallowReactive(new Set<Entries>())

/** What was sent and no save has taken along yet. */
const sent = new Set<Entries>()
/** Of each save that is under way, the entries that it has taken along. */
const saves = new Set<Set<Entries>>()
export const isSaving = () => saves.size > 0

/** For entries that would be lost with their page or dialog: how to tell of them, that they are sent, and that they are gone. */
export function useEntries(root: Entries['root'] = () => undefined, record?: SharedRecord) {
  const own: Entries = { root, record }
  const scope = getCurrentScope()!
  const forget = () => void unsaved.delete(own)
  onScopeDispose(() => {
    forget()
    sent.delete(own)
  })
  return {
    /** What is changed after it was sent isn't saved with it. A field that is taken away may still tell of a change. */
    note() {
      if (!scope.active) return
      unsaved.add(own)
      for (const entries of [sent, ...saves]) entries.delete(own)
    },
    noteSending: () => void sent.add(own),
    forget,
  }
}

/** The same for those of which one can tell at any time whether they are there. */
export function useUnsaved(isUnsaved: () => boolean, root?: Entries['root']) {
  const { note, noteSending, forget } = useEntries(root)
  watch(isUnsaved, (now) => (now ? note() : forget()), { immediate: true, flush: 'sync' })
  return { noteSending }
}

/** Of the whole page, or inside one of its elements. */
const unsavedIn = (within?: Element) => [...unsaved].filter(({ root }) => !within || within.contains(root() ?? null))

/** Whether somebody has entered what is saved nowhere yet. */
export const hasUnsaved = (within?: Element) => unsavedIn(within).length > 0

/** With a new start that the user has agreed to, and with a sheet that has closed. */
export const dropUnsaved = (within?: Element) => unsavedIn(within).forEach((entries) => unsaved.delete(entries))

/** Takes along what was sent, for one save: saved with it, or after a refusal as unsaved as before. */
export function takeSent() {
  const entries = new Set(sent)
  sent.clear()
  const records = [...new Set([...entries].flatMap(({ record }) => record ?? []))]

  /** Who leaves meanwhile has sent them. */
  async function whileOnTheWay<T>(task: () => Promise<T>): Promise<T> {
    saves.add(entries)
    try {
      return await task()
    } finally {
      saves.delete(entries)
    }
  }

  return {
    records,
    whileOnTheWay,
    save: <T>(send: () => Promise<T>) =>
      whileOnTheWay(async () => {
        const answer = await send()
        for (const own of entries) unsaved.delete(own)
        for (const record of records) record.noteSaved()
        return answer
      }),
  }
}
export type SentEntries = ReturnType<typeof takeSent>

/** For a save without a look at what others have changed: whoever calls it has looked already, or needn't. */
export const whileSaving = <T>(send: () => Promise<T>): Promise<T> => takeSent().save(send)

/** Whether all that has been entered is on its way to the backend. Who leaves meanwhile is told how it ended. */
export const isAllOnItsWay = () => [...unsaved].every((own) => [...saves].some((entries) => entries.has(own)))
