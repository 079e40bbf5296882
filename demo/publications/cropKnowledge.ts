/*
 * Feeds the library of crops, their varieties and the soil types to staff who hold one right. That
 * right is checked whenever documents are read, in the two helpers or in the crop list itself.
 * Lookups of a single entry filter the same lists as the full feeds, so both give records of the
 * same shape.
 */
import type { CropKnowledgePublications, SoilTypeRecord } from '../../src/features/staff/first-framework/backend'
import type { Caller } from '../protocol/caller'
import type { Feeds } from '../protocol/publication'
import { cropKind, cropKinds, soils } from '../world'

const varieties = (caller: Caller, crop: string) => {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  // An unknown crop gives an empty list. The crop is added to each variety because the variety is
  // stored inside its crop, and `_id` repeats its identifier.
  return (cropKind(crop)?.varieties ?? []).map((variety) => ({
    _id: variety.identifier,
    ...variety,
    cropIdentifier: crop,
  }))
}

const soilRecords = (caller: Caller, chosen: (soil: SoilTypeRecord) => boolean = () => true) => {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  // `dryAt` is taken out before the soil leaves the server.
  return soils.find(chosen).map(({ dryAt: _, ...soil }) => soil)
}

export const cropKnowledge: Feeds<CropKnowledgePublications> = {
  getExistingCrops() {
    const documents = () => {
      this.need('VIEW_INFORMATION_MANAGEMENT')
      return cropKinds.all().map(({ _id, identifier, crop }) => ({ _id, identifier, crop }))
    }
    return [{ collection: 'kirvoCropsLibrary', tables: [cropKinds], documents }]
  },
  getCropVarieties(crop) {
    return [{ collection: 'kirvoCropVarieties', tables: [cropKinds], documents: () => varieties(this, crop) }]
  },
  getCropVarietiesByIdentifier(crop, variety) {
    // Still a list: an identifier that matches nothing gives no documents rather than an error.
    const documents = () => varieties(this, crop).filter(({ identifier }) => identifier === variety)
    return [{ collection: 'kirvoCropVarieties', tables: [cropKinds], documents }]
  },
  getExistingSoilTypes() {
    return [{ collection: 'kirvoSoilLibrary', tables: [soils], documents: () => soilRecords(this) }]
  },
  getSoilTypeByIdentifier(soil) {
    const documents = () => soilRecords(this, ({ identifier }) => identifier === soil)
    return [{ collection: 'kirvoSoilLibrary', tables: [soils], documents }]
  },
}
