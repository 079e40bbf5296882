import { hasEntitlement } from '@/session'
import type { SupportTicket } from '../backend'

/** Where one writes a reply: by voice, text and photo, or in the older form. */
export function replyAddress({ _id }: SupportTicket) {
  const id = encodeURIComponent(_id)
  return hasEntitlement('ENABLE_AUDIO_TICKETING')
    ? `/raise-a-support-ticket/${id}`
    : `/support-desk/conversation/reply#${id}`
}
