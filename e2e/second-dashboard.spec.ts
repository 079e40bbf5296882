/*
 * Follows a grower through the other plot dashboard: from the list to the cards, from a card to
 * its history and back, across the tabs that different plots offer, and through a change of the
 * crop factor. The tests count layouts to tell whether a history page lies on top of the
 * dashboard. Only the crop factor test saves something, so it alone uses the ordinary test.
 */
import { expect, readonlyTest, signIn, test } from './app'

const GROWER = '9000000008'
const card = (page: import('@playwright/test').Page, title: string) =>
  page.getByRole('article').filter({ has: page.getByRole('heading', { name: title, exact: true }) })
const tabs = (page: import('@playwright/test').Page) => page.getByRole('tablist').first().getByRole('tab')

readonlyTest('leads from a plot to its cards, and from a card to its history and back', async ({ page }) => {
  await signIn(page, GROWER)
  await page.getByRole('button', { name: 'Grapes at the house' }).click()
  await expect(page).toHaveURL('/plot-dashboard/plot-chavan/GSM_GATEWAY')
  // A list of texts fixes both the number of headings and their order, so a card that is added,
  // lost or moved fails here.
  await expect(page.getByRole('article').getByRole('heading', { level: 2 })).toHaveText([
    'Leaf Wetness',
    'Soil Moisture',
    'Soil Temperature',
    'Rainfall',
    'Temperature',
    'Humidity',
    "Today's Crop Evapotranspiration",
    'Vapour pressure deficit (VPD)',
    'Lux',
    'Solar Intensity',
    'Wind Speed',
    'Air Pressure',
  ])
  await expect(card(page, 'Temperature')).toContainText(/\d+\.\d\d °C.*Lowest today/)

  await card(page, 'Soil Moisture').getByRole('button', { name: 'Soil Moisture' }).click()
  // The history opens as a further layout while the dashboard stays underneath, so the last one is
  // meant. The locator is looked up anew at each use, so it fits only while the history is open.
  const history = page.locator('.activity-layout').last()
  await expect(history).toContainText(/Lowest.*\d cb.*Highest.*\d cb.*Lowest.*\d cb/s)
  const least = history.getByText(/^\s*Lowest/).first()
  const before = await least.textContent()
  await history.getByRole('button', { name: 'MONTHLY' }).click()
  // The lowest value is read before the switch, so a changed text shows that the period really
  // took effect.
  await expect(least).not.toHaveText(before!)
  await history.getByRole('button', { name: 'Back' }).click()
  await expect(card(page, 'Soil Moisture')).toBeVisible()
  await expect(page.locator('.activity-layout')).toHaveCount(1)

  await card(page, 'Humidity').getByRole('button', { name: 'Humidity' }).click()
  await expect(page.locator('.activity-layout')).toHaveCount(2)
  // The browser's own way back must close the history just as the page's button did above, and
  // leave the address of the dashboard.
  await page.goBack()
  await expect(page.locator('.activity-layout')).toHaveCount(1)
  await expect(page).toHaveURL('/plot-dashboard/plot-chavan/GSM_GATEWAY')
})

readonlyTest('shows the tabs that fit the device, and nothing of plots that nobody shared', async ({ page }) => {
  // The query picks the second tab, 'Forecast', from the start. The next plot gets the same query
  // but has no such tab, and must show its current values instead.
  await signIn(page, GROWER, '/plot-dashboard/plot-chavan/GSM_GATEWAY?from=rainFallV2')
  await expect(tabs(page)).toHaveText(['Current', 'Forecast', 'Activities', 'Finance'])
  await expect(tabs(page).nth(1)).toHaveAttribute('aria-selected', 'true')

  await page.goto('/plot-dashboard/plot-chavan-2/GSM_NODE4?from=rainFallV2')
  await expect(tabs(page)).toHaveText(['Current', 'Activities', 'Finance'])
  await expect(card(page, 'Soil Moisture')).toBeVisible()

  await page.goto('/plot-dashboard/plot-chavan-onions/true')
  await expect(tabs(page)).toHaveText(['Activities', 'Finance'])
  await expect(tabs(page).first()).toHaveAttribute('aria-selected', 'true')

  await page.goto('/plot-dashboard/plot-negi-shared/GSM_NODE4')
  await expect(card(page, 'Soil Moisture')).toBeVisible()
  await expect(tabs(page)).toHaveText(['Current'])

  // This plot isn't open to the grower, so the visit must end at the plot list with a message.
  await page.goto('/plot-dashboard/plot-thompson/GSM_GATEWAY')
  await expect(page).toHaveURL('/dashboard')
  await expect(page.locator('#snackbar-container')).toContainText("You don't have access to this feature.")
})

test('keeps a refused crop factor for the next try, and reckons with the one that was taken', async ({ page }) => {
  await signIn(page, GROWER, '/plot-dashboard/plot-chavan/GSM_GATEWAY')
  const eto = card(page, "Today's Crop Evapotranspiration")
  const field = eto.getByRole('textbox')
  const today = async () => Number(/(\d+\.\d\d)\s*mm/.exec(await eto.innerText())?.[1])
  await expect.poll(today).toBeGreaterThan(0)
  // The factor in force is 1, as the field shows below, so 0.5 must halve the amount: 4.00 mm
  // becomes 2.00 mm.
  const before = await today()
  const change = async (typed: string) => {
    await eto.getByRole('button', { name: 'Change the crop factor' }).click()
    await field.fill(typed)
    await eto.getByRole('button', { name: 'Save' }).click()
  }
  // Two dots make no number, so the factor is refused. The closed field goes back to 1, the value
  // in force, while opening it again brings back what was typed.
  await change('0..8')
  await expect(page.locator('#snackbar-container')).toContainText('Enter more than 0 and at most 1.5.')
  await expect(field).toHaveValue('1')
  await eto.getByRole('button', { name: 'Change the crop factor' }).click()
  await expect(field).toHaveValue('0..8')
  await field.fill('0.5')
  await eto.getByRole('button', { name: 'Save' }).click()
  await expect(field).toHaveValue('0.5')
  await expect.poll(today).toBeCloseTo(before / 2, 1)
})
