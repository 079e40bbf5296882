/*
 * Pins which faults are told for a story block and which are held back until earlier ones are
 * mended, then how faults go away after a change. Each row changes a few fields of a faultless
 * block and names the faults expected.
 */
import { expect, test } from 'vitest'
import { newBlock } from './draft'
import { faultsLeft, storyFaults, type StoryFaults } from './storyFaults'

/**
 * The description has exactly 250 letters, the longest that passes; a row below adds one more to
 * cross the limit.
 */
const whole = { ...newBlock(['en']), banner: '/b.png', type: 'image', story: '/s.png', description: 'x'.repeat(250) }
const url = 'https://example.org/a?b=c'

test.each<[string, Partial<typeof whole>, StoryFaults | undefined]>([
  ['whole', {}, undefined],
  ['with a link', { cta: { title: 'Read', url } }, undefined],
  ['without languages, whatever else is missing', { languages: [], banner: '' }, { languages: expect.any(String) }],
  [
    'with nothing in it',
    { banner: '', type: '', story: '', description: '' },
    { banner: expect.any(String), story: expect.any(String), description: 'Please enter a story description' },
  ],
  [
    'too long: its link is looked at later',
    { description: 'x'.repeat(251), cta: { title: '', url: '' } },
    { description: 'Please enter characters up to 250' },
  ],
  [
    'with an empty link',
    { cta: { title: '', url: '' } },
    { ctaTitle: 'Please enter CTA title', ctaUrl: 'Please enter CTA url' },
  ],
  ['with an open line', { cta: { title: 'a', url: 'http://a.in' } }, { ctaUrl: expect.stringMatching(/^Only secure/) }],
  [
    'with a blank in its link',
    { cta: { title: 'a', url: `${url} d` } },
    { ctaUrl: expect.stringMatching(/in the format 'https:.+\.com' or 'https:.+\.in'$/) },
  ],
])('a block %s', (_, fields, fault) => {
  // A whole block goes first, so a fault in the second must come back at index 1 behind an empty
  // entry.
  const found = storyFaults([whole, { ...whole, ...fields }])
  expect(found).toEqual(fault && [{}, fault])
})

test('of what has been changed nothing is said any more', () => {
  // Both fields are faulty, but only the banner gets another value, so the fault of the
  // description has to stay.
  const before = { ...whole, banner: '', description: '' }
  const faults = { banner: 'missing', description: 'missing' }
  expect(faultsLeft(faults, before, { ...before, banner: '/b.png' })).toEqual({ description: 'missing' })
})
