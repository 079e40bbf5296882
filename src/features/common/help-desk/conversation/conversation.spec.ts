// @vitest-environment jsdom
import { expect, it } from 'vitest'
import type { HelpdeskMessage, SupportTicket } from '../backend'
import { conversationOf } from './conversation'

/**
 * Requester 7 is what tells the grower's messages from those of user 5 below.
 */
const ticket: SupportTicket = {
  _id: 't',
  version: 2,
  description: 'Spots',
  images: [{ url: 'leaf.jpg' }],
  ticket: { id: 1, requesterId: 7 },
}
/**
 * The title holds escaped markup. Reading it as text gives a real "<", which has to be escaped
 * again before it shows.
 */
const inline = [
  '<div class="fd-ticket-description"><div class="fd-ticket-description-title">Below &lt;img onerror=x&gt; it</div>',
  '<div class="fd-attachment-image"><img src="inline.jpg"></div>',
  '<div class="fd-attachment-audio"><audio><source src="inline.mp4"></audio></div></div>',
].join('')

it('tells who wrote what, with every file in its place, and keeps private notes to the help desk', () => {
  const messages: HelpdeskMessage[] = [
    {
      user_id: 5,
      body: '<p>Spray</p>',
      attachments: [
        { content_type: 'audio/webm;codecs=opus', attachment_url: 'voice.webm' },
        { content_type: 'image/png', attachment_url: 'how.png' },
        { content_type: 'application/pdf', attachment_url: 'plan.pdf' },
      ],
    },
    { user_id: 7, body: inline, attachments: [] },
    { user_id: 7, body: inline, attachments: [{ content_type: 'image/png', attachment_url: 'own.png' }] },
    { user_id: 5, body: 'Call her', private: true },
  ]
  // Four messages give three entries after the opening, as the private one is left out. The type
  // "audio/webm;codecs=opus" still counts as audio by its prefix, and the PDF becomes a file among
  // the pictures. The same inline body is unpacked where the message has no attachments, but stays
  // raw beside own.png. In the unpacked text only "&" and "<" are escaped, hence the bare ">".
  expect(conversationOf(ticket, messages)).toMatchObject([
    { isRequester: true, description: 'Spots', audios: [], pictures: [{ url: 'leaf.jpg' }] },
    {
      isRequester: false,
      description: '<p>Spray</p>',
      audios: ['voice.webm'],
      pictures: [
        { url: 'how.png', isFile: false },
        { url: 'plan.pdf', isFile: true },
      ],
    },
    {
      isRequester: true,
      description: 'Below &lt;img onerror=x> it',
      audios: ['inline.mp4'],
      pictures: [{ url: 'inline.jpg' }],
    },
    { isRequester: true, description: inline, audios: [], pictures: [{ url: 'own.png' }] },
  ])
})

it('opens a first-generation ticket with its photos by name, and takes answers to it for the help desk’s', () => {
  const createdAt = new Date('2026-03-01')
  // Without a version it counts as first-generation. It has no createdOn, so the date comes from
  // the inner ticket, and no requesterId, so user 5 can't match it.
  const older = {
    _id: 'o',
    description: 'Silent',
    attachments: [{ url: 'a.png', key: 'a' }],
    ticket: { id: 2, createdAt },
  }
  expect(conversationOf(older, [{ user_id: 5, body: 'We look' }])).toMatchObject([
    { isRequester: true, createdAt, attachments: [{ url: 'a.png', name: 'a' }], pictures: [] },
    { isRequester: false, description: 'We look' },
  ])
})
