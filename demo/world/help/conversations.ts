/*
 * Holds what is said on help desk tickets and plays the part of the desk itself. Messages hang on
 * the desk's number of a ticket while the tickets table is updated by `_id`, so both ids travel
 * together through the functions here. A grower's reply or a newly raised ticket is stored at once
 * and starts a timer; when that fires, an agent's message is added and the ticket becomes unread.
 * A reply from staff makes it unread straight away and starts no timer.
 */
import type { HelpdeskMessage } from '../../../src/features/common/help-desk/backend'
import { ago, DAY, HOUR } from '../clock'
import { reportAddress } from '../people/weeklyReports'
import { Table } from '../table'
import { hum } from './recordings'
import { OPEN, tickets, type TicketRow } from './tickets'

interface MessageRow extends HelpdeskMessage {
  _id: string
  /** The help desk's number of the ticket. */
  ticket: number
}

/**
 * Stands as `user_id` on whatever the desk says, whoever of the staff wrote it; a grower's message
 * carries the ticket's `requesterId` instead.
 */
const AGENT = 5
/**
 * In milliseconds, so 20 seconds.
 */
const ANSWERS_AFTER = 20_000

/**
 * The ids follow the place in the list, `message-0` to `message-7`, so a row put in between
 * renames those after it. Each `ticket` has to match a number in the tickets table.
 */
const first = (): MessageRow[] =>
  (
    [
      {
        ticket: 4101,
        created_at: ago(4 * HOUR),
        user_id: AGENT,
        body: '<p>Thank you for the photos, Asha. This looks like <b>downy mildew</b>.</p><ul><li>Take off the worst leaves and carry them out of the plot.</li><li>Spray in the evening, once the leaves are dry.</li></ul><script>document.body.remove()</script><p>Please show us the <i>underside</i> of a leaf, too.</p>',
        attachments: [{ content_type: 'application/pdf', attachment_url: reportAddress('customer-patil') }],
      },
      { ticket: 4101, created_at: ago(3.5 * HOUR), user_id: AGENT, private: true, body: 'Asked the agronomist.' },
      {
        ticket: 4101,
        created_at: ago(3 * HOUR),
        user_id: 71,
        // Files of a spoken reply come inside the text.
        body: `<div class="fd-ticket-description"><div class="fd-ticket-description-title">Here it is, white below &amp; yellow above</div><div class="fd-attachment-image"><img src="/bucket/risk-image/mildew-3"></div><div class="fd-attachment-audio"><audio controls><source src="${hum(5, 205)}"></audio></div></div>`,
      },
      {
        ticket: 4101,
        created_at: ago(HOUR),
        user_id: AGENT,
        body: '<p>That is it. The plan for your plot now names the right spray. We call you tomorrow to ask how it went.</p>',
        attachments: [{ content_type: 'audio/wav', attachment_url: hum(7, 120) }],
      },
      {
        ticket: 4088,
        created_at: ago(DAY),
        user_id: AGENT,
        body: '<p>We have started the valve from here. Does water come now?</p>',
      },
      {
        ticket: 3950,
        created_at: ago(23 * DAY),
        user_id: AGENT,
        body: '<p>A new battery is on its way to you.</p>',
      },
      { ticket: 3120, created_at: ago(209 * DAY), user_id: AGENT, private: true, body: 'Device swapped.' },
      {
        ticket: 4077,
        created_at: ago(2 * DAY),
        user_id: AGENT,
        body: '<p>The soil moisture node is made for plots like yours.</p>',
      },
    ] satisfies Omit<MessageRow, '_id'>[]
  ).map((message, at) => ({ ...message, _id: `message-${at}` }))

export const messages = new Table<MessageRow>('messages', first)

/**
 * Numbers the replies of this process. Their prefix differs from that of the first messages, so
 * the two kinds of id cannot meet.
 */
let count = 0
const say = (message: Omit<MessageRow, '_id'>) => messages.insert({ ...message, _id: `reply-${++count}` })

/** The grower writes; somebody of the help desk answers before long. */
export function reply({ _id, ticket }: TicketRow, message: HelpdeskMessage, isFromStaff: boolean) {
  // A ticket that the desk has not numbered yet has nothing to hang a message on, so the reply is
  // dropped without an error.
  const id = ticket.id
  if (id === undefined) return
  if (isFromStaff) {
    // The fields after the spread win over whatever the incoming message says about its ticket,
    // sender or time.
    say({ ...message, ticket: id, user_id: AGENT, created_at: new Date() })
    tickets.update(_id, { unread: true })
    return
  }
  say({ ...message, ticket: id, user_id: ticket.requesterId, created_at: new Date() })
  answerSoon(_id, id)
}

function answerSoon(ticket: string, id: number) {
  // The timer is unreferenced, so a waiting answer does not keep the process alive; if the process
  // ends first, the answer is never written.
  setTimeout(() => {
    say({
      ticket: id,
      user_id: AGENT,
      created_at: new Date(),
      body: '<p>Thank you, we have got it. One of us is looking into it.</p>',
    })
    tickets.update(ticket, { unread: true })
  }, ANSWERS_AFTER).unref()
}

/**
 * Lies above the numbers of the first tickets, of which 4101 is the highest; the first ticket
 * raised gets 4201.
 */
let lastId = 4200

/** The help desk takes the ticket over and gives it a number. */
export function raise(row: Omit<TicketRow, '_id' | 'ticket' | 'createdOn'>) {
  const id = ++lastId
  // Counted before the insert: with six tickets in the table this gives 1006. The remainder keeps
  // it between 1000 and 1899, away from AGENT and from the requesters 71 and 96.
  const ticket = { id, status: OPEN, requesterId: 1000 + (tickets.all().length % 900) }
  tickets.insert({ ...row, _id: `ticket-${id}`, createdOn: new Date(), ticket })
  answerSoon(`ticket-${id}`, id)
  return `ticket-${id}`
}
