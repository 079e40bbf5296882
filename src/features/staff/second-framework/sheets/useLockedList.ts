import { computed } from 'vue'
import { useLoad, type LoadingState } from '@/ui/useLoad'

/** A list that is asked for once it is known what is being read of it. */
export function useLockedList<T>(check: LoadingState, load: () => Promise<T>) {
  const isChecked = computed(() => check.data !== undefined)
  const list = useLoad(async () => (isChecked.value ? load() : undefined), [isChecked])
  return { data: list.data, state: computed(() => (isChecked.value ? list.state : check)) }
}
