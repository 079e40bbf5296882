// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { openQuestion, toast } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { later } from '@/testing/backend'
import { openPage } from '@/testing/page'

const DETAILS = 'irrigationSystem.getSystemDetailsForCustomer'
const SEND = 'irrigationIntegration.authenticateCustomer'

async function open(rights: Parameters<typeof signedIn>[0]) {
  signedIn(rights)
  // A is connected and B is not, so choosing A leads to its details and choosing B to the attempt
  // to connect it.
  answer({
    'irrigationIntegration.getAllSystems': [{ identifier: 'A', configured: true }, { identifier: 'B' }],
    [DETAILS]: {
      identifier: 'A',
      currentConfig: { valves: 5, key: 'secret' },
      configurationForm: {
        fields: [
          { name: 'valves', type: 'number', placeholder: 'Valves', rules: 'required|of_another_app:3' },
          { name: 'key', type: 'password', placeholder: 'Key' },
          { name: 'account', type: 'text', placeholder: 'Account number', rules: 'numeric' },
        ],
      },
    },
  })
  const page = await openPage('/irrigation-integration')
  const press = async (name: string) => {
    const found = page.findAll('button').filter((button) => button.text() === name)
    // Takes the last match, as several buttons may carry the same text.
    await found.at(-1)!.trigger('click')
    await settled()
  }
  const choose = async (name: string) => {
    await press(name)
    await press('Continue')
  }
  return { page, press, choose }
}

test('an edit is sent whole and only when something has changed; then the details are asked for anew', async () => {
  const { page, press, choose } = await open({ rights: ['MANAGE_FARM_IRRIGATION_UPDATE'] })
  await choose('A')
  expect(page.text()).toContain('Valves - 5')
  // The value of the password field must not be shown, though the details contain it.
  expect(page.text()).not.toContain('secret')

  await press('Edit')
  await page.find('form').trigger('submit')
  await settled()
  // Submitting untouched values makes no call; the user is just told so.
  expect([callsOf(SEND), toast.value?.message]).toEqual([[], 'Nothing has been changed.'])

  await page.find('#config-form-valves').setValue('6')
  await page.find('#config-form-account').setValue('४७११')
  answer({ [SEND]: { status: 'success' } })
  await page.find('form').trigger('submit')
  await settled()
  // The untouched key goes along with the edited values, and the account typed in Devanagari
  // digits arrives as 4711.
  expect(callsOf(SEND)).toEqual([['A', { valves: '6', key: 'secret', account: '4711' }]])
  await choose('A')
  // Finishing the edit has cleared the details, so choosing A asks a second time. The mocked
  // answer still says 5, which proves that the text comes from the backend and not from the typed
  // 6.
  expect([callsOf(DETAILS).length, page.text()]).toEqual([2, expect.stringContaining('Valves - 5')])
})

test('an edit that is accepted after one has left it shows all the same', async () => {
  const { page, press, choose } = await open({ rights: ['MANAGE_FARM_IRRIGATION_UPDATE'] })
  await choose('A')
  await press('Edit')
  await page.find('#config-form-valves').setValue('6')
  const accepted = later<{ status: string }>()
  // Held open, so that the acceptance arrives only after the user has gone back to the list.
  answer({ [SEND]: () => accepted.promise })
  await page.find('form').trigger('submit')
  await settled()
  const back = () => page.findAll('[aria-label=Back]').at(-1)!.trigger('click')
  await back()
  // The first step back meets the question about unsaved input; yes closes the edit, and the
  // second step back leaves the details.
  openQuestion.value!.answer('yes')
  await settled()
  await back()
  accepted.give({ status: 'success' })
  await settled()
  await choose('A')
  // Going back keeps the details in memory. The late acceptance writes the 6 into them, and
  // choosing A again reuses them; the mocked backend would still say 5.
  expect(page.text()).toContain('Valves - 6')
})

test('who may not change anything sees the details and connects nothing', async () => {
  const { page, choose } = await open({})
  await choose('B')
  // The refusal leaves the list open, so A can be chosen right after it.
  expect(toast.value?.message).toContain('You may not connect')
  await choose('A')
  expect(page.text()).toContain('Valves - 5')
  expect(page.findAll('button').map((button) => button.text())).not.toContain('Edit')
})
