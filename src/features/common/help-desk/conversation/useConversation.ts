import { computed, watch, type Ref } from 'vue'
import { call } from '@/backend'
import { updateTopNavigationData } from '@/notices'
import { useLoad } from '@/ui/useLoad'
import type { SupportTicket } from '../backend'
import { conversationOf } from './conversation'

/** What was said about a ticket. The opening message is there at once, the others follow. */
export function useConversation(ticket: Ref<SupportTicket | undefined>) {
  const id = () => ticket.value?._id
  const { data: creator, state: creatorState } = useLoad(async () => {
    const user = ticket.value?.user
    return user ? call('getIssueCreatorInfo', user) : undefined
  }, [id])
  const { data: messages, state } = useLoad(async () => {
    const ticketId = ticket.value?.ticket?.id
    return (ticketId === undefined ? undefined : await call('getConversationFromFreshdesk', ticketId)) ?? []
  }, [id])

  watch(id, () => updateTopNavigationData(ticket.value?.subject ?? '', 'help-section'), { immediate: true })

  return {
    creatorName: computed(() => creator.value?.profile?.name ?? ''),
    creatorState,
    /** Of the answers that are still to come. */
    state,
    conversation: computed(() => (ticket.value ? conversationOf(ticket.value, messages.value) : [])),
  }
}
