// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest'
import { answer, callsOf, later, publish, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import { takeBack } from '@/ui/overlays/backStack'
import BulkEdit from './bulk/BulkEdit.vue'
import DetachDialog from './detach/DetachDialog.vue'
import DeviceFormPage from './form/DeviceFormPage.vue'
import OlderEditDialog from './older/EditDialog.vue'

/**
 * Searches the whole document, so it also finds buttons outside a mounted wrapper. The text has to
 * match exactly apart from outer spaces.
 */
const button = (words: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === words)!

beforeEach(() => signedIn({ rights: ['ADD_DEVICE_MGMT', 'UPDATE_DEVICE_MGMT'] }))

test('what is being saved stays open until one can tell how it went', async () => {
  // Both calls wait for one promise, so the test can try to leave before the server has answered.
  const { promise, give } = later<void>()
  answer({ deviceBulkUpdate: () => promise, detachSensorNode: () => promise as Promise<never> })

  const edit = await show(BulkEdit, { devices: ['1', '2'] })
  const back = () => edit.get('[aria-label="Back"]').trigger('click')
  await edit.get('form').trigger('submit')
  await settled()
  await back()
  const dialog = await show(DetachDialog, { plotId: 'north', serial: '1', imei: '1' })
  button('YES, DETACH DEVICE').click()
  await settled()
  takeBack()
  // Neither the back button nor `takeBack` has closed anything while the answer is pending.
  expect([edit.emitted('close'), dialog.emitted('close')]).toEqual([undefined, undefined])

  give()
  await settled()
  // One event without arguments reads as [[]]: the outer list holds the events, the inner one the
  // arguments.
  expect([edit.emitted('saved'), dialog.emitted('detached')]).toEqual([[[]], [[]]])
  takeBack()
  // With the answer in, going back works again, but one step closes only the dialog; the edit page
  // stays until its own back button is used.
  expect([edit.emitted('close'), dialog.emitted('close')]).toEqual([undefined, [[]]])
  dialog.unmount()
  await back()
  expect(edit.emitted('close')).toEqual([[]])
})

// The emptied field keeps the stored 300. '0' is a text that isn't empty, so it is sent as 0;
// testing the number instead would bring back 300.
test.each([
  ['', 300],
  ['0', 0],
  ['12.5', 12.5],
])('initial credits of "%s" are saved as %d', async (typed, saved) => {
  const deviceType = 'GSM_GATEWAY'
  answer({
    getDeviceDetails: { deviceSerialNo: '1', IMEI: '1', deviceType, status: 'CLAIMABLE', initialCreditsAttached: 300 },
    updateConfigOfDevice: null,
  })
  const page = await show(DeviceFormPage, { deviceId: '1' })
  await page.get('#credits').setValue(typed)
  await page.get('form').trigger('submit')
  await settled()
  expect(callsOf('updateConfigOfDevice')).toMatchObject([[{ initialCreditsAttached: saved }]])
})

const device = { deviceSerialNo: '1', IMEI: '1', deviceType: 'GSM_GATEWAY', broker: 'a', simNumber: '11' } as const
const changed = { ...device, broker: 'b', simNumber: '22' }

test.each([
  ['the form', DeviceFormPage, { deviceId: '1' }, { broker: 'b', isBrokerChanged: false, simNumber: '22' }],
  ['its first version', OlderEditDialog, { device }, { broker: 'b', isBrokerChanged: false }],
])('what a colleague has changed of a device meanwhile stays: %s', async (_, form, props, kept) => {
  answer({
    getDeviceDetails: device,
    getDeviceType: [{ version: 3, identifier: 'GSM_GATEWAY', sensors: [] }],
    getBrokerList: [{ broker: 'a' }],
    updateConfigOfDevice: null,
  })
  await show(form, props)
  const credits = document.querySelector<HTMLInputElement>('#credits')!
  // Setting the value from a script fires no event, so one is dispatched for the form to notice
  // the entry.
  credits.value = '5'
  credits.dispatchEvent(new Event('input', { bubbles: true }))
  await settled()
  // The colleague's change arrives after the form was filled, both as the answer to a new fetch
  // and in the live collection. The form page fetches again when it saves.
  answer({ getDeviceDetails: changed })
  publish('DeviceRegistry', { _id: 'd', ...changed } as { _id: string })
  document.querySelector('form')!.dispatchEvent(new Event('submit', { cancelable: true }))
  await settled()
  // The typed 5 goes out together with the colleague's broker 'b', which doesn't count as a change
  // of broker made here.
  expect(callsOf('updateConfigOfDevice')).toMatchObject([[{ initialCreditsAttached: 5, ...kept }]])
})

test('a device is added only with a type', async () => {
  // The catalogue knows only version 3, while a new form starts with version 4, so no type can be
  // preselected.
  answer({
    getDeviceType: [{ version: 3, identifier: 'GSM_GATEWAY', sensors: [] }],
    getBrokerList: [{ broker: 'a' }],
    createNewDevice: null,
  })
  const page = await show(DeviceFormPage)
  await page.get('#imei').setValue('1')
  const submit = async () => {
    await page.get('form').trigger('submit')
    await settled()
    return callsOf('createNewDevice').length
  }
  // The refused submit sends nothing and shows an error at a field.
  expect([await submit(), page.find('.field-error').exists()]).toEqual([0, true])

  // Choosing version 3 also selects its only type, so the same submit now goes through.
  await page.get('input[name="hardware-version"][value="3"]').setValue(true)
  expect(await submit()).toBe(1)
})
