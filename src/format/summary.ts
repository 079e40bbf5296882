interface Valued {
  value: number
}

/** Of equal points the first listed is the least or the most; one that can't be read is neither, and counts nowhere. */
export function summaryOf<Point extends Valued>(points: readonly Point[]) {
  let min: Point | undefined
  let max: Point | undefined
  let total = 0
  let count = 0
  for (const point of points) {
    if (!Number.isFinite(point.value)) continue
    if (!min || point.value < min.value) min = point
    if (!max || point.value > max.value) max = point
    total += point.value
    count++
  }
  return { min, max, total, average: Math.round((100 * total) / count) / 100 }
}
