import { onScopeDispose, shallowReactive, watch } from 'vue'

interface Entries {
  /** Where they stand. */
  root: () => Element | null | undefined
}

const unsaved = shallowReactive(new Set<Entries>())

/** Tells of entries that would be lost with their page or dialog. */
export function useUnsaved(isUnsaved: () => boolean, root: Entries['root'] = () => undefined) {
  const own = { root }
  watch(isUnsaved, (now) => (now ? unsaved.add(own) : unsaved.delete(own)), { immediate: true, flush: 'sync' })
  onScopeDispose(() => unsaved.delete(own))
}

/** Whether somebody has entered what is saved nowhere yet: on the whole page, or inside one of its elements. */
export const hasUnsaved = (within?: Element) =>
  within ? [...unsaved].some(({ root }) => within.contains(root() ?? null)) : unsaved.size > 0

/** For a new start that the user has agreed to. */
export const dropUnsaved = () => unsaved.clear()

/** Forms that were sent, each with how to forget its entries once the backend has taken them. */
export const sent = new Set<() => void>()

export function entriesSaved() {
  for (const forget of sent) forget()
  sent.clear()
}
