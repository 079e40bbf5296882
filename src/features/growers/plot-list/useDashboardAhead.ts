import { onScopeDispose, watch, type Ref } from 'vue'
import type { PlotRecord } from '@/backend'
import { fetchPage } from '@/session'
import { whenIdle } from '@/ui/whenIdle'
import { pageOf } from './card/dashboardRoute'

/** Until then the readings and pictures of the cards have the line to themselves (ms). */
const CARDS_FIRST = 1_500

/** Fetches the page that a tap on a plot opens, once the plots are there and the phone is idle. */
export function useDashboardAhead(plots: Ref<readonly PlotRecord[]>) {
  let callOff = () => {}
  const page = () => plots.value.map(pageOf).find(Boolean)

  const stop = watch(
    plots,
    () => {
      const path = page()
      if (!path) return
      const timer = setTimeout(() => (callOff = whenIdle(() => fetchPage(path))), CARDS_FIRST)
      callOff = () => clearTimeout(timer)
      stop()
    },
    { flush: 'post' },
  )
  onScopeDispose(() => callOff())
}
