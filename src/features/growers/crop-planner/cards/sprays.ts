import { plannerAdvisory, words } from '@/features/growers/advisories'
import { hasText, t, tCrop, type Params } from '@/texts'
import type { Disclaimer, PlannerActivity, PlannerRecord } from '../backend'
import type { Wording } from '../timeline/irrigationTexts'
import { stageAt } from '../timeline/stages'

/** Why a model's advice may not fit: a text key. */
export function disclaimerKey(record?: Disclaimer): string | undefined {
  if (!record) return undefined
  const key = `crop_planner_timeline_activity_${record.type}_triggered_`
  if (!record.isModelAppliedOnSameCrop) return `${key}on_non_applicable_crop_warning`
  return record.modelMessageOutsideStage ? `${key}outside_stage_warning` : undefined
}

/** A pest of the second framework, and whether the crop's present stage has to expect it. */
export function pestOf({ data, datetime }: PlannerActivity, crop: PlannerRecord['cropProperties']) {
  const identifier = String(data?.pestIdentifier ?? '')
  const stage = stageAt(crop?.stages, datetime)
  const expected = crop?.pestConfiguration?.[stage?.stageCode ?? '']
  return {
    identifier,
    name: tCrop(`PEST_${identifier}_NAME`),
    stage: stage?.stageName ? tCrop(stage.stageName) : '—',
    isUnexpected: !expected || (!!expected.pestList?.length && !expected.pestList.includes(identifier)),
  }
}

/** A model may be younger than the texts. */
export function nameOfModel({ identifier = '' }: PlannerActivity) {
  const key = `planner_${identifier}`
  return t(hasText(key) ? key : 'page_crop_planner_timeline_dynamic_card_kirvo_dynamic_spray_header')
}

export function adviceOfModel({ identifier = '', data }: PlannerActivity, pestName?: string): Wording | undefined {
  if (!data?.messageToSend) return plannerAdvisory(identifier, data)
  const { plot, farm, inorganicSpray, organicSpray, sprayTime } = data
  const params: Params = {
    plotName: plot?.name,
    farmName: farm?.name,
    inorganicSpray,
    organicSpray,
    sprayTime,
    pestName,
  }
  return words(t(`planner_${String(data.messageToSend)}`), params)
}
