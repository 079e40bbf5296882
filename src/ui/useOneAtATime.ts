import { ref } from 'vue'

/** Runs a task unless one is still running: a second tap sends nothing twice. */
export function useOneAtATime() {
  const busy = ref(false)
  async function once(task: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await task()
    } finally {
      busy.value = false
    }
  }
  return { busy, once }
}
