/*
 * Pins how the first generation's lists choose their generation, gather plots and turn readings,
 * silence, signal and farm names into what a card shows. The functions are called directly,
 * without a page. The mocked session answers from one shared set of names, so a test grants
 * entitlements by adding to it before it calls anything.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { PlotRecord } from '@/backend'
import { isActionablePanelAllowed } from '../advicePanel'
import { dashboardRoute } from '../card/dashboardRoute'
import { listGeneration } from '../generation'
import { byTelemetry, gatherPlots } from '../plots'
import { tourOf } from '../tour/steps'
import { convertedSensorData, ringsOf, signalStrength, silenceReason } from './readings'
import { initialsOf } from './useFirstFarmLists'

/**
 * Vitest moves `vi.mock` above the imports, so the set that the mock closes over is hoisted with
 * it.
 */
const { entitled } = vi.hoisted(() => ({ entitled: new Set<string>() }))
vi.mock('@/session', () => ({
  customer: { value: { type: 'PAID' } },
  hasAccess: () => true,
  hasEntitlement: (name: string) => entitled.has(name),
}))

beforeEach(() => entitled.clear())

const V4 = 'ENABLE_PLOT_SELECT_V4'
const plot = (_id: string, more: Partial<PlotRecord> = {}): PlotRecord => ({ _id, name: _id, ...more })

// Without V4 the other two names count for nothing, and V4 alone stays on the first list as well.
test.each([
  [[], 'first'],
  [['ENABLE_DASHBOARD', 'ENABLE_ENTERPRISE_DASHBOARD'], 'first'],
  [[V4], 'first'],
  [[V4, 'ENABLE_DASHBOARD'], 'newest'],
  [[V4, 'ENABLE_ENTERPRISE_DASHBOARD'], 'enterprise'],
])('who has bought %j gets the %s list', (names, generation) => {
  names.forEach((name) => entitled.add(name))
  expect(listGeneration()).toBe(generation)
})

test('from the first list, only one entitlement decides on the dashboard, and only the first framework advises', () => {
  // V4 is not granted, so `listGeneration` says 'first' and `advisesByV2` stays false in spite of
  // the framework entitlement.
  entitled.add('ENABLE_DASHBOARD_V3').add('ENABLE_CROP_FRAMEWORK_V2')
  const bare = plot('p', { sensorNodes: [] })
  expect(dashboardRoute(bare)).toBe('/plot-select/p/sensor/p/lat/0/long/0/true#activities-tab-content')
  expect(isActionablePanelAllowed(bare, [])).toBe(true)
  entitled.add('ENABLE_NEW_DASHBOARD')
  expect(dashboardRoute(bare)).toBe('/plot-dashboard/p/true')
})

test('of two plots with one telemetry the later is listed; those without any all are', () => {
  const plots = [plot('a', { sensorId: 's' }), plot('b'), plot('c', { sensorId: 's' }), plot('d')]
  // Plots a and c share the key 's'. Setting a key that a Map already has keeps its place, so c
  // stands where a was.
  expect(gatherPlots([{ plots }], byTelemetry).map(({ _id }) => _id)).toEqual(['c', 'b', 'd'])
})

// Humidity is raised to at least 8 and rounded to two decimals; soil values come from `toFixed`,
// so `toBe` pins that they are text.
test.each([
  ['HUM', 5, 8],
  ['HUM', '61.238', 61.24],
  ['TC', '27.4', 27.4],
  ['TC', 0, undefined],
  ['SOIL_B', 1000, '47.71'],
  ['SOIL_B', '', undefined],
])('a %s of %j shows as %j', (code, raw, shown) => expect(convertedSensorData(code, raw)).toBe(shown))

test('a soil unit names its depths; the signal has no ring', () => {
  const sensorSpecificData = (['SOIL_B', 'RSSI', 'TC'] as const).map((sensor) => ({ sensor, value: 900 }))
  const kinds = (deviceType: 'GSM_NODE4' | 'GSM_NODE1') =>
    ringsOf(plot('p', { sensorData: { deviceType, sensorSpecificData } })).map(({ kind, passedLabel }) => [
      kind,
      passedLabel?.split('_lable_')[1],
    ])
  // The soil unit's table has no entry for TC, so that reading gives no ring here.
  expect(kinds('GSM_NODE4')).toEqual([['soilMoisture', 'soil_moisture_primary']])
  expect(kinds('GSM_NODE1')).toEqual([
    ['soilMoisture', undefined],
    ['temperature', undefined],
  ])
})

test('why a device says nothing, and how strong its signal was', () => {
  const ago = (hours: number) => new Date(Date.now() - hours * 3_600_000)
  // A flat battery outranks nine silent hours, even when it arrives as text; passing false skips
  // that check.
  expect(silenceReason({ battery: '0' as never, lastsync: ago(9) })).toBe('page_dashboard_recharge_battery')
  expect(silenceReason({ battery: 0, lastsync: ago(6) }, false)).toBe('page_dashboard_sync_error_restart')
  expect(silenceReason({ lastsync: ago(4) })).toBe('page_dashboard_sync_error')
  expect(silenceReason()).toBe('page_dashboard_sync_error')

  const sensorSpecificData = [{ sensor: 'RSSI' as const, value: '9.5' }]
  expect(signalStrength({ version: 2, sensorSpecificData })).toBe(9.5)
  expect(signalStrength({ version: 1, sensorSpecificData })).toBeUndefined()
  expect(signalStrength({ version: 1 })).toBe(0)
  expect(signalStrength({ sensorSpecificData })).toBeUndefined()
})

// Whatever is not a Latin letter, digit or space becomes a space first, so a hyphen starts a new
// word and a Hindi name leaves nothing.
test.each([
  ['Green-Valley Farm', 'GV'],
  ['river', 'r'],
  ['नई ज़मीन', ''],
])('the badge of %s is "%s"', (name, badge) => expect(initialsOf(name)).toBe(badge))

test('the tour says what there is', () => {
  expect([tourOf(false, false), tourOf(true, false), tourOf(true, true)].map(({ length }) => length)).toEqual([1, 3, 4])
})
