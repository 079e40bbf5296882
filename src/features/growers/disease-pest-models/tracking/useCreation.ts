/*
 * Runs `create` as a saving and turns the answer 'Exist' into a thrown error, so that a taken name
 * counts as a failure. The flag for it falls back when the name changes or `forget` is called.
 */
import { ref, watch } from 'vue'
import { needed, RemoteError } from '@/backend'
import { showError } from '@/notices'
import { useSaving } from '@/ui/useSaving'

/** Creates something under a name that may be taken, which the text `taken` says. */
export function useCreation(
  create: () => Promise<string | undefined>,
  name: () => string,
  taken: string,
  done: () => void,
) {
  const isTaken = ref(false)
  const forget = () => (isTaken.value = false)
  watch(name, forget)

  const { busy, save } = useSaving({
    async send() {
      const answer = await needed(create().then((answer) => answer || undefined))
      // Set before the throw, because `failed` reads it to leave a taken name out of `showError`.
      isTaken.value = answer === 'Exist'
      if (isTaken.value) throw new RemoteError('taken', taken)
    },
    done,
    failed: (error) => isTaken.value || showError(error),
  })
  return { busy, save, isTaken, forget }
}
