/**
 * For `useLoad`, where any part may stay away or fail alone: `found` tells what is there of all, which shows while the
 * rest is missing.
 */
export async function inParts<T>(parts: readonly Promise<unknown>[], found: () => T, meanwhile: (found: T) => void) {
  for (const part of parts)
    part.then(
      () => meanwhile(found()),
      () => {},
    )
  const failure = (await Promise.allSettled(parts)).find((part) => part.status === 'rejected')
  if (failure) throw failure.reason
  return found()
}
