import { beforeEach, vi } from 'vitest'
import { ref } from 'vue'
import type { Answer, Args, RemoteMethods } from '@/backend/call'
import { client } from '@/backend/connection'

/** A test names the fields that count: names and kinds are checked, the rest may be left out. */
export type Partly<T> = T extends Date | ((...args: never[]) => unknown)
  ? T
  : T extends object
    ? { [K in keyof T]?: Partly<T[K]> }
    : T

/** By method: what it gives, the error that it refuses with, or a function of what it was asked. */
export type Answers = {
  [M in keyof RemoteMethods]?:
    | Partly<Answer<M>>
    | null
    | Error
    | ((...args: Args<M>) => Partly<Answer<M>> | void | Promise<Partly<Answer<M>> | void>)
}

let answers: Partial<Record<string, unknown>>
let made: [method: string, ...args: unknown[]][]

/** Sets answers for this test; a method without one gives nothing. */
export const answer = (given: Answers) => void Object.assign(answers, given)

/** For an answer that stays out until the test gives it. */
export function later<T>() {
  let give!: (value: T) => void
  let refuse!: (error: Error) => void
  const promise = new Promise<T>((resolve, reject) => ([give, refuse] = [resolve, reject]))
  return { promise, give, refuse }
}

/** What a method was called with in this test, call by call. */
export const callsOf = <M extends keyof RemoteMethods>(method: M) =>
  made.filter(([name]) => name === method).map(([, ...args]) => args as Args<M>)

/** The names of all methods that were called, in order. */
export const calls = () => made.map(([method]) => method)

/** Puts documents into a collection, as a publication does. */
export function publish(collection: string, ...documents: ({ _id: string } & object)[]) {
  client.documents.change(collection, (shelf) => {
    for (const { _id, ...fields } of documents) shelf.added(_id, fields)
  })
  client.documents.show()
}

beforeEach(() => {
  answers = {}
  made = []
  client.documents.clear()
  vi.spyOn(client, 'call').mockImplementation(async (method, args) => {
    made.push([method, ...args])
    const given = answers[method]
    const value = typeof given === 'function' ? await given(...args) : given
    if (value instanceof Error) throw value
    return value
  })
  const subscription = { ready: ref(true), current: ref(true), error: ref(), stop() {} }
  vi.spyOn(client, 'subscribe').mockImplementation(() => subscription)
})
