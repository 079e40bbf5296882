/*
 * Adds two methods to RemoteMethods by declaration merging, so that call knows their types.
 */
import type { VpdReport } from '@/features/plot-dashboard'

export interface SecondDashboardMethods {
  checkIfUserHasPlotAccess(plotId: string): boolean
  getVPDData(plotId: string): VpdReport | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends SecondDashboardMethods {}
}
