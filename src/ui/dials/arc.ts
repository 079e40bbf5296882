const place = (value: number) => Number(value.toFixed(5))

/** A stretch of the upper half circle around (cx, cy); 0° is its left end, 180° its right one. */
export function arcPath(cx: number, cy: number, radius: number, from: number, to: number): string {
  const point = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180
    return `${place(cx - radius * Math.cos(angle))} ${place(cy - radius * Math.sin(angle))}`
  }
  return `M${point(from)}A${radius} ${radius} 0 0 1 ${point(to)}`
}
