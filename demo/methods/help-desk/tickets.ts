/*
 * Runs the help desk: uploads for tickets, new tickets, replies and what may be read of them. Two
 * generations of calls share the same rows; the newer one puts photos and sounds into the text of
 * a reply, the older sends attachments beside it. Reading and replying go through `ticketsOf`,
 * which limits what the caller sees, and client input passes the checks for words and stored files
 * before it is kept. Addresses are kept as paths and made whole on the way out.
 */
import type {
  HelpdeskMessage,
  SupportTicket,
  TicketContent,
  TicketMethods,
} from '../../../src/features/common/help-desk/backend'
import type { Caller } from '../../protocol/caller'
import { limit } from '../../protocol/limits'
import { keep, storedPath } from '../../uploads/store'
import {
  issues,
  messages,
  OPEN,
  raise,
  reply,
  seesAllCustomers,
  tickets,
  ticketsOf,
  users,
  type TicketRow,
} from '../../world'
import type { Handlers } from '../handlers'
import { whole } from '../shared/addresses'

/**
 * The patterns are anchored at both ends, so only the listed formats pass: 'image/svg+xml' does
 * not.
 */
const TYPES = {
  IMAGE: /^image\/(jpe?g|png|webp|gif|heic)$/,
  AUDIO: /^audio\/(mp4|mpeg|webm|ogg|aac|wav|x-m4a)$/,
}
/**
 * Measured on the decoded bytes, not on the longer base64 text.
 */
const MOST_BYTES = 5_000_000
/**
 * Compared with the length of the text, so it counts characters, not words.
 */
const MOST_WORDS = 10_000

/** A ticket that the caller may see: of their customer, and their own unless they may view all. */
function visible(caller: Caller, id: unknown): TicketRow {
  // A foreign ticket and an unknown one both end in the same 404, so ids cannot be probed.
  const seen = ticketsOf(caller.signedIn(), caller.may('VIEW_ISSUE'))
  return seen.find(({ _id }) => _id === id) ?? caller.fail(404, 'ticket_not_accessible_error')
}

const filesOf = <File extends { url: string }>(caller: Caller, files: File[] | undefined) =>
  files?.map((file) => ({ ...file, url: whole(caller, file.url) }))

/**
 * Leaves out the customer and gives files their whole address. A list that the ticket does not
 * have stays undefined.
 */
function recordOf(caller: Caller, { customer: _customer, ...ticket }: TicketRow): SupportTicket {
  return {
    ...ticket,
    images: filesOf(caller, ticket.images),
    audioTracks: filesOf(caller, ticket.audioTracks),
    attachments: filesOf(caller, ticket.attachments),
  }
}

/** Only what was stored here can be part of a message: anything else would tell a stranger who reads it. */
const storedHere = (caller: Caller, addresses: unknown) =>
  (Array.isArray(addresses) ? addresses : []).map((address) => storedPath(address) ?? caller.fail(400, 'upload_failed'))

/**
 * Returns the text unchanged, or ends the call when it is no string, empty or longer than the
 * limit.
 */
const wordsOf = (caller: Caller, text: unknown) =>
  typeof text === 'string' && text.length && text.length <= MOST_WORDS ? text : caller.fail(400, 'ticket_without_text')

/**
 * The ampersand must go first; the other way round, the one in a fresh '&lt;' would be escaped
 * again.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

/** The help desk keeps photos and recordings inside the text of a message. */
function spokenReply(caller: Caller, { description, images, audioTracks }: TicketContent): HelpdeskMessage {
  // The sources are paths given back by `storedHere`, not the addresses as the client wrote them;
  // only the description is free text and needs escaping.
  const photos = storedHere(caller, images).map((src) => `<div class="fd-attachment-image"><img src="${src}"></div>`)
  const sounds = storedHere(caller, audioTracks).map(
    (src) => `<div class="fd-attachment-audio"><audio controls><source src="${src}"></audio></div>`,
  )
  const title = `<div class="fd-ticket-description-title">${escaped(wordsOf(caller, description))}</div>`
  return { body: `<div class="fd-ticket-description">${[title, ...photos, ...sounds].join('')}</div>` }
}

/**
 * A text of 60 characters stays whole. One of 61 is cut to 57, loses blanks at the end and gains
 * the ellipsis, so it has 58 at most. Line breaks then become single blanks.
 */
const subjectOf = (text: string) => (text.length > 60 ? `${text.slice(0, 57).trimEnd()}…` : text).replace(/\s+/g, ' ')

export const ticketHandlers: Handlers<TicketMethods> = {
  uploadFileForSupportTicket(content, name, type) {
    const user = this.signedIn()
    // Comes before the content is taken apart, so a call stopped here costs no decoding.
    limit(`ticket files of ${user._id}`, 60, 10)
    // Splits a data address and skips parameters: 'data:audio/webm;codecs=opus;base64,AAAA' gives
    // 'audio/webm' and 'AAAA'. If nothing matches, both are empty and the type check refuses the
    // file.
    const [, mime = '', data = ''] = /^data:([\w/+.-]+)(?:;[^,]*)?;base64,([\w+/=]+)$/.exec(String(content)) ?? []
    // `hasOwn` keeps out names that every object inherits, such as 'toString', which have no
    // pattern to test. The file must also fit the type it was sent as.
    if (!Object.hasOwn(TYPES, type) || !TYPES[type].test(mime)) this.fail(415, 'upload_wrong_type')
    const bytes = Buffer.from(data, 'base64')
    if (!bytes.length || bytes.length > MOST_BYTES) this.fail(413, 'upload_too_large')
    const path = keep({ name: String(name), type: mime, bytes }, user._id)
    return { Location: this.line.origin + path, Key: path.slice(1) }
  },

  createSupportTicketV2(ticket) {
    const user = this.signedIn()
    // `createTicket` uses the same key, so tickets made either way count together.
    limit(`tickets of ${user._id}`, 30, 10)
    // Also guards the lines below: without a ticket there is no description, and the call ends
    // before `images` is read.
    const description = wordsOf(this, ticket?.description)
    return raise({
      subject: subjectOf(description),
      description,
      version: 2,
      user: user._id,
      customer: user.customer ?? '',
      images: storedHere(this, ticket.images).map((url) => ({ url })),
      audioTracks: storedHere(this, ticket.audioTracks).map((url) => ({ url })),
    })
  },

  addTicketReplyV2(content) {
    this.need('ADD_REPLY_ISSUE')
    // The ticket is looked up first, so nothing is built for one that the caller may not see. The
    // last argument tells whether the reply comes from somebody who sees all customers.
    reply(visible(this, content?.issueId), spokenReply(this, content), seesAllCustomers(this.signedIn()))
    return true
  },

  getRecentConversations() {
    return ticketsOf(this.signedIn(), this.may('VIEW_ISSUE')).map((ticket) => recordOf(this, ticket))
  },

  getSupportTicketDetailsV2(id) {
    return recordOf(this, visible(this, id))
  },

  markIssueConversationRead(id) {
    const ticket = visible(this, id)
    // Only the author's own reading clears the mark; when others open the ticket it stays unread.
    if (ticket.user === this.userId) tickets.update(ticket._id, { unread: false })
  },

  reopenFreshDeskTicket(id) {
    this.need('ADD_REPLY_ISSUE')
    const { _id, ticket } = visible(this, id)
    // The inner ticket is copied, so that its other fields survive the change of status.
    tickets.update(_id, { ticket: { ...ticket, status: OPEN } })
    return true
  },

  getIssueCreatorInfo(id) {
    // Gives a name only for authors of tickets that the caller can see. For anyone else the name
    // is undefined, with no error.
    const seen = ticketsOf(this.signedIn(), this.may('VIEW_ISSUE')).some(({ user }) => user === id)
    const creator = seen ? users.get(id) : undefined
    return { profile: { name: creator?.profile?.name } }
  },

  getConversationFromFreshdesk(id) {
    const seen = ticketsOf(this.signedIn(), this.may('VIEW_ISSUE')).some(({ ticket }) => ticket.id === id)
    // Here the id is that of the inner ticket. Undefined is refused on its own, since it would
    // equal the id of a ticket that has none.
    if (!seen || id === undefined) this.fail(404, 'ticket_not_accessible_error')
    return messages
      .find(({ ticket }) => ticket === id)
      .map(({ _id, ticket: _ticket, ...message }) => ({
        ...message,
        body: message.body && whole(this, message.body),
        attachments: message.attachments?.map((file) => ({
          ...file,
          attachment_url: whole(this, file.attachment_url),
        })),
      }))
  },

  getIssuesFromCategory(category) {
    // Only signing in is required; the user is not needed further.
    this.signedIn()
    return issues.filter(({ categoryType }) => categoryType === category).map(({ categoryType: _, ...issue }) => issue)
  },

  createTicket({ description, selectedIssue, attachments }) {
    const user = this.need('ADD_ISSUE')
    limit(`tickets of ${user._id}`, 30, 10)
    // Subject and category come from the own list of issues; of the client's issue only the id
    // counts.
    const issue = issues.find(({ _id }) => _id === selectedIssue?._id) ?? this.fail(404, 'ticket_not_accessible_error')
    return raise({
      subject: issue.issue,
      categoryName: issue.categoryName,
      description: wordsOf(this, description),
      user: user._id,
      customer: user.customer ?? '',
      attachments: storedHere(this, attachments).map((url) => ({ url, key: url.replace(/.*\//, '') })),
    })
  },

  addTicketReply({ body, selectedTicket, attachments }) {
    this.need('ADD_REPLY_ISSUE')
    const ticket = visible(this, selectedTicket?._id)
    // Escaped before line breaks become tags; in the other order those tags would be escaped and
    // shown as text.
    const message = {
      body: escaped(wordsOf(this, body)).replaceAll('\n', '<br>'),
      attachments: storedHere(this, attachments).map((attachment_url) => ({
        content_type: 'image/jpeg',
        attachment_url,
      })),
    }
    reply(ticket, message, seesAllCustomers(this.signedIn()))
    return ticket._id
  },
}
