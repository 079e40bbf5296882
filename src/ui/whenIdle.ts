/** A frame is due sooner than this while something moves (ms). */
const CALM = 17
const LONGEST = 2_000

/**
 * Runs something small once the phone has nothing better to do: not between two frames of a list that is being scrolled,
 * unless that goes on for long. Returns a way to call it off.
 */
export function whenIdle(run: () => void): () => void {
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(run, 50)
    return () => clearTimeout(timer)
  }
  const latest = performance.now() + LONGEST
  let request = 0
  const wait = () => {
    request = requestIdleCallback(
      (deadline) => (deadline.timeRemaining() > CALM || performance.now() > latest ? run() : wait()),
      { timeout: LONGEST },
    )
  }
  wait()
  return () => cancelIdleCallback(request)
}
