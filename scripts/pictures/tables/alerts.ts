/*
 * Draws alerts and related actions as a line icon on a round ground, apart from the bell, which
 * stands alone. Four helpers fix the pairs of ground and line colour, so an entry chooses a tone
 * and an icon name. The ending of the path decides later whether the drawing is rastered.
 */
import { C, lineBody, strokes, svg, type Pictures } from '../svg'

/**
 * The icon fills 24 units, so a shift of 8 on either side centres it in the 40.
 */
const disc = (ground: string, colour: string, icon: string) =>
  svg(
    40,
    40,
    `<circle cx="20" cy="20" r="20" fill="${ground}"/><g transform="translate(8 8)">${strokes(colour, lineBody(icon), 1.8)}</g>`,
  )

/**
 * The tone is separate from the icon: the same droplet or bug may appear under several paths, and
 * one tone serves many icons.
 */
const water = (icon: string) => disc('#e6f1fc', '#1d5687', icon)
const danger = (icon: string) => disc('#fdeded', '#b3261e', icon)
const money = (icon: string) => disc('#fff4d7', '#7a4a00', icon)
const news = (icon: string) => disc(C.brandSoft, C.brandInk, icon)

/** What an alert is about, and what growers write down of their work. */
export const alerts: Pictures = {
  '/notification-bell.svg': svg(24, 24, strokes(C.brandInk, lineBody('bell'), 1.6)),
  '/alertsV2-icons/rainfall-icon.png': water('cloud-rain'),
  '/alertsV2-icons/irrigation-icon.png': water('droplet'),
  '/alertsV2-icons/pest-icon.png': danger('bug'),
  '/alertsV2-icons/disease-icon.png': danger('virus'),
  '/alertsV2-icons/satellite-imagery-alert.png': news('satellite'),
  '/alertsV2-icons/kirvo-article-icon.png': news('news'),
  '/alertsV2-icons/report-icon.png': news('report-analytics'),
  '/pdd-default-icon.png': danger('bug'),
  '/pest-pdd.png': danger('temperature-sun'),
  '/alarm-clock.svg': danger('alarm'),
  '/receipt-generated.png': money('receipt-2'),
  '/pay-success.png': money('circle-check'),
  '/invoice.png': money('file-invoice'),
  '/rupee-color.png': money('coin-rupee'),

  '/page_take_action_predefined_irrigation.png': water('droplet'),
  '/page_take_action_predefined_fertigation.png': news('flask-2'),
  '/page_take_action_predefined_spray.png': danger('spray'),
  '/page_take_action_predefined_other.png': money('tools'),
}
