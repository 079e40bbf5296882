/*
 * Reads and changes the properties of a crop variety for a season, an age and a climatic zone, and
 * lists the diseases, pests and soils that go with them. Reads join ids to names from several
 * collections and leave a name undefined when its record is not found. The one write narrows the
 * input to known blocks before it reaches the shared sets.
 */
import type { CropKnowledgeMethods, PropertyBlock } from '../../../src/features/staff/first-framework/backend'
import {
  changePropertySet,
  climaticZones,
  cropKind,
  cropKinds,
  cropSeasons,
  propertySetOf,
  propertySets,
  riskModels,
  soils,
} from '../../world'
import type { Handlers } from '../handlers'

type PropertyMethods = Pick<
  CropKnowledgeMethods,
  | 'getCropPropertyBySeasonAgeZoneId'
  | 'getDetailsForCropPropertiesPage'
  | 'getSeasonAgeClimaticZoneName'
  | 'updateCropVarietyProprtiesBySeasonAgeZone'
  | 'getAllDiseaseNames'
  | 'getAllPestNames'
  | 'getAllSoilTypes'
>

/**
 * The only blocks a save may touch; another key in the input is dropped.
 */
const BLOCKS = ['mainProperties', 'climateProperties', 'stages', 'waterRequirement'] as const

/**
 * Gives one group for each crop that has models of this kind. Crops without one are left out, so a
 * position in the result does not match a position in `cropKinds`.
 */
const modelsByCrop = (kind: 'disease' | 'pest') =>
  cropKinds
    .all()
    .map((crop) => riskModels.filter((model) => model.kind === kind && model.crop === crop.identifier))
    .filter((models) => models.length)
    .map((models) => models.map(({ identifier }) => ({ identifier })))

export const cropProperties: Handlers<PropertyMethods> = {
  getCropPropertyBySeasonAgeZoneId({ cropIdentifier, varietyIdentifier, _id }) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    // An id decides alone: if it is unknown, there is no second try by crop and variety.
    if (_id) return propertySets.get(_id)
    // The short address names the variety alone.
    return propertySets.find(
      (set) => set.cropIdentifier === cropIdentifier && set.varietyIdentifier === varietyIdentifier,
    )[0]
  },

  getDetailsForCropPropertiesPage(id) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const set = propertySets.get(id)
    if (!set) return undefined
    const kind = cropKind(set.cropIdentifier)
    const season = cropSeasons.get(set.seasonId)
    return {
      crop: kind?.crop,
      variety: kind?.varieties.find(({ identifier }) => identifier === set.varietyIdentifier)?.variety,
      season: season?.name,
      zone: climaticZones.get(set.climaticZoneId)?.name,
      age: season?.ages.find(({ _id }) => _id === set.ageId),
    }
  },

  getSeasonAgeClimaticZoneName(seasonId, ageId, zoneId) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const season = cropSeasons.get(seasonId)
    const age = season?.ages.find(({ _id }) => _id === ageId)
    const climaticZoneName = climaticZones.get(zoneId)?.name
    // Season and age must both exist, or there is no answer; an unknown zone only leaves its name
    // undefined.
    return season && age && { seasonName: season.name, age, climaticZoneName }
  },

  updateCropVarietyProprtiesBySeasonAgeZone(blocks, of) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // The id is tried first, and the other details of `of` serve only when it finds nothing.
    const set = propertySets.get(String(of?._id)) ?? propertySetOf(of)
    if (!set) return this.fail(404, 'Unknown set of properties')
    // Null is ruled out by the first test, since its typeof is 'object' too. Given stages as an
    // object and waterRequirement as 5, only 'stages' remains and is saved.
    const known = BLOCKS.filter((name) => blocks?.[name] && typeof blocks[name] === 'object')
    if (!known.length) this.fail(400, 'Nothing to save')
    changePropertySet(set._id, Object.fromEntries(known.map((name) => [name, blocks[name]])) as PropertyBlock)
  },

  getAllDiseaseNames() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return modelsByCrop('disease').map((disease) => ({ disease }))
  },
  getAllPestNames() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return modelsByCrop('pest').map((pest) => ({ pest }))
  },
  getAllSoilTypes() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return soils.all().map(({ identifier, soil }) => ({ identifier, soil }))
  },
}
