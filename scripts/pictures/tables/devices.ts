/*
 * Draws the field units, two finance pictures and a few icons from shared parts such as a box,
 * pole, panel, drop and coin. Parts are layered in the order they are joined, so soil comes before
 * the poles that stand in it, and a box comes after its pole to hide the upper end or middle. The
 * finance pictures have the same two coins and differ in the colour and direction of the arrow.
 * Leaves turned by -150 and -30 degrees point up to the left and right as a mirrored pair.
 */
import { dot, leaf, path, portrait, rect, stroke } from '../shapes'
import { at, C, emoji, strokes, svg, type Pictures } from '../svg'

const steel = '#31444a'
/**
 * Its surface lies at 51 in the middle and 57 at the edges, so a pole ending at 56 looks planted
 * in it.
 */
const soil = path('M1 57C10 52 22 51 32 51S54 52 63 57V64H1Z', '#a87456')
/**
 * Takes the upper left corner. The lamp and the two lines follow the size: a width of 25 gives
 * lines of 10 and 7. A width of 18 or less would leave nothing of the lower line.
 */
const housing = (x: number, y: number, width = 22, height = 15) =>
  rect(x, y, width, height, 3.5, '#f7f9fb', ` stroke="${steel}" stroke-width="2.200"`) +
  dot(x + 5, y + height / 2, 2, C.brand) +
  stroke(`M${x + 10} ${y + height / 2 - 2}h${width - 15}M${x + 10} ${y + height / 2 + 2}h${width - 18}`, '#b7c2c9', 1.3)
/**
 * Takes the middle of the pole, 3.6 wide, and the height of its top; the foot stays at 56. A top
 * of 8 gives a pole 48 high.
 */
const pole = (x: number, top: number) => rect(x - 1.8, top, 3.6, 56 - top, 1.5, steel)
/**
 * A slanted sheet 20 wide and 8 high, with (x,y) as the corner of its surrounding box; the
 * outline's upper left point is 5 further right.
 */
const panel = (x: number, y: number) =>
  path(
    `M${x} ${y + 8}L${x + 5} ${y}H${x + 20}L${x + 17} ${y + 8}Z`,
    '#2f6fa8',
    ` stroke="${steel}" stroke-width="1.600" stroke-linejoin="round"`,
  ) + stroke(`M${x + 4} ${y + 4}H${x + 17}M${x + 11} ${y + 0.8}L${x + 9} ${y + 7.5}`, '#8fc0ea', 0.9)
/**
 * Placed by a point inside it, with the tip at -6 and the round end at 8. The light stroke scales
 * along with the drop.
 */
const drop = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    size,
    path('M0-6C3.500-2 5 0.500 5 3A5 5 0 0 1-5 3C-5 0.500-3.500-2 0-6Z', C.cold) +
      stroke('M-2.500 3.200A2.600 2.600 0 0 0-0.500 5.500', '#d3eafc', 1.1),
  )
const field = (body: string) => svg(64, 64, body)

/**
 * The sign is drawn for a radius of 13 and scaled by r / 13, so at 17 it grows by about 1.31. The
 * inner disc covers 84% of the radius and leaves a darker rim.
 */
const coin = (x: number, y: number, r = 13) =>
  dot(x, y, r, '#d99a1e') +
  dot(x, y, r * 0.84, C.sun) +
  at(x, y, r / 13, stroke('M-4.500-6H4.500M-4.500-2H4.500M-4.500-6H-1C4.500-6 4.500 2 -1 2H-3.500L3 8', '#8a5a00', 1.9))

/**
 * Keys are the paths under which the drawings are saved. Most of them share the field of 64 by 64,
 * so the parts' fixed heights fit together.
 */
export const devices: Pictures = {
  // mast with wind cups, solar panel and box
  '/device-icons-v2/main-unit.png': field(
    soil +
      pole(32, 8) +
      stroke('M22 10H42', steel, 2.2) +
      dot(21, 10, 3.8, C.brand) +
      dot(43, 10, 3.8, C.brand) +
      dot(32, 9, 3, steel) +
      panel(34, 18) +
      housing(20, 29, 25, 16),
  ),
  // box over a pipe with its valve, water running out
  '/device-icons-v2/irrigation-unit.png': field(
    soil +
      pole(22, 20) +
      stroke('M22 12V6', steel, 2.2) +
      dot(22, 5, 2.2, steel) +
      housing(10, 11, 25, 16) +
      rect(2, 39, 46, 8, 2, '#5d8fc0') +
      rect(46, 37, 6, 12, 2, steel) +
      rect(28, 36, 9, 14, 2, steel) +
      stroke('M32.500 36V31M27 31H38', C.bad, 3) +
      drop(55, 54, 0.9) +
      drop(60, 46, 0.6),
  ),
  // two probes at two depths
  '/device-icons-v2/soil-moisture-unit.png': field(
    path('M0 34C12 30 22 29.500 32 29.500S52 30 64 34V64H0Z', '#a87456') +
      path('M0 47C20 43 44 43 64 47V64H0Z', '#7d5138') +
      rect(30.2, 18, 3.6, 14, 1.5, steel) +
      housing(20, 5, 24, 15) +
      stroke('M28 20C26 28 20 30 20 38M36 20C38 30 44 34 44 46', steel, 2.2) +
      rect(16.5, 36, 7, 13, 3, '#f7f9fb', ` stroke="${steel}" stroke-width="2"`) +
      rect(40.5, 45, 7, 13, 3, '#f7f9fb', ` stroke="${steel}" stroke-width="2"`) +
      drop(30, 42, 0.7) +
      drop(54, 40, 0.6) +
      drop(10, 54, 0.6),
  ),
  // box behind a tray of seedlings
  '/device-icons-v2/nursery-unit.png': field(
    pole(32, 18) +
      housing(20, 7, 24, 15) +
      stroke('M38 7V2.500', steel, 2) +
      [10, 21, 32, 43, 54]
        .map((x) => stroke(`M${x} 46V37`, '#44911b', 1.8) + leaf(x, 39, 7, -150) + leaf(x, 39, 7, -30))
        .join('') +
      path('M3 45H61L57 58H7Z', steel) +
      path('M3 45H61L60 48H4Z', '#8a5a44') +
      stroke('M16 50L17 57M27 50V57M37 50V57M48 50L47 57', '#5c7078', 1.4),
  ),
  // box under the arch of a greenhouse
  '/device-icons-v2/poly-house-unit.png': field(
    path('M4 57V30C4 12 16 5 32 5S60 12 60 30V57Z', '#dff1f7', ` stroke="${steel}" stroke-width="2.600"`) +
      stroke('M18 8V57M46 8V57M4 30H60', '#a9c6d0', 1.6) +
      pole(32, 30) +
      housing(20.5, 20, 23, 15) +
      [11, 53]
        .map(
          (x) => stroke(`M${x} 57V45`, '#44911b', 2) + leaf(x, 51, 8, -150) + leaf(x, 51, 8, -30) + leaf(x, 46, 7, -90),
        )
        .join('') +
      rect(1, 55, 62, 4.5, 2, '#8a5a44'),
  ),
  '/branch-unit-icon.svg': svg(
    24,
    24,
    strokes(
      C.brandInk,
      '<rect x="7.500" y="3" width="9" height="6.500" rx="1.800"/><path d="M12 9.500V21M12 14H6.500a2 2 0 0 0-2 2v1.500M12 14h5.500a2 2 0 0 1 2 2v1.500M9 21h6"/>',
    ),
  ),

  '/v2/financeImages/finance_v2_expenses.png': field(
    coin(24, 24, 17) +
      coin(38, 38, 17) +
      dot(49, 50, 12.5, '#ffffff') +
      dot(49, 50, 10.5, C.bad) +
      stroke('M49 45V55M44.800 51L49 55.200L53.200 51', '#ffffff', 2.6),
  ),
  '/v2/financeImages/finance_v2_income.png': field(
    coin(24, 24, 17) +
      coin(38, 38, 17) +
      dot(49, 50, 12.5, '#ffffff') +
      dot(49, 50, 10.5, '#23843f') +
      stroke('M49 55V45M44.800 49L49 44.800L53.200 49', '#ffffff', 2.6),
  ),
  '/newDashboardV3/risk-dials/farmer-risk-dial.svg': emoji('farmer-medium'),
  '/v2/avatar.png': portrait('farmer-medium', C.brandSoft),
}
