/*
 * Checks which articles each type of customer sees, using one without a mark and three with
 * different marks.
 */
import { expect, it } from 'vitest'
import { signedIn } from '@/testing'
import { isVisible } from './isVisible'

const shown = () => [undefined, 'PAID', 'DEMO', 'SUPPORT'].filter((visibility) => isVisible({ _id: 'a', visibility }))

it.each([
  ['PAID', [undefined, 'PAID']],
  ['TRIAL', [undefined, 'PAID']],
  ['DEMO', [undefined, 'DEMO']],
  ['SUPPORT', [undefined]],
  ['DISTRIBUTOR', [undefined]],
] as const)('shows a %s customer only what is meant for them', (type, marks) => {
  signedIn({ customer: { type } })
  expect(shown()).toEqual(marks)
})

it('shows writers everything', () => {
  // This type alone would see one article, so the other three come from the right.
  signedIn({ rights: ['MANAGE_ARTICLES'], customer: { type: 'SUPPORT' } })
  expect(shown()).toHaveLength(4)
})
