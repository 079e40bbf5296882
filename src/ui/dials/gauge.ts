import type { OptimumRangeBand } from '@/format'

/** Where the bands lie on a half circle and how far the pointer turns. The scale begins at the lowest bound. */
export function layOutGauge(bands: readonly OptimumRangeBand[]) {
  const sorted = bands
    .map(({ status, startRange: a, endRange: b }) => ({ status, from: Math.min(a, b), to: Math.max(a, b) }))
    .sort((a, b) => a.from - b.from)
  const lowest = sorted[0]?.from ?? 0
  const span = Math.max(...sorted.map(({ to }) => to)) - lowest
  if (!(span > 0)) return undefined

  const angle = (value: number) => ((value - lowest) * 180) / span
  return {
    arcs: sorted.map(({ status, to }, index) => ({
      status,
      from: index ? angle(sorted[index - 1]!.to) : 0,
      to: angle(to),
    })),
    /** Not held back at the ends: a reading beyond the scale turns the pointer past them. */
    pointer: (value: number) => (Number.isFinite(value) ? angle(value) : 0),
  }
}
