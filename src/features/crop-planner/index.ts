import { hasEntitlement, isKnown } from '@/session'

/** The crop planner of a season; nothing where the app has none to show. */
export function plannerRoute(seasonId?: string): string | undefined {
  const planner = hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') ? 'crop-planner-vue-v2' : 'crop-planner-vue'
  const route = `/${planner}/season/${encodeURIComponent(seasonId ?? '')}`
  return seasonId && isKnown(route) ? route : undefined
}
