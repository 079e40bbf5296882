/** 75.6 seconds are "01:15". A recording tells its length only once it has been played through. */
export function lengthText(seconds: number | undefined): string {
  if (seconds === undefined || !Number.isFinite(seconds) || seconds < 0) return '--:--'
  const two = (value: number) => String(Math.trunc(value)).padStart(2, '0')
  return `${two(seconds / 60)}:${two(seconds % 60)}`
}
