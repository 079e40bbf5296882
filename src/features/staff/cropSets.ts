/** A set of crop properties: several areas have pages of it. */
export const SET_PATH =
  '/information-management/crops/:crop/:variety/season/:season/age/:ageId/zone/:zoneId/property/:propertyId'

const SEASON = 'season-grape-forward-pruning-grape-sonaka'
const AGE = 'age-grape-forward-pruning-bearing-grape-sonaka'

/** Where the browser tests find one in the demo, and what it belongs to. */
export const SAMPLE_VARIETY = '/information-management/crops/KIRVO_CROP_GRAPE/GRAPE_SONAKA'
export const SAMPLE_SEASON = `${SAMPLE_VARIETY}/season/${SEASON}`
export const SAMPLE_AGE = `${SAMPLE_SEASON}/age/${AGE}`
export const sampleSet = (zone = 'zone-western-plateau') =>
  `${SAMPLE_AGE}/zone/${zone}/property/property-grape-sonaka_${SEASON}_${AGE}_${zone}`
