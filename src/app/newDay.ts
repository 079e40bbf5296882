import { watch } from 'vue'
import { connectionStatus } from '@/backend'
import { today } from '@/format/now'
import { mayInterrupt } from '@/notices'
import { hostTime } from '@/phone/trueTime'
import { currentRoute, reloadPage } from '@/session'

const ASKS_EVERY = 20_000

/** A line that has slept may only look alive: a host has to answer, however often it is asked, or a new line to come. */
const backendIsThere = () =>
  new Promise<void>((resolve) => {
    let timer: ReturnType<typeof setTimeout>
    const stop = watch(connectionStatus, (status) => status === 'connected' && found())
    function found() {
      clearTimeout(timer)
      stop()
      resolve()
    }
    const look = () => (connectionStatus.value === 'connected' ? hostTime().then(found, lookAgain) : void lookAgain())
    const lookAgain = () => (timer = setTimeout(look, ASKS_EVERY))
    void look()
  })

/**
 * When the day has changed, and when the phone wakes after hours, a page about today starts afresh. Until it can be
 * asked for, and while somebody writes, what is there stays.
 */
export function renewWithTheDay() {
  watch(today, async () => {
    const page = currentRoute()?.meta.area
    if (!page?.ofToday) return
    await backendIsThere()
    await mayInterrupt()
    if (currentRoute()?.meta.area === page) reloadPage()
  })
}
