import type { LocationQuery } from 'vue-router'

/** A new farm leads back to where it was missed. */
export function pathAfterFarm(farmId: string, { from, deviceId }: LocationQuery): string {
  if (from === 'one-step') return '/farm-management/create'
  if (from !== 'select-plot') return '/farm'
  const query = new URLSearchParams({ farmId, ...(typeof deviceId === 'string' && deviceId && { deviceId }) })
  return `/select-plot?${query}`
}
