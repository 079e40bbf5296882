/*
 * Builds line icons, battery levels, signal bars, direction arrows and faces as SVG text, keyed by
 * picture address. Small builders turn a number, a colour or a path into a finished picture, and
 * the table at the end calls them while the module loads, so they must stand above it. The shapes
 * drawn here sit in a 24 by 24 box, save for the frames, the needle and the pointer.
 */
import { C, line, lineBody, solid, strokes, svg, type Pictures } from '../svg'

const own = (body: string) => svg(24, 24, strokes(C.brandInk, body))
const sensor = (name: string) => line(name, C.brandInk)

/**
 * Bare paths without a colour: `own` gives them their stroke. Two pictures shift the leaf down to
 * make room beside their other strokes, by 3.5 for address 4 and by 2 for address 10.
 */
const leaf =
  '<path d="M4 20c.4-3.600 2-6.500 5.500-8.200"/><path d="M7 17.500c6 0 10-3 10.500-10.500v-2h-3.500c-8 0-10.500 3.600-10.500 8c0 1 .2 2.800 1.800 4.500z"/>'
const ground = '<path d="M3 15.500h4M17 15.500h4M5 20h3M11 21h2.500M17 20h2"/>'

/**
 * Expects a charge from 0 to 100. The bar starts at 4.5 and is 13 wide when full, so a higher
 * level would draw it past its place in the case.
 */
const battery = (level: number) => {
  // Each limit belongs to the lower band: 10 is still bad and 25 still watch, while 50 is good.
  const colour = level <= 10 ? C.bad : level <= 25 ? C.watch : C.good
  // Zero draws no bar at all. Otherwise the width is 13 * level / 100, but at least 2.4, twice the
  // corner radius, so that the bar keeps its round ends: level 10 would give 1.3 and is drawn 2.4
  // wide, 25 gives 3.25 and 100 gives 13.
  const fill = level
    ? `<rect x="4.500" y="7.500" width="${Math.max(2.4, (13 * level) / 100)}" height="9" rx="1.200" fill="${colour}"/>`
    : ''
  // Only level 0 gets this exclamation mark, in the place the bar leaves free; the line of length
  // .01 is its dot.
  const empty = level ? '' : strokes(C.bad, '<path d="M11 9v3.500M11 15.300v.01"/>', 2.2)
  // Uses the same limit of 10 as the bar's colour, so case and bar turn red together.
  const edge = level <= 10 ? '#b52a2a' : '#31444a'
  return svg(
    24,
    24,
    `<rect x="2" y="5" width="18" height="14" rx="3.500" fill="#fff" stroke="${edge}" stroke-width="2"/><path d="M22.500 10v4" stroke="${edge}" stroke-width="2.400" stroke-linecap="round"/>${fill}${empty}`,
  )
}

/**
 * Colours the first `bars` of five bars and greys the rest: with 3, bars 0, 1 and 2 take the
 * colour. With 0 none does, so the colour passed in has no effect, and a red cross fills the
 * corner above the short bars.
 */
const signal = (bars: number, colour: string) =>
  svg(
    24,
    24,
    [0, 1, 2, 3, 4]
      .map((n) => {
        // Heights run 5, 8.5, 12, 15.5 and 19. SVG counts y downward, so taking the height from 21
        // stands all five on one line.
        const height = 5 + n * 3.5
        return `<rect x="${2 + n * 4.2}" y="${21 - height}" width="3.200" height="${height}" rx="1.200" fill="${n < bars ? colour : '#cfd5da'}"/>`
      })
      .join('') + (bars ? '' : strokes('#b52a2a', '<path d="M3 3l6 6M9 3l-6 6"/>', 2.2)),
  )

/**
 * The arrow is drawn pointing up and turned clockwise about the centre (12, 12), so 0 is up and 90
 * is right. The table derives the angle from a name's place in its list, 45 degrees a step: ES has
 * n = 3 and gets 135. Reordering that list would turn the arrows wrongly.
 */
const direction = (degrees: number) =>
  svg(
    24,
    24,
    `<circle cx="12" cy="12" r="11" fill="${C.brandSoft}"/><path d="M12 3.800l5 14.200l-5-3.200l-5 3.200z" fill="${C.brandInk}" stroke="${C.brandInk}" stroke-width="1" stroke-linejoin="round" transform="rotate(${degrees} 12 12)"/>`,
  )

/**
 * Gives up its aspect ratio so that it fills a box of any shape, while the non-scaling stroke
 * keeps the edge equally thin on all sides. The inset of 1 leaves room for half the edge's width.
 */
const frame = (edge: string, fill: string) =>
  svg(
    320,
    160,
    `<rect x="1" y="1" width="318" height="158" rx="14" fill="${fill}" stroke="${edge}" stroke-width="1.500" vector-effect="non-scaling-stroke"/>`,
    ' preserveAspectRatio="none"',
  )

/**
 * The eyes are fixed and the mouth alone tells the faces apart; the normal face passes a flat
 * line.
 */
const condition = (colour: string, mouth: string) =>
  svg(
    24,
    24,
    `<circle cx="12" cy="12" r="11" fill="${colour}"/>${strokes(C.white, `<path d="M8.300 9.200v.6M15.700 9.200v.6"/><path d="${mouth}"/>`, 2.2)}`,
  )
/**
 * As y grows downward, a mouth that goes from 14 to 17 and back is a smile. `poor` is the reverse,
 * from 17 up to 14.
 */
const well = condition('#23843f', 'M7.500 14c1.200 2 2.700 3 4.500 3s3.300-1 4.500-3')
const poor = condition('#c93333', 'M7.500 17c1.200-2 2.700-3 4.500-3s3.300 1 4.500 3')

/** What sensors measure, and how well they are heard. */
export const sensors: Pictures = {
  '/dashboardIcons/temp.svg': sensor('temperature'),
  '/dashboardIcons/4.svg': own(
    `<g transform="translate(0 3.500)">${leaf}</g><path d="M18 12v-8M15.500 6.200l2.500-2.500l2.500 2.500M5 6.500v-4M3.200 4l1.800-1.800l1.800 1.800"/>`,
  ),
  '/dashboardIcons/5.svg': own(
    `<path d="M12 3c3 3.600 4.500 6 4.500 8.300a4.500 4.500 0 0 1-9 0c0-2.300 1.500-4.700 4.500-8.300z"/>${ground}`,
  ),
  '/dashboardIcons/6.svg': sensor('gauge'),
  '/dashboardIcons/7.svg': own(
    `${leaf}<path d="M18.500 14.500c1.600 2 2.300 3.200 2.300 4.300a2.300 2.300 0 0 1-4.600 0c0-1.100.7-2.300 2.300-4.300z"/>`,
  ),
  '/dashboardIcons/9.svg': sensor('droplet-half-2'),
  '/dashboardIcons/10.svg': own(
    `<g transform="translate(0 2)">${leaf}</g><path d="M20.500 9.500c-1 1.300-1 2.200 0 3.500s1 2.200 0 3.500M17 14.500c-.8 1-.8 1.800 0 2.800s.8 1.800 0 2.800"/>`,
  ),
  '/dashboardIcons/11.svg': sensor('cloud-rain'),
  '/dashboardIcons/12.svg': own(
    `<path d="M10 12.700a3.500 3.500 0 1 0 4 0v-7.700a2 2 0 0 0-4 0zM12 9v6"/><path d="M3 12h3.500M17.500 12h3.500M4 17h2M18 17h2M5 21h2M17 21h2"/>`,
  ),
  '/dashboardIcons/13.svg': sensor('wind'),
  '/dashboardIcons/14.svg': sensor('compass'),
  '/dashboardIcons/17.svg': sensor('spray'),
  '/dashboardIcons/18.svg': sensor('sun'),
  '/dashboardIcons/19.svg': sensor('cloud'),
  '/dashboardIcons/21.svg': sensor('solar-panel'),
  '/dashboardIcons/22.svg': sensor('snowflake'),
  '/dashboardIcons/good-condition.svg': well,
  '/dashboardIcons/bad-condition.svg': poor,
  '/good-condition.svg': well,
  '/bad-condition.svg': poor,
  '/normal-condition.svg': condition('#a86500', 'M8 15.500h8'),

  '/plot-dashboard-v3/23.svg': own(
    `<path d="M12 3c3 3.600 4.500 6 4.500 8.300a4.500 4.500 0 0 1-9 0c0-2.300 1.500-4.700 4.500-8.300z"/>${ground}`,
  ),
  '/plot-dashboard-v3/24.svg': svg(24, 24, strokes('#1f6fb5', lineBody('cloud-rain'))),
  '/plot-dashboard-v3/25.svg': frame('#8fd0b3', '#f0faf5'),
  '/plot-dashboard-v3/26.svg': frame('#cfd5da', '#f5f7f8'),
  '/plot-dashboard-v3/27.svg': solid('alert-triangle', '#d97f00'),
  '/plot-dashboard-v3/28.svg': svg(
    24,
    24,
    `<circle cx="12" cy="12" r="11" fill="${C.sun}"/><path d="M12 4.500c.9 4.600 2.900 6.600 7.500 7.500c-4.600.9-6.600 2.900-7.500 7.500c-.9-4.600-2.900-6.600-7.500-7.500c4.600-.9 6.600-2.900 7.500-7.500z" fill="#7a4b00"/>`,
  ),
  '/plot-dashboard-v3/wind-sensor-needle.svg': svg(
    40,
    40,
    `<path d="M20 1l8 19h-16z" fill="${C.bad}"/><path d="M20 39l8-19h-16z" fill="#aeb7be"/><circle cx="20" cy="20" r="3.600" fill="#fff" stroke="${C.ink}" stroke-width="1.600"/>`,
  ),
  // turned by the dial about the point (22, 4)
  '/pointer-west.svg': svg(
    26,
    8,
    `<path d="M0 4l21.200-3.600a3.700 3.700 0 1 1 0 7.200z" fill="${C.ink}"/><circle cx="22" cy="4" r="1.300" fill="#fff"/>`,
  ),

  '/newDashboardV3/trendsHeader.svg': sensor('chart-line'),
  '/newDashboardV3/new-delta-t/my-sensors-icon.svg': sensor('access-point'),
  '/newDashboardV3/new-delta-t/spraying-icon.svg': sensor('bug'),

  ...Object.fromEntries([0, 10, 25, 50, 75, 100].map((level) => [`/battery/${level}.svg`, battery(level)])),
  '/no-rssi.svg': signal(0, C.bad),
  '/marginal-signal.svg': signal(1, C.bad),
  '/bad-signal.svg': signal(2, C.watch),
  '/good-signal.svg': signal(3, '#2b9a49'),
  '/very-good-signal.svg': signal(4, '#2b9a49'),
  '/excellent-signal.svg': signal(5, '#2b9a49'),
  ...Object.fromEntries(
    ['N', 'NE', 'E', 'ES', 'S', 'WS', 'W', 'NW'].map((name, n) => [`/dirIcon/${name}.svg`, direction(n * 45)]),
  ),
}
