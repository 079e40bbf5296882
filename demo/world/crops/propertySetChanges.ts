/*
 * Stores what staff enter in a property set and passes it on to the places from which growers'
 * stages, risk models, dry points and warmth are read. Copies take the same path: a season copies
 * its ages, an age its sets zone by zone, and each set goes through changePropertySet, so that a
 * copy reaches growers just as typed values do.
 */
import { randomUUID } from 'node:crypto'
import type {
  CropPropertyRecord,
  CropStageRecord,
  PropertyBlock,
  WaterRequirement,
} from '../../../src/features/staff/first-framework/backend'
import { keyOf } from '../knowledge/inForce'
import { enterRows, rowsInForce } from '../knowledge/parses'
import { climaticZones } from '../land/places'
import { soils } from '../land/soils'
import { stageKey } from './cropTexts'
import { changeWarmth } from './growth'
import { propertySetId, propertySetOf, propertySets } from './propertySets'
import { stageChoices } from './riskModels'
import { cropSeasons, seasonOfAge, type VarietySeason } from './seasons'
import { enterStages } from './stages'

/** What staff enter reaches the growers whose crop is meant. */
export function changePropertySet(id: string, block: PropertyBlock) {
  const set = propertySets.get(id)
  if (!set) return
  const key = keyOf(set)
  // Taken before the update, since changeWater has to compare the old thresholds with the new
  // ones.
  const before = set.waterRequirement
  changeWarmth(() => propertySets.update(id, block))
  // A key that is present but undefined counts as emptied, while an absent one leaves the stages
  // alone.
  if ('stages' in block) changeStages(key, block.stages ?? [])
  if ('waterRequirement' in block) changeWater(`water/${key}`, before, block.waterRequirement)
}

/** What nobody has changed stands behind the files for everybody. */
function changeWater(id: string, before: WaterRequirement = {}, after: WaterRequirement = {}) {
  // Only a threshold that differs from the earlier one, or from the soil's own where none was set,
  // becomes a row: 30 changed to 17 does, 30 sent again doesn't.
  const changed = Object.entries(after).filter(
    ([soil, said]) => said && said.waterThreshold !== (before[soil]?.waterThreshold ?? soils.get(soil)?.dryAt),
  )
  const rows = changed.map(([SOIL, said]) => ({ SOIL, WATER_THRESHOLD: String(said!.waterThreshold) }))
  // New rows go ahead of the earlier ones; soils that the new block no longer names lose theirs.
  enterRows(id, [...rows, ...rowsInForce(id).filter(({ SOIL = '' }) => after[SOIL])])
}

function changeStages(key: string, stages: CropStageRecord[]) {
  // Stages whose names give the same key, such as "Fruit set" and "fruit-set", pool their models.
  // One without models still gets an empty list.
  const byStage: Record<string, string[]> = {}
  for (const { stageName, stageDiseases = [], stagePests = [] } of stages)
    (byStage[stageKey(stageName)] ??= []).push(...stageDiseases, ...stagePests)
  stageChoices.insert({ _id: key, byStage })
  const spans = stages.map(({ stageName, stageStartGDD, stageEndGDD }) => ({
    stageName,
    stageStartGDD: Number(stageStartGDD),
    stageEndGDD: Number(stageEndGDD),
  }))
  spans.sort((a, b) => a.stageStartGDD - b.stageStartGDD)
  enterStages(key, spans)
}

/** What belongs to an age, zone by zone; of a new age or zone nothing is known yet. */
export function setsOfAge(ageId: string) {
  // Reading also creates: a zone without a set gets one that holds only its keys.
  const season = seasonOfAge(ageId)
  if (!season) return []
  const { _id: seasonId, cropIdentifier, varietyIdentifier } = season
  return climaticZones.all().map((zone) => {
    const keys = { cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId: zone._id }
    return { ...(propertySetOf(keys) ?? propertySets.insert({ ...keys, _id: propertySetId(keys) })), zone }
  })
}

/** The other keeps nothing of its own. */
export function copyPropertySet(from: CropPropertyRecord, to: string) {
  // Cloned, so that later changes to one set can't reach into the other. Parts that the source
  // lacks are handed on as undefined and so clear the target's.
  const { mainProperties, climateProperties, stages, waterRequirement } = structuredClone(from)
  changePropertySet(to, { mainProperties, climateProperties, stages, waterRequirement })
  propertySets.update(to, { updatedViaCopy: { copiedFrom: { propertyId: from._id }, copiedOn: new Date() } })
}

/** Zone by zone; `more` brings along what hangs on a set. */
export function copyAge(fromAge: string, toAge: string, more?: (fromSet: string, toSet: string) => void) {
  const targets = setsOfAge(toAge)
  for (const set of setsOfAge(fromAge)) {
    const target = targets.find(({ climaticZoneId }) => climaticZoneId === set.climaticZoneId)
    // An age copied onto itself would otherwise copy each set over itself.
    if (!target || target._id === set._id) continue
    copyPropertySet(set, target._id)
    more?.(set._id, target._id)
  }
}

/** A season like another one, with ages of its own and all that is known of them. */
export function copySeason(source: VarietySeason, own: Partial<VarietySeason>) {
  const ages = source.ages.map((age) => ({ ...age, _id: `age-${randomUUID()}` }))
  // The season has to be in the table before its ages are copied: setsOfAge finds an age through
  // its season and would return nothing. The new ids stand last, so that `own` can't override
  // them.
  cropSeasons.insert({ ...source, ...own, _id: `season-${randomUUID()}`, ages, otherAges: undefined })
  for (const [at, { _id }] of source.ages.entries()) copyAge(_id, ages[at]!._id)
}
