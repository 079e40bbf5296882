/*
 * Draws the pictures of farm work and its costs as rounded tiles on a field of 64 by 64, mixing
 * emoji with shapes of its own, and two larger scenes that pass for photos. Entries are keyed by
 * name and turned into file paths at the end. In the photo of rows, the strips of plants spread
 * from a far point: for x = 95 the left edge goes from 255.2 at the horizon to 401.5 at the
 * bottom, while the strip widens from 9 to 62. The soil there starts ten units above the sky's
 * lower edge, so no gap can show.
 */
import { dot, leaf, path, rect, seedling, stroke } from '../shapes'
import { at, C, emojiBody, svg, type Pictures } from '../svg'

const earth = '#a87456'
const dark = '#31444a'

/** A tile in a quiet colour, so that light and dark things stand out alike. */
const tile = (ground: string, body: string) => svg(64, 64, rect(0, 0, 64, 64, 16, ground) + body)
/**
 * Emoji are drawn on 32 units, so a size of 48 means a scale of 1.5. The turn is about the top
 * left corner, so a turned thing also shifts and needs its place adjusted.
 */
const thing = (name: string, x: number, y: number, size: number, turn = 0) => at(x, y, size / 32, emojiBody(name), turn)

/**
 * Grounds for the tiles, pale enough for an emoji's own colours to stand out.
 */
const green = '#e4f4e4'
const blue = '#e2f0fb'
const yellow = '#fff3d3'
const brown = '#f4eae2'
const violet = '#efeafa'

/**
 * The origin lies inside the drop, not at its corner: the tip is at -7 and the round end at 3.5 +
 * 5.5 = 9. At size 1 it is thus 16 high and 11 wide.
 */
const drop = (x: number, y: number, size = 1) =>
  at(
    x,
    y,
    size,
    path(
      'M0-7C3.500-2.500 5.500 0.500 5.500 3.500A5.500 5.500 0 0 1-5.500 3.500C-5.500 0.500-3.500-2.500 0-7Z',
      C.cold,
    ),
  )
/**
 * Stays 6 units off the tile's edges. Its upper edge bulges from y = 50 at the sides to a little
 * above 47 in the middle, which is why plants stand at 45 to 48.
 */
const ground = path('M6 50C18 45 46 45 58 50V52A6 6 0 0 1 52 58H12A6 6 0 0 1 6 52Z', earth)
/**
 * The seedling scales itself, so at only moves it and keeps a scale of 1. Being about 100 high, it
 * comes to roughly 17 units at 0.17.
 */
const plant = (x: number, y: number, size: number) => at(x, y, 1, seedling(size))

/**
 * A key becomes part of the file name exactly as written, capitals included, so renaming one moves
 * its picture. Within a tile the order of the parts is the order of the layers: mulching puts the
 * straw after the plants to cover their feet, and the new activity lays a white disc under the
 * dark one for a rim. Tiles leave their corners transparent.
 */
const named: Record<string, string> = {
  // a drip line over young plants
  IRRIGATION: tile(
    blue,
    ground +
      plant(20, 48, 0.17) +
      plant(44, 48, 0.17) +
      rect(7, 12, 50, 6, 3, dark) +
      [20, 32, 44].map((x) => rect(x - 2.5, 17, 5, 4, 1, dark)).join('') +
      drop(32, 30) +
      drop(20, 27, 0.7) +
      drop(44, 27, 0.7),
  ),
  SPRAY: tile(
    violet,
    thing('lotion-bottle', 17, 13, 42) +
      stroke('M21 18L9 12M20 23H7M21 28L9 34', C.cold, 2.6) +
      leaf(8, 54, 15, -35) +
      leaf(8, 54, 13, -80),
  ),
  // a sack of fertilizer and the water that carries it
  FERTIGATION: tile(
    blue,
    path('M13 22C11 33 10 46 13 55H41C44 46 43 33 41 22Z', '#f7f9fb', ` stroke="${dark}" stroke-width="2.200"`) +
      path('M14 22C12 17 14 12 18 11H36C40 12 42 17 40 22Z', C.good, ` stroke="${dark}" stroke-width="2.200"`) +
      leaf(27, 47, 13, -135) +
      leaf(27, 47, 13, -45) +
      stroke('M27 50V42', '#44911b', 2.2) +
      drop(51, 25, 1.2) +
      drop(52, 43, 0.8),
  ),
  WEEDING: tile(green, thing('herb', 8, 4, 34) + thing('gloves', 22, 24, 36)),
  SCOUTING: tile(yellow, leaf(10, 50, 40, -42) + thing('magnifying-glass-tilted-left', 16, 12, 42)),
  PLOUGHING: tile(brown, ground + thing('tractor', 9, 6, 46)),
  PRUNING: tile(
    green,
    stroke('M8 50C22 46 34 34 44 12', '#7d5138', 4.4) +
      leaf(19, 45, 16, -100) +
      leaf(34, 31, 16, -150) +
      leaf(41, 20, 14, -15) +
      thing('scissors', 26, 26, 32),
  ),
  SOWING: tile(
    brown,
    ground +
      thing('palm-down-hand', 8, 6, 32) +
      [
        [28, 34],
        [36, 38],
        [21, 40],
        [44, 42],
      ]
        .map(([x, y]) => at(x!, y!, 1, '<ellipse rx="3.200" ry="2.200" fill="#d99a1e"/>', 25))
        .join(''),
  ),
  TRANSPLANTATION: tile(
    green,
    thing('potted-plant', 10, 8, 44) + stroke('M50 20V36M45 31L50 36.500L55 31', C.brandInk, 3),
  ),
  // straw over the ground, plants through it
  MULCHING: tile(
    yellow,
    ground +
      plant(22, 45, 0.3) +
      plant(43, 45, 0.3) +
      path('M5 48C14 39 50 39 59 48L56 53C42 48 22 48 8 53Z', '#e0b04a') +
      stroke('M11 47L20 44M17 49L30 44M28 48L39 44M38 49L50 45M46 48L55 47', '#a87a1c', 1.6),
  ),
  HARVEST: tile(yellow, thing('grapes', 20, 2, 30) + thing('tomato', 8, 12, 22) + thing('basket', 8, 20, 46)),
  CROP_SALE: tile(green, thing('balance-scale', 5, 5, 42) + thing('coin', 32, 31, 28)),
  MACHINE_PURCHASE: tile(violet, thing('gear', 6, 6, 38) + thing('wrench', 25, 24, 33)),
  INVENTORY_PURCHASE: tile(brown, thing('package', 8, 8, 48)),
  NEW_ACTIVITY: tile(blue, thing('memo', 9, 8, 42) + dot(48, 48, 11.5, '#ffffff') + dot(48, 48, 9.5, C.brandInk) + stroke('M48 43V53M43 48H53', '#ffffff', 2.8)), // prettier-ignore
  agentFee: tile(yellow, thing('handshake', 7, 7, 50)),
  transportationCharges: tile(blue, thing('delivery-truck', 7, 7, 50)),
  labourDetails: tile(green, thing('farmer-medium', 8, 7, 48)),
  machineDetails: tile(brown, thing('tractor', 8, 8, 48)),
  otherExpenseDetails: tile(violet, thing('receipt', 9, 9, 46)),
  fuelExpenseDetails: tile(yellow, thing('fuel-pump', 8, 8, 48)),
  waterCost: tile(blue, thing('potable-water', 9, 9, 46)),
}

/** What growers do on their farms, and what it costs. */
export const activities: Pictures = Object.fromEntries(
  Object.entries(named).map(([name, picture]) => [`/v2/activityImages/activity_v2_${name}.png`, picture]),
)

/** Photos that growers of the demo took. */
export const scoutingPhotos: Pictures = {
  '/activity-samples/leaf-spots.png': svg(
    480,
    360,
    rect(0, 0, 480, 360, 0, '#7fae6a') +
      leaf(40, 190, 400, 0, '#8fce45', '#5b9e2c') +
      dot(180, 160, 16, '#d8b33c') +
      dot(180, 160, 7, '#8a5a22') +
      dot(250, 214, 21, '#d8b33c') +
      dot(250, 214, 9, '#8a5a22') +
      dot(312, 156, 12, '#d8b33c') +
      dot(312, 156, 5, '#8a5a22'),
  ),
  '/activity-samples/first-rows.png': svg(
    480,
    360,
    rect(0, 0, 480, 150, 0, '#cfe8f6') +
      rect(0, 140, 480, 220, 0, '#b98a62') +
      [-190, -95, 0, 95, 190]
        .map((x) =>
          path(
            `M${240 + x * 0.16} 140L${240 + x * 1.7} 360H${240 + x * 1.7 + 62}L${240 + x * 0.16 + 9} 140Z`,
            '#4f9a3a',
          ),
        )
        .join('') +
      dot(380, 60, 28, C.sun),
  ),
}
