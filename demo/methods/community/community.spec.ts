// @vitest-environment node
import { expect, test } from 'vitest'
import type { FreshForm } from '../../../src/features/common/community/backend'
import { publications } from '../../publications'
import { as, restoreWorld } from '../../testing'
import { feedPosts, freshListings, homePagePrompts } from '../../world'
import { keep } from '../../uploads/store'
import { feedback } from '../engagement/feedback'
import { promptEditor } from '../engagement/promptEditor'
import { ticketHandlers } from '../help-desk/tickets'
import { feed } from './feed'
import { fresh } from './fresh'

restoreWorld()

const ADMINISTRATOR = '9000000099'
/**
 * Complete enough to be saved, so that a refusal comes from the ownership of the listing and not
 * from a broken form.
 */
const form = { plotName: 'Mine now', latLong: { lat: 0, lng: 0 } } as FreshForm

test.each<[string, () => unknown]>([
  ['post', () => feed.deleteFeed.call(as('9000000003'), 'feed-leaf', 'user-9000000004')],
  [
    'comment',
    () => {
      // The true writer and time are sent, so the comment is found and the refusal is about who
      // asks.
      const [comment] = feedPosts.get('feed-leaf')!.comments!
      return feed.deleteUserComment.call(
        as('9000000012'),
        'feed-leaf',
        comment!.creator_id!,
        String(comment!.createdOn),
      )
    },
  ],
  ['listing to read', () => fresh.getSupplyData.call(as('9000000001'), 'fresh-tomato')],
  ['listing to change', () => fresh.editFreshCropForSell.call(as('9000000001'), 'fresh-tomato', form)],
  ['question', () => feedback.delayTransplantationFeedback.call(as('9000000001'), 'ask-season-grape')],
  ['card about an article', () => promptEditor.removeHomePagePromptForArticle.call(as('9000000001'), 'prompt-mildew')],
])('nobody else touches a %s', (_, act) => {
  // Kept as text, because rows may be changed in place and a kept reference would change along
  // with them.
  const before = JSON.stringify([feedPosts.all(), freshListings.all(), homePagePrompts.all()])
  expect(act).toThrow()
  expect(JSON.stringify([feedPosts.all(), freshListings.all(), homePagePrompts.all()])).toBe(before)
})

test('the service deletes one comment of two by its second; others see only names of who writes', () => {
  // Both are taken before the deletion, after which the second moves to the first place.
  const [first, second] = feedPosts.get('feed-leaf')!.comments!
  // String() of a Date drops the milliseconds, which is all the precision a client sends here; the
  // handler therefore compares whole seconds.
  feed.deleteUserComment.call(as(ADMINISTRATOR), 'feed-leaf', first!.creator_id!, String(first!.createdOn))
  expect(feedPosts.get('feed-leaf')!.comments![0]).toEqual(second)

  const feeds = publications.getGlobalFeeds.call(as('9000000001'), 10)
  const people = feeds.find(({ collection }) => collection === 'users')!.documents() as { profile: object }[]
  // More than one person must be there, or the loop below would prove little.
  expect(people.length).toBeGreaterThan(1)
  // Compares the full list of keys, so a further field such as a phone number would fail the test.
  for (const { profile } of people) expect(Object.keys(profile)).toEqual(['name', 'profession', 'imageUrl'])
  // The caller's own record is not among the people sent.
  expect(people).not.toContainEqual(expect.objectContaining({ _id: 'user-9000000001' }))
})

test('neither posts nor tickets take a picture from elsewhere, which would tell a stranger who reads them', () => {
  const grower = as('9000000001')
  // Gives the path of a picture that is really stored; with the local host before it, it is the
  // address a client would send.
  const stored = keep({ name: '', type: 'image/png', bytes: Buffer.from('leaf') })
  // The post and the ticket take the picture in different shapes; these two wrappers let one loop
  // try the same addresses on both.
  const post = (imageUrl: string) => feed.saveUserPost.call(grower, { content: { message: 'Look', imageUrl } })
  const write = (url: string) =>
    ticketHandlers.createSupportTicketV2.call(grower, {
      description: 'Look',
      images: [url],
      audioTracks: [],
      categoryType: 'AUDIO_TEXT_TICKET',
    })
  for (const send of [post, write]) {
    // The second address begins with the real stored path and goes on with markup that would load
    // a picture from elsewhere. A check of the beginning alone would let it pass.
    for (const address of ['https://stranger.example/a.png', `http://localhost${stored}"><img src="//stranger.example`])
      expect(() => send(address)).toThrow('upload_failed')
    // The same path without the addition is accepted, and the id of the new post or ticket comes
    // back.
    expect(send(`http://localhost${stored}`)).toEqual(expect.any(String))
  }
})
