/*
 * Keeps the alarms of customers in a table that starts with a few samples, and gives them out
 * without the fields meant for the server. It also tells what a plot lacks for an alarm to work
 * there: a GDD setting or a sensor. The conditions are only described here; whether they hold is
 * worked out elsewhere from the same records.
 */
import type { RuleCondition, RuleRecord } from '../../../src/features/common/alarm-words/records'
import { sensorsOn, soilFrequency } from '../devices/readings'
import type { PlotRow } from '../land/plots'
import { Table } from '../table'

interface AlarmRow extends RuleRecord {
  customer: string
  /** Its conditions have changed since its plots were last looked at. */
  isChanged?: boolean
}

/**
 * Leaves the kind of test to the caller, who adds isAvg or isRelative. A condition on GDD has no
 * period and is therefore written out without this helper.
 */
const condition = (
  parameter: string,
  operator: RuleCondition['operator'],
  value: RuleCondition['value'],
  timePeriod: number,
  timeParameter: RuleCondition['timeParameter'] = 'HOUR',
) => ({ parameter, operator, value, timePeriod, timeParameter })

/**
 * The id comes from the name, each run of other characters becoming one hyphen: "Dry ground" gives
 * alarm-dry-ground. Two samples of the same name would thus share an id.
 */
const ofPatil = (name: string, more: Omit<RuleRecord, '_id' | 'name'>): AlarmRow => ({
  _id: `alarm-${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`,
  customer: 'customer-patil',
  name,
  ...more,
})

export const coldNight = ofPatil('Cold night, below 8 °C', {
  description: 'Light the fires at the lower end of the vineyard.',
  conditions: [
    { isAvg: false, ...condition('TC', 'LESS_THAN', 8, 2) },
    { isAvg: true, ...condition('HUM', 'GREATER_THAN_EQUAL_TO', 70, 2) },
  ],
  conditionRelationShip: ['AND'],
  plots: ['plot-thompson', 'plot-sonaka'],
})

export const wetLeaves = ofPatil('Leaves wet for six hours', {
  description: 'Downy mildew likes it.',
  conditions: [
    { isAvg: true, ...condition('LW', 'GREATER_THAN', 60, 6) },
    { isAvg: true, ...condition('TC', 'RANGE', [12, 25], 6) },
  ],
  conditionRelationShip: ['AND'],
  plots: ['plot-thompson'],
})

/**
 * Each list of relations is one shorter than its conditions, since an entry joins two neighbours;
 * a single condition has an empty list.
 */
const samples = () => [
  coldNight,
  wetLeaves,
  ofPatil('Dry ground', {
    conditions: [
      { isAvg: true, ...condition('SOIL_B_C_AVERAGE', 'GREATER_THAN', soilFrequency(45), 1, 'DAY') },
      { isAvg: false, ...condition('SOIL_B', 'RANGE', [soilFrequency(60), soilFrequency(200)], 3) },
    ],
    conditionRelationShip: ['OR'],
    plots: ['plot-thompson', 'plot-sonaka', 'plot-bhagwa'],
  }),
  ofPatil('Storm ahead', {
    description: 'Tie up the young vines and close the nets.',
    conditions: [{ isRelative: true, ...condition('PRES', 'DOWN', 600, 12) }],
    conditionRelationShip: [],
    plots: [],
  }),
  ofPatil('Time for the second dipping', {
    conditions: [{ isGDD: true, parameter: 'GDD', operator: 'RANGE', value: [640, 700] }],
    conditionRelationShip: [],
    plots: ['plot-sonaka'],
  }),
  ofPatil('Water too sour', {
    description: 'From the time of the old pH sensor.',
    conditions: [{ isAvg: false, ...condition('PH', 'LESS_THAN', 5.5, 1.5) }],
    conditionRelationShip: [],
    plots: [],
  }),
]

export const alarms = new Table<AlarmRow>('alarms', samples)

/** An alarm as the client gets it. */
export const alarmRecord = ({ customer: _customer, isChanged: _isChanged, ...rule }: AlarmRow): RuleRecord => rule

/** What an alarm needs on a plot and does not find there. */
export function lacksFor({ conditions }: RuleRecord, plot: PlotRow): 'gdd' | 'sensor' | undefined {
  const sensors = sensorsOn(plot._id)
  // The average of the soil is no sensor of its own, so it asks for both sensors that it is made
  // from. GDD is left out because it is looked up on the plot instead.
  const needed = conditions
    .filter(({ isGDD }) => !isGDD)
    .flatMap(({ parameter }) => (parameter === 'SOIL_B_C_AVERAGE' ? ['SOIL_B', 'SOIL_C'] : [parameter]))
  // Comes before the sensors, so a plot that lacks both is told of GDD first.
  if (conditions.some(({ isGDD }) => isGDD) && !plot.gdd) return 'gdd'
  // With nothing but GDD conditions the list of needed codes is empty and this passes, even on a
  // plot without sensors.
  return needed.every((code) => sensors.has(code)) ? undefined : 'sensor'
}
