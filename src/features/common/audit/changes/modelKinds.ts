/*
 * Tells changes to pest and disease models: monitoring intervals and windows, models per growth
 * stage, sensor settings and risk categories. Views that differ only in their wording are built by
 * interval and parameters, which take the text key of the deed and return a finished view. Most of
 * the wording goes through t while a view runs, and optional names go through strongIf, so that a
 * missing crop or stage leaves out its word.
 */
import { t } from '@/texts'
import {
  OLD_AND_NEW,
  fact,
  lines,
  list,
  record,
  sentence,
  strong,
  table,
  type Block,
  type Subject,
  type Values,
  type View,
} from './blocks'
import { plainText } from '@/format'
import { userLine } from './deviceKinds'

const strongIf = (value: unknown) => (value ? strong(value) : undefined)
/**
 * A function and not a constant, so the text is looked up each time a change is told and not once
 * when the module loads.
 */
const userName = () => `${t('audit_page__modal_user_name')} -`

const interval =
  (deed: string): View =>
  ({ entity }, subject) => {
    // Records may carry the crop as cropName or as crop; the first wins unless it is null or
    // undefined. An interval of 0 is passed on as empty text, just like a missing one.
    const { pestType, growthStageName, pestMonitoringInterval, cropName, crop } = record(entity)
    return [
      lines(userLine(subject)),
      sentence(strong(subject.actor), t(deed)),
      lines(
        fact('audit_page__modal_pest_type', pestType),
        fact('audit_page__modal_growth_stage_code', growthStageName),
        fact('audit_page__modal_pest_interval', pestMonitoringInterval || ''),
        fact('audit_page__modal_crop_name', cropName ?? crop),
      ),
    ]
  }
export const intervalAdded = interval('audit_page__modal_added_pest_interval')
export const intervalUpdated = interval('audit_page__modal_updated_pest_monitoring_interval')

const models = (pestList: unknown): Block => ({ as: 'list', items: list(pestList).map(plainText) })

export const modelsAddedToStage: View = ({ pestList, stage, cropIdentifier }, subject) => [
  lines(userLine(subject)),
  sentence(t('audit_page__modal_added_disease_pest_model')),
  models(pestList),
  sentence(t('audit_page__modal_to_stage'), strong(stage), t('audit_page__modal_of'), strong(cropIdentifier)),
]

export const modelsRemovedFromStage: View = ({ pestList, stage, cropIdentifier }, { actor }) => [
  sentence(userName(), strong(actor), t('audit_page__modal_removed_disease_pest_models')),
  models(pestList),
  sentence(
    t('audit_page__modal_from_stage_label'),
    strongIf(stage),
    t('audit_page__modal_of_label'),
    strongIf(cropIdentifier),
  ),
]

export const windowChanged: View = ({ flag, oldValue, newValue }, { actor }) => {
  const after = record(newValue)
  // The hyphen stands for a window that had no old value at all. If there is an old value that
  // merely lacks the field, the cell gets undefined instead.
  const row = (label: string, field: string) => [t(label), oldValue ? record(oldValue)[field] : '-', after[field]]
  return [
    sentence(
      userName(),
      strong(actor),
      plainText(flag),
      t('audit_page__modal_pest_monitoring_window'),
      strongIf(after.cropName),
    ),
    table(OLD_AND_NEW, [
      row('audit_page__modal_table_start_window_label', 'startWindow'),
      row('audit_page__modal_table_stop_window_label', 'stopWindow'),
    ]),
  ]
}

export const modelTriggered: View = ({ flag, cropDetails }, subject) => [
  lines(userLine(subject)),
  sentence(plainText(flag), t('audit_page__modal_pest_model_label'), strongIf(record(cropDetails).cropName)),
]

export const modelCreated: View = ({ name, crop }, subject) => [
  lines(userLine(subject)),
  sentence(strong(subject.actor), t('audit_page__modal_created_disease_pest_model')),
  lines(fact('audit_page__modal_model_name', name), fact('audit_page__modal_crop_name', crop)),
]

const modelHeader = ({ name, crop }: Values, { actor }: Subject, deed: string) =>
  sentence(userName(), strong(actor), t(deed), strongIf(name), t('audit_page_of_crop_label'), strongIf(crop))

/**
 * Rows come from changedParams, not from comparing the two values: a parameter that differs but is
 * not listed there stays out, and a listed one gets a row even if both values are equal. An empty
 * list leaves a table with heads and no rows.
 */
const parameters =
  (deed: string): View =>
  (change, subject) => [
    modelHeader(change, subject, deed),
    table(
      [
        'audit_page__modal_table_key_label',
        'audit_page__modal_table_old_value_label',
        'audit_page__modal_table_updated_value_label',
      ],
      list(change.changedParams)
        .map(plainText)
        .map((name) => [name, record(change.oldValue)[name], record(change.newValue)[name]]),
    ),
  ]
export const thresholdsUpdated = parameters('audit_page__modal_updated_sensor_threshold_config')
export const weightagesUpdated = parameters('audit_page__modal_updated_sensor_weightage_config')

export const modelIntervalUpdated: View = (change, subject) => [
  modelHeader(change, subject, 'audit_page__modal_updated_pmi_config'),
  sentence(t('audit_page__modal_pmi_old_value'), strongIf(change.oldValue)),
  sentence(t('audit_page__modal_pmi_new_value'), strongIf(change.newValue)),
]

export const riskCategoriesUpdated: View = ({ oldValue, newValue }, { actor }) => {
  // Old categories are matched to new ones by position, while riskLevel is taken from the new one.
  // Both lists must therefore run in the same order. A category added at the end has no partner,
  // and its two old cells get undefined.
  const before = list(oldValue).map(record)
  const [min, max] = [t('audit_page__modal_table_min_label'), t('audit_page__modal_table_max_label')]
  // The table block is written out by hand because it has two groups above its columns. Each row
  // must keep five cells in the order of the heads: risk level, old min, old max, new min, new
  // max. Cells are turned into text here, as this block does not pass through table.
  return [
    sentence(userName(), strong(actor), t('audit_page__modal_updated_risk_categories_config')),
    {
      as: 'table',
      heads: [t('audit_page__modal_table_key_label'), min, max, min, max],
      groups: [t('audit_page__modal_table_old_value_label'), t('audit_page__modal_table_updated_value_label')],
      rows: list(newValue)
        .map(record)
        .map(({ riskLevel, thresholdMin, thresholdMax }, at) =>
          [riskLevel, before[at]?.thresholdMin, before[at]?.thresholdMax, thresholdMin, thresholdMax].map(plainText),
        ),
    },
  ]
}
