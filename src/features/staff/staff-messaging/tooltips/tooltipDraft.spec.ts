/*
 * Checks that languages move between rows and pool without getting lost, and that a stored tooltip
 * comes through the form unchanged.
 */
import { expect, test } from 'vitest'
import { addLanguage, changeLanguage, linksOf, mapOf, removeLanguage } from './links'
import { contentOf, draftOf } from './tooltipDraft'

test('each further language has a link or waits in the pool, at whose end a removed one lines up', () => {
  // Takes `hi` and then `mr` from the start of the pool, behind the stored `ta`.
  let links = addLanguage(addLanguage(linksOf({ en: 'a', ta: 'b' })))
  links = changeLanguage(links, 'mr', 'gu')
  expect(links.others.map(({ code }) => code)).toEqual(['ta', 'hi', 'gu'])
  links = removeLanguage(links, 'hi')
  // `mr` went to the end when `gu` took its row, and `hi` lines up behind it.
  expect(links.pool).toEqual(['kn', 'te', 'mr', 'hi'])
  expect(Object.entries(mapOf(links))).toEqual([
    ['en', 'a'],
    ['ta', 'b'],
    ['gu', ''],
  ])
  // Nine calls for the four languages left: two rows become six, and the other five calls change
  // nothing.
  for (let more = 0; more < 9; more++) links = addLanguage(links)
  expect([links.others.length, links.pool]).toEqual([6, []])
})

test.each([
  [{ title: 't', description: 'd' }],
  [{ title: 't', description: 'd', videos: { en: 'v', kn: 'w' }, secondaryCTA: 's' }],
  [
    {
      title: 't',
      description: 'd',
      primaryCTA: 'p',
      primaryCTALinks: { en: 'x' },
      secondaryCTA: 's',
      secondaryCTALinks: { en: 'y', hi: 'z' },
    },
  ],
])('what is stored comes out of the form as it was: %o', (stored) => {
  expect(contentOf(draftOf(stored))).toEqual(stored)
})

test('what is switched off is not saved', () => {
  const draft = draftOf({ secondaryCTA: 's', secondaryCTALinks: { en: 'y' }, primaryCTA: 'p' })
  Object.assign(draft, { hasPrimary: false, secondaryKind: 'ISSUE' })
  expect(contentOf(draft)).toEqual({ title: '', description: '', secondaryCTA: 's' })
})
