/*
 * Gives `switchTo` the wanted state, a way to read the stored one and a toggle.
 */
import { call, needed, switchTo } from '@/backend'

export const switchTooltip = (id: string, isOn: boolean) =>
  switchTo(
    isOn,
    async () => (await needed(call('getTooltipDetails', id))).status === 'ON',
    () => call('toggleTooltipStatus', id),
  )
