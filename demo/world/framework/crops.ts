/*
 * Keeps for each crop which properties tell its settings apart, and makes crops and varieties
 * known that a workbook brings. The first rows are derived from the known crop kinds; later ones
 * are written whole by changeFlags. Reading a crop without a row gives all flags as false.
 */
import type { CropV2Flag } from '../../../src/backend/records'
import { ago, DAY } from '../clock'
import { addCropKind, cropKind, cropKinds } from '../crops/crops'
import type { SheetRow } from '../knowledge/parses'
import { Table } from '../table'

type Flags = Partial<Record<CropV2Flag, boolean>>

/** By what the properties of a crop differ, as the last workbook says. */
interface FrameworkCropRow extends Flags {
  _id: string
  createdOn: Date
  updatedOn: Date
}

/**
 * Also the list of flags that changeFlags goes through: one that is missing here would never be
 * stored.
 */
const NONE = {
  varietyType: false,
  varietyClass: false,
  season: false,
  age: false,
  country: false,
  state: false,
  district: false,
  elevation: false,
} satisfies Flags

const places = { country: true, state: true, district: true, elevation: true }

/**
 * Later spreads win, so grapes alone get the flags for places. The age counts only if some season
 * has more than one. Each further crop is 9 days younger and was updated 3 days later: the second
 * was created 391 days ago and updated 57 days ago.
 */
const frameworkCrops = new Table<FrameworkCropRow>('frameworkCrops', () =>
  cropKinds.all().map(({ identifier: _id, seasons }, at) => ({
    _id,
    ...NONE,
    varietyType: true,
    varietyClass: true,
    season: seasons.length > 0,
    age: seasons.some(({ ages }) => ages.length > 1),
    ...(_id === 'KIRVO_CROP_GRAPE' && places),
    createdOn: ago((400 - at * 9) * DAY),
    updatedOn: ago((60 - at * 3) * DAY),
  })),
)

/** A crop that came with the first framework has no workbook yet. */
export const frameworkCrop = (identifier: string): Omit<FrameworkCropRow, 'createdOn' | 'updatedOn'> =>
  frameworkCrops.get(identifier) ?? { _id: identifier, ...NONE }

/**
 * For a variety, the name of its crop is cut off as well: GRAPE_THOMPSON_SEEDLESS with GRAPE gives
 * "Thompson seedless".
 */
const nameOf = (identifier: string, crop = '') => {
  const words = identifier.replace('KIRVO_CROP_', '').replace(`${crop}_`, '').replaceAll('_', ' ').toLowerCase()
  return words.charAt(0).toUpperCase() + words.slice(1)
}

/** Makes a crop and its variety known unless they are, by the names that their workbook gives. */
export function addVariety(cropIdentifier: string, varietyIdentifier: string, { CROP_NAME, VARIETY_NAME }: SheetRow) {
  // A name of nothing but spaces is trimmed to an empty one and falls back to the identifier, too.
  const kind = cropKind(cropIdentifier) ?? addCropKind(cropIdentifier, CROP_NAME?.trim() || nameOf(cropIdentifier))
  const variety = VARIETY_NAME?.trim() || nameOf(varietyIdentifier, cropIdentifier.replace('KIRVO_CROP_', ''))
  // A known variety keeps its name, so reading the same workbook again adds no duplicate.
  if (!kind.varieties.some(({ identifier }) => identifier === varietyIdentifier))
    cropKinds.update(kind._id, { varieties: [...kind.varieties, { identifier: varietyIdentifier, variety }] })
  return kind
}

/**
 * Only a real true sets a flag; "true", 1 or a flag left out turns it off.
 */
export function changeFlags(_id: string, given: Partial<Record<CropV2Flag, unknown>>) {
  const flags = Object.fromEntries(Object.keys(NONE).map((flag) => [flag, given[flag as CropV2Flag] === true]))
  const updatedOn = new Date()
  // The first creation date is carried over; a new row gets the same moment for both dates.
  frameworkCrops.insert({ _id, createdOn: frameworkCrops.get(_id)?.createdOn ?? updatedOn, ...flags, updatedOn })
}
