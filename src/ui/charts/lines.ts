export type Moment = Date | number | string
export type ChartPoint = readonly [at: Moment, value: number | null | undefined]
export type Tone = 'brand' | 'good' | 'watch' | 'bad' | 'cold' | 'soft'

export interface ChartLine {
  /** Shown in the tooltip, and in the legend when there are several. */
  name?: string
  points: readonly ChartPoint[]
  kind?: 'line' | 'bar' | 'dots'
  tone?: Tone
  /** In place of a tone: its place in the theme's row of series colours, which repeats. */
  series?: number
  dashed?: boolean
  /** A dot on every point. */
  marked?: boolean
  /** Bars of one stack stand on each other. */
  stack?: string
  /** The count stands on each bar. */
  labelled?: boolean
}

/** A range of values behind the lines, open where a side is missing. */
export interface ChartBand {
  from?: number
  to?: number
  tone?: Tone
  label?: string
  /** Colours the part of the line within the band instead of the ground behind it, unless the line is dense. */
  onLine?: boolean
}

export interface ChartHit {
  at: Moment
  value: number
  name?: string
  line: number
  index: number
}

export interface ChartRange {
  min?: number
  max?: number
}

export interface ChartSetup {
  lines: readonly ChartLine[]
  bands?: readonly ChartBand[]
  /** Vertical lines, for example between what was and what is forecast. */
  marks?: readonly { at: Moment; label?: string }[]
  /** Moments in true distance, or one place for each point in the order given. */
  axis?: 'time' | 'category'
  range?: ChartRange
  /** Into how many parts the value axis is split. */
  splits?: number
  unit?: string
  zoom?: boolean
  valueText?: (value: number) => string
  timeText?: (at: Moment) => string
  /** The bubble tells of the touched bar alone, not of all at its place. */
  single?: boolean
  /** Lines of the bubble over the pointed place. */
  hitText?: (hits: ChartHit[]) => string[]
  /** Ends of the zoom slider. */
  sliderText?: (at: Moment) => string
}

const toneTokens: Record<Tone, string> = {
  brand: '--brand',
  good: '--good',
  watch: '--watch',
  bad: '--bad',
  cold: '--cold',
  soft: '--edge',
}
export const toneToken = (tone: Tone = 'brand') => toneTokens[tone]
const order: Tone[] = ['brand', 'cold', 'watch', 'soft', 'bad']
const SERIES_COLOURS = 15
/** The theme's colour of a line. */
export const lineToken = ({ tone, series }: ChartLine, index: number) =>
  series === undefined ? toneToken(tone ?? order[index % order.length]) : `--series-${(series % SERIES_COLOURS) + 1}`

const DENSE = 200

/** So many points that only a thin line can be followed. */
export const isDense = ({ points, kind = 'line' }: ChartLine) => kind === 'line' && points.length >= DENSE

/** On a dense line, changes of colour would be noise. */
export const bandsOf = ({ lines, bands = [] }: Pick<ChartSetup, 'lines' | 'bands'>) =>
  lines.some(isDense) ? bands.map((band) => ({ ...band, onLine: false })) : bands

const values = (lines: readonly ChartLine[]) =>
  lines.flatMap(({ points }) => points.map(([, value]) => value).filter((value) => typeof value === 'number'))
const extreme = (lines: readonly ChartLine[], pick: (a: number, b: number) => number) =>
  values(lines).reduce<number | undefined>((best, value) => (best === undefined ? value : pick(best, value)), undefined)

/** From the whole number below the lowest value to the one above the highest. */
export function tightRange(lines: readonly ChartLine[]): ChartRange {
  const min = extreme(lines, Math.min)
  const max = extreme(lines, Math.max)
  if (min === undefined || max === undefined) return {}
  const floor = Math.floor(min)
  return { min: floor, max: Math.max(Math.ceil(max), floor + 1) }
}

/** From 0 to the next multiple of ten. */
export function zeroRange(lines: readonly ChartLine[]): ChartRange {
  const max = extreme(lines, Math.max)
  return max === undefined ? {} : { min: 0, max: Math.max(10 * Math.ceil(max / 10), 10) }
}

/** Light rain is less than a hundredth of an inch. */
const decimalsOf = (value: number) => (Math.abs(value) < 0.1 ? 3 : 2)

export const axisNumber = (value: number) =>
  Math.abs(value) >= 99999 ? `${(value / 1000).toFixed(1)}K` : String(Number(value.toFixed(decimalsOf(value))))
