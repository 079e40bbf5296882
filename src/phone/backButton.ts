import { createToast } from '@/notices'
import { t } from '@/texts'

const TWICE_WITHIN = 2000

/** Closes what lies open over the page; else the second of two quick presses leaves the app. */
export function backButton(takeBack: () => boolean, leave: () => void) {
  let last = 0
  return () => {
    if (takeBack()) return
    const now = Date.now()
    if (now - last < TWICE_WITHIN) return leave()
    last = now
    createToast('exit_app_toast', t('press_once_more_to_exit'))
  }
}
