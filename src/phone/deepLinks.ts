import { watch } from 'vue'
import { settings } from '@/backend'
import { leavePage } from '@/notices'
import { currentRoute, customer, go, user } from '@/session'

/** The place in the app that a link to one of its web hosts means. */
export function linkedPath(link: string, hosts = settings.ownHosts ?? []): string | undefined {
  const url = URL.canParse(link) ? new URL(link) : undefined
  return url && hosts.includes(url.hostname) ? url.pathname + url.search : undefined
}

const isInside = () => !!user.value?.roles && !!customer.value && currentRoute()?.meta.group !== 'public'

let forget = () => {}

/** A link waits until somebody is signed in and the app stands open; a newer link takes its place. */
export function followLink(link: string) {
  const path = linkedPath(link)
  if (!path) return
  forget()
  const stop = watch(
    isInside,
    (inside) => {
      if (!inside) return
      void leavePage(() => go(path))
      queueMicrotask(() => stop())
    },
    { immediate: true },
  )
  forget = stop
}
