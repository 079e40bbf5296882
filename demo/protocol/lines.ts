import type { Line } from './caller'

/** Every open line, with what ends it. */
export const lines = new Map<Line, () => void>()

/** Cuts lines, as those of logins that have ended. */
export function cutLines(test: (line: Line) => boolean) {
  for (const [line, cut] of lines) if (test(line)) cut()
}
