/*
 * Holds the stock from which the large illustrations are put together: landscape, clouds, plants,
 * a phone, a person and badges. The parts return SVG fragments, and scene wraps the joined string
 * into a finished drawing. Later fragments cover earlier ones, so land has to come first, and
 * within it the hills run from the farthest to the nearest. Its gradient has a fixed id, which
 * suits one land per drawing.
 */
import { dot, path, rect, seedling, stroke } from './shapes'
import { at, C, svg } from './svg'

/**
 * The hills' curves have 640 written into them, so a new width needs new curves too.
 */
export const width = 640
export const height = 480

/**
 * Takes the ridge from the left edge to the right one, then closes it down to the bottom and back
 * to x = 0. A ridge that stops short would leave a gap at the right.
 */
const hill = (d: string, colour: string) => path(`${d}V${height}H0Z`, colour)

/** The land every illustration stands on: sky, sun, three hills. */
export const land = (sun = { x: 486, y: 118 }) =>
  `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#dff3ea"/><stop offset="1" stop-color="#f7fbf5"/></linearGradient></defs>` +
  `<rect width="${width}" height="${height}" fill="url(#sky)"/>` +
  dot(sun.x, sun.y, 46, C.sun) +
  hill('M0 300C115 222 213 240 320 285S540 340 640 250', '#a9dcc0') +
  hill('M0 358C130 300 245 324 360 354S560 378 640 324', '#5fbd8e') +
  hill('M0 416C148 374 312 400 640 382', C.brand) +
  stroke('M-5 444C148 402 312 427 645 409M-5 470C148 430 312 455 645 437', '#17925f', 4)

/**
 * The flat base runs from (0,0) to (76,0) and the puffs rise above it; a scale of 0.5 makes the
 * base 38 wide.
 */
export const cloud = (x: number, y: number, scale = 1) =>
  at(x, y, scale, path('M0 0C-20 0-22-26 0-28C2-48 34-54 44-36C62-46 80-32 74-18C92-18 92 0 76 0Z', '#ffffff'))

/** Rows of young plants on the front hill. */
export const row = (places: [number, number, number][]) =>
  places.map(([x, y, scale]) => at(x, y, 1, seedling(scale))).join('')

/** A phone with its screen's content drawn in a field of 150 by 260, its corner at (0,0). */
export const phone = (x: number, y: number, scale: number, screen: string, turn = 0) =>
  at(
    x,
    y,
    scale,
    rect(-10, -10, 170, 296, 26, '#31444a') +
      rect(0, 0, 150, 276, 17, '#ffffff') +
      rect(50, 6, 50, 7, 3.5, '#31444a') +
      screen,
    turn,
  )

/** A person's figure: feet at (0,0), about 200 high; the arms are the picture's own. */
export const grower = (arms: string, behind = '') =>
  behind +
  path('M-22-80H-1L-3-8H-19Z', '#2f4f6b') +
  path('M1-80H22L19-8H3Z', '#3a6183') +
  path('M-26 0C-26-9-17-13-3-13V0ZM3 0V-13C17-13 26-9 26 0Z', '#31444a') +
  path('M-29-126C-29-141-18-147 0-147S29-141 29-126L25-72C25-68 22-66 18-66H-18C-22-66-25-68-25-72Z', '#f4a63a') +
  path('M-8-150H8V-142C8-132-8-132-8-142Z', '#a96a4b') +
  stroke('M-11-146L0-130L11-146M0-130V-70', '#d98722', 2.6) +
  dot(0, -170, 20, '#bb7a58') +
  path('M-21-176C-20-204 20-204 21-176Z', '#f6e0a8') +
  path('M-21-178C-21-182-20.500-185-19.500-187H19.500C20.500-185 21-182 21-178Z', C.brandInk) +
  path('M-38-175C-22-184 22-184 38-175C22-167-22-167-38-175Z', '#e8c888') +
  stroke('M-7-160C-3-156 3-156 7-160', '#6b3d28', 2.4) +
  dot(-7, -166, 2, '#3e2218') +
  dot(7, -166, 2, '#3e2218') +
  arms

/**
 * The mark is drawn for a radius of 40 and scaled with the badge: at 44 its line of 9 becomes 9.9.
 * The coloured disc takes 86% of the radius, and the rest shows as a white rim.
 */
export const badge = (x: number, y: number, r: number, colour: string, mark: string) =>
  dot(x, y, r, '#ffffff') + dot(x, y, r * 0.86, colour) + at(x, y, r / 40, stroke(mark, '#ffffff', 9))

/**
 * Drawn around (0,0), as badge puts that point at its centre.
 */
export const tick = 'M-16 1L-5 13L17-12'

export const scene = (body: string) => svg(width, height, body)
