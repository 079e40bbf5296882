// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, later, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import type { FoundUser } from '../backend'
import UserSearchPage from './UserSearchPage.vue'

const named = (name: string): FoundUser[] => [{ _id: name, username: name, profile: { name } }]

test('the person under a number is the one who has it', async () => {
  signedIn()
  // Two answers that the test gives by hand, so that the second search can be answered before the
  // first.
  const [asha, ravi] = [later<FoundUser[]>(), later<FoundUser[]>()]
  answer({ findUserByEmailOrUsername: (text) => (text === '1' ? asha : ravi).promise })
  const page = await show(UserSearchPage)
  const type = (text: string) => page.get('input').setValue(text)
  const search = async (text: string) => {
    await type(text)
    // The button has to stay usable while a search is still waiting, or a second one could never
    // overtake it.
    expect(page.get('form button').attributes('disabled'), 'for another search').toBeUndefined()
    await page.get('form').trigger('submit')
  }
  // False stands for no person on the page.
  const shown = async () => {
    await settled()
    return page.find('article').exists() && page.get('article h2').text()
  }

  await search('1')
  await search('2')
  ravi.give(named('Ravi'))
  expect(await shown()).toBe('Ravi')
  // The answer to the older search comes last and must not replace Ravi.
  asha.give(named('Asha'))
  expect(await shown()).toBe('Ravi')
  // Typing alone, without a submit, takes the person away, since Ravi wasn't found under 21.
  await type('21')
  expect(await shown()).toBe(false)
})
