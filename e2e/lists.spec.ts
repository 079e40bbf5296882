/*
 * Tests lists under quick or careless use: favourites that vanish when tapped, tasks that are
 * ticked off one after another, and a search to which one returns. Quick taps are clicks at
 * positions measured beforehand, so they hit whatever has moved there in the meantime. Where a
 * change must have reached the backend before the page is left, the test waits until the line is
 * quiet.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, readonlyTest, signIn, test } from './app'
import { followLine } from './line'

/** As fingers do, which don't wait until something can be tapped. */
async function tapQuickly(page: Page, places: Locator[]) {
  // All places are measured before the first click. Measuring between clicks would follow the
  // elements and hide the very mistake that is looked for.
  const boxes = await Promise.all(places.map(async (place) => (await place.boundingBox())!))
  for (const { x, y, width, height } of boxes) {
    await page.mouse.click(x + width / 2, y + height / 2)
    await page.waitForTimeout(80)
  }
}

test('a second tap never lands on what has moved, and where nothing moves all of them count', async ({ page }) => {
  // Comes before signing in, as only sockets opened afterwards are followed.
  const line = await followLine(page)
  await signIn(page, '9000000004')
  const farm = page.locator('.kirvo-search-select-input-container')
  const choose = async (name: string) => {
    await farm.click()
    await page.getByRole('option', { name }).click()
  }
  const stars = page.locator('.favourite')
  await choose('Godavari South')
  await expect(stars).toHaveCount(2)
  for (const star of await stars.all()) await star.click()
  await line.quiet()
  await page.getByRole('button', { name: 'Tasgaon pomegranates' }).click()
  await expect(page).toHaveURL(/plot-dashboard/)
  await page.goBack()
  await expect(farm, 'the farm that one has left').toContainText('Godavari South')

  await choose('Favourite Plots')
  await expect(stars).toHaveCount(3)
  await stars.first().scrollIntoViewIfNeeded()
  // The first tap takes a plot out of the three, and the next one moves up under the finger. If
  // the second tap counted there, only one would be left instead of two.
  await tapQuickly(page, [stars.first(), stars.first()])
  await expect(stars).toHaveCount(2)
  await line.quiet()
  await page.reload()
  await expect(stars).toHaveCount(2)

  await signIn(page, '9000000001')
  await page.locator('.plot-card').filter({ hasText: 'Bhagwa slope' }).locator('.actionable-panel-container').click()
  const ticks = page.locator('.today .tick')
  await expect(ticks.nth(1)).toBeVisible()
  // Mouse clicks at coordinates do not scroll, so the whole list has to be in the window already.
  await expect(page.locator('.today')).toBeInViewport({ ratio: 1 })
  // Does not wait for elements to appear; the check of the second tick above makes sure that there
  // are at least two.
  const open = await ticks.all()
  await tapQuickly(page, open)
  await expect(page.locator('.today .done')).toHaveCount(open.length)
})

readonlyTest('back leads to the same place among what was searched, whatever one taps elsewhere', async ({ page }) => {
  await signIn(page, '9000000031', '/device-management')
  const search = page.getByLabel('Search device by customer name or IMEI')
  await search.fill('Patil')
  await search.press('Enter')
  const devices = page.locator('.device-list > ul > li')
  await expect(devices.first()).toContainText('Patil')
  await devices.nth(8).scrollIntoViewIfNeeded()
  const last = devices.nth(9).getByRole('link').or(devices.nth(9).getByRole('button')).first()
  // Read before the click, since the locator finds nothing of this list once the details are open.
  const name = await last.innerText()
  await last.click()
  await expect(page).toHaveURL(/details/)
  await page.goBack()
  // A tap near the top of the page, away from the list, must disturb neither the search nor the
  // place.
  await page.mouse.click(195, 20)
  await expect(search).toHaveValue('Patil')
  await expect(page.getByText(name, { exact: true })).toBeInViewport()
})
