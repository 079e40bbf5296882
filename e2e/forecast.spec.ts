/*
 * Drives a plot's forecast page in the browser: the hourly and daily tables, the export by mail,
 * and the recovery from a failed load. Each test signs in straight onto the forecast of one plot
 * and finds its parts by role and name. The last two also listen to or stand in the WebSocket, and
 * they set that up before signing in, because neither hook takes in a socket that is already open.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, readonlyTest, test } from './app'

const forecast = (plot: string) => `/plot-dashboard-v3/${plot}/forecast`
const table = (page: Page, name: string) => page.getByRole('region', { name })
const toast = (page: Page) => page.locator('#snackbar-container')

readonlyTest('starts with the present hour and keeps the labels in sight', async ({ page }) => {
  await signIn(page, '9000000001', forecast('plot-thompson'))
  const hours = table(page, 'Next 24 hours')
  await expect(hours.getByRole('columnheader')).toHaveCount(24)
  await expect(hours.getByRole('columnheader').first()).toContainText('Now')

  const label = hours.getByRole('rowheader', { name: 'Wind Speed' })
  // Rounded, so that fractions of a pixel don't make two equal positions differ.
  const left = async () => Math.round((await label.boundingBox())!.x)
  const before = await left()
  await hours.getByRole('columnheader').last().scrollIntoViewIfNeeded()
  // Without this the comparison of positions would also pass on a table that never moved.
  expect(await hours.evaluate((element) => element.scrollLeft)).toBeGreaterThan(500)
  expect(await left()).toBe(before)

  await page.getByRole('tab', { name: 'Next 14 days' }).click()
  const days = table(page, 'Next 14 days')
  await expect(days.getByRole('columnheader')).toHaveCount(14)
  await expect(days.getByRole('columnheader').first()).toContainText('Today')
  await expect(days.getByRole('row', { name: /Amount of rainfall/ })).toContainText('50+mm')
})

test('asks for an e-mail address once, then mails the file', async ({ page }) => {
  // Parameters of each export call that was sent, joined by commas: plot, file type and the table
  // that was open.
  const orders: string[] = []
  page.on('websocket', (line) =>
    line.on('framesent', ({ payload }) => {
      const { method, params } = JSON.parse(String(payload)) as { method?: string; params?: unknown[] }
      if (method === 'exportDailyForecastData') orders.push(String(params))
    }),
  )
  await signIn(page, '9000000011', forecast('plot-yadav'))
  await page.getByRole('button', { name: 'Excel' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('textbox').fill('ramesh')
  await dialog.locator('form button').click()
  await expect(dialog.getByRole('textbox')).toHaveAttribute('aria-invalid', 'true')
  // Checked only after the field is marked invalid, when the first attempt has been judged.
  expect(orders).toEqual([])

  await dialog.getByRole('textbox').fill('ramesh@example.com')
  await dialog.locator('form button').click()
  await expect(dialog).toHaveCount(0)
  // Polled, since the frame may go out after the dialog has closed. Comparing the whole list also
  // catches a call sent twice.
  await expect.poll(() => orders).toEqual(['plot-yadav,xlsx,hourly'])

  await page.getByRole('tab').last().click()
  await page.getByRole('button', { name: 'CSV' }).click()
  await expect.poll(() => orders).toEqual(['plot-yadav,xlsx,hourly', 'plot-yadav,csv,daily'])
  await expect(dialog).toHaveCount(0)
})

readonlyTest('says that the forecast is missing, and asks anew', async ({ page }) => {
  let isBroken = true
  // While isBroken is true, the name of the forecast method is swapped for another on its way to
  // the server. The flag is read for each message, so clearing it mends the open socket without a
  // reload.
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) =>
      server.send(isBroken ? String(message).replace('getPlotForeCastData', 'noSuchMethod') : message),
    )
  })
  await signIn(page, '9000000001', forecast('plot-apple'))
  await expect(page.getByRole('alert').filter({ hasText: 'The forecast did not arrive' })).toBeVisible()
  await expect(toast(page)).not.toBeEmpty()
  isBroken = false
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(table(page, 'Next 24 hours')).toBeVisible()
})
