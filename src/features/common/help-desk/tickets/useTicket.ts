import { ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { call, needed } from '@/backend'
import { go } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { selectedTicket } from './ticket'

/** The ticket that the address names after its "#", or else the one that was tapped. Without any, the list. */
export function useTicket() {
  const route = useRoute()
  const { path } = route
  const wanted = ref(route.hash.slice(1))
  watch(
    () => route.hash,
    (hash) => {
      // Another page's fragment names no ticket.
      if (route.path === path) wanted.value = hash.slice(1)
    },
  )

  return useLoad(async () => {
    const held = selectedTicket.value
    if (held && (!wanted.value || held._id === wanted.value)) return held
    if (wanted.value) return needed(call('getSupportTicketDetailsV2', wanted.value))
    void go('/support-desk-tickets', { replace: true })
    return undefined
  }, [wanted])
}
