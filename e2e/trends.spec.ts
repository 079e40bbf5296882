/*
 * Opens the trends of one plot as a grower, compares the tabs, changes from graphs to a list that
 * grows as one scrolls, and asks for the Excel file.
 */
import { expect, signIn, test } from './app'

test('a grower sees how the last weeks went, in graphs and in numbers', async ({ page }) => {
  await signIn(page, '9000000001')
  await page.getByRole('link', { name: 'Trends' }).click()
  await page.getByRole('link', { name: /Thompson by the old well/ }).click()
  const temperature = page.locator('[data-sensor=TC]')
  await expect(temperature).toContainText('Min')
  // A count of zero is also true of a page still empty, so the temperature has to be there first.
  await expect(page.locator('[data-sensor=GDD]')).toHaveCount(0)

  await page.getByRole('tab', { name: 'Monthly' }).click()
  await expect(page.locator('[data-sensor=GDD]')).toContainText('760.00')
  await expect(temperature.getByRole('img', { name: 'Temperature (°C)' })).toBeVisible()
  await page.getByRole('button', { name: 'List' }).click()
  const rows = temperature.getByRole('row')
  // `nth` counts from zero, so this waits for 31 rows before they are counted. Bringing the last
  // one into view then has to add more.
  await expect(rows.nth(30)).toBeAttached()
  const before = await rows.count()
  await rows.last().scrollIntoViewIfNeeded()
  await expect.poll(() => rows.count()).toBeGreaterThan(before)

  await page.getByRole('button', { name: /Excel/ }).click()
  await expect(page.getByRole('dialog')).toContainText('emailed to you')
})
