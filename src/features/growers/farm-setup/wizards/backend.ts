/*
 * Describes the records and remote methods the set-up wizards use, and adds the methods to the
 * shared list that types call.
 */
import type { PlotCropRecord, PlotRecord } from '@/backend'
import type { Cultivation, SensorDepths } from '@/features/common/set-up-steps'

export interface NewPlot {
  name: string
  /** Acres. */
  plotSize: number
  /**
   * The type admits nothing but an empty array.
   */
  sensorNodes: []
  farmId: string
  cultivationType: Cultivation
  soil?: { type: string; identifier: string }
}

/**
 * transplantedOn may be left out, while date and crop are required.
 */
export interface NewCrop {
  date: Date
  transplantedOn?: Date
  crop: PlotCropRecord
}

export interface SetUpWizardMethods {
  createNewPlot(plot: NewPlot): string
  /**
   * Takes the whole plot again, with the _id that createNewPlot returned.
   */
  updatePlotNameAndSizeWhilePlotCreation(plot: NewPlot & { _id: string }): unknown
  /** Spelt so on the wire. */
  saveLocationOfPlot(plotId: string, location: { latitude: number; longnitude: number }): unknown
  setSoilMoistureDepth(depths: SensorDepths, plotId: string, serial: string): unknown
  setSoilTypeByPlotId(plotId: string, soil: { type: string; identifier: string }): unknown
  /**
   * The second argument only holds its place: the crop has to come third.
   */
  addNewCropToPlot(plotId: string, nothing: undefined, crop: NewCrop): unknown
  /** Nothing when the plot can take no device; a plot without a location has neither field. */
  isDeviceAdditionPossible(plotId: string): { latitude?: number; longnitude?: number } | undefined
  getNoDeviceActivePlotsByFarmId(farmId: string): PlotRecord[]
}

/**
 * Interfaces of the same name merge, so these methods join those declared elsewhere.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends SetUpWizardMethods {}
}
