/*
 * Draws the logos, the emblems and the large scenes as SVG strings kept in tables by path. A scene
 * is one string of shapes joined with +, and what comes later covers what came before, so land
 * goes first where there is any and a badge goes last. Local helpers supply parts that scenes
 * share, such as crops, waves, cards and dials, while device, grower and phone come from the
 * shared modules. The constants and helpers have to stand above the tables, because the tables are
 * computed while the module loads. The planner's table reuses one of the emblems.
 */
import { badge, cloud, grower, land, phone, row, scene, tick } from '../scene'
import { basket, device, dot, path, rect, stroke } from '../shapes'
import { at, C, emojiBody, lineBody, strokes, svg, type Pictures } from '../svg'

/**
 * Dark grey of posts, frames and the padlock's shackle. It is also handed to device() in the
 * paused scene, where the resumed scene passes C.good. The irrigation scene writes the same value
 * out by itself, so a change here does not reach it.
 */
const steel = '#31444a'
/**
 * Used by hand() alone in this file.
 */
const skin = '#bb7a58'
/**
 * A sleeve as one thick line, in the coordinates of the grower it is passed to: the calls start it
 * at the shoulder, around (-20, -134) or (20, -134), and bend it at the elbow.
 */
const arm = (d: string) => stroke(d, '#f4a63a', 15)
/**
 * With a radius of 8 it is 16 wide, just over the sleeve's 15, so it covers the sleeve's end when
 * drawn after it. A thing that is held goes between the two calls: the sleeve, then the object,
 * then the hand over it.
 */
const hand = (x: number, y: number) => dot(x, y, 8, skin)

/**
 * Each triple is x, the height of the ground at the foot, and the scale. These two plants keep to
 * the left edge, which leaves the middle of the scene free for its subject.
 */
const crops = row([
  [70, 452, 0.62],
  [150, 446, 0.72],
])
/**
 * The counterpart at the right edge, kept as a separate string so that a scene can take one side
 * alone, as the publishing scene does with its sun on the left.
 */
const rightCrops = row([
  [500, 442, 0.72],
  [580, 440, 0.62],
])

/** What a device sends, leaving to the right. */
const waves = (x: number, y: number, turn = 0) =>
  at(x, y, 1, stroke('M0-16A22 22 0 0 1 0 16M14-30A42 42 0 0 1 14 30M28-44A62 62 0 0 1 28 44', C.brandInk, 6), turn)

/**
 * A gauge over the upper half of a circle around (x, y). Both the coloured bands and the needle
 * use one scale from 0 at the left end to 180 at the right, so a needle of 90 points straight up
 * into the good band, and one of 128 lands in the watch band between 118 and 146. Values outside 0
 * to 180 are not clamped and would turn the needle below the base line.
 */
const dial = (x: number, y: number, r: number, needle: number) => {
  // Turns a reading on that scale into a point on the circle, as text for a path. For x = 75, y =
  // 86 and r = 34, a reading of 45 gives "51.0 62.0".
  const point = (degrees: number) => {
    // Taking the reading from 180 makes it run from left to right, since angles are otherwise
    // measured from the right end: 0 becomes half a turn and 180 becomes zero.
    const angle = (Math.PI * (180 - degrees)) / 180
    // The sine is subtracted because y grows downwards in SVG; adding it would hang the gauge
    // below its centre. Neighbouring bands still meet after rounding, as both compute their common
    // point in the same way.
    return `${(x + r * Math.cos(angle)).toFixed(1)} ${(y - r * Math.sin(angle)).toFixed(1)}`
  }
  // The flags 0 1 ask for the shorter arc, drawn clockwise on the screen. That holds while from is
  // less than to and a band spans less than 180. The width grows with the radius: 34 * 0.36 =
  // 12.24, half of it on either side of the circle.
  const arc = (from: number, to: number, colour: string) =>
    `<path d="M${point(from)}A${r} ${r} 0 0 1 ${point(to)}" fill="none" stroke="${colour}" stroke-width="${r * 0.36}"/>`
  // Each band starts where the previous one ends, so the half circle has no gaps; moving a limit
  // means changing it in two calls. The needle is drawn pointing left, which is reading 0, and so
  // can be turned by the reading itself. Its scale of r / 30 makes it 22 * 34 / 30, about 25 long
  // for r = 34, which stops short of the band's inner edge at about 28. It comes last to lie on
  // top.
  return (
    arc(0, 45, C.cold) +
    arc(45, 72, C.watch) +
    arc(72, 118, C.good) +
    arc(118, 146, C.watch) +
    arc(146, 180, C.bad) +
    at(x, y, r / 30, path('M-22 0L0-4A4 4 0 1 1 0 4Z', C.ink), needle)
  )
}

/**
 * The shadow is the same rectangle five units lower, drawn first so that only its lower rim shows.
 * The body is added as it stands and not moved to the card's corner, so callers give it in scene
 * coordinates: the card at (262, 70) has its emoji at (284, 84). Moving a card means moving its
 * contents too.
 */
const card = (x: number, y: number, width: number, height: number, body = '') =>
  rect(x, y + 5, width, height, 18, '#00613c', ' opacity=".12"') + rect(x, y, width, height, 18, '#ffffff') + body

/**
 * The tip is at the origin, so (x, y) is the spot that is marked, and scaling leaves it in place.
 * The head's centre lies 58 units above: at scale 1.9 and y = 246 that is about y = 136.
 */
const pin = (x: number, y: number, scale = 1, colour: string = C.brandInk) =>
  at(
    x,
    y,
    scale,
    path('M0 0C-18-26-32-40-32-58A32 32 0 0 1 32-58C32-40 18-26 0 0Z', colour) + dot(0, -58, 12, '#ffffff'),
  )

/**
 * Drawn for a square of 96 by 96 units, like the rest of the mark.
 */
const leafShape = 'M24 60C12 34 30 14 76 16C78 56 54 74 24 60Z'
/**
 * The leaf and its stem are white and bring no ground with them, so the mark needs a dark surface
 * beneath it; its uses here put it on C.brandInk. The white stem vanishes where it crosses the
 * white leaf, so a second line in brand ink continues it as the vein. Both lines end at (56, 33)
 * and should be moved together.
 */
export const mark =
  path(leafShape, '#ffffff') +
  `<path d="M18 80C22 60 34 44 56 33" fill="none" stroke="#ffffff" stroke-width="7" stroke-linecap="round"/>` +
  `<path d="M25 61C31 50 40 41 56 33" fill="none" stroke="${C.brandInk}" stroke-width="5" stroke-linecap="round"/>`
/**
 * Made once and shared by several paths, so those logos cannot drift apart.
 */
const square = svg(96, 96, rect(0, 0, 96, 96, 22, C.brandInk) + mark)

/**
 * The last logo repeats the ground and the mark instead of using square, because a finished svg()
 * string has no room for more shapes. Its white disc has its centre at 74 and a radius of 22, so
 * it just touches the right and lower edges at 96 and sets the star off from the green.
 */
export const logos: Pictures = {
  '/logo.png': square,
  '/square-logo.png': square,
  '/v2/kirvo-icon.png': square,
  '/newDashboardV3/new-delta-t/kirvo-logo.svg': square,
  '/kirvo-influencer-logo.png': svg(
    96,
    96,
    rect(0, 0, 96, 96, 22, C.brandInk) +
      mark +
      dot(74, 74, 22, '#ffffff') +
      path('M74 57l5 11l12 1.300l-9 8.200l2.500 11.900l-10.500-6l-10.500 6l2.500-11.900l-9-8.200l12-1.300z', '#f2a900'),
  ),
}

/** Small pictures that are no line icons. */
export const emblems: Pictures = {
  '/kirvo-logo-with-border.png': svg(
    96,
    96,
    rect(2, 2, 92, 92, 24, '#ffffff', ` stroke="${C.brandInk}" stroke-width="3"`) +
      at(10, 10, 0.79, rect(0, 0, 96, 96, 20, C.brandInk) + mark),
  ),
  '/kirvo-x-qr-button.svg': svg(
    40,
    40,
    dot(20, 20, 20, C.brandInk) + at(8, 8, 1, strokes(C.white, lineBody('qrcode'))),
  ),
  '/relationship-manager.png': svg(
    40,
    40,
    dot(20, 20, 20, C.brandSoft) + at(8, 8, 1, strokes(C.brandInk, lineBody('headset'))),
  ),
  '/radar-forecast.png': svg(
    64,
    64,
    dot(32, 32, 30, '#0f4c81') +
      `<circle cx="32" cy="32" r="20" fill="none" stroke="#7fb8e6" stroke-width="2"/><circle cx="32" cy="32" r="10" fill="none" stroke="#7fb8e6" stroke-width="2"/>` +
      path('M32 32L32 2A30 30 0 0 1 58 17Z', '#8fd0ff', ' opacity=".55"') +
      stroke('M32 32L58 17', '#ffffff', 2.6) +
      dot(22, 24, 4, '#ffffff') +
      dot(40, 42, 3, '#ffffff') +
      dot(20, 40, 2.4, '#ffffff') +
      dot(32, 32, 3, '#ffffff'),
  ),
  '/user-default.png': svg(
    96,
    96,
    `<defs><clipPath id="r"><circle cx="48" cy="48" r="48"/></clipPath></defs><g clip-path="url(#r)">${rect(0, 0, 96, 96, 0, '#cfe9dc')}${dot(48, 38, 17, '#5d8f78')}${path('M14 100C14 72 28 62 48 62S82 72 82 100Z', '#5d8f78')}</g>`,
  ),
}

/** Away from the button that lies over the upper right corner. */
const leftSun = { x: 300, y: 120 }

/**
 * Coordinates lie on a 640 by 480 canvas. Devices and growers are placed by their foot, at about y
 * = 440 to 446, so changing their scale keeps them on the ground. Two scenes use the same field
 * path twice, first filled and later as a dashed outline above the furrows, and both copies must
 * change together. In the scene with the code, the three large squares and the loose small ones
 * are placed by hand inside the white panel from (300, 150) to (460, 310), and the green corner
 * strokes frame that panel.
 */
export const illustrations: Pictures = {
  '/v2/enter-mobile-number.png': scene(
    land(leftSun) +
      cloud(90, 130, 0.9) +
      row([
        [196, 446, 1.9],
        [84, 452, 0.8],
        [560, 442, 0.9],
      ]) +
      at(410, 444, 1.75, device()),
  ),
  '/v2/enter-otp.png': scene(
    land(leftSun) +
      crops +
      rightCrops +
      phone(
        245,
        120,
        1.05,
        rect(14, 44, 122, 10, 5, '#dfe4e8') +
          rect(14, 64, 80, 10, 5, '#dfe4e8') +
          [0, 1, 2, 3]
            .map(
              (n) =>
                rect(12 + n * 33, 104, 27, 36, 7, C.brandSoft, ` stroke="${C.brand}" stroke-width="2"`) +
                dot(25.5 + n * 33, 122, 5, C.brandInk),
            )
            .join('') +
          rect(12, 166, 126, 30, 15, C.brandInk),
      ) +
      path(
        'M392 86H552C563 86 570 93 570 104V150C570 161 563 168 552 168H430L398 192V168H392C381 168 374 161 374 150V104C374 93 381 86 392 86Z',
        '#ffffff',
        ` stroke="${C.brandInk}" stroke-width="5" stroke-linejoin="round"`,
      ) +
      [0, 1, 2, 3].map((n) => dot(412 + n * 40, 127, 10, C.brand)).join(''),
  ),
  '/v2/create-password.png': scene(
    land({ x: 520, y: 104 }) +
      crops +
      rightCrops +
      stroke('M258 232V180C258 98 382 98 382 180V232', steel, 26) +
      rect(218, 222, 204, 172, 30, C.brandInk) +
      rect(218, 222, 204, 172, 30, '#ffffff', ' opacity=".06"') +
      at(262, 250, 1.2, mark),
  ),
  '/v2/informative-screen-1.png': scene(
    land({ x: 560, y: 90 }) +
      row([
        [60, 452, 0.8],
        [130, 446, 1],
      ]) +
      at(230, 440, 1.5, device()) +
      waves(290, 262) +
      phone(
        420,
        110,
        1.1,
        rect(12, 26, 126, 78, 12, C.brandSoft) +
          dial(75, 86, 34, 90) +
          rect(12, 114, 126, 78, 12, '#f1f3f6') +
          dial(75, 174, 34, 128) +
          rect(12, 204, 126, 16, 8, '#dfe4e8') +
          rect(12, 228, 84, 16, 8, '#dfe4e8'),
      ),
  ),
  '/v2/informative-screen-2.png': scene(
    land({ x: 100, y: 96 }) +
      row([
        [480, 442, 1],
        [560, 440, 1.2],
        [610, 444, 0.7],
      ]) +
      at(
        150,
        446,
        1.35,
        grower(
          arm('M-20-134L-34-96L-6-88') +
            hand(-4, -88) +
            arm('M20-134L36-104L14-90') +
            rect(-8, -112, 20, 34, 4, steel) +
            hand(14, -90),
        ),
      ) +
      card(
        262,
        70,
        300,
        74,
        at(284, 84, 1.4, emojiBody('droplet')) +
          rect(346, 92, 180, 12, 6, '#9fb0ba') +
          rect(346, 114, 120, 12, 6, '#dfe4e8'),
      ) +
      card(
        262,
        164,
        300,
        74,
        at(284, 178, 1.4, emojiBody('sun-behind-rain-cloud')) +
          rect(346, 186, 150, 12, 6, '#9fb0ba') +
          rect(346, 208, 180, 12, 6, '#dfe4e8'),
      ) +
      card(
        262,
        258,
        300,
        74,
        at(284, 272, 1.4, emojiBody('lady-beetle')) +
          rect(346, 280, 176, 12, 6, '#9fb0ba') +
          rect(346, 302, 96, 12, 6, '#dfe4e8'),
      ),
  ),
  '/v2/informative-screen-3.png': scene(
    land({ x: 540, y: 96 }) +
      at(
        330,
        446,
        1.45,
        grower(arm('M-20-134L-48-158L-40-186') + hand(-40, -190) + arm('M22-134L46-110L34-86') + hand(34, -86)),
      ) +
      at(410, 318, 4.2, basket) +
      row([
        [80, 452, 1.1],
        [170, 446, 1.35],
        [232, 448, 0.8],
      ]) +
      card(
        60,
        84,
        190,
        130,
        stroke('M84 186L124 158L154 168L222 112', C.brand, 9) + stroke('M198 110H224V136', C.brand, 9),
      ),
  ),

  '/v2/is-device-installed.png': scene(
    land({ x: 130, y: 110 }) +
      crops +
      rightCrops +
      at(320, 440, 1.9, device()) +
      path('M262 446C272 424 368 424 378 446Z', '#8a5a44') +
      badge(450, 180, 46, C.brand, tick),
  ),
  '/v2/device-switched-on.png': scene(
    land({ x: 90, y: 90 }) +
      rect(302, 300, 36, 180, 8, steel) +
      rect(150, 130, 340, 200, 34, '#f7f9fb', ` stroke="${steel}" stroke-width="14"`) +
      stroke('M420 122V66', steel, 14) +
      dot(420, 56, 14, steel) +
      dot(238, 230, 52, C.brand) +
      `<circle cx="238" cy="230" r="66" fill="none" stroke="${C.brand}" stroke-width="7" opacity=".35"/>` +
      stroke('M238 202V228M221 214A24 24 0 1 0 255 214', '#ffffff', 9) +
      dot(348, 192, 11, C.good) +
      `<circle cx="348" cy="192" r="20" fill="${C.good}" opacity=".25"/>` +
      stroke('M378 192H440M340 232H440M340 266H408', '#b7c2c9', 11) +
      row([
        [60, 460, 0.9],
        [560, 448, 0.95],
      ]),
  ),
  '/v2/standing-near-device.png': scene(
    land({ x: 110, y: 100 }) +
      row([
        [60, 454, 0.8],
        [590, 446, 0.75],
      ]) +
      at(210, 440, 1.6, device()) +
      waves(284, 268) +
      at(
        440,
        446,
        1.4,
        grower(
          arm('M22-134L40-104L30-74') +
            hand(30, -72) +
            arm('M-20-134L-42-108L-58-118') +
            rect(-76, -142, 20, 36, 4, steel, ' transform="rotate(-10 -66 -124)"') +
            hand(-58, -118),
        ),
      ) +
      stroke('M232 462H404M244 452L232 462L244 472M392 452L404 462L392 472', '#ffffff', 6),
  ),
  '/v2/location-selection.png': scene(
    rect(0, 0, 640, 480, 0, '#eaf5ec') +
      path('M0 0H210L170 150L0 190Z', '#bfe3cd') +
      path('M232 0H452L430 120L196 146Z', '#dcefc2') +
      path('M476 0H640V150L454 122Z', '#a9dcc0') +
      path('M0 214L166 172L206 330L0 380Z', '#dcefc2') +
      path('M190 168L428 142L462 318L230 326Z', '#8fd0a8') +
      path('M452 144L640 172V330L486 318Z', '#f1e3b4') +
      path('M0 402L212 352L240 480H0Z', '#a9dcc0') +
      path('M236 348L466 340L486 480H264Z', '#e9d9a0') +
      path('M488 340L640 352V480H508Z', '#bfe3cd') +
      stroke(
        'M206 186L414 163M210 206L418 183M214 226L422 203M218 246L426 223M222 266L430 243M226 286L436 266M232 306L444 290',
        '#6dbb8b',
        4,
      ) +
      stroke('M-10 420C120 360 180 330 216 338S420 334 640 342', '#9fd0ee', 16) +
      path(
        'M190 168L428 142L462 318L230 326Z',
        'none',
        ` stroke="${C.brandInk}" stroke-width="7" stroke-linejoin="round" stroke-dasharray="18 12"`,
      ) +
      `<ellipse cx="326" cy="246" rx="34" ry="10" fill="#00492d" opacity=".3"/>` +
      pin(326, 246, 1.9),
  ),
  '/v2/device-addition-successful.png': scene(
    land({ x: 110, y: 100 }) +
      crops +
      rightCrops +
      at(300, 440, 1.75, device(C.good)) +
      waves(372, 254) +
      badge(468, 128, 56, C.brand, tick),
  ),
  '/device-attached-successfully.png': scene(
    land({ x: 530, y: 92 }) +
      row([
        [400, 446, 1.15],
        [480, 442, 1.45],
        [564, 442, 1.1],
      ]) +
      at(190, 440, 1.7, device(C.good)) +
      stroke('M250 258C300 200 360 220 420 268', C.brandInk, 6) +
      badge(334, 214, 50, C.brand, tick),
  ),
  '/publish-success.svg': scene(
    land({ x: 118, y: 100 }) +
      rightCrops +
      phone(
        236,
        126,
        1.06,
        rect(14, 44, 122, 62, 12, '#e2f4ec') +
          dot(38, 75, 13, C.brand) +
          stroke('M62 66H122M62 84H104', C.brandInk, 7) +
          rect(14, 118, 122, 44, 12, '#f1f3f6') +
          stroke('M30 134H118M30 148H92', '#cfd5da', 6),
      ) +
      badge(420, 150, 54, C.brand, tick),
  ),
  '/pause-success.png': scene(
    land({ x: 530, y: 92 }) + at(250, 440, 1.9, device(steel)) + badge(424, 214, 62, C.brand, 'M-9-14V14M9-14V14'),
  ),
  '/resume-success.png': scene(
    land({ x: 110, y: 92 }) +
      row([
        [440, 446, 1.2],
        [530, 442, 1.4],
      ]) +
      at(250, 440, 1.9, device(C.good)) +
      waves(328, 238) +
      badge(446, 150, 56, C.brand, tick),
  ),
  '/v2/plot_success.png': scene(
    land({ x: 108, y: 100 }) +
      path('M150 400L300 318L500 352L372 456Z', '#8a5a44') +
      stroke('M186 402L318 330M232 416L360 340M282 430L404 347M330 443L452 351', '#6d4534', 7) +
      row([
        [236, 386, 0.5],
        [330, 366, 0.5],
        [292, 410, 0.6],
        [396, 388, 0.6],
        [354, 434, 0.7],
      ]) +
      stroke('M150 400V336M500 352V290M300 318V262', steel, 7) +
      path('M300 262L346 276L300 292Z', C.sun) +
      badge(450, 168, 58, C.brand, tick),
  ),
  '/plot-select-v2-empty-plot.png': scene(
    land({ x: 520, y: 104 }) +
      cloud(90, 150, 1) +
      path('M120 402L290 310L530 348L380 460Z', '#a87456') +
      stroke('M168 404L318 322M220 418L368 331M274 432L418 339M326 446L470 346', '#8a5a44', 8) +
      path(
        'M120 402L290 310L530 348L380 460Z',
        'none',
        ' stroke="#fff" stroke-width="6" stroke-linejoin="round" stroke-dasharray="16 12"',
      ) +
      at(
        330,
        372,
        1,
        stroke('M0 0V-120', steel, 8) +
          rect(-62, -150, 124, 66, 12, '#ffffff', ` stroke="${steel}" stroke-width="7"`) +
          stroke('M0-134V-100M-17-117H17', C.brand, 10),
      ),
  ),
  '/qr-icons/qr-higlight-on-device.png': scene(
    land({ x: 90, y: 90 }) +
      row([
        [70, 460, 0.9],
        [572, 448, 0.95],
      ]) +
      rect(302, 340, 36, 140, 8, steel) +
      rect(130, 90, 380, 264, 36, '#f7f9fb', ` stroke="${steel}" stroke-width="14"`) +
      dot(182, 142, 13, C.good) +
      stroke('M212 142H286', '#b7c2c9', 11) +
      rect(300, 150, 160, 160, 14, '#ffffff', ' stroke="#b7c2c9" stroke-width="3"') +
      [
        [318, 168],
        [402, 168],
        [318, 252],
      ]
        .map(
          ([x, y]) =>
            rect(x!, y!, 40, 40, 6, C.ink) +
            rect(x! + 8, y! + 8, 24, 24, 3, '#ffffff') +
            rect(x! + 14, y! + 14, 12, 12, 2, C.ink),
        )
        .join('') +
      [
        [370, 170],
        [384, 184],
        [370, 198],
        [372, 222],
        [386, 236],
        [402, 222],
        [416, 236],
        [430, 222],
        [400, 252],
        [428, 252],
        [414, 266],
        [402, 280],
        [430, 280],
        [372, 252],
        [372, 280],
        [386, 266],
        [320, 222],
        [346, 236],
        [334, 222],
      ]
        .map(([x, y]) => rect(x!, y!, 12, 12, 1, C.ink))
        .join('') +
      stroke('M284 168V134H318M442 134H476V168M476 292V326H442M318 326H284V292', C.brand, 11) +
      stroke('M172 214H256M172 246H232M172 278H250', '#d6dde1', 11),
  ),
}
