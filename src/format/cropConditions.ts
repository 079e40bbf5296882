/**
 * Keeps temperature bands by crop identifier, with humidity for the grape as well, and answers
 * lookups from them. `cropConditions` hands out the entry of a crop, and `badConditions` builds on
 * it to merge day and night into one lower and one upper limit. That merge works by position, so
 * the order of the bands in the table matters.
 */
type Band = readonly [from: number, to: number]
type Time = 'day' | 'night'

interface Conditions {
  good: readonly Band[]
  /** Below and above the good ones. */
  normal: readonly Band[]
  /**
   * Two bands, the lower one first: `badConditions` reads them by position and would throw if one
   * were absent.
   */
  bad: readonly Band[]
}

const always = (conditions: Conditions): Record<Time, Conditions> => ({ day: conditions, night: conditions })

interface CropConditions {
  /** °C */
  temperature: Record<Time, Conditions>
  /** % */
  humidity?: Record<Time, Conditions>
}

/** Which air some crops like. Neighbouring bands share their border. */
const CROP_CONDITIONS: Record<string, CropConditions> = {
  KIRVO_CROP_GRAPE: {
    temperature: always({
      good: [[25, 35]],
      normal: [
        [22, 25],
        [35, 37],
      ],
      bad: [
        [0, 22],
        [37, 100],
      ],
    }),
    humidity: always({
      good: [[60, 90]],
      normal: [
        [50, 60],
        [90, 95],
      ],
      bad: [
        [0, 50],
        [95, 100],
      ],
    }),
  },
  KIRVO_CROP_EGGPLANT: {
    temperature: always({
      good: [[13, 22]],
      normal: [
        [11, 13],
        [22, 25],
      ],
      bad: [
        [0, 11],
        [25, 100],
      ],
    }),
  },
  KIRVO_CROP_POTATO: {
    temperature: always({
      good: [[20, 25]],
      normal: [
        [17, 20],
        [25, 28],
      ],
      bad: [
        [0, 17],
        [28, 100],
      ],
    }),
  },
  KIRVO_CROP_ONION: {
    temperature: always({
      good: [[15, 25]],
      normal: [
        [12, 15],
        [22, 25],
      ],
      bad: [
        [0, 12],
        [25, 100],
      ],
    }),
  },
  KIRVO_CROP_TOMATO: {
    temperature: {
      day: {
        good: [[18, 25]],
        normal: [
          [15, 18],
          [25, 28],
        ],
        bad: [
          [0, 15],
          [28, 100],
        ],
      },
      night: {
        good: [[10, 20]],
        normal: [
          [9, 10],
          [20, 21],
        ],
        bad: [
          [0, 9],
          [21, 100],
        ],
      },
    },
  },
}

/**
 * The check for an own key keeps out inherited names such as `toString`, which a plain lookup
 * would find.
 */
export const cropConditions = (cropIdentifier?: string): CropConditions | undefined =>
  cropIdentifier !== undefined && Object.hasOwn(CROP_CONDITIONS, cropIdentifier)
    ? CROP_CONDITIONS[cropIdentifier]
    : undefined

/** What is bad for the crop by day or by night: up to one value, frost included, and from another on. */
export function badConditions(cropIdentifier: string | undefined, quantity: keyof CropConditions) {
  const { day, night } = cropConditions(cropIdentifier)?.[quantity] ?? {}
  // An unknown crop ends here, as does a quantity without bands, such as the humidity of a potato.
  if (!day || !night) return []
  const [below, above] = [0, 1].map((place) => [day.bad[place]!, night.bad[place]!])
  // The stricter limit wins. A tomato has bad bands up to 15 by day and 9 by night, and from 28 by
  // day and 21 by night, so this gives `to: 15` and `from: 21`.
  return [{ to: Math.max(...below!.map(([, to]) => to)) }, { from: Math.min(...above!.map(([from]) => from)) }]
}
