import type { LocationQuery } from 'vue-router'
import { pathTo } from '@/format'

/** A new farm leads back to where it was missed. */
export function pathAfterFarm(farmId: string, { from, deviceId }: LocationQuery): string {
  if (from === 'one-step') return pathTo`/farm-management/create?farmId=${farmId}`
  if (from !== 'select-plot') return '/farm'
  const query = new URLSearchParams({ farmId, ...(typeof deviceId === 'string' && deviceId && { deviceId }) })
  return `/select-plot?${query}`
}
