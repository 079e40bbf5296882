import { watch } from 'vue'
import { LineError, unanswered } from './errors'

/**
 * How long (ms) the app waits, for all that may stay away. What saves isn't here: it stays under way until its answer
 * comes, or the next tap would send it twice.
 */
export const LIMITS = {
  /** Then the user is told that something is late, and may ask again. */
  told: 15_000,
  /** What joins the rest by itself, so that little moves when it does. */
  joining: 600,
  /** The answer to a question, on a line that stands. */
  answer: 60_000,
  /** An order that must not come late. */
  order: 30_000,
  /** The app's own code. */
  code: 30_000,
  /** The texts of a page. Without them it begins in English. */
  texts: 6_000,
  /** What a question before a save depends on. Without it the save goes on. */
  question: 6_000,
  /** A file of which nothing more comes. */
  file: 20_000,
  /** An upload that doesn't move any more. */
  upload: 60_000,
}

/** What hasn't come in time has failed. */
export function within<T>(ms: number, task: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_, reject) => (timer = setTimeout(() => reject(unanswered()), ms)))
  return Promise.race([task, late]).finally(() => clearTimeout(timer))
}

/** Waits until a condition that Vue can follow is met; with "pre" not by what changes back at once. */
export const until = (condition: () => boolean, flush: 'sync' | 'pre' = 'sync') =>
  new Promise<void>((resolve) => {
    const stop = watch(
      condition,
      (met) => {
        if (!met) return
        resolve()
        queueMicrotask(() => stop())
      },
      { immediate: true, flush },
    )
  })

/** For what joins the rest by itself: it is waited for, but not for long. */
export const aMoment = (task: Promise<unknown>, ms = LIMITS.joining) =>
  Promise.race([task, new Promise((resolve) => setTimeout(resolve, ms))])

/** Code that comes when it is needed. It comes whole or not at all: whatever goes wrong, the way is to blame. */
export const loadCode = <T>(load: () => Promise<T>): Promise<T> =>
  within(LIMITS.code, load()).catch((error) => {
    if (!(error instanceof LineError)) console.warn(error)
    throw unanswered()
  })

/** What any host gives at an address, failed once nothing more of it comes for a while. */
export async function fetchFile(address: string | URL, options: RequestInit = {}): Promise<Response> {
  const over = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const heard = () => {
    clearTimeout(timer)
    timer = setTimeout(() => over.abort(), LIMITS.file)
  }
  heard()
  try {
    const answer = await fetch(address, { ...options, signal: over.signal })
    const reader = answer.body?.getReader()
    if (!reader) return answer
    const parts: Uint8Array<ArrayBuffer>[] = []
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      heard()
      parts.push(part.value)
    }
    return new Response(new Blob(parts), answer)
  } catch {
    throw unanswered()
  } finally {
    clearTimeout(timer)
  }
}
