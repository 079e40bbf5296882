// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { callsOf, publish, settled } from '@/testing'
import { show } from '@/testing/page'
import PlanDialog from './PlanDialog.vue'
import { pricesOf } from './units'

test('a price that a colleague has raised meanwhile stays raised', async () => {
  // All prices start at 100, so the one raised to 150 stands out.
  const plan = { _id: 'plan', name: 'Growers', currency: 'INR', ...pricesOf(() => 100) }
  const raised = { ...plan, mainUnitPrice: 150 }
  await show(PlanDialog, { plan })
  // Published after the dialog was opened with the old plan.
  publish('billingPlan', raised)
  const name = document.querySelector<HTMLInputElement>('#billing-plan-name')!
  name.value = 'Small growers'
  // Setting the value from code fires no event, so the form has to be told by hand.
  name.dispatchEvent(new Event('input'))
  document.querySelector('form')!.dispatchEvent(new Event('submit'))
  await settled()
  expect(callsOf('updateBillingPlan')).toEqual([[{ ...raised, name: 'Small growers' }]])
})
