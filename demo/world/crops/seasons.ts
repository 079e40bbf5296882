import { slugOf } from '../codes'
import { Table } from '../table'
import { cropKinds, type AgeClass } from './crops'

/** When a variety grows, and the ages at which its trees and vines differ. */
export interface VarietySeason {
  _id: string
  name: string
  /** Under which its name is translated. */
  key: string
  cropIdentifier: string
  varietyIdentifier: string
  ages: AgeClass[]
  /** Those that come back when its ages are switched on or off again. */
  otherAges?: AgeClass[]
}

export const seasonKey = (name: string) => `crop_season_management_season_name_${name.trim().replaceAll(' ', '_')}`

function* firstSeasons(): Iterable<VarietySeason> {
  for (const { identifier: cropIdentifier, varieties, seasons } of cropKinds.all())
    for (const { identifier: varietyIdentifier } of varieties)
      for (const { _id, name, ages } of seasons) {
        const own = (id: string) => `${id}-${slugOf(varietyIdentifier)}`
        yield {
          _id: own(_id),
          name,
          key: seasonKey(name),
          cropIdentifier,
          varietyIdentifier,
          ages: ages.map((age) => ({ ...age, _id: own(age._id) })),
        }
      }
}

export const cropSeasons = new Table<VarietySeason>('cropSeasons', firstSeasons)

export const seasonsOf = (varietyIdentifier: string) =>
  cropSeasons.find((season) => season.varietyIdentifier === varietyIdentifier)

export const seasonOfAge = (ageId: string) =>
  cropSeasons.find(({ ages, otherAges = [] }) => [...ages, ...otherAges].some(({ _id }) => _id === ageId))[0]
