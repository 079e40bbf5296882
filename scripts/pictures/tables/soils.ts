/*
 * Draws a cut through the ground for each kind of soil as SVG text. The shares of sand, silt, clay
 * and loam decide how many grains, layers, cracks and crumbs appear, and a seeded number sequence
 * places grains and crumbs, so each run gives the same pictures. Dark topsoil and grass are
 * painted last and cover whatever reaches up into them.
 */
import { dot, path, stroke } from '../shapes'
import { svg, type Pictures } from '../svg'

interface Soil {
  ground: string
  dark: string
  light: string
  /** how much of each is seen, 0 to 3 */
  sand?: number
  silt?: number
  clay?: number
  loam?: number
}

const size = 128

/**
 * The returned function keeps `state` and moves it on with each call, giving a number between 0
 * and 1. A seed of 0 would stay 0 for good. Seed 7930, the first soil's, gives 133279510 /
 * 2147483647, about 0.062.
 */
function scatter(seed: number) {
  let state = seed
  return () => (state = (state * 16807) % 2147483647) / 2147483647
}

const cracks = [
  'M-4 58L26 50L44 64L74 54L96 66L132 56',
  'M44 64L38 96L52 132M74 54L82 30M96 66L90 98L106 132M26 50L20 30',
  'M-4 94L38 96L66 88L90 98L132 92M66 88L62 60M112 60L118 94M14 96L18 132M74 90L78 132',
]

function drawSoil({ ground, dark, light, sand = 0, silt = 0, clay = 0, loam = 0 }: Soil, seed: number) {
  const next = scatter(seed * 7919 + 11)
  const place = () => [next() * size, 34 + next() * (size - 34)] as const
  // `place` takes two numbers for each piece before `one` takes its own. All draw from one
  // sequence, so working out grains before crumbs would move both.
  const many = (count: number, one: (x: number, y: number) => string) =>
    Array.from({ length: count }, () => one(...place())).join('')
  const tidy = (n: number) => Math.round(n * 10) / 10

  const crumbs = many(loam * 12, (x, y) => {
    const r = 4 + next() * 5
    return `<ellipse cx="${tidy(x)}" cy="${tidy(y)}" rx="${tidy(r)}" ry="${tidy(r * 0.75)}" fill="${dark}" opacity=".55"/><ellipse cx="${tidy(x - r * 0.25)}" cy="${tidy(y - r * 0.3)}" rx="${tidy(r * 0.45)}" ry="${tidy(r * 0.25)}" fill="${light}" opacity=".5"/>`
  })
  const grains = many(sand * 50, (x, y) => dot(tidy(x), tidy(y), tidy(1 + next() * 1.4), next() > 0.45 ? light : dark))
  const waves = Array.from({ length: silt * 4 }, (_, n) => {
    // Spreads the layers evenly from 40 downward: silt 2 gives 8 lines, 11 apart, the last at 117.
    // Without silt the list is empty and nothing is divided.
    const y = 40 + (n * 88) / (silt * 4)
    return stroke(`M-4 ${tidy(y)}q17-7 34 0t34 0t34 0t34 0`, n % 2 ? light : dark, 2)
  }).join('')
  // Clay sets both the number of crack groups, three at most, and their width. For 2 the light
  // line is 5 wide and the dark one over it 3.4, which leaves a rim of 0.8.
  const breaks = cracks
    .slice(0, clay)
    .map((d) => stroke(d, light, 2 + clay * 1.5) + stroke(d, dark, 1.2 + clay * 1.1))
    .join('')

  return svg(
    size,
    size,
    `<defs><clipPath id="c"><rect width="${size}" height="${size}" rx="26"/></clipPath></defs><g clip-path="url(#c)">` +
      `<rect width="${size}" height="${size}" fill="${ground}"/>${waves}${crumbs}${grains}${breaks}` +
      path('M0 0H128V26Q112 36 96 28T64 30T32 28T0 30Z', dark) +
      path('M0 0H128V14Q116 24 104 15T80 17T56 15T32 18T8 15L0 17Z', '#5fae2e') +
      '</g>',
  )
}

/** Sand shows as grains, silt as fine layers, clay as cracks, loam as crumbs. */
const soils: Record<string, Soil> = {
  SANDY: { ground: '#efd08a', dark: '#c79a45', light: '#fff0c4', sand: 3 },
  SANDY_LOAM: { ground: '#cf9f62', dark: '#8c5f30', light: '#f0d3a4', sand: 2, loam: 2 },
  SANDY_CLAY: { ground: '#d9824e', dark: '#9a4a22', light: '#f7bd92', sand: 2, clay: 2 },
  SANDY_CLAY_LOAM: { ground: '#b5623c', dark: '#6f3018', light: '#e3a27f', sand: 1, clay: 1, loam: 2 },
  SILT: { ground: '#cbbfa9', dark: '#a39478', light: '#ece4d4', silt: 3 },
  SILT_LOAM: { ground: '#9a8468', dark: '#5f4c35', light: '#cdbb9f', silt: 2, loam: 2 },
  SILT_CLAY: { ground: '#98a0a2', dark: '#5d686c', light: '#ccd3d5', silt: 2, clay: 2 },
  SILT_CLAY_LOAM: { ground: '#6f6a52', dark: '#3d3a29', light: '#aaa587', silt: 2, clay: 1, loam: 2 },
  HEAVY_CLAY: { ground: '#6b4034', dark: '#2f1812', light: '#9a6a5b', clay: 3 },
}

/**
 * The seed comes from the soil's place in the table, so a new entry in the middle rearranges the
 * grains and crumbs of those after it.
 */
export const soilPictures: Pictures = Object.fromEntries(
  Object.entries(soils).map(([name, soil], n) => [`/v2/soil/KIRVO_SOIL_${name}.png`, drawSoil(soil, n + 1)]),
)
