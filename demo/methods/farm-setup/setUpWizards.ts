/*
 * Serves the wizards that set up a plot: creating it, placing it on the map, and giving it soil,
 * sensor depths and a crop. Each step is a call of its own that looks the plot up again, so
 * nothing is held between steps. Input that fails a check ends in the same refusal through refuse,
 * which has to throw because the writes follow directly.
 */
import type { NewPlot, SetUpWizardMethods } from '../../../src/features/growers/farm-setup/wizards/backend'
import type { Caller } from '../../protocol/caller'
import {
  devicesOf,
  createPlot,
  isSeasonStart,
  managedPlot,
  noteChange,
  ownFarm,
  ownPlot,
  ownPlots,
  plantCrop,
  plotRecord,
  setLocation,
  setSoil,
  soilOf,
  soils,
  world,
} from '../../world'
import type { Handlers } from '../handlers'
import { noteLocation } from '../shared/noteLocation'
import { noteCrop } from '../shared/seasonNotes'

const refuse = (caller: Caller) => caller.fail(400, 'set_up_entry_refused_error')

/**
 * Zero and ten million are both outside the range, and NaN and Infinity fail as well.
 */
const positive = (value: unknown) => typeof value === 'number' && value > 0 && value < 1e7
const isSoil = (identifier: string | undefined) => !!soils.get(identifier)

function plotDetails(caller: Caller, { name, plotSize, cultivationType, soil }: NewPlot) {
  const known = ['OPEN_CULTIVATION', 'PROTECTED_CULTIVATION'].includes(cultivationType)
  if (!known || typeof name !== 'string' || !name.trim() || name.length > 200 || !positive(plotSize)) refuse(caller)
  if (soil && !isSoil(soil.identifier)) refuse(caller)
  const { identifier } = soil ?? {}
  // The soil key is left out when no soil was chosen, instead of being written as undefined. The
  // soil's type comes from the store, not from the request.
  return { name, plotSize, cultivationType, ...(soil && { soil: { type: soilOf(identifier).soil, identifier } }) }
}

export const setUpWizards: Handlers<SetUpWizardMethods> = {
  createNewPlot(plot) {
    this.need('ADD_FARM')
    // Arguments are evaluated from left to right, so the farm and the details have both been
    // checked before createPlot runs.
    const made = createPlot(ownFarm(this, plot.farmId)._id, plotDetails(this, plot), this.signedIn())
    noteChange(this, 'PLOT_ADD', made, { entity: plotRecord(made) })
    return made._id
  },

  updatePlotNameAndSizeWhilePlotCreation(plot) {
    this.need('ADD_FARM')
    const farmId = ownFarm(this, plot.farmId)._id
    // Farm and plot are each checked for ownership, since this update can also move the plot to
    // another farm.
    world.plots.update(ownPlot(this, plot._id)._id, { ...plotDetails(this, plot), farmId })
  },

  saveLocationOfPlot(plotId, { latitude, longnitude }) {
    const plot = managedPlot(this, plotId)
    // Stated as what must hold and then negated, so that NaN or a missing coordinate is refused.
    if (!(Math.abs(latitude) <= 90 && Math.abs(longnitude) <= 180)) refuse(this)
    setLocation(plot._id, latitude, longnitude)
    noteLocation(this, plot)
  },

  setSoilMoistureDepth({ primary, secondary }, plotId) {
    const plot = managedPlot(this, plotId)
    if (!positive(primary) || !positive(secondary)) refuse(this)
    noteChange(this, 'SOIL_MOISTURE_SENSOR_DEPTH_ADD', plot, { entity: { primary, secondary } })
    world.plots.update(plot._id, { sensorDepth: { primary, secondary } })
  },

  setSoilTypeByPlotId(plotId, { identifier }) {
    const { _id } = managedPlot(this, plotId)
    if (!isSoil(identifier)) refuse(this)
    setSoil(_id, identifier)
  },

  addNewCropToPlot(plotId, _, { date, transplantedOn, crop }) {
    const plot = managedPlot(this, plotId)
    // The transplanting date is optional, but if given it must pass the same test as the start
    // date.
    if (!isSeasonStart(date) || (transplantedOn && !isSeasonStart(transplantedOn)) || !crop?.cropIdentifier)
      refuse(this)
    plantCrop(plot._id, { crop, date, transplantedOn })
    noteCrop(this, plot)
  },

  isDeviceAdditionPossible(plotId) {
    const { _id, latitude, longnitude } = ownPlot(this, plotId)
    // Undefined means that no device can be added because one is there. An empty object means that
    // one can, but the plot has no location yet.
    if (devicesOf(_id).length) return undefined
    // Compared with undefined because 0 is a valid latitude.
    return latitude === undefined ? {} : { latitude, longnitude }
  },

  getNoDeviceActivePlotsByFarmId(farmId) {
    const { _id } = ownFarm(this, farmId)
    return ownPlots(this.signedIn())
      .filter((plot) => plot.farmId === _id && plot.isActive && !devicesOf(plot._id).length)
      .map((plot) => plotRecord(plot))
  },
}
