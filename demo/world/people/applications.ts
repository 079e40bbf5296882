/*
 * Fills a table of outside programs from short tuples. `asks` builds the scope of a tuple, and the
 * loop turns each tuple into a whole record as the module loads, so the table and `asks` must
 * stand above it.
 */
import type { DeveloperAppRecord } from '../../../src/features/staff/service-settings/backend'
import { Table } from '../table'

/** Outside programs, and what staff decided about them: those that are approved may ask users for access. */
export const developerApps = new Table<DeveloperAppRecord & { reviewed?: boolean }>('developerApps')

/**
 * The first argument holds the rights to weather data alone; each further name is for reading
 * only. Thus the robot may delete weather data but merely read `VALVE_CONTROL`.
 */
const asks = (permission: string[], ...more: string[]) => ({
  WEATHER_DATA: { permission },
  ...Object.fromEntries(more.map((name) => [name, { permission: ['READ'] }])),
})
// A tuple without a status leaves out both `status` and `reviewed`, so it still awaits a decision.
for (const [_id, name, organizationName, country, purpose, scope, status] of [
  ['app-rain-diary', 'Rain Diary', 'Monsoon Labs', 'India', 'Shows growers the rain of past seasons.', asks(['READ'])],
  [
    'app-spray-robot',
    'Spray Robot',
    'Terrace Machines',
    'Italy',
    'Drives between the rows when the wind is low, and reports what it sprayed.',
    asks(['READ', 'WRITE', 'DELETE'], 'VALVE_CONTROL'),
  ],
  ['app-frost-call', 'Frost Call', 'Cold Valley Growers', 'India', 'Wakes growers before the frost comes.', undefined],
  [
    'field-notes',
    'Field Notes',
    'Notebook Farm Tools',
    'India',
    'Keeps notes beside readings.',
    asks(['READ']),
    'APPROVED',
  ],
  ['app-crop-bets', 'Crop Bets', 'Fast Returns', 'Malta', 'Bets on harvests.', asks(['READ']), 'REJECTED'],
] as const) {
  // The id becomes part of a host name, so it may hold only letters, digits and hyphens.
  const site = `https://${_id}.example.com`
  developerApps.insert({
    _id,
    name,
    organizationName,
    purpose,
    organizationCountry: { name: country },
    organizationWebLink: site,
    organizationPrivacyPolicy: `${site}/privacy`,
    organizationTOS: `${site}/terms`,
    description: `<p><b>${name}</b> works beside this app.</p><ul><li>Runs on every phone</li><li>Asks for nothing it does not need</li></ul>`,
    ...(scope && { scope }),
    ...(status && { status, reviewed: true }),
  })
}
