import { watch } from 'vue'
import { connectionStatus, httpAddress } from '@/backend'
import { clockAhead, today } from '@/format/now'
import { fetchFile } from '@/limits'
import { isPhone } from './platform'

const TOLERATED = 2 * 60_000

/** Any answer of a host says what time it is. Only the shell may ask another host than the one that serves the page. */
export async function hostTime() {
  if (!isPhone) return (await fetchFile('/settings.json', { method: 'HEAD', cache: 'no-store' })).headers.get('date')
  const { CapacitorHttp } = await import('@capacitor/core')
  const { headers } = await CapacitorHttp.request({ method: 'HEAD', url: httpAddress('/') })
  return headers.Date ?? headers.date
}

async function compareClocks() {
  const asked = Date.now()
  const answer = await hostTime().catch(() => undefined)
  // It was written somewhere on the way. A phone that has slept meanwhile can't tell when.
  const ahead = (asked + Date.now()) / 2 - Date.parse(answer ?? '')
  if (!Number.isNaN(ahead) && Date.now() - asked < TOLERATED) clockAhead.value = Math.abs(ahead) > TOLERATED ? ahead : 0
}

/** Keeps a wrong clock, also one that is put right meanwhile, from moving the app to another day. */
export function followTrueTime() {
  const compare = () => void (connectionStatus.value === 'connected' && compareClocks())
  watch([connectionStatus, today], compare, { immediate: true })
}
