/*
 * Goes through billing as staff and as a grower: long lists and their export, credit changes, and
 * pausing and restarting devices. Several steps are first done wrongly or clicked twice, to show
 * that the page refuses them or acts once. The test that runs on the shared farm opens the credit
 * dialog but saves nothing.
 */
import { expect, readonlyTest, signIn, test } from './app'

test('staff read the bills of a range, whose they are, and export them', async ({ page }) => {
  await signIn(page, '9000000034', '/billing-dashboard')
  const rows = page.getByRole('row')
  // A heading row and the first hundred bills.
  await expect(rows).toHaveCount(101)
  await rows.last().scrollIntoViewIfNeeded()
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await page.getByRole('main').last().hover()
  await page.mouse.wheel(0, 20_000)
  // count() answers at once, so it is polled until more rows have arrived.
  await expect.poll(() => rows.count()).toBeGreaterThan(101)

  await page.getByRole('button', { name: 'Export' }).click()
  // The second tap is not for the bill that lies below the menu.
  await page.getByRole('button', { name: 'CSV file' }).dblclick()
  await expect(page.getByText('The report is on its way to you')).toBeVisible()

  await rows.nth(2).getByRole('button').click()
  await expect(page.getByRole('dialog', { name: 'Customer details' })).toContainText('Billing state')
})

test('staff add credits once, and never remove more than there are', async ({ page }) => {
  await signIn(page, '9000000031', '/manage-customer-billing/customer-patil')
  await page.getByRole('button', { name: 'Add/Remove credits' }).click()
  // The balance is 2400, so taking 2401 would leave -1.
  await page.fill('#billing-credits', '-2401')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('The balance cannot fall below zero.')).toBeVisible()
  // 2400 and 100.1 make 2500.1. The balance at the top shows it as ₹2500, the entry in the list
  // with its decimal.
  await page.fill('#billing-credits', '100.1')
  await page.selectOption('#billing-category', 'OTHER')
  await page.fill('#billing-comment', 'A gift')
  await page.getByRole('button', { name: 'Save' }).dblclick()
  await expect(page.getByText('Credits updated successfully')).toBeVisible()
  await expect(page.getByText('₹2500', { exact: true })).toBeVisible()
  const latest = page.getByRole('listitem').filter({ hasText: 'A gift' })
  // One entry after a double click means that the credit was given once.
  await expect(latest).toHaveCount(1)
  await expect(latest).toContainText('New balance2500.1Old balance2400')
})

readonlyTest('credits are given under one name, whichever customer is chosen', async ({ page }) => {
  await signIn(page, '9000000031', '/manage-customer-billing/customer-godavari')
  await page.getByRole('button', { name: 'Add/Remove credits' }).click()
  await expect(page.getByRole('dialog')).toContainText('Customer: Godavari Fruit Exports')
  await expect(page.getByText('Patil Vineyards')).toHaveCount(0)
})

test('a grower pauses a device after the harvest, and restarts another', async ({ page }) => {
  await signIn(page, '9000000001', '/billing-details/subscriptions')
  const device = page.getByRole('listitem').filter({ hasText: '861234050009062' })
  await device.getByRole('button', { name: 'Pause' }).click()
  const pause = page.getByRole('button', { name: 'Pause the device' })
  // Without a harvest date the pause is refused and the form stays open.
  await pause.click()
  await expect(page.getByText('Choose the harvest date')).toBeVisible()
  await page.getByLabel('Reason for the pause').fill('Harvested')
  // Going back with a reason filled in brings up a question first, and staying keeps the form as
  // it was.
  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'Stay here' }).click()
  await page.getByRole('combobox', { name: 'Harvest date' }).click()
  // The calendar marks today with aria-current, so no date needs to be computed.
  await page.locator('[aria-current="date"]').click()
  await pause.click()
  await page.getByRole('button', { name: 'Back to my devices' }).click()
  await expect(device).toContainText('Paused')

  const paused = page.getByRole('listitem').filter({ hasText: '100000000000004' })
  await paused.getByRole('button', { name: 'Restart' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Restart' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Not now' }).click()
  await expect(paused).toContainText('Restarted lately')
  // A device that has just been restarted cannot be paused again straight away.
  await expect(paused.getByRole('button', { name: 'Pause' })).toBeDisabled()
})
