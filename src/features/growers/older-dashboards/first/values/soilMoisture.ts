/*
 * Turns a soil tension in centibar into a translated text and a CSS class. Bands passed by the
 * caller are tried first; if none holds the reading, the soil type picks a row of limits, and the
 * place of the first limit not exceeded picks the word of the same place. The tables therefore
 * hang together: each word list is one longer than its limits, as its last word stands for
 * everything above them.
 */
import { localizeDynamically, t } from '@/texts'
import type { MoistureBand } from '../backend'

export type Depth = 'primary' | 'secondary'

/** What a reading means, and the class that colours it. */
export interface MoistureStatus {
  text: string
  look: string
}

const WORDS: Record<Depth, readonly [key: string, look: string][]> = {
  primary: [
    ['too_wet', 'warning-label'],
    ['field_capacity', 'yellow-label'],
    ['enough_moisture', 'normal-label'],
    ['irrigation_range', 'warning-label'],
    ['dry', 'normal-label'],
    ['too_dry', 'dark-warning-label'],
  ],
  secondary: [
    ['leeching', 'warning-label'],
    ['wet', 'normal-label'],
    ['optimum', 'green-label'],
    ['dry', 'normal-label'],
    ['too_dry', 'dark-warning-label'],
  ],
}

/** Up to which tension in centibar each word but the last one holds, for both depths. */
const LIMITS: Record<string, Record<Depth, readonly number[]>> = {
  SANDY: { primary: [10, 20, 25, 40, 50], secondary: [10, 30, 50, 60] },
  LOAMY_SAND: { primary: [10, 20, 30, 50, 60], secondary: [10, 30, 50, 60] },
  SILT: { primary: [10, 20, 35, 50, 60], secondary: [10, 35, 50, 60] },
  LOAMY_SILT: { primary: [10, 20, 40, 50, 60], secondary: [10, 40, 50, 60] },
  HEAVY_CLAY: { primary: [10, 20, 45, 55, 60], secondary: [10, 45, 60, 70] },
}

/**
 * Each name on the right must be a key of LIMITS, since moistureStatus looks it up there without a
 * check.
 */
const KINDS: Record<string, string | undefined> = {
  KIRVO_SOIL_SANDY_LOAM: 'LOAMY_SAND',
  KIRVO_SOIL_SANDY_CLAY: 'LOAMY_SAND',
  KIRVO_SOIL_SANDY_CLAY_LOAM: 'LOAMY_SAND',
  KIRVO_SOIL_SILT: 'SILT',
  KIRVO_SOIL_SILT_LOAM: 'LOAMY_SILT',
  KIRVO_SOIL_SILT_CLAY: 'LOAMY_SILT',
  KIRVO_SOIL_SILT_CLAY_LOAM: 'LOAMY_SILT',
  KIRVO_SOIL_HEAVY_CLAY: 'HEAVY_CLAY',
}

const LOOKS: Record<string, string | undefined> = {
  '#e57373': 'warning-label',
  '#f44336': 'dark-warning-label',
  '#ffa000': 'yellow-label',
  '#48a047': 'green-label',
}

/** The bands set for the plot's crop come first, each without its end; then what holds for the soil, ends included. */
export function moistureStatus(
  depth: Depth,
  centibar: number | undefined,
  soil?: string,
  bands: readonly MoistureBand[] = [],
): MoistureStatus | undefined {
  if (centibar === undefined || !Number.isFinite(centibar)) return undefined
  // Where bands overlap, the first in the list wins.
  const band = bands.find(({ min, max }) => min <= centibar && centibar < max)
  if (band)
    return { text: localizeDynamically(band.status), look: LOOKS[band.color?.toLowerCase() ?? ''] ?? 'normal-label' }
  // A missing or unlisted soil is judged as SANDY.
  const limits = LIMITS[KINDS[soil ?? ''] ?? 'SANDY']![depth]
  const place = limits.findIndex((limit) => centibar <= limit)
  // Above the last limit findIndex gives -1, which at() reads as the last word: 50.5 on sandy soil
  // is primary "too_dry", 25.5 has place 3, "irrigation_range".
  const [key, look] = WORDS[depth].at(place)!
  return { text: t(`page_dashboard_soil_moisture_${depth}_${key}`), look }
}
