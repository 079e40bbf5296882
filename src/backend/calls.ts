import type { Message } from './line'
import { RemoteError, remoteError } from './RemoteError'
import { snapshot } from './wireValues'

/**
 * What becomes of a call that the end of the line left without an answer: sent again under its id, sent again as a new
 * one (a sign-in answered from memory would leave the new line signed out), or given up.
 */
export type AfterLoss = 'same' | 'new' | 'fail'

interface Call {
  id: string
  method: string
  params: unknown[]
  afterLoss: AfterLoss
  sent?: true
  result?: { value: unknown }
  /** Whether the documents that it changed have come. */
  updated?: boolean
  resolve(result: unknown): void
  reject(error: RemoteError): void
}

/** The line ended, or stayed silent for too long, before an answer came. */
export const NO_ANSWER = 'no-answer'
/** There was no line for so long that the call was given up before it went out. */
export const NOT_SENT = 'not-sent'
const ANSWER_WITHIN_MS = 30_000

/** Needs no secure context, which a page in the local network doesn't have. */
export const newId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(12)), (n) => n.toString(16).padStart(2, '0')).join('')

/** The calls under way. Each settles once, and not before the documents show its effect. */
export function createCalls(send: (message: Message) => void, updatedWithin: number) {
  const calls = new Map<string, Call>()

  function sendCall(call: Call) {
    const { id, method, params } = call
    call.sent = true
    send({ msg: 'method', id, method, params })
  }

  const lost = ({ sent }: Call) =>
    sent ? new RemoteError(NO_ANSWER, 'no_answer_error') : new RemoteError(NOT_SENT, 'not_sent_error')

  function settle(call: Call, error?: RemoteError) {
    if (!calls.delete(call.id)) return
    if (error) call.reject(error)
    else call.resolve(call.result?.value)
  }

  return {
    /** Once given up it is not sent any more, and an answer counts no longer. */
    make(method: string, params: unknown[], afterLoss: AfterLoss, sendNow: boolean, giveUp?: AbortSignal) {
      return new Promise<unknown>((resolve, reject) => {
        const call: Call = { id: newId(), method, params: snapshot(params) as unknown[], afterLoss, resolve, reject }
        const unanswered = () => new RemoteError(NO_ANSWER, 'no_answer_error')
        if (giveUp?.aborted) return reject(unanswered())
        giveUp?.addEventListener('abort', () => settle(call, unanswered()))
        calls.set(call.id, call)
        if (sendNow) sendCall(call)
        if (afterLoss === 'fail') setTimeout(() => settle(call, lost(call)), ANSWER_WITHIN_MS)
      })
    },

    result({ id, error, result }: Message) {
      const call = calls.get(String(id))
      if (!call || call.result) return
      if (error !== undefined) return settle(call, remoteError(error))
      call.result = { value: result }
      if (call.updated || call.afterLoss !== 'same') settle(call)
      else setTimeout(settle, updatedWithin, call)
    },

    updated({ methods }: Message) {
      for (const id of methods as string[]) {
        const call = calls.get(id)
        if (call) call.updated = true
        if (call?.result) settle(call)
      }
    },

    /** Their effect came with the subscriptions that were made again. */
    settleAnswered() {
      for (const call of [...calls.values()]) if (call.result) settle(call)
    },

    lineLost() {
      for (const call of [...calls.values()]) {
        call.updated = false
        if (call.afterLoss === 'fail') settle(call, lost(call))
      }
    },

    sendWaiting() {
      for (const call of [...calls.values()]) {
        if (call.result) continue
        if (call.afterLoss === 'new') {
          calls.delete(call.id)
          call.id = newId()
          calls.set(call.id, call)
        }
        sendCall(call)
      }
    },

    /** Ends what a user who has left had under way; nobody is told. */
    drop() {
      const error = new RemoteError('signed-out')
      error.silent = true
      for (const call of [...calls.values()]) settle(call, error)
    },
  }
}
