/*
 * Describes with what a crop's season starts as a `Setting`. What is stored is no date but an
 * identifier, typed by staff and turned into words by `tCrop` for the list. Crops that staff keep
 * icons for can be chosen.
 */
import { call } from '@/backend'
import { tCrop } from '@/texts'
import type { SeasonStartRecord } from '../backend'
import type { Setting } from '../values/setting'
import { cropsWithIcons } from './cropLists'

/** With what the season of a crop begins. */
export const seasonStarts: Setting<SeasonStartRecord> = {
  label: 'Season Start Dates',
  add: 'Add New Season Start Date',
  none: 'No crop has a season start date yet.',
  columns: [
    { label: 'Localized Crop Name', field: 'crop', value: ({ cropName }) => tCrop(cropName) },
    { label: 'Season Start Date Name (Identifier)', field: 'seasonStartDateIdentiifier', isIdentifier: true },
    {
      label: 'Season Start Date Name',
      field: 'name',
      // Shows the words beside the raw identifier.
      value: ({ seasonStartDateIdentiifier }) => tCrop(seasonStartDateIdentiifier),
    },
  ],
  list: async () => (await call('getSeasonStartDateList'))?.seasonStartDateData,
  subjectOf: ({ cropName }) => ({ id: cropName, name: cropName }),
  subjects: cropsWithIcons,
  dialog: {
    title: 'Add Season Start',
    subject: 'Select the crop which you want to add',
    save: 'Confirm Season Start',
  },
  fields: (row) => [
    {
      name: 'start',
      id: 'seasonStartName',
      label: 'Fill the Season Start Name',
      placeholder: 'Season Start Name',
      isWords: true,
      now: row?.seasonStartDateIdentiifier,
      // Passed on untouched, as the entry is itself the identifier that `tCrop` looks up later; a
      // changed letter would make it another one.
      read: (entry) => entry,
    },
  ],
  recordOf: ({ subject, values }) => ({ cropName: subject.id, seasonStartDateIdentiifier: String(values.start) }),
  // Needs no `isNew`, because the call puts the new start in place of the one the crop had.
  save: async (record) => void (await call('storeSeasonStartDateDetail', record)),
}
