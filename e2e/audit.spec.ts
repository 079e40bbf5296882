/*
 * Checks the activity log from both sides: what an entry tells about a change, and who may open
 * which part of the log. The second test signs in three users in turn on one page and reads the
 * outcome from the address they end up at.
 */
import { expect, readonlyTest, signIn, test } from './app'

test('what one changes stands in the log, as it was and as it is', async ({ page }) => {
  await signIn(page, '9000000001', '/profile')
  await page.getByRole('link', { name: /Account activities/ }).click()
  await expect(page.getByText('Showing 10 /29 activities')).toBeVisible()
  await page.getByRole('button', { name: /edited farm Sahyadri Vineyards/ }).click()
  const dialog = page.getByRole('dialog', { name: 'Activity details' })
  // The name of a row is the text of its cells in order: the field, its old value 14 and its new
  // value 18.
  await expect(dialog.getByRole('row', { name: 'size 14 18' })).toBeVisible()
  await dialog.getByRole('button', { name: 'Close' }).click()

  // Either text marks the foot of the list, and which one shows depends on how far loading has
  // come.
  await page.getByText('You have reached end of the list').or(page.getByText('Load More')).scrollIntoViewIfNeeded()
  // The pattern accepts 20 to 39, so it proves that a further page was added without fixing its
  // size.
  await expect(page.getByText(/Showing [23]\d \/29 activities/)).toBeVisible()
})

readonlyTest('internal changes are for staff, and the log for those who may see it', async ({ page }) => {
  await signIn(page, '9000000031', '/account-activities')
  await page.getByRole('link', { name: 'Internal Audit' }).click()
  await expect(page.getByText('Showing 10 /90 activities')).toBeVisible()

  await signIn(page, '9000000001', '/account-activities/internal-audits')
  await expect(page).toHaveURL(/\/account-activities$/)
  await expect(page.getByText('Showing 10 /29 activities')).toBeVisible()
  await expect(page.getByRole('link', { name: 'Internal Audit' })).toHaveCount(0)

  await signIn(page, '9000000010', '/account-activities')
  await expect(page).toHaveURL(/\/dashboard/)
})
