import { ref } from 'vue'
import { user } from '@/session'
import { useSaving } from '@/ui/useSaving'

export type Format = 'csv' | 'xlsx'

interface Report {
  send: (format: Format) => Promise<unknown>
  /** Asks who has no e-mail address for one; `mail` goes on from there. */
  askEmail: () => void
}

/** Orders a report, which comes by e-mail. */
export function useReport({ send, askEmail }: Report) {
  const format = ref<Format>()
  const isOrdered = ref(false)
  const { busy, save } = useSaving({ send, done: () => (isOrdered.value = true) })

  const mail = () => save(format.value!)

  function order(wanted: Format) {
    if (busy.value) return
    format.value = wanted
    if (user.value && user.value.emails === undefined) askEmail()
    else void mail()
  }

  return { busy, isOrdered, order, mail, isOnItsWay: (one: Format) => busy.value && format.value === one }
}
