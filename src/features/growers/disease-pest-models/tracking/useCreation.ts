import { ref, watch } from 'vue'
import { needed } from '@/backend'
import { useSaving } from '@/ui/useSaving'

/** Creates something under a name that may be taken. */
export function useCreation(create: () => Promise<string | undefined>, name: () => string, done: () => void) {
  const isTaken = ref(false)
  const forget = () => (isTaken.value = false)
  watch(name, forget)

  const { busy, save } = useSaving({
    send: () => needed(create().then((answer) => answer || undefined)),
    done(answer) {
      if (answer === 'Exist') isTaken.value = true
      else done()
    },
  })
  return { busy, save, isTaken, forget }
}
