import { computed, getCurrentScope, ref, shallowReactive } from 'vue'
import { useKept } from '../useKept'
import { useLoad } from '../useLoad'

/** Lists of which one is shown at a time. Each is loaded when it is chosen first, and kept: a late answer finds its place. */
export function useChosenList<T>(load: (key: string, meanwhile: (found: T) => void) => Promise<T>) {
  const scope = getCurrentScope()!
  const selection = useKept('choice', ref(''))
  const slots = shallowReactive(new Map<string, ReturnType<typeof useLoad<T>>>())

  function slot(key: string) {
    const known = slots.get(key)
    if (known) return known
    const made = scope.run(() => useLoad<T>((_, meanwhile) => load(key, meanwhile)))!
    slots.set(key, made)
    return made
  }

  return {
    selection,
    slots,
    slot,
    shown: computed(() => (selection.value ? slot(selection.value) : undefined)),
    choose: (key: string) => void (selection.value = key),
  }
}
