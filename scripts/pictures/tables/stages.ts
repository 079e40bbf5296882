/*
 * Draws the growth stages of a plant as separate pictures and numbers them by their place in the
 * list. Each picture is a string of shapes joined from back to front, on a grid roughly 32 units
 * wide, and handed to `draw`. Mound, stem, twig, bud, petal and fruit cluster are shared pieces,
 * so a change to one shows in several stages or, for those used once, in a single one.
 */
import { basket, dot, dots, draw, ellipse, leaf, path, rect, stroke } from '../shapes'
import { at, type Pictures } from '../svg'

/**
 * A mound from x = 3 to 29 whose top lies at 25.5. Stages that stand in the ground put it first,
 * so that stems and trunks are painted over it and seem to rise out of it.
 */
const soil = path('M3 30.500C5 26.500 10 25.500 16 25.500S27 26.500 29 30.500Z', '#8a5a44')
/**
 * `top` is a height on the page, not a length: a smaller number gives a taller stem. The foot is
 * fixed at 27, a little below the mound's top of 25.5, so no gap shows between them. The
 * seedling's 15 gives a stem of 12 units, and the 6 of the leafy stage gives 21.
 */
const stem = (top: number, colour = '#44911b') => stroke(`M16 27V${top}`, colour, 2)
/**
 * The same brown as the mound. The rims around the pruned plant's cuts repeat it as plain text
 * inside an attribute, so a new brown has to be set there as well.
 */
const wood = '#8a5a44'

/**
 * The petal's base is the origin and its tip lies 10 units above, so (x, y) is the point where it
 * is attached and `turn` swings it around that point, clockwise in degrees. With 0 it stands
 * upright; the 130 and 230 of the falling petals make two hang down to the right and left. Size
 * 0.95 makes it 9.5 long.
 */
const petal = (x: number, y: number, size: number, turn: number, colour: string) =>
  at(x, y, size, path('M0 0C-5-3-4.500-9.500 0-10C4.500-9.500 5-3 0 0Z', colour), turn)
/**
 * Petals come first, because the yellow centre has to cover the point where their bases meet. Five
 * turns 72 degrees apart close the circle. All measures grow with `size`: at 1.35 the centre has a
 * radius of 4.05, and the two upper brown dots sit 1.62 to either side. An empty list of turns
 * would leave the centre alone.
 */
const blossom = (x: number, y: number, size: number, turns: number[], colour = '#f58fb0') =>
  turns.map((turn) => petal(x, y, size, turn, colour)).join('') +
  dot(x, y, 3 * size, '#ffd36b') +
  dots(
    [
      [x - 1.2 * size, y - size],
      [x + 1.2 * size, y - size],
      [x, y + 1.2 * size],
    ],
    0.6 * size,
    '#b97028',
  )

/**
 * Ten places in rows of four, three, two and one, which give the cluster its taper. The order
 * counts twice: later fruits overlap earlier ones, and the index picks the colour. The stage of
 * changing colour lists exactly ten colours, so an eleventh place would find none there.
 * Neighbours in a row are about 5.5 apart, less than the 7 units a fruit of radius 3.5 is wide,
 * and so they touch and overlap.
 */
const bunch: [number, number][] = [
  [8.5, 11.5],
  [14, 10.5],
  [19.5, 10.5],
  [24.5, 12],
  [11, 16.5],
  [16.5, 16],
  [22, 16.8],
  [13.5, 21.8],
  [19, 21.8],
  [16.2, 27],
]
/**
 * The stalks are drawn first and disappear behind the fruits. Each fruit is followed at once by
 * its own highlight, so the next fruit can cover both, as it would in a real cluster. The
 * highlight sits up and to the left in proportion to `size`: for a fruit at (8.5, 11.5) with size
 * 3.5 it lies at (7.45, 10.275). `colour` gets the index and not the position, which lets one
 * stage alternate two greens and another read from a list.
 */
const fruits = (colour: (n: number) => string, size: number) =>
  stroke('M16 2V12M16 5C13 6 10.500 8 9 11M16 5C19 6 22 8 24 11', '#6d8a3c', 1.5) +
  bunch
    .map(([x, y], n) => dot(x, y, size, colour(n)) + dot(x - size * 0.3, y - size * 0.35, size * 0.28, '#ffffff99'))
    .join('')

/**
 * The wood begins at y = 21 and `body` is painted over it, so whatever is passed in should reach a
 * little below 21 to hide the cut top. The closed bud does so, ending near 22.4.
 */
const twig = (body: string) => rect(13, 21, 6, 11, 1.5, wood) + stroke('M13.500 25.500H18.500', '#6d4534', 1) + body
/**
 * The first path is the whole bud in `fill`, the second a shaded right side. Both begin with the
 * same curve from the tip at (16, 3) to (21, 20.500); if one is changed without the other, the
 * shade spills over the edge or leaves a light rim.
 */
const bud = (fill: string, dark: string) =>
  path('M16 3C22.500 8 24 15 21 20.500C19.500 23 12.500 23 11 20.500C8 15 9.500 8 16 3Z', fill) +
  path('M16 3C22.500 8 24 15 21 20.500C20.300 21.700 18.300 22.300 16 22.300C19 16 18.500 9 16 3Z', dark)

/** One plant through its year, in the order of the picture numbers. */
export const stages: string[] = [
  // seedling
  draw(
    soil +
      stem(15) +
      path('M16 17C9 17.500 4 14 3.500 8C10 7 15.500 10.500 16 17Z', '#86d72f') +
      path('M16 17C23 17.500 28 14 28.500 8C22 7 16.500 10.500 16 17Z', '#5fb52c'),
  ),
  // early vegetative
  draw(
    soil +
      stem(8) +
      leaf(16, 22, 11, -165) +
      leaf(16, 22, 11, -15) +
      leaf(16, 15, 10, -145) +
      leaf(16, 15, 10, -35) +
      leaf(16, 10, 8, -90),
  ),
  // full of leaves
  draw(
    soil +
      stem(6) +
      [
        [24, 13, -178],
        [24, 13, -2],
        [20, 14, -158],
        [20, 14, -22],
        [16, 13, -140],
        [16, 13, -40],
        [11.5, 10, -125],
        [11.5, 10, -55],
        [10, 9, -90],
      ]
        .map(([y, size, turn]) => leaf(16, y!, size!, turn!))
        .join(''),
  ),
  // a single leaf unfolds
  draw(
    stroke('M3 30L12 21', wood, 3.4) +
      dot(6.5, 26, 2.3, '#6d4534') +
      path('M11 22C5 11 14 2 29.500 2.500C30.500 17 22 27.500 11 22Z', '#86d72f') +
      path('M11 22C22 27.500 30.500 17 29.500 2.500Z', '#44911b') +
      stroke(
        'M11 22L26 6M16 16.500L15.500 9M20.500 12L20 6.500M16 16.500L22.500 17.500M20.500 12L26 12',
        '#d3f09a',
        1.1,
      ),
  ),
  // closed flower heads
  draw(
    stroke('M16 31V5M16 22L8 15M16 22L24 15M16 15L10.500 8M16 15L21.500 8', '#44911b', 1.8) +
      leaf(16, 28, 11, -160) +
      leaf(16, 28, 11, -20) +
      [
        [16, 5],
        [10, 7.5],
        [22, 7.5],
        [7, 13.5],
        [25, 13.5],
        [12, 13],
        [20, 13],
        [16, 11],
      ]
        .map(
          ([x, y]) =>
            ellipse(x!, y!, 2.5, 3.3, '#d9e86a') +
            path(`M${x! - 2.4} ${y! + 0.6}A2.500 3.300 0 0 0 ${x! + 2.4} ${y! + 0.6}Z`, '#74a82f'),
        )
        .join(''),
  ),
  // in flower
  draw(leaf(16, 25, 14, 160) + leaf(16, 25, 14, 20) + blossom(16, 14.5, 1.35, [0, 72, 144, 216, 288])),
  // fruit set
  draw(
    stroke('M16 1.500V10M16 5C11 6 8 9 8 13M16 5C21 6 24 9 24 13', '#6d8a3c', 1.7) +
      leaf(16, 6, 9, -12) +
      [
        [8, 16],
        [24, 16],
        [16, 20],
      ]
        .map(
          ([x, y]) =>
            dot(x!, y!, 4, '#8fce52') +
            dot(x! - 1.3, y! - 1.3, 1, '#dff5bf') +
            [-35, 0, 35]
              .map((turn) =>
                at(x!, y! + 3.2, 1, path('M0 0C-1.800 2-1.500 5 0 6C1.500 5 1.800 2 0 0Z', '#d9a3a0'), turn),
              )
              .join(''),
        )
        .join(''),
  ),
  // green fruits
  draw(leaf(16, 5, 11, -15) + fruits((n) => (n % 2 ? '#74bd2f' : '#5fae2e'), 3.5)),
  // changing colour
  draw(
    leaf(16, 5, 11, -15) +
      fruits(
        (n) =>
          [
            '#8fce52',
            '#b04a8c',
            '#8fce52',
            '#7a2f78',
            '#7a2f78',
            '#d77aa0',
            '#8fce52',
            '#7a2f78',
            '#b04a8c',
            '#7a2f78',
          ][n]!,
        3.5,
      ),
  ),
  // harvest
  draw(basket),
  // pruned, at rest
  draw(
    soil +
      stroke('M16 28V15', wood, 5) +
      stroke('M16 17L7 11V6M16 17L25 11V6M16 16V8', wood, 3.4) +
      [
        [7, 5],
        [25, 5],
        [16, 7],
      ]
        .map(([x, y]) => ellipse(x!, y!, 2.3, 1.3, '#f3dfc4', ' stroke="#8a5a44" stroke-width=".7"'))
        .join('') +
      stroke('M12.500 27L11 22M16 22.500H18', '#6d4534', 1),
  ),
  // swelling bud
  draw(
    twig(
      bud('#b06a45', '#8e4f30') +
        stroke(
          'M12 17C14 19 18 19 20 17M11.300 12.500C14 15 18 15 20.700 12.500M13 8.500C14.500 10 17.500 10 19 8.500',
          '#d99a72',
          1.1,
        ),
    ),
  ),
  // green breaks out of the bud
  draw(
    twig(
      leaf(16, 19, 16, -90, '#a5dc58', '#74bd2f') +
        leaf(15, 19, 14, -135, '#86d72f', '#44911b') +
        leaf(17, 19, 14, -45, '#44911b', '#86d72f') +
        path(
          'M10.500 13.500C9 18 11 22.500 16 22.500S23 18 21.500 13.500C20 17 18 18.500 16 18.500S12 17 10.500 13.500Z',
          '#b06a45',
        ),
    ),
  ),
  // nuts form
  draw(
    stroke('M16 1.500V14M16 6L8 11M16 6L24 11', '#6d8a3c', 1.7) +
      leaf(16, 4, 10, -170) +
      leaf(16, 4, 10, -10) +
      [
        [8.5, 17, 12],
        [23.5, 17, -12],
        [16, 23, 0],
      ]
        .map(([x, y, turn]) =>
          at(
            x!,
            y!,
            1,
            path('M0 8C-5.500 5-6 0-5.500-3H5.500C6 0 5.500 5 0 8Z', '#c98840') +
              path('M0 8C5.500 5 6 0 5.500-3H1.500C2.500 1 2 5 0 8Z', '#a86a2a') +
              path('M-6.300-2C-6.500-6-3-8 0-8S6.500-6 6.300-2C4-0.500-4-0.500-6.300-2Z', '#74a82f') +
              stroke('M-3.500-4.500H3.500', '#b8dc7a', 1),
            turn,
          ),
        )
        .join(''),
  ),
  // silver tip
  draw(
    twig(
      bud('#e4eaee', '#b9c5cd') +
        stroke('M14 7.500L13 12M17.500 8.500L18 13M15.800 11V15', '#ffffff', 1.2) +
        path(
          'M9.700 13C9 18 10.500 22.500 16 22.500S23 18 22.300 13C20.500 15.500 18.500 17.500 16 17.500S11.500 15.500 9.700 13Z',
          '#8e4f30',
        ) +
        stroke('M5 4V9M2.500 6.500H7.500M27 8V12M25 10H29', '#9fb0ba', 1.3),
    ),
  ),
  // pink buds
  draw(
    stroke('M16 31V19M16 23L8 17M16 23L24 17', '#5f8f2f', 2) +
      leaf(16, 28, 12, -175) +
      leaf(16, 28, 12, -5) +
      [
        [7.5, 12, -22],
        [24.5, 12, 22],
        [16, 10.5, 0],
      ]
        .map(([x, y, turn]) =>
          at(
            x!,
            y!,
            1,
            path('M0-9C5.500-6 6 2 3.500 6H-3.500C-6 2-5.500-6 0-9Z', '#f06a9b') +
              path('M0-9C5.500-6 6 2 3.500 6H0C2.500 1 2.500-5 0-9Z', '#d34a80') +
              path(
                'M-4.800 2L-2.500 4.500L0 1.500L2.500 4.500L4.800 2C5.500 6.500 3 8.500 0 8.500S-5.500 6.500-4.800 2Z',
                '#5f8f2f',
              ),
            turn,
          ),
        )
        .join(''),
  ),
  // petals fall
  draw(
    stroke('M16 12V3', '#5f8f2f', 2) +
      leaf(16, 6, 11, -8) +
      leaf(16, 6, 11, -172) +
      dot(16, 13, 4.6, '#8fce52') +
      [130, 230].map((turn) => petal(16, 14, 0.95, turn, '#f9b8cc')).join('') +
      stroke('M14.500 16.500L13.500 19.500M16 17V20.500M17.500 16.500L18.500 19.500', '#b97028', 1) +
      [
        [3, 24, 60],
        [15, 30.5, -30],
        [26, 27.5, 20],
        [24, 19, 75],
      ]
        .map(([x, y, turn]) => petal(x!, y!, 0.62, turn!, '#f58fb0'))
        .join(''),
  ),
  // new shoots from the old foot
  draw(
    soil +
      path('M11.500 28L12.500 15.500H19.500L20.500 28Z', wood) +
      ellipse(16, 15.5, 3.6, 1.7, '#f3dfc4', ' stroke="#6d4534" stroke-width=".8"') +
      stroke('M14 21V26M18 19.500V24', '#6d4534', 1) +
      stroke('M8.500 28C8 22 7 17 5.500 13M23.500 28C24 22 25 17 26.500 13', '#5fae2e', 1.9) +
      leaf(6.5, 16, 8, -150) +
      leaf(6.5, 17, 8, -30) +
      leaf(5.5, 13.5, 9, -95) +
      leaf(25.5, 17, 8, -150) +
      leaf(25.5, 16, 8, -30) +
      leaf(26.5, 13.5, 9, -85),
  ),
]

/**
 * The number is the index plus one: the seedling at index 0 becomes picture 1 and the harvest at
 * index 9 becomes picture 10. A stage put in anywhere but at the end would therefore renumber
 * those after it, and their addresses would show other pictures.
 */
export const stagePictures: Pictures = Object.fromEntries(
  stages.map((picture, n) => [`/cropstages/crop-stage-img-${n + 1}.png`, picture]),
)
