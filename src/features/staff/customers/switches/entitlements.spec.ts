// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, callsOf, publish, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import EntitlementsPage from './EntitlementsPage.vue'

test('a switch that is tapped for one customer changes no other who was chosen meanwhile', async () => {
  signedIn({ rights: ['SUPER_ADMIN'] })
  answer({ allEntitlement: [{ entitlement: 'ENABLE_SMS', name: 'SMS' }], updateEntitlement: null })
  const page = await show(EntitlementsPage)
  // Returns the customers of all calls so far, so a tap that sends nothing leaves the list as it
  // was.
  const tap = async () => {
    page.get<HTMLInputElement>('[role=switch]').element.click()
    await settled()
    return callsOf('updateEntitlement').map(([customer]) => customer)
  }
  expect(await tap()).toEqual(['patil'])

  // Puts another customer in context while the switches of the first are still on the page.
  publish('customer', { _id: 'godavari', name: 'Godavari' } as { _id: string })
  publish('users', { _id: 'asha', customer: 'godavari' } as { _id: string })
  await settled()
  // No second call: the switch belongs to patil and isn't sent for godavari. Only after the retry
  // does a tap count for the new customer.
  expect(await tap()).toEqual(['patil'])
  await page.get('.retry-line button').trigger('click')
  expect(await tap()).toEqual(['patil', 'godavari'])
})
