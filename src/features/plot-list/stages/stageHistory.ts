/*
 * Joins a plot's details with its crop's stage history, which needs the crop data from the first
 * answer.
 */
import { call, type CropStageSpan, type PlotRecord } from '@/backend'

export interface PlotStages {
  plot?: PlotRecord
  stages: CropStageSpan[]
  gdd?: number
}

/** The growth stages of the crop on a plot; none where nothing grows. */
export async function loadPlotStages(plotId: string): Promise<PlotStages> {
  const plot = await call('getPlotDetails', plotId)
  if (!plot?.crop) return { plot, stages: [] }
  const { _id, activeCropId, crop, geoCode } = plot
  const history = await call('getPlotCropStageHistory', [
    { plotId: _id, varietyIdentifier: crop.varietyIdentifier, activeCropId, crop, geoCode: geoCode?.zipcode },
  ])
  // Both maps are keyed by plot id; a plot absent from them gets an empty list and an undefined
  // gdd.
  return { plot, stages: history?.cropStagesMap?.[plotId] ?? [], gdd: history?.plotGDDMap?.[plotId] }
}
