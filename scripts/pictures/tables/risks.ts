/*
 * Makes three pictures for each kind of trouble by drawing its marks on a leaf and setting that
 * leaf into three compositions. Marks are made in the leaf's own coordinates, so leaf and marks
 * can be moved, scaled and turned as one. The places are fixed, which makes the result the same on
 * every run.
 */
import { dot, ellipse, leaf, path, rect, stroke } from '../shapes'
import { at, emojiBody, svg, type Pictures } from '../svg'

/**
 * The size is a scale for the mark, not a length.
 */
type Place = [x: number, y: number, size: number]

/** On a leaf that lies from (0,0) to (100,0) and is 28 high at most on either side. */
const places: Place[] = [
  [30, -8, 1],
  [46, 10, 1.3],
  [58, -12, 1.2],
  [72, 6, 0.9],
  [24, 9, 0.7],
  [44, -15, 0.6],
  [64, 15, 0.7],
  [80, -7, 0.6],
]
/**
 * Takes places from the front of the list, so their order decides which ones a small count uses.
 * Each mark is turned 40 degrees further than the last, so that copies look less alike; it should
 * be centred on (0, 0) to stay on its spot.
 */
const onLeaf = (mark: string, count = places.length) =>
  places
    .slice(0, count)
    .map(([x, y, size], index) => at(x, y, size, mark, index * 40))
    .join('')
/**
 * Shifting by 16 * size centres a 32-unit emoji on the origin. The place's scale comes on top:
 * 0.62 at the second place becomes 0.62 * 1.3, about 0.81.
 */
const insect = (emoji: string, size: number, count: number) =>
  onLeaf(at(-16 * size, -16 * size, size, emojiBody(emoji)), count)

/** What each kind of trouble leaves on a leaf. */
const troubles: Record<string, { mark: string; green?: [string, string] }> = {
  mildew: {
    mark: onLeaf(
      ellipse(0, 0, 8, 5, '#ffffff', ' opacity=".75"') +
        dot(-4, 3, 3, '#f2f4ef') +
        dot(5, -2, 3.4, '#f7f8f4') +
        dot(1, 4, 2.4, '#ffffff'),
    ),
  },
  spots: { mark: onLeaf(dot(0, 0, 5.4, '#e8c23a') + dot(0, 0, 3.6, '#7a4526') + dot(0.6, -0.6, 1.6, '#4d2a17')) },
  rot: {
    mark:
      path('M62-20C78-17 92-9 100 0C90 10 78 17 64 19C58 10 70 4 60-2C54-8 66-12 62-20Z', '#8a5a34') +
      path('M74-15C84-12 94-6 100 0C93 7 84 12 76 14C72 6 80 2 74-4Z', '#5f3b22') +
      onLeaf(dot(0, 0, 3, '#8a5a34'), 2),
  },
  wilt: {
    mark: stroke('M20-12L40-3M34 12L52 3M56-14L70-3M60 14L78 3', '#b98a1e', 2),
    green: ['#d9c956', '#b79a2c'],
  },
  thrips: {
    mark: onLeaf(stroke('M-5 3L6-2M-3 6L4 3', '#e9e3c8', 2.4) + ellipse(0, 0, 3.6, 1.1, '#2b2115')),
  },
  mealybug: {
    mark: onLeaf(
      ellipse(0, 0, 6, 4, '#ffffff') +
        stroke('M-4-3V3M-1.500-4V4M1.500-4V4M4-3V3', '#d5dade', 0.9) +
        dot(-6, 2, 2, '#fff'),
    ),
  },
  beetle: { mark: insect('beetle', 0.62, 3) },
  moth: { mark: insect('butterfly', 0.7, 2) },
  fly: { mark: insect('fly', 0.6, 3) },
}

/**
 * The sky goes under the body.
 */
const frame = (sky: string, body: string) => svg(240, 240, rect(0, 0, 240, 240, 0, sky) + body)

/**
 * Troubles without a green of their own get the healthy pair; wilt brings yellowed tones.
 */
export const riskPictures: Pictures = Object.fromEntries(
  Object.entries(troubles).flatMap(([name, { mark, green = ['#86d72f', '#44911b'] }]) => {
    // The marks come after the leaf, or it would cover them.
    const ill = leaf(0, 0, 100, 0, ...green) + mark
    // Unmarked neighbours in darker greens, so the ill leaf stands out.
    const well = (x: number, y: number, long: number, turn: number) => leaf(x, y, long, turn, '#5d9f3a', '#3b7a22')
    // The order sets the number in the path: mildew-1.png shows the leaf among others,
    // mildew-2.png a close view at scale 3.6 that runs past both sides, and mildew-3.png leaves on
    // a stem.
    return [
      frame('#d7e8c4', well(-20, 60, 190, 30) + well(230, 20, 170, 130) + at(36, 196, 2, ill, -38)),
      frame('#c3dbad', at(-60, 130, 3.6, ill, -6)),
      frame(
        '#e3eed6',
        stroke('M120 250C112 170 126 90 118-10', '#7a5a3a', 9) +
          at(118, 180, 1.25, ill, -150) +
          at(120, 130, 1.3, ill, -28) +
          well(118, 60, 110, -160),
      ),
    ].map((picture, index) => [`/risk-image/${name}-${index + 1}.png`, picture] as const)
  }),
)
