/*
 * Draws an SVG picture of one plot, as if seen from above, for the id of a health picture. The id
 * leads to the plot and then to its picture, whose outline is scaled to a square grid and used as
 * a clip path. The grid is filled cell by cell with colours made from the plot's vigour and from
 * waves seeded by its id. An unknown plot or picture gives undefined.
 */
import { HEALTH_COLOURS } from '../../src/features/growers/advisories/healthScale'
import { cropOf, DAY, healthPictures, type HealthPictureRow, soilMoisture, world } from '../world'
import { numberOf, wave } from '../world/weather/weather'

/** Cells on each side of a picture. */
const CELLS = 30
const WATER = '#469ae3'
const CLOUD = '#ffffff'

/** How green a plot is as a whole, 0 to 1: the canopy closes over the season, and dry soil takes some of it back. */
function vigour({ plot, time }: HealthPictureRow) {
  const cycle = cropOf(plot)
  const began = cycle?.transplantedOn ?? cycle?.createdOn
  // Growth counts up to 75 days and no further; a plot without a crop date gets 0.3.
  const age = began ? Math.min(1, Math.max(0, (time.getTime() - began.getTime()) / (75 * DAY))) : 0.3
  const dry = Math.min(1, soilMoisture(plot, time).primary / (2 * plot.dryPoint))
  // A plot 30 days in, with its reading at the dry point, gets 0.28 + 0.55 * 0.4 - 0.25 * 0.5 =
  // 0.375.
  return 0.28 + 0.55 * age - 0.25 * dry
}

/** What a satellite saw of a plot, drawn into the box of its outline. */
export function healthPicture(id: string): string | undefined {
  // Both ends go at once: "health-plot-seven-2" becomes "plot-seven".
  const plotId = id.replace(/^health-|-\d+$/g, '')
  const plot = world.plots.get(plotId)
  const picture = plot && healthPictures(plot).find(({ _id }) => _id === id)
  if (!picture) return undefined

  const { coordinates } = picture.marker
  const [xs, ys] = [coordinates.map(([x]) => x), coordinates.map(([, y]) => y)]
  const [west, east, south, north] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  // North is subtracted from, because y grows downwards in SVG.
  const corners = coordinates.map(
    ([x, y]) =>
      `${(((x - west) / (east - west)) * CELLS).toFixed(2)},${(((north - y) / (north - south)) * CELLS).toFixed(2)}`,
  )

  const seed = Math.abs(numberOf(plotId)) % 97
  const green = vigour(picture)
  const isCloudy = Number(id.split('-').at(-1)) % 4 === 2
  const colourAt = (x: number, y: number) => {
    // Both bounds are exclusive, so the pond is the four cells at x 4 to 5 and y 6 to 7. It comes
    // first, so no cloud covers it.
    if (x > 3 && x < 6 && y > 5 && y < 8) return WATER
    if (isCloudy && wave(seed + 3, x / 6) + wave(seed + 4, y / 6) > 0.75) return CLOUD
    const ground = 0.11 * (wave(seed, x / 5) + wave(seed + 1, y / 4)) + 0.05 * wave(seed + 2, x * 1.7 + y * 2.3)
    // The clamp keeps the index within 0 to 24: a sum of 0.5 gives step 12.
    const step = Math.round(24 * Math.min(1, Math.max(0, green + ground)))
    return HEALTH_COLOURS[step]!
  }

  // Cells are gathered by colour, so that the picture needs one path for each colour and not one
  // for each cell.
  const cells = new Map<string, string>()
  for (let y = 0; y < CELLS; y++)
    for (let x = 0; x < CELLS; x++) {
      const colour = colourAt(x, y)
      cells.set(colour, `${cells.get(colour) ?? ''}M${x} ${y}h1v1h-1z`)
    }
  const paths = [...cells].map(([colour, d]) => `<path fill="${colour}" d="${d}"/>`).join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="0 0 ${CELLS} ${CELLS}" preserveAspectRatio="none" shape-rendering="crispEdges"><clipPath id="plot"><path d="M${corners.join('L')}z"/></clipPath><g clip-path="url(#plot)">${paths}</g></svg>`
}
