import type { PlotRecord } from '@/backend'
import { pathTo } from '@/format'
import { hasAccess, mayRecord } from '@/session'

export const CHOOSE_THERE = '/kirvo-farms/create/DIRECT'

/** Whether the user writes down what they see, and nothing else. */
export const onlyScouts = () => mayRecord('SCOUTING') && !hasAccess('ADD_FARM_EXPENSE')

/** Where to record an activity: on the only plot it can be for, else on one that the user picks there. */
export function activityRoute(
  plots: readonly PlotRecord[],
  { isScouting, isV2, deviceType }: { isScouting: boolean; isV2: boolean; deviceType?: string },
  mayPlant: boolean,
): string | undefined {
  const [first] = plots
  if (!first) return undefined
  if (isScouting) {
    const planted = plots.filter(({ crop }) => crop)
    const only = plots.length === 1 ? first : planted.length === 1 ? planted[0] : undefined
    return pathTo`/kirvo-farms/create/${only?._id ?? 'DIRECT'}/SCOUTING`
  }
  if (plots.length > 1) return CHOOSE_THERE
  if (first.crop || !mayPlant) return pathTo`/kirvo-farms/create/${first._id}`
  if (!isV2) return pathTo`/crop-add/${first._id}?from=activityCreate`
  const query = new URLSearchParams({ from: 'activityCreate', ...(deviceType && { deviceType }) })
  return pathTo`/crop-v2-add-crop/${first._id}?${query}`
}
