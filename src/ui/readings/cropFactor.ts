/*
 * Turns the backend's INVALID_KC into a toast that states the allowed range, and leaves other
 * failures to showError.
 */
import { RemoteError } from '@/backend'
import { createToast, showError } from '@/notices'
import { t } from '@/texts'

export const KC_LIMITS = { min: 0, max: 1.5 }

/** Says why a crop factor was refused. */
export function showKcRefusal(reason: unknown) {
  if (reason instanceof RemoteError && reason.error === 'INVALID_KC')
    createToast('error', t('page_dashboard_kc_min_max', KC_LIMITS), 'error')
  else showError(reason)
}
