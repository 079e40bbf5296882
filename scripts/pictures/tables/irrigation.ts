/*
 * Provides two line icons, one large scene and two small system signs, all as tables by path. The
 * local drop() is the shape they have in common, coloured and scaled for each place. In the scene
 * the controller's box is drawn after the main pipe and hides its middle, and the branch pipes use
 * the same x values as the plants, so both lists must change together.
 */
import { badge, cloud, land, row, scene, tick } from '../scene'
import { dot, draw, path, rect, stroke } from '../shapes'
import { at, C, line, solid, type Pictures } from '../svg'

/**
 * The shape runs from -10 at the tip to 14 at the bottom, so (x, y) lies slightly above its
 * middle. At y = 404 and scale 1.1 it starts at 393, below the branch pipe's end at 386.
 */
const drop = (x: number, y: number, scale: number, colour: string) =>
  at(x, y, scale, path('M0-10C6-2 8 2 8 6A8 8 0 0 1-8 6C-8 2-6-2 0-10Z', colour))

/**
 * Kept apart from the scene, as these are plain icons from the icon set.
 */
export const irrigationIcons: Pictures = {
  '/irrigationIntegration/checked-icon.svg': solid('circle-check', C.brandInk),
  '/dashboardIcons/create-24px.svg': line('pencil', C.brandInk),
}

/** A controller's box with two pipes that water the rows. */
export const irrigationScene: Pictures = {
  '/irrigationIntegration/integration-success.png': scene(
    land() +
      cloud(110, 120) +
      row([
        [90, 448, 0.7],
        [180, 440, 0.8],
        [460, 438, 0.8],
        [560, 440, 0.7],
      ]) +
      stroke('M60 372H580', '#31444a', 12) +
      [90, 180, 460, 560].map((x) => stroke(`M${x} 372V386`, '#31444a', 8) + drop(x, 404, 1.1, C.cold)).join('') +
      rect(250, 190, 140, 190, 18, '#f7f9fb', ' stroke="#31444a" stroke-width="7"') +
      rect(274, 216, 92, 54, 8, C.brandSoft) +
      drop(320, 244, 1.8, C.cold) +
      dot(294, 306, 11, C.brand) +
      dot(346, 306, 11, '#b7c2c9') +
      stroke('M280 342H360', '#b7c2c9', 7) +
      badge(390, 190, 42, C.brandInk, tick),
  ),
}

/** Signs of the demo's irrigation systems. */
export const irrigationSystems: Pictures = {
  '/irrigation-system/mobitech.png': draw(
    rect(1, 1, 30, 30, 7, '#1d5687') + drop(16, 15, 0.95, C.white) + stroke('M9 26H23', '#8fc0ea', 2.4),
  ),
  '/irrigation-system/water-clock.png': draw(
    rect(1, 1, 30, 30, 7, '#eef6ff') +
      dot(16, 16, 10.5, C.white) +
      `<circle cx="16" cy="16" r="10.500" fill="none" stroke="#1d5687" stroke-width="2.200"/>` +
      stroke('M16 9.500V16L20 18.500', '#1d5687', 2.2) +
      drop(24.5, 24, 0.45, C.cold),
  ),
}
