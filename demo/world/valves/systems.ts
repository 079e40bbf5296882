/*
 * Offers the irrigation controllers a customer can connect, with the form each one asks for, and
 * holds the connections made. A plot is told to have a controller only when two rows exist: one in
 * `valves` under the plot's id, and one in `connections` for its customer and MOBITECH_SYSTEM.
 * `mapValves` supplies the first; both are looked up on each call, so either may come first.
 */
import type {
  Configuration,
  ConfigurationForm,
  IrrigationSystemDetails,
} from '../../../src/features/growers/irrigation-controller/backend'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { valves } from './valves'

interface SystemKind {
  identifier: string
  name: string
  image: string
  form: ConfigurationForm
  /** It opens the valves of single plots. */
  hasValves?: boolean
}

const title = 'irrigation_system_form_title'
const account = {
  name: 'account',
  type: 'text',
  placeholder: 'Account number',
  required: true,
  rules: 'required|numeric',
  helperLabel: 'irrigation_system_account_help',
}
const key = {
  name: 'apiKey',
  type: 'password',
  placeholder: 'Key',
  required: true,
  rules: 'required',
  helperLabel: 'irrigation_system_key_help',
}

export const systemKinds: SystemKind[] = [
  {
    identifier: 'MOBITECH_SYSTEM',
    name: 'Mobitech',
    image: '/bucket/irrigation-system/mobitech',
    form: { title, fields: [account, key] },
    hasValves: true,
  },
  {
    identifier: 'WATER_CLOCK_SYSTEM',
    name: 'Water clock',
    image: '/bucket/irrigation-system/water-clock',
    form: {
      fields: [
        {
          name: 'valves',
          type: 'number',
          placeholder: 'Valves',
          required: true,
          rules: 'required|min_value:1|numeric',
          helperLabel: 'irrigation_system_valves_help',
        },
        {
          name: 'atNight',
          type: 'checkbox',
          placeholder: 'Only at night',
          rules: '',
          helperLabel: 'irrigation_system_night_help',
        },
        key,
      ],
    },
  },
]

interface ConnectionRow {
  _id: string
  config: Configuration
}

/** What customers have connected. */
export const connections = new Table<ConnectionRow>('irrigation connections')
/**
 * Customer and system together make the key, as in 'c1/MOBITECH_SYSTEM', so a customer holds at
 * most one connection of each kind and inserting the same pair again replaces it.
 */
export const connectionId = (customer: string | undefined, system: string) => `${customer}/${system}`

/** What the answers about a plot tell of its controller; nothing without one. */
export function irrigationSystemOf({ _id, customer }: PlotRow): IrrigationSystemDetails | undefined {
  const valve = valves.get(_id)
  const identifier = 'MOBITECH_SYSTEM'
  return valve && connections.get(connectionId(customer, identifier))
    ? { plotId: _id, system: { identifier }, flow_meter: valve.hasFlowMeter ? 1 : 0 }
    : undefined
}

/** Every plot with drip lines gets a valve. */
export function mapValves(customer: string) {
  // A valve that is already there keeps its run, trouble and meter flag, so a repeated call only
  // adds what is lacking.
  for (const { _id } of plots.find((plot) => plot.customer === customer && !!plot.dripDetails))
    if (!valves.get(_id)) valves.insert({ _id, hasFlowMeter: true })
}
