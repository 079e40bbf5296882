import type { PlotCropRecord } from './plot'

/** One crop on one plot, from planting to harvest. */
export interface CropCycleRecord {
  _id: string
  plotId: string
  crop: PlotCropRecord
  createdOn: Date
  transplantedOn?: Date
  harvestDate?: Date
}
