import { call } from '@/backend'
import { createToast, showError } from '@/notices'
import { currentRoute } from '@/session'
import { pageTexts, t } from '@/texts'

/**
 * Whether the user may look at the plot, while the page's code is on its way. Without an answer the page opens: it
 * says itself what did not load, and the backend checks every call of it.
 */
export async function enter(plotId: string): Promise<string | undefined> {
  void import('./PlotDashboard.vue').catch(() => {})
  try {
    const answer = call('checkIfUserHasPlotAccess', plotId)
    if (await Promise.race([answer.then(Boolean), new Promise<true>((open) => setTimeout(open, 6000, true))])) return
    await pageTexts('older-dashboards')
    createToast('plot-access', t('plot_access_refused'), 'error')
    return '/dashboard'
  } catch (error) {
    showError(error)
    return currentRoute()?.fullPath ?? '/dashboard'
  }
}
