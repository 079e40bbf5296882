/*
 * Lists the main and climate properties of a set once, so that the page that shows them and the
 * editor agree on fields and order. The helper at the end turns a stored record into a text for
 * each listed field, with '' for what is missing, so that inputs start from a defined value.
 */
import type { ClimatePropertiesRecord, MainPropertiesRecord } from '../backend'

/**
 * The three left out do not fit a plain row: one is a switch, one a list, and the sowing time is
 * placed by hand before the others in mainFacts.
 */
type TextField = Exclude<keyof MainPropertiesRecord, 'enableChillingHours' | 'addedProperties' | 'sowingTime'>

/** The main properties in their order: label on the page, unit after the value, label, placeholder and rules in the editor. */
export const mainFields: {
  field: TextField
  label: string
  /**
   * A text key, translated when shown, and not the unit itself.
   */
  unit?: string
  editLabel: string
  placeholder: string
  /**
   * Rules are joined by a bar: number|min_value:0 takes 0 but nothing below it. A field without
   * rules leaves this out.
   */
  rules?: string
}[] = [
  {
    field: 'cropDuration',
    label: 'page_crop_variety_properties_duration',
    unit: 'page_crop_variety_properties_days',
    editLabel: 'page_crop_variety_create_properties_duration',
    placeholder: 'Crop duration in days',
  },
  {
    field: 'favourableSoil',
    label: 'page_crop_variety_properties_soil',
    editLabel: 'page_crop_variety_create_properties_soil',
    placeholder: 'Favourable soil type',
  },
  {
    field: 'baseTemperature',
    label: 'page_crop_variety_properties_base_temperature',
    editLabel: 'page_crop_variety_create_properties_main_base_temperature',
    placeholder: 'Base Temperature in Celcius',
    rules: 'number',
  },
  {
    field: 'totalGDD',
    label: 'page_crop_variety_properties_total_gdd',
    editLabel: 'page_crop_variety_create_properties_main_total_gdd',
    placeholder: 'Total Growing Degree Days',
    rules: 'number|min_value:0',
  },
  {
    field: 'totalYield',
    label: 'page_crop_variety_properties_yield',
    unit: 'page_crop_variety_properties_yield_unit',
    editLabel: 'page_crop_variety_create_properties_yield',
    placeholder: 'Yield in Ton/Acre',
  },
  {
    field: 'diseases',
    label: 'page_crop_variety_properties_disease',
    editLabel: 'page_crop_variety_create_properties_disease',
    placeholder: 'Affecting disease names',
  },
  {
    field: 'pests',
    label: 'page_crop_variety_properties_pest',
    editLabel: 'page_crop_variety_create_properties_pest',
    placeholder: 'Affecting pest names',
  },
]

/**
 * Follows the record type, so a limit added there is accepted here, but it is not shown until it
 * gets a row in the list below.
 */
type Limit = Exclude<keyof ClimatePropertiesRecord, 'addedProperties'>

/**
 * Each pair gives a field and the ending of its two text keys: humidityMin ends both in
 * humidity_min, with create_ in the editor's key. ecMax is the exception, as its label on the page
 * is plain text and not a key. The pairs are inferred as lists of strings and then cast, so the
 * compiler does not catch a misspelt field name here.
 */
export const climateFields: { field: Limit; label: string; editLabel: string }[] = [
  ['temperatureMin', 'temperature_min'],
  ['temperatureMax', 'temperature_max'],
  ['humidityMin', 'humidity_min'],
  ['humidityMax', 'humidity_max'],
  ['ecMin', 'ec_min'],
  ['ecMax', 'ec_max'],
  ['phMin', 'ph_min'],
  ['phMax', 'ph_max'],
].map(([field, name = '']) => ({
  field: field as Limit,
  label: field === 'ecMax' ? 'EC max' : `page_crop_variety_climate_properties_${name}`,
  editLabel: `page_crop_variety_create_climate_properties_${name}`,
}))

/** What is stored of these fields, as the texts to edit. */
export const textsOf = <Field extends string>(fields: { field: Field }[], stored: Partial<Record<Field, string>>) =>
  Object.fromEntries(fields.map(({ field }) => [field, stored[field] ?? ''])) as Record<Field, string>
