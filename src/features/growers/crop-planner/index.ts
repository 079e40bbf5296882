import { pathTo } from '@/format'
import { hasEntitlement, isKnown } from '@/session'
import { onDemand } from '@/ui/onDemand'

/** What was advised on one day, as the planner shows it. */
export const AdvisoryDay = onDemand(() => import('./cards/AdvisoryDay.vue'))

/** The crop planner of a season; nothing where the app has none to show. */
export function plannerRoute(seasonId?: string): string | undefined {
  const planner = hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') ? 'crop-planner-vue-v2' : 'crop-planner-vue'
  const route = pathTo`/${planner}/season/${seasonId}`
  return seasonId && isKnown(route) ? route : undefined
}
