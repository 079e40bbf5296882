import type { MapPoint } from '@/ui/maps'
import type { PlotMarker, Position } from './backend'

export interface Box {
  north: number
  south: number
  east: number
  west: number
}

/** The box around an outline; nothing for one without corners. */
export function boxOf(ring?: PlotMarker['coordinates']): Box | undefined {
  const corners = (ring ?? []).map(([lng, lat]) => ({ lng: Number(lng), lat: Number(lat) }))
  if (!corners.length || corners.some(({ lng, lat }) => !Number.isFinite(lng) || !Number.isFinite(lat)))
    return undefined
  const [lngs, lats] = [corners.map(({ lng }) => lng), corners.map(({ lat }) => lat)]
  return { north: Math.max(...lats), south: Math.min(...lats), east: Math.max(...lngs), west: Math.min(...lngs) }
}

export const middleOf = ({ north, south, east, west }: Box): MapPoint => ({
  lat: (north + south) / 2,
  lng: (east + west) / 2,
})

/** For maps, which want the latitude first. */
export const cornersOf = ({ north, south, east, west }: Box): [[number, number], [number, number]] => [
  [south, west],
  [north, east],
]

/** Maps want the latitude first. */
export const forMap = (ring: readonly Position[]) => ring.map(([lng, lat]): [number, number] => [lat, lng])

/** Older boundaries may lack the way back to their first corner. */
export function closed(ring: Position[]): Position[] {
  const [first] = ring
  return !first || String(first) === String(ring.at(-1)) ? ring : [...ring, first]
}

const EQUATOR_KM = 40_075
const REACH_KM = 0.1

/** A square around a plot's location, to be drawn into shape. Its corners lie 100 m from the middle. */
export function squareAround({ lat, lng }: MapPoint): Position[] {
  const north = ((REACH_KM * 360) / EQUATOR_KM) * Math.SQRT1_2
  const east = north / Math.cos((lat * Math.PI) / 180)
  return [
    [lng + east, lat + north],
    [lng - east, lat + north],
    [lng - east, lat - north],
    [lng + east, lat - north],
    [lng + east, lat + north],
  ]
}

const ACRES = 0.000247
/** Square metres as acres; a dash while nobody knows. */
export const acres = (metres?: number) =>
  metres === undefined || !Number.isFinite(metres) ? '—' : (metres * ACRES).toFixed(2)

export const locationOf = ({
  latitude,
  longnitude,
}: {
  latitude?: number
  longnitude?: number
} = {}): MapPoint | undefined =>
  latitude && longnitude ? { lat: Number(latitude), lng: Number(longnitude) } : undefined
