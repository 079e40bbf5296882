/**
 * Checks and rounds the ranges of risk categories, given as numbers or typed text. Everything is
 * compared in whole tenths, which avoids floating-point error in the differences.
 */
interface Range {
  thresholdMin: string | number
  thresholdMax: string | number
}

/** Ranges are counted in whole tenths: 33.4 lies one above 33.3. */
const tenths = (value: string | number) => Math.round(Number(value) * 10)

export const roundedRange = <Row extends Range>(row: Row) => ({
  ...row,
  thresholdMin: tenths(row.thresholdMin) / 10,
  thresholdMax: tenths(row.thresholdMax) / 10,
})

/**
 * Blank text is refused first because `Number` would read it as 0; words become NaN and fail the
 * comparison.
 */
const isRange = ({ thresholdMin, thresholdMax }: Range) =>
  [thresholdMin, thresholdMax].every((value) => String(value).trim() && Number(value) >= 0) &&
  tenths(thresholdMin) <= tenths(thresholdMax)

/** What keeps ranges, the highest first, from covering 0 to 100 without a gap. */
export function faultOf(rows: readonly Range[]): 'range' | 'gap' | undefined {
  const [highest, lowest] = [rows[0], rows.at(-1)]
  if (!highest || !lowest || tenths(highest.thresholdMax) !== 1000 || tenths(lowest.thresholdMin) !== 0) return 'range'
  for (let at = rows.length - 1; at >= 0; at--) {
    const row = rows[at]!
    if (!isRange(row)) return 'range'
    // Neighbours must differ by exactly one tenth: 334 - 333 passes, 333 - 333 overlaps. The top
    // row has none above it.
    if (at && tenths(rows[at - 1]!.thresholdMin) - tenths(row.thresholdMax) !== 1) return 'gap'
  }
  return undefined
}
