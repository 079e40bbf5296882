/*
 * Describes the root depth of a crop as a `Setting` with one field, for crops that staff keep
 * icons for. The depth stays as typed in the form and becomes text in the record.
 */
import { call } from '@/backend'
import { tCrop } from '@/texts'
import type { RootZoneRecord } from '../backend'
import type { Setting } from '../values/setting'
import { cropsWithIcons } from './cropLists'

/** How deep the roots of a crop reach. */
export const rootZones: Setting<RootZoneRecord> = {
  label: 'Crop Root Zones',
  add: 'Add New Crop Root Zone',
  none: 'No crop has a root zone yet.',
  columns: [
    { label: 'Crop Key', field: 'cropName', isIdentifier: true },
    { label: 'Crop', field: 'crop', value: ({ cropName }) => tCrop(cropName) },
    { label: 'Crop Root Zone (cms)', field: 'rootZoneDepth', number: true },
  ],
  list: async () => (await call('getRootZoneList'))?.cropRootZoneData,
  // The record's `cropName` holds the identifier, so it serves as id and name; the list translates
  // it with `tCrop`.
  subjectOf: ({ cropName }) => ({ id: cropName, name: cropName }),
  subjects: cropsWithIcons,
  dialog: {
    title: 'Add Crop Root Zone',
    subject: 'Select the crop which you want to add',
    startsWithFirst: true,
    save: 'Confirm Root Zone',
  },
  fields: (row) => [
    {
      name: 'depth',
      id: 'crop-root-zone',
      label: 'Fill the crop root zone (cms)',
      placeholder: 'Depth (cms)',
      type: 'number',
      now: row?.rootZoneDepth,
      read: (entry) => entry,
    },
  ],
  // Turned into text whatever it was: 60 and "60" both go out as "60".
  recordOf: ({ subject, values }) => ({ cropName: subject.id, rootZoneDepth: String(values.depth) }),
  // New and changed depths take the same call, as it replaces what the crop had. `void` drops the
  // answer, but a failed call still rejects.
  save: async (record) => void (await call('storeCropRootZoneDetail', record)),
}
