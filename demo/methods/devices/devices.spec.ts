/*
 * Checks who may see and change devices, and what happens to a device's plot, credits and warranty
 * as it changes hands. The handlers are called directly, with a signed-in caller from `as` in
 * place of `this`, and the results are read back from the shared demo world. Refusals are
 * therefore mostly tested in pairs: the call throws, and the device is still as it was.
 */
import { readFileSync } from 'node:fs'
import { describe, expect, it, test } from 'vitest'
import type { BulkEdit, DeviceChange, OlderQuery } from '../../../src/features/staff/devices/backend'
import { as, restoreWorld } from '../../testing'
import { devices as feeds } from '../../publications/devices'
import { anyDevice, creditHistory, customers, deleteUser, devicesOf, plots, stock, users } from '../../world'
import { farmSetup } from '../farm-setup/farmSetup'
import { setUpWizards } from '../farm-setup/setUpWizards'
import { setUpSteps } from '../set-up-steps/setUpSteps'
import { addFromSheet } from './fromSheet'
import { myDevices } from './myDevices'
import { deviceRegistry as registry } from './registry'

// The tests write to one shared world and count on a fresh one. Both runs of the test on credits
// create the same IMEI, for example, which the registry refuses while the first device is still
// there.
restoreWorld()

const staff = as('9000000033')
const grower = as('9000000001')
/**
 * Both serials are looked up by plot. The grower sees the first plot but not the second, which
 * makes the pair fit for testing access.
 */
const own = devicesOf('plot-thompson')[0]!.deviceSerialNo
const ofOthers = devicesOf('plot-north-1')[0]!.deviceSerialNo

/**
 * Merged into one table so that the test below can pick methods by name; the cast gives up their
 * separate signatures.
 */
const calls = { ...registry, ...myDevices } as unknown as Record<string, (this: unknown, ...args: unknown[]) => unknown>
/**
 * The interval has to differ from the 3600 that the stock devices start with, or a bulk edit would
 * leave no trace to test.
 */
const edit: BulkEdit = { status: 'CLAIMABLE', dataFrequency: 1800 }
const imei = '861299990000001'
/**
 * Arguments of `createNewDevice` by position. The four holes stand for the parameters it ignores
 * and are read as undefined; the 10 is the number of initial credits that a later test expects to
 * find with the customer.
 */
const created = [imei, imei, 'GSM_NODE4', ['BAT'], 'broker-1', , , , , 2, true, 4, 'CLAIMABLE', 10, 1, 'HOLOGRAM', '']
/**
 * Repeats the device's present values, so that a test changes only what it names in `change`,
 * which is spread last.
 */
const changeOf = (serial: string, change: Partial<DeviceChange> = {}) => {
  const { deviceType, sensors, hardwareVersion, broker, status, ssl } = anyDevice(serial)!
  const same = { deviceSerialNo: serial, deviceType, sensors, hardwareVersion, broker, status, ssl }
  return { ...same, forceDataAuthTokenChange: false, isBrokerChanged: false, initialCreditsAttached: 0, ...change }
}

// The first entry of a row is the method and the rest are its arguments. The device is the
// grower's own, so a refusal comes from the lack of a right and not from whose device it is.
test.each([
  ['getDeviceList', { customerImeiFilter: '', page: 0 }],
  ['getDeviceDetails', own],
  ['getDeviceType'],
  ['getBrokerList'],
  ['getNetworkProviders'],
  ['getAuditHistoryForDevice', own],
  ['getAuditDetails', 'any'],
  ['getDataConsumption', own],
  ['toggleDeviceBillable', own, false],
  ['toggleDeviceStatus', own, true, 'customer-patil'],
  ['deviceBulkUpdate', [own], edit],
  ['deviceBulkUpload', { awsResponse: {}, uploadInfo: { fileName: 'devices.xlsx' } }],
  ['createNewDevice', ...created],
  ['updateConfigOfDevice', changeOf(own)],
  ['enableExtendedWarrantyForDevice', own, new Date()],
  ['editExtendedWarrantyForDevice', own, new Date()],
  ['removeExtendedWarrantyForDevice', own],
])('%s is not for growers, not even for their own devices', (name, ...args) => {
  // A copy is needed: if a method changed the stored object in place, comparing it with itself
  // would still succeed.
  const before = structuredClone(anyDevice(own))
  expect(() => calls[name]!.call(grower, ...args)).toThrow()
  expect(anyDevice(own)).toEqual(before)
  expect(anyDevice(imei)).toBeUndefined()
})

it('lets those who may only look change nothing', () => {
  const looks = as('9000000031')
  // Reading succeeds first, which shows that the refusals below concern changing and not signing
  // in.
  expect(registry.getDeviceList.call(looks, { customerImeiFilter: 'godavari', page: 0 })).toHaveLength(4)
  expect(() => registry.deviceBulkUpdate.call(looks, [own], edit)).toThrow()
  expect(() => registry.toggleDeviceBillable.call(looks, own, false)).toThrow()
})

it('shows growers their own devices alone, without keys', () => {
  expect(() => myDevices.getMyDeviceDetails.call(grower, ofOthers)).toThrow()
  expect(myDevices.getMyDeviceDetails.call(grower, own)).toMatchObject({ deviceSerialNo: own })
  // The whole answer is turned into text, so a key would be found at any depth and under any field
  // name.
  expect(JSON.stringify(myDevices.getMyDeviceDetails.call(grower, own))).not.toContain('demo-key')
  // This caller may list devices on plots but not spare ones, since the latter takes
  // MANAGE_MY_DEVICES.
  expect(() => myDevices.getMyDevicesWithoutPlotList.call(as('9000000010'), [], 0)).toThrow()
  const seen = myDevices.getMyDevicesWithPlotList.call(as('9000000010'), 0) as { _id: string }[]
  // Compared as sets, because a plot is listed once for each of its devices.
  expect(new Set(seen.map(({ _id }) => _id))).toEqual(new Set(['plot-thompson', 'plot-apple']))
})

it('starts a warranty no later than today, on devices of the customer in context', () => {
  const administrator = as('9000000099')
  const change = (serial: string, from: Date) =>
    myDevices.editExtendedWarrantyForDevice.call(administrator, serial, from)
  // Two days ahead, 172,800,000 milliseconds, is a later day at whatever hour the test runs.
  expect(() => change(own, new Date(Date.now() + 2 * 86_400_000))).toThrow()
  expect(() => change(ofOthers, new Date())).toThrow()
  // Editing demands an existing warranty, so this also relies on the device having one in the demo
  // world.
  change(own, new Date())
})

it('changes all chosen devices or none', () => {
  const [first, second] = stock.all().map(({ deviceSerialNo }) => deviceSerialNo)
  // The first serial is valid and stands before the unknown one, so a method that changed devices
  // as it went along would be caught by the next line.
  expect(() => registry.deviceBulkUpdate.call(staff, [first!, 'nobody knows it'], edit)).toThrow()
  expect(anyDevice(first!)).toMatchObject({ dataFrequency: 3600 })
  registry.deviceBulkUpdate.call(staff, [first!, second!], edit)
  expect([first, second].map((serial) => anyDevice(serial!)!.dataFrequency)).toEqual([1800, 1800])
})

it('makes no other kind of a device on a plot', () => {
  // The refusal is an answer and not an error here, and it names the plot so that staff know where
  // the device is.
  const answer = registry.updateConfigOfDevice.call(staff, changeOf(own, { deviceType: 'GSM_NODE2' }))
  expect(answer).toMatchObject({ status: 'FAILED', plot: expect.stringContaining('Thompson') })
  expect(anyDevice(own)).toMatchObject({ deviceType: 'GSM_GATEWAY' })
})

it('lets distributors follow the devices of their own customers, whatever they ask for', () => {
  customers.update('customer-godavari', { distributor: 'customer-distributor' })
  const all: OlderQuery = ['', [], [], 50, '']
  // Asks in the name of another customer, 'customer-support', to show that the argument does not
  // widen what a distributor gets. Only the documents of the customer collection are gathered.
  const ask = (mobile: string) =>
    feeds.getDeviceListForDistributorWithFilter
      .call(as(mobile), 'customer-support', ...all)
      .flatMap(({ collection, documents }) => (collection === 'customer' ? documents() : []))
  // The match is exact, so it would fail if more than the id and the name of the customer were
  // sent.
  expect(ask('9000000035')).toContainEqual({ _id: 'customer-godavari', name: 'Godavari Fruit Exports' })
  expect(ask('9000000035')).not.toContainEqual(expect.objectContaining({ _id: 'customer-patil' }))
  // The feed for distributors refuses other staff, and the general feed refuses growers.
  expect(() => ask('9000000033')).toThrow()
  expect(() => feeds.getDeviceListWithFilter.call(grower, ...all)).toThrow()
})

it('reads the sample file that the app offers, each device once', () => {
  const sample = readFileSync('public/Device-Bulk-Upload-Template-Sample.xlsx')
  // The real `createNewDevice` is handed in, so the sample has to pass the same checks as a device
  // typed in by hand.
  const add = () => addFromSheet(staff, sample, registry.createNewDevice)
  expect(add()).toBe('2 of 2 devices added')
  expect(anyDevice('861234059990002')).toMatchObject({
    deviceType: 'GSM_NODE4',
    isBillable: false,
    initialCreditsAttached: 0,
    sensors: ['BAT', 'SOIL_B', 'SOIL_C', 'SOILTC'],
  })
  expect(anyDevice('861234059990001')).toMatchObject({ simNumber: '8991000000000009001', isBillable: true })
  // A second reading finds the devices already there. Row 3 is the second device, as the headings
  // take row 1.
  expect(add()).toContain('Row 3: There is a device with this IMEI already.')
})

test.each([
  ['DEMO', 'PAID'],
  ['TRIAL', 'TRIAL'],
] as const)(
  'the first device of a %s customer brings its credits, speaks, and takes an idle plot into use',
  (type, then) => {
    const newcomer = as('9000000003')
    customers.update('customer-kulkarni', { type })
    const plotId = 'plot-demo-tomato'
    registry.createNewDevice.apply(staff, created as unknown as Parameters<typeof registry.createNewDevice>)
    // The plot is made idle first, so that the later test of `isActive` proves that attaching the
    // device woke it up.
    farmSetup.changePlotStatus.call(newcomer, plotId, false)
    expect(setUpWizards.isDeviceAdditionPossible.call(newcomer, plotId)).toHaveProperty('latitude')

    expect(setUpSteps.attachDeviceToCustomerPlotAndConvertCustomer.call(newcomer, imei, plotId)).toEqual({})
    expect(plots.get(plotId)!.isActive).toBe(true)
    // The credits are those in `created`. A demo customer turns into a paying one, while a trial
    // stays a trial.
    expect(customers.get('customer-kulkarni')).toMatchObject({ type: then, credits: 10 })
    expect(creditHistory('customer-kulkarni', false).map(({ credits }) => credits)).toEqual([10])
    expect(myDevices.getMyDeviceDetails.call(newcomer, imei)).toMatchObject({
      batteryData: { value: expect.any(Number) },
      networkData: { value: expect.any(Number) },
    })
  },
)

describe('a device that waits to be claimed belongs to nobody, and brings its credits to its first owner alone', () => {
  const paused = '100000000000004'
  // Checks that the device has lost its owner and its pause, then lets a neighbour claim it. The
  // empty credit history shows that the credits do not come a second time.
  const isFree = (serial: string) => {
    expect(anyDevice(serial)).toMatchObject({ status: 'CLAIMABLE', customer: undefined, pauseData: undefined })
    const neighbour = as('9000000003')
    expect(setUpSteps.attachDeviceToCustomerPlotAndConvertCustomer.call(neighbour, serial, 'plot-demo-onion')).toEqual(
      {},
    )
    expect(creditHistory('customer-kulkarni', false)).toEqual([])
  }

  it('once staff say that others may have it, which takes it off its plot first', () => {
    // One device on a plot refuses the whole batch, and line by line below the paused one is shown
    // to be still CLAIMED.
    expect(() => registry.deviceBulkUpdate.call(staff, [paused, own], edit)).toThrow('on a plot')
    const answer = registry.updateConfigOfDevice.call(staff, changeOf(own, { status: 'CLAIMABLE' }))
    expect(answer).toMatchObject({ status: 'FAILED' })
    expect([anyDevice(paused), anyDevice(own)]).toMatchObject([{ status: 'CLAIMED' }, { customer: 'customer-patil' }])
    registry.deviceBulkUpdate.call(staff, [paused], edit)
    isFree(paused)
  })

  it('after the last of its owners has deleted the account, whoever of the staff is looking at it', () => {
    const care = as('9000000031').user!
    // Users with a distributor are left out: they are staff who have this customer in context, and
    // not its owners.
    const owners = users.find(({ customer, distributor }) => customer === 'customer-patil' && !distributor)
    for (const { _id } of owners) deleteUser(_id)
    // The customer goes with the last of its owners, which is what sets the device free.
    expect(customers.get('customer-patil')).toBeUndefined()
    expect(care).toMatchObject({ customer: 'customer-support', scope: { plot: [] } })
    isFree(own)
  })
})
