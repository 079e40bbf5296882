import { dialBand, type OptimumRangeBand } from './bands'

type Point = [reading: number, degrees: number]

/** Where readings stand on the half circle: 0° is its left end, 90° the top. Between two points the scale is even. */
const AIR: Point[] = [
  [-40, 0],
  [-10, 20],
  [55, 120],
  [85, 180],
]
const SOIL_MOISTURE: Point[] = [
  [0, 0],
  [100, 100],
  [200, 180],
]
const SCALES: Record<string, Point[]> = {
  TC: AIR,
  HUM: [
    [0, 0],
    [100, 180],
  ],
  SOIL_B: SOIL_MOISTURE,
  SOIL_C: SOIL_MOISTURE,
  // two points for 55 °C make a small step; above 85 °C the needle jumps to the end
  SOILTC: [
    [-40, 0],
    [-10, 10],
    [55, 170],
    [55, 170 - 10 / 69],
    [85, 170 + 290 / 69],
  ],
}

/** The needle's angle for a reading in the unit in which it is shown; 0 for what no dial knows. */
function needleAngle(code: string, value: unknown): number {
  const scale = SCALES[code]
  if (!scale || typeof value !== 'number' || Number.isNaN(value)) return 0
  const next = scale.findIndex(([reading]) => value <= reading)
  if (next < 0) return 180
  if (next === 0) return 0
  const [low, from] = scale[next - 1]!
  const [high, to] = scale[next]!
  return from + ((value - low) / (high - low)) * (to - from)
}

export interface DialRange {
  startPercentage: number
  endPercentage: number
  color?: string
}

export interface Dial {
  ranges: DialRange[]
  /** In degrees. */
  needle: number
  /** Of the band that holds the reading, and its colour: white when none does. */
  status?: string
  color: string
}

/** A reading among the bands of its sensor, as a dial shows it. */
export function layOutDial(
  code: string,
  value: number | undefined,
  bands: readonly OptimumRangeBand[],
  colors: Record<string, string>,
): Dial {
  const status = dialBand(bands, value ?? NaN)?.status
  const percentage = (reading: number) => (needleAngle(code, reading) / 180) * 100
  return {
    ranges: bands.map(({ status, startRange, endRange }) => ({
      startPercentage: percentage(startRange),
      endPercentage: percentage(endRange),
      color: colors[status],
    })),
    needle: needleAngle(code, value),
    status,
    color: colors[status ?? ''] ?? '#fff',
  }
}
