import { at, C, svg } from './svg'

/** A small picture on a field of 32 by 32. */
export const draw = (body: string) => svg(32, 32, body)
export const path = (d: string, fill: string, extra = '') => `<path d="${d}" fill="${fill}"${extra}/>`
export const stroke = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
export const dot = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`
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

export const rect = (x: number, y: number, width: number, height: number, radius: number, fill: string, extra = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"${extra}/>`

const steel = '#31444a'

/** The field device: its foot stands at (0,0), its antenna ends at (12,-150). */
export const device = (lamp: string = C.brand) =>
  rect(-5, -104, 10, 106, 4, steel) +
  at(
    0,
    -118,
    1,
    `<path d="M-8 8L-34-8L-26-20L2-4Z" fill="#2f6fa8" stroke="${steel}" stroke-width="3" stroke-linejoin="round"/>` +
      stroke('M-21-0.500L-12-12.500', '#8fc0ea', 1.8),
  ) +
  rect(-27, -120, 54, 32, 8, '#f7f9fb', ` stroke="${steel}" stroke-width="4"`) +
  dot(-13, -104, 5, lamp) +
  stroke('M0-104H14M0-99H9', '#b7c2c9', 2.5) +
  stroke('M12-122V-142', steel, 4) +
  dot(12, -144, 4, steel)

/** A young plant with its foot at (0,0), about 90 high. */
export const seedling = (scale = 1) =>
  at(
    0,
    0,
    scale,
    stroke('M0 0V-88', C.brandInk, 5) +
      path('M0-46C-28-46-40-64-42-86C-16-86 0-72 0-46Z', C.good) +
      path('M0-66C26-66 40-84 42-108C16-106 0-92 0-66Z', C.good),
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
