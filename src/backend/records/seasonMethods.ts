import type { LocaleDocument } from '@/texts'
import type { CropStageHistory, PlotRecord } from './plot'

/** Where a season of the second crop framework stands. */
export interface CropV2Stage {
  growthStage?: { key?: string; cGDD?: number }
  updatedLocale?: LocaleDocument[]
  seasonStartLabel?: string
  totalGDD?: number
  currentStage?: string
}

/** The season that grows on a plot: its start, its stages and its end. */
export interface SeasonMethods {
  getPlotCropStageHistory(
    plots: { plotId: string; varietyIdentifier?: string; activeCropId?: string; crop?: unknown; geoCode?: string }[],
  ): CropStageHistory
  getCropV2LocaleForPlotCard(plot: PlotRecord): CropV2Stage

  getCropCreatedDate(cropId: string): { createdOn?: Date } | undefined
  getTransplantedOnDate(cropId: string): Date | undefined
  getActiveSeasonStartDateForPlot(plotId: string): Date | undefined
  /** How many days back a season may have begun: asked with (plot id, false) or (false, id of a crop configuration). */
  getCropDurationForTransplantation(plotId: string | false, property: string | false): { duration?: number } | undefined
  saveTransplantationDate(
    data: { plotId: string; transplantedOn: Date; /** Answers a question. */ isSmartFeedback?: true },
    flag: boolean,
  ): unknown
  endSeasonWithGivenEndDate(plotId: string, end: Date): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends SeasonMethods {}
}
