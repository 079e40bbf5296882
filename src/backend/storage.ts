export type Store = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>

export const memoryStore = (values = new Map<string, string>()): Store => ({
  getItem: (key) => values.get(key) ?? null,
  setItem: (key, value) => void values.set(key, value),
  removeItem: (key) => void values.delete(key),
})

/** A browser may forbid storage: then things are kept until the page closes. */
export function deviceStore(): Store {
  try {
    localStorage.getItem('')
    return localStorage
  } catch {
    return memoryStore()
  }
}
