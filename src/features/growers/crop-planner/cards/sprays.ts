import { plannerAdvisory, type AdvisoryRecord } from '@/features/growers/advisories'
import { hasText, t, tCrop, type Params } from '@/texts'
import type { Disclaimer, PlannerActivity, PlannerRecord } from '../backend'
import { stageAt } from '../timeline/stages'
import { adviceOf, tooNew, type Wording } from './wording'

/** Why a model's advice may not fit: a text key. */
export function disclaimerKey(record?: Disclaimer): string | undefined {
  if (!record) return undefined
  const key = `crop_planner_timeline_activity_${record.type}_triggered_`
  if (!record.isModelAppliedOnSameCrop) return `${key}on_non_applicable_crop_warning`
  return record.modelMessageOutsideStage ? `${key}outside_stage_warning` : undefined
}

/** A model may be younger than the texts. */
export function nameOfModel(identifier = '') {
  const key = `planner_${identifier}`
  return t(hasText(key) ? key : 'page_crop_planner_timeline_dynamic_card_kirvo_dynamic_spray_header')
}

function nameOfPest(identifier: string) {
  const key = `PEST_${identifier}_NAME`
  const name = tCrop(key)
  return name === key ? nameOfModel(identifier) : name
}

/** A pest of the second framework, and whether the crop's present stage has to expect it. */
export function pestOf({ data, datetime }: PlannerActivity, crop: PlannerRecord['cropProperties']) {
  const identifier = String(data?.pestIdentifier ?? '')
  const stage = stageAt(crop?.stages, datetime)
  const expected = crop?.pestConfiguration?.[stage?.stageCode ?? '']
  return {
    identifier,
    name: nameOfPest(identifier),
    stage: stage?.stageName ? tCrop(stage.stageName) : '—',
    isUnexpected: !expected || (!!expected.pestList?.length && !expected.pestList.includes(identifier)),
  }
}

/** What to do against a disease or pest. */
export function adviceOfModel(
  identifier = '',
  data?: AdvisoryRecord & { messageToSend?: unknown },
  pestName?: string,
): Wording {
  const { messageToSend, plot, farm, inorganicSpray, organicSpray, sprayTime } = data ?? {}
  if (!messageToSend) return plannerAdvisory(identifier, data) ?? tooNew()
  const params: Params = {
    plotName: plot?.name,
    farmName: farm?.name,
    inorganicSpray,
    organicSpray,
    sprayTime,
    pestName,
  }
  return adviceOf(`planner_${String(messageToSend)}`, params)
}
