/*
 * Fills a table with one property set for each variety, season, age and climatic zone, and finds
 * sets again by the same keys. The generators walk from crop to variety to season to zone, and
 * knownOf turns the crop's figures and stages into the texts that staff would see. A set's id is
 * worked out from its keys, so seeding, lookup and later inserts agree without a separate index.
 */
import type {
  CropPropertyRecord,
  CropStageRecord,
  PropertyBlock,
} from '../../../src/features/staff/first-framework/backend'
import type { PropertyKeys } from '../../../src/features/staff/propertyKeys'
import { ago, DAY } from '../clock'
import { slugOf } from '../codes'
import { climaticZones } from '../land/places'
import { soils } from '../land/soils'
import { Table } from '../table'
import { cropKinds, type AgeClass, type CropKind } from './crops'
import { stageModels } from './riskModels'
import { seasonsOf, type VarietySeason } from './seasons'
import { factorInStage, stagesOf } from './stages'

/**
 * The crop is left out, as a variety's identifier already begins with the crop's code. The order
 * of the parts matters: lookups rebuild the id instead of searching.
 */
export const propertySetId = ({ varietyIdentifier, seasonId, ageId, climaticZoneId }: PropertyKeys) =>
  `property-${[varietyIdentifier, seasonId, ageId, climaticZoneId].map(slugOf).join('_')}`

function stagesFor(kind: CropKind): CropStageRecord[] {
  const models = stageModels(kind.identifier)
  const stages = stagesOf(kind.identifier)
  // Models are matched by position, which holds because stageModels walks the same list of stages.
  return stages.map(({ stageName, stageStartGDD, stageEndGDD }, at) => {
    const { stageDiseases, stagePests } = models[at]!
    // Days are the stage's degree days over those of a good day, and at least 1: with 14 a day, a
    // span of 100 gives 7, and a span of 5 would round to 0 but gives 1. Empty lists of models
    // leave their key out altogether.
    return {
      stageName,
      stageDuration: String(Math.max(1, Math.round((stageEndGDD - stageStartGDD) / kind.optimalGDD))),
      stageStartGDD: String(stageStartGDD),
      stageEndGDD: String(stageEndGDD),
      ...(stageDiseases.length && { stageDiseases }),
      ...(stagePests.length && { stagePests }),
      KC: factorInStage(kind.kc, at, stages.length),
    }
  })
}

function knownOf(kind: CropKind): PropertyBlock {
  const stages = stagesFor(kind)
  const { temperature, humidity } = kind.likes
  // Duration and total follow from the stages, so the set agrees with itself; a crop needs at
  // least one stage. The thresholds start at each soil's own dry point, which changeWater also
  // takes as the usual one.
  return {
    mainProperties: {
      sowingTime: '15/10/2026',
      cropDuration: String(stages.reduce((days, { stageDuration }) => days + Number(stageDuration), 0)),
      favourableSoil: 'Sandy loam',
      baseTemperature: String(kind.baseTemperature),
      totalGDD: stages.at(-1)!.stageEndGDD,
      totalYield: '9.5',
      enableChillingHours: kind.crop === 'Apple',
      addedProperties: [],
    },
    climateProperties: {
      temperatureMin: String(temperature[0]),
      temperatureMax: String(temperature[1]),
      humidityMin: String(humidity[0]),
      humidityMax: String(humidity[1]),
      ecMin: '0.8',
      ecMax: '2.2',
      phMin: '5.5',
      phMax: '7',
      addedProperties: [],
    },
    stages,
    waterRequirement: Object.fromEntries(
      soils.all().map(({ identifier, dryAt }) => [identifier, { waterRatio: 0.4, waterThreshold: dryAt }]),
    ),
  }
}

/** Potatoes have nothing yet, and of old trees in the mountains nobody has written anything. */
const isWritten = ({ range }: AgeClass, zone: string) => !(range?.noUpperCap && zone === 'zone-western-himalaya')

/**
 * A crop without varieties, or a variety without seasons, yields no sets.
 */
function* firstSets(): Iterable<CropPropertyRecord> {
  for (const kind of cropKinds.all())
    for (const { identifier } of kind.varieties)
      for (const season of seasonsOf(identifier)) yield* setsOfSeason(kind, season)
}

function* setsOfSeason(kind: CropKind, { _id: seasonId, varietyIdentifier, ages }: VarietySeason) {
  const known = knownOf(kind)
  for (const age of ages)
    for (const { _id: climaticZoneId } of climaticZones.all()) {
      const keys = { cropIdentifier: kind.identifier, varietyIdentifier, seasonId, ageId: age._id, climaticZoneId }
      // The same set in the first zone, named as the source of the west coast's.
      const copiedFrom = { propertyId: propertySetId({ ...keys, climaticZoneId: climaticZones.all()[0]!._id }) }
      // Where nothing is written, the set still exists with its keys alone. The others each get a
      // clone, since `known` is worked out once for the whole season.
      yield {
        _id: propertySetId(keys),
        ...keys,
        ...(isWritten(age, climaticZoneId) && structuredClone(known)),
        ...(climaticZoneId === 'zone-west-coast' && { updatedViaCopy: { copiedFrom, copiedOn: ago(95 * DAY) } }),
      }
    }
}

/** What staff know of each variety, by season, age and climatic zone. */
export const propertySets = new Table<CropPropertyRecord>('cropProperties', firstSets)

export const propertySetOf = (keys: PropertyKeys) => propertySets.get(propertySetId(keys))

/** By the key under which knowledge stands. */
export function propertySetAt(key: string) {
  // Parts are read by position and missing ones become empty. The crop plays no part in the
  // lookup, as the id doesn't contain it.
  const [cropIdentifier = '', varietyIdentifier = '', seasonId = '', ageId = '', climaticZoneId = ''] = key.split('/')
  return propertySetOf({ cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId })
}
