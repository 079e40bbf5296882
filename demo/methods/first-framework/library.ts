/*
 * Adds crops, varieties and soil types to the knowledge library, and edits the properties of
 * soils. Names pass through nameFrom, which also checks the right to add, and are turned into
 * identifiers with codeOf. Copying a variety builds on adding one: first the new variety, then its
 * seasons, then the files of their property sets.
 */
import type { CropKnowledgeMethods } from '../../../src/features/staff/first-framework/backend'
import type { Caller } from '../../protocol/caller'
import {
  addCropKind,
  addSoil,
  codeOf,
  copyConfigurations,
  copySeason,
  cropKind,
  cropKinds,
  propertySets,
  seasonsOf,
  soils,
} from '../../world'
import type { Handlers } from '../handlers'

type LibraryMethods = Pick<
  CropKnowledgeMethods,
  'createNewCrop' | 'createNewCropVariety' | 'cloneCropVariety' | 'createNewSoilType' | 'updateSoilProprties'
>

function nameFrom(caller: Caller, name: unknown) {
  caller.need('ADD_INFORMATION_MANAGEMENT')
  // A name whose code is empty or consists only of underscores is refused, as it would give a
  // meaningless identifier. The name is returned as typed, not as its code.
  return typeof name === 'string' && codeOf(name).replaceAll('_', '') ? name : caller.fail(400, 'Enter a name')
}

function addVariety(caller: Caller, crop: string, name: string) {
  const variety = nameFrom(caller, name)
  const kind = cropKind(crop) ?? caller.fail(404, 'Unknown crop')
  // 'Black Sonaka' under KIRVO_CROP_GRAPE becomes GRAPE_BLACK_SONAKA.
  const identifier = `${kind.identifier.replace('KIRVO_CROP_', '')}_${codeOf(variety)}`
  // Compares identifiers and not the typed names, so two spellings with the same code count as one
  // variety.
  if (kind.varieties.some((other) => other.identifier === identifier)) caller.fail(409, 'This variety exists already')
  cropKinds.update(crop, { varieties: [...kind.varieties, { identifier, variety }] })
  return identifier
}

export const library: Handlers<LibraryMethods> = {
  createNewCrop(name) {
    const crop = nameFrom(this, name)
    const identifier = `KIRVO_CROP_${codeOf(crop)}`
    if (cropKind(identifier)) this.fail(409, 'This crop exists already')
    addCropKind(identifier, crop)
  },

  createNewCropVariety(crop, name) {
    addVariety(this, crop, name)
  },

  cloneCropVariety(crop, name, fromVariety) {
    // Looked up before anything is added, so an unknown source leaves no empty variety behind.
    const source =
      cropKind(crop)?.varieties.find(({ identifier }) => identifier === fromVariety) ??
      this.fail(404, 'Unknown variety')
    const varietyIdentifier = addVariety(this, crop, name)
    for (const season of seasonsOf(fromVariety)) copySeason(season, { varietyIdentifier })
    // The seasons must be copied first, because this loop goes through the sets that came with
    // them. Each copied set remembers its original, whose files are then copied too; sets without
    // an original are passed over.
    for (const set of propertySets.find((set) => set.varietyIdentifier === varietyIdentifier)) {
      const original = propertySets.get(set.updatedViaCopy?.copiedFrom?.propertyId)
      if (original) copyConfigurations(original, set, source.variety)
    }
  },

  createNewSoilType(name) {
    const soil = nameFrom(this, name)
    if (soils.get(`KIRVO_SOIL_${codeOf(soil)}`)) this.fail(409, 'This soil type exists already')
    addSoil(soil)
  },

  updateSoilProprties(block, identifier) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // Missing parts become empty text or an empty list. The block is then rebuilt from known
    // fields only, each turned into a string.
    const { cropDuration = '', favourableSoil = '', addedProperties = [] } = block?.mainProperties ?? {}
    const mainProperties = {
      cropDuration: String(cropDuration),
      favourableSoil: String(favourableSoil),
      addedProperties: addedProperties.map(({ property, value }) => ({
        property: String(property),
        value: String(value),
      })),
    }
    // The store's falsy answer to the update is how an unknown soil is noticed.
    if (!soils.update(String(identifier), { mainProperties })) this.fail(404, 'Unknown soil type')
  },
}
