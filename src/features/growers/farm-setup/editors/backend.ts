/*
 * Declares the backend calls with which single properties of a plot or its crop are changed, and
 * adds them to those that `call` accepts.
 */
import type { DripDetails } from '@/backend'
import type { SoilTypeRecord } from '@/features/common/set-up-steps'

export type CultivationType = 'OPEN_CULTIVATION' | 'PROTECTED_CULTIVATION'

export interface PlotEditorMethods {
  getCurrentTotalGDD(plotId: string, cropId: string): number
  /** The degree days to add. */
  saveUpdatedGDD(plotId: string, cropId: string, increment: number): unknown
  updateTransplantationDate(cropId: string, day: Date): unknown
  updateSoilTypeOfPlot(plotId: string, soil: SoilTypeRecord): unknown
  updateCultivationTypeOfPlot(plotId: string, type: CultivationType): unknown
  updateCropV2IrrigationDripTimeForPlot(plotId: string, minutes: number): unknown
  updateCropV2IrrigationDripDetailsForPlot(plotId: string, details: DripDetails): unknown
}

/**
 * Merges with the interface declared there, so names and arguments are checked by the compiler;
 * nothing of it exists at run time.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends PlotEditorMethods {}
}
