/*
 * Describes one contribution per moisture band of a soil as a `Setting`. A stored row, or ten
 * fresh bands, becomes fields; the typed values go through `lacks`, then `recordOf` puts them back
 * on the same bands for `save`.
 */
import { call } from '@/backend'
import type { SoilContributionRecord } from '../backend'
import type { Setting } from '../values/setting'
import { newBands, rangeOf } from './bands'

const bandsOf = (row?: SoilContributionRecord) => row?.moistureInformation ?? newBands()

/** How much of the water that a crop needs comes from the soil, by how moist it is. */
export const soilContribution: Setting<SoilContributionRecord> = {
  label: 'Percentage Contribution from Soil',
  add: 'Add Percentage Contribution',
  none: 'No Soil Mositure Contribution Information Available.',
  columns: [],
  list: () => call('getAllSoilMoistureContributionInfoRecords'),
  subjectOf: ({ soilIdentifier, soil }) => ({ id: soilIdentifier, name: soil }),
  subjects: async () =>
    ((await call('getSoilTypes')) ?? []).map(({ identifier, soil }) => ({ id: identifier, name: soil })),
  once: true,
  dialog: {
    title: 'Add Soil Percentage Contribution',
    subject: 'Select Soil Type',
    heading: 'Contribution (%) by moisture range',
    save: 'Submit',
  },
  // A field is named by its band's position, and `recordOf` looks values up by that same position,
  // so both must walk `bandsOf(row)` in the same order.
  fields: (row) =>
    bandsOf(row).map((band, at) => ({
      name: String(at),
      id: `contribution-${at}`,
      label: rangeOf(band),
      stored: band.contribution,
      // An emptied field counts as 0, so `isComplete` fails here through a negative value, not
      // through a blank.
      read: (entry) => parseFloat(entry) || 0,
      refuse: (value) => (Number(value) < 0 ? 'Input cannot be negative' : undefined),
    })),
  lacks({ subject, values, isComplete }) {
    if (!subject) return 'Incomplete Form - Soil Not Selected'
    if (!isComplete) return 'Input cannot be negative'
    // The sum over all bands must reach 1: 0.4 and 0.5 alone are turned down, 0.4 and 0.6 pass.
    const total = Object.values(values).reduce<number>((sum, value) => sum + Number(value), 0)
    return total < 1 ? 'Incomplete Form - Contribution % is 0' : undefined
  },
  recordOf: ({ subject, values, row }) => ({
    soilIdentifier: subject.id,
    soil: subject.name,
    moistureInformation: bandsOf(row).map((band, at) => ({ ...band, contribution: Number(values[at]) })),
  }),
  async save(record, isNew) {
    await call('addSoilMoistureContributionInfoRecord', record, isNew ? 'add' : 'update')
    return `Soil Mositure Contribution Info for soil ${record.soil} was added successfully`
  },
}
