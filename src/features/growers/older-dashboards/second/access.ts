import { call } from '@/backend'
import { createToast } from '@/notices'
import { go } from '@/session'
import { t } from '@/texts'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'

/**
 * Sends away who may not look at the plot. The backend checks every call: the page need not wait for this answer, and
 * says itself what did not load.
 */
export function useAccess(plotId: string) {
  const isOpen = whilePageIsOpen()
  call('checkIfUserHasPlotAccess', plotId).then(
    async (hasAccess) => {
      if (hasAccess || !isOpen()) return
      // Said last, in place of what was refused meanwhile.
      await go('/dashboard', { replace: true })
      createToast('plot-access', t('plot_access_refused'), 'error')
    },
    () => {},
  )
}
