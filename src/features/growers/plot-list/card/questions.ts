import { inject, provide, type InjectionKey } from 'vue'
import { call, type Answer, type Args, type RemoteMethods } from '@/backend'

const key: InjectionKey<typeof call> = Symbol('what the cards of a list ask')

/** Each distinct question goes out once. One that failed goes out again. */
function createQuestions(): typeof call {
  const answers = new Map<string, Promise<unknown>>()

  return function ask<M extends keyof RemoteMethods>(method: M, ...args: Args<M>) {
    const id = JSON.stringify([method, args])
    const known = answers.get(id) as Promise<Answer<M> | undefined> | undefined
    if (known) return known
    const answer = call(method, ...args).catch((error) => {
      answers.delete(id)
      throw error
    })
    answers.set(id, answer)
    return answer
  }
}

/** For a list: its cards ask much the same, and share their questions as long as it is shown. */
export function provideQuestions(): typeof call {
  const ask = createQuestions()
  provide(key, ask)
  return ask
}

export const useQuestions = () => inject(key, createQuestions, true)
