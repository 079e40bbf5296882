/*
 * Small builders that return SVG fragments as strings, and a few larger figures made from them.
 * Fragments are joined with +, and what comes later lies on top: the basket has its handle first,
 * then the fruit, then the front that hides the fruit's lower half. Figures are drawn around a
 * fixed origin, often their foot, and moved by at. A leaf is drawn 10 long and scaled by long /
 * 10, so a length of 40 means a scale of 4. Portraits reuse one clip id, so each belongs in a
 * drawing of its own.
 */
import { at, C, emojiBody, svg } from './svg'

/** A small picture on a field of 32 by 32. */
export const draw = (body: string) => svg(32, 32, body)
/**
 * The extra attributes are pasted straight after the fill, so they must begin with a space;
 * ellipse and rect expect the same.
 */
export const path = (d: string, fill: string, extra = '') => `<path d="${d}" fill="${fill}"${extra}/>`
/**
 * Round ends reach half the width beyond the path: a line of 6 from y = 10 starts to show at y =
 * 7.
 */
export const stroke = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
export const dot = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`
/**
 * The places share one radius and colour; an empty list gives an empty string.
 */
export const dots = (places: [number, number][], r: number, fill: string) =>
  places.map(([x, y]) => dot(x, y, r, fill)).join('')

/** A pointed leaf from (0,0) to the right, `long` by about half of it. */
export const leaf = (x: number, y: number, long: number, turn: number, light = '#86d72f', dark = '#44911b') =>
  at(
    x,
    y,
    long / 10,
    path('M0 0C1.500-3.600 6-4 10 0C6 4 1.500 3.600 0 0Z', light) +
      path('M0 0C1.500 3.600 6 4 10 0Z', dark) +
      stroke('M0 0H8', '#00613c', 0.35),
    turn,
  )

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, extra = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${extra}/>`

/**
 * The radius is given as rx alone, and SVG then takes the same value for ry, so corners are evenly
 * round. Zero gives square ones.
 */
export const rect = (x: number, y: number, width: number, height: number, radius: number, fill: string, extra = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"${extra}/>`

const steel = '#31444a'

/** The field device: its foot stands at (0,0), its antenna ends at (22,-166). */
export const device = (lamp: string = C.brand) =>
  rect(-5, -100, 10, 102, 4, steel) +
  stroke('M-10-124V-138', steel, 6) +
  path('M-40-160H8L18-138H-30Z', '#2f6fa8', ` stroke="${steel}" stroke-width="4" stroke-linejoin="round"`) +
  stroke('M-24-158L-14-140M-8-158L2-140M-33-149H11', '#8fc0ea', 1.6) +
  stroke('M22-122V-158', steel, 4) +
  dot(22, -162, 4.5, steel) +
  rect(-32, -126, 64, 38, 9, '#f7f9fb', ` stroke="${steel}" stroke-width="4"`) +
  dot(-16, -107, 6.5, lamp) +
  stroke('M-1-112H19M-1-103H11', '#b7c2c9', 3.4)

/** A young plant with its foot at (0,0), about 100 high. */
export const seedling = (scale = 1) =>
  at(
    0,
    0,
    scale,
    stroke('M0 0C2-30-2-60 0-84', C.brandInk, 5) +
      path('M0-40C-30-40-46-58-50-84C-20-84-1-70 0-40Z', C.good) +
      path('M0-40C-12-58-30-74-50-84C-20-84-1-70 0-40Z', '#5ccb78') +
      path('M0-62C28-62 44-82 47-110C17-108 0-92 0-62Z', '#2fa550') +
      path('M0-62C12-82 28-98 47-110C44-82 28-62 0-62Z', C.good),
  )

/** A basket of picked fruit on a field of 32 by 32. */
export const basket =
  stroke('M5 16C5 3 27 3 27 16', '#b97028', 2.2) +
  [
    [8, 14],
    [14, 12.5],
    [20, 12.5],
    [25, 14.5],
    [11, 16],
    [17, 15.5],
    [22, 16],
  ]
    .map(([x, y], n) => dot(x!, y!, 3.7, n % 2 ? '#e34646' : '#c7262f') + dot(x! - 1.2, y! - 1.3, 0.9, '#ffb3b0'))
    .join('') +
  path(
    'M2.500 16.500H29.500L26.500 29C26.300 29.800 25.600 30.300 24.800 30.300H7.200C6.400 30.300 5.700 29.800 5.500 29Z',
    '#e0a458',
  ) +
  stroke(
    'M4.500 21H27.500M5.500 25.500H26.500M11 17.500L12.500 29.500M21 17.500L19.500 29.500M16 17.500V29.500',
    '#b97028',
    1.3,
  ) +
  rect(1.5, 15, 29, 3.4, 1.7, '#c98840')

/** A person of the emoji set on a round ground. */
export const portrait = (name: string, ground: string) =>
  draw(
    `<defs><clipPath id="r"><circle cx="16" cy="16" r="16"/></clipPath></defs><g clip-path="url(#r)">${dot(16, 16, 16, ground)}${at(1.4, 3.7, 0.95, emojiBody(name))}</g>`,
  )
