import { call, needed, RemoteError, type PlotRecord } from '@/backend'

export const OTHER_CROP = 'other-crop'

/**
 * Ends the season of the crop that the page has shown, and of no other: on another phone it may have ended, and the next
 * crop been planted. What stands there by now has to be known, since an ended season is gone for good.
 */
export async function endSeasonOf(plotId: string, shown: PlotRecord | undefined, day: Date) {
  const { activeCropId } = await needed(call('getPlotDetails', plotId))
  if (shown && activeCropId && activeCropId !== shown.activeCropId)
    throw new RemoteError(OTHER_CROP, 'season_of_other_crop_error')
  return call('endSeasonWithGivenEndDate', plotId, day)
}
