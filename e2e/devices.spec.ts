/*
 * Covers devices from both sides: staff who search, add, edit, detach and upload them in two
 * registries, and growers who see their own. Most steps wait for the app's success message before
 * they go on, so that the next check reads a finished change. Tests that alter data often look a
 * second time, on a details page, after a reload or through a new search, to show that the change
 * was kept.
 */
import { expect, readonlyTest, signIn, test } from './app'

const STAFF = '9000000033'

test('staff find devices, and change several at once knowing how many', async ({ page }) => {
  await signIn(page, STAFF, '/device-management')
  const search = page.getByRole('searchbox', { name: 'Search device by customer name or IMEI' })
  await page.getByLabel('Select 861234050009002').check()
  await search.fill('864000000112648')
  await search.press('Enter')
  await expect(page.locator('.device-card')).toHaveCount(1)
  // The first device was ticked before the search narrowed the list to this one card, so a count
  // of two shows that the selection outlives a search.
  await page.getByLabel('Select 864000000112648').check()
  await expect(page.getByText('2 devices selected')).toBeVisible()

  // Half of a double click doesn't lead away from the number that it marks.
  await page.getByText('IMEI no : 864000000112648').dblclick()
  await expect(page).toHaveURL(/device-management$/)

  await page.locator('.floating-button').click()
  await expect(page.getByLabel('Bulk edit devices').getByText('2 devices selected')).toBeVisible()
  await page.getByRole('button', { name: /Data frequency/ }).click()
  await page.getByRole('option', { name: '30 mins' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByText('Updated devices successfully.').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  // The selection has to be empty after a bulk edit, or the next one would also reach these two
  // devices.
  await expect(page.getByText('devices selected')).toHaveCount(0)

  await page.getByRole('link', { name: /^Serial/ }).click()
  await expect(page.getByText('30 mins')).toBeVisible()
})

test('a switch shows what the server has agreed to', async ({ page }) => {
  await signIn(page, STAFF, '/device-management')
  const billable = page.locator('[name=billable-861234050009002]')
  await billable.click()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await expect(billable).toBeChecked()
  await billable.click()
  await page.getByRole('button', { name: 'Not billable' }).click()
  await expect(billable).not.toBeChecked()
  // After a reload the switch can't rely on what the page remembered, so this shows that the
  // choice was stored.
  await page.reload()
  await expect(billable).not.toBeChecked()
})

test('a device is added, looked up and changed', async ({ page }) => {
  await signIn(page, STAFF, '/device-management')
  await page.getByRole('link', { name: 'Add Device' }).click()
  // The field is awaited first because the next check, that no field is still on its way, would
  // also pass before the form has appeared.
  await page.getByLabel('IMEI number').waitFor()
  // A form is not sent before all its fields are there.
  await expect(page.locator('.field-on-its-way')).toHaveCount(0)
  await page.getByRole('button', { name: 'Add Device' }).click()
  await expect(page.getByText('Please enter the IMEI number')).toBeVisible()
  // The spaces around the number are deliberate. The details address checked further down ends in
  // the bare number, so they must have been removed by then.
  await page.getByLabel('IMEI number').fill(' 861277000000001 ')
  await page.getByRole('button', { name: 'Add Device' }).click()
  await page.getByText('Successfully added a new device').waitFor()

  await expect(page).toHaveURL(/\/device-management$/)
  await page.getByRole('link', { name: 'Serial : 861277000000001' }).click()
  // No data frequency was chosen in the form, so 60 mins is what a new device starts with.
  await expect(page.getByText('60 mins')).toBeVisible()
  await page.getByRole('link', { name: 'Edit' }).click()
  await page.getByLabel('Soil moisture level 3').check()
  await page.getByRole('button', { name: 'Save changes' }).click()
  await page.getByText('Device edited successfully').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page).toHaveURL(/details\/861277000000001$/)
  await expect(page.getByRole('listitem').filter({ hasText: 'Soil moisture level 3' })).toBeVisible()
})

test('a device leaves its plot once the server has taken it off', async ({ page }) => {
  await signIn(page, STAFF, '/device-management/details/861234050009062')
  // Names match in part and without regard to case, so without exact this would also match the
  // confirming button 'YES, DETACH DEVICE' while both are present.
  await page.getByRole('button', { name: 'Detach', exact: true }).click()
  await page.getByRole('button', { name: 'YES, DETACH DEVICE' }).click()
  await page.getByText('Your device detached successfully from the plot.').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('button', { name: 'Detach', exact: true })).toBeDisabled()
})

readonlyTest('growers see their own devices and not the registry', async ({ page }) => {
  await signIn(page, '9000000006', '/my-devices')
  const cards = page.locator('.my-device')
  await expect(cards).toHaveCount(10)
  // The list shows ten cards at first and grows when scrolled. One scroll may not be enough, so
  // toPass repeats the whole block, and the short timeout of 300 ms makes a vain attempt give up
  // quickly and scroll again from the new height.
  await expect(async () => {
    await page.locator('.entry-list').evaluate((list) => list.scrollTo(0, list.scrollHeight))
    await expect(page.getByText('861234050009003').first()).toBeVisible({ timeout: 300 })
  }).toPass()
  await cards.first().click()
  await expect(page.getByText('Yours since')).toBeVisible()
  // This device is not among the grower's own, so even its direct address must give an error in
  // place of its details.
  await page.goto('/my-device/861234050009062')
  await expect(page.getByRole('alert')).toContainText('This device did not load')
  await page.goto('/manage-device')
  await expect(page.getByText('The registry of devices is open to staff only.')).toBeVisible()
  await page.goto('/device-management')
  await expect(page).toHaveURL(/\/dashboard$/)
})

test('an extended warranty shows at once', async ({ page }) => {
  await signIn(page, '9000000099', '/my-device/861234050009062')
  await page.getByRole('button', { name: 'Remove extended warranty' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.getByRole('button', { name: 'EXTEND WARRANTY' }).click()
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled()
  await page.getByLabel('Start Date').click()
  // aria-current=date marks today in the calendar, so the test picks a valid day whenever it runs.
  await page.locator('[aria-current=date]').click()
  await page.getByRole('button', { name: 'Submit' }).click()
  await expect(page.getByText('Warranty started on')).toBeVisible()
})

test('the first registry follows each change as it happens', async ({ page }) => {
  await signIn(page, STAFF, '/manage-device')
  await page.getByRole('button', { name: 'Add device' }).click()
  await page.getByLabel('IMEI number').fill('861277000000002')
  await page.getByRole('button', { name: 'Create device' }).click()
  const card = page.locator('.older-device').filter({ hasText: 'Serial no: 861277000000002' })
  await expect(card).toContainText('UNCLAIMABLE')
  await card.getByRole('button', { name: 'Edit' }).click()
  await page.getByLabel('To be claimed').check()
  await page.getByRole('button', { name: 'Save' }).click()
  // Exact matching is essential, since 'UNCLAIMABLE' contains 'CLAIMABLE' and a partial match
  // would pass before the change.
  await expect(card.getByText('CLAIMABLE', { exact: true })).toBeVisible()
  await page.getByPlaceholder('search...').fill('861234050009062')
  await expect(page.locator('.older-device')).toHaveCount(1)
})

test('a spreadsheet adds devices once the server has read it', async ({ page }) => {
  await signIn(page, STAFF, '/device-management')
  await page.getByRole('button', { name: 'Bulk upload' }).click()
  await expect(page.getByRole('button', { name: 'Upload', exact: true })).toBeDisabled()
  // A relative path is resolved from the working directory, so the tests have to be started where
  // public lies.
  await page.locator('#bulk-device-file-upload').setInputFiles('public/Device-Bulk-Upload-Template-Sample.xlsx')
  await page.getByRole('button', { name: 'Upload', exact: true }).click()
  await page.getByText('File uploaded successfully. We will send you mail').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  // The success message says only that the file was received; its rows are read later. The search
  // is therefore typed and sent again until the device turns up, with up to five seconds for each
  // attempt.
  await expect(async () => {
    await page.getByRole('searchbox').fill('861234059990001')
    await page.getByRole('searchbox').press('Enter')
    await expect(page.locator('.device-card')).toHaveCount(1, { timeout: 5000 })
  }).toPass()
})
