import { watch } from 'vue'
import { subscribe, userId } from '@/backend'
import type { AppPublications } from './backend'

/** Holds a publication while somebody is signed in and the calling component exists. */
export function useSubscription(name: keyof AppPublications) {
  watch(
    userId,
    (id) => {
      if (id) subscribe(name)
    },
    { immediate: true },
  )
}
