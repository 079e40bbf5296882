import { getCurrentScope, getCurrentWatcher, onScopeDispose, onWatcherCleanup, ref, type Ref } from 'vue'
import { newId } from './calls'
import type { Message } from './line'
import { isRefusal, RemoteError, remoteError } from '@/errors'
import { encode } from './wireValues'

export interface Subscription {
  /** True once the first full set of documents has arrived. */
  ready: Ref<boolean>
  /** Whether the present line has brought them. */
  current: Ref<boolean>
  /** Set when the server refused it. */
  error: Ref<RemoteError | undefined>
  stop(): void
}

interface Shared {
  id: string
  name: string
  params: unknown[]
  holders: number
  ready: Ref<boolean>
  current: Ref<boolean>
  error: Ref<RemoteError | undefined>
  /** How often in a row the server had no time for it on this line. */
  refusals: number
  retry?: ReturnType<typeof setTimeout>
}

/** Those who ask for the same share one subscription on the wire. */
export function createSubscriptions(
  send: (message: Message) => void,
  allAnswered: () => void,
  pause: (refusals: number) => number,
) {
  const shared = new Map<string, Shared>()
  /** Those of the line before whose documents have not come on this one. */
  const awaited = new Set<string>()

  const find = (id: unknown) => [...shared].find(([, subscription]) => subscription.id === id)

  function answered(...ids: string[]) {
    const some = ids.filter((id) => awaited.delete(id))
    if (some.length && !awaited.size) allAnswered()
  }

  function sendSubscription({ id, name, params, retry }: Shared) {
    clearTimeout(retry)
    send({ msg: 'sub', id, name, params })
  }

  function open(key: string, name: string, params: unknown[], sendNow: boolean) {
    const state = { ready: ref(false), current: ref(false), error: ref() }
    const made: Shared = { id: newId(), name, params, holders: 0, ...state, refusals: 0 }
    shared.set(key, made)
    if (sendNow) sendSubscription(made)
    return made
  }

  function release(key: string, subscription: Shared) {
    subscription.holders--
    // Whoever takes its place in the same moment keeps the documents.
    setTimeout(() => {
      if (subscription.holders || shared.get(key) !== subscription) return
      shared.delete(key)
      clearTimeout(subscription.retry)
      send({ msg: 'unsub', id: subscription.id })
      answered(subscription.id)
    })
  }

  return {
    /** Stops by itself with the component or watcher that made it. */
    subscribe(name: string, params: unknown[], sendNow: boolean): Subscription {
      const key = encode([name, ...params])
      const subscription = shared.get(key) ?? open(key, name, params, sendNow)
      subscription.holders++
      let held = true
      const stop = () => {
        if (held) release(key, subscription)
        held = false
      }
      if (getCurrentWatcher()) onWatcherCleanup(stop)
      else if (getCurrentScope()) onScopeDispose(stop)
      const { ready, current, error } = subscription
      return { ready, current, error, stop }
    },

    ready({ subs }: Message) {
      for (const id of subs as string[]) {
        const subscription = find(id)?.[1]
        if (subscription) {
          subscription.ready.value = subscription.current.value = true
          subscription.refusals = 0
        }
        answered(id)
      }
    },

    nosub({ id, error }: Message) {
      const [key, subscription] = find(id) ?? []
      if (!key || !subscription) return
      const reason = error ? remoteError(error) : new RemoteError('subscription-ended')
      if (error && subscription.ready.value && !isRefusal(reason)) {
        // It stood before: a server that has no time now is asked again, and the documents stay meanwhile.
        subscription.retry = setTimeout(sendSubscription, pause(++subscription.refusals), subscription)
        return
      }
      shared.delete(key)
      subscription.ready.value = false
      subscription.error.value = reason
      answered(subscription.id)
    },

    lineLost() {
      for (const { current } of shared.values()) current.value = false
    },

    sendAll() {
      awaited.clear()
      for (const subscription of shared.values()) {
        awaited.add(subscription.id)
        subscription.refusals = 0
        sendSubscription(subscription)
      }
      if (!awaited.size) allAnswered()
    },
  }
}
