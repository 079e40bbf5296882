/*
 * Takes staff through push notifications: composing, previewing and publishing one, choosing
 * customers from a CSV file, and changing, deleting or duplicating those in the list. The list's
 * total serves as the measure, starting at 23 and moving to 24 after a publication or to 22 after
 * a deletion. The first test also steers failures through the object from followLine, and holds an
 * upload back with a promise. The last one shifts the browser's clock between preview and
 * publication.
 */
import { expect, readonlyTest, signIn, test } from './app'
import { followLine } from './line'

const HERE = '/information-management/manage-push-notifications'
const STAFF = '9000000032'
const picture = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

test('a notification tells all that it lacks, shows what will go out, and goes out once', async ({ page }) => {
  const line = await followLine(page)
  await signIn(page, STAFF, HERE)
  await expect(page.getByText('Total Notification : 23')).toBeVisible()
  await page.getByRole('link', { name: 'Add New' }).click()
  const preview = page.getByRole('button', { name: 'Preview' })
  // Preview on the empty form doubles as validation: it reports the missing filter and marks the
  // title as invalid.
  await preview.click()
  await expect(page.getByText('At least one filter should be selected.')).toBeVisible()
  await expect(page.getByLabel('Notification Title')).toHaveAttribute('aria-invalid', 'true')

  await page.getByLabel('Title for Manage Notification Page').fill('Fruit fair')
  await page.getByRole('switch', { name: 'Select Customer Based on State ?' }).click()
  await page.getByText('Select State', { exact: true }).click()
  await page.getByRole('checkbox', { name: 'Maharashtra' }).click()
  // The search ignores case, and Select All adds the states it has found to the one already
  // ticked. Five Indian states have Pradesh in their name, so Maharashtra is shown with '+5'
  // beside it.
  await page.getByPlaceholder('Search states').fill('PRADESH')
  await page.getByRole('button', { name: 'Select All', exact: true }).click()
  await page.getByRole('button', { name: 'Apply' }).click()
  await expect(page.getByText('Maharashtra')).toBeVisible()
  await expect(page.getByText('+5')).toBeVisible()

  // 66 characters are one more than the limit of 65.
  await page.getByLabel('Notification Title').fill('x'.repeat(66))
  await expect(page.getByText('Limit your characters to 65 characters', { exact: true })).toBeVisible()
  await page.getByLabel('Notification Title').fill('The fair opens')
  await page.getByLabel('Notification description').fill('Come on Sunday')
  let arrive = () => {}
  const held = new Promise<void>((resolve) => (arrive = resolve))
  // The upload hangs until arrive is called, which leaves time to see that neither Preview nor
  // Save as Draft can be used without the finished picture.
  await page.route('**/uploads/put/*', (route) => held.then(() => route.continue()))
  // The wait starts before the click and is awaited after it; started later, it could miss the
  // event.
  const choosing = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Choose file' }).click()
  await (await choosing).setFiles({ name: 'fair.png', mimeType: 'image/png', buffer: picture })
  await expect(preview).toBeDisabled()
  await expect(page.getByRole('button', { name: 'Save as Draft' })).toBeDisabled()
  arrive()
  await expect(page.getByRole('button', { name: 'Change file' })).toBeVisible()

  await page.getByRole('button', { name: 'Notification in other languages' }).click()
  // Both languages have fields with the same labels, so the second set is reached through its
  // region. The language checkboxes are looked up on the whole page instead.
  const second = page.getByRole('region', { name: 'Languages 2' })
  await second.getByRole('button', { name: 'Select Languages' }).click()
  await page.getByRole('checkbox', { name: 'Hindi' }).click()
  await page.getByRole('button', { name: 'Select', exact: true }).click()
  await second.getByLabel('Notification Title').fill('मेला')
  await second.getByLabel('Notification description').fill('रविवार को आइए')
  await preview.click()

  await expect(page.locator('dl')).toContainText('The fair opens')
  await expect(page.locator('dl img')).toHaveAttribute('src', /\/uploads\/.+\.png$/)
  // The preview shows one language at a time, and this button switches it. Uttar Pradesh appears
  // here by its full name, having been part of '+5' in the form.
  await page.getByRole('button', { name: 'Hindi' }).click()
  await expect(page.locator('dl')).toContainText('मेला')
  await expect(page.getByText('Uttar Pradesh')).toBeVisible()

  // While trouble is 'refused', publishing ends in an error. Clearing it lets the same preview be
  // sent again without filling in anything anew.
  line.trouble = 'refused'
  const publish = page.getByRole('button', { name: 'Publish' })
  await publish.click()
  await expect(page.getByText('Internal server error, please retry')).toBeVisible()
  line.trouble = undefined
  // Two quick clicks must yield one notification: the total below goes from 23 to 24, not to 25.
  await publish.dblclick()
  await expect(page.getByText('The notification has been published successfully')).toBeVisible()
  // The page returns to the list by itself after the success message, and is given up to ten
  // seconds for it.
  await expect(page).toHaveURL(HERE, { timeout: 10_000 })
  await expect(page.getByText('Total Notification : 24')).toBeVisible()
  await expect(page.getByRole('row').filter({ hasText: 'Fruit fair' })).toContainText('Active')
})

test('a list of customers is checked before it is stored, and stays while one looks at the other way', async ({
  page,
}) => {
  await signIn(page, STAFF, `${HERE}/modify-notification`)
  await page.getByText('Upload List of Customer CSV').click()
  await page.getByRole('button', { name: 'Preview' }).click()
  await expect(page.getByText('Please Select a file to upload')).toBeVisible()
  await page.getByRole('button', { name: 'Upload CSV File' }).click()
  const dialog = page.getByRole('dialog')
  // Writes straight to the file input, so no file chooser is involved. The name is always a.csv,
  // which is looked for at the end of the test.
  const pick = (text: string) =>
    dialog.locator('input[type=file]').setInputFiles({ name: 'a.csv', mimeType: 'text/csv', buffer: Buffer.from(text) })
  // Rows are counted with the heading as row 1, so 'nobody' stands in row 3. One unknown customer
  // is enough to keep Upload disabled.
  await pick('CUSTOMER_ID\ncustomer-news\nnobody')
  await expect(dialog.getByRole('alert')).toContainText('UPLOADED IN ROWS 3 ')
  await expect(dialog.getByRole('button', { name: 'Upload', exact: true })).toBeDisabled()
  await dialog.getByRole('button', { name: 'Remove' }).click()
  // The sample list that the site offers must itself pass the check; it holds one customer.
  await pick(await (await page.request.get('/sample-lists/customer-ids.csv')).text())
  await dialog.getByRole('button', { name: 'Upload', exact: true }).click()
  await expect(page.getByText('1 customers selected.')).toBeVisible()
  await expect(page.getByText('Please Select a file to upload')).toBeHidden()
  // Going to the other way of choosing and back must not lose the uploaded file.
  await page.getByText('Select Based on Customer Type').click()
  await page.getByText('Upload List of Customer CSV').click()
  await expect(page.getByText('a.csv')).toBeVisible()
  await page.getByRole('button', { name: 'Save as Draft' }).click()
  await expect(page.getByText('Saved as draft')).toBeVisible()
})

test('a draft is changed or deleted, what has gone out only starts another', async ({ page }) => {
  await signIn(page, STAFF, HERE)
  const actions = (name: string) => page.getByRole('button', { name: `Actions: ${name}` })
  await actions('Heavy rain in the west').click()
  // Duplicate is awaited first: it proves that the menu is open, so the absence of Edit means
  // something. Escape closes this menu before the next is opened.
  await expect(page.getByRole('button', { name: 'Duplicate' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Edit', exact: true })).toBeHidden()
  await page.keyboard.press('Escape')
  await actions('Offer on soil moisture units').click()
  await page.getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('button', { name: 'Yes, Delete' }).click()
  await expect(page.getByText('Total Notification : 22')).toBeVisible()
  await expect(actions('Offer on soil moisture units')).toBeHidden()

  await actions('Pruning week').click()
  await page.getByRole('button', { name: 'Edit', exact: true }).click()
  await expect(page.getByLabel('Title for Manage Notification Page')).toHaveValue('Pruning week')
  await page.getByLabel('Title for Manage Notification Page').fill('Pruning days')
  await page.getByRole('button', { name: 'Save Changes' }).click()
  await expect(page.getByText('The changes you have made updated successfully')).toBeVisible()
})

readonlyTest('a time that has passed since the preview holds the notification back', async ({ page }) => {
  await signIn(page, STAFF, `${HERE}/duplicate-notification/notification-scheduled`)
  await page.getByRole('button', { name: 'Preview' }).click()
  await expect(page.getByRole('heading', { name: 'Preview' })).toBeVisible()
  // Date.now is moved 30 days ahead, 2,592,000,000 ms, after the preview has accepted the time. A
  // plain new Date() is not affected by this, so the check depends on the page asking Date.now.
  await page.evaluate(() => {
    const now = Date.now
    Date.now = () => now() + 30 * 24 * 3_600_000
  })
  await page.getByRole('button', { name: 'Publish' }).click()
  await expect(page.getByText('Invalid Date Selection')).toBeVisible()
  // Edit leads back to the form with its entries kept.
  await page.getByRole('button', { name: 'Edit', exact: true }).click()
  await expect(page.getByLabel('Title for Manage Notification Page')).toHaveValue('Pruning week')
})
