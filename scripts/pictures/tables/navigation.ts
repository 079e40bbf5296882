/*
 * Gives each entry of the bottom bar and the side menu two pictures from one icon name: a soft
 * line drawing when idle and a filled green one when chosen. Two helpers return small tables with
 * both paths, and the navigation table spreads them together. In such a spread a repeated path
 * silently takes the later picture, so paths have to stay distinct.
 */
import { C, line, lineBody, strokes, svg, type Pictures } from '../svg'

/** Chosen: the same lines in the brand's green over a soft filling, so that it is told apart without its colour too. */
const chosen = (name: string) =>
  svg(24, 24, `<g fill="#b9e4cf" stroke="none">${lineBody(name)}</g>${strokes(C.brandInk, lineBody(name), 2.1)}`)

/**
 * Takes bare names and adds the folder and extension. With 'plots', 'plots-active' and 'leaf' it
 * yields plots.svg in soft lines and plots-active.svg in the chosen style.
 */
const bottom = (idle: string, active: string, icon: string): Pictures => ({
  [`/bottom-nav-icons-new/${idle}.svg`]: line(icon, C.soft),
  [`/bottom-nav-icons-new/${active}.svg`]: chosen(icon),
})
/**
 * Takes whole file names, because the extensions vary even within a pair, as with laptop.png and
 * laptop-active.svg. Only the leading slash is added, so a name may also contain a folder.
 */
const menu = (idle: string, active: string, icon: string): Pictures => ({
  [`/${idle}`]: line(icon, C.soft),
  [`/${active}`]: chosen(icon),
})

/** The bottom bar and the side menu, each entry idle and chosen. */
export const navigation: Pictures = {
  ...bottom('plots', 'plots-active', 'leaf'),
  ...bottom('trends', 'trends-active', 'chart-line'),
  ...bottom('Kirvo-Fresh', 'Kirvo-Fresh-Activated', 'basket'),
  ...bottom('alerts', 'alerts-active', 'bell'),
  ...bottom('bottom-nav-articles', 'bottom-nav-articles-active', 'book'),

  ...menu('manage-customer.png', 'manage-customer-active.svg', 'users'),
  ...menu('manage-entitlements.png', 'manage-entitlements-active.svg', 'key'),
  ...menu('laptop.png', 'laptop-active.svg', 'books'),
  ...menu('tractor.svg', 'tractor_active.svg', 'tractor'),
  ...menu('pesticide.png', 'pesticide-active.svg', 'spray'),
  ...menu('disease-bug.svg', 'disease-bug-active.svg', 'bug'),
  ...menu('alarm-clock.png', 'alarm-clock-active.svg', 'alarm'),
  ...menu('actions-icon.svg', 'actions-icon-active.svg', 'checklist'),
  ...menu('team-manage.svg', 'team-manage-active.svg', 'users-group'),
  ...menu('field-icon.png', 'field-active.svg', 'map-2'),
  ...menu('harvest.svg', 'harvest-active.svg', 'wheat'),
  ...menu('bio-sensor.svg', 'bio-sensor-active.svg', 'cpu'),
  ...menu('computer.png', 'computer-active.svg', 'code'),
  ...menu('debug.png', 'debug-active.svg', 'table'),
  ...menu('billing-dashboard.png', 'billing-dashboard-active.svg', 'receipt-2'),
  ...menu('my-device-icon.png', 'my-device-icon-active.png', 'router'),
  ...menu(
    'irrigationIntegration/irrigation-integration.svg',
    'irrigationIntegration/irrigation-integration-active.svg',
    'droplet-cog',
  ),
}
