// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, settled } from '@/testing'
import { show } from '@/testing/page'
import DetailsForm from './DetailsForm.vue'

/**
 * District and town are left out on purpose, so the town in the result can come from nothing but
 * the typed entry.
 */
const saved = { name: 'Asha', country: 'India', state: 'Ladakh', pincode: '194101' }

// Each case's lists are spread over the common answers: the first two add an empty town list, the
// third takes the states away.
test.each([
  ['no towns', { getTownList: { result: [{ district: 'Leh', towns: [] }] } }],
  ['no districts', { getTownList: { result: [] } }],
  ['no states', { getStateList: undefined }],
])('a region with %s lets its people type where they live', async (_, lists) => {
  answer({
    getCountryList: { result: [{ countryName: 'India', isPinCodeApplicable: true }] },
    getStateList: { result: [{ stateName: 'Ladakh' }] },
    ...lists,
  })
  const form = await show(DetailsForm, { savedData: saved })
  await form.get('#onboarding-city-select').setValue('Turtuk')
  await form.get('form').trigger('submit')
  await settled()
  // The district is expected as an empty string, not as a missing field.
  expect(form.emitted('submit')?.[0]).toMatchObject([{ state: 'Ladakh', district: '', town: 'Turtuk' }])
})
