/*
 * Tells which pests are watched in each stage of a crop configuration, and takes changes to that.
 * Until a choice is stored, the answer is derived from the pest models. A change is also
 * translated into the risks of each stage, from pest identifiers to what their models watch.
 */
import type { StagePestsRecord } from '../../../src/features/staff/second-framework/backend'
import { riskModel, stageChoiceId, stageChoices } from '../advice/risks'
import { ago, DAY } from '../clock'
import { cropConfigurations, type ConfigurationRow } from '../crops/cropConfigurations'
import { pestModels } from '../models-staff/pestModels'
import { Table } from '../table'

type StagePests = Record<string, StagePestsRecord>

/** Which diseases and pests are watched in which growth stage; what staff never touched follows from the models. */
const choices = new Table<{ _id: string; byStage: StagePests }>('stagePests')

/**
 * The old blight joins only the first stage that has pests; cutting 11 characters turns
 * KIRVO_CROP_GRAPE into GRAPE.
 */
function usualPests({ cropIdentifier, varietyClass, copyDetails, stages = [] }: ConfigurationRow): StagePests {
  const models = pestModels.find((model) => model.cropIdentifier === cropIdentifier)
  const byStage = stages.flatMap(({ stageCode = '' }, at): [string, StagePestsRecord][] => {
    const pestList = models
      .filter(({ watches = '' }) => {
        // Without a risk model the range 0 to -1 matches no stage.
        const [first, last] = riskModel(watches)?.stages ?? [0, -1]
        return first <= at && at <= last
      })
      .map(({ pestIdentifier }) => pestIdentifier)
    // A stage without pests is left out instead of getting an empty list.
    return pestList.length ? [[stageCode, { pestList, lastUpdatedOn: ago((30 + at) * DAY) }]] : []
  })
  // A model that is no longer there.
  if (varietyClass === 'EXPORT' || copyDetails)
    byStage[0]?.[1].pestList.push(`${cropIdentifier.slice(11)}_FUNGAL_OLD_BLIGHT`)
  return Object.fromEntries(byStage)
}

/**
 * A stored choice replaces the derived one as a whole, even when it is empty.
 */
export function stagePestsOf(id: string): StagePests {
  const row = cropConfigurations.get(id)
  return choices.get(id)?.byStage ?? (row ? usualPests(row) : {})
}

/** The growers whose crop was planted under the configuration are warned of what is chosen here. */
export function changeStagePests(id: string, byStage: StagePests) {
  // Must come before the insert: afterwards the former stages could no longer be read, and one
  // that was dropped would keep its old warnings.
  const changed = new Set([...Object.keys(stagePestsOf(id)), ...Object.keys(byStage)])
  choices.insert({ _id: id, byStage })
  for (const { stageName = '', stageCode = '' } of cropConfigurations.get(id)?.stages ?? []) {
    if (!changed.has(stageCode)) continue
    // A dropped stage gets an empty list, which clears its risks.
    const pests = byStage[stageCode]?.pestList ?? []
    const identifiers = pestModels
      .find(({ pestIdentifier }) => pests.includes(pestIdentifier))
      .flatMap(({ watches }) => watches ?? [])
    stageChoices.insert({ _id: stageChoiceId(id, stageName), identifiers })
  }
}
