/*
 * Turns the `from` of an address, with the ids beside it, into the path that leads back.
 */
import type { LocationQuery } from 'vue-router'
import { pathTo } from '@/format'
import { textOf } from '../wizards/query'

/** Where somebody who adds no crop after all came from. */
export function returnPath(plotId: string, { from, farmId, deviceType }: LocationQuery): string {
  switch (textOf(from)) {
    case 'activityCreate':
      return pathTo`/plot-dashboard/${plotId}/${textOf(deviceType)}`
    case 'farmManagement':
      return pathTo`/farm/${textOf(farmId)}/plot/${plotId}?from=cropAddition`
    case 'plotDashboardV3':
      return pathTo`/plot-dashboard-v3/${plotId}/current/my-sensors`
    // A missing or unknown `from` ends here, so there is always somewhere to go.
    default:
      return '/dashboard'
  }
}
