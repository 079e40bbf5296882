import { watch } from 'vue'
import { customer } from '@/session'
import { hasKept } from './kept'

/** Asks about what was paid in an earlier visit, whatever page is open. Most have nothing open, and load no more. */
export function followLeftOver() {
  watch(
    () => customer.value?._id,
    (id) => {
      if (id && hasKept()) import('./payments').then(({ confirmLeftOver }) => confirmLeftOver(), console.warn)
    },
    { immediate: true },
  )
}
