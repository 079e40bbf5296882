import type { HelpdeskMessage, SupportTicket } from '../backend'
import type { Picture } from '../photos/pictures'

/** One message as it shows. */
export interface Message {
  /** By whoever raised the ticket; all others speak for the help desk. */
  isRequester: boolean
  createdAt?: Date | string
  /** Words, or markup from the help desk. */
  description: string
  audios: string[]
  pictures: Picture[]
  /** Photos of a first-generation ticket, each by its name. */
  attachments: { url: string; name: string }[]
}

const nothing = { description: '', audios: [], pictures: [], attachments: [] }

function openingOf(ticket: SupportTicket): Message | undefined {
  const { version, description = '', createdOn, audioTracks, images, attachments } = ticket
  const opening = { ...nothing, isRequester: true, description }
  if (version === 2)
    return {
      ...opening,
      createdAt: createdOn,
      audios: audioTracks?.map(({ url }) => url) ?? [],
      pictures: images?.map(({ url }) => ({ url })) ?? [],
    }
  if (version !== undefined && version !== null) return undefined
  return {
    ...opening,
    createdAt: createdOn ?? ticket.ticket?.createdAt,
    attachments: attachments?.map(({ url, key }) => ({ url, name: key ?? '' })) ?? [],
  }
}

/** What the help desk has put inside a text because the message had no files of its own. It is read, never shown. */
function unpack(body: string) {
  const page = new DOMParser().parseFromString(body, 'text/html')
  if (![...page.body.children].some(({ classList }) => classList.contains('fd-ticket-description'))) return undefined
  const addresses = (selector: string) =>
    [...page.querySelectorAll(selector)].flatMap((element) => element.getAttribute('src') ?? [])
  return {
    description: escaped(page.querySelector('.fd-ticket-description-title')?.textContent ?? ''),
    audios: addresses('.fd-attachment-audio audio source'),
    pictures: addresses('.fd-attachment-image img').map((url) => ({ url })),
  }
}

/** Words that were text stay text wherever they show. */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

function messageOf(message: HelpdeskMessage, requesterId: number | undefined): Message {
  const { user_id, created_at, body, attachments } = message
  const files = (attachments ?? []).filter(({ attachment_url }) => attachment_url)
  const isAudio = ({ content_type }: (typeof files)[number]) => !!content_type?.startsWith('audio/')
  return {
    ...nothing,
    isRequester: user_id === requesterId,
    createdAt: created_at,
    description: body ?? '',
    audios: files.filter(isAudio).map(({ attachment_url }) => attachment_url),
    pictures: files
      .filter((file) => !isAudio(file))
      .map(({ content_type, attachment_url: url }) => ({ url, isFile: !content_type?.startsWith('image/') })),
    ...(!files.length && body && unpack(body)),
  }
}

/** The ticket and what was written since, without the notes that the help desk keeps to itself. */
export function conversationOf(ticket: SupportTicket, messages: readonly HelpdeskMessage[] = []): Message[] {
  const opening = openingOf(ticket)
  const requesterId = ticket.ticket?.requesterId
  return [
    ...(opening ? [opening] : []),
    ...messages.filter((message) => !message.private).map((message) => messageOf(message, requesterId)),
  ]
}
