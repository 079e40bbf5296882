import { t } from '@/texts'

/** The sixteen points of the compass by the eight directions that have a name and an arrow. */
const POINTS: Record<string, { name: string; icon: string }> = Object.fromEntries(
  [
    { points: ['N'], name: 'direction_north', icon: 'N' },
    { points: ['E'], name: 'direction_east', icon: 'E' },
    { points: ['S'], name: 'direction_south', icon: 'S' },
    { points: ['W'], name: 'direction_west', icon: 'W' },
    { points: ['NE', 'NNE', 'ENE'], name: 'direction_northeast', icon: 'NE' },
    { points: ['SE', 'SSE', 'ESE'], name: 'direction_southeast', icon: 'ES' },
    { points: ['SW', 'SSW', 'WSW'], name: 'direction_southwest', icon: 'WS' },
    { points: ['NW', 'NNW', 'WNW', 'WN'], name: 'direction_northwest', icon: 'NW' },
  ].flatMap(({ points, name, icon }) => points.map((point) => [point, { name, icon }])),
)

/** The name of a compass code; other codes as they are. */
export function directionConversion(code: string): string
export function directionConversion(code?: string | null): string | null | undefined
export function directionConversion(code?: string | null) {
  return code ? (t(POINTS[code]?.name) ?? code) : code
}

export const directionIcon = (code?: string | null): string | undefined => {
  const point = code ? POINTS[code] : undefined
  return point && `/dirIcon/${point.icon}.svg`
}
