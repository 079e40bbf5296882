// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { RemoteError, type DripDetails } from '@/backend'
import { openQuestion, toast } from '@/notices'
import { answer, callsOf, onPage, plot, settled, signedIn } from '@/testing'
import { openPage, show } from '@/testing/page'
import DripDetailsEditor from './editors/DripDetailsEditor.vue'
import GddRaiseEditor from './editors/GddRaiseEditor.vue'
import SensorDepths from './plot-details/SensorDepths.vue'
import { usePlotDetails } from './plot-details/usePlotDetails'
import ShareDialog from './plots/ShareDialog.vue'
import { useUserSearch } from './plots/userSearch'

/**
 * Clicks, for each word in turn, the first button in the whole document whose label or text
 * contains it. Settling after each click lets the next word find a button that the last click
 * brought up. A word without a button makes the test fail here.
 */
async function tap(...words: string[]) {
  for (const word of words) {
    const buttons = [...document.querySelectorAll<HTMLButtonElement>('button')]
    buttons.find((button) => `${button.getAttribute('aria-label')} ${button.textContent}`.includes(word))!.click()
    await settled()
  }
}
/**
 * Setting the value from a script fires no event, so the input event is sent by hand for the
 * component to notice.
 */
async function type(field: string, text: string) {
  const input = document.querySelector<HTMLInputElement>(`#${field}`)!
  input.value = text
  input.dispatchEvent(new Event('input', { bubbles: true }))
  await settled()
}

const drip: DripDetails = { emitterSpacing: 1, lateralSpacing: 2, emitterCount: 3, efficiency: 90, flowRate: 4 }
const depths = (...values: number[]) => ({ depthData: values.map((depthValue) => ({ depthValue })) })
const person = (name: string) => ({ _id: name, profile: { name } })

// Each part opens a dialog on old data, changes the backend's answer as another phone would, then
// saves. What is sent must hold the one change made here on top of the newer state.
test('what another phone has changed since a dialog opened stays as it is there', async () => {
  signedIn({ rights: ['MANAGE_FARM', 'EDIT_FARM'] })

  const search = onPage(useUserSearch)
  const sharing = await show(ShareDialog, { plot: plot(), users: ['Ravi', 'Asha', 'Meera'].map(person), search })
  answer({ getSharedUserForPlot: ['Ravi', 'Meera', 'Kiran'].map(person) })
  // Takes Ravi out. Asha, removed elsewhere, must not return, and Kiran, added elsewhere, must
  // stay.
  await tap('Ravi', 'Save')
  expect(callsOf('sharePlotWithUsers')).toEqual([['plot-1', ['Meera', 'Kiran'].map(person)]])
  // `tap` searches the whole document, so a dialog left open could offer its own Save button to
  // the next part.
  sharing.unmount()

  const editor = await show(DripDetailsEditor, { plot: plot({ dripDetails: drip }), saved() {} })
  answer({ getPlotDetails: plot({ dripDetails: { ...drip, emitterCount: 6 } }) })
  await type('drip-efficiency', '80')
  await tap('Save')
  expect(callsOf('updateCropV2IrrigationDripDetailsForPlot')).toEqual([
    ['plot-1', { ...drip, emitterCount: 6, efficiency: 80 }],
  ])
  editor.unmount()

  answer({ getCurrentSoilMoistureDepth: depths(6, 12) })
  const sensors = await show(SensorDepths, { details: onPage(() => usePlotDetails('plot-1')) })
  await tap('Edit')
  answer({ getCurrentSoilMoistureDepth: depths(6, 18) })
  await type('primary-sm-depth', '8')
  document.querySelector('#moisture-depth-add')!.dispatchEvent(new Event('submit'))
  await settled()
  // Only the primary depth was typed; the secondary one is the 18 of the newer answer, not the 12
  // shown when editing began.
  expect(callsOf('updateSoilMoistureDepth')[0]?.[0]).toEqual({ primary: 8, secondary: 18 })
  expect(sensors.text()).toContain('18')
})

// The last column is the size that must be sent along with the new name: the fresh one if it can
// be read, otherwise the one from the list.
test.each([
  ['keeps the size that another phone has given it', () => plot({ plotSize: 5 }), 5],
  ['goes through, too, where nobody says what it is by now', new RemoteError(503, 'Busy'), 2.5],
])('a plot that is renamed %s', async (_, getPlotDetails, size) => {
  signedIn({ rights: ['EDIT_FARM'] })
  answer({ getPlotsInFarm: [plot()], updatePlotNameAndSize: true })
  const page = await openPage('/farm/farm-1?name=Sahyadri')
  await tap('Edit Thompson')
  answer({ getPlotDetails })
  await type('edit-name', 'Terrace')
  await tap('Update')
  // The update raises a question first, and it has to be answered before anything is saved.
  openQuestion.value!.answer('yes')
  await settled()
  expect(callsOf('updatePlotNameAndSize')).toEqual([[{ _id: 'plot-1', name: 'Terrace', plotSize: size }]])
  expect(page.text()).toContain('Terrace')
})

// The sum was 760 when the editor opened and is 1000 when it saves. Raising it to 1000 leaves
// nothing to add; counted from the old sum, another 240 would be sent and make 1240.
test('two people who raise the degree days to the same sum raise them once', async () => {
  signedIn()
  answer({ getCurrentTotalGDD: 760 })
  await show(GddRaiseEditor, { plot: plot(), crop: { _id: 'crop-1' }, saved() {} })
  answer({ getCurrentTotalGDD: 1000 })
  await type('new-total-gdd', '1000')
  await tap('Save')
  expect(callsOf('saveUpdatedGDD')).toEqual([])
  expect(toast.value?.style).toBe('error')

  await type('new-total-gdd', '1100')
  await tap('Save')
  // Counted from the newer sum: 1100 less 1000 is 100, not 340.
  expect(callsOf('saveUpdatedGDD')).toEqual([['plot-1', 'crop-1', 100]])
})
