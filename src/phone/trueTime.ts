import { ref, watch } from 'vue'
import { connectionStatus, httpAddress } from '@/backend'
import { clockAhead, today } from '@/format/now'
import { fetchFile, LIMITS, within } from '@/limits'
import { isPhone } from './platform'

const TOLERATED = 2 * 60_000
const ASKS_EVERY = 20_000

/** Counts what a host has answered: a line that has slept may only look alive. */
export const hostAnswers = ref(0)

/** Any answer of a host says what time it is. Only the shell may ask another host than the one that serves the page. */
async function hostTime() {
  if (!isPhone) return (await fetchFile('/settings.json', { method: 'HEAD', cache: 'no-store' })).headers.get('date')
  const { CapacitorHttp } = await import('@capacitor/core')
  const { headers } = await within(LIMITS.file, CapacitorHttp.request({ method: 'HEAD', url: httpAddress('/') }))
  return headers.Date ?? headers.date
}

async function compareClocks(): Promise<void> {
  const asked = Date.now()
  const answer = await hostTime()
  // It was written somewhere on the way. A phone that has slept meanwhile can't tell when.
  if (Date.now() - asked > TOLERATED) return compareClocks()
  hostAnswers.value++
  const ahead = (asked + Date.now()) / 2 - Date.parse(answer ?? '')
  if (!Number.isNaN(ahead)) clockAhead.value = Math.abs(ahead) > TOLERATED ? ahead : 0
}

/** Keeps a wrong clock, also one that is put right meanwhile, from moving the app to another day. Asks until it is told. */
export function followTrueTime() {
  let again: ReturnType<typeof setTimeout> | undefined
  function compare() {
    clearTimeout(again)
    if (connectionStatus.value === 'connected') compareClocks().catch(() => (again = setTimeout(compare, ASKS_EVERY)))
  }
  watch([connectionStatus, today], compare, { immediate: true })
}
