/*
 * Maintains crop seasons, the age ranges within them, the property sets that belong to ages, and
 * climatic zones. Reading needs a signed-in user; each change needs the permission for information
 * management, asked for first. The helpers at the top turn loose input into known rows or clean
 * values, or fail, so handlers can use their results directly. Ages have no table of their own
 * here: they are a list inside their season, and a change to one writes the whole list back.
 */
import { randomUUID } from 'node:crypto'
import type { AgeRange, CropSeasonsMethods, VarietyKeys } from '../../../src/features/staff/seasons-ages-zones/backend'
import type { Caller } from '../../protocol/caller'
import {
  climaticZones,
  copyAge,
  copyPlanner,
  copyPropertySet,
  copySeason,
  cropKind,
  cropSeasons,
  propertySets,
  seasonKey,
  seasonOfAge,
  setsOfAge,
  type AgeClass,
} from '../../world'
import type { Handlers } from '../handlers'

const newId = (kind: string) => `${kind}-${randomUUID()}`
const text = (value: unknown) => (typeof value === 'string' ? value : '')

function nameFrom(caller: Caller, name: unknown) {
  return text(name).trim() || caller.fail(400, 'Enter a name')
}

function varietyFrom(caller: Caller, { cropIdentifier, varietyIdentifier }: VarietyKeys) {
  // The variety has to belong to the given crop; a known variety under another crop fails.
  const isKnown = cropKind(cropIdentifier)?.varieties.some(({ identifier }) => identifier === varietyIdentifier)
  return isKnown ? { cropIdentifier, varietyIdentifier } : caller.fail(404, 'Unknown variety')
}

const seasonFrom = (caller: Caller, id: unknown) => cropSeasons.get(text(id)) ?? caller.fail(404, 'Unknown season')
const seasonOf = (caller: Caller, ageId: unknown) => seasonOfAge(text(ageId)) ?? caller.fail(404, 'Unknown age')

/**
 * An open range stores its lower end twice: from 90 without a cap becomes min 90, max 90 and
 * noUpperCap. Otherwise min must be below max, so 30 to 30 fails. A missing range turns into NaN,
 * which the sum catches for either end.
 */
function rangeFrom(caller: Caller, range: AgeRange | undefined): NonNullable<AgeClass['range']> {
  const min = Number(range?.min)
  const noUpperCap = range?.noUpperCap === true
  const max = noUpperCap ? min : Number(range?.max)
  if (Number.isNaN(min + max) || (!noUpperCap && min >= max)) caller.fail(400, 'Enter a range of ages')
  return { min, max, ...(noUpperCap && { noUpperCap }) }
}

export const cropSeasonMethods: Handlers<CropSeasonsMethods> = {
  getVarietiesForSpecificCrop(crop) {
    this.signedIn()
    return (cropKind(crop)?.varieties ?? []).map(({ identifier, variety }) => ({
      _id: identifier,
      identifier,
      variety,
    }))
  },

  updateCropSeason({ id, name, key, ...keys }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    const named = nameFrom(this, name)
    // An existing season only changes its name; its key and variety stay, whatever else was sent.
    if (id) cropSeasons.update(seasonFrom(this, id)._id, { name: named })
    else {
      const variety = varietyFrom(this, keys)
      cropSeasons.insert({
        _id: newId('season'),
        name: named,
        key: text(key) || seasonKey(named),
        ...variety,
        ages: [],
      })
    }
  },

  deleteCropSeason(id) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    cropSeasons.remove(seasonFrom(this, id)._id)
  },

  cloneCropSeason({ seasonId, name, key, ...keys }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    const source = seasonFrom(this, seasonId)
    const named = nameFrom(this, name)
    copySeason(source, { name: named, key: text(key) || seasonKey(named), ...varietyFrom(this, keys) })
  },

  updateCropAge({ id, range, seasonId }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // For an existing age the season is found through the age, and the seasonId that was sent is
    // ignored.
    const season = id ? seasonOf(this, id) : seasonFrom(this, seasonId)
    const known = rangeFrom(this, range)
    const ages = id
      ? season.ages.map((age) => (age._id === id ? { ...age, range: known } : age))
      : [...season.ages, { _id: newId('age'), range: known }]
    cropSeasons.update(season._id, { ages })
  },

  deleteCropAge(id) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    const season = seasonOf(this, id)
    cropSeasons.update(season._id, { ages: season.ages.filter(({ _id }) => _id !== id) })
  },

  toggleSeasonsAgeDisabled(id) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    const { _id, ages, otherAges } = seasonFrom(this, id)
    const isDisabled = ages.some(({ isForAgeDisabledSeason }) => isForAgeDisabledSeason)
    const wholeSeason = { _id: newId('age'), isForAgeDisabledSeason: true }
    // Swaps the active list with the one set aside. The first time there is none, so ages a and b
    // give way to a single age for the whole season. The next toggle brings a and b back with
    // their ids and sets the single one aside.
    cropSeasons.update(_id, { ages: otherAges ?? (isDisabled ? [] : [wholeSeason]), otherAges: ages })
  },

  cloneCropAge({ fromAge, seasonId }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    const source = seasonOf(this, fromAge).ages.find(({ _id }) => _id === fromAge)
    const season = seasonFrom(this, seasonId)
    // An age for the whole season has no range, so its clone covers everything from 0 upwards.
    const range = source?.range ?? { min: 0, max: 0, noUpperCap: true }
    const age = { _id: newId('age'), range: { ...range } }
    // The age is stored before its contents are copied, so copyAge receives the id of an age that
    // exists.
    cropSeasons.update(season._id, { ages: [...season.ages, age] })
    copyAge(fromAge, age._id)
  },

  copyAgeToAnotherAge({ copyFrom, copyTo, isPlannerCopy }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    if ('ageId' in copyTo) {
      // These two calls only check that both ages exist; their results are not needed.
      seasonOf(this, copyFrom?.ageId)
      seasonOf(this, copyTo.ageId)
      return copyAge(copyFrom.ageId, copyTo.ageId, isPlannerCopy === true ? copyPlanner : undefined)
    }
    const source = propertySets.get(text(copyFrom?._id)) ?? this.fail(404, 'Unknown set of properties')
    const targets = Array.isArray(copyTo?._id?.$in) ? copyTo._id.$in.map(text) : []
    // All targets are checked before the first copy, so one unknown id leaves every set untouched.
    // Anything but a list of ids ends up empty and fails here as well.
    if (!targets.length || !targets.every((id) => propertySets.get(id))) this.fail(404, 'Unknown set of properties')
    // The source may be among the targets and is left out, so it is not copied onto itself.
    for (const id of targets.filter((id) => id !== source._id)) {
      copyPropertySet(source, id)
      if (isPlannerCopy === true) copyPlanner(source._id, id)
    }
  },

  getClimaticZonesForAgeSeason(ageId) {
    this.signedIn()
    const properties = setsOfAge(text(ageId)).map(
      ({ _id, cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId, zone }) => ({
        _id,
        cropIdentifier,
        varietyIdentifier,
        seasonId,
        ageId,
        climaticZoneId,
        zone: { name: zone.name },
      }),
    )
    return { properties }
  },

  getAgroClimaticZones() {
    this.signedIn()
    return climaticZones.all()
  },

  updateAgroClimaticZone({ id, name, country, pincodes }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // Both name and country must be filled in, and an update sends all three fields, so pincodes
    // that are left out become an empty list.
    const zone = {
      name: nameFrom(this, name),
      country: nameFrom(this, country),
      pincodes: Array.isArray(pincodes) ? pincodes.map(text) : [],
    }
    if (!id) climaticZones.insert({ _id: newId('zone'), ...zone })
    else if (!climaticZones.update(text(id), zone)) this.fail(404, 'Unknown zone')
  },

  deleteAgroClimaticZone(id) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    if (!climaticZones.get(text(id))) this.fail(404, 'Unknown zone')
    climaticZones.remove(id)
  },
}
