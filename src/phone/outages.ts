/*
 * Counts tries to connect by watching the status; the sync flush lets changes within one tick
 * count, too.
 */
import { watch } from 'vue'
import { connectionStatus } from '@/backend'
import { createToast } from '@/notices'
import { t } from '@/texts'

const TRIES_BEFORE_A_WORD = 6
const TEXT = 'not_connected_to_internet'

/** One toast per outage, after some tries to connect. Short outages add up. */
export function tellOutages() {
  let tries = 0
  let told = false
  watch(
    connectionStatus,
    (status) => {
      if (status === 'connecting') {
        const text = t(TEXT)
        // Six tries are only counted, the seventh tells. While t gives back the bare key, the
        // toast is left to a later try.
        if (!told && tries >= TRIES_BEFORE_A_WORD && text !== TEXT) {
          createToast('error', text, 'error')
          told = true
        } else tries++
      } else if (status === 'connected' && told) {
        told = false
        tries = 0
      }
    },
    { immediate: true, flush: 'sync' },
  )
}
