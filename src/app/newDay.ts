import { watch } from 'vue'
import { connectionStatus } from '@/backend'
import { today } from '@/format/now'
import { mayInterrupt } from '@/notices'
import { hostAnswers } from '@/phone/trueTime'
import { currentRoute, reloadPage } from '@/session'

/** Comes with a new line, or once a host has answered over the one that there is: `followTrueTime` asks for that. */
const backendIsThere = () =>
  new Promise<void>((resolve) => {
    const isConnected = () => connectionStatus.value === 'connected'
    const stop = watch([isConnected, hostAnswers], ([connected]) => {
      if (!connected) return
      stop()
      resolve()
    })
  })

/**
 * When the day has changed, and when the phone wakes after hours, a page about today starts afresh. Until it can be
 * asked for, and while somebody writes, what is there stays.
 */
export function renewWithTheDay() {
  watch(today, async (_day, _before, onCleanup) => {
    const page = currentRoute()?.meta.area
    if (!page?.ofToday) return
    let isOvertaken = false
    onCleanup(() => (isOvertaken = true))
    await backendIsThere()
    await mayInterrupt()
    if (!isOvertaken && currentRoute()?.meta.area === page) reloadPage()
  })
}
