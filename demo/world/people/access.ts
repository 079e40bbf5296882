import type { User } from '../../../src/backend/records'
import { fail, type Caller } from '../../protocol/caller'
import { crops, type CropCycle } from '../crops/crops'
import { farms, type FarmRow } from '../land/farms'
import { plots, type PlotRow } from '../land/plots'
import { plotOfTelemetry } from '../devices/readings'

type Who = Pick<Caller, 'signedIn' | 'may'>

const noPlot = () => fail(404, 'plot_not_accessible_error')

const inScope = (user: User, plot: PlotRow) => !!user.scope?.plot?.includes(plot._id)

/** A plot that the caller may look at: one of the customer in context, or one shared with them. */
export function visiblePlot(caller: Who, id: string | undefined): PlotRow {
  const user = caller.signedIn()
  const plot = plots.get(id)
  return plot && (inScope(user, plot) || caller.may('SUPER_ADMIN')) ? plot : noPlot()
}

/** A plot that the caller may change: one of the customer in context. */
export function ownPlot(caller: Who, id: string | undefined): PlotRow {
  const plot = visiblePlot(caller, id)
  return plot.customer === caller.signedIn().customer || caller.may('SUPER_ADMIN')
    ? plot
    : fail(403, 'taking_action_on_others_plot_error')
}

/** The same for those who may set plots up: who only looks at them changes nothing. */
export function managedPlot(caller: Who & Pick<Caller, 'need'>, id: string | undefined): PlotRow {
  caller.need('MANAGE_FARM', 'ADD_FARM')
  return ownPlot(caller, id)
}

/** A plot that the caller may look at, for those who hold the id under which the plot's readings are kept. */
export const visiblePlotOfTelemetry = (caller: Who, sensorId: string) =>
  visiblePlot(caller, plotOfTelemetry(sensorId)?._id)

export function visibleCrop(caller: Who, cropId: string | undefined): CropCycle {
  const cycle = crops.get(cropId)
  visiblePlot(caller, cycle?.plotId)
  return cycle!
}

export function ownFarm(caller: Pick<Caller, 'signedIn'>, id: string | undefined): FarmRow {
  const farm = farms.get(id)
  return farm?.customer === caller.signedIn().customer ? farm! : fail(404, 'farm_not_accessible_error')
}

/** Plots of the customer in context that the user may see, in the order in which they were made. */
export const ownPlots = (user: User) => plots.find((plot) => plot.customer === user.customer && inScope(user, plot))

/** Plots of others that were shared with the user. */
export const sharedPlots = (user: User) =>
  plots.find((plot) => plot.customer !== user.customer && plot.sharedWith.includes(user._id))

export const ownFarms = (user: User) => farms.find((farm) => farm.customer === user.customer)
