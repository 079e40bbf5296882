import { computed, ref, watch } from 'vue'

/**
 * The plots of an alarm or a model as the backend holds them, and how the user departs from them: what nobody touched or
 * sees stays as it is, also when another phone has changed it meanwhile.
 */
export function useChosenPlots(held: () => string[]) {
  const applied = ref<string[]>([])
  const added = ref<string[]>([])
  const removed = ref<string[]>([])
  watch(held, (ids) => (applied.value = ids), { immediate: true })

  const chosen = computed({
    get: () => [...new Set([...applied.value.filter((id) => !removed.value.includes(id)), ...added.value])],
    set(ids) {
      added.value = ids.filter((id) => !applied.value.includes(id))
      removed.value = applied.value.filter((id) => !ids.includes(id))
    },
  })
  /** To be told what the backend has taken. */
  function settle(ids: string[]) {
    applied.value = ids
    added.value = removed.value = []
  }
  return { applied, chosen, settle }
}
