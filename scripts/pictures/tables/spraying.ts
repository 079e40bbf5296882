/*
 * Draws the pictures that go with advice on spraying: bottles and round marks for yes, no and
 * maybe, a figure in three poses, weather signs and a row of plants. Shared marks, limbs and
 * plants are built as pieces of SVG text and put together in the table at the end. Paint order
 * does the layering, so what is added later lies on top.
 */
import { grower } from '../scene'
import { dot, leaf, path, rect, stroke } from '../shapes'
import { at, C, strokes, svg, type Pictures } from '../svg'

const steel = '#31444a'
const skin = '#bb7a58'
const folder = '/newDashboardV3/new-delta-t/'

const verdict = (colour: string, mark: string) =>
  svg(24, 24, dot(12, 12, 11, colour) + strokes('#ffffff', `<path d="${mark}"/>`, 2.6))
/**
 * The three marks are drawn for a 24 by 24 box around (12, 12). The bottle shifts them by (35,
 * 34), which puts that centre at (47, 46), the middle of its badge. A new mark must keep to the
 * same centre.
 */
const yes = 'M7 12.500l3.500 3.500l6.700-7.500'
const no = 'M8 8l8 8M16 8l-8 8'
/**
 * The second piece is a line of length .01, which shows as the dot of the exclamation mark only
 * with round line ends.
 */
const maybe = 'M12 6.800v6.400M12 17.200v.01'

/** A spray bottle in the verdict's colour, its mark beside it. */
const bottle = (colour: string, soft: string, mark: string, mist: boolean) =>
  svg(
    64,
    64,
    dot(32, 32, 31, soft) +
      rect(16, 29, 19, 25, 5, colour) +
      path('M20 29L22 21H30L32 29Z', colour) +
      path('M18 13H33L38 17V21H18Z', steel) +
      stroke('M33 22C33 25 35 26 37 26', steel, 2.5) +
      stroke('M21 37V47', '#ffffff', 2.5) +
      (mist
        ? [
            [44, 13],
            [44, 19],
            [44, 25],
            [50, 10.5],
            [50, 16.5],
            [50, 22.5],
            [50, 28],
            [56, 19.5],
          ]
            .map(([x, y]) => dot(x!, y!, 1.7, colour))
            .join('')
        : '') +
      dot(47, 46, 13.5, '#ffffff') +
      dot(47, 46, 11.5, colour) +
      at(35, 34, 1, strokes('#ffffff', `<path d="${mark}"/>`, 2.8)),
  )

/**
 * Measured from the figure's own origin, which `sprayer` sets at (78, 216) near the lower edge; y
 * grows downward, so heights are negative.
 */
const tank =
  rect(-46, -144, 26, 62, 9, '#2f8fc2') +
  rect(-41, -152, 14, 10, 4, steel) +
  stroke('M-34-100C-34-74 10-66 26-82', steel, 4)
const arm = (d: string) => stroke(d, '#f4a63a', 15)
/**
 * Add it after its arm, so that it covers the sleeve's end: the arm ending at 46 -92 has its hand
 * at (46, -92). The lance comes before both and so seems to be held.
 */
const hand = (x: number, y: number) => dot(x, y, 8, skin)
const sprayer = (pose: string) => svg(200, 220, at(78, 216, 1, grower(pose, tank)))
const mist = [
  [104, -112],
  [112, -98],
  [106, -84],
  [98, -70],
  [116, -122],
  [116, -82],
  [108, -58],
  [96, -96],
]
  .map(([x, y]) => dot(x!, y!, 3.6, '#6db6ee'))
  .join('')

/**
 * The foot of the stem is the origin, so growing the plant leaves it rooted at y = 100; at size
 * 1.25 the tip stands at 100 - 52 * 1.25 = 35. Side leaves come in mirrored pairs whose turns add
 * up to -180. The loader picture swaps the stem's green for grey by its exact text, so a new green
 * here must be changed there too.
 */
const plant = (x: number, size: number, green: [string, string]) =>
  at(
    x,
    100,
    size,
    stroke('M0 0V-52', '#357a14', 4) +
      [
        [-8, 30, -165],
        [-8, 30, -15],
        [-22, 28, -150],
        [-22, 28, -30],
        [-36, 24, -138],
        [-36, 24, -42],
        [-48, 20, -90],
      ]
        .map(([y, long, turn]) => leaf(0, y!, long!, turn!, ...green))
        .join(''),
  )
/**
 * Eleven plants stand 59 apart, from x = 24 to 614, the odd ones larger. The remainder takes the
 * colour pairs in turn: two pairs alternate, a single pair serves the whole row, and an empty list
 * would leave a plant without colours.
 */
const plants = (greens: [string, string][], soil: string) =>
  svg(
    640,
    110,
    path('M0 98C160 88 480 88 640 98V110H0Z', soil) +
      Array.from({ length: 11 }, (_, n) => plant(24 + n * 59, n % 2 ? 1.25 : 1.05, greens[n % greens.length]!)).join(
        '',
      ),
  )

/**
 * Each verdict has one strong colour for both its bottle and its value mark, so change the two
 * together. Mist appears for do and maybe, not for do-not.
 */
export const spraying: Pictures = {
  [folder + 'do-spray.svg']: bottle('#4f8a1a', '#eaf4d8', yes, true),
  [folder + 'do-not-spray.svg']: bottle('#c93333', '#fbdcdc', no, false),
  [folder + 'maybe-spray.svg']: bottle('#b36b00', '#ffe9b8', maybe, true),
  [folder + 'value-yes.svg']: verdict('#4f8a1a', yes),
  [folder + 'value-maybe.svg']: verdict('#b36b00', maybe),
  [folder + 'value-no.svg']: verdict('#c93333', no),
  [folder + 'delta-t.svg']: svg(
    24,
    24,
    strokes(C.brandInk, '<path d="M2.500 18.500l5-12.500l5 12.500zM13.500 6h8.500M17.750 6v12.500"/>', 2.1),
  ),
  [folder + 'rainfall.svg']: svg(
    24,
    24,
    path('M6.500 14.500A4.500 4.500 0 0 1 6.800 5.600A6 6 0 0 1 18 7.200A3.800 3.800 0 0 1 17.800 14.500Z', '#8fa9ba') +
      stroke('M8 17.500l-1 3M12.500 17.500l-1 3M17 17.500l-1 3', '#1f6fb5', 2),
  ),
  [folder + 'wind.svg']: svg(
    24,
    24,
    strokes(
      '#3f6f86',
      '<path d="M4 8.500h8.500a2.700 2.700 0 1 0-2.600-3.400M3 12.500h14.800a2.900 2.900 0 1 1-2.800 3.700M4 16.500h6.500a2.300 2.300 0 1 1-2.200 3"/>',
      2,
    ),
  ),
  [folder + 'vector-spraying.svg']: sprayer(
    mist +
      stroke('M30-86L92-100', steel, 5) +
      arm('M18-134L40-112L46-92') +
      hand(46, -92) +
      arm('M-14-134L8-104L26-88') +
      hand(27, -87),
  ),
  [folder + 'vector-not-spraying.svg']: sprayer(
    stroke('M24-74L52-8', steel, 5) +
      arm('M-14-134L4-100L22-80') +
      hand(23, -78) +
      arm('M20-134L48-138L58-166') +
      rect(50, -190, 18, 22, 7, skin) +
      stroke('M54-190V-199M59-191V-202M64-190V-199', skin, 5) +
      stroke('M50-176L44-183', skin, 5),
  ),
  [folder + 'vector-maybe-spraying.svg']: sprayer(
    stroke('M24-74L52-8', steel, 5) +
      arm('M-14-134L4-100L22-80') +
      hand(23, -78) +
      arm('M20-132L44-122L20-148') +
      hand(16, -149) +
      at(70, -196, 2.3, dot(12, 12, 11, '#ffe9b8') + strokes('#7a4b00', `<path d="${maybe}"/>`, 2.8)),
  ),
  [folder + 'plants-static.png']: plants(
    [
      ['#86d72f', '#44911b'],
      ['#74bd2f', '#357a14'],
    ],
    '#8a5a44',
  ),
  [folder + 'plants-static-loader.svg']: plants([['#dfe5e8', '#cfd7db']], '#d6dde1')
    .replaceAll('#357a14', '#c3ccd1')
    .replaceAll('#00613c', '#c3ccd1'),
}
