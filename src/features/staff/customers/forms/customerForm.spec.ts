// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest'
import { RemoteError, type Customer } from '@/backend'
import { lateSaves, openQuestion, toast } from '@/notices'
import { answer, callsOf, later, publish, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import type { EntitlementDefinition } from '../backend'
import CustomerForm from './CustomerForm.vue'

/**
 * Has no time zone, plan or entitlements, so whatever an update holds of these was put there by
 * the form.
 */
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
  // The form gets the customer as a prop, but a save also needs the published record; the tests
  // below let the two drift apart.
  publish('customer', customer)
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

/**
 * Changes the town, submits, and says yes if a question opens. Without a question the answer is
 * skipped, so the helper also serves the case in which the form refuses, and then returns an empty
 * list.
 */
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
  // The customer holds no entitlements and no switch is touched, yet billing must be among those
  // added, because the type is PAID.
  const entitlements = expect.objectContaining({ added: ['ENABLE_BILLING'] })
  // The first argument of the first call. The default keeps a missing call from breaking the
  // destructuring, so the expectation below reports it instead.
  const [[sent] = []] = await submit()
  expect(sent).toMatchObject({ billingDistrict: 'Leh', town: 'Diskit', entitlements })
  expect([sent?.billingPlan, sent?.timezone]).toEqual([undefined, undefined])
})

test('nobody is changed while it is unknown what they may get', async () => {
  answer({ allEntitlement: new RemoteError(503, 'Busy') })
  expect(await submit()).toEqual([])
})

test('what a colleague has changed meanwhile stays, and the question tells what will change of it', async () => {
  // The state in which the form opens: on trial, with SMS only.
  const opened = { ...customer, type: 'TRIAL' as const, entitlements: ['ENABLE_SMS'] }
  publish('customer', opened)
  answer({
    allEntitlement: ['ENABLE_SMS', 'ENABLE_BILLING'].map((entitlement) => ({ entitlement, name: entitlement })),
  })
  const form = await show(CustomerForm, { customer: opened })
  await form.get('#edit-customer-name').setValue('Patil Estate')
  const paid = { type: 'PAID', billingPlan: 'p1', credits: 500, timezone: 'Asia/Dubai' }
  // Published while the form is open. The prop still holds the old record, so only the collection
  // knows of the new type, plan, credits and time zone.
  publish('customer', { ...opened, ...paid, entitlements: ['ENABLE_SMS', 'ENABLE_BILLING'] } as Customer)
  await form.get('form').trigger('submit')
  await settled()
  // The question also lists rows that stay the same. Only the name may differ here; if the old
  // record were the base, the colleague's type and time zone would show up as changes.
  const asked = openQuestion.value?.changes?.filter(({ from, to }) => from !== to)
  expect(asked).toEqual([{ label: 'Name', from: 'Patil', to: 'Patil Estate' }])
  openQuestion.value?.answer('yes')
  await settled()
  const [[sent] = []] = callsOf('updateCustomer')
  expect(sent).toMatchObject({ name: 'Patil Estate', type: 'PAID', billingPlan: 'p1', timezone: 'Asia/Dubai' })
  // Both entitlements are held by now, so there is nothing to add or take and the field has to be
  // absent.
  expect(sent).not.toHaveProperty('entitlements')
})

test('a customer whom the list has let go of is not saved', async () => {
  // Only c1 is published, so there is no current record for c2 to build on, and the save ends with
  // a notice before any question.
  const form = await show(CustomerForm, { customer: { ...customer, _id: 'c2' } })
  await form.get('form').trigger('submit')
  await settled()
  expect(openQuestion.value).toBeUndefined()
  expect(toast.value?.message).toContain('has been changed meanwhile')
})

test('a distributor who is chosen before the switches are there starts with all of them on, once', async () => {
  const list = later<EntitlementDefinition[]>()
  // The entitlement map is empty, so a switch that is on can't owe it to the map but only to the
  // type DISTRIBUTOR.
  answer({ allEntitlement: () => list.promise, getCustomerEntitlementMap: { entitltments: [] } })
  const form = await show(CustomerForm)
  await form.get('#customer-type').setValue('DISTRIBUTOR')
  const sms = { entitlement: 'ENABLE_SMS', name: 'SMS' }
  list.give([sms])
  await settled()
  // Looks the element up anew each time, as a redraw may have replaced it.
  const isOn = () => form.get<HTMLInputElement>('[name=ENABLE_SMS]').element.checked
  expect(isOn()).toBe(true)

  await form.get('[name=ENABLE_SMS]').setValue(false)
  answer({ allEntitlement: [sms] })
  // Once a switch was turned off by hand, this signal and the fresh answer must not turn it on
  // again: all on is a start, not a standing rule.
  lateSaves.value++
  await settled()
  expect(isOn()).toBe(false)
})

test.each([
  ['a new customer', {}, '#customer'],
  ['another type of a customer', { customer }, '#edit-customer-name'],
])(
  'one can write while the switches for %s are on their way, and saves once they are there',
  async (_, props, name) => {
    // Stays pending until `give`, which holds the form in its waiting state for the checks in
    // between.
    const switches = later<object>()
    answer({ getCustomerEntitlementMap: () => switches.promise })
    const form = await show(CustomerForm, props)
    if ('customer' in props) await form.get('#edit-customer-type').setValue('TRIAL')
    // `dispatchEvent` returns false when a handler cancels the event, so true means that the field
    // still lets itself be clicked and typed in.
    const takes = (type: string) => form.get(name).element.dispatchEvent(new Event(type, { cancelable: true }))
    const save = form.get<HTMLButtonElement>('.answers [type=submit]').element
    // The third value is about the button: fields are open while saving is barred.
    expect([takes('mousedown'), takes('beforeinput'), save.disabled]).toEqual([true, true, true])
    switches.give({ entitltments: [] })
    await settled()
    expect(save.disabled).toBe(false)
  },
)
