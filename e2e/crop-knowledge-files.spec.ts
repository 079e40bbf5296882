/*
 * Covers the workbooks behind crop advice: reading and removing versions of a planner, sending a
 * new one, and replacing texts. The tests that send a workbook build it in memory and stop at the
 * state of waiting, without following the reading to its end. The planner tests reach their
 * screens by a deep link that differs only in its zone.
 */
import { writeSpreadsheet } from '../demo/uploads/spreadsheet'
import { expect, signIn, test } from './app'

const STAFF = '9000000032'
const VIEWER = '9000000036'
/**
 * Season, age and zone each occur twice in the path, as segments of their own and joined by
 * underscores in the last one. Building both from the same constants keeps them in agreement.
 */
const SET = (zone: string) => {
  const season = 'season-grape-forward-pruning-grape-sonaka'
  const age = 'age-grape-forward-pruning-bearing-grape-sonaka'
  return `/information-management/crops/KIRVO_CROP_GRAPE/GRAPE_SONAKA/season/${season}/age/${age}/zone/${zone}/property/property-grape-sonaka_${season}_${age}_${zone}`
}
const spreadsheet = (name: string, rows: string[][]) => ({
  name,
  mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  buffer: writeSpreadsheet(rows),
})

test('staff read a planner page by page in a language, and remove a version', async ({ page }) => {
  await signIn(page, STAFF, SET('zone-western-plateau'))
  await page.getByRole('button', { name: 'Read version 3 in Hindi' }).click()
  const reader = page.getByRole('dialog')
  await expect(reader.getByText('Activity name:')).toHaveCount(5)
  await expect(reader.getByText('कमज़ोर और उलझी टहनियाँ काटें')).toBeVisible()
  await reader.getByRole('button', { name: 'Page 2', exact: true }).click()
  // Page 2 must replace the first page, not add to it, so an activity from page 1 has to
  // disappear.
  await expect(reader.getByText('कमज़ोर और उलझी टहनियाँ काटें')).toHaveCount(0)
  await reader.getByRole('button', { name: 'Close' }).click()

  await page.getByRole('button', { name: 'Remove version 2' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('The version is removed')).toBeVisible()
  // Version numbers are places in the list, not fixed names. With the middle one of three removed,
  // the former version 3 is now shown as version 2.
  await expect(page.getByRole('heading', { name: /^Version/ })).toHaveText(['Version 2', 'Version 1'])
})

test('a planner that staff send bars another one while it is being read', async ({ page }) => {
  await signIn(page, STAFF, SET('zone-western-himalaya'))
  await page.getByRole('button', { name: 'Add a crop planner' }).click()
  const file = spreadsheet('himalaya.xlsx', [
    ['DAY', 'ACTIVITY_NAME'],
    ['1', 'PLAN_PRUNE'],
  ])
  await page.setInputFiles('[type=file]', file)
  await page.getByRole('button', { name: 'Process' }).click()
  await expect(page.getByRole('status').filter({ hasText: 'himalaya.xlsx' })).toBeVisible()
  // The offer to add is taken away altogether while the file named in the status is being read.
  await expect(page.getByRole('button', { name: 'Add a crop planner' })).toHaveCount(0)
})

test('the texts in force stay while others are being read; who only looks may not send any', async ({ page }) => {
  const address = '/information-management/manage-spray-recom-localization'
  await signIn(page, STAFF, address)
  await page.getByRole('button', { name: 'Replace the texts' }).click()
  // A header row without texts is enough, as only the waiting is checked. Download must stay on
  // offer for the texts still in force.
  await page.setInputFiles('[type=file]', spreadsheet('texts.xlsx', [['KEY', 'en']]))
  await page.getByRole('button', { name: 'Process' }).click()
  await expect(page.getByText('texts.xlsx')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible()

  await signIn(page, VIEWER, '/information-management/crop-planner-localization')
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Replace the texts' })).toHaveCount(0)
})
