import { minute, parseDate } from '@/format'
import type { DeviceSubscriptionRecord } from './backend'

/** Until the next month has been billed, nobody pauses a device again that was restarted. */
export function isLocked({ restartData }: Pick<DeviceSubscriptionRecord, 'restartData'>, now = minute.value): boolean {
  const restarted = restartData && parseDate(restartData.restartedOn, 'MM/DD/YYYY')
  return !!restarted && now <= new Date(restarted.getFullYear(), restarted.getMonth() + 1, 2)
}
