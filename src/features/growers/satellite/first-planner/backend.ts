/*
 * Declares the answers and call signatures for a plot's dated satellite pictures and the advice
 * between two days, and merges them into `RemoteMethods`, so that `call` checks names and
 * arguments against them. Nothing but types comes from here.
 */
import type { AdvisoryRecord } from '@/features/growers/advisories'
import type { MappedPlot, PlotMarker } from '../backend'

export interface DatedPicture {
  /** For display. */
  date: string
  datetime: Date
  data?: {
    generalHealthImage?: string
    /** Square metres. */
    areaDistribution?: { healthyRegionArea?: number; unhealthyRegionArea?: number }
  }
}

export interface AdvisoryOfDay {
  _id?: string
  identifier: string
  data?: AdvisoryRecord
}

type Period = [seasonId: string, plotId: string, from: Date, to: Date]

export interface PlannerSatelliteMethods {
  getGisPlotDetails(plotId: string): MappedPlot
  getImageUrl(plotId: string): { generalHealthImage?: string }[]
  /** The latest one last. */
  getImagesWithDates(plotId: string): DatedPicture[]
  getCoordinates(plotId: string): Pick<PlotMarker, 'coordinates'>
  /**
   * Keyed by day. `usePlotPictures` looks the keys up with the `date` texts of the method below,
   * so both must write a day alike.
   */
  getDiseasePestCropPlanner(...period: Period): Record<string, AdvisoryOfDay[]>
  getDiseasePestCropPlannerDates(...period: Period): { date: string }[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends PlannerSatelliteMethods {}
}
