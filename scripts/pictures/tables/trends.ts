import { badge, cloud, land, row, scene } from '../scene'
import { device, rect, seedling, stroke } from '../shapes'
import { at, C, line, type Pictures } from '../svg'

export const trendIcons: Pictures = {
  '/dashboardIcons/gdd.png': line('temperature-sun', C.brandInk),
  '/trendsIcons/shared-plot.png': line('share', C.brandInk),
}

const plus = 'M-16 0H16M0-16V16'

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
