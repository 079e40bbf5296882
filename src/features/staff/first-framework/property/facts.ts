import { t } from '@/texts'
import type { ClimatePropertiesRecord, CropStageRecord, MainPropertiesRecord } from '../backend'
import { climateFields, mainFields } from './fields'
import { modelName } from './modelName'

type Fact = { name: string; value: string }

const fact = (label: string, value: unknown, unit?: string): Fact[] =>
  value ? [{ name: t(label), value: [value, unit && t(unit)].filter(Boolean).join(' ') }] : []

/** Stored as a switch or as the text of one. */
export const isOn = (value: boolean | string | undefined) => String(value).toLowerCase() === 'true'

export const mainFacts = (main: MainPropertiesRecord): Fact[] => [
  ...fact('page_crop_variety_properties_sowing_time', main.sowingTime),
  ...mainFields.flatMap(({ field, label, unit }) => fact(label, main[field], unit)),
  ...fact('page_crop_variety_properties_chilling_hours', isOn(main.enableChillingHours) && 'true'),
  ...(main.addedProperties ?? []).map(({ property, value }) => ({ name: property, value })),
]

export const climateFacts = (climate: ClimatePropertiesRecord): Fact[] => [
  ...climateFields.flatMap(({ field, label }) => fact(label, climate[field])),
  ...(climate.addedProperties ?? []).flatMap(({ property, minValue, maxValue }) => [
    { name: `${property} ${t('page_crop_variety_climate_properties_label_min')}`, value: minValue },
    { name: `${property} ${t('page_crop_variety_climate_properties_label_max')}`, value: maxValue },
  ]),
]

const names = (models: string[] = []) => models.map((model) => `${modelName(model)}; `).join('')

export const stageFacts = (stage: CropStageRecord): Fact[] => [
  ...fact(
    'page_crop_variety_stage_properties_duration',
    stage.stageDuration,
    'page_crop_variety_stage_properties_duration_unit',
  ),
  ...fact('page_crop_variety_stage_properties_gdd_start', stage.stageStartGDD),
  ...fact('page_crop_variety_stage_properties_gdd_end', stage.stageEndGDD),
  ...fact('page_crop_variety_stage_properties_diseases', names(stage.stageDiseases)),
  ...fact('page_crop_variety_stage_properties_pests', names(stage.stagePests)),
  ...fact('page_crop_variety_stage_properties_crop_factor', stage.KC),
]
