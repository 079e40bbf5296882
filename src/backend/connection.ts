import { updateCropV2Localization, writeLocal, type LocaleDocument } from '@/texts'
import type { Answer, Args, Publications, RemoteMethods } from './call'
import { createClient } from './client'
import { createFirstQuestions } from './firstQuestions'
import { settings } from './settings'

/** Where the page came over a secure line, the connection is secure too. */
export function backendAddress(configured: string | undefined, page: string) {
  const address = new URL(configured || '/websocket', page)
  const secure = /^(https|wss):$/.test(address.protocol) || !page.startsWith('http:')
  return address.href.replace(/^\w+:/, secure ? 'wss:' : 'ws:')
}

export const lineAddress = () => backendAddress(settings.backend, location.href)

/** Address of a path at the backend. */
export const httpAddress = (path: string) => new URL(path, lineAddress().replace(/^ws/, 'http')).href

export const client = createClient({ address: lineAddress })

const firstQuestions = createFirstQuestions((method, params) => client.call(method, params))
export const keepFirstQuestions = firstQuestions.keep

export const connectionStatus = client.status

/** Opens the connection, which from then on keeps itself up. */
export function connect() {
  // The page opens it by itself at the next start.
  writeLocal('lastLine', lineAddress())
  firstQuestions.repeat()
  client.connect()
  addEventListener('online', client.wake)
  // The line may live on, in a local network for example: it is asked.
  addEventListener('offline', client.wake)
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) client.wake()
  })
}

export const { reviewCalls, sendWaiting } = client

export const isAsking = client.isAsking

/** For a backend that has fallen silent: asks everything again over a new line. */
export const connectAnew = client.restart

/**
 * Calls a remote method. Without a connection the call waits for it. Any answer may come without a value. The texts of
 * crops that one brings along are known before anybody shows it.
 */
export async function call<M extends keyof RemoteMethods>(method: M, ...args: Args<M>): Promise<Answer<M> | undefined> {
  const answer = ((await firstQuestions.ask(method, args)) as Answer<M> | null) ?? undefined
  updateCropV2Localization((answer as { updatedLocale?: LocaleDocument[] } | undefined)?.updatedLocale)
  return answer
}

/** For what must not come late, like an order to a valve: it goes out within 30 s or not at all, and only once. */
export const callNow = async <M extends keyof RemoteMethods>(
  method: M,
  ...args: Args<M>
): Promise<Answer<M> | undefined> => ((await client.call(method, args, 'fail')) as Answer<M> | null) ?? undefined

/** For what can't go on without a value: an answer that holds none has failed. */
export async function needed<T>(answer: Promise<T | undefined>): Promise<T> {
  const value = await answer
  if (value === undefined) throw new Error('The answer holds no value')
  return value
}

export const subscribe = <P extends keyof Publications>(name: P, ...args: Parameters<Publications[P]>) =>
  client.subscribe(name, args)
