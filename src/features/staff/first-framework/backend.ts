/*
 * Describes what the crop and soil pages exchange with the server, purely as types. Records form
 * the base, and the interfaces for methods and publications use them as arguments and results. The
 * module declaration at the end merges these interfaces into those of the call module, which makes
 * the names and their signatures known there. Sets of crop properties are addressed throughout by
 * the keys of PropertyKeys or PropertySelector.
 */
import type { PropertyKeys, PropertySelector } from '@/features/staff/propertyKeys'
import type { CropAge } from '@/format'

export interface CropLibraryRecord {
  _id: string
  identifier: string
  crop: string
}

export interface CropVarietyRecord {
  _id: string
  identifier: string
  variety: string
  cropIdentifier: string
}

/** A name and a value that staff have added, both as typed. */
export interface AddedProperty {
  property: string
  value: string
}

export interface SoilTypeRecord {
  _id: string
  identifier: string
  soil: string
  createdOn: Date
  /**
   * Both the block and its fields can be absent, so a reader has to allow for gaps at either
   * level.
   */
  mainProperties?: { cropDuration?: string; favourableSoil?: string; addedProperties?: AddedProperty[] }
}

/** Numbers are texts as typed; `sowingTime` is a "DD/MM/YYYY". */
export interface MainPropertiesRecord {
  sowingTime?: string
  cropDuration?: string
  favourableSoil?: string
  baseTemperature?: string
  totalGDD?: string
  totalYield?: string
  diseases?: string
  pests?: string
  /**
   * This may be a text, and the text 'false' is truthy, so a plain truth test isn't enough.
   */
  enableChillingHours?: boolean | string
  addedProperties?: AddedProperty[]
}

/**
 * The two unions multiply to eight keys, from 'temperatureMin' to 'phMax'.
 */
type ClimateLimit = `${'temperature' | 'humidity' | 'ec' | 'ph'}${'Min' | 'Max'}`

export interface ClimatePropertiesRecord extends Partial<Record<ClimateLimit, string>> {
  /**
   * Added climate properties carry a range, unlike the single value of an AddedProperty.
   */
  addedProperties?: { property: string; minValue: string; maxValue: string }[]
}

export interface CropStageRecord {
  stageName: string
  stageDuration?: string
  /**
   * Required, and a text: compare it as a number, since '1000' sorts before '200' as text.
   */
  stageStartGDD: string
  stageEndGDD: string
  /** Absent while nobody has picked any. */
  stageDiseases?: string[]
  stagePests?: string[]
  KC?: number
}

/**
 * The undefined in the value type makes callers check a lookup, as a key may have no entry.
 */
export type WaterRequirement = Record<string, { waterRatio: number; waterThreshold: number } | undefined>

/** What is known of a crop variety in one season, at one age and in one zone. */
export interface CropPropertyRecord extends PropertyKeys {
  _id: string
  mainProperties?: MainPropertiesRecord
  climateProperties?: ClimatePropertiesRecord
  stages?: CropStageRecord[]
  waterRequirement?: WaterRequirement
  updatedViaCopy?: { copiedFrom?: { propertyId?: string }; copiedOn?: Date }
}

/** A set with its names, as the lists below the cards hand it to their calls. */
export interface PageInfo extends PropertyKeys {
  cropPropertyId: string
  seasonName: string
  climaticZoneName: string
  ageName: string
}

/** One block goes out whole, in place of the stored one. */
export type PropertyBlock = Partial<
  Pick<CropPropertyRecord, 'mainProperties' | 'climateProperties' | 'stages' | 'waterRequirement'>
>

export interface PropertyNames {
  crop?: string
  variety?: string
  season?: string
  zone?: string
  age?: CropAge
}

export interface ModelRecord {
  modelIdentifier: string
  modelName: string
}

/** Between which degree days, and which days, a group of sprays helps. */
export interface SprayGroup {
  group: string
  /**
   * Number or text, so convert before calculating: '5' + 1 gives '51'.
   */
  gddMin?: number | string
  gddMax?: number | string
}

export interface ChemicalRecord {
  chemicalName: string
  preHarvestInterval?: number | string
}

export interface SprayGroupDetail extends SprayGroup {
  datMin?: number | string
  datMax?: number | string
  INORGANIC?: ChemicalRecord[]
  ORGANIC?: ChemicalRecord[]
  /** Names to show, by chemical. */
  localization?: Record<string, string>
}

export interface ChemicalMethods {
  getDiseasePestModelList(of: PageInfo): ModelRecord[]
  getModelNameFromIdentifier(model: string): string
  /**
   * Lists the groups without chemicals; those of one group come from the next method, which also
   * needs the group's identifier.
   */
  getModelChemicalList(of: PropertySelector & { modelIdentifier: string }): { stages?: SprayGroup[] } | undefined
  getModelGroupChemicalList(
    of: PropertySelector & { modelIdentifier: string; groupIdentifier: string },
  ): SprayGroupDetail | undefined
}

export interface CropKnowledgeMethods {
  createNewCrop(name: string): unknown
  createNewCropVariety(crop: string, name: string): unknown
  cloneCropVariety(crop: string, name: string, fromVariety: string): unknown
  createNewSoilType(name: string): unknown
  /**
   * The block can carry only the main properties; which soil is meant is told by the second
   * argument.
   */
  updateSoilProprties(block: Pick<SoilTypeRecord, 'mainProperties'>, soil: string): unknown

  /**
   * Accepts a selector with keys still missing and may find nothing, whereas the update below
   * needs the full selector.
   */
  getCropPropertyBySeasonAgeZoneId(of: Partial<PropertySelector>): CropPropertyRecord | undefined
  getDetailsForCropPropertiesPage(propertyId: string): PropertyNames | undefined
  getSeasonAgeClimaticZoneName(
    season: string,
    age: string,
    zone: string,
  ): { seasonName?: string; climaticZoneName?: string; age?: CropAge } | undefined
  /**
   * As a block replaces the stored one, changing only `totalYield` still means sending the other
   * main properties along, or they are lost.
   */
  updateCropVarietyProprtiesBySeasonAgeZone(block: PropertyBlock, of: PropertySelector): unknown
  /**
   * The inner list is optional too, so flattening the answer has to skip entries without one.
   */
  getAllDiseaseNames(): { disease?: { identifier: string }[] }[]
  getAllPestNames(): { pest?: { identifier: string }[] }[]
  getAllSoilTypes(): { identifier: string; soil: string }[]
}

/**
 * Parameters are those of the subscription; the result names the collection it fills and the type
 * of one record in it.
 */
export interface CropKnowledgePublications {
  getExistingCrops(): { kirvoCropsLibrary: CropLibraryRecord }
  getCropVarieties(crop: string): { kirvoCropVarieties: CropVarietyRecord }
  getCropVarietiesByIdentifier(crop: string, variety: string): { kirvoCropVarieties: CropVarietyRecord }
  getExistingSoilTypes(): { kirvoSoilLibrary: SoilTypeRecord }
  getSoilTypeByIdentifier(soil: string): { kirvoSoilLibrary: SoilTypeRecord }
}

/**
 * Interfaces of the same name merge, so this adds to the call module's methods and publications
 * instead of replacing them.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends CropKnowledgeMethods, ChemicalMethods {}
  interface Publications extends CropKnowledgePublications {}
}
