import type { CropV2PropertyRecord, DripDetails, PlotRecord } from '@/backend'

/** Where a plot lies, as crop configurations name places. */
export interface PlotLocation {
  country?: string
  state?: string
  district?: string
}

export type LocatedPlot = Partial<PlotRecord> & { location?: PlotLocation }

/** The configuration that fits the plot, and what the grower told about this season. */
export interface CropDetails extends Omit<CropV2PropertyRecord, '_id'> {
  propertyId: CropV2PropertyRecord['_id']
  transplantedOn?: Date
  /** "1" to "20". */
  numberOfPickings?: string
}

export interface NewCropV2 extends CropDetails {
  cropIdentifier: string
  varietyIdentifier: string
  dripDetails?: DripDetails
}

export interface CropAdditionMethods {
  /** The event with which the season of a crop begins. */
  getSeasonStartIdentifier(cropIdentifier: string): string | undefined
  getLocationDetails(zipcode: string): PlotLocation | undefined
  /** Anything but an empty answer means that the crop is there. */
  addV2NewCropToPlot(plot: LocatedPlot, crop: NewCropV2): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropAdditionMethods {}
}
