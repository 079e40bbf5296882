import { watch } from 'vue'
import { subscribe, userId } from '@/backend'

/** Holds a publication while somebody is signed in and the calling component exists. */
export function useSubscription(name: string) {
  watch(
    userId,
    (id) => {
      if (id) subscribe(name)
    },
    { immediate: true },
  )
}
