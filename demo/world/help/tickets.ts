/*
 * Holds the growers' support tickets and answers which of them a user sees and how many wait to be
 * read. A row joins two sides: `customer` and `user` decide who sees it, while the nested `ticket`
 * carries the desk's number, status and requester, by which the conversation finds it. The unread
 * count is one of tickets and not of messages, so two answers on one ticket count once.
 */
import type { SupportTicket } from '../../../src/features/common/help-desk/backend'
import type { User } from '../../../src/backend/records'
import { ago, DAY, HOUR, newestFirst } from '../clock'
import { Table } from '../table'
import { hum } from './recordings'

/**
 * The nested `ticket` must be there, but its `id` may be missing until the desk has given a
 * number.
 */
export interface TicketRow extends SupportTicket {
  customer: string
  user: string
  createdOn: Date
  ticket: NonNullable<SupportTicket['ticket']>
}

/** Statuses of the help desk. */
export const OPEN = 2
/**
 * These three occur only in the first tickets; a ticket that is raised starts as OPEN.
 */
const PENDING = 3
const RESOLVED = 4
const CLOSED = 5

/**
 * Her tickets share customer and user. Another user of the same customer finds them through
 * `ticketsOf` only with `mayViewAll`.
 */
const asha = { customer: 'customer-patil', user: 'user-9000000001' }
/**
 * The address goes without a file ending, the key with one.
 */
const picture = (name: string) => ({ url: `/bucket/risk-image/${name}`, key: `${name}.png` })

/**
 * Numbers here are repeated in the first messages, and each ticket is older than the messages on
 * it: 4101 is five hours old, its first answer four. `ticket-new` has a status but no number, so
 * `reply` does nothing for it. Two of Asha's tickets start unread, which makes her first count 2.
 * `ticket-first` has no version and keeps HTML and `attachments`, where those of version 2 have
 * plain text, `images` and `audioTracks`.
 */
const first = (): TicketRow[] => [
  {
    ...asha,
    _id: 'ticket-spots',
    subject: 'Brown spots on the vines',
    createdOn: ago(5 * HOUR),
    unread: true,
    version: 2,
    description: 'Brown spots on many leaves since the rain on Sunday.\nThe lower row is worst.\n\nShall I spray?',
    images: [picture('mildew-1'), picture('mildew-2')],
    audioTracks: [{ url: hum(4, 210) }],
    ticket: { id: 4101, status: OPEN, requesterId: 71 },
  },
  {
    ...asha,
    _id: 'ticket-valve',
    subject: 'You raised a ticket. Click on the audio message below to play',
    createdOn: ago(DAY + 2 * HOUR),
    unread: true,
    version: 2,
    description: 'You raised a ticket. Click on the audio message below to play',
    audioTracks: [{ url: hum(6, 200) }],
    ticket: { id: 4088, status: PENDING, requesterId: 71 },
  },
  {
    ...asha,
    _id: 'ticket-new',
    subject: 'The device on Bhagwa slope has fallen over',
    createdOn: ago(20 * 60_000),
    version: 2,
    description: 'The wind has thrown the device over. I put it up again. Is it still right?',
    ticket: { status: OPEN },
  },
  {
    ...asha,
    _id: 'ticket-battery',
    subject: 'Battery of the weather station',
    createdOn: ago(24 * DAY),
    version: 2,
    description: 'The battery shows 20 % and falls every day.',
    ticket: { id: 3950, status: RESOLVED, requesterId: 71 },
  },
  {
    ...asha,
    _id: 'ticket-first',
    subject: 'My device shows no readings',
    createdOn: ago(210 * DAY),
    description: '<p>No readings since <b>Monday</b>. The light on the device is off.</p>',
    attachments: [picture('beetle-1'), picture('beetle-2')],
    categoryName: 'Devices',
    ticket: { id: 3120, status: CLOSED, requesterId: 71 },
  },
  {
    customer: 'customer-kulkarni',
    user: 'user-9000000003',
    _id: 'ticket-trial',
    subject: 'I want to buy a device',
    createdOn: ago(3 * DAY),
    description: 'Which device is right for half an acre of tomatoes?',
    categoryName: 'Buying',
    ticket: { id: 4077, status: OPEN, requesterId: 96 },
  },
]

/**
 * Changed from the conversations too: they insert raised tickets and set `unread` when the desk
 * has answered.
 */
export const tickets = new Table<TicketRow>('tickets', first)

/** Newest first. */
export const ticketsOf = ({ customer, _id }: User, mayViewAll: boolean) =>
  newestFirst(
    tickets.find((ticket) => ticket.customer === customer && (mayViewAll || ticket.user === _id)),
    ({ createdOn }) => createdOn,
  )

/** What the dot on the help button follows. */
export const unreadReplies = (_id: string) => ({
  _id,
  count: tickets.find(({ user, unread }) => !!unread && user === _id).length,
})
