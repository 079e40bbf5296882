/** Where the browser tests find a set of crop properties in the demo, and what it belongs to. */
const SEASON = 'season-grape-forward-pruning-grape-sonaka'
const AGE = 'age-grape-forward-pruning-bearing-grape-sonaka'

export const SAMPLE_VARIETY = '/information-management/crops/KIRVO_CROP_GRAPE/GRAPE_SONAKA'
export const SAMPLE_SEASON = `${SAMPLE_VARIETY}/season/${SEASON}`
export const SAMPLE_AGE = `${SAMPLE_SEASON}/age/${AGE}`
export const sampleSet = (zone = 'zone-western-plateau') =>
  `${SAMPLE_AGE}/zone/${zone}/property/property-grape-sonaka_${SEASON}_${AGE}_${zone}`
