import { showError, showSuccess } from '@/notices'
import { useOneAtATime } from '@/ui/useOneAtATime'

type Emit = (event: 'close') => void

/** Saves once at a time; only what the backend has taken is told and ends the editor. */
export function useSaving(emit: Emit, saved: () => void, success: string) {
  const { busy, once } = useOneAtATime()
  const save = (send: () => Promise<unknown>) =>
    once(async () => {
      try {
        await send()
      } catch (error) {
        return showError(error)
      }
      showSuccess(success)
      saved()
      emit('close')
    })
  return { busy, save }
}
