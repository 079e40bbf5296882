/*
 * Builds the details of audit entries about alarms, users, exports, logos, offered produce,
 * announcements and messages. Each `View` narrows the untyped values of a change with `record` or
 * `list`, so that missing data gives empty fields instead of an exception, and returns its blocks
 * in reading order. `fact` keeps a row whose value is missing, while `factIf` drops it. The views
 * of produce share one list of fields, so an offer and an edit show the same ones.
 */
import type { RuleWithPlots } from '@/features/common/alarm-words'
import { plainText, roundOf } from '@/format'
import { t } from '@/texts'
import {
  OLD_AND_UPDATED,
  day,
  fact,
  factIf,
  facts,
  heading,
  lines,
  list,
  looked,
  picture,
  record,
  sentence,
  table,
  time,
  type Block,
  type Values,
  type View,
} from './blocks'

/**
 * Gives undefined when nothing was recorded, so a missing rule leaves only its heading. The cast
 * checks nothing: the fields are whatever the entry holds.
 */
const rule = (value: unknown): Block | undefined =>
  value ? { as: 'rule', rule: record(value) as unknown as RuleWithPlots } : undefined

export const ruleUpdated: View = ({ oldValue, newValue }) => [
  heading('page_audit_new_rule'),
  rule(newValue),
  heading('page_audit_old_rule'),
  rule(oldValue),
]

export const ruleDeleted: View = ({ entity }) => [rule(entity)]

export const userDeleted: View = ({ entity }) => {
  // The role may be a text key and is read with `looked`; the name is written as it stands.
  const { profile, user_role, reason } = record(entity)
  return [
    facts(
      fact('page_audit_name', record(profile).name),
      fact('page_audit_user_role', user_role, looked),
      factIf('page_audit_user_reason', reason),
    ),
  ]
}

/** Ids may come as texts or as objects that know their text. */
const missingIn = (others: Values[], all: Values[]) => {
  // `String` makes a text id equal to an object id with the same text. Without it the set would
  // compare objects by identity, and unchanged plots would count as both added and removed.
  const known = new Set(others.map(({ _id }) => String(_id)))
  return all.filter(({ _id }) => !known.has(String(_id)))
}

export const applied: View = ({ oldValue, newValue }) => {
  // With A and B before and B and C after, C stands under applied and A under removed; B is not
  // mentioned.
  const [before, after] = [list(oldValue).map(record), list(newValue).map(record)]
  // The dash stands in for an empty list, so that neither heading is left without a line.
  const names = (found: Values[]) => sentence(found.map(({ name }) => looked(name)).join(', ') || '-')
  return [
    heading('page_audit_applied_to'),
    names(missingIn(before, after)),
    heading('page_audit_removed_from'),
    names(missingIn(after, before)),
  ]
}

const periods: Partial<Record<string, string>> = {
  hourly: 'page_dashboard_24_hour_forecast',
  daily: 'page_dashboard_14_days_forecast',
}

export const exported: View = ({ entity }) => {
  // The row of the date range hangs on the start date alone; both dates are then written into one
  // value.
  const { type, fileType, startDate, endDate, exportType } = record(entity)
  return [
    lines(
      fact('page_audit_data_type_label', type),
      fact('page_audit_file_type_label', fileType),
      factIf('page_audit_date_range_label', startDate, () => `${time(startDate)} - ${time(endDate)}`),
      factIf('page_audit_export_type_label', exportType, () => t(periods[String(exportType)]) ?? ''),
    ),
  ]
}

/**
 * Also serves as the first half of `logoChanged`. The sentence stays even when `picture` refuses
 * the address and gives undefined.
 */
export const logoRemoved: View = ({ oldValue }) => [
  sentence(t('page_audit_company_logo_old_label')),
  picture('page_audit_company_logo_old_label', oldValue),
]

export const logoChanged: View = (change, subject) => [
  ...logoRemoved(change, subject),
  sentence(t('page_audit_company_logo_new_label')),
  picture('page_audit_company_logo_new_label', change.newValue),
]

/**
 * Picks one raw value from a listing; `fact` or `table` turns it into text afterwards.
 */
type ReadListing = (listing: Values) => unknown

/** What growers tell of the produce that they offer. Without `place` it is nowhere. */
const listed = (place: ReadListing | false): (readonly [label: string, read: ReadListing])[] => [
  ['kirvo_fresh_plot_name', ({ plotName }) => plotName],
  ['kirvo_fresh_plot_size', ({ plotSize }) => plotSize],
  ...(place ? [['kirvo_fresh_location', place] as const] : []),
  ['kirvo_fresh_crop', ({ crop }) => record(crop).cropName],
  ['kirvo_fresh_crop_variety', ({ crop }) => record(crop).varietyName],
  ['kirvo_fresh_expected_harvest_date', ({ harvestDate }) => time(harvestDate)],
]
/**
 * With `place` false the location row is gone altogether, while other fields keep their row even
 * without a value.
 */
export const listingFacts = (listing: unknown, place: ReadListing | false) =>
  facts(...listed(place).map(([label, read]) => fact(label, read(record(listing)))))
/**
 * The first cell is translated here because `table` translates only its heads. Each row is label,
 * old value, new value, to match the three heads of `OLD_AND_UPDATED`.
 */
export const listingRows = ({ oldValue, newValue }: Values, place: ReadListing | false) =>
  listed(place).map(([label, read]) => [`${t(label)}:`, read(record(oldValue)), read(record(newValue))])

const placeWith =
  (between: string): ReadListing =>
  ({ latitude, longitude }) =>
    [latitude, longitude].map(roundOf).join(between)
/**
 * Only the latitude is asked. 0 is a real place on the equator, so the test names the empty values
 * instead of relying on truthiness.
 */
const isPlaced = (value: unknown) => ![undefined, null, ''].includes(record(value).latitude as null)

export const produceOffered: View = ({ entity }) => [listingFacts(entity, isPlaced(entity) && placeWith(', '))]

/**
 * The new listing decides whether there is a location row, for the old and the new column alike.
 */
export const produceEdited: View = (change) => [
  table(OLD_AND_UPDATED, listingRows(change, isPlaced(change.newValue) && placeWith(','))),
]

export const announcementAdded: View = ({ entity, userName }) => {
  const { title, startDate, endDate, priority } = record(entity)
  return [
    facts(
      factIf('page_audit_announcement_name_label', title),
      factIf('page_audit_created_by_label', userName),
      factIf('page_audit_announcement_start_date_label', startDate, day),
      factIf('page_audit_announcement_end_date_label', endDate, day),
      factIf('page_audit_priority_label', priority),
    ),
  ]
}

/**
 * Shows the state after the edit, without the old values. `userName` lies on the change itself,
 * beside `newValue`.
 */
export const announcementModified: View = ({ newValue, userName }) => {
  const { title, endDate, modifiedOn, priority } = record(newValue)
  return [
    facts(
      factIf('page_audit_announcement_name_label', title),
      factIf('page_audit_modified_by_label', userName),
      factIf('page_audit_announcement_end_date_label', endDate, day),
      factIf('page_audit_timestamp_label', modifiedOn, day),
      factIf('page_audit_modified_priority_label', priority),
    ),
  ]
}

/** Of a pushed message there is one author: who wrote it, or who changed it. */
export const messageComposed: View = ({ entity }) => {
  const { name, createdBy, updatedBy, scheduledAt } = record(entity)
  // With exactly one of the two set, that one is shown; with both or neither the value is falsy
  // and `factIf` drops the row. `plainText` replaces the default `looked`, which would translate a
  // name that happens to be a text key.
  const author = createdBy && updatedBy ? undefined : createdBy || updatedBy
  return [
    facts(
      factIf('page_audit_push_notification_name_label', name),
      factIf('page_audit_created_by_label', author, plainText),
      factIf('page_audit_scheduled_at_label', scheduledAt, day),
    ),
  ]
}
