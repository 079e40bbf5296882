import type { Caller } from '../../protocol/caller'
import { noteChange, world, type PlotRow } from '../../world'

/** Where a plot has just been placed on the map. */
export function noteLocation(caller: Caller, plot: PlotRow) {
  const { name, farmId, latitude, longnitude } = plot
  const [plotDetails, farmDetails] = [{ name }, { name: world.farms.get(farmId)?.name }]
  noteChange(caller, 'PLOT_LAT_LONG_ADDED', plot, { entity: { plotDetails, farmDetails, latitude, longnitude } })
}
