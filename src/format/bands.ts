/** Readings from `startRange` to `endRange`, in the unit in which they are shown. Bands come lowest first. */
export interface OptimumRangeBand {
  status: string
  startRange: number
  endRange: number
}

type Bands = readonly OptimumRangeBand[] | null | undefined

const isIn = (band: OptimumRangeBand, value: number) => band.startRange <= value && value < band.endRange
const isUpTo = (band: OptimumRangeBand, value: number) => band.startRange <= value && value <= band.endRange
const isLast = (band: OptimumRangeBand, bands: Bands) => band === bands?.at(-1)

/** Sensor cards: the first band that holds the value; its end belongs to the next one, the last is open upward. */
export const readingBand = (bands: Bands, value: number) =>
  bands?.find((band) => isIn(band, value) || (isLast(band, bands) && value >= band.startRange))

/** The colour of soil moisture: as on the cards, but a band's end still belongs to it. */
export const soilMoistureBand = (bands: Bands, value: number) =>
  bands?.find((band) => isUpTo(band, value) || (isLast(band, bands) && value >= band.startRange))

/** Dials: where bands overlap, the later one is drawn on top and counts. */
export const dialBand = (bands: Bands, value: number) =>
  bands?.findLast((band) => isIn(band, value) || (isLast(band, bands) && value >= band.endRange))

/** The small gauges of older cards: both ends belong to a band, the later one counts. */
export const gaugeBand = (bands: Bands, value: number) => bands?.findLast((band) => isUpTo(band, value))
