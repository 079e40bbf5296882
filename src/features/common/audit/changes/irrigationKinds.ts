/*
 * Turns audit records about irrigation settings and uploaded frameworks into display blocks:
 * headings, fact lines, sentences and tables of old against new. The views unpack loosely typed
 * data with record before reading its fields. Those for drip time, drip information and soil
 * contribution share settingOf, which decides whether a setting is new, and userSaid, which opens
 * their sentence with the actor. The upload views leave the facts about the file itself to
 * uploadLines.
 */
import { plainText } from '@/format'
import { t } from '@/texts'
import {
  OLD_AND_NEW,
  OLD_AND_UPDATED,
  fact,
  heading,
  lines,
  list,
  record,
  sentence,
  strong,
  table,
  time,
  type Subject,
  type Values,
  type View,
} from './blocks'
import { uploadLines } from './deviceKinds'

export const frameworkUploaded: View = ({ entity }) => {
  const { createdOn, uploadInfo } = record(entity)
  return [
    heading('audit_page__modal_upload_info'),
    lines(fact('audit_page__modal_created_on', createdOn, time), ...uploadLines(record(uploadInfo))),
  ]
}

export const spraysUploaded: View = ({ entity }) => {
  const { createdOn, cropName, varietyName, ageName, seasonName, climaticZoneName, uploadInfo } = record(entity)
  return [
    lines(
      fact('audit_page__modal_created_on', createdOn, time),
      fact('audit_page__modal_crop_name', cropName),
      fact('audit_page__modal_variety_name', varietyName),
      fact('audit_page__modal_age', ageName),
      fact('audit_page__modal_season', seasonName),
      fact('audit_page__modal_climatic_zone_name', climaticZoneName),
    ),
    heading('audit_page__modal_upload_info'),
    lines(...uploadLines(record(uploadInfo))),
  ]
}

export const cutOffChanged: View = ({ entity }, { actor }) => {
  const { flag, cropIdentifier, createdOn, existingData, irrigationCutoffValue } = record(entity)
  const said = { flag: plainText(flag), cropIdentifier: plainText(cropIdentifier), createdOn: plainText(createdOn) }
  return [
    sentence(strong(actor), t('audit_page__modal_irrigation_cutoff_value', said)),
    lines(
      fact('audit_page__modal_old_value', existingData),
      fact('audit_page__modal_new_value', irrigationCutoffValue),
    ),
  ]
}

const userSaid = ({ actor }: Subject, ...words: Parameters<typeof sentence>) =>
  sentence(strong(`${t('audit_page__modal_user_name')} - ${actor}`), ...words)

/** When and how a setting came about. */
function settingOf({ flag, oldValue, newValue }: Values) {
  // Just the exact flag 'add' counts as new; another flag, or none, reads as an update dated by
  // updatedOn. A new setting gets an empty before, so its old cells stay undefined even if an old
  // value was sent along.
  const isNew = flag === 'add'
  const after = record(newValue)
  return {
    isNew,
    before: isNew ? {} : record(oldValue),
    after,
    said: { flag: isNew ? 'added' : 'updated', date: plainText(isNew ? after.createdOn : after.updatedOn) },
  }
}

export const dripTimeChanged: View = (change, subject) => {
  const { after, said } = settingOf(change)
  return [
    userSaid(subject, t('audit_page__modal_irrigation_drip_time', { ...said, cropName: plainText(after.cropName) })),
    table(OLD_AND_UPDATED, [[t('audit_page__modal_drip_time'), record(change.oldValue).dripTime, after.dripTime]]),
  ]
}

const ABOUT_THE_RECORD = ['cropIdentifier', 'cropName', 'updatedOn', 'createdOn']

export const dripInformationChanged: View = (change, subject) => {
  const { before, after, said } = settingOf(change)
  // Rows follow the fields of the new value, so a field that exists only in the old one gets no
  // row. With { cropName, updatedOn, flowRate } just flowRate remains, labelled by its raw field
  // name.
  const fields = Object.keys(after).filter((field) => !ABOUT_THE_RECORD.includes(field))
  const cropName = plainText(after.cropName)
  return [
    userSaid(subject, t('audit_page__modal_irrigation_drip_infomatione', { ...said, cropName })),
    table(
      OLD_AND_UPDATED,
      fields.map((field) => [field, before[field], after[field]]),
    ),
  ]
}

export const soilContributionChanged: View = (change, subject) => {
  const { before, after, said } = settingOf(change)
  // Old and new ranges are paired by position, not by min and max, so both lists must keep the
  // same order. If the new list is longer, the optional access below leaves the old cell of the
  // extra rows undefined instead of throwing.
  const old = list(before.moistureInformation).map(record)
  return [
    userSaid(subject, t('audit_page__modal_irrigation_soil_contribution', { ...said, soil: plainText(after.soil) })),
    table(
      OLD_AND_UPDATED,
      list(after.moistureInformation)
        .map(record)
        .map(({ min, max, contribution }, at) => [
          `${plainText(min)} - ${plainText(max)}`,
          old[at]?.contribution,
          contribution,
        ]),
    ),
  ]
}

export const dripDetailsEdited: View = ({ oldValue, newValue }, { actor }) => [
  sentence(`${t('audit_page__modal_user_name')} -`, strong(actor), t('audit_page__modal_updated_crop_v2_drip_details')),
  table(
    OLD_AND_NEW,
    Object.entries(record(newValue)).map(([field, value]) => [field, record(oldValue)[field], value]),
  ),
]
