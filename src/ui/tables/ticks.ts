import { computed, ref } from 'vue'

/** Which rows have their box ticked, in the order of the table. */
export function useTicks<Row>(rows: () => readonly Row[], keyOf: (row: Row) => string) {
  const keys = ref(new Set<string>())
  const has = (row: Row) => keys.value.has(keyOf(row))

  return {
    has,
    chosen: computed(() => (keys.value.size ? rows().filter(has) : [])),
    tick(some: readonly Row[], on: boolean) {
      for (const row of some) keys.value[on ? 'add' : 'delete'](keyOf(row))
    },
    clear: () => keys.value.clear(),
  }
}
