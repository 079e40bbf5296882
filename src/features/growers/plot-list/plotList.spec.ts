/*
 * Pins the decisions behind the newest plot list: the order of the cards, the address a card
 * opens, whether advice is shown and where recording an activity starts. Each is tested as a plain
 * function call, mostly through tables of cases. The session is mocked with a shared set of
 * entitlements and a replaceable customer; both are reset before each test, so a case only adds
 * what differs from a paying customer of the newest list.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { PlotRecord } from '@/backend'
import { activityRoute } from './activityRoute'
import { isActionablePanelAllowed } from './advicePanel'
import { dashboardRoute } from './card/dashboardRoute'
import { gatherPlots, inCardOrder, withReadings } from './plots'

/**
 * The mock hands out this very `customer` object, so tests replace its `value` and not the object
 * itself.
 */
const { entitled, customer } = vi.hoisted(() => ({
  entitled: new Set<string>(),
  customer: { value: { type: 'PAID' } as { type?: string } },
}))
vi.mock('@/session', () => ({ customer, hasEntitlement: (name: string) => entitled.has(name) }))

/**
 * Together these make `listGeneration` say 'newest', without which `advisesByV2` would be false
 * whatever a test adds.
 */
const NEWEST = ['ENABLE_PLOT_SELECT_V4', 'ENABLE_DASHBOARD']

beforeEach(() => {
  entitled.clear()
  NEWEST.forEach((name) => entitled.add(name))
  customer.value = { type: 'PAID' }
})

/**
 * The telemetry id defaults to the plot's own id, so summaries can be keyed by plot id; `more`
 * comes last and may override it.
 */
const plot = (_id: string, more: Partial<PlotRecord> = {}): PlotRecord => ({ _id, name: _id, sensorId: _id, ...more })

test('cards are ordered by device; a plot that comes twice keeps its first place and its later record', () => {
  const device = { sensorNodes: ['1'] }
  const plots = gatherPlots([
    { name: 'A', plots: [plot('bare'), plot('silent', device), plot('soil', device), plot('late', device)] },
    { name: 'B', plots: [plot('node', device), plot('main', device), plot('soil', { ...device, name: 'new' })] },
  ])
  const summaries = {
    soil: 'GSM_NODE4',
    node: 'GSM_NODE1',
    main: 'GSM_GATEWAY',
    late: 'GSM_NODE4',
    bare: 'GSM_GATEWAY',
  }
  const read = withReadings(
    plots,
    Object.fromEntries(Object.entries(summaries).map(([id, deviceType]) => [id, { deviceType }])) as never,
  )
  // The ranks are main 0, node 1, soil and late 2. The plot bare has a summary but no device, and
  // silent a device but no summary, so both get 3. The sort is stable, so equal ranks keep the
  // gathered order, in which soil still holds its place from farm A.
  expect(inCardOrder(read).map(({ _id }) => _id)).toEqual(['main', 'node', 'soil', 'late', 'bare', 'silent'])
  expect(read.find(({ _id }) => _id === 'soil')).toMatchObject({ name: 'new', farmName: 'B' })
})

// V3 wins when both dashboards are granted. An id with a slash must be encoded to stay one path
// segment, and a latitude without a longitude counts as no position, hence 0 and 0.
test.each<[string[], Partial<PlotRecord>, string]>([
  [
    ['ENABLE_DASHBOARD_V3', 'ENABLE_NEW_DASHBOARD'],
    { sensorNodes: ['1'] },
    '/plot-dashboard-v3/a%2Fb/current/my-sensors',
  ],
  [['ENABLE_DASHBOARD_V3'], { sensorNodes: [] }, '/plot-dashboard-v3/a%2Fb/activities'],
  [['ENABLE_DASHBOARD_V3'], {}, '/plot-dashboard-v3/a%2Fb/activities'],
  [['ENABLE_NEW_DASHBOARD'], { sensorNodes: [] }, '/plot-dashboard/a%2Fb/true'],
  [['ENABLE_NEW_DASHBOARD'], { sensorNodes: ['1'] }, '/plot-dashboard/a%2Fb/UNKNOWN'],
  [[], { sensorNodes: [], latitude: 20 }, '/plot-select/a%2Fb/sensor/s/lat/0/long/0/true#activities-tab-content'],
  [
    [],
    { sensorNodes: ['1'], latitude: 20, longnitude: 74, sensorData: { deviceType: 'GSM_NODE4' } },
    '/plot-select/a%2Fb/sensor/s/lat/20/long/74/GSM_NODE4#soil-properties-tab',
  ],
])('%j opens %j at %s', (names, details, route) => {
  names.forEach((name) => entitled.add(name))
  expect(dashboardRoute(plot('a/b', { sensorId: 's', ...details }))).toBe(route)
})

const V2 = ['ENABLE_CROP_FRAMEWORK_V2', 'ENABLE_CROP_PLANNER_V2']
const soilUnit: Partial<PlotRecord> = { farmId: 'f', sensorData: { deviceType: 'GSM_NODE4' } }
const station: Partial<PlotRecord> = { farmId: 'f', sensorData: { deviceType: 'GSM_GATEWAY' } }

// A soil unit needs a main unit on its farm or the irrigation entitlement. With the second
// framework a plot without a device needs that entitlement too, though the first framework advises
// it without; the framework without its planner gives no advice.
test.each<[string | undefined, string[], Partial<PlotRecord>, string[], boolean]>([
  [undefined, [], station, [], false],
  ['PAID', [], {}, [], true],
  ['PAID', [], soilUnit, [], false],
  ['PAID', [], soilUnit, ['f'], true],
  ['PAID', ['ENABLE_SMART_IRRIGATION_SM_UNIT'], soilUnit, [], true],
  ['DEMO', [], station, [], false],
  ['PAID', V2, {}, [], false],
  ['PAID', [...V2, 'ENABLE_SMART_IRRIGATION_SM_UNIT'], {}, [], true],
  ['PAID', V2, station, [], true],
  ['PAID', V2, soilUnit, [], false],
  ['PAID', V2, soilUnit, ['f'], true],
  ['PAID', ['ENABLE_CROP_FRAMEWORK_V2'], station, [], false],
  ['DEMO', V2, station, [], false],
])('a %s customer with %j and %j, main units on %j: advice %s', (type, names, details, farms, isAllowed) => {
  customer.value = { type }
  names.forEach((name) => entitled.add(name))
  expect(isActionablePanelAllowed(plot('p', details), farms)).toBe(isAllowed)
})

test('who only tries the service sees advice where the planner has some', () => {
  customer.value = { type: 'DEMO' }
  // The third argument alone turns the refusal for a DEMO customer into a yes.
  expect(isActionablePanelAllowed(plot('p'), [], true)).toBe(true)
})

const bare = plot('bare')
/**
 * The empty crops suffice because only their presence matters to these cases.
 */
const [one, two] = [plot('1', { crop: {} as never }), plot('2', { crop: {} as never })]

// A scout's route counts planted plots only: bare and one lead straight to plot 1, while for a
// grower the same two lead to DIRECT.
test.each<[PlotRecord[], string, string | undefined]>([
  [[], 'a grower', undefined],
  [[one], 'a grower', '/kirvo-farms/create/1'],
  [[bare], 'a grower', '/crop-add/bare?from=activityCreate'],
  [[bare], 'a grower with the second framework', '/crop-v2-add-crop/bare?from=activityCreate'],
  [[bare], 'a worker who plants nothing', '/kirvo-farms/create/bare'],
  [[bare, one], 'a grower', '/kirvo-farms/create/DIRECT'],
  [[one], 'a scout', '/kirvo-farms/create/1/SCOUTING'],
  [[bare, one], 'a scout', '/kirvo-farms/create/1/SCOUTING'],
  [[one, two], 'a scout', '/kirvo-farms/create/DIRECT/SCOUTING'],
])('recording on %j by %s starts at %s', (plots, who, route) => {
  // The wording in the table is read as flags here, so rephrasing a row can change the case that
  // it tests.
  const kind = { isScouting: who === 'a scout', isV2: who.includes('second') }
  expect(activityRoute(plots, kind, who.startsWith('a grower'))).toBe(route)
})
