/*
 * Serves the satellite view of a plot: its boundary, its health pictures in pages, and the pest
 * and disease advisories for a period. Reading handlers pass through visiblePlot, while drawing a
 * boundary asks for a permission and an own plot. Pictures come newest first from the world and
 * are turned round for paging, so left means older and right means newer. The small helpers at the
 * top cut world rows down to what the client receives.
 */
import type {
  AdvisoryOfDay,
  PlannerSatelliteMethods,
} from '../../../src/features/growers/satellite/first-planner/backend'
import type {
  HealthPicture,
  MappedPlot,
  PlotMarker,
  Position,
  SatelliteMethods,
} from '../../../src/features/growers/satellite/backend'
import {
  advisoriesOf,
  areaOf,
  dateText,
  dayNumber,
  drawBoundary,
  healthPictureAddress,
  healthPictures,
  type HealthPictureRow,
  markers,
  type MarkerRow,
  markersOf,
  ownPlot,
  passBefore,
  plotRecord,
  type PlotRow,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'

const PAGE = 3
const MOST_CORNERS = 200

function mapped(plot: PlotRow): MappedPlot {
  const { _id, latitude, longnitude, seasonId } = plotRecord(plot)
  return { _id, latitude, longnitude, seasonId }
}

const marked = (marker: MarkerRow | undefined): PlotMarker | undefined =>
  marker && { _id: marker._id, coordinates: marker.coordinates }

/**
 * The area comes from the boundary that belongs to the picture, which need not be the plot's
 * latest one.
 */
const shown = (picture: HealthPictureRow): HealthPicture => ({
  generalHealthImage: healthPictureAddress(picture._id),
  dateOfUpload: picture.time,
  totalAreaOfPlot: areaOf(picture.marker.coordinates),
  plotMarkerId: picture.marker._id,
})

/**
 * Since reverse works in place, this relies on healthPictures returning a fresh array on each
 * call.
 */
const oldestFirst = (plot: PlotRow) => healthPictures(plot).reverse()

/** "05-03-2026" */
const dayText = (time: Date) => dateText(time).split('-').reverse().join('-')

/** In a period, or else in the time that the newest picture covers. */
function advisories(plot: PlotRow, from?: Date, to?: Date) {
  const [last] = healthPictures(plot)
  // Each missing bound is filled from the newest picture by itself. A plot without pictures
  // therefore needs both bounds, or the result is empty.
  const [start, end] = [from ?? (last && passBefore(last)), to ?? last?.time]
  if (!start || !end) return []
  return advisoriesOf(plot, dayNumber(start))
    .filter(({ time }) => time >= start && time <= end)
    .map(({ model, time, record }) => ({
      _id: `${plot._id}-${model.identifier}-${dayNumber(time)}`,
      date: dayText(time),
      identifier: model.identifier,
      data: record,
    }))
}

/**
 * Longitude comes first, up to 180 degrees either way, then latitude, up to 90. Number.isFinite
 * does not convert, so numbers sent as strings are refused.
 */
const isPosition = (pair: unknown): pair is Position =>
  Array.isArray(pair) &&
  pair.length === 2 &&
  pair.every((degrees) => Number.isFinite(degrees)) &&
  Math.abs(pair[0]) <= 180 &&
  Math.abs(pair[1]) <= 90

/**
 * The first corner is repeated at the end, so a triangle has four positions. Two arrays are never
 * equal by reference, hence the comparison as text, such as "77.1,12.9".
 */
const isClosed = (ring: unknown): ring is Position[] =>
  Array.isArray(ring) &&
  ring.length >= 4 &&
  ring.length <= MOST_CORNERS &&
  ring.every(isPosition) &&
  String(ring[0]) === String(ring.at(-1))

export const satellite: Handlers<SatelliteMethods & PlannerSatelliteMethods> = {
  getplotGisTagInfo(plotId) {
    const plot = visiblePlot(this, plotId)
    const marker = marked(markersOf(plot._id).at(-1))
    return { plotDetails: mapped(plot), marker, showDemo: !marker }
  },

  insertPoly(ring, plotId) {
    this.need('ADD_SATELLITE_IMAGERY')
    const plot = ownPlot(this, plotId)
    if (!isClosed(ring)) this.fail(400, 'satellite_boundary_not_valid')
    drawBoundary(plot._id, ring)
  },

  satelliteImageryPlotGisTagInfo(plotId) {
    const plot = visiblePlot(this, plotId)
    return { plotDetails: mapped(plot), marker: marked(markersOf(plot._id).at(-1)) }
  },

  getPlotMarkerById(id) {
    const marker = markers.get(id)
    // An unknown id passes undefined on, and the non-null mark below relies on visiblePlot
    // refusing that.
    visiblePlot(this, marker?.plotId)
    return marked(marker)!
  },

  getInitialSatelliteImagery(plotId, showImage) {
    const pictures = oldestFirst(visiblePlot(this, plotId))
    if (!pictures.length) return { records: [] }
    const wanted = pictures.findIndex(({ _id }) => _id === showImage)
    const current = wanted < 0 ? pictures.length - 1 : wanted
    // Puts the current picture in the middle where possible. Of seven pictures, index 3 gives 2 to
    // 4, and the newest, index 6, gives 4 to 6. With fewer than three the lower bound of 0
    // applies.
    const first = Math.max(0, Math.min(current - 1, pictures.length - PAGE))
    return {
      records: pictures
        .slice(first, first + PAGE)
        .map((picture) => ({ ...shown(picture), isCurrentRecord: picture === pictures[current] })),
      noMoreLeftRecords: first === 0,
      noMoreRightRecords: first + PAGE >= pictures.length,
      initialMarker: marked(pictures[current]!.marker),
    }
  },

  getPreviousSatelliteImages(plotId, before) {
    const older = oldestFirst(visiblePlot(this, plotId)).filter(({ time }) => time < new Date(before))
    // Takes the three nearest to the given time, still oldest first. With five older pictures the
    // last three are returned and the flag stays false. The strict comparison keeps out the
    // picture that the client already has.
    return { leftRecords: older.slice(-PAGE).map(shown), noMoreLeftRecords: older.length <= PAGE }
  },

  getNextSatelliteImages(plotId, after) {
    const newer = oldestFirst(visiblePlot(this, plotId)).filter(({ time }) => time > new Date(after))
    return { rightRecords: newer.slice(0, PAGE).map(shown), noMoreRightRecords: newer.length <= PAGE }
  },

  getSatelliteDiseasePestAdvisories(plotId) {
    return advisories(visiblePlot(this, plotId))
  },

  getGisPlotDetails(plotId) {
    return mapped(visiblePlot(this, plotId))
  },

  getImageUrl(plotId) {
    // A list of one entry for the newest picture, or an empty list when there is none.
    return healthPictures(visiblePlot(this, plotId))
      .slice(0, 1)
      .map((picture) => ({ generalHealthImage: healthPictureAddress(picture._id) }))
  },

  getImagesWithDates(plotId) {
    return oldestFirst(visiblePlot(this, plotId)).map((picture) => {
      const area = areaOf(picture.marker.coordinates)
      return {
        date: dayText(picture.time),
        datetime: picture.time,
        data: {
          generalHealthImage: healthPictureAddress(picture._id),
          areaDistribution: { healthyRegionArea: area * 0.8, unhealthyRegionArea: area * 0.2 },
        },
      }
    })
  },

  getCoordinates(plotId) {
    return { coordinates: markersOf(visiblePlot(this, plotId)._id).at(-1)?.coordinates ?? [] }
  },

  getDiseasePestCropPlanner(_seasonId, plotId, from, to) {
    const byDay: Record<string, AdvisoryOfDay[]> = {}
    // Days appear in the order of their first advisory, and days without one get no key.
    for (const advisory of advisories(visiblePlot(this, plotId), from, to)) (byDay[advisory.date] ??= []).push(advisory)
    return byDay
  },

  getDiseasePestCropPlannerDates(_seasonId, plotId, from, to) {
    const days = advisories(visiblePlot(this, plotId), from, to).map(({ date }) => date)
    return [...new Set(days)].map((date) => ({ date }))
  },
}
