import { computed, watch, type Ref } from 'vue'
import { call } from '@/backend'
import { pathTo } from '@/format'
import { updateTopNavigationData } from '@/notices'
import { go, hasEntitlement } from '@/session'
import { useLoad } from '@/ui/useLoad'
import type { SupportTicket } from '../backend'
import { isClosed, selectedTicket } from '../tickets/ticket'
import { conversationOf } from './conversation'

/** What was said about a ticket. The opening message is there at once, the others follow. */
export function useConversation(ticket: Ref<SupportTicket | undefined>) {
  const id = () => ticket.value?._id
  const { data: creator } = useLoad(async () => {
    const user = ticket.value?.user
    return user ? call('getIssueCreatorInfo', user) : undefined
  }, [id])
  const { data: messages, state } = useLoad(async () => {
    const ticketId = ticket.value?.ticket?.id
    return (ticketId === undefined ? undefined : await call('getConversationFromFreshdesk', ticketId)) ?? []
  }, [id])

  watch(id, () => updateTopNavigationData(ticket.value?.subject ?? '', 'help-section'), { immediate: true })

  /** Opens the page where one writes a reply: by voice, text and photo, or the older form. */
  function reply() {
    selectedTicket.value = ticket.value
    const { _id } = ticket.value!
    void go(
      hasEntitlement('ENABLE_AUDIO_TICKETING')
        ? pathTo`/raise-a-support-ticket/${_id}`
        : pathTo`/support-desk/conversation/reply#${_id}`,
    )
  }

  return {
    isResolved: computed(() => !!ticket.value && isClosed(ticket.value)),
    reply,
    creatorName: computed(() => creator.value?.profile?.name ?? ''),
    /** Of the answers that are still to come. */
    state,
    conversation: computed(() => (ticket.value ? conversationOf(ticket.value, messages.value) : [])),
  }
}
