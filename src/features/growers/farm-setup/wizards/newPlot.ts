/*
 * Builds the record sent for a plot from what was entered, for creating as well as for changing
 * it.
 */
import type { SoilTypeRecord } from '@/features/common/set-up-steps'
import type { NewPlot } from './backend'
import type { PlotEntry } from './PlotAdd.vue'

/**
 * Without a soil the key is missing altogether, as spreading undefined adds nothing.
 */
export const newPlot = (
  { name, size, cultivationType }: PlotEntry,
  farmId: string,
  soil?: SoilTypeRecord,
): NewPlot => ({
  name,
  plotSize: size,
  sensorNodes: [],
  farmId,
  cultivationType,
  ...(soil && { soil: { type: soil.soil, identifier: soil.identifier } }),
})
