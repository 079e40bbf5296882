/*
 * Describes the irrigation cutoff of a crop as a `Setting`: the columns of its list, the one field
 * of its form and the calls that load and save it. `read` and `refuse` deal with what is typed,
 * `recordOf` makes the record of it, and `save` sends that.
 */
import { call, RemoteError } from '@/backend'
import { tCrop } from '@/texts'
import type { IrrigationCutoffRecord } from '../backend'
import type { Setting } from '../values/setting'
import { growersCrops } from './cropLists'

function refuse(value: string | number) {
  // Checked first, so that -1.5 is told about being below 0. 2.5 gets the message about whole
  // numbers, and so does text that isn't a number.
  if (Number(value) < 0)
    return 'Irrigation cutoff value cannot be less than 0. Enter a value greater than or equal to 0.'
  return Number.isInteger(Number(value))
    ? undefined
    : 'Irrigation cutoff value cannot be a float number. Enter a whole number.'
}

export const cutoffs: Setting<IrrigationCutoffRecord> = {
  label: 'Irrigation Cutoff',
  add: 'Add new Irrigation Cutoff',
  none: 'No crop has an irrigation cutoff yet.',
  columns: [
    { label: 'Crop Name', field: 'cropName', value: ({ cropIdentifier }) => tCrop(cropIdentifier) },
    { label: 'Irrigation Cutoff', field: 'irrigationCutoffValue', number: true },
  ],
  actions: 'ACTIONS',
  sortBy: 'cropName',
  list: async () => (await call('irrigationCutoffData'))?.data,
  subjectOf: ({ cropIdentifier }) => ({ id: cropIdentifier, name: cropIdentifier }),
  subjects: growersCrops,
  dialog: {
    title: 'Add Irrigation Cutoff',
    subject: 'Select the crop',
    startsWithFirst: true,
    save: 'Save',
  },
  fields: (row) => [
    {
      name: 'value',
      id: 'irrigation-cutoff',
      label: 'Enter the Irrigation Cutoff for the selected crop',
      type: 'number',
      stored: row?.irrigationCutoffValue,
      // An empty entry stays empty, since `Number('')` would make it 0. A typed "0" isn't an empty
      // string and does become 0.
      read: (entry) => (entry ? Number(entry) : ''),
      refuse,
    },
  ],
  recordOf: ({ subject, values }) => ({
    cropIdentifier: subject.id,
    irrigationCutoffValue: Number(values.value),
  }),
  async save(record, isNew) {
    const answer = await call('addIrrigationCutoff', { ...record, flag: isNew ? 'added' : 'updated' })
    // Only a non-empty string means success. A refusal comes back as an object rather than as a
    // failed call, so it is thrown here with the backend's own words; an empty answer is thrown
    // without any.
    if (answer && typeof answer === 'string') return answer
    throw new RemoteError('refused', typeof answer === 'object' ? answer.error : undefined)
  },
}
