import type { DripDetails } from '../../../src/backend/records'
import type { MoistureBand } from '../../../src/features/staff/crop-defaults/backend'
import { newBands } from '../../../src/features/staff/crop-defaults/soils/bands'
import { ago, DAY } from '../clock'
import { Table } from '../table'

/** Roots of crops that nobody has measured, in cm. */
const USUAL_DEPTH = 60

const depths: Record<string, number> = {
  KIRVO_CROP_APPLE: 100,
  KIRVO_CROP_BANANA: 60,
  KIRVO_CROP_CAPSICUM: 45,
  KIRVO_CROP_CHILLI: 45,
  KIRVO_CROP_GRAPE: 90,
  KIRVO_CROP_GUAVA: 90,
  KIRVO_CROP_MANGO: 120,
  KIRVO_CROP_ONION: 30,
  KIRVO_CROP_POMEGRANATE: 75,
  KIRVO_CROP_TOMATO: 60,
}
const rowsOf = <T>(byCrop: Record<string, T>) => Object.entries(byCrop).map(([_id, value]) => ({ _id, value }))

/** cm, as staff have typed them. */
export const rootZones = new Table<{ _id: string; value: number | string }>('rootZones', () => rowsOf(depths))

/** Minutes: a shorter irrigation is not worth the way to the pump. */
export const irrigationCutoffs = new Table<{ _id: string; value: number }>('irrigationCutoffs', () =>
  rowsOf({ KIRVO_CROP_CHILLI: 5, KIRVO_CROP_GRAPE: 10, KIRVO_CROP_POMEGRANATE: 10, KIRVO_CROP_TOMATO: 0 }),
)

interface Noted {
  _id: string
  cropName: string
  createdOn: Date
  updatedOn: Date
}

/** How the drip lines of a crop lie where nobody says otherwise. */
export const dripSystems = new Table<Noted & { details: DripDetails }>('dripSystems', () => {
  const lines: [string, number, number, number, number, number][] = [
    ['Banana', 1.5, 1.8, 2, 90, 4],
    ['Capsicum', 0.4, 1.5, 1, 90, 2],
    ['Chilli', 0.4, 1.2, 1, 90, 2],
    ['Grape', 1.2, 2.7, 2, 90, 4],
    ['Guava', 3, 4, 4, 85, 4],
    ['Mango', 4, 5, 4, 85, 8],
    ['Onion', 0.3, 0.6, 1, 90, 2],
    ['Pomegranate', 3, 4.5, 4, 88, 4],
    ['Potato', 0.3, 0.9, 1, 90, 2],
    ['Tomato', 0.45, 1.5, 1, 90, 2],
  ]
  return lines.map(([cropName, emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate], at) => ({
    _id: `KIRVO_CROP_${cropName.toUpperCase()}`,
    cropName,
    createdOn: ago((200 - at) * DAY),
    updatedOn: ago((40 - at) * DAY),
    details: { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate },
  }))
})

/** Minutes for which the pump runs at least. */
export const dripTimes = new Table<Noted & { dripTime: number }>('dripTimes', () =>
  (
    [
      ['Grape', 20],
      ['Pomegranate', 30],
      ['Tomato', 15],
    ] as const
  ).map(([cropName, dripTime], at) => ({
    _id: `KIRVO_CROP_${cropName.toUpperCase()}`,
    cropName,
    dripTime,
    createdOn: ago((180 - at) * DAY),
    updatedOn: ago((30 - at) * DAY),
  })),
)

interface SoilContributionRow {
  _id: string
  soil: string
  bands: MoistureBand[]
  createdOn: Date
  updatedOn: Date
}

/** Only wet soils have water to spare. */
export const soilContributions = new Table<SoilContributionRow>('soilContributions', () =>
  (
    [
      ['Sandy loam', 10],
      ['Silt loam', 15],
      ['Heavy clay', 20],
    ] as const
  ).map(([soil, share], at) => ({
    _id: `KIRVO_SOIL_${soil.toUpperCase().replace(' ', '_')}`,
    soil,
    bands: newBands().map((band) => ({ ...band, contribution: Math.max(0, band.min - 70) * (share / 10) })),
    createdOn: ago((150 - at) * DAY),
    updatedOn: ago((25 - at) * DAY),
  })),
)

/** mm that the upper and the lower layer of soil can lack together. */
const ROOM = 80

/** How much of the missing water there is to give: roots that reach deeper drink more, and the soil gives its share. */
export function shareToGive(crop: string | undefined, soil: string | undefined, missing: number) {
  const depth = Number(rootZones.get(crop)?.value)
  const deeper = depth > 0 ? depth / (depths[crop ?? ''] ?? USUAL_DEPTH) : 1
  const moisture = 100 - (100 * missing) / ROOM
  const band = soilContributions.get(soil)?.bands.findLast(({ min }) => moisture >= min)
  return deeper * Math.max(0, 1 - (band?.contribution ?? 0) / 100)
}
