/*
 * Works through the staff pages for crops: varieties, properties and stages of a sample set,
 * planners, texts, and files for irrigation and sprays. Uploads are spreadsheets written in memory
 * from rows of cells, and handed to the file field by one helper. An accepted file is first shown
 * as being read, and for that time the button for another of its kind is missing. The tests look
 * for both signs, and a second user who may only read shows which buttons are kept from such
 * people.
 */
import type { Page } from '@playwright/test'
import { writeSpreadsheet } from '../demo/uploads/spreadsheet'
import { sampleSet } from '../src/features/staff/sampleSets'
import { expect, signIn, test } from './app'

const STAFF = '9000000032'
const READER = '9000000036'
const CROPS = '/information-management/crops'
/**
 * An address to sign in to, like the one below, which names another zone.
 */
const PLATEAU = sampleSet()
const HIMALAYA = sampleSet('zone-western-himalaya')

/**
 * The heading must match exactly, as "Smart irrigation" is also the beginning of "Smart irrigation
 * by soil moisture".
 */
const card = (page: Page, name: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * Has the two columns that irrigation by soil moisture requires, and so serves as the good file
 * unless other rows are given.
 */
const water = [
  ['SOIL', 'WATER_THRESHOLD'],
  ['KIRVO_SOIL_SANDY', '25'],
]
/**
 * Good rows for sprays, and at the same time the wrong ones for irrigation.
 */
const sprays = [
  ['MODEL', 'INORGANIC'],
  ['GRAPE_DOWNY_MILDEW', 'Cymoxanil'],
]

const pick = (page: Page, name: string, rows = water) =>
  page.setInputFiles('[type=file]', {
    name,
    mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    buffer: writeSpreadsheet(rows),
  })

test('a crop gets its varieties, the second as a copy of the first', async ({ page }) => {
  await signIn(page, STAFF, CROPS)
  await page.getByRole('button', { name: 'Add crop' }).click()
  // Stands for whichever dialog is open at the moment, so the variety dialogs below use it too.
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Crop').fill('  ')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  // The dialog stays open after the refusal, and the name is corrected in place.
  await expect(dialog.getByText('more than blanks')).toBeVisible()
  await dialog.getByLabel('Crop').fill('Dragon fruit')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await page.getByRole('link', { name: 'Dragon fruit' }).click()

  // The order counts: there must be a first variety before one can be cloned.
  for (const [offer, name] of [
    ['Add variety', 'Red'],
    ['Clone variety', 'White'],
  ] as const) {
    await page.getByRole('button', { name: offer }).click()
    await dialog.getByLabel('Variety').fill(name)
    await dialog.getByRole('button', { name: 'Submit' }).click()
    await expect(page.locator('.tile-grid').getByText(name)).toBeVisible()
  }
})

test('what staff change of a set shows at once, and what they leave stays', async ({ page }) => {
  await signIn(page, STAFF, PLATEAU)
  const dialog = page.getByRole('dialog')
  const save = () => dialog.getByRole('button', { name: 'Submit' }).click()

  await page.getByRole('button', { name: 'Manage properties' }).click()
  // Only the yield is filled in. The soil, still shown afterwards, tells that saving one property
  // does not wipe the others.
  await dialog.getByLabel('Yield in ton/acre').fill('12.5')
  await save()
  await expect(dialog).toBeHidden()
  await expect(page.getByText('12.5 ton/acre')).toBeVisible()
  await expect(page.getByText('Sandy loam')).toBeVisible()

  await page.getByRole('button', { name: 'Manage stages' }).click()
  // Ending at 90, the first stage runs into another one and is refused; ending at 55, it fits.
  await dialog.locator('#stage-end-0').fill('90')
  await save()
  await expect(page.getByText('One or more stage GDD range is overlapping')).toBeVisible()
  await dialog.locator('#stage-end-0').fill('55')
  await dialog.locator('#stage-name-0').fill('After pruning')
  await save()
  await expect(dialog).toBeHidden()
  // Found by its new name, the row must show the new end beside a pest that nobody touched.
  const stage = page.getByRole('row').filter({ hasText: 'After pruning' })
  await expect(stage).toContainText('55')
  await expect(stage).toContainText('Nematode - Grape')
})

test('staff read a planner page by page in a language, and remove a version', async ({ page }) => {
  await signIn(page, STAFF, PLATEAU)
  await page.getByRole('button', { name: 'Read version 3 in Hindi' }).click()
  const reader = page.getByRole('dialog')
  await expect(reader.getByText('Activity name:')).toHaveCount(5)
  await expect(reader.getByText('कमज़ोर और उलझी टहनियाँ काटें')).toBeVisible()
  await reader.getByRole('button', { name: 'Page 2', exact: true }).click()
  // The text of page 1 is gone, so a page replaces the one before instead of being added below it.
  await expect(reader.getByText('कमज़ोर और उलझी टहनियाँ काटें')).toHaveCount(0)
  await reader.getByRole('button', { name: 'Close' }).click()

  await page.getByRole('button', { name: 'Remove version 2' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('The version is removed')).toBeVisible()
  // The numbers close up after a removal: of 3, 2 and 1 the middle one goes, and the former 3 is
  // now called 2.
  await expect(page.getByRole('heading', { name: /^Version/ })).toHaveText(['Version 2', 'Version 1'])
})

test('a planner that staff send bars another one while it is being read', async ({ page }) => {
  await signIn(page, STAFF, HIMALAYA)
  await page.getByRole('button', { name: 'Add a crop planner' }).click()
  await pick(page, 'himalaya.xlsx', [
    ['DAY', 'ACTIVITY_NAME'],
    ['1', 'PLAN_PRUNE'],
  ])
  await page.getByRole('button', { name: 'Process' }).click()
  await expect(page.getByRole('status').filter({ hasText: 'himalaya.xlsx' })).toBeVisible()
  // The wait for the status comes first, since the button is also missing while the dialog's
  // result is pending.
  await expect(page.getByRole('button', { name: 'Add a crop planner' })).toHaveCount(0)
})

test('the texts in force stay while others are being read; who only looks may not send any', async ({ page }) => {
  const address = '/information-management/manage-spray-recom-localization'
  await signIn(page, STAFF, address)
  await page.getByRole('button', { name: 'Replace the texts' }).click()
  await pick(page, 'texts.xlsx', [
    ['KEY', 'en'],
    ['GRAPE_DOWNY_MILDEW_ABOUT', 'White below the leaves'],
  ])
  await page.getByRole('button', { name: 'Process' }).click()
  await expect(page.getByText('texts.xlsx')).toBeVisible()
  // The download still being offered shows that the former texts have not been withdrawn.
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible()

  await signIn(page, READER, '/information-management/crop-planner-localization')
  // Once the download is there the page has loaded, and the missing upload button is due to the
  // user.
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Replace the texts' })).toHaveCount(0)
})

test('a new irrigation file is read at once and bars only its own kind', async ({ page }) => {
  await signIn(page, STAFF, HIMALAYA)
  const general = card(page, 'Smart irrigation')
  const bySoil = card(page, 'Smart irrigation by soil moisture')
  await bySoil.getByRole('button', { name: 'Upload a configuration' }).click()
  await pick(page, 'wrong.xlsx', sprays)
  await button(page, 'Process').click()
  // The spray rows have MODEL and INORGANIC, so both required columns are named as lacking.
  await expect(page.getByText('This file lacks columns: SOIL, WATER_THRESHOLD.')).toBeVisible()
  // The refused file has to be taken out before another is picked.
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click()
  await pick(page, 'himalaya.xlsx')
  await button(page, 'Process').click()
  await expect(bySoil.getByRole('status')).toContainText('himalaya.xlsx')
  await expect(bySoil.getByRole('button')).toHaveCount(0)
  // The other kind of irrigation file is not held up by this one.
  await expect(general.getByRole('button', { name: 'Upload a configuration' })).toBeVisible()

  // After a reload the status can no longer come from what the page remembered; the backend must
  // know of the file.
  await page.reload()
  await expect(bySoil.getByRole('status')).toContainText('himalaya.xlsx')
})

test('a customer’s sprays need the customer; the refused file stays', async ({ page }) => {
  await signIn(page, STAFF, PLATEAU)
  await page.getByRole('link', { name: 'Recommendations for single customers' }).click()
  await expect(page.getByText('sprays-grape-customer-1.xlsx')).toBeVisible()
  await button(page, 'Upload Customer Config').click()
  await pick(page, 'estate.xlsx', sprays)
  await button(page, 'Upload').click()
  // Refused for want of a customer, the file stays chosen: the second upload below goes through
  // without picking it again.
  await expect(page.getByText('Choose the customer for whom the file is')).toBeVisible()

  await page.getByPlaceholder('Search Customer').fill('Deshpande')
  await button(page, 'select Deshpande Natural Farm').click()
  await button(page, 'Upload').click()
  await expect(page.getByRole('status').filter({ hasText: 'Configurations Under Process' })).toContainText(
    'estate.xlsx',
  )
  await expect(button(page, 'Upload Customer Config')).toHaveCount(0)
})

test('who only reads sees the general files and no upload', async ({ page }) => {
  await signIn(page, READER, PLATEAU)
  // Waiting for the file name keeps the counts of zero from passing on a page that is still empty.
  await expect(card(page, 'Smart irrigation')).toContainText('irrigation-grape-sonaka.xlsx')
  await expect(card(page, 'Smart irrigation by soil moisture').getByRole('button')).toHaveCount(0)
  await expect(card(page, 'Spray recommendations').getByRole('button')).toHaveCount(0)

  // While a file is being read, everybody finds the way to the customers' files.
  await page.goto(sampleSet('zone-west-coast'))
  // Within this test the name means the card and hides the rows declared at the top.
  const sprays = card(page, 'Spray recommendations')
  await expect(sprays.getByRole('status')).toContainText('sprays-grape-coast.xlsx')
  await sprays.getByRole('link').click()
  await expect(page.getByText('Configurations Under Process')).toBeVisible()
  await expect(button(page, 'Upload Customer Config')).toHaveCount(0)
})
