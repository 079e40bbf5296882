import { loginToken } from './accounts'
import type { Answer, Args, RemoteMethods } from './call'
import { createClient } from './client'
import { lineAddress } from './connection'
import { isRefusal, type RemoteError } from '@/errors'

/**
 * A call that carries a photo or a recording. It has a line of its own for as long as it takes: on a weak signal that
 * may be minutes, in which all other calls go on.
 */
export async function callAside<M extends keyof RemoteMethods>(
  giveUp: AbortSignal,
  method: M,
  ...args: Args<M>
): Promise<Answer<M> | undefined> {
  const aside = createClient({ address: lineAddress })
  aside.onConnected(async () => {
    try {
      await aside.ask('login', { resume: loginToken() })
    } catch (error) {
      // The method itself then says that nobody is signed in.
      if (!isRefusal(error as RemoteError)) throw error
    }
  })
  aside.connect()
  addEventListener('online', aside.wake)
  try {
    return ((await aside.call(method, args, 'same', giveUp)) as Answer<M> | null) ?? undefined
  } finally {
    removeEventListener('online', aside.wake)
    aside.stop()
  }
}
