import type { StagePestsRecord } from '../../../src/features/staff/second-framework/backend'
import { ago, DAY } from '../clock'
import { configuredStages, cropConfigurations, type ConfigurationRow } from '../crops/cropConfigurations'
import { cropKind } from '../crops/crops'
import { riskModel } from '../crops/riskModels'
import { Table } from '../table'
import { pestModels } from './pestModels'

type StagePests = Record<string, StagePestsRecord>

/** Which diseases and pests staff have chosen to be watched in which growth stage; none where they took all away. */
const choices = new Table<{ _id: string; byStage: Record<string, StagePestsRecord | undefined> }>('stagePests')

/** Without stages of its own the crop has its usual ones. */
const stagesIn = ({ stages = [], cropIdentifier }: ConfigurationRow) =>
  stages.length ? stages : configuredStages(cropKind(cropIdentifier)!)

/** What staff never touched follows from the models. */
function usualPests({ cropIdentifier }: ConfigurationRow, at: number): StagePestsRecord | undefined {
  const pestList = pestModels
    .find((model) => model.cropIdentifier === cropIdentifier)
    .filter(({ watches = '' }) => {
      const [first, last] = riskModel(watches)?.stages ?? [0, -1]
      return first <= at && at <= last
    })
    .map(({ pestIdentifier }) => pestIdentifier)
  return pestList.length ? { pestList, lastUpdatedOn: ago((30 + at) * DAY) } : undefined
}

function pestsOf(row: ConfigurationRow, code: string, at: number) {
  const chosen = choices.get(row._id)?.byStage ?? {}
  return Object.hasOwn(chosen, code) ? chosen[code] : usualPests(row, at)
}

export function stagePestsOf(id: string): StagePests {
  const row = cropConfigurations.get(id)
  const stages = row ? stagesIn(row) : []
  const byStage = stages.flatMap(({ stageCode = '' }, at): [string, StagePestsRecord][] => {
    const pests = pestsOf(row!, stageCode, at)
    return pests ? [[stageCode, pests]] : []
  })
  // A model that is no longer there.
  if (row && !choices.get(id) && (row.varietyClass === 'EXPORT' || row.copyDetails) && byStage[0])
    byStage[0][1].pestList.push(`${row.cropIdentifier.slice(11)}_FUNGAL_OLD_BLIGHT`)
  return Object.fromEntries(byStage)
}

/** The growers whose crop was planted under the configuration are warned of what is chosen here. */
export function changeStagePests(_id: string, byStage: StagePests) {
  const row = cropConfigurations.get(_id)
  const codes = row ? stagesIn(row).map(({ stageCode = '' }) => stageCode) : []
  choices.insert({ _id, byStage: Object.fromEntries(codes.map((code) => [code, byStage[code]])) })
}

/** Of the models that growers know, those that are watched in a stage. */
export function modelsOfConfiguration(id: string, stageName: string): string[] | undefined {
  const row = cropConfigurations.get(id)
  const stages = row ? stagesIn(row) : []
  const at = stages.findIndex((stage) => stage.stageName === stageName)
  if (at < 0) return undefined
  const { pestList = [] } = pestsOf(row!, stages[at]!.stageCode ?? '', at) ?? {}
  return pestList.flatMap((pest) => pestModels.get(pest)?.watches ?? [])
}
