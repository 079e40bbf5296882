import { watch } from 'vue'
import { connectionStatus } from '@/backend'
import { today } from '@/format/now'
import { mayInterrupt } from '@/notices'
import { hostTime } from '@/phone/trueTime'
import { currentRoute, reloadPage } from '@/session'

/** A line that has slept may only look alive: a host has to answer, or a new line to come. */
const backendIsThere = () =>
  new Promise<void>((resolve) => {
    const stop = watch(connectionStatus, (status) => status === 'connected' && found())
    function found() {
      stop()
      resolve()
    }
    if (connectionStatus.value === 'connected') hostTime().then(found, () => {})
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
