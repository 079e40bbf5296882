/*
 * Draws weather signs as SVG text in a 32 by 32 box, keyed by address. One cloud shape and one way
 * of drawing drops serve several signs, which differ in shade, number of drops and what is laid
 * over the cloud.
 */
import { stroke } from '../shapes'
import { emoji, emojiBody, svg, type Pictures } from '../svg'

/**
 * The first path is the whole cloud, the second its shaded underside, which repeats the lower
 * outline and must follow it if that changes. The base lies at y = 20.
 */
const cloud = (light: string, dark: string) =>
  `<path d="M8.500 20A6.500 6.500 0 0 1 8.300 7A8.500 8.500 0 0 1 24 8.600A5.800 5.800 0 0 1 24.200 20Z" fill="${light}"/><path d="M8.500 20A6.500 6.500 0 0 1 2.300 15.500C8 18.500 24 18.500 29.500 15.500A5.800 5.800 0 0 1 24.200 20Z" fill="${dark}"/>`
/**
 * Each place is a drop's upper end, and the drop slants to the left by 0.35 of its height. With
 * `long` 5, a drop from (10, 23) ends at (8.25, 28). Places start below 20 to stay clear of the
 * cloud.
 */
const drops = (places: [number, number][], long: number) =>
  places.map(([x, y]) => stroke(`M${x} ${y}l${-long * 0.35} ${long}`, '#2f8fd8', 2.2)).join('')

/**
 * Paint order gives depth: the sun and the smaller, darker cloud come before the cloud in front of
 * them. Heavy rain and thunder share one dark pair of colours.
 */
export const weather: Pictures = {
  '/weather/sunny.svg': emoji('sun'),
  '/weather/partly-cloudy.svg': svg(
    32,
    32,
    `<g transform="translate(10 0) scale(.68)">${emojiBody('sun')}</g><g transform="translate(0 7)">${cloud('#dbe5ec', '#b7c7d2')}</g>`,
  ),
  '/weather/cloudy.svg': svg(
    32,
    32,
    `<g transform="translate(9.500 2.500) scale(.7)">${cloud('#b7c7d2', '#9fb0bd')}</g><g transform="translate(0 7)">${cloud('#dbe5ec', '#b7c7d2')}</g>`,
  ),
  '/weather/rain.svg': svg(
    32,
    32,
    cloud('#c3d1db', '#9fb0bd') +
      drops(
        [
          [10, 23],
          [17, 23],
          [24, 23],
        ],
        5,
      ),
  ),
  '/weather/heavy-rain.svg': svg(
    32,
    32,
    cloud('#8ea2b0', '#6d8291') +
      drops(
        [
          [7.5, 22.5],
          [13, 22.5],
          [18.5, 22.5],
          [24, 22.5],
          [10, 26.5],
          [15.5, 26.5],
          [21, 26.5],
        ],
        4.5,
      ),
  ),
  '/weather/thunder.svg': svg(
    32,
    32,
    cloud('#8ea2b0', '#6d8291') +
      '<path d="M17.500 14.500L10.500 23.500H15L13 31L21.500 21H16.800L19.500 14.500Z" fill="#ffc02e" stroke="#fff" stroke-width=".8" stroke-linejoin="round"/>' +
      drops(
        [
          [8, 22.5],
          [25, 22.5],
        ],
        5,
      ),
  ),
  '/weather/night-clear.svg': svg(
    32,
    32,
    '<path d="M20 4A12.500 12.500 0 1 0 28 21.500A11 11 0 0 1 20 4Z" fill="#5b6fb8"/><path d="M26 6l1 2.500l2.500 1l-2.500 1l-1 2.500l-1-2.500l-2.500-1l2.500-1z" fill="#ffc02e"/>',
  ),
  '/weather/fog.svg': svg(
    32,
    32,
    `<g transform="translate(0 -1)">${cloud('#dbe5ec', '#b7c7d2')}</g>` +
      stroke('M5 23H21M25 23H28M8 27.500H11M15 27.500H27', '#8ea2b0', 2.2),
  ),
}
