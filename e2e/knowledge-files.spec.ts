/*
 * Uploads spreadsheets with growing advice for one grape variety and checks who may do so and what
 * an upload bars while it is being processed. The tests open the same season and age in different
 * zones, so that a file uploaded in one does not get in the way of another. Each kind of file has
 * its own card on the page, and the checks are confined to a card wherever its buttons matter.
 */
import type { Page } from '@playwright/test'
import { writeSpreadsheet } from '../demo/uploads/spreadsheet'
import { expect, signIn, test } from './app'

const STAFF = '9000000032'
const READER = '9000000036'
const SEASON = 'season-grape-forward-pruning-grape-sonaka'
const AGE = 'age-grape-forward-pruning-bearing-grape-sonaka'
/**
 * The last segment repeats season, age and zone, joined by underscores. Building both from the
 * same values keeps them in step.
 */
const setIn = (zone: string) =>
  `/information-management/crops/KIRVO_CROP_GRAPE/GRAPE_SONAKA/season/${SEASON}/age/${AGE}/zone/${zone}/property/property-grape-sonaka_${SEASON}_${AGE}_${zone}`
const PLATEAU = setIn('zone-western-plateau')

/**
 * The heading must match exactly, since "Smart irrigation" is also the beginning of "Smart
 * irrigation by soil moisture" and would find two cards.
 */
const card = (page: Page, name: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * Fills the file input directly, without a chooser, and needs exactly one such input on the page.
 * The content is the same each time; tests tell their files apart by name.
 */
const pick = (page: Page, name: string) =>
  page.setInputFiles('[type=file]', {
    name,
    mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    buffer: writeSpreadsheet([['SOIL'], ['KIRVO_SOIL_CLAY']]),
  })

test('a new irrigation file is read at once and bars only its own kind', async ({ page }) => {
  await signIn(page, STAFF, setIn('zone-western-himalaya'))
  const general = card(page, 'Smart irrigation')
  const bySoil = card(page, 'Smart irrigation by soil moisture')
  await bySoil.getByRole('button', { name: 'Upload a configuration' }).click()
  await pick(page, 'himalaya.xlsx')
  await button(page, 'Process').click()
  await expect(bySoil.getByRole('status')).toContainText('himalaya.xlsx')
  await expect(bySoil.getByRole('button')).toHaveCount(0)
  await expect(general.getByRole('button', { name: 'Upload a configuration' })).toBeVisible()

  // After the reload the status can no longer come from what the page remembered of the upload.
  await page.reload()
  await expect(bySoil.getByRole('status')).toContainText('himalaya.xlsx')
})

test('a customer’s sprays need the customer; the refused file stays', async ({ page }) => {
  await signIn(page, STAFF, PLATEAU)
  await button(page, '+ Recommendations for single customers').click()
  await expect(page.getByText('sprays-grape-customer-1.xlsx')).toBeVisible()
  await button(page, '+ Upload Customer Config').click()
  await pick(page, 'estate.xlsx')
  await button(page, 'Upload').click()
  await expect(page.getByText('Choose the customer for whom the file is')).toBeVisible()

  await page.getByPlaceholder('Search Customer').fill('Deshpande')
  await button(page, 'select Deshpande Natural Farm').click()
  // The file is not picked a second time: estate.xlsx must have outlasted the refusal for this to
  // work.
  await button(page, 'Upload').click()
  await expect(page.getByRole('status').filter({ hasText: 'Configurations Under Process' })).toContainText(
    'estate.xlsx',
  )
  await expect(button(page, '+ Upload Customer Config')).toHaveCount(0)
})

test('who only reads sees the general files and no upload', async ({ page }) => {
  await signIn(page, READER, PLATEAU)
  // Awaited first, because a count of no buttons would also be true of a page that is still
  // loading.
  await expect(card(page, 'Smart irrigation')).toContainText('irrigation-grape-sonaka.xlsx')
  await expect(card(page, 'Smart irrigation by soil moisture').getByRole('button')).toHaveCount(0)
  await expect(card(page, 'Spray recommendations').getByRole('button')).toHaveCount(0)

  // While a file is being read, everybody finds the way to the customers' files.
  await page.goto(setIn('zone-west-coast'))
  const sprays = card(page, 'Spray recommendations')
  await expect(sprays.getByRole('status')).toContainText('sprays-grape-coast.xlsx')
  await sprays.getByRole('button').click()
  await expect(page.getByText('Configurations Under Process')).toBeVisible()
  await expect(button(page, '+ Upload Customer Config')).toHaveCount(0)
})
