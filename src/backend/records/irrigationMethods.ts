import type { DripDetails, PlotRecord } from './plot'

/** Whether to water a plot, and how much. */
export interface IrrigationAdviceRecord {
  irrigationRequired?: boolean
  /** When it was worked out: a record without it says nothing. */
  datetime?: Date
  /** Litres. */
  waterRequiredPerPlot?: number
  minutesToRunDripIrrigationForPlot?: number
}

export interface IrrigationMethods {
  getV2IrrigationStatusData(
    plot: PlotRecord,
    time?: Date,
  ): { irrigationData?: IrrigationAdviceRecord | Record<string, never>; rainfallChanceV2?: unknown } | undefined
  addDripDetailsToPlot(details: DripDetails, plotId: string): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends IrrigationMethods {}
}
