/*
 * Turns the backend's decision on irrigation into a function that writes the advice. A soil
 * advisory goes before the general message, but only with the irrigation framework.
 */
import { call } from '@/backend'
import { formatAs } from '@/format'
import { localizeDynamically, t } from '@/texts'
import { loadAdviceText } from '../shared/soilWords'

/** Whether and when to irrigate: looked up when it is shown. */
export async function askForAdvice(plotId: string): Promise<(() => string | undefined) | undefined> {
  const { decision, withIrrigationFramework } = (await call('getIrrigationAdvisory', plotId)) ?? {}
  if (!decision) return undefined
  const { value, water, message, messages } = decision
  const params = { time: formatAs('h a', value) ?? '', cropwater: water }
  const key = withIrrigationFramework && messages?.primarySoilAdvisory
  if (!key) return () => t(message, params)
  // Awaited here, because the function returned below writes its text at once and cannot wait.
  await loadAdviceText(key)
  return () => localizeDynamically(key, params)
}
