import type { LocationQuery } from 'vue-router'
import { textOf } from '../wizards/query'

/** Where somebody who adds no crop after all came from. */
export function returnPath(plotId: string, { from, farmId, deviceType }: LocationQuery): string {
  const plot = encodeURIComponent(plotId)
  switch (textOf(from)) {
    case 'activityCreate':
      return `/plot-dashboard/${plot}/${encodeURIComponent(textOf(deviceType))}`
    case 'farmManagement':
      return `/farm/${encodeURIComponent(textOf(farmId))}/plot/${plot}?from=cropAddition`
    case 'plotDashboardV3':
      return `/plot-dashboard-v3/${plot}/current/my-sensors`
    default:
      return '/dashboard'
  }
}
