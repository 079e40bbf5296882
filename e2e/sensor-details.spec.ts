/*
 * Checks the detail page of a sensor from two sides: the figures it shows and the trends it
 * requests over the WebSocket. `trendCalls` returns an array that goes on growing while the page
 * sends, so tests read it after waiting for a figure or by polling. It must be called before
 * signing in, because it hears only of sockets opened afterwards.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, readonlyTest as test } from './app'

const details = (sensor: string, timeframe: string, plot = 'plot-thompson') =>
  `/plot-dashboard-v3/${plot}/current/sensor-details/${sensor}/${timeframe}`

/** Sensors and ranges of the trends that the page asks for. */
function trendCalls(page: Page) {
  const calls: { sensor: string; start: Date; end: Date }[] = []
  page.on('websocket', (line) =>
    line.on('framesent', ({ payload }) => {
      // Every frame sent is parsed, and those that don't call this method are dropped, such as the
      // ones that open the connection.
      const { method, params } = JSON.parse(String(payload))
      if (method !== 'dashboardV3.SensorDataInRange') return
      const [{ sensor, start, end }] = params
      // Times travel as an object with a $date, and are turned into Date here so that the tests
      // can format them.
      calls.push({ sensor, start: new Date(start.$date), end: new Date(end.$date) })
    }),
  )
  return calls
}

/**
 * Takes the value that directly follows the term. The term is matched in part, hence the first()
 * at the end.
 */
const figure = (page: Page, name: string) =>
  page
    .getByRole('definition')
    .and(page.locator(`dt:has-text("${name}") + dd`))
    .first()

test('leads from a card to the trend of its sensor, through its times and back', async ({ page }) => {
  const calls = trendCalls(page)
  await signIn(page, '9000000001', '/plot-dashboard-v3/plot-thompson/current/my-sensors')
  await page.getByRole('link', { name: 'Temperature', exact: true }).click()
  await expect(page).toHaveURL(details('TC', 'daily'))
  await expect(figure(page, 'Average')).toHaveText(/^\d+\.\d\d°C$/)
  await page.getByRole('button', { name: 'WEEKLY' }).click()
  await expect(page).toHaveURL(details('TC', 'weekly'))
  await expect(figure(page, 'Average')).toHaveText(/^\d+\.\d\d°C$/)
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByRole('link', { name: 'Temperature', exact: true })).toBeVisible()

  await page.getByRole('link', { name: 'Temperature', exact: true }).click()
  await expect(figure(page, 'Average')).toHaveText(/^\d+\.\d\d°C$/)
  // The sensor was opened, switched to weekly and opened once more, yet only two trends were
  // requested: the last view must come from what was already loaded.
  expect(calls.map(({ sensor }) => sensor)).toEqual(['TC', 'TC'])
})

test('shows the same details again after going back', async ({ page }) => {
  await signIn(page, '9000000001', '/plot-dashboard-v3/plot-thompson/current/my-sensors')
  for (const _ of [1, 2]) {
    await page.getByRole('link', { name: 'Crop evapotranspiration' }).click()
    await expect(figure(page, 'Average')).toHaveText(/^\d+\.\d\d mm$/)
    await page.getByRole('button', { name: 'Back' }).last().click()
  }
})

test('a picked start reaches until tonight, for both depths of the soil', async ({ page }) => {
  const calls = trendCalls(page)
  await signIn(page, '9000000001', details('SOIL_B', 'custom'))
  await expect(figure(page, 'Average')).toHaveText(/cb$/)
  expect(calls).toHaveLength(2)
  await page.locator('#trend-start').click()
  await page.getByRole('button', { name: 'Previous month' }).click()
  // Day 28 exists in every month, and in the previous one it is always past.
  await page
    .getByRole('grid')
    .getByRole('button', { name: /^\w+, 28 / })
    .click()
  // The first two calls belong to the opening of the page. The new pair is polled for, since it
  // goes out some time after the click.
  await expect.poll(() => calls.slice(2).map(({ sensor }) => sensor)).toEqual(['SOIL_B', 'SOIL_C'])
  const { start, end } = calls[2]!
  // Formatted in a fixed time zone, so the result doesn't hang on where the tests run.
  const clock = (time: Date) => time.toLocaleTimeString('en-GB', { timeZone: 'Asia/Kolkata' })
  expect([clock(start), clock(end)]).toEqual(['00:00:00', '23:59:59'])
  const day = (time: Date) => time.toLocaleDateString('en-GB', { timeZone: 'Asia/Kolkata' })
  expect(day(end)).toBe(day(new Date()))
})

test('leads to the plot list where a plot has no such sensor or time', async ({ page }) => {
  await signIn(page, '9000000001')
  // The addresses differ in what doesn't fit: the sensor, the timeframe, then the plot. Each is
  // passed on as the message, so a failure names it.
  for (const address of [details('ETO', 'daily'), details('TC', 'yearly'), details('TC', 'daily', 'plot-bhagwa')]) {
    await page.goto(address)
    await expect(page, address).toHaveURL('/dashboard')
  }
})
