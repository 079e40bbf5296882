/*
 * Covers two things a grower does from the plot list: picking farms through the search field, with
 * favourites and shared plots, and filling in drip details. Both change stored data and then check
 * the list again, while the last test just reads the growth stages. The order of steps matters,
 * because the later counts build on the earlier ones.
 */
import { expect, signIn, readonlyTest, test } from './app'

test('many farms: favourites first, then any farm, found by typing', async ({ page }) => {
  await signIn(page, '9000000004')
  const cards = page.locator('.plot-card')
  await expect(cards).toHaveCount(1)
  await expect(cards.first()).toContainText('Export block A')

  await page.click('#search-and-select-enterprise-plot-select-v2-kirvo-select')
  await page.fill('#search-and-select-enterprise-plot-select-v2-select-search-input', 'south')
  await page.getByRole('option').first().click()
  const plot = cards.filter({ hasText: 'Tasgaon pomegranates' })
  // The plot becomes a favourite here, which makes two cards under 'Favourite Plots'; the second
  // click on the same mark takes it out again and leaves one.
  await plot.locator('.favourite').click()

  await page.click('#search-and-select-enterprise-plot-select-v2-kirvo-select')
  await page.getByRole('option', { name: 'Favourite Plots' }).click()
  await expect(cards).toHaveCount(2)
  await plot.locator('.favourite').click()
  await expect(cards).toHaveCount(1)

  await page.click('#search-and-select-enterprise-plot-select-v2-kirvo-select')
  await page.getByRole('option', { name: 'Shared Plots' }).click()
  const remove = page.getByRole('button', { name: 'Remove from my list' })
  await remove.click()
  // Declining must leave the plot in the list, or the next click would find no button to press.
  await page.getByRole('button', { name: 'No, go back' }).click()
  await remove.click()
  await page.getByRole('button', { name: 'YES, REMOVE PLOT' }).click()
  await expect(page.getByText('You do not have any plots shared.')).toBeVisible()
})

test('drip lines are checked while one types, and asked for only once', async ({ page }) => {
  await signIn(page, '9000000002')
  const ask = page.getByRole('button', { name: 'Add drip details' })
  // count() doesn't wait, so this line holds the test until the buttons are there; otherwise
  // before could be 0.
  await expect(ask).not.toHaveCount(0)
  const before = await ask.count()
  await ask.first().click()
  const submit = page.getByRole('button', { name: 'Submit' }).first()
  await page.fill('#emitter-spacing', '7')
  await expect(page.getByText('Please enter value between 0.1 and 4')).toBeVisible()
  await expect(submit).toBeDisabled()
  // 1.5 lies within the range, so the button works again, but the other fields are still empty and
  // the form is refused as a whole.
  await page.fill('#emitter-spacing', '1.5')
  await submit.click()
  await expect(page.locator('#snackbar-container')).toContainText('Incomplete Form')
  for (const [field, value] of Object.entries({
    'lateral-spacing': '3',
    'drip-flow-rate': '4',
    'drip-efficiency': '90',
    'emitter-count': '2',
  }))
    await page.fill(`#${field}`, value)
  await submit.click()
  await expect(page.locator('#snackbar-container')).toContainText('Added Successfully')
  await expect(ask).toHaveCount(before - 1)
})

readonlyTest('the growth stages show where the crop stands', async ({ page }) => {
  await signIn(page, '9000000001', '/crop-growth-stage/plot-thompson')
  await expect(page.locator('[aria-current=step]')).toContainText('Current Stage')
})
