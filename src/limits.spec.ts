/*
 * Checks with fake timers that the time limit of fetchFile counts from the last part heard, not
 * from the start.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { LineError } from './errors'
import { fetchFile, LIMITS } from './limits'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** A host that gives a part every `pause` ms, and then is done or falls silent. */
const host = (pause: number, parts: string[], ends: boolean) =>
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    const body = new ReadableStream({
      // The real fetch breaks off its body on abort; the stub must do so itself, or the pending
      // read would never end.
      start: (stream) => signal!.addEventListener('abort', () => stream.error(signal!.reason)),
      async pull(stream) {
        await new Promise((next) => setTimeout(next, pause))
        const part = parts.shift()
        if (part) stream.enqueue(new TextEncoder().encode(part))
        else if (ends) stream.close()
        else await new Promise(() => {})
      },
    })
    return new Response(body)
  })

it('takes a file that comes slowly, and gives one up of which nothing more comes', async () => {
  // Three pauses of 19 s make 57 s, well over the limit of 20 s, but no single pause reaches it.
  host(LIMITS.file - 1000, ['slow', 'ly'], true)
  const slow = fetchFile('/file').then((answer) => answer.text())
  await vi.advanceTimersByTimeAsync(4 * LIMITS.file)
  expect(await slow).toBe('slowly')

  host(1000, ['half'], false)
  // The expectation is attached before the clock moves, so that the rejection finds a handler.
  const half = expect(fetchFile('/file')).rejects.toThrow(LineError)
  await vi.advanceTimersByTimeAsync(2 * LIMITS.file)
  await half
})
