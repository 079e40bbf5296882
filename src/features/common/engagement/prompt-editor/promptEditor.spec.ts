// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { RemoteError } from '@/backend'
import { hasUnsaved, isAllOnItsWay, openQuestion } from '@/notices'
import { answer, callsOf, later, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import HomepagePromtControlButton from './HomepagePromtControlButton.vue'

/**
 * The stored card as the backend answers it. Only the tag varies, so answering with another tag
 * plays the part of a colleague who saved in between.
 */
const banner = (tag: string) => ({
  getHomePagePropmtForArtice: {
    _id: 'banner',
    promptData: {
      customerTypes: ['PAID'],
      customerCategories: ['RETAIL_CUSTOMER'],
      languages: ['en'],
      cropMode: 'ALL_CROPS' as const,
      expiryDate: new Date(2099, 0, 1),
      type: 'NO_IMAGE' as const,
      description: 'Yellow leaves?',
      tag,
    },
  },
})

const tap = async (name: string) => {
  const named = [...document.querySelectorAll('button')].filter((one) => one.textContent.trim() === name)
  // Of several buttons with the same text the last in the document is pressed; if there is none,
  // the test ends here with an error.
  named.at(-1)!.click()
  await settled()
}
const field = (id: string) => document.querySelector<HTMLInputElement>(id)!

async function write(text: string) {
  // Setting `value` from a script fires no event, so the input event is sent by hand for the form
  // to notice the text. Submitting the form doesn't publish yet: the test taps PUBLISH for that.
  field('#prompt-description').value = text
  field('#prompt-description').dispatchEvent(new Event('input', { bubbles: true }))
  await settled()
  document.querySelector('.prompt-form')!.dispatchEvent(new Event('submit', { cancelable: true }))
  await settled()
}

// The steps build on one another: the unsaved text, the changed record and the open question carry
// over from one to the next, so their order matters.
test('a banner is not saved over the change of a colleague unasked, and begins anew with it', async () => {
  signedIn({ rights: ['MANAGE_ARTICLES'] })
  answer(banner('Leaves'))
  await show(HomepagePromtControlButton, { article: { _id: 'leaves', type: 'ARTICLE' } })
  await tap('Edit HomePage Banner')
  await write('Pale leaves?')
  answer(banner('Nitrogen'))
  await tap('PUBLISH')
  // The stored tag went from 'Leaves' to 'Nitrogen' after the editor had opened, so publishing
  // asks first and no update has been sent.
  expect([openQuestion.value?.title, callsOf('updateHomePagePrompt')]).toEqual(['save_over_question', []])
  openQuestion.value!.answer('no')
  await settled()
  // After the 'no' the colleague's version can still be fetched, which raises a question of its
  // own; the 'yes' fills the form with it.
  await tap('Show it')
  openQuestion.value!.answer('yes')
  await settled()
  expect(field('#input-comp-prompt-tag').value).toBe('Nitrogen')

  // What is refused once is on its way with the next try as well.
  await write('Pale leaves?')
  answer({ updateHomePagePrompt: new RemoteError(503, 'Busy') })
  await tap('PUBLISH')
  // After the refusal the text still counts as unsaved and is not on its way.
  expect([hasUnsaved(), isAllOnItsWay()]).toEqual([true, false])
  // The answer is held back until `give`, so the state between sending and saving can be looked
  // at.
  const { promise, give } = later<void>()
  answer({ updateHomePagePrompt: () => promise })
  await tap('PUBLISH')
  expect(isAllOnItsWay()).toBe(true)
  give()
  await settled()
  // Looks at the last call only, as the refused try came before it. It carries the colleague's tag
  // together with the text written here.
  expect(callsOf('updateHomePagePrompt').at(-1)).toMatchObject([
    'banner',
    { tag: 'Nitrogen', description: 'Pale leaves?' },
  ])
  // Once the update is accepted, nothing is unsaved and no question was asked again.
  expect([hasUnsaved(), openQuestion.value]).toEqual([false, undefined])
})
