/*
 * Drives the notification feed and the action log in the browser. The first test keeps two
 * signed-in pages open and checks that what is seen or read on one reaches the other without a
 * reload. The others cover loading more cards by scrolling, the report download, and a form that
 * is refused until it is complete.
 */
import { expect, signIn, test } from './app'

test('badge, feed and marks agree on two phones of one user', async ({ page, browser, baseURL }) => {
  // A new context has storage of its own, as a second phone would, and the same baseURL leads it
  // to the same farm.
  const other = await (await browser.newContext({ baseURL })).newPage()
  const bell = (phone: typeof page) => phone.locator('.bottom-navigation a[href="/notifications"]')
  const unread = (phone: typeof page) => phone.locator('.alert-unread')
  for (const phone of [page, other]) {
    await signIn(phone, '9000000004')
    await expect(bell(phone).locator('.unseen')).toBeVisible()
  }

  await page.goto('/notifications')
  await expect(page.locator('.alert-card')).toHaveCount(10)
  await expect(bell(other).locator('.unseen')).toHaveCount(0)
  await other.goto('/notifications')
  // count() does not wait, so it comes after the ten cards have appeared. Opening the feed cleared
  // the badge, yet cards may still be unread.
  const before = await unread(page).count()
  await expect(unread(other)).toHaveCount(before)

  await unread(page).first().click()
  await expect(unread(other)).toHaveCount(before - 1)
  await other.getByRole('button', { name: 'Mark all as read' }).click()
  await expect(unread(page)).toHaveCount(0)
  await other.close()
})

test('the feed loads as one scrolls, and a weekly report opens as a document', async ({ page }) => {
  await signIn(page, '9000000001', '/notifications')
  const cards = page.locator('.alert-card')
  await expect(cards).toHaveCount(10)
  const report = cards.filter({ hasText: 'weekly report' })
  // The whole block repeats until it passes, each round scrolling to the card that is last by
  // then. The short timeout keeps a failed round from delaying the next scroll.
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded()
    expect(await cards.count()).toBeGreaterThan(20)
    await expect(report).toBeVisible({ timeout: 300 })
  }).toPass()

  // Listening starts before the click, and is not awaited here, so that a quick download is not
  // missed.
  const download = page.waitForEvent('download')
  await report.click()
  expect((await download).suggestedFilename()).toMatch(/^Kirvo Weekly Report-\w+ \d{1,2}, \d{4}\.pdf$/)
})

test('an action that a grower records heads the log, with how the field was', async ({ page }) => {
  await signIn(page, '9000000001', '/action')
  await page.getByRole('button', { name: 'Take Action' }).click()
  const dialog = page.getByRole('dialog', { name: 'Take Action' })
  await dialog.getByRole('button', { name: 'Spray' }).click()
  // The tags must come back as plain text in the log, not as bold type.
  await dialog.getByLabel('Enter details').fill('Sulphur <b>2 g</b>')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await expect(dialog).toContainText('Please fill this in.')

  await dialog.getByRole('combobox', { name: 'Sprayed on' }).click()
  await page.getByRole('button', { name: 'Select time' }).click()
  await page.getByRole('button', { name: 'Done' }).click()
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await expect(dialog).toBeHidden()
  const newest = page.locator('.kirvo-card').first()
  await expect(newest).toContainText('Sulphur <b>2 g</b>')
  await expect(newest).toContainText(/Kirvo spray recommendation:\s*(Yes|No)/)
})
