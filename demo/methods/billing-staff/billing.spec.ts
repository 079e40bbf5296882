// @vitest-environment node
import { expect, it } from 'vitest'
import { as } from '../../testing'
import { DAY, world } from '../../world'
import { methods } from '../index'

/**
 * The method's name followed by its arguments, so that a table of cases can list calls as data.
 */
type Call = [method: keyof typeof methods, ...args: unknown[]]
/**
 * Being async, it turns an error thrown by a handler at once into a rejection, which the tests can
 * await. The caller is handed over as "this".
 */
const send = async (mobile: string, [method, ...args]: Call) =>
  (methods[method] as (...given: unknown[]) => unknown).apply(as(mobile), args)

const range = { startDate: new Date(0), endDate: new Date() }
const godavari = 'customer-godavari'
const ownDevice = '861234050009062'
/**
 * Taken from the world by its customer, so the test does not depend on a certain serial number.
 */
const foreignDevice = world.devices.find(({ customer }) => customer === godavari)[0]!.deviceSerialNo
const pause = { reason: 'Harvested', harvestDate: new Date(), pausedOn: new Date() }

// Each row is one caller with the calls that must be refused. The same pause is tried by a grower
// on another customer's device and by a viewer on a device that a later test lets its grower
// pause.
it.each<[who: string, mobile: string, calls: Call[]]>([
  [
    'a grower',
    '9000000001',
    [
      ['getBillingDashboard', range, 10],
      ['exportBillingDashboard', range.startDate, range.endDate, 'csv'],
      ['getCustomerBillingDetails', godavari],
      ['getTransactionHistoryOfCustomer', godavari, 10, 0],
      ['addRemoveCredits', 'customer-patil', 1000, 'Mine', false, 'OTHER'],
      ['pauseDeviceSubscription', foreignDevice, pause],
      ['restartDeviceSubscription', foreignDevice, new Date()],
    ],
  ],
  [
    'somebody who only looks',
    '9000000010',
    [
      ['getAllDevicesOfCustomer', 0],
      ['getDeviceDetailsForSubscriptionChange', ownDevice],
      ['pauseDeviceSubscription', ownDevice, pause],
    ],
  ],
  ['staff for bills', '9000000034', [['addRemoveCredits', godavari, 1, 'Gift', false, 'OTHER']]],
])('%s gets nothing that is not theirs', async (_, mobile, calls) => {
  // The name of the method is given as the message, to tell which call of the row was not refused.
  for (const call of calls) await expect(send(mobile, call), call[0]).rejects.toThrow()
})

it('removes no more credits than there are, and counts in whole paise', async () => {
  const credits = () => world.customers.get(godavari)!.credits
  // Chosen because plain floating-point arithmetic does not give exactly 29.9 for 100.1 - 70.2, so
  // the strict comparison below fails unless the sum is rounded.
  world.customers.update(godavari, { credits: 100.1 })
  const change = (amount: number) =>
    send('9000000031', ['addRemoveCredits', godavari, amount, ' Correction ', null, 'OTHER'])
  // This is a tenth more than the balance and must leave it untouched, or the next sums would not
  // come out.
  await expect(change(-100.2)).rejects.toThrow()
  expect(await change(-70.2)).toMatchObject({ credits: -70.2, comment: 'Correction' })
  expect(credits()).toBe(29.9)
  await change(-29.9)
  // Taking away exactly what is left is allowed and ends at zero.
  expect(credits()).toBe(0)
})

it('pauses a device that runs, with its harvest, and keeps it running after a restart', async () => {
  const change = (details: object) => send('9000000001', ['pauseDeviceSubscription', ownDevice, details])
  // A reason of spaces counts as none, and the next call shows that the harvest date is needed
  // too.
  await expect(change({ reason: '  ', harvestDate: new Date() })).rejects.toThrow()
  await expect(change({ reason: 'Harvested' })).rejects.toThrow()
  const plot = world.plots.get(world.devices.get(ownDevice)!.plotId)!
  // Kept before the pause, because the pause takes the active crop off the plot and the harvest is
  // then looked up on the crop itself.
  const season = plot.activeCropId!
  const harvestDate = new Date(Date.now() - 3 * DAY)
  await change({ ...pause, harvestDate })
  expect(plot.activeCropId).toBeUndefined()
  expect(world.crops.get(season)).toMatchObject({ harvestDate })
  // A device that is already paused cannot be paused again.
  await expect(change(pause)).rejects.toThrow()
  await send('9000000001', ['restartDeviceSubscription', ownDevice, new Date()])
  // Straight after the restart another pause is still refused.
  await expect(change(pause)).rejects.toThrow()
})
