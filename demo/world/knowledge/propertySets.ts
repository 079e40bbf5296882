/*
 * Keeps what is known of each variety by season, age and climatic zone, and carries changes on to
 * where growers' pages look them up. The first sets are generated from crop kinds, seasons and
 * zones. A change is written to the set and then spread, under the key of `keyOf`, into stages,
 * stage risks and water thresholds. Copies of sets, ages and seasons go the same way through
 * `changePropertySet`, so writing to the table directly would leave those other places behind.
 */
import { randomUUID } from 'node:crypto'
import type {
  CropPropertyRecord,
  CropStageRecord,
  PropertyBlock,
  WaterRequirement,
} from '../../../src/features/staff/first-framework/backend'
import type { PropertyKeys } from '../../../src/features/staff/propertyKeys'
import { stageChoices, stageModels } from '../advice/risks'
import { ago, DAY } from '../clock'
import { slugOf } from '../codes'
import { cropKinds, type AgeClass, type CropKind } from '../crops/crops'
import { cropSeasons, seasonOfAge, seasonsOf, type VarietySeason } from '../crops/seasons'
import { stageKey } from '../crops/cropTexts'
import { changeWarmth } from '../crops/growth'
import { enterStages, factorInStage, stagesOf } from '../crops/stages'
import { climaticZones } from '../land/places'
import { soils } from '../land/soils'
import { Table } from '../table'
import { keyOf } from './inForce'
import { enterRows, rowsInForce } from './parses'

/**
 * The crop takes no part in the id, so a set is found by the other four alone, and these have to
 * be unique across crops.
 */
const setId = ({ varietyIdentifier, seasonId, ageId, climaticZoneId }: PropertyKeys) =>
  `property-${[varietyIdentifier, seasonId, ageId, climaticZoneId].map(slugOf).join('_')}`

function stagesFor(kind: CropKind): CropStageRecord[] {
  const models = stageModels(kind.identifier)
  const stages = stagesOf(kind.identifier)
  return stages.map(({ stageName, stageStartGDD, stageEndGDD }, at) => {
    // Matched by position: `stageModels` must give an entry for each stage, in the order of
    // `stagesOf`.
    const { stageDiseases, stagePests } = models[at]!
    // The duration is the span in degree days over those of an optimal day, and at least one day:
    // 300 at 20 a day gives 15, while 5 would round to 0 and becomes 1. Empty lists of diseases or
    // pests leave their field out altogether.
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

/**
 * The crop's duration is the sum of the rounded stage durations, so the two agree. The last stage
 * gives the total of degree days, which is why a kind must have at least one stage.
 */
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
    for (const { identifier } of kind.varieties)
      for (const season of seasonsOf(identifier)) yield* setsOfSeason(kind, season)
}

/**
 * What is known depends on the kind alone, so it is worked out once and cloned for each set;
 * without the clone, sets would share their nested objects. A set for which `isWritten` says no
 * gets its keys and nothing else.
 */
function* setsOfSeason(kind: CropKind, { _id: seasonId, varietyIdentifier, ages }: VarietySeason) {
  const known = knownOf(kind)
  for (const age of ages)
    for (const { _id: climaticZoneId } of climaticZones.all()) {
      const keys = { cropIdentifier: kind.identifier, varietyIdentifier, seasonId, ageId: age._id, climaticZoneId }
      // Points to the set of the same variety, season and age in the first zone of the table; only
      // sets of the west coast carry it.
      const copiedFrom = { propertyId: setId({ ...keys, climaticZoneId: climaticZones.all()[0]!._id }) }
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

/** By the key under which knowledge stands. */
export function propertySetAt(key: string) {
  // Takes apart what `keyOf` has joined. A part that reads DEFAULT is passed on as it stands, and
  // a sixth one, such as the customer that `inForce` appends, is dropped.
  const [cropIdentifier = '', varietyIdentifier = '', seasonId = '', ageId = '', climaticZoneId = ''] = key.split('/')
  return propertySetOf({ cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId })
}

/** What staff enter reaches the growers whose crop is meant. */
export function changePropertySet(id: string, block: PropertyBlock) {
  const set = propertySets.get(id)
  if (!set) return
  const key = keyOf(set)
  // Read before the update, because `changeWater` compares the old thresholds with the new.
  const before = set.waterRequirement
  changeWarmth(() => propertySets.update(id, block))
  // Asks whether the field is named, not whether it has a value: a block without `stages` leaves
  // them alone, while `stages: undefined` passes on an empty list. The same holds for water below.
  if ('stages' in block) changeStages(key, block.stages ?? [])
  if ('waterRequirement' in block) changeWater(`water/${key}`, before, block.waterRequirement)
}

/** What nobody has changed stands behind the files for everybody. */
function changeWater(id: string, before: WaterRequirement = {}, after: WaterRequirement = {}) {
  // A threshold counts as changed against the earlier one, or against the soil's own `dryAt` if
  // there was none. With a `dryAt` of 30, a first entry of 30 gives no row and 35 gives one; going
  // back from 35 to 30 gives one again, which is needed to override the 35.
  const changed = Object.entries(after).filter(
    ([soil, said]) => said && said.waterThreshold !== (before[soil]?.waterThreshold ?? soils.get(soil)?.dryAt),
  )
  const rows = changed.map(([SOIL, said]) => ({ SOIL, WATER_THRESHOLD: String(said!.waterThreshold) }))
  // New rows come before the older ones, so whoever takes the first match for a soil gets the
  // latest value. Older rows stay only for soils that the new requirement still names.
  enterRows(id, [...rows, ...rowsInForce(id).filter(({ SOIL = '' }) => after[SOIL])])
}

function changeStages(key: string, stages: CropStageRecord[]) {
  const byStage: Record<string, string[]> = {}
  // Stages whose names give the same key share one list, so their diseases and pests are added
  // together.
  for (const { stageName, stageDiseases = [], stagePests = [] } of stages)
    (byStage[stageKey(stageName)] ??= []).push(...stageDiseases, ...stagePests)
  stageChoices.insert({ _id: key, byStage })
  const spans = stages.map(({ stageName, stageStartGDD, stageEndGDD }) => ({
    stageName,
    stageStartGDD: Number(stageStartGDD),
    stageEndGDD: Number(stageEndGDD),
  }))
  // Staff may enter stages in any order. The sort works on the new array and leaves the order in
  // the stored set as it was.
  spans.sort((a, b) => a.stageStartGDD - b.stageStartGDD)
  enterStages(key, spans)
}

/** What belongs to an age, zone by zone; of a new age or zone nothing is known yet. */
export function setsOfAge(ageId: string) {
  // An age that belongs to no season gives an empty list.
  const season = seasonOfAge(ageId)
  if (!season) return []
  const { _id: seasonId, cropIdentifier, varietyIdentifier } = season
  return climaticZones.all().map((zone) => {
    // Looking also writes: a zone without a set gets one with nothing but its keys, so that the
    // ids returned can be changed or copied to. The zone is added to a shallow copy and not to the
    // row in the table.
    const keys = { cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId: zone._id }
    return { ...(propertySetOf(keys) ?? propertySets.insert({ ...keys, _id: setId(keys) })), zone }
  })
}

/** The other keeps nothing of its own. */
export function copyPropertySet(from: CropPropertyRecord, to: string) {
  // Cloned, so that a later change inside one set does not show in the other.
  const { mainProperties, climateProperties, stages, waterRequirement } = structuredClone(from)
  // All four blocks are named even when the source lacks them, so stages and water of the target
  // are replaced also by nothing.
  changePropertySet(to, { mainProperties, climateProperties, stages, waterRequirement })
  propertySets.update(to, { updatedViaCopy: { copiedFrom: { propertyId: from._id }, copiedOn: new Date() } })
}

/** Zone by zone; `more` brings along what hangs on a set. */
export function copyAge(fromAge: string, toAge: string, more?: (fromSet: string, toSet: string) => void) {
  const targets = setsOfAge(toAge)
  for (const set of setsOfAge(fromAge)) {
    // Sets are paired by zone. If both ages are the same, each set would meet itself, and the next
    // line skips it.
    const target = targets.find(({ climaticZoneId }) => climaticZoneId === set.climaticZoneId)
    if (!target || target._id === set._id) continue
    copyPropertySet(set, target._id)
    more?.(set._id, target._id)
  }
}

/** A season like another one, with ages of its own and all that is known of them. */
export function copySeason(source: VarietySeason, own: Partial<VarietySeason>) {
  // Fresh ids keep the new ages apart from the old, since both the season of an age and the id of
  // a set are found by them. The order stays that of the source, which lets the loop below pair
  // them by position.
  const ages = source.ages.map((age) => ({ ...age, _id: `age-${randomUUID()}` }))
  // Has to come before the copying: `setsOfAge` looks for the season of the new age and would give
  // no targets without it. `own` may replace other fields, but not the id, the ages or
  // `otherAges`, which come after it.
  cropSeasons.insert({ ...source, ...own, _id: `season-${randomUUID()}`, ages, otherAges: undefined })
  for (const [at, { _id }] of source.ages.entries()) copyAge(_id, ages[at]!._id)
}
