import { onScopeDispose, watch, type Ref } from 'vue'
import type { PlotRecord } from '@/backend'
import { fetchPage } from '@/session'
import { firstScreen } from '@/ui/firstScreen'
import { whenIdle } from '@/ui/whenIdle'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import { pageOf } from './card/dashboardRoute'

/** Fetches the page that a tap on a plot opens, once the plots are there and the phone is idle. */
export function useDashboardAhead(plots: Ref<readonly PlotRecord[]>) {
  const isOpen = whilePageIsOpen()
  let callOff = () => {}
  const page = () => plots.value.map(pageOf).find(Boolean)

  const stop = watch(
    plots,
    () => {
      const path = page()
      if (!path) return
      stop()
      void firstScreen.then(() => isOpen() && (callOff = whenIdle(() => fetchPage(path))))
    },
    { flush: 'post' },
  )
  onScopeDispose(() => callOff())
}
