import { call, type CropStageSpan, type PlotRecord } from '@/backend'
import { cropQuestions } from '../plots'

export interface PlotStages {
  plot?: PlotRecord
  stages: CropStageSpan[]
  gdd?: number
}

/** The growth stages of the crop on a plot; none where nothing grows. */
export async function loadPlotStages(plotId: string, meanwhile = (_: PlotStages) => {}): Promise<PlotStages> {
  const plot = await call('getPlotDetails', plotId)
  if (!plot?.crop) return { plot, stages: [] }
  meanwhile({ plot, stages: [] })
  const history = await call('getPlotCropStageHistory', cropQuestions([plot]))
  return { plot, stages: history?.cropStagesMap?.[plotId] ?? [], gdd: history?.plotGDDMap?.[plotId] }
}
