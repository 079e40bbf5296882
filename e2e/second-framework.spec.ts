/*
 * Drives the crop pages under information management in a browser: adding and editing a crop,
 * copying properties from one set to others, changing a single set, and looking at one as a
 * reader. The helpers find dialogs, buttons, cards and answers by role and visible name, and
 * workbooks are built in memory for the file input. Each test signs in first, straight at the
 * address it works on. The ones that write run under `test`, the reader's under `readonlyTest`.
 */
import type { Page } from '@playwright/test'
import { writeSpreadsheet } from '../demo/uploads/spreadsheet'
import { expect, readonlyTest, signIn, test } from './app'

const STAFF = '9000000032'
const READER = '9000000036'
const HOME = '/information-management/crop-v2'
const BIHI = `${HOME}/crop/KIRVO_CROP_GUAVA/variety/GUAVA_VNR_BIHI`
/** Of VNR Bihi: one that was copied from another, and one that wasn't. */
const COPIED = `${HOME}/varietyProperties/00000000000000000000006f`
const ORIGINAL = `${HOME}/varietyProperties/00000000000000000000006a`

const dialog = (page: Page) => page.getByRole('dialog')
/**
 * Exact names are compared whole and with their case. The copying test depends on it, as "Copy
 * properties" and "Copy Properties" are two different buttons there, and so does "Upload" beside
 * "Upload Planner Excel".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Looks at the first match only, because toBeVisible fails on a locator that finds several
 * elements. Where the number of messages matters, count them instead.
 */
const says = (page: Page, text: string | RegExp) => expect(page.getByText(text).first()).toBeVisible()
/**
 * Goes by the heading inside the section, so a search within the card can't hit a like-named
 * button of another card.
 */
const card = (page: Page, name: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) })
const choose = (page: Page, property: string, answer: string) =>
  page.getByRole('radiogroup', { name: property, exact: true }).getByLabel(answer).check()

/**
 * The first row holds the headings. Numbers are written as strings, since `pick` takes rows of
 * strings.
 */
const stageLines = [
  ['Name', 'Start GDD', 'End GDD'],
  ['Flowering', '0', '500'],
]
const plannerLines = [
  ['Day', 'Activity Name'],
  ['50', 'PLAN_PRUNE'],
]

/**
 * Fills the file input from a buffer, so no workbook has to lie on disk. The input must be on the
 * page by then, which is why the tests open the upload first.
 */
const pick = (page: Page, name: string, rows: string[][]) =>
  page.setInputFiles('[type=file]', {
    name,
    mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    buffer: writeSpreadsheet(rows),
  })

test('a new crop needs identifiers that are free, and locks the others out while it is read', async ({ page }) => {
  await signIn(page, STAFF, HOME)
  await button(page, 'Add Crop').click()
  await pick(page, 'dragon-fruit.xlsx', [
    ['Crop name', 'Base temperature'],
    ['Dragon fruit', '12'],
  ])
  await button(page, 'Upload').click()
  await says(page, 'Crop Name or Variety Name is missing.')

  // The doubled underscore is all that sets this apart from the next identifier, so the message
  // has to come from the form of the name and not from whether the crop exists.
  await page.fill('#crop-identifier', 'KIRVO_CROP__GRAPE')
  await says(page, 'Invalid identifier')
  await page.fill('#crop-identifier', 'KIRVO_CROP_GRAPE')
  await page.fill('#variety-identifier', 'GRAPE_SONAKA')
  await choose(page, 'Country', 'Yes')
  await choose(page, 'State', 'Yes')
  await button(page, 'Upload').click()
  // Counted, because the message has to stand twice and `says` would be content with one.
  await expect(page.getByText('This variety exists already.')).toHaveCount(2)
  // State was answered Yes above. A No for the country must turn it to No and also bar the way
  // back to Yes.
  await choose(page, 'Country', 'No')
  await expect(page.getByRole('radiogroup', { name: 'State' }).getByLabel('No')).toBeChecked()
  await expect(page.getByRole('radiogroup', { name: 'State' }).getByLabel('Yes')).toBeDisabled()

  // Only the identifiers are new here. The workbook picked at the start isn't picked again, so it
  // has to outlast the refusals.
  await page.fill('#crop-identifier', 'KIRVO_CROP_DRAGON_FRUIT')
  await page.fill('#variety-identifier', 'DRAGON_FRUIT_RED')
  await button(page, 'Upload').click()
  await expect(dialog(page)).toBeHidden()
  const lock = page.getByRole('status').filter({ hasText: 'upload temporarily locked' })
  await expect(lock).toContainText('Variety: DRAGON_FRUIT_RED')
  await expect(lock).toContainText('Uploaded By: Prakash Rao')
  await expect(button(page, 'Add Crop')).toHaveCount(0)
  // Edit stays in view but disabled while the lock lasts, whereas Add Crop is gone altogether.
  await expect(page.getByRole('button', { name: 'Edit' }).first()).toBeDisabled()
})

test('an edit asks for a workbook once a property differs', async ({ page }) => {
  await signIn(page, STAFF, HOME)
  await button(page, 'Edit Grape').click()
  await expect(page.locator('[type=file]')).toHaveCount(0)
  // The file input follows the difference from the saved answer, not the mere touching of the
  // form: No brings it, and going back to Yes takes it away. This needs a Grape whose Elevation
  // starts at Yes.
  await choose(page, 'Elevation', 'No')
  await expect(page.locator('[type=file]')).toHaveCount(1)
  await choose(page, 'Elevation', 'Yes')
  await expect(page.locator('[type=file]')).toHaveCount(0)
})

test('properties are copied onto others, which nobody changes meanwhile', async ({ page }) => {
  await signIn(page, STAFF, BIHI)
  await says(page, '1 to 10 of 12')
  await button(page, 'Copy properties').click()
  await page.getByRole('checkbox').nth(1).check()
  // nth counts from zero, so this is the thirteenth box. It can be ticked only if choosing shows
  // more than the ten rows listed before.
  await page.getByRole('checkbox').nth(12).check()
  await button(page, 'Copy Properties').click()
  await page.selectOption('#source-variety', { label: 'VNR Bihi' })
  await expect(page.locator('#source-set option')).toHaveCount(10)
  // Ticked only so that the change of variety below has something to clear.
  await page.getByLabel('Copy crop planner').check()
  await page.selectOption('#source-variety', { label: 'Allahabad Safeda' })
  await expect(page.locator('#source-set option')).toHaveCount(3)
  await expect(page.getByLabel('Copy crop planner')).not.toBeChecked()
  await button(page, 'Submit').click()
  await says(page, 'Since properties are getting copied')
  await expect(button(page, 'Copy properties')).toHaveCount(0)

  await page.getByRole('row').nth(1).getByRole('link').click()
  await says(page, 'Properties are getting uploaded')
  await expect(page.getByRole('button', { name: 'Add/Manage' })).toHaveCount(0)
  // Each round loads the page anew and gives the text ten seconds; if it isn't there, the next
  // round begins. The copying goes on in the background, so a single reload could come too early.
  await expect(async () => {
    await page.reload()
    await expect(page.getByText('Crop properties were copied from')).toContainText('Allahabad Safeda', {
      timeout: 10_000,
    })
  }).toPass()
})

test('main properties take no negative amount, and stages their own pests', async ({ page }) => {
  await signIn(page, STAFF, ORIGINAL)
  await button(page, 'Add/Manage Properties').click()
  await page.fill('#base-temperature', '-1')
  await says(page, 'Entered value cannot be negative or empty')
  await expect(button(page, 'Submit')).toBeDisabled()
  await page.fill('#base-temperature', '8')
  await page.getByLabel('Enabled').check()
  // The temperature is valid by now, so what still holds Submit back is the missing number of
  // hours that "Enabled" asks for.
  await expect(button(page, 'Submit')).toBeDisabled()
  await page.fill('#chilling-hours', '420')
  await button(page, 'Submit').click()
  await expect(dialog(page)).toBeHidden()
  await expect(card(page, 'Main Properties')).toContainText('Required Chilling Hours:420')

  const pests = card(page, 'Pest and Disease Configuration')
  await pests.getByRole('button', { name: 'Edit GUAVA_FLOWERING' }).click()
  // count() doesn't wait. Without this line `held` could be taken before the dialog has filled its
  // boxes, and the comparison below would be with a wrong number.
  await expect(page.getByRole('combobox', { name: 'Pest' }).last()).toHaveValue(/./)
  const held = await page.getByRole('combobox', { name: 'Pest' }).count()
  await button(page, 'Add New Pest').click()
  await button(page, 'Submit').click()
  await expect(dialog(page)).toBeHidden()
  await pests.getByRole('button', { name: 'Edit GUAVA_FLOWERING' }).click()
  // The pest added above was left without a choice, so it must not be kept: with two boxes at
  // first there are three before Submit and two again on reopening.
  await expect(page.getByRole('combobox', { name: 'Pest' })).toHaveCount(held)
  await button(page, 'Cancel').click()
  await pests.getByRole('button', { name: 'Delete GUAVA_FLOWERING' }).click()
  await button(page, 'Confirm').click()
  await expect(pests.getByText('Stage Code: GUAVA_FLOWERING')).toHaveCount(0)
})

test('stages go and come back with a workbook; a planner bars only its own kind', async ({ page }) => {
  await signIn(page, STAFF, ORIGINAL)
  const stages = card(page, 'Stages')
  await button(page, 'Reset Stages').click()
  await button(page, 'Reset').click()
  await expect(stages.getByRole('row')).toHaveCount(0)
  const planner = card(page, 'Crop Planner')
  // The planner goes first on purpose of the check below: its upload is reported as a status when
  // the stages are uploaded, and must not stand in their way.
  await button(page, 'Upload Planner Excel').click()
  await pick(page, 'bihi-planner.xlsx', plannerLines)
  await button(page, 'Upload').click()
  await expect(planner.getByRole('status')).toContainText('bihi-planner.xlsx')

  await stages.getByRole('button', { name: 'Add/Manage Stages' }).click()
  await pick(page, 'bihi-stages.xlsx', stageLines)
  await button(page, 'Upload').click()
  await expect(stages.getByRole('status')).toContainText('bihi-stages.xlsx')
  // The stages' own upload does bar their card, so no button is left in it.
  await expect(stages.getByRole('button')).toHaveCount(0)
})

readonlyTest('readers change nothing, and read the planner in its languages', async ({ page }) => {
  await signIn(page, READER, COPIED)
  await expect(page.getByText('Crop properties were copied from')).toContainText('by Prakash Rao')
  // The pattern isn't anchored, so it also catches longer names such as "Add/Manage Stages".
  await expect(page.getByRole('button', { name: /Add|Reset|Download|Upload|Edit|Delete/ })).toHaveCount(0)
  await button(page, 'Hindi').click()
  await expect(dialog(page).locator('li')).toHaveCount(5)
  await says(page, 'कमज़ोर और उलझी टहनियाँ काटें')
  await button(page, 'Page 3').click()
  await expect(dialog(page).locator('li')).toHaveCount(2)

  await signIn(page, '9000000037', HOME)
  // HOME begins with this same path. Without the `$` the check would pass even if the account had
  // stayed on the crop page.
  await expect(page).toHaveURL(/information-management$/)
})
