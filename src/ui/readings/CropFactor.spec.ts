// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { answer, callsOf, settled } from '@/testing'
import CropFactor from './CropFactor.vue'

it('a crop factor counts in the digits of any script', async () => {
  answer({ updateKcValue: true })
  const row = mount(CropFactor, {
    props: { modelValue: '0.5', plotId: 'north', mayEdit: true },
    global: { stubs: { Spinner: true } },
  })
  await row.get('button').trigger('click')
  // This is 1.8, above the maximum of 1.5 in KC_LIMITS, and must not reach the backend. The next
  // entry is 0.8 with a decimal comma; it alone is sent and emitted, in Latin digits with a point.
  await row.get('input').setValue('१.८')
  await row.get('form').trigger('submit')
  await row.get('input').setValue('०,८')
  await row.get('form').trigger('submit')
  await settled()
  expect(callsOf('updateKcValue')).toEqual([['north', '0.8']])
  expect(row.emitted('update:modelValue')).toEqual([['0.8']])
})
