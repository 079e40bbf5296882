import type {
  CropPropertyRecord,
  CropStageRecord,
  PropertyBlock,
  PropertyKeys,
} from '../../../src/features/crop-knowledge/backend'
import { stageModels } from '../advice/risks'
import { ago, DAY } from '../clock'
import { cropKinds, type AgeClass, type CropKind, type CropSeason } from '../crops/crops'
import { enterStages, stagesOf } from '../crops/stages'
import { climaticZones } from '../land/places'
import { soils } from '../land/soils'
import { Table } from '../table'

const slug = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '-')
const setId = ({ varietyIdentifier, seasonId, ageId, climaticZoneId }: PropertyKeys) =>
  `property-${[varietyIdentifier, seasonId, ageId, climaticZoneId].map(slug).join('_')}`

/** How much water the crop takes rises until the fruit is full. */
const factorOf = (kind: CropKind, stage: number, stages: number) =>
  Math.round(kind.kc * (0.5 + 0.6 * Math.sin((Math.PI * (stage + 1)) / (stages + 1))) * 100) / 100

function stagesFor(kind: CropKind): CropStageRecord[] {
  const models = stageModels(kind.identifier)
  const stages = stagesOf(kind.identifier)
  return stages.map(({ stageName, stageStartGDD, stageEndGDD }, at) => {
    const { stageDiseases, stagePests } = models[at]!
    return {
      stageName,
      stageDuration: String(Math.max(1, Math.round((stageEndGDD - stageStartGDD) / kind.optimalGDD))),
      stageStartGDD: String(stageStartGDD),
      stageEndGDD: String(stageEndGDD),
      ...(stageDiseases.length && { stageDiseases }),
      ...(stagePests.length && { stagePests }),
      KC: factorOf(kind, at, stages.length),
    }
  })
}

function knownOf(kind: CropKind): PropertyBlock {
  const stages = stagesFor(kind)
  const { temperature, humidity } = kind.likes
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

function* firstSets(): Iterable<CropPropertyRecord> {
  for (const kind of cropKinds.all())
    for (const { identifier: varietyIdentifier } of kind.varieties)
      for (const season of kind.seasons) yield* setsOfSeason(kind, varietyIdentifier, season)
}

function* setsOfSeason(kind: CropKind, varietyIdentifier: string, { _id: seasonId, ages }: CropSeason) {
  const known = knownOf(kind)
  for (const age of ages)
    for (const { _id: climaticZoneId } of climaticZones) {
      const keys = { cropIdentifier: kind.identifier, varietyIdentifier, seasonId, ageId: age._id, climaticZoneId }
      const copiedFrom = { propertyId: setId({ ...keys, climaticZoneId: climaticZones[0]!._id }) }
      yield {
        _id: setId(keys),
        ...keys,
        ...(isWritten(age, climaticZoneId) && structuredClone(known)),
        ...(climaticZoneId === 'zone-west-coast' && { updatedViaCopy: { copiedFrom, copiedOn: ago(95 * DAY) } }),
      }
    }
}

/** What staff know of each variety, by season, age and climatic zone. */
export const propertySets = new Table<CropPropertyRecord>('cropProperties', firstSets)

export const propertySetOf = (keys: PropertyKeys) => propertySets.get(setId(keys))

/** The stages reach the growers whose crop is meant, wherever they live. */
export function changePropertySet(id: string, block: PropertyBlock) {
  const set = propertySets.update(id, block)
  if (!set || !block.stages?.length) return
  const spans = block.stages.map(({ stageName, stageStartGDD, stageEndGDD }) => ({
    stageName,
    stageStartGDD: Number(stageStartGDD),
    stageEndGDD: Number(stageEndGDD),
  }))
  spans.sort((a, b) => a.stageStartGDD - b.stageStartGDD)
  enterStages(set.varietyIdentifier, set.seasonId, set.ageId, spans)
}

export function addPropertySet(keys: PropertyKeys, block: Partial<CropPropertyRecord> = {}) {
  return propertySetOf(keys) ?? propertySets.insert({ ...block, ...keys, _id: setId(keys) })
}
