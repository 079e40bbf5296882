/*
 * Draws and saves a plot boundary with the mouse on a phone-sized screen, then steps back through
 * the satellite pictures of another plot. Saving leads to the picture page, and the second half
 * opens that page for a plot that has pictures to show.
 */
import { expect, signIn, test } from './app'

test('a boundary is drawn with the thumb, and the pictures of a plot tell their day', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await signIn(page, '9000000001', '/satellite-imagery/plot-seven?edit=true&cameFrom=PLOT')
  await page.getByRole('button', { name: 'Understood' }).click()
  const corners = page.locator('.leaflet-map path')
  await expect(corners).toHaveCount(9)

  const topRight = await corners.evaluateAll((all) => {
    const places = all.map((corner) => corner.getBoundingClientRect()).filter(({ width }) => width > 18 && width < 40)
    // Sorts by x minus y, largest first, which finds the corner furthest right and up: (300, 100)
    // scores 200 and beats (300, 400) with -100. The width filter keeps paths of other sizes out.
    const [{ x, y, width }] = places.sort((a, b) => b.x - b.y - (a.x - a.y)) as [DOMRect]
    return { x: x + width / 2, y: y + width / 2 }
  })
  await page.mouse.move(topRight.x + 6, topRight.y - 6)
  await page.mouse.down()
  await page.mouse.move(topRight.x + 50, topRight.y - 40, { steps: 8 })
  await page.mouse.up()
  await expect(page.getByRole('button', { name: 'Start again' })).toBeVisible()
  // The boundary isn't saved yet, so going back must ask first, and staying must keep the drawing.
  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'Stay here' }).click()
  await page.getByRole('button', { name: 'Save the boundary' }).click()
  await expect(page).toHaveURL('/satellite-imagery-overlay/plot-seven')
  await expect(page.locator('main')).toContainText('3 to 4 days')

  await page.goto('/satellite-imagery-overlay/plot-thompson')
  const day = page.locator('.picture-steps strong')
  const newest = await day.textContent()
  await expect(page.locator('.leaflet-image-layer')).toHaveCount(1)
  await expect(page.getByRole('button', { name: 'Newer picture' })).toHaveCount(0)
  const older = page.getByRole('button', { name: 'Older picture' })
  for (let step = 0; step < 7; step++) {
    const before = await day.textContent()
    await older.click()
    // Waits for the day to change before the next click, so that seven clicks make seven steps and
    // end at the oldest picture.
    await expect(day).not.toHaveText(before!)
  }
  await expect(older).toHaveCount(0)
  await expect(page.locator('.leaflet-image-layer')).toHaveCount(1)
  expect(new Date((await day.textContent())!).getTime()).toBeLessThan(new Date(newest!).getTime())
})
