/*
 * Walks staff through the screens that hold defaults for crops and soils, from icons and growth
 * stages to drip lines and texts. The form tests share a pattern: try entries that must be
 * refused, save a good one, then look for it in the list behind the dialog. The small locators at
 * the top take the page as an argument and serve the tests together. The last test changes nothing
 * and checks that a reader is offered no button for changing.
 */
import type { Page } from '@playwright/test'
import { writeSpreadsheet } from '../demo/uploads/spreadsheet'
import { expect, readonlyTest, signIn, test } from './app'

const STAFF = '9000000032'
const READER = '9000000036'
const GROWER = '9000000002'
const HOME = '/information-management/crop-v2-configuration'

const dialog = (page: Page) => page.getByRole('dialog')
/**
 * Exact, since a loose name also matches parts of names: 'Upload' would find 'Confirm Icon Upload'
 * as well.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const toast = (page: Page) => page.locator('#snackbar-container')
const row = (page: Page, name: string) => page.getByRole('row').filter({ hasText: name })
const DOT = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)
/**
 * Hands the file over from memory, straight to the input. The name and type stay the same, so the
 * picks differ only in their bytes.
 */
const pick = (page: Page, buffer: Buffer) =>
  page.setInputFiles('[type=file]', { name: 'icon.png', mimeType: 'image/png', buffer })

test('growers see the icon that staff send for a crop, and no other crop gets it', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/add-crop-icon`)
  await button(page, 'Change icon: Tomato').click()
  // Zero bytes pad the picture to 10,001 in all, one too many. The next pick has exactly 10,000
  // and is accepted, so the limit itself is still allowed.
  await pick(page, Buffer.concat([DOT, Buffer.alloc(10_001 - DOT.length)]))
  await expect(toast(page)).toContainText('File size must not exceed 10kb')
  await expect(button(page, 'Confirm Icon Upload')).toBeDisabled()
  await pick(page, Buffer.concat([DOT, Buffer.alloc(10_000 - DOT.length)]))
  await expect(button(page, 'Confirm Icon Upload')).toBeEnabled()
  await button(page, 'Cancel').click()
  await button(page, 'Change icon: Potato').click()
  // The valid file picked for Tomato was cancelled. This dialog must start without one, or that
  // picture could be sent for Potato.
  await expect(button(page, 'Confirm Icon Upload')).toBeDisabled()
  await pick(page, DOT)
  await button(page, 'Confirm Icon Upload').click()
  await expect(dialog(page)).toBeHidden()
  const icon = page.getByRole('listitem').filter({ hasText: 'Potato' }).locator('img')
  await expect(icon).toHaveAttribute('src', /uploads/)
  // Reads the stored icon back and compares it byte for byte, so a picture altered on its way
  // would fail here.
  const sent = await page.request.get('/bucket/crop-image/KIRVO_CROP_POTATO')
  expect(await sent.body()).toEqual(DOT)
})

test('a new growth stage has a name without blanks, and gets its icon', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/upload-growth-stages`)
  await button(page, 'Add Stage').click()
  // Looked up inside the dialog, because the button that opened it has the same name.
  const add = page.getByRole('dialog').getByRole('button', { name: 'Add Stage' })
  await page.fill('#stageName', 'FLOWER SPUR')
  await expect(page.getByText('Please remove space from stage name')).toBeVisible()
  await expect(add).toBeDisabled()
  // BLOOM passes the check for blanks but is taken, so it is refused only after sending. The
  // dialog has to stay open, as the next name is typed into it.
  await page.fill('#stageName', 'BLOOM')
  await add.click()
  await expect(toast(page)).toContainText('exists already')
  await page.fill('#stageName', 'FLOWER_SPUR')
  await add.click()
  await expect(dialog(page)).toBeHidden()
  await button(page, 'Change icon: KIRVO_CROP_STAGE_FLOWER_SPUR').click()
  await pick(page, DOT)
  await button(page, 'Upload').click()
  await expect(page.getByRole('listitem').filter({ hasText: 'FLOWER_SPUR' }).locator('img')).toBeVisible()
})

test('a crop has one season start and one root zone, which a new one replaces', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/add-season-start-date`)
  await button(page, 'Add New Season Start Date').click()
  await page.fill('#seasonStartName', 'GREEN_TIP')
  await expect(button(page, 'Confirm Season Start')).toBeDisabled()
  await page.selectOption('#subject', { label: 'KIRVO_CROP_APPLE' })
  await button(page, 'Confirm Season Start').click()
  // One row must remain whether or not Apple had a season start before, because a new one replaces
  // the old. The name entered as GREEN_TIP is shown as words.
  await expect(row(page, 'Apple')).toHaveCount(1)
  await expect(row(page, 'Apple')).toContainText('Green Tip')

  await page.goto(`${HOME}/add-crop-root-zone`)
  await button(page, 'Edit Onion').click()
  // An edit is bound to its crop. The 35 typed next is cancelled and must not turn up in the empty
  // form opened afterwards.
  await expect(page.locator('#subject')).toBeDisabled()
  await page.fill('#crop-root-zone', '35')
  await button(page, 'Cancel').click()
  await button(page, 'Add New Crop Root Zone').click()
  await expect(page.locator('#crop-root-zone')).toHaveValue('')
  await page.selectOption('#subject', { label: 'KIRVO_CROP_ONION' })
  // Zero is a real depth and not a missing entry, so it must be saved and shown as 0.
  await page.fill('#crop-root-zone', '0')
  await button(page, 'Confirm Root Zone').click()
  await expect(row(page, 'Onion').getByRole('cell').nth(1)).toHaveText('0')
})

test('a refused cutoff keeps the entries, and a double tap saves once', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/add-irrigation-cutoff`)
  await button(page, 'Add new Irrigation Cutoff').click()
  const value = page.locator('#irrigation-cutoff')
  // A cutoff is a whole number from 0 upwards: -2.5 is reported as too small, 2.5 as not whole.
  await value.fill('-2.5')
  await expect(dialog(page)).toContainText('cannot be less than 0')
  await value.fill('2.5')
  await expect(dialog(page)).toContainText('cannot be a float number')
  await expect(button(page, 'Save')).toBeDisabled()
  await value.fill('12')
  await page.selectOption('#subject', { label: 'KIRVO_CROP_GRAPE' })
  // Grape has a cutoff already, so adding another is refused. The 12 must survive, leaving only
  // the crop to be changed.
  await button(page, 'Save').click()
  await expect(toast(page)).toContainText('There is one already')
  await expect(value).toHaveValue('12')
  await page.selectOption('#subject', { label: 'KIRVO_CROP_MANGO' })
  // Both clicks together may add one row only. With two Mango rows the locator below would be
  // ambiguous and the check would fail.
  await button(page, 'Save').dblclick()
  await expect(toast(page)).toContainText('added successfully')
  await expect(row(page, 'Mango')).toContainText('12')

  await button(page, 'Edit Mango').click()
  // Save stays barred while the value is unchanged, and again when the field is emptied. Zero
  // differs from 12 and is valid, so it goes through.
  await expect(button(page, 'Save')).toBeDisabled()
  await value.fill('')
  await expect(button(page, 'Save')).toBeDisabled()
  await value.fill('0')
  await button(page, 'Save').click()
  await expect(row(page, 'Mango').getByRole('cell').first()).toHaveText('0')
})

test('drip lines go out only when every field is right; their crop can be chosen once', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/add-drip-system-information`)
  await button(page, 'Add New Drip Information').click()
  await expect(page.locator('#subject option', { hasText: 'Grape' })).toBeDisabled()
  await page.selectOption('#subject', { label: 'Apple' })
  // Only the emitter spacing is out of range, by 0.01 above the limit of 4, so correcting that one
  // field is enough to get the form accepted.
  const entries = {
    'emitter-spacing': '4.01',
    'lateral-spacing': '1.234',
    'drip-flow-rate': '4',
    'drip-efficiency': '90',
  }
  for (const [id, entry] of Object.entries(entries)) await page.fill(`#${id}`, entry)
  await page.fill('#emitter-count', '2.7')
  await expect(dialog(page)).toContainText('Please enter value between 0.1 and 4')
  await button(page, 'Submit').click()
  await expect(toast(page)).toContainText('Incomplete Form - Enter All the Details')
  await page.fill('#emitter-spacing', '4')
  await button(page, 'Submit').click()
  await expect(toast(page)).toContainText('Drip System Info for crop KIRVO_CROP_APPLE was added successfully')
  // The surplus decimals are cut: 1.234 becomes 1.23, and an emitter count of 2.7 becomes 2, where
  // rounding would give 3.
  await expect(row(page, 'Apple').getByRole('cell')).toHaveText(['1.23', '4', '2', '4', '90', /Edit/])

  await button(page, 'Edit Apple').click()
  const submit = button(page, 'Submit')
  // Unlike the form for adding, which answers a bad submit with a message, the edit form disables
  // Submit until something has changed and every entry is valid.
  await expect(submit).toBeDisabled()
  await page.fill('#drip-flow-rate', '101')
  await page.fill('#drip-efficiency', '80')
  // The efficiency did change, but a flow rate of 101 still bars the form. With the rate back at
  // 4, the new efficiency of 80 is the change that enables it.
  await expect(submit).toBeDisabled()
  await page.fill('#drip-flow-rate', '4')
  await expect(submit).toBeEnabled()
})

test('a soil gets its contributions, and shows them at once', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/add-soil-contribution`)
  await button(page, 'Add Percentage Contribution').click()
  await button(page, 'Submit').click()
  await expect(toast(page)).toContainText('Soil Not Selected')
  await page.selectOption('#subject', { label: 'Sandy' })
  // With the other rows untouched, 0.5 is answered as a contribution of 0.
  await page.fill('#contribution-9', '0.5')
  await button(page, 'Submit').click()
  await expect(toast(page)).toContainText('Contribution % is 0')
  // 150 is accepted further down, so a share may exceed 100. Here only the -1 in the first row
  // stops the form.
  await page.fill('#contribution-9', '150')
  await page.fill('#contribution-0', '-1')
  await button(page, 'Submit').click()
  await expect(toast(page)).toContainText('Input cannot be negative')
  // An empty row does not hold up the others, so clearing the negative one is enough.
  await page.fill('#contribution-0', '')
  await button(page, 'Submit').click()
  await expect(dialog(page)).toBeHidden()
  // The list behind the dialog must switch to the soil just saved. Field 9 belongs to its row from
  // 90 upwards.
  await expect(page.locator('#soilSelection option:checked')).toHaveText('Sandy')
  await expect(row(page, '90 - ABOVE')).toContainText('150')
})

test('pest models run once an hour', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/update-pest-model`)
  // Grape is barred from the start, while Tomato becomes barred through the run confirmed here.
  await expect(button(page, 'Trigger Grape')).toBeDisabled()
  await button(page, 'Trigger Tomato').click()
  await button(page, 'Yes').click()
  await expect(button(page, 'Trigger Tomato')).toBeDisabled()
})

test('a workbook of texts is read while others wait', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/add-cropv2-localization`)
  await button(page, 'Upload').click()
  await page.setInputFiles('[type=file]', {
    name: 'texts.xlsx',
    mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    buffer: writeSpreadsheet([
      ['KEY', 'EN'],
      ['BUD_BURST', 'Buds open'],
    ]),
  })
  await dialog(page).getByRole('button', { name: 'Upload' }).click()
  await expect(page.getByRole('status').filter({ hasText: 'We will send you mail' })).toBeVisible()
  // While a workbook is being read, the button for sending another is gone rather than disabled.
  // Fetching the empty keys must still work meanwhile.
  await expect(button(page, 'Upload')).toHaveCount(0)
  await button(page, 'Fetch Empty Keys').click()
  await expect(dialog(page)).toContainText('The file has been mailed to you')
})

readonlyTest('who only reads finds nothing to change', async ({ page }) => {
  await signIn(page, READER, HOME)
  const tools = page.locator('.tile-grid a')
  await expect(tools).toHaveCount(10)
  // The addresses are collected before the first visit, since the links are gone once the page
  // moves on.
  for (const address of await tools.evaluateAll((links) => links.map((link) => link.getAttribute('href')!))) {
    await page.goto(address)
    // Waits for content first: on a page still loading, the count of zero buttons below would pass
    // without proving anything.
    await expect(page.locator('.staff-page :is(table, li, article)').first()).toBeVisible()
    await expect(page.getByRole('button', { name: /Add|Edit|Change|Trigger|Upload/ })).toHaveCount(0)
  }
  // Signs in as someone else on the same page. Seeing the button first makes sure the screen has
  // loaded before a text is checked for absence.
  await signIn(page, GROWER, `${HOME}/add-cropv2-localization`)
  await expect(button(page, 'Fetch Empty Keys')).toBeVisible()
  await expect(page.getByText('Prakash')).toHaveCount(0)
})
