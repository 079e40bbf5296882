import { ref, type Ref } from 'vue'
import type { Answer, Args, RemoteMethods } from './call'
import type { RemoteError } from './RemoteError'

export type ConnectionStatus = 'connected' | 'connecting' | 'offline'
export const connectionStatus = ref<ConnectionStatus>('connecting')

export interface Subscription {
  /** True once the first full set of documents has arrived. */
  ready: Ref<boolean>
  /** Set when the server refused it. */
  error: Ref<RemoteError | undefined>
  stop(): void
}

export function call<M extends keyof RemoteMethods>(_method: M, ..._args: Args<M>): Promise<Answer<M>> {
  throw new Error('being built')
}

export function subscribe(_name: string, ..._args: unknown[]): Subscription {
  throw new Error('being built')
}
