import type { AdvisoryRecord } from '@/features/growers/advisories'

/** Longitude first. */
export type Position = [longitude: number, latitude: number]

/** An outline of a plot. Its last corner is the first once more. */
export interface PlotMarker {
  _id: string
  coordinates: Position[]
}

export interface MappedPlot {
  _id: string
  /** None until somebody says where the plot lies. */
  latitude?: number
  longnitude?: number
  seasonId?: string
}

export interface HealthPicture {
  /** The one to show first. */
  isCurrentRecord?: boolean
  generalHealthImage?: string
  dateOfUpload: Date | string
  /** Square metres. */
  totalAreaOfPlot?: number
  /** The outline whose box the picture fills. The first picture may lack it: its outline comes along. */
  plotMarkerId?: string
}

export interface SatelliteAdvisory {
  _id: string
  /** DD-MM-YYYY */
  date: string
  identifier: string
  data?: AdvisoryRecord
}

export interface SatelliteMethods {
  getplotGisTagInfo(plotId: string): { plotDetails: MappedPlot; marker?: PlotMarker; showDemo?: boolean }
  insertPoly(ring: Position[], plotId: string): unknown
  satelliteImageryPlotGisTagInfo(plotId: string): { plotDetails: MappedPlot; marker?: PlotMarker }
  getPlotMarkerById(id: string): PlotMarker
  /** Some pictures around the wanted one, or the newest ones, oldest first. */
  getInitialSatelliteImagery(
    plotId: string,
    showImage?: string,
  ): {
    records?: HealthPicture[]
    noMoreLeftRecords?: boolean
    noMoreRightRecords?: boolean
    initialMarker?: PlotMarker
  }
  getPreviousSatelliteImages(
    plotId: string,
    before: HealthPicture['dateOfUpload'],
  ): { leftRecords?: HealthPicture[]; noMoreLeftRecords?: boolean }
  getNextSatelliteImages(
    plotId: string,
    after: HealthPicture['dateOfUpload'],
  ): { rightRecords?: HealthPicture[]; noMoreRightRecords?: boolean }
  getSatelliteDiseasePestAdvisories(plotId: string): SatelliteAdvisory[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends SatelliteMethods {}
}
