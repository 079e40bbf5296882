const LONGEST = 2_000

/**
 * Runs something small once the phone has nothing better to do for so long (ms), or after a while all the same. Returns a
 * way to call it off.
 */
export function whenIdle(run: () => void, least = 0): () => void {
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(run, 50)
    return () => clearTimeout(timer)
  }
  const latest = performance.now() + LONGEST
  let request = 0
  const wait = () => {
    request = requestIdleCallback(
      (deadline) => (deadline.timeRemaining() >= least || performance.now() > latest ? run() : wait()),
      { timeout: LONGEST },
    )
  }
  wait()
  return () => cancelIdleCallback(request)
}
