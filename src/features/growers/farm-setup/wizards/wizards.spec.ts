// @vitest-environment happy-dom
import type { VueWrapper } from '@vue/test-utils'
import { beforeEach, describe, expect, test } from 'vitest'
import { currentRoute } from '@/session'
import { answer, callsOf, later, settled, signedIn } from '@/testing'
import { openPage } from '@/testing/page'
import { takeBack } from '@/ui/overlays/backStack'

/**
 * Gives identifiers such as KIRVO_SOIL_CLAY; the soil of the plot Loam further down has to match
 * one of them.
 */
const soils = ['SANDY', 'SANDY_LOAM', 'CLAY'].map((name) => ({ identifier: `KIRVO_SOIL_${name}`, soil: name }))

async function tap(page: VueWrapper, target: string) {
  // `get` throws when nothing matches, so each tap also asserts that its target is on the screen.
  await page.get(target).trigger('click')
  await settled()
}

async function back() {
  takeBack()
  await settled()
}

/** Fills the shown form and sends it. */
async function send(page: VueWrapper, form: string, entries: Record<string, string>) {
  // The keys of `entries` are element ids without the leading #. One field is filled after the
  // other, so the page has reacted before the next value arrives.
  for (const [field, value] of Object.entries(entries)) await page.get(`#${field}`).setValue(value)
  await page.get(form).trigger('submit')
  await settled()
}

beforeEach(() => {
  signedIn({ rights: ['ADD_FARM', 'MANAGE_FARM', 'UPDATE_ONBOARDING_INFO'] })
  answer({
    getSoilTypes: soils,
    getFarmsForUser: ['north', 'south'].map((name) => ({ _id: name, name })),
  })
})

describe('a plot', () => {
  const addPlot = async (page: VueWrapper) => {
    // Confirms whichever farm is marked at that moment, without marking one itself. The farm id
    // sent with the plot therefore tells which farm the wizard had chosen.
    await tap(page, '#save-farm-selection')
    await send(page, '#plot-add', { 'plot-name': 'Terrace', 'plot-size': '2' })
    // Gives undefined when no plot was created, so the expectation fails with a readable
    // difference instead of a thrown error.
    return callsOf('createNewPlot')[0]?.[0].farmId
  }

  test('is added to the farm that was made for it', async () => {
    // The new farm gets the id of the second farm in the list; falling back on the first one,
    // north, would fail the test.
    answer({ createNewFarm: 'south' })
    const page = await openPage('/add-farm?from=one-step')
    await send(page, '#add-farm-form', { 'farm-name': 'South', 'farm-size': '3', 'farm-address': 'Nashik' })
    expect(await addPlot(page)).toBe('south')
  })

  test('is added to the farm that was chosen before a reload', async () => {
    const before = await openPage('/farm-management/create')
    await before.get('#farm-south').setValue(true)
    await settled()
    before.unmount()
    // Only the current address is handed to the second page, which has to find the chosen farm
    // again from there.
    expect(await addPlot(await openPage(currentRoute()!.fullPath))).toBe('south')
  })
})

test('the marked plot stays marked when one is saved late, also on the second farm that one looks at', async () => {
  const made = later<string>()
  const plots = { north: ['hill'], south: ['river'] } as Record<string, string[]>
  answer({
    // Stays open until `made.give`, so the test decides that the answer comes after the user has
    // left the form.
    createNewPlot: () => made.promise,
    getNoDeviceActivePlotsByFarmId: (farm) => plots[farm]!.map((name) => ({ _id: name, name })),
  })
  const page = await openPage('/select-plot?deviceId=7')
  await tap(page, '#save-farm-selection')
  // Looks at the plots of the first farm, then goes back and picks south, so that the list under
  // test belongs to the second farm.
  await back()
  await page.get('#farm-south').setValue(true)
  await settled()
  await tap(page, '#save-farm-selection')
  await tap(page, '#add-plot-link')
  await send(page, '#plot-add', { 'plot-name': 'Terrace', 'plot-size': '2' })
  await back()
  // The new plot goes to the front of its farm's list. A mark that followed the first entry would
  // jump from river to terrace here.
  plots.south!.unshift('terrace')
  made.give('terrace')
  await settled()
  expect(page.text()).toContain('terrace')
  expect(page.get<HTMLInputElement>('#plot-river').element.checked).toBe(true)
})

test('a device goes to the plot that was chosen last, whatever is saved late, and leaves it its soil', async () => {
  const made = later<string>()
  const plots = [
    { _id: 'first', name: 'First' },
    { _id: 'loam', name: 'Loam', soil: { identifier: 'KIRVO_SOIL_SANDY_LOAM' } },
  ]
  // Each call gets a fresh copy of the list, so the later `unshift` changes the next answer but
  // not an array that the page already holds.
  answer({ createNewPlot: () => made.promise, getNoDeviceActivePlotsByFarmId: () => [...plots] })
  const page = await openPage('/select-plot?deviceId=7')
  await tap(page, '#save-farm-selection')
  await tap(page, '#add-plot-link')
  await send(page, '#plot-add', { 'plot-name': 'Terrace', 'plot-size': '2' })
  await back()
  await page.get('#plot-loam').setValue(true)
  // By now the user is back at the list and has marked Loam. `addPlot` finds that the form was
  // left, so it notes the new id but changes neither plot nor screen.
  plots.unshift({ _id: 'late', name: 'Terrace' })
  made.give('late')
  await settled()
  expect(page.text()).toContain('Terrace')

  await tap(page, '#save-plot-selection')
  for (const part of ['installed', 'switched', 'nearby'])
    await page.get(`[name="device-${part}"][value="1"]`).setValue(true)
  await tap(page, '#onboarding-v4-submit-device-status-confirmation')
  await tap(page, '#onboarding-v4-select-location')
  await page.get('#plot-latitude-selection').setValue('20.1')
  await page.get('#plot-longitude-selection').setValue('73.9')
  await page.get('#plot-longitude-selection').trigger('change')
  await tap(page, '#onboarding-v4-submit-selected-location')
  await tap(page, '#onboarding-v4-select-device-code-successfull')
  await send(page, '#moisture-depth-add', { 'primary-sm-depth': '6', 'secondary-sm-depth': '12' })
  // No soil is picked before this tap: what gets saved has to be the soil Loam already had,
  // SANDY_LOAM, and not the first in the list, SANDY.
  await tap(page, '#onboarding-v4-submit-soil-selection')
  // The typed texts arrive as numbers, and the second key is spelled `longnitude` in the call.
  expect(callsOf('saveLocationOfPlot')).toEqual([['loam', { latitude: 20.1, longnitude: 73.9 }]])
  expect(callsOf('setSoilTypeByPlotId')).toEqual([
    ['loam', { type: 'SANDY_LOAM', identifier: 'KIRVO_SOIL_SANDY_LOAM' }],
  ])
  expect(callsOf('attachDeviceToCustomerPlotAndConvertCustomer')).toEqual([['7', 'loam']])
})
