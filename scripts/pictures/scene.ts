import { dot, path, rect, seedling, stroke } from './shapes'
import { at, C, svg } from './svg'

export const width = 640
export const height = 480

const hill = (d: string, colour: string) => path(`${d}V${height}H0Z`, colour)

/** The land every illustration stands on: sky, sun, three hills. */
export const land = (sun = { x: 486, y: 118 }) =>
  `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#dff3ea"/><stop offset="1" stop-color="#f7fbf5"/></linearGradient></defs>` +
  `<rect width="${width}" height="${height}" fill="url(#sky)"/>` +
  dot(sun.x, sun.y, 46, C.sun) +
  hill('M0 300C115 222 213 240 320 285S540 340 640 250', '#a9dcc0') +
  hill('M0 358C130 300 245 324 360 354S560 378 640 324', '#5fbd8e') +
  hill('M0 416C148 374 312 400 640 382', C.brand)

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

/** A person's figure: feet at (0,0), about 190 high; the arms are the picture's own. */
export const grower = (arms: string, behind = '') =>
  behind +
  rect(-21, -78, 18, 70, 7, '#2f4f6b') +
  rect(3, -78, 18, 70, 7, '#3a6183') +
  path('M-24 0C-24-9-16-13-3-13V0ZM3 0V-13C16-13 24-9 24 0Z', '#31444a') +
  path('M-27-128C-27-142-17-148 0-148S27-142 27-128V-68C27-64 24-62 20-62H-20C-24-62-27-64-27-68Z', '#f4a63a') +
  rect(-7, -156, 14, 16, 6, '#a96a4b') +
  dot(0, -172, 20, '#bb7a58') +
  path('M-21-174C-21-198 21-198 21-174Z', '#ffffff') +
  path('M-36-174C-20-182 20-182 36-174C20-168-20-168-36-174Z', '#eadfc6') +
  stroke('M-7-165C-3-161 3-161 7-165', '#6b3d28', 2.4) +
  dot(-7, -170.5, 1.9, '#3e2218') +
  dot(7, -170.5, 1.9, '#3e2218') +
  arms

export const badge = (x: number, y: number, r: number, colour: string, mark: string) =>
  dot(x, y, r, '#ffffff') + dot(x, y, r * 0.86, colour) + at(x, y, r / 40, stroke(mark, '#ffffff', 9))

export const tick = 'M-16 1L-5 13L17-12'

export const scene = (body: string) => svg(width, height, body)
