import { notSent, remoteError, signedOut, unanswered, type RemoteError } from '@/errors'
import { LIMITS } from '@/limits'
import type { Message } from './line'
import { snapshot } from './wireValues'

/**
 * What becomes of a call that the end of the line left without an answer: sent again under its id, sent again as a new
 * one (a sign-in answered from memory would leave the new line signed out), or given up.
 */
export type AfterLoss = 'same' | 'new' | 'fail'

export interface Call {
  id: string
  method: string
  params: unknown[]
  afterLoss: AfterLoss
  sent?: true
  /** Whether the present line has taken it. */
  underWay?: boolean
  /** Runs out when a question stays without an answer. */
  limit?: ReturnType<typeof setTimeout>
  result?: { value: unknown }
  /** Whether the documents that it changed have come. */
  updated?: boolean
  resolve(result: unknown): void
  reject(error: RemoteError): void
}

/** Looks through what has no answer yet each time before something goes out. It may end calls, and gives those that may go. */
export type Review = (calls: Call[], end: (call: Call, error: RemoteError) => void) => Call[]

/** What only asks says so by its name, and may be asked again. All else may change something. */
export const isQuestion = (method: string) => /(^|[./])(check|does|find|get|has|is|permit|search)[A-Z\d]/.test(method)

/** Needs no secure context, which a page in the local network doesn't have. */
export const newId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(12)), (n) => n.toString(16).padStart(2, '0')).join('')

/** The calls under way. Each settles once, and not before the documents show its effect. */
export function createCalls(send: (message: Message) => void, updatedWithin: number) {
  const calls = new Map<string, Call>()
  let review: Review = (all) => all

  /** In steps, since a phone that wakes counts the time that it has slept as one. */
  function limit(call: Call, steps = 4) {
    clearTimeout(call.limit)
    const next = () => (steps > 1 ? limit(call, steps - 1) : settle(call, unanswered()))
    call.limit = setTimeout(next, LIMITS.answer / 4)
  }

  function sendCall(call: Call) {
    const { id, method, params } = call
    call.sent = call.underWay = true
    send({ msg: 'method', id, method, params })
    if (isQuestion(method)) limit(call)
  }

  const lost = ({ sent }: Call) => (sent ? unanswered() : notSent())

  function settle(call: Call, error?: RemoteError) {
    clearTimeout(call.limit)
    if (!calls.delete(call.id)) return
    if (error) call.reject(error)
    else call.resolve(call.result?.value)
  }

  return {
    /** Once given up it is not sent any more, and an answer counts no longer. */
    make(method: string, params: unknown[], afterLoss: AfterLoss, sendNow: boolean, giveUp?: AbortSignal) {
      return new Promise<unknown>((resolve, reject) => {
        const call: Call = { id: newId(), method, params: snapshot(params) as unknown[], afterLoss, resolve, reject }
        if (giveUp?.aborted) return reject(unanswered())
        giveUp?.addEventListener('abort', () => settle(call, unanswered()))
        calls.set(call.id, call)
        if (sendNow) sendCall(call)
        if (afterLoss === 'fail') setTimeout(() => settle(call, lost(call)), LIMITS.order)
      })
    },

    result({ id, error, result }: Message) {
      const call = calls.get(String(id))
      if (!call || call.result) return
      if (error !== undefined) return settle(call, remoteError(error))
      call.result = { value: result }
      clearTimeout(call.limit)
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

    /** Whether some question is still without an answer. */
    isAsking: () => [...calls.values()].some(({ method, result }) => !result && isQuestion(method)),

    /** Their effect came with the subscriptions that were made again. */
    settleAnswered() {
      for (const call of [...calls.values()]) if (call.result) settle(call)
    },

    lineLost() {
      for (const call of [...calls.values()]) {
        call.updated = call.underWay = false
        clearTimeout(call.limit)
        if (call.afterLoss === 'fail') settle(call, lost(call))
      }
    },

    reviewBy(found: Review) {
      review = found
    },

    sendWaiting(isOpen: boolean) {
      const waiting = review(
        [...calls.values()].filter(({ result }) => !result),
        settle,
      )
      for (const call of waiting) {
        if (!isOpen || call.underWay) continue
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
      const error = signedOut()
      for (const call of [...calls.values()]) settle(call, error)
    },
  }
}
