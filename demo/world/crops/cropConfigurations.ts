import type { CropV2PropertyRecord } from '../../../src/backend/records'
import { ObjectId } from '../../../src/backend/wireValues'
import { cropKind, cropKinds, type AgeClass, type CropKind } from './crops'
import { configurationKey } from './cropTexts'

type Row = Omit<CropV2PropertyRecord, '_id'>

const ANYWHERE = { country: 'DEFAULT', state: 'DEFAULT', district: 'DEFAULT' }
const ANY_HEIGHT = { elevationMin: 'DEFAULT', elevationMax: 'DEFAULT' }
const MAHARASHTRA = { country: 'India', state: 'Maharashtra', district: 'DEFAULT' }
const NASHIK = { ...MAHARASHTRA, district: 'Nashik' }

const pickedOften = ['KIRVO_CROP_TOMATO', 'KIRVO_CROP_CHILLI', 'KIRVO_CROP_CAPSICUM']

const yearsOf = ({ range }: AgeClass) =>
  range ? { ageMin: range.min, ageMax: range.noUpperCap ? 40 : range.max } : { ageMin: 0, ageMax: 0 }

/** Grapes are grown in two ways, and differently in the vineyards around Nashik. */
const waysOf = ({ identifier }: CropKind): Partial<Row>[] =>
  identifier === 'KIRVO_CROP_GRAPE'
    ? [
        { varietyType: 'FRESH_FRUIT', varietyClass: 'EXPORT', ...NASHIK, elevationMin: 1500, elevationMax: 2500 },
        { varietyType: 'FRESH_FRUIT', varietyClass: 'EXPORT', ...MAHARASHTRA },
        { varietyType: 'FRESH_FRUIT', varietyClass: 'EXPORT' },
        { varietyType: 'FRESH_FRUIT', varietyClass: 'HOME_MARKET' },
        { varietyType: 'RAISINS', varietyClass: 'HOME_MARKET' },
      ]
    : [{ varietyType: 'FRESH_FRUIT', varietyClass: 'HOME_MARKET' }]

function rowsOf(kind: CropKind, varietyIdentifier: string): Row[] {
  const harvestType = pickedOften.includes(kind.identifier) ? 'multiple' : 'single'
  const seasons = kind.seasons.length ? kind.seasons : [{ name: 'Annual', ages: [{ _id: '' }] }]
  return waysOf(kind).flatMap((way) =>
    seasons.flatMap(({ name, ages }) =>
      ages.map((age) => ({
        cropIdentifier: kind.identifier,
        varietyIdentifier,
        season: configurationKey(name),
        ...yearsOf(age),
        ...ANYWHERE,
        ...ANY_HEIGHT,
        ...way,
        mainProperties: { harvestType },
      })),
    ),
  )
}

/** How every variety of the second framework grows, by place, season and age. */
export const cropConfigurations: CropV2PropertyRecord[] = cropKinds
  .all()
  .flatMap((kind) => kind.varieties.flatMap(({ identifier }) => rowsOf(kind, identifier)))
  .map((row, at) => ({ _id: new ObjectId((at + 1).toString(16).padStart(24, '0')), ...row }))

/** The crop with which a plot is planted under a configuration. */
export function cropOfConfiguration(id: unknown) {
  const found = cropConfigurations.find(({ _id }) => _id.equals(id))
  const kind = cropKind(found?.cropIdentifier)
  const variety = kind?.varieties.find(({ identifier }) => identifier === found?.varietyIdentifier)
  if (!found || !kind || !variety) return undefined
  const { _id, varietyType, varietyClass, season, ageMin, ageMax } = found
  const name = kind.seasons.find(({ name }) => configurationKey(name) === season)?.name
  return {
    cropIdentifier: kind.identifier,
    cropName: kind.crop,
    varietyIdentifier: variety.identifier,
    varietyName: variety.variety,
    ...(name && { season: { id: season, name } }),
    propertyId: _id,
    varietyType,
    varietyClass,
    ageMin,
    ageMax,
  }
}
