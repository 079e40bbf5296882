import { formatAs } from '@/format'
import type { ChartSetup, Moment } from './lines'

export type Paint = (token: string) => string

export const momentText = (at: Moment, pattern: string) => formatAs(pattern, at) ?? String(at)

/** What all parts of one chart share: its colours and type, and where a moment stands on the axis. */
export function drawingOf(setup: ChartSetup, paint: Paint) {
  const { lines, axis = 'time' } = setup
  const isTime = axis === 'time'
  const given = isTime ? [] : lines.flatMap(({ points }) => points.map(([at]) => at))
  const original = new Map(given.map((at) => [String(at), at] as const))
  return {
    setup,
    paint,
    isTime,
    words: { color: paint('--ink-soft'), fontSize: 12, fontFamily: paint('--face') },
    /** Places of a category axis, in the order given. */
    moments: [...original.keys()],
    place: (at: Moment) => (isTime ? +new Date(at) : String(at)),
    momentAt: (x: unknown) => (isTime ? (x as number) : (original.get(String(x)) ?? String(x))),
  }
}

export type Drawing = ReturnType<typeof drawingOf>
