/*
 * Draws the marks on buttons, fields and notices, for the greater part line or filled icons given
 * a colour, with a few shapes of its own. Keys are paths, and their ending decides whether the SVG
 * is saved as text or rastered. Similar names can hold different drawings: /cancel.svg is a cross
 * on a red disc, while /cancel_2.svg is a plain line icon. The same drawing may also be listed
 * under several paths, so a changed look has to be changed in each entry.
 */
import { C, line, lineBody, solid, strokes, svg, type Pictures } from '../svg'

/**
 * The icon's 24 units sit 12 from each edge of the 48. The ground lets 38% of what lies behind
 * show through, so the white lines stay readable over a bright or dark image.
 */
const onCamera = (name: string) =>
  svg(
    48,
    48,
    `<circle cx="24" cy="24" r="24" fill="#171717" opacity=".62"/><g transform="translate(12 12)">${strokes(C.white, lineBody(name))}</g>`,
  )

/**
 * A pale disc of radius 76 under a strong one of 54 leaves a ring of 22. The mark uses the
 * coordinates of the full 160, with (80,80) as its middle, and a line of 11 to suit that size.
 */
const disc = (ground: string, colour: string, mark: string) =>
  svg(
    160,
    160,
    `<circle cx="80" cy="80" r="76" fill="${ground}"/><circle cx="80" cy="80" r="54" fill="${colour}"/>${strokes(C.white, mark, 11)}`,
  )
const tick = disc(C.brandSoft, C.brand, '<path d="M56 82l17 17l32-36"/>')
const cross = disc('#fdeded', C.bad, '<path d="M62 62l36 36M98 62l-36 36"/>')

const box = (body: string) => svg(18, 18, body)
/**
 * One outline on 24 units for the four favourites, so the states differ in colour and not in
 * shape.
 */
const star =
  'M12 2.8l2.850 5.900l6.450.9l-4.700 4.500l1.150 6.400l-5.750-3.050l-5.750 3.050l1.150-6.400l-4.700-4.500l6.450-.9z'
/**
 * A fill of none leaves the star hollow and shows what is behind it. Giving fill and edge the same
 * colour makes it solid.
 */
const favourite = (fill: string, edge: string) =>
  svg(24, 24, `<path d="${star}" fill="${fill}" stroke="${edge}" stroke-width="1.800" stroke-linejoin="round"/>`)

/** Arrows, crosses, ticks, pencils: what the controls themselves show. */
export const controls: Pictures = {
  '/left-arrow.png': line('arrow-left'),
  '/right-arrow.png': line('chevron-right', C.soft),
  '/right-arrow-active.svg': line('chevron-right', C.brandInk),
  '/long-arrow-right.png': line('arrow-narrow-right', C.soft),
  '/menu.png': line('menu-2'),
  '/cancel.png': line('x'),
  '/logout.png': line('logout', C.bad),
  '/cancel_2.svg': line('x'),
  '/cancel.svg': cross,
  '/checked.svg': tick,
  '/checked-dark.svg': solid('circle-check', C.brandInk),
  '/chip-green-cross.svg': line('x', C.brandInk, 2.4),
  '/add.svg': line('plus', C.white, 2.4),
  '/delete-outline-icon.svg': line('trash', C.bad),
  '/edit-pencil.png': line('pencil', C.brandInk),
  '/done-check.png': line('check', C.brandInk, 2.4),
  '/info-green.png': solid('info-circle', C.brand),
  '/info-red.png': solid('info-circle', C.bad),
  '/warning-red.svg': solid('alert-circle', '#b52a2a'),
  '/warning-red-2.svg': solid('alert-triangle', C.bad),
  '/danger-alert-icon.svg': solid('alert-triangle', C.bad),
  '/help-section-cta-top-nav.svg': line('headset', C.brandInk),
  '/new-profile-icon.svg': line('user-circle'),
  '/blockchain.png': line('link', C.brandInk),
  '/content_copy-24px.svg': line('copy', C.brandInk),
  '/upload-icon.png': line('cloud-upload', C.brandInk, 1.6),

  '/v2/back-btn.svg': line('arrow-left'),
  '/v2/cancel-btn.svg': solid('circle-x', C.faint),
  '/v2/eye-close.svg': line('eye-off', C.soft),
  '/v2/eyes-open.svg': line('eye', C.soft),
  '/v2/green-check.svg': solid('circle-check', C.brand),
  '/v2/warning.svg': solid('alert-triangle', '#d97f00'),
  '/v2/favourite.svg': favourite('none', C.soft),
  '/v2/favourite-active.svg': favourite('#fde366', '#8a6a00'),
  '/v2/favourite-black-stroke.svg': favourite('none', C.ink),
  '/v2/favourite-white-fill.svg': favourite(C.white, C.white),

  '/device-management-icons/checked.svg': box(
    `<rect width="18" height="18" rx="4.500" fill="${C.brandInk}"/>${strokes(C.white, '<path d="M4.800 9.300l2.900 2.900l5.600-6.200"/>', 2)}`,
  ),
  '/qr-icons/flash.svg': onCamera('bolt'),
  '/qr-icons/invert.svg': onCamera('camera-rotate'),

  '/dashboardIcons/calendar_today-24px.svg': line('calendar', C.soft),
  '/plot-dashboard-v3/date-selector-icon.svg': line('calendar', C.soft),
  '/plot-dashboard-v3/back.svg': line('arrow-left'),
  '/plot-dashboard-v3/v3-arrow-icon.svg': line('chevron-right', C.soft),
  '/newDashboardV3/risk-dials/arrow.svg': svg(8, 14, strokes(C.soft, '<path d="M1.500 1.500l5 5.500l-5 5.500"/>', 1.8)),
  '/newDashboardV3/new-delta-t/arrow.svg': line('arrow-left', C.brandInk),
  '/newDashboardV3/new-delta-t/arrow-right.svg': line('arrow-right', C.brandInk),
}
