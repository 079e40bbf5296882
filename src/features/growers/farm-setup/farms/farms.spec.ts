// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { RemoteError } from '@/backend'
import { toast } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { openPage } from '@/testing/page'

// The first answer is an error, the second a list, given before the button in the alert is
// pressed. Both loads must have asked with the same argument.
test('farms that did not load are no empty list, and can be asked for again', async () => {
  signedIn()
  answer({ getFarmsForUser: new RemoteError(503, 'Busy') })
  const page = await openPage('/farm')
  expect(page.text()).toContain('did not arrive')

  answer({ getFarmsForUser: [{ _id: 'north', name: 'North', size: 2.5 }] })
  await page.get('[role=alert] button').trigger('click')
  await settled()
  expect(callsOf('getFarmsForUser')).toEqual([[0], [0]])
  expect(page.text()).toContain('2.5 Acres')
})

// The address carries only the id, without a `name` in its query, so the heading has to come from
// `getAllFarm`.
test('names the farm whose address somebody has kept', async () => {
  signedIn()
  answer({ getPlotsInFarm: [], getAllFarm: [{ _id: 'farm-2', name: 'Hill Farm' }] })
  const page = await openPage('/farm/farm-2')
  expect(page.find('h1').text()).toBe('Hill Farm')
})

// The backend would answer with a new id here; the empty list of calls shows that the refusal
// comes before it is asked.
test('says to somebody who may not add farms why nothing is saved', async () => {
  signedIn()
  answer({ createNewFarm: 'farm-3' })
  const page = await openPage('/add-farm')
  for (const [field, value] of Object.entries({ name: 'South', size: '3', address: 'Nashik' }))
    await page.get(`#farm-${field}`).setValue(value)
  await page.get('form').trigger('submit')
  await settled()
  expect(toast.value?.message).toContain('not allowed')
  expect(callsOf('createNewFarm')).toEqual([])
})
