import { readLocal, readRecord, writeLocal } from '@/texts'
import { isQuestion } from './calls'
import { decode, encode } from './wireValues'

const KEPT = 'firstQuestions'

/** Tells stored sign-ins apart. */
const signIn = () => readLocal('loginToken')?.slice(-8) ?? ''

/**
 * What the first page asked at the last start goes out with the first words of this one. An answer counts only where the
 * page asks exactly the same, once, for the same user, and while the first screen is on its way.
 */
export function createFirstQuestions(ask: (method: string, params: unknown[]) => Promise<unknown>) {
  const page = globalThis.location?.pathname
  const answers = new Map<string, Promise<unknown>>()
  const asked = new Set<string>()
  let user = signIn()
  let isOver = false

  function followUser() {
    if (user === signIn()) return
    user = signIn()
    answers.clear()
    asked.clear()
  }

  return {
    repeat() {
      const kept = readRecord<{ user: string; page: string; asked: string[] }>(KEPT)
      if (!user || kept?.user !== user || kept.page !== page) return
      for (const question of kept.asked ?? []) {
        const { method, params } = decode(question) as { method: string; params: unknown[] }
        const answer = ask(method, params)
        answer.catch(() => {})
        answers.set(question, answer)
      }
    },

    ask(method: string, params: unknown[]) {
      if (isOver || !isQuestion(method)) return ask(method, params)
      followUser()
      const question = encode({ method, params })
      // What goes by the time is never the same again.
      if (!question.includes('"$date"')) asked.add(question)
      const answer = answers.get(question)
      answers.delete(question)
      return answer ?? ask(method, params)
    },

    /** The first screen is complete. */
    keep() {
      followUser()
      isOver = true
      answers.clear()
      if (user) writeLocal(KEPT, JSON.stringify({ user, page, asked: [...asked] }))
    },
  }
}
