import type { PlotRecord } from '@/backend'

const FORM = '/kirvo-farms/create/'
export const CHOOSE_THERE = `${FORM}DIRECT`

/** Where to record an activity: on the only plot it can be for, else on one that the user picks there. */
export function activityRoute(
  plots: readonly PlotRecord[],
  { isScouting, isV2, deviceType }: { isScouting: boolean; isV2: boolean; deviceType?: string },
): string | undefined {
  const [first] = plots
  if (!first) return undefined
  const id = ({ _id }: PlotRecord) => encodeURIComponent(_id)
  if (isScouting) {
    const planted = plots.filter(({ crop }) => crop)
    const only = plots.length === 1 ? first : planted.length === 1 ? planted[0] : undefined
    return `${FORM}${only ? id(only) : 'DIRECT'}/SCOUTING`
  }
  if (plots.length > 1) return CHOOSE_THERE
  if (first.crop) return FORM + id(first)
  if (!isV2) return `/crop-add/${id(first)}?from=activityCreate`
  const device = deviceType ? `&deviceType=${encodeURIComponent(deviceType)}` : ''
  return `/crop-v2-add-crop/${id(first)}?from=activityCreate${device}`
}
