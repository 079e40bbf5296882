/*
 * Turns the stored properties of a set into rows of name and value for reading, and its growth
 * stages into table columns. The field lists supply order and labels, and whatever users added
 * themselves follows after them.
 */
import { plainText } from '@/format'
import { t } from '@/texts'
import type { Column } from '@/ui/tables'
import type { ClimatePropertiesRecord, CropStageRecord, MainPropertiesRecord } from '../backend'
import { climateFields, mainFields } from './fields'
import { modelName } from './modelName'

type Fact = { name: string; value: string }

/**
 * Gives a list of one or none, so that spreading it leaves out what is not filled in: undefined,
 * false and '' vanish, but the text '0' stays. The value '90' with a unit becomes '90', a space
 * and the translated unit.
 */
const fact = (label: string, value: unknown, unit?: string): Fact[] =>
  value ? [{ name: t(label), value: [value, unit && t(unit)].filter(Boolean).join(' ') }] : []

/** Stored as a switch or as the text of one. */
export const isOn = (value: boolean | string | undefined) => String(value).toLowerCase() === 'true'

/**
 * Chilling hours appear only when switched on, as the word true. Added properties do not pass
 * through fact: their names are shown untranslated, and they stay even with an empty value.
 */
export const mainFacts = (main: MainPropertiesRecord): Fact[] => [
  ...fact('page_crop_variety_properties_sowing_time', main.sowingTime),
  ...mainFields.flatMap(({ field, label, unit }) => fact(label, main[field], unit)),
  ...fact('page_crop_variety_properties_chilling_hours', isOn(main.enableChillingHours) && 'true'),
  ...(main.addedProperties ?? []).map(({ property, value }) => ({ name: property, value })),
]

/**
 * An added property holds two limits and so becomes two rows: CO2 with 300 and 900 gives one row
 * for the minimum and one for the maximum, each named CO2 plus the translated word.
 */
export const climateFacts = (climate: ClimatePropertiesRecord): Fact[] => [
  ...climateFields.flatMap(({ field, label }) => fact(label, climate[field])),
  ...(climate.addedProperties ?? []).flatMap(({ property, minValue, maxValue }) => [
    { name: `${property} ${t('page_crop_variety_climate_properties_label_min')}`, value: minValue },
    { name: `${property} ${t('page_crop_variety_climate_properties_label_max')}`, value: maxValue },
  ]),
]

const names = (models: string[] = []) => models.map(modelName).join('; ')

const column = (label: string, field: keyof CropStageRecord, number = true): Column<CropStageRecord> => ({
  label,
  field,
  number,
  // Lists hold identifiers of diseases or pests and are shown by name. An empty list joins to an
  // empty text, so it gets the dash as well.
  value: ({ [field]: value }) => (Array.isArray(value) ? names(value) : plainText(value)) || '—',
})

/** Of the growth stages, so that one can compare them. */
export const stageColumns = [
  column('page_crop_variety_create_stage_properties_stage', 'stageName', false),
  column('page_crop_variety_create_stage_properties_duration', 'stageDuration'),
  column('page_crop_variety_stage_properties_gdd_start', 'stageStartGDD'),
  column('page_crop_variety_stage_properties_gdd_end', 'stageEndGDD'),
  column('page_crop_variety_stage_properties_diseases', 'stageDiseases', false),
  column('page_crop_variety_stage_properties_pests', 'stagePests', false),
  column('page_crop_variety_stage_properties_crop_factor', 'KC'),
]
