import { onScopeDispose, watch, type Ref } from 'vue'
import type { PlotRecord } from '@/backend'
import { fetchPage } from '@/session'
import { firstScreen } from '@/ui/firstScreen'
import { whenIdle } from '@/ui/whenIdle'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import { dashboardRoute, hasDashboard } from './card/dashboardRoute'

/** Fetches the page that a tap on a plot opens, once the plots are there and the phone is idle. */
export function useDashboardAhead(plots: Ref<readonly PlotRecord[]>) {
  const isOpen = whilePageIsOpen()
  let callOff = () => {}

  const stop = watch(
    plots,
    () => {
      const plot = plots.value.find(hasDashboard)
      if (!plot) return
      stop()
      void firstScreen.then(() => isOpen() && (callOff = whenIdle(() => fetchPage(dashboardRoute(plot)))))
    },
    { flush: 'post' },
  )
  onScopeDispose(() => callOff())
}
