import { call, type PlotRecord } from '@/backend'
import { now } from '@/format'
import { go, goUp, hasAccess, hasEntitlement, user } from '@/session'
import { sharedByPage } from '@/ui/sharedByPage'
import { useLoadOnce } from './loadOnce'
import { askForIrrigation } from './visitedIrrigation'
import { askAboutPlot } from './visitedPlot'
import { askForRanges } from './visitedRanges'

/**
 * What the pages of one plot share while somebody looks at it. Each item is asked for when it is first read, and once:
 * `visit.device.data` in a template is all a card needs. The next visit starts afresh.
 */
export function createVisit(plotId: string) {
  const loadOnce = useLoadOnce()
  const openedAt = now()
  const visited = askAboutPlot(loadOnce, plotId)

  /** Hours in which one can spray; nothing for customers who have not bought it. */
  const deltaTData = loadOnce(async () =>
    hasEntitlement('ENABLE_NEW_DELTA_T') || hasEntitlement('ENABLE_DELTA_T')
      ? call('getDeltaTData', plotId)
      : undefined,
  )

  const path = (...segments: string[]) =>
    `/plot-dashboard-v3/${[plotId, ...segments].map(encodeURIComponent).join('/')}`

  const isOwnPlot = () => !!user.value?.customer && isOwnedBy(visited.plot.data, user.value.customer)

  return {
    plotId,
    /** For what the tabs of other areas ask for as long as the visit lasts. */
    loadOnce,
    /** The visit's fixed "now": trends reach back from here. */
    openedAt,
    ...visited,
    ...askForRanges(loadOnce, plotId, visited),
    ...askForIrrigation(loadOnce, openedAt, visited),
    deltaTData,
    /** Whether the plot belongs to the user's own customer, not to one who shared it. */
    isOwnPlot,
    /** Whether the user may change what stands there: its crop, the start of its season, its drip lines. */
    mayManage: () => isOwnPlot() && hasAccess('MANAGE_FARM'),
    /** Address of a page of this plot: `path('current', 'my-sensors')`. */
    path,
    open: (...segments: string[]) => go(path(...segments)),
    /** Closes a page that was opened from that one. */
    closeTo: (...segments: string[]) => goUp(path(...segments)),
  }
}

const isOwnedBy = (plot: PlotRecord | undefined, customer: string) => plot?.customer === customer

export type Visit = ReturnType<typeof createVisit>

/** Everything on the page of a plot calls `useVisit`. */
export const [provideVisit, useVisit] = sharedByPage(createVisit)
