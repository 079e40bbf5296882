/*
 * Drives the plot dashboard through the browser: its measurement cards, the crop factor, addresses
 * that lead back to the plot list, moving between two plots, and ending a season. The tests that
 * save something use the ordinary test, the two that merely look use the read-only one. They find
 * cards by heading, and mostly wait for something visible before they assert that something else
 * is absent.
 */
import { expect, signIn, readonlyTest, test } from './app'

const dashboard = (plot: string, path = 'current/my-sensors') => `/plot-dashboard-v3/${plot}/${path}`
/**
 * The exact name matters: a looser match for 'Temperature' would also take in a heading such as
 * 'Soil Temperature'.
 */
const card = (page: import('@playwright/test').Page, title: string) =>
  page.getByRole('article').filter({ has: page.getByRole('heading', { name: title, exact: true }) })

test('shows what a plot measures, and saves its crop factor', async ({ page }) => {
  await signIn(page, '9000000001', dashboard('plot-thompson'))
  await expect(card(page, 'Temperature')).toContainText(/\d+\.\d\d°C.*(Today|Yesterday)/)
  await expect(card(page, 'Soil Moisture')).toContainText('Secondary root zone')

  const eto = card(page, 'Crop evapotranspiration')
  // Yields NaN while the card shows no amount with two decimals. NaN is not greater than 0, so the
  // poll below simply tries again.
  const today = async () => Number(/(\d+\.\d\d)\s*mm/.exec(await eto.innerText())?.[1])
  await expect.poll(today).toBeGreaterThan(0)
  // This is the amount for a factor of 1. With 4.00 mm shown at 0.8 it is 5, so a factor of 0.4
  // must bring 2.00 mm.
  const before = (await today()) / Number(await eto.getByRole('textbox').inputValue())
  await eto.getByRole('button', { name: 'Change the crop factor' }).click()
  await eto.getByRole('textbox').fill('1.6')
  await expect(eto.getByRole('button', { name: 'Save the crop factor' })).toBeDisabled()
  await eto.getByRole('textbox').fill('0.4')
  await eto.getByRole('button', { name: 'Save the crop factor' }).click()
  await expect.poll(today).toBeCloseTo(before * 0.4, 1)
  await expect(page).toHaveURL(dashboard('plot-thompson'))
})

readonlyTest('leads to the plot list where an address has nothing to show', async ({ page }) => {
  await signIn(page, '9000000001')
  for (const address of [
    dashboard('plot-thompson', 'weather'),
    dashboard('plot-thompson', 'current'),
    dashboard('plot-seven'),
    dashboard('plot-v2-grape'),
  ]) {
    await page.goto(address)
    await expect(page, address).toHaveURL('/dashboard')
  }
})

readonlyTest('builds the page anew for another plot', async ({ page }) => {
  await signIn(page, '9000000001', dashboard('plot-bhagwa'))
  // Waiting for this card first gives the next line its meaning, since a count of 0 also holds on
  // a page that hasn't drawn anything yet.
  await expect(card(page, 'Soil Moisture')).toBeVisible()
  await expect(card(page, 'Temperature')).toHaveCount(0)
  await page.goto(dashboard('plot-apple'))
  await expect(card(page, 'Temperature')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('main')).toContainText('Bhagwa slope')
  await expect(card(page, 'Temperature')).toHaveCount(0)
})

test('ends a season once, and shows the plot without its crop', async ({ page }) => {
  await signIn(page, '9000000002', dashboard('plot-v2-soil'))
  await page.getByRole('button', { name: 'End season' }).click()
  const sheet = page.getByRole('dialog', { name: 'When did the season end?' })
  // The first press comes without a day and must be refused; the sheet stays open for the second
  // try.
  await sheet.getByRole('button', { name: 'End season' }).click()
  await expect(sheet).toContainText('Please pick the day')
  await sheet.locator('#harvest-date-picker').click()
  await page.getByRole('grid').locator('[aria-current=date]').click()
  await sheet.getByRole('button', { name: 'End season' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
  await expect(page.locator('#snackbar-container')).toContainText('The season has ended')
  await expect(page.getByText('Crop Details')).toBeVisible()
  await expect(page.getByRole('button', { name: 'End season' })).toHaveCount(0)
})
