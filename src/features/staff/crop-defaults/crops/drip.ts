/*
 * Describes two settings of a crop, how its drip lines lie and how long they run at least; what
 * both have in common stands in `shared`. `recordOf` copies the values of the fields straight into
 * the record, so a field must have the name of the record's key, as `dripTime` does. Each `save`
 * sends the record with a mode for adding or updating and gives back the words that tell of the
 * success.
 */
import { call } from '@/backend'
import { dripFields, readEntry } from '@/features/common/set-up-steps'
import { t } from '@/texts'
import type { DripInformationRecord, DripTimeRecord } from '../backend'
import type { Given, Setting, Values } from '../values/setting'
import { growersCropsByName } from './cropLists'

/**
 * Both records carry `cropIdentifier` and `cropName`, which is all that `shared` and `recordOf`
 * rely on.
 */
type Row = DripInformationRecord | DripTimeRecord

/** In which both lists agree. */
const shared = {
  actions: 'Actions',
  sortBy: 'cropName',
  search: 'Search',
  // Takes the stored name instead of translating anew, so that saving a row again leaves its name
  // as it was.
  subjectOf: ({ cropIdentifier, cropName }: Row) => ({ id: cropIdentifier, name: cropName }),
  subjects: growersCropsByName,
  once: true,
  /** A 0 may be stored, but no drip line works with it. */
  lacks: ({ subject, values, isComplete }: { subject?: object; values: Values; isComplete: boolean }) =>
    subject && isComplete && Object.values(values).every(Boolean)
      ? undefined
      : 'Incomplete Form - Enter All the Details',
} as const

/** A crop keeps the name under which it was added. */
const recordOf = <T extends Row>({ subject, values }: Given<T>) =>
  ({ ...values, cropIdentifier: subject.id, cropName: subject.name }) as T

/** How the drip lines of a crop usually lie. */
export const dripSystems: Setting<DripInformationRecord> = {
  ...shared,
  label: 'Drip System Information',
  add: 'Add New Drip Information',
  none: 'No Drip System Information Available.',
  columns: [
    { label: 'Crop Name', field: 'cropName' },
    { label: 'Lateral Spacing (m)', field: 'lateralSpacing', number: true },
    { label: 'Emitter Spacing (m)', field: 'emitterSpacing', number: true },
    { label: 'Number of emitters / plot', field: 'emitterCount', number: true },
    { label: 'Drip Flow Rate', field: 'flowRate', number: true },
    { label: 'Drip Efficiency', field: 'efficiency', number: true },
  ],
  // This call answers with the array itself, so there is nothing to unwrap as with the cutoffs.
  list: () => call('getDripSystemInformationRecords'),
  dialog: { title: 'Add Drip Information', subject: 'Select the Crop', save: 'Submit' },
  // Makes one field of each entry in `dripFields`. `from` and `to` are taken out for the range
  // check, and the rest is passed on as it is. Without a row nothing is stored yet, and `stored`
  // is undefined.
  fields: (row) =>
    dripFields.map(({ from, to, ...field }) => ({
      ...field,
      stored: row?.[field.name],
      // Rounds to two decimals: 0.456 becomes 45.6, then 46, and ends as 0.46.
      read: (entry) => Math.round(readEntry(field.name, entry) * 100) / 100,
      // Both limits are allowed themselves. NaN fails the comparison and is refused, too.
      refuse: (value) =>
        Number(value) >= from && Number(value) <= to ? undefined : t('drip_details_value_between', { from, to }),
    })),
  recordOf,
  async save(record, isNew) {
    // Awaited before the words are given back, so a failed call rejects and no success is told.
    await call('addDripSystemInformation', record, isNew ? 'add' : 'update')
    return `Drip System Info for crop ${record.cropIdentifier} was added successfully`
  },
}

/** For how long the drip lines of a crop run at least. */
export const dripTimes: Setting<DripTimeRecord> = {
  ...shared,
  label: 'Drip Time Information',
  add: 'Add New Drip Time',
  none: 'No Drip Time Information Available.',
  columns: [
    { label: 'Crop Name', field: 'cropName' },
    { label: 'Drip Time (minutes)', field: 'dripTime', number: true },
  ],
  list: () => call('getDripTimeInformationRecords'),
  dialog: { title: 'Add Minimum Drip Run Time', subject: 'Select the Crop', save: 'Submit' },
  fields: (row) => [
    {
      name: 'dripTime',
      label: 'Minimum drip run time',
      unit: 'Minutes',
      stored: row?.dripTime,
      // Reads whole minutes: "12.7" gives 12. An empty entry gives 0 instead of NaN, which
      // `refuse` and `lacks` both turn down.
      read: (entry) => parseInt(entry, 10) || 0,
      refuse: (value) => (Number(value) > 0 ? undefined : 'Please enter value greater than 0'),
    },
  ],
  recordOf,
  async save(record, isNew) {
    await call('addDripTimeInformation', record, isNew ? 'add' : 'update')
    return `Drip Time for crop ${record.cropIdentifier} was added successfully`
  },
}
