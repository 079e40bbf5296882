import { hourStart } from '../clock'
import { cropIn, inForce, type Whose } from '../knowledge/inForce'
import { plots, type PlotRow } from '../land/plots'
import { gddBetween } from '../weather/weather'
import { cropConfigurations } from './cropConfigurations'
import { awaitsSeasonStart, cropKind, cropKinds, crops, type CropCycle } from './crops'
import { propertySetAt } from './propertySets'
import { stagesOf } from './stages'

const amount = (said: unknown) => (String(said ?? '').trim() && Number(said) >= 0 ? Number(said) : undefined)

/** From which temperature on warmth counts for a crop, and how much of it takes it to its harvest. */
export function warmthFor(whose: Whose) {
  const { identifier, baseTemperature } = cropKind(cropIn(whose)) ?? cropKinds.all()[0]!
  const said =
    typeof whose === 'string'
      ? undefined
      : inForce(whose, (key) => (cropConfigurations.get(key) ?? propertySetAt(key))?.mainProperties)
  return {
    baseTemperature: amount(said?.baseTemperature) ?? baseTemperature,
    optimalGDD: amount(said?.totalGDD) || stagesOf(typeof whose === 'string' ? identifier : whose).at(-1)!.stageEndGDD,
  }
}

export const cropOf = (plot: PlotRow) => crops.get(plot.activeCropId)

/** Growers may choose another one for the crop that stands on the plot. */
export function baseTemperatureOf(cycle: CropCycle) {
  const plot = plots.get(cycle.plotId)
  const chosen = plot?.activeCropId === cycle._id ? plot.gdd?.baseTemperature : undefined
  return chosen ?? warmthFor(cycle).baseTemperature
}

/** Growing degree days of a crop until its harvest, or until the clock last struck: all pages see the same for an hour. */
export function totalGDD(cycle: CropCycle | undefined) {
  const plot = plots.get(cycle?.plotId)
  if (!cycle || !plot || awaitsSeasonStart(cycle)) return 0
  if (cycle.finalGDD !== undefined) return cycle.finalGDD
  const since = cycle.transplantedOn ?? cycle.createdOn
  const until = cycle.harvestDate ?? hourStart(Date.now())
  return Math.round(gddBetween(plot.place, baseTemperatureOf(cycle), since, until) + (cycle.gddCorrection ?? 0))
}

/** Something changes on which it depends: plots whose growers have chosen nothing else follow. */
export function changeWarmth<Changed>(change: () => Changed) {
  const isUsual = (plot: PlotRow) => {
    const { baseTemperature, optimalGDD } = warmthFor(cropOf(plot)!)
    return plot.gdd?.baseTemperature === baseTemperature && plot.gdd.optimalGDD === optimalGDD
  }
  const following = plots.find((plot) => !!cropOf(plot) && isUsual(plot))
  const changed = change()
  for (const plot of following) if (!isUsual(plot)) plots.update(plot._id, { gdd: warmthFor(cropOf(plot)!) })
  return changed
}
