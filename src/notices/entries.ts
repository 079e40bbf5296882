import { getCurrentScope, onScopeDispose, shallowReactive, watch } from 'vue'

interface Entries {
  /** Where they stand. */
  root: () => Element | null | undefined
}

const unsaved = shallowReactive(new Set<Entries>())

/** What was sent and no save has taken along yet. */
const sent = new Set<Entries>()
/** Of each save that is under way, the entries that it has taken along. */
const saves = new Set<Set<Entries>>()
export const isSaving = () => saves.size > 0

/** For entries that would be lost with their page or dialog: how to tell of them, that they are sent, and that they are gone. */
export function useEntries(root: Entries['root'] = () => undefined) {
  const own: Entries = { root }
  const scope = getCurrentScope()!
  const forget = () => void unsaved.delete(own)
  onScopeDispose(forget)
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

/** Takes along what was sent: saved with it, or after a refusal as unsaved as before. */
export async function whileSaving<T>(send: () => Promise<T>): Promise<T> {
  const entries = new Set(sent)
  sent.clear()
  saves.add(entries)
  try {
    const answer = await send()
    for (const own of entries) unsaved.delete(own)
    return answer
  } finally {
    saves.delete(entries)
  }
}

/** For what has to be known right before a save: who leaves meanwhile has sent the entries, and they are still unsaved. */
export async function beforeSaving<T>(find: () => Promise<T>): Promise<T> {
  const entries = new Set(sent)
  saves.add(entries)
  try {
    return await find()
  } finally {
    saves.delete(entries)
  }
}

/** Whether all that has been entered is on its way to the backend. Who leaves meanwhile is told how it ended. */
export const isAllOnItsWay = () => [...unsaved].every((own) => [...saves].some((entries) => entries.has(own)))
