/*
 * Checks that a crop season ends when the last device leaves its plot, whether the grower pauses
 * it or staff detach it. Both ways run through the same steps.
 */
import { expect, test } from 'vitest'
import { as, restoreWorld } from '../../testing'
import { attachDevice, audits, devicesOf, plots, spareDevices } from '../../world'
import { farmSetup } from '../farm-setup/farmSetup'
import { subscriptions } from './subscriptions'

restoreWorld()

const plot = plots.get('plot-thompson')!
const details = { reason: 'Harvested', harvestDate: new Date(), pausedOn: new Date() }

test.each<[how: string, take: (serial: string) => void]>([
  ['is paused', (serial) => subscriptions.pauseDeviceSubscription.call(as('9000000001'), serial, details)],
  ['staff detach', (serial) => void farmSetup.detachSensorNode.call(as('9000000033'), plot._id, serial)],
])('a season ends with the last device of its plot that %s, and the log tells of it', (_, take) => {
  // Read before the spare unit joins, so that this is the device the plot had already.
  const [first] = devicesOf(plot._id)
  attachDevice(plot._id, spareDevices.readySoilUnit)
  take(spareDevices.readySoilUnit)
  // One device still watches the plot, so the season must go on after the first removal.
  expect(plot.activeCropId).toBeTruthy()
  take(first!._id)
  expect(plot.activeCropId).toBeUndefined()
  // The harvest has to be the newest entry of the log.
  expect(audits.all().at(-1)).toMatchObject({ customer: 'customer-patil', details: { type: 'PLOT_CROP_HARVEST' } })
})
