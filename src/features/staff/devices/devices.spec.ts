/*
 * Checks rules of the device pages without mounting a page: the filter's request, the offered
 * intervals, the match of a search, the table of changes, the days of the log and the implied
 * sensors. The cases hand small literals to the functions and compare what comes back.
 */
import { expect, it, test } from 'vitest'
import type { DeviceRecord } from '@/backend'
import { changeTable } from './details/changes'
import { daysOf } from './details/log'
import { intervalsWith } from './choices'
import { matches } from './older/matches'
import { withImplied } from './older/sensors'
import { useDeviceFilter } from './registry/useDeviceFilter'

it('takes a state that was touched for a choice, a type only while it is ticked', () => {
  const { ticked, chosen } = useDeviceFilter()
  ticked.value.types = []
  expect(chosen()).toBeUndefined()
  ticked.value.versions = [3, 1]
  // Once the versions make the filter count, the empty list of types goes along as well.
  expect(chosen()).toEqual({ devicesTypes: [], hardwareVersion: [3, 1] })
  ticked.value.versions = []
  ticked.value.states = []
  // Emptied versions drop out of the request, but an empty list of states stays and is enough for
  // one by itself.
  expect(chosen()).toEqual({ devicesTypes: [], status: [] })
})

test.each([
  [900, ['5 mins', '15 mins', '30 mins', '1 hour']],
  [600, ['5 mins', '10 mins', '15 mins', '30 mins', '1 hour']],
  [undefined, ['5 mins', '15 mins', '30 mins', '1 hour']],
])('offers the interval of %s seconds', (stored, labels) => {
  // 900 seconds is already among the choices, while 600 is added in its place between 5 and 15
  // minutes.
  expect(intervalsWith(stored).map(({ label }) => label)).toEqual(labels)
})

test.each([
  [undefined, true],
  ['Asha Patil', true],
  ['Godavari', false],
])('a search for "patil" lists the device of %s: %s', (owner, isListed) => {
  const device = { deviceSerialNo: '1', deviceType: 'GSM_GATEWAY' } as DeviceRecord
  expect(matches(device, owner, ['', [], [], 10, 'patil'])).toBe(isListed)
})

const rowsOf = (type: string, changeVector: object) => changeTable({ type, changeVector })?.rows

it('tells only what has changed', () => {
  const before = { sensors: ['TC', 'HUM'], isBillable: true, broker: 'a', credits: 0 }
  expect(
    rowsOf('DEVICE_UPDATE', {
      oldValue: before,
      newValue: { ...before, sensors: ['HUM', 'TC'], isBillable: 'Billable' },
    }),
  ).toEqual([])
  // The new state has no broker here, and no row reports that.
  expect(
    rowsOf('DEVICE_UPDATE', { oldValue: before, newValue: { sensors: ['TC', 'LW'], isBillable: false, credits: 5 } }),
  ).toEqual([
    ['sensors', 'TC,HUM', 'TC,LW'],
    ['isBillable', 'Billable', 'Not Billable'],
    ['credits', '0', '5'],
  ])
  const entity = { status: 'CLAIMED', uploadInfo: { fileName: 'new.xlsx' } }
  expect(rowsOf('BULK_EDIT_DEVICE', { entity })).toEqual([
    ['status', 'CLAIMED'],
    ['fileName', 'new.xlsx'],
  ])
})

it('keeps the log in the order of the server, a heading for each day', () => {
  // Months count from 0, so 2 is March.
  const entry = (day: number, hour: number) => ({ createdOn: new Date(2024, 2, day, hour), auditData: {} })
  const days = daysOf([entry(5, 9), entry(3, 9), entry(5, 8)])
  expect(days.map(({ key, auditLogs }) => [key, auditLogs.length])).toEqual([
    ['Mar 05, 2024', 2],
    ['Mar 03, 2024', 1],
  ])
})

test.each([
  [[], ['BAT']],
  [
    ['TC', 'BAT', 'PLV3', 'PLV1', 'LW'],
    ['BAT', 'TC', 'PLV1', 'LW', 'PLV2', 'PLV3'],
  ],
  [['PLV2'], ['BAT', 'PLV2']],
] as const)('stores each sensor of %j once', (ticked, sent) => {
  // PLV1 puts PLV2 and PLV3 at the end, so the ticked PLV3 moves there instead of appearing twice.
  // PLV2 without PLV1 brings nothing else.
  expect(withImplied(ticked)).toEqual(sent)
})
