export type Store = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>

export const memoryStore = (values = new Map<string, string>()): Store => ({
  getItem: (key) => values.get(key) ?? null,
  setItem: (key, value) => void values.set(key, value),
  removeItem: (key) => void values.delete(key),
})

/** A browser may forbid storage, or have no room left: then things are kept until the page closes. */
export function deviceStore(): Store {
  const kept = memoryStore()
  const attempt = <T>(act: () => T) => {
    try {
      return act()
    } catch {
      return undefined
    }
  }
  return {
    getItem: (key) => kept.getItem(key) ?? attempt(() => localStorage.getItem(key)) ?? null,
    setItem(key, value) {
      kept.removeItem(key)
      try {
        localStorage.setItem(key, value)
      } catch {
        // What stood there before would count again on the next visit.
        attempt(() => localStorage.removeItem(key))
        kept.setItem(key, value)
      }
    },
    removeItem(key) {
      kept.removeItem(key)
      attempt(() => localStorage.removeItem(key))
    },
  }
}
