// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest'
import { RemoteError, type Customer } from '@/backend'
import { openQuestion } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import CustomerForm from './CustomerForm.vue'

const customer: Customer = {
  _id: 'c1',
  name: 'Patil',
  type: 'PAID',
  primaryCrop: 'GRAPE',
  totalLandSize: 14,
  billingName: 'Patil',
  billingAddress: '12 Market Road',
  billingCountry: 'India',
  billingState: 'Ladakh',
  billingDistrict: 'Leh',
  town: 'Turtuk',
}

beforeEach(() => {
  signedIn({ rights: ['MANAGE_CUSTOMER', 'SUPER_ADMIN'] })
  answer({
    allEntitlement: [{ entitlement: 'ENABLE_BILLING', name: 'Billing' }],
    getTimezones: ['Asia/Kolkata'],
    getCountryList: { result: [{ countryName: 'India', isPinCodeApplicable: false }] },
    getStateList: { result: [{ stateName: 'Ladakh' }] },
    getTownList: { result: [] },
    getALLBillingPlan: [{ _id: 'p1', name: 'Enterprise' }],
    updateCustomer: null,
  })
})

async function submit() {
  const form = await show(CustomerForm, { customer })
  await form.find('#edit-customer-town').setValue('Diskit')
  await form.get('form').trigger('submit')
  await settled()
  openQuestion.value?.answer('yes')
  await settled()
  return callsOf('updateCustomer')
}

test('a town that is not on record stays a town, and who pays is billed', async () => {
  const entitlements = expect.objectContaining({ added: ['ENABLE_BILLING'] })
  const [[sent] = []] = await submit()
  expect(sent).toMatchObject({ billingDistrict: 'Leh', town: 'Diskit', entitlements })
  expect([sent?.billingPlan, sent?.timezone]).toEqual([undefined, undefined])
})

test('nobody is changed while it is unknown what they may get', async () => {
  answer({ allEntitlement: new RemoteError(503, 'Busy') })
  expect(await submit()).toEqual([])
})
