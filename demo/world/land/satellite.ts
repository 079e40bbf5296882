/*
 * Keeps the outlines drawn of plots and works out from them which satellite pictures a plot has.
 * Pictures are not stored: each call derives them from today's date and pairs each with the
 * outline that was valid at its time. Outlines are longitude and latitude in degrees, converted
 * from and to metres with one flat approximation that suits areas as small as a field.
 */
import { randomUUID } from 'node:crypto'
import { ago, DAY, dayNumber, dayStart, HOUR } from '../clock'
import { Table } from '../table'
import { plots, type PlotRow } from './plots'

/**
 * Longitude comes first, so index 1 is the latitude.
 */
type Position = [longitude: number, latitude: number]

export interface MarkerRow {
  _id: string
  plotId: string
  coordinates: Position[]
  createdOn: Date
}

export interface HealthPictureRow {
  _id: string
  plot: PlotRow
  marker: MarkerRow
  time: Date
}

const METRES_PER_DEGREE = 111_320

/** Corners as metres east and north of the plot's location. */
function outline(plot: PlotRow, corners: [number, number][]): Position[] {
  // The plot must have a location; without one each coordinate would become NaN.
  const [lat, lng] = [plot.latitude!, plot.longnitude!]
  // A degree of longitude shrinks with the cosine of the latitude: at 20° it is about 104,600 m
  // instead of 111,320.
  const wide = METRES_PER_DEGREE * Math.cos((lat * Math.PI) / 180)
  const ring = corners.map(([east, north]): Position => [lng + east / wide, lat + north / METRES_PER_DEGREE])
  // Repeating the first corner closes the ring, so four corners give five positions.
  return [...ring, ring[0]!]
}

const sample = (plotId: string, days: number, corners: [number, number][]): MarkerRow => {
  // The plot has to be in its table before this runs.
  const coordinates = outline(plots.get(plotId)!, corners)
  return { _id: `marker-${plotId}-${days}`, plotId, coordinates, createdOn: ago(days * DAY) }
}

const withoutEnd = (marker: MarkerRow) => ({ ...marker, coordinates: marker.coordinates.slice(0, -1) })

/** Every outline that somebody drew of a plot: pictures keep the one of their time. */
export const markers = new Table<MarkerRow>('plotMarkers', () => [
  sample('plot-thompson', 70, [
    [-70, 62],
    [58, 70],
    [66, -48],
    [-62, -58],
  ]),
  sample('plot-thompson', 26, [
    [-67, 50],
    [-9, 74],
    [62, 52],
    [71, -26],
    [26, -57],
    [-50, -52],
  ]),
  sample('plot-sonaka', 2, [
    [-46, 37],
    [56, 45],
    [48, -41],
    [-52, -37],
  ]),
  // A long strip, stored when nobody closed the ring yet.
  withoutEnd(
    sample('plot-north-1', 40, [
      [-330, 20],
      [330, 60],
      [330, -14],
      [-330, -54],
    ]),
  ),
])

/**
 * Oldest first: healthPictures searches from the end and relies on this order.
 */
export const markersOf = (plotId: string) =>
  markers.find((marker) => marker.plotId === plotId).sort((a, b) => a.createdOn.getTime() - b.createdOn.getTime())

export const hasBoundary = (plotId: string) => markersOf(plotId).length > 0

export const drawBoundary = (plotId: string, coordinates: Position[]) =>
  markers.insert({ _id: randomUUID(), plotId, coordinates, createdOn: new Date() })

/**
 * With eight pictures seven days apart, the newest is from yesterday and the oldest from 50 days
 * ago.
 */
const EVERY = 7
const COUNT = 8
/** Days from a boundary to its first picture. */
const WAIT = 4

/** When the satellite had last passed before it took a picture. */
export const passBefore = ({ time }: HealthPictureRow) => new Date(time.getTime() - EVERY * DAY)

/** A plot's pictures, the newest first. */
export function healthPictures(plot: PlotRow): HealthPictureRow[] {
  const own = markersOf(plot._id)
  return Array.from({ length: COUNT }, (_, index) => {
    const day = dayNumber(Date.now()) - 1 - index * EVERY
    const time = new Date(dayStart(day).getTime() + 10.5 * HOUR)
    // Takes the latest outline that is more than four days older than the picture. For
    // plot-thompson, yesterday's picture gets the outline of 26 days ago and the one from 29 days
    // ago that of 70. An outline drawn two days ago has no picture yet.
    const marker = own.findLast(({ createdOn }) => time.getTime() - createdOn.getTime() > WAIT * DAY)
    return marker ? [{ _id: `health-${plot._id}-${index}`, plot, marker, time }] : []
  }).flat()
}

/** Square metres inside a ring. */
export function areaOf(ring: Position[]) {
  const wide = METRES_PER_DEGREE * Math.cos(((ring[0]?.[1] ?? 0) * Math.PI) / 180)
  // Shoelace sum in square degrees, twice the area. Measuring from the first corner keeps the
  // numbers small and so loses less precision. A repeated last corner adds zero, so open and
  // closed rings give the same area, and an empty ring gives 0.
  const twice = ring.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = ring[(index + 1) % ring.length]!
    return sum + (x - ring[0]![0]) * (nextY - ring[0]![1]) - (nextX - ring[0]![0]) * (y - ring[0]![1])
  }, 0)
  // The sign tells the direction of drawing, which must not matter here.
  return (Math.abs(twice) / 2) * wide * METRES_PER_DEGREE
}

export const healthPictureAddress = (id: string) => `/made/health/${id}`
