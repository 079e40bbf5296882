import { pathTo } from '@/format'
import { hasEntitlement } from '@/session'
import type { SupportTicket } from '../backend'

/** Where one writes a reply: by voice, text and photo, or in the older form. */
export function replyAddress({ _id }: SupportTicket) {
  return hasEntitlement('ENABLE_AUDIO_TICKETING')
    ? pathTo`/raise-a-support-ticket/${_id}`
    : pathTo`/support-desk/conversation/reply#${_id}`
}
