/*
 * Answers the remote calls that run, report on and connect irrigation systems, working on the
 * valves and connections held in the world module. Status, power, start and stop calls pass
 * through `connected`, which refuses a plot whose system is not the one named; the last three come
 * by way of `valveOf`, which also demands the trigger right and an own plot. Customer calls meet
 * in a connection row: authenticating writes it under an id made of customer and system, and the
 * other calls look it up by that id. A start that the valve cannot take comes back as a failure
 * status, while other refusals go through `fail`.
 */
import type { IrrigationControllerMethods } from '../../../src/features/growers/irrigation-controller/backend'
import type { Caller } from '../../protocol/caller'
import {
  ago,
  connectionId,
  connections,
  dateText,
  DAY,
  farms,
  finishedIrrigations,
  HOUR,
  irrigationSystemOf,
  mapValves,
  MINUTE,
  ownPlot,
  ownPlots,
  startValve,
  stopValve,
  systemKinds,
  valves,
  valveStatus,
  visiblePlot,
  type PlotRow,
} from '../../world'
import type { Handlers } from '../handlers'

/** Milliseconds or litres: nobody waters for longer than a day. */
const MOST_AT_ONCE = DAY

/** Keys shorter than this are known to nobody. */
const SHORTEST_KEY = 6

function connected(caller: Caller, plot: PlotRow, system: string) {
  // The optional chaining lets a plot without any system fail here too, as undefined equals no
  // system name.
  if (irrigationSystemOf(plot)?.system.identifier !== system)
    caller.fail('NOT_CONNECTED', 'irrigation_system_not_connected_error')
  return plot
}

function valveOf(caller: Caller, plotId: string, system: string) {
  caller.need('MANAGE_FARM_IRRIGATION_TRIGGER')
  const plot = connected(caller, ownPlot(caller, plotId), system)
  // A plot that gets this far must have a row in `valves`: the assertion only quiets the compiler
  // and checks nothing at run time.
  return { plot, valve: valves.get(plotId)! }
}

const kindOf = (caller: Caller, identifier: string) =>
  systemKinds.find((kind) => kind.identifier === identifier) ?? caller.fail(404, 'Unknown system')

const connectionOf = (caller: Caller, identifier: string) =>
  connections.get(connectionId(caller.signedIn().customer, identifier)) ??
  caller.fail('NOT_CONNECTED', 'irrigation_system_not_connected_error')

export const irrigationController: Handlers<IrrigationControllerMethods> = {
  'irrigationIntegration.getPlotIrrigationStatus'(plotId, system) {
    return valveStatus(connected(this, visiblePlot(this, plotId), system))
  },

  'irrigationIntegration.checkPlotElectricityAvailability'(plotId, system) {
    return valveOf(this, plotId, system).valve.trouble !== 'NO_POWER'
  },

  'irrigationIntegration.startPlotIrrigation'(plotId, system, { type, hours, minutes, volume }) {
    const { plot, valve } = valveOf(this, plotId, system)
    // Both looks at the valve come before the amounts are read, so a wrong amount for a busy valve
    // is answered with the status and not with a 400.
    if (valve.run) return { status: 'failure', reason: 'irrigation_runs_already_error' }
    if (valve.trouble) return { status: 'failure', reason: 'irrigation_controller_refuses_error' }
    // Only the amount that fits the type is read. With 1 hour and 30 minutes the order is a
    // duration of 5,400,000 milliseconds, and a volume sent along is ignored.
    const order =
      type === 'VOLUME' ? { volume: Number(volume) } : { duration: Number(hours) * HOUR + Number(minutes) * MINUTE }
    // A missing or unreadable amount has become NaN, which fails both comparisons and is refused
    // like zero or a negative number. Exactly `MOST_AT_ONCE` still passes.
    if (!Object.values(order).every((amount) => amount > 0 && amount <= MOST_AT_ONCE)) this.fail(400, 'field_not_valid')
    startValve(plot, order)
    return { status: 'success' }
  },

  'irrigationIntegration.stopPlotIrrigation'(plotId, system) {
    // Called for its checks alone; without it, anyone could stop the valve of any plot.
    valveOf(this, plotId, system)
    stopValve(plotId)
    return { status: 'success' }
  },

  'irrigationIntegration.getPlotIrrigationAnalyticsByTime'(plotId, _, range) {
    // The range may be missing, and either end may be null: the start then falls back to 30 days
    // ago, and the end is passed on as undefined.
    const { startDate, endDate } = range ?? {}
    return finishedIrrigations(visiblePlot(this, plotId), startDate ?? ago(30 * DAY), endDate ?? undefined).map(
      ({ start, duration, volume }) => ({ date: dateText(start), datetime: start, value: duration, volume }),
    )
  },

  'irrigationIntegration.getAllSystems'() {
    const { customer } = this.need('MANAGE_FARM_IRRIGATION_READ')
    return systemKinds.map(({ identifier, image }) => ({
      identifier,
      image,
      configured: !!connections.get(connectionId(customer, identifier)),
    }))
  },

  'irrigationIntegration.getSystemConfigurationForm'(system) {
    this.need('MANAGE_FARM_IRRIGATION_UPDATE')
    return kindOf(this, system).form
  },

  'irrigationIntegration.authenticateCustomer'(system, values) {
    const { customer } = this.need('MANAGE_FARM_IRRIGATION_UPDATE')
    const { form, hasValves } = kindOf(this, system)
    if (String(values.apiKey ?? '').length < SHORTEST_KEY) this.fail(401, 'irrigation_system_credentials_error')
    // Only fields that the form names are stored, so anything else in `values` is dropped here.
    const config = Object.fromEntries(form.fields.map(({ name }) => [name, values[name]]))
    connections.insert({ _id: connectionId(customer, system), config })
    if (hasValves && customer) mapValves(customer)
    return { status: 'success' }
  },

  'irrigationIntegration.updateCustomerSystemAndPlotMap'(system) {
    const { customer } = this.need('MANAGE_FARM_IRRIGATION_UPDATE')
    connectionOf(this, system)
    if (kindOf(this, system).hasValves && customer) mapValves(customer)
    return { status: 'success' }
  },

  'irrigationIntegration.removeAPIKeyForCustomer'(system) {
    this.need('MANAGE_FARM_IRRIGATION_UPDATE')
    connections.remove(connectionOf(this, system)._id)
  },

  'irrigationSystem.getSystemDetailsForCustomer'(system) {
    const user = this.need('MANAGE_FARM_IRRIGATION_READ')
    const { identifier, name, form, hasValves } = kindOf(this, system)
    const { config } = connectionOf(this, system)
    const isSecret = (field: string) => form.fields.some(({ name, type }) => name === field && type === 'password')
    // Plots without a valve are left out before the farms are gathered, so no farm is listed with
    // an empty set of plots. The valve numbers below are positions, not stored values: they start
    // again at 1 in each farm, so farms with two plots and one plot show 1, 2 and 1.
    const mapped = ownPlots(user).filter((plot) => valves.get(plot._id))
    const farmIds = [...new Set(mapped.map(({ farmId }) => farmId))]
    // The stored values go out whole only to those who may update them. Others get them without
    // the form's password fields, though the form itself still lists those fields.
    return {
      identifier,
      systemName: name,
      currentConfig: this.may('MANAGE_FARM_IRRIGATION_UPDATE')
        ? config
        : Object.fromEntries(Object.entries(config).filter(([field]) => !isSecret(field))),
      configurationForm: form,
      ...(hasValves && {
        systemDetailsGroupedByFarm: farmIds.map((farmId) => ({
          farmId,
          farmName: farms.get(farmId)!.name,
          plots: mapped
            .filter((plot) => plot.farmId === farmId)
            .map((plot, index) => ({
              plotId: plot._id,
              plotName: plot.name,
              plotSystemData: {
                valve_number: index + 1,
                flow_meter: valves.get(plot._id)!.hasFlowMeter ? 'yes' : 'no',
              },
            })),
        })),
      }),
    }
  },
}
