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
export function getV3GaugeDialNeedlePosition(value: unknown, code: string): number {
  const scale = SCALES[code]
  if (!scale || typeof value !== 'number' || Number.isNaN(value)) return 0
  const next = scale.findIndex(([reading]) => value <= reading)
  if (next < 0) return 180
  if (next === 0) return 0
  const [low, from] = scale[next - 1]!
  const [high, to] = scale[next]!
  return from + ((value - low) / (high - low)) * (to - from)
}

/** The same place in percent of the half circle. */
const getPositionOnDialGaugeV3 = (value: unknown, code: string) =>
  (getV3GaugeDialNeedlePosition(value, code) / 180) * 100

export interface DialRange {
  startPercentage: number
  endPercentage: number
  color?: string
}

/** The bands as a dial draws them, and the colour of the one that holds the reading: white when none does. */
export function getStatusColorAndMappedOptimalRangesForDialV3(
  bands: readonly OptimumRangeBand[],
  statusColors: Record<string, string>,
  value: number | undefined,
  code: string,
): { mappedGaugeRangesForDialV3: DialRange[]; statusColor: string } {
  const band = dialBand(bands, value ?? NaN)
  return {
    mappedGaugeRangesForDialV3: bands.map(({ status, startRange, endRange }) => ({
      startPercentage: getPositionOnDialGaugeV3(startRange, code),
      endPercentage: getPositionOnDialGaugeV3(endRange, code),
      color: statusColors[status],
    })),
    statusColor: (band && statusColors[band.status]) ?? '#fff',
  }
}
