import { hoursSince } from '@/format'
import type { MyDeviceListEntry } from './backend'

/** What is wrong with a device on a plot, as a text key. A battery of which nothing is known is not called empty. */
export function warningOf({ lastSensorData, batteryData }: Pick<MyDeviceListEntry, 'lastSensorData' | 'batteryData'>) {
  if (batteryData?.battery === 0) return 'page_dashboard_0_battery'
  return hoursSince(lastSensorData?.datetime) <= 2 ? undefined : 'page_dashboard_sync_error'
}
