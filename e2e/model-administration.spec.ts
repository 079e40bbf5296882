/*
 * Drives the staff pages for disease and pest models through a browser: creating and editing
 * models, risk categories, monitoring intervals and windows, and chemical configuration files. A
 * test signs in with a page to open, acts on fields and buttons, and then waits for the message or
 * the row that the page shows in answer. The small helpers at the top carry most of these steps,
 * and their locators are looked up afresh on use, so they can be called before the element exists.
 * Refused input comes first in several tests, and accepted input follows in the same form.
 */
import type { Page } from '@playwright/test'
import { writeSpreadsheet } from '../demo/uploads/spreadsheet'
import { expect, signIn, test } from './app'

const HOME = '/information-management/disease-pest-v2'
const STAFF = '9000000032'

/**
 * An image made in memory. Its width of 40 is what the test of a new model later reads back from
 * the card, so the two numbers have to change together.
 */
const picture = (name: string) => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><rect width="40" height="30"/></svg>',
  ),
})
/**
 * Without exact, a name matches as a part and in any case: 'Edit' would also find 'Edit Basic
 * details', and a click on several matches fails.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * The text may occur more than once, and toBeVisible fails on several matches, hence first(). The
 * check retries, so it also serves as the wait for the page's answer.
 */
const says = (page: Page, text: string) => expect(page.getByText(text).first()).toBeVisible()

/** Fills the fields of these ids. */
async function fill(page: Page, values: Record<string, string>) {
  // An attribute selector takes the id as it stands, where #id would need escaping for special
  // characters. The fields are filled one by one in the order of the object.
  for (const [id, value] of Object.entries(values)) await page.locator(`[id="${id}"]`).fill(value)
}

test('staff find the models of a crop', async ({ page }) => {
  await signIn(page, STAFF, '/information-management')
  await page.getByRole('link', { name: 'Disease and pest models V2' }).click()
  // Exact is needed because a loose match ignores case and would also accept the 'Disease and pest
  // models V2' link.
  await page.getByRole('link', { name: 'Disease and Pest Models', exact: true }).click()
  await page.getByRole('link', { name: 'Onion' }).click()
  await says(page, 'No models to show. Create a new one!')
})

test('staff create a model, which a name that is taken does not stop', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/disease-pest-models/crop/KIRVO_CROP_GRAPE`)
  await button(page, 'Create new Model').click()

  // Pictures are refused until the pest has a name and a type, so this early choice yields a
  // message, and the pictures are chosen again after both are set.
  await page.setInputFiles('[type=file]', picture('early.svg'))
  await says(page, 'Please enter the name and the type of the pest first')
  await fill(page, { 'pest-name': 'Downy mildew', 'pest-description': 'White below the leaves' })
  await page.selectOption('#pestCategory', 'FUNGAL')
  await page.setInputFiles('[type=file]', [picture('leaf.svg'), picture('shoot.svg')])
  await fill(page, { 'monitoring-interval': '3' })
  // The name is already taken for this save. The form has to keep its other entries, since the
  // description typed here is expected on the card of the model saved in the end.
  await button(page, 'Save').click()
  await says(page, 'A Pest Model with Downy mildew already exists')

  // Save stays disabled while the temperature limits are out of order. The values that follow rise
  // from extreme to extreme, 2, 9, 26, 33 for temperature and 50, 60, 95, 100 for rh, and free the
  // button again.
  await fill(page, { 'pest-name': 'Black rot', 'weightage-tMin': '100' })
  await button(page, 'Save').click()
  await says(page, 'Minimum Temperature Extreme should be less than Minimum Temperature')
  await expect(button(page, 'Save')).toBeDisabled()
  await fill(page, { tMinExtreme: '2', tMin: '9', tMax: '26', tMaxExtreme: '33' })
  await fill(page, { rhMinExtreme: '50', rhMin: '60', rhMax: '95', rhMaxExtreme: '100' })
  await fill(page, { rainfallMax: '80', ldrMax: '70', lwMax: '24', windSpeedMax: '20' })
  await button(page, 'Save').click()
  await says(page, 'Model successfully created')
  // The id in the address shows the crop, the chosen type and the name in capitals: GRAPE, FUNGAL,
  // BLACK_ROT.
  await expect(page).toHaveURL(/spray-upload\/GRAPE_FUNGAL_BLACK_ROT\?customer=false$/)

  await page.goBack()
  // The list item is found by its heading, so that the texts below are looked for in this card and
  // not in a neighbouring one.
  const card = page.getByRole('listitem').filter({ has: page.getByRole('heading', { name: 'Black rot' }) })
  await expect(card).toContainText('White below the leaves')
  await expect(card).toContainText('Please upload default config file')
  // An image that loads lazily needs to be near the visible area first. naturalWidth is 0 until
  // the picture has loaded, which is why it is polled until it reaches 40.
  await card.scrollIntoViewIfNeeded()
  const look = card.getByRole('img').first()
  await expect.poll(() => look.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(40)
})

test('one part of a model is saved while another is still being edited', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/disease-pest-models/pest/GRAPE_FUNGAL_POWDERY_MILDEW`)
  const pictures = page.locator('.picture-choice li')
  await expect(pictures).toHaveCount(3)
  await button(page, 'Edit Basic details').click()
  // This text is left unsaved on purpose; the end of the test expects it to be still there and its
  // field still open.
  await fill(page, { 'pest-description': 'Not yet finished' })

  // Two sections are being edited at once, so Save is looked up within this one.
  const part = page.locator('.editable-section').filter({ hasText: 'Additional details' })
  await button(page, 'Edit Additional details').click()
  await expect(part.getByRole('button', { name: 'Save' })).toBeDisabled()
  await fill(page, { 'monitoring-interval': '7.5' })
  await says(page, 'Please enter a whole number')
  await fill(page, { 'monitoring-interval': '9' })
  // Three more pictures on top of the three present would make six, and that is refused. One more
  // is accepted, and the later count of 4 shows that nothing of the refused choice was kept.
  await page.setInputFiles('[type=file]', [picture('a.svg'), picture('b.svg'), picture('c.svg')])
  await says(page, 'Maximum images reached')
  await page.setInputFiles('[type=file]', picture('a.svg'))
  await part.getByRole('button', { name: 'Save' }).click()
  await button(page, 'Yes').click()
  await says(page, 'Pest model was edited successfully')

  await expect(pictures).toHaveCount(4)
  await expect(pictures.first().locator('img')).toHaveAttribute('src', /\/uploads\//)
  // The saved section shows its new value and is locked again, while the other section must be
  // untouched by the save.
  await expect(page.locator('#monitoring-interval')).toHaveValue('9')
  await expect(page.locator('#monitoring-interval')).toBeDisabled()
  await expect(page.locator('#pest-description')).toHaveValue('Not yet finished')
  await expect(page.locator('#pest-description')).toBeEnabled()
})

test('risk categories stay without a gap', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/risk-categories`)
  await button(page, 'Edit').click()
  // Low and medium have to join. Moving the end of low alone leaves Update disabled; an end of
  // 40.2 with a start of 40.3 passes.
  await fill(page, { 'thresholdMax-risk-low': '40.' })
  await says(page, 'The entered range are discontinuous')
  await expect(button(page, 'Update')).toBeDisabled()
  await fill(page, { 'thresholdMax-risk-low': '40.2', 'thresholdMin-risk-medium': '40.3' })
  await button(page, 'Update').click()
  await says(page, 'Risk categories updated successfully!')
  await expect(page.getByRole('row', { name: 'MEDIUM' })).toContainText('40.3')
})

test('an interval is set once for each type and growth stage', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/monitoring-interval/crop/KIRVO_CROP_GRAPE`)
  await page.getByRole('tab', { name: 'VIRAL' }).click()
  await button(page, 'Manage Pest Monitoring Interval').click()
  await page.selectOption('#growth-stage-code', 'VERAISON')
  await fill(page, { 'pest-monitoring-interval': '6' })
  await button(page, 'Save').click()
  await says(page, 'Pest Monitoring Interval added Successfully!')
  await expect(page.getByRole('row', { name: 'VERAISON' })).toContainText('6')
  // The same stage is entered a second time. It is refused, and the form stays open with the 6
  // still in its field.
  await button(page, 'Manage Pest Monitoring Interval').click()
  await page.selectOption('#growth-stage-code', 'VERAISON')
  await fill(page, { 'pest-monitoring-interval': '6' })
  await button(page, 'Save').click()
  await says(page, 'Pest Monitoring Interval Already Defined')
  await expect(page.locator('#pest-monitoring-interval')).toHaveValue('6')
})

test('the window of a crop is changed', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/pest-monitoring-window`)
  await button(page, 'Edit Banana').click()
  // The crop is fixed while its window is edited, so a change cannot land on another crop. A start
  // of 1.5 is then refused and 4 is accepted.
  await expect(page.locator('#croplist')).toBeDisabled()
  await fill(page, { startWindow: '1.5' })
  await says(page, 'Enter a whole number value greater than or equal to 0')
  await fill(page, { startWindow: '4' })
  await button(page, 'Submit').click()
  await says(page, 'Pest Monitoring Window Edited Successfully!')
  await expect(page.getByRole('row', { name: 'Banana' })).toContainText('4')
})

test('a file of chemicals is read by the server; others are switched off and removed', async ({ page }) => {
  await signIn(page, STAFF, `${HOME}/spray-upload/GRAPE_FUNGAL_DOWNY_MILDEW?customer=false`)
  const nepal = page.getByRole('row', { name: 'NEPAL' })
  // The INDIA row offers no Remove at all, unlike the NEPAL row.
  await expect(page.getByRole('row', { name: 'INDIA' }).getByRole('button', { name: 'Remove' })).toHaveCount(0)
  await nepal.getByRole('switch').click()
  await expect(nepal.getByRole('switch')).toBeChecked()
  await nepal.getByRole('button', { name: 'Remove' }).click()
  // Remove in the row merely opens a question; the row disappears after the button of the same
  // name in the dialog is pressed.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click()
  await expect(nepal).toHaveCount(0)

  await button(page, 'Add new General Chemical Configuration').click()
  // The first row holds the headings, the second one line of data. The workbook is built in
  // memory, so no fixture has to be kept in step.
  const buffer = writeSpreadsheet([
    ['Risk', 'Chemical', 'Organic'],
    ['HIGH', 'Cymoxanil', 'Neem oil'],
  ])
  await page.setInputFiles('#file-upload', { name: 'chemicals.xlsx', mimeType: '', buffer })
  // A file alone is not enough: Upload waits for a country. The search takes part of a name in any
  // case, 'viet' for VIETNAM.
  await expect(button(page, 'Upload')).toBeDisabled()
  await page.getByPlaceholder('Search Country').fill('viet')
  await button(page, 'select VIETNAM').click()
  await button(page, 'Upload').click()
  await says(page, 'Uploaded By - Prakash Rao')
  await says(page, 'File Name - chemicals.xlsx')
  await expect(button(page, 'Add new General Chemical Configuration')).toHaveCount(0)
})

test('who may only look finds nothing to change', async ({ page }) => {
  await signIn(page, '9000000036', `${HOME}/disease-pest-models/crop/KIRVO_CROP_GRAPE`)
  await page.getByRole('button', { name: 'Please upload default config file' }).first().click()
  await says(page, "You don't have access to viewing this section")
  // A count of 0 would also hold on a page that is still empty, so it is checked after a text has
  // appeared.
  await expect(button(page, 'Create new Model')).toHaveCount(0)
  await page.getByRole('link', { name: 'View', exact: true }).first().click()
  await expect(page.locator('#tMin')).toBeDisabled()
  // Here the name is deliberately not exact, so that buttons such as 'Edit Basic details' would be
  // caught as well.
  await expect(page.getByRole('button', { name: 'Edit' })).toHaveCount(0)
  await button(page, 'Manage general chemical configuration upload').click()
  await says(page, "You don't have access right to access the spray configuration page")
})
