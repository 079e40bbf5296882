/*
 * Maps picture addresses to icons for measured values and to two larger scenes. The icons are
 * named line drawings in a single colour; the scenes are put together from shared pieces of
 * landscape.
 */
import { badge, cloud, land, row, scene } from '../scene'
import { device, rect, seedling, stroke } from '../shapes'
import { at, C, line, type Pictures } from '../svg'

/**
 * The icon is chosen by name and not by address, so two addresses may share one, as both gdd
 * pictures do.
 */
export const trendIcons: Pictures = {
  '/dashboardIcons/gdd.png': line('temperature-sun', C.brandInk),
  '/thermometer.png': line('temperature', C.brandInk),
  '/humidity-icon.png': line('droplet-half-2', C.brandInk),
  '/air-pressure-icon.png': line('gauge', C.brandInk),
  '/anemometer.png': line('wind', C.brandInk),
  '/light-bulb.svg': line('bulb', C.brandInk),
  '/sun.svg': line('sun', C.brandInk),
  '/ph-meter.png': line('test-pipe', C.brandInk),
  '/biomass.png': line('bolt', C.brandInk),
  '/rainy-cloud-icon.png': line('cloud-rain', C.brandInk),
  '/leaf.png': line('leaf', C.brandInk),
  '/soil-moisture-icon.png': line('droplet-down', C.brandInk),
  '/soil-temperature.png': line('temperature-minus', C.brandInk),
  '/vpd-leaf.png': line('plant', C.brandInk),
  '/gdd-sidebar-icon.png': line('temperature-sun', C.brandInk),
  '/Evapotranspiration.svg': line('droplet-up', C.brandInk),
  '/trendsIcons/shared-plot.png': line('share', C.brandInk),
}

/**
 * Centred on the origin, 16 units to each side, so it needs no shift of its own inside a badge.
 */
const plus = 'M-16 0H16M0-16V16'

/**
 * Later pieces cover earlier ones, so the land comes first. The chart's line, between y = 160 and
 * 236, and its axis at 264 must stay inside the white panel, which spans 120 to 300.
 */
export const trendScenes: Pictures = {
  '/trendsIcons/add-device.png': scene(
    land() +
      cloud(110, 120) +
      row([
        [120, 446, 0.8],
        [520, 440, 0.8],
      ]) +
      at(320, 440, 1.7, device('#b7c2c9')) +
      badge(420, 200, 42, C.brandInk, plus),
  ),
  '/trendsIcons/empty-plot.png': scene(
    land({ x: 520, y: 100 }) +
      at(320, 452, 1.1, seedling()) +
      rect(150, 120, 340, 180, 20, '#ffffff', ' opacity=".9"') +
      stroke('M184 264H456', '#b7c2c9', 5) +
      stroke('M190 236L250 190L300 214L362 160L450 184', C.brand, 9),
  ),
}
