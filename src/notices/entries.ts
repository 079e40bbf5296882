import { onScopeDispose, shallowReactive, watch } from 'vue'

interface Entries {
  /** Where they stand. */
  root: () => Element | null | undefined
  forget: () => void
}

const unsaved = shallowReactive(new Set<Entries>())

/** For entries that would be lost with their page or dialog: how to tell of them, and that they are saved. */
export function useEntries(root: Entries['root'] = () => undefined) {
  const own: Entries = { root, forget: () => void unsaved.delete(own) }
  onScopeDispose(own.forget)
  return { note: () => void unsaved.add(own), forget: own.forget }
}

/** The same for those of which one can tell at any time whether they are there. */
export function useUnsaved(isUnsaved: () => boolean, root?: Entries['root']) {
  const { note, forget } = useEntries(root)
  watch(isUnsaved, (now) => (now ? note() : forget()), { immediate: true, flush: 'sync' })
  return { noteSending: () => void sent.add(forget) }
}

/** Of the whole page, or inside one of its elements. */
const unsavedIn = (within?: Element) => [...unsaved].filter(({ root }) => !within || within.contains(root() ?? null))

/** Whether somebody has entered what is saved nowhere yet. */
export const hasUnsaved = (within?: Element) => unsavedIn(within).length > 0

/** With a new start that the user has agreed to, and with a sheet that has closed. */
export const dropUnsaved = (within?: Element) => unsavedIn(within).forEach((entries) => unsaved.delete(entries))

/** Forms that were sent, each with how to forget its entries once the backend has taken them. */
export const sent = new Set<() => void>()

/** Of each save that is under way, the forms that had been sent when it began. */
const saves = new Set<Set<() => void>>()
export const isSaving = () => saves.size > 0

export async function whileSaving<T>(answer: Promise<T>): Promise<T> {
  const forms = new Set(sent)
  saves.add(forms)
  try {
    return await answer
  } finally {
    saves.delete(forms)
  }
}

/** Whether all that has been entered is on its way to the backend. Who leaves meanwhile is told how it ended. */
export const isAllOnItsWay = () =>
  [...unsaved].every(({ forget }) => sent.has(forget) && [...saves].some((forms) => forms.has(forget)))

export function entriesSaved() {
  for (const forget of sent) forget()
  sent.clear()
}
