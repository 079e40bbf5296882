/*
 * Supplies the planner's icons, mostly single emoji, and a field seen from above. The field is
 * painted in layers: neighbours and tracks first, then coloured patches clipped to the plot, then
 * its border and corner dots.
 */
import { dot, ellipse, path, rect, stroke } from '../shapes'
import { emoji, svg, type Pictures } from '../svg'
import { emblems } from './illustrations'

/**
 * The radar icon is the emblem itself. The exclamation mark only quiets the type checker, so
 * renaming that key among the emblems would leave undefined here.
 */
export const planner: Pictures = {
  '/activity-rain-icon.svg': emoji('cloud-with-rain'),
  '/activity-irrigation-icon.svg': emoji('droplet'),
  '/activity-pest-icon.svg': emoji('lady-beetle'),
  '/planner-empty-screen-icon.svg': emoji('spiral-calendar'),
  '/alertsV2-icons/radar-icon.png': emblems['/radar-forecast.png']!,
}

/**
 * Used both to clip the patches and to draw the white border, so the colours end exactly at the
 * line.
 */
const outline = 'M206 62L470 44L512 286L176 308Z'
/**
 * The same four points as in the outline, repeated as numbers for the dots; change both together.
 */
const corners: [number, number][] = [
  [206, 62],
  [470, 44],
  [512, 286],
  [176, 308],
]

/** A plot between its neighbours from above: greener where the crop grows well. */
const plotFromSpace = svg(
  640,
  360,
  rect(0, 0, 640, 360, 0, '#b9a27c') +
    path('M0 0H190L160 360H0Z', '#8fa36a') +
    path('M486 0H640V360H526Z', '#a8a86c') +
    path('M150 326L640 300V360H146Z', '#c7b48d') +
    stroke('M196-10L158 370M480-10L530 370M-10 338L650 306', '#e6dcc4', 7) +
    `<clipPath id="plot"><path d="${outline}"/></clipPath><g clip-path="url(#plot)">` +
    rect(160, 30, 370, 290, 0, '#2fae3a') +
    ellipse(250, 110, 80, 60, '#00822a') +
    ellipse(430, 240, 100, 62, '#00822a') +
    ellipse(404, 112, 74, 46, '#d6f23a') +
    ellipse(410, 104, 42, 24, '#ffd21f') +
    ellipse(226, 268, 66, 38, '#d6f23a') +
    ellipse(216, 278, 34, 18, '#e19a1c') +
    '</g>' +
    `<path d="${outline}" fill="none" stroke="#ffffff" stroke-width="6" stroke-linejoin="round"/>` +
    corners.map(([x, y]) => dot(x, y, 11, '#ffffff') + dot(x, y, 6, '#00613c')).join(''),
)

/**
 * A separate table from the icons above, for the wide 640 by 360 picture.
 */
export const plannerScenes: Pictures = { '/farm-health-satellite-static.png': plotFromSpace }
