import { call } from '@/backend'
import { gatherPlots, inOrderOf } from '@/features/growers/plot-list'
import type { TrendsPlot } from '../backend'

/** The customer's own plots, of all farms or of one: first those whose device tells most. */
export async function loadOwnPlots(isActive: boolean, farmId?: string): Promise<TrendsPlot[]> {
  const filter = farmId === undefined ? null : { isEnterprise: true as const, filter: farmId }
  const answer = await call('getTrendsPlotSelectionPageData', filter, isActive)
  return inOrderOf((plot) => plot.device?.deviceType, gatherPlots(answer?.farms ?? []))
}

export async function loadSharedPlots(): Promise<TrendsPlot[]> {
  const plots = (await call('getSharedPlotsForUserV2')) ?? []
  return plots.map((plot) => ({ ...plot, farmName: plot.farm?.name }))
}
