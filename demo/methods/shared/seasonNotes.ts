import type { Caller } from '../../protocol/caller'
import {
  endSeason,
  noteChange,
  plotRecord,
  setSeasonStart,
  totalGDD,
  world,
  type CropCycle,
  type PlotRow,
} from '../../world'

/** A plot with its crop and its farm, as notes about a season name them. */
function placeOf({ plotId }: CropCycle) {
  const plot = world.plots.get(plotId)!
  return { plot, record: plotRecord(plot), farmName: world.farms.get(plot.farmId)?.name }
}

/** The crop that has just come onto a plot. */
export function noteCrop(caller: Caller, plot: PlotRow) {
  const { crop, transplantedOn } = world.crops.get(plot.activeCropId)!
  noteChange(caller, 'PLOT_CROP_ADDED', plot, { entity: { crop, transplantedOn, gdd: plot.gdd } })
}

export function harvest(caller: Caller, plotId: string, harvestDate: Date) {
  endSeason(plotId, harvestDate)
  noteChange(caller, 'PLOT_CROP_HARVEST', world.plots.get(plotId)!, { entity: { harvestDate } })
}

/** A season ends with the last device of its plot, no earlier than it began. */
export function harvestWithDevice(
  caller: Caller,
  { plotId, createdOn, transplantedOn: start = createdOn }: CropCycle,
  day: Date,
) {
  harvest(caller, plotId, day < start ? start : day)
}

export function noteGDD(caller: Caller, cycle: CropCycle, increment: number) {
  const { plot, record, farmName } = placeOf(cycle)
  const oldValue = totalGDD(cycle)
  const entity = { plotData: record, farmData: { name: farmName } }
  noteChange(caller, 'PLOT_TOTAL_GDD_UPDATE', plot, { entity, oldValue, newValue: oldValue + increment })
}

export function moveSeasonStart(caller: Caller, cycle: CropCycle, day: Date) {
  const before = cycle.transplantedOn
  setSeasonStart(cycle._id, day)
  const { plot, record, farmName } = placeOf(cycle)
  const entity = { plot: record, farmName, oldTransplantationDate: before, transplantationDate: day }
  noteChange(caller, before ? 'UPDATE_TRANSPLANTATION_DATE' : 'ADD_TRANSPLANTATION_DATE', plot, { entity })
}
