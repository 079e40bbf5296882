import { awaitsSeasonStart, cropKind, cropKinds, crops, type CropCycle } from './crops'
import { stagesOf } from './stages'
import { plots, type PlotRow } from '../land/plots'
import { gddBetween } from '../weather/weather'

/** Growing degree days of a crop until now, or until its harvest. */
export function totalGDD(cycle: CropCycle | undefined) {
  const plot = plots.get(cycle?.plotId)
  if (!cycle || !plot || awaitsSeasonStart(cycle)) return 0
  if (cycle.finalGDD !== undefined) return cycle.finalGDD
  const base = plot.gdd?.baseTemperature ?? cropKind(cycle.crop.cropIdentifier)?.baseTemperature ?? 10
  const since = cycle.transplantedOn ?? cycle.createdOn
  return Math.round(gddBetween(plot.place, base, since, cycle.harvestDate ?? Date.now()) + (cycle.gddCorrection ?? 0))
}

/** From which temperature on warmth counts for a crop, and how much of it takes it to its harvest. */
export function warmthFor(cropIdentifier: string) {
  const { identifier, baseTemperature } = cropKind(cropIdentifier) ?? cropKinds.all()[0]!
  return { baseTemperature, optimalGDD: stagesOf(identifier).at(-1)!.stageEndGDD }
}

export const cropOf = (plot: PlotRow) => crops.get(plot.activeCropId)
