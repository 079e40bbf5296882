/*
 * Checks the dashboard of a single plot: which tabs it offers, what its cards tell and which calls
 * it makes. Tests go there from the plot list or straight by an address built from plot and
 * device. Where the traffic matters, a recorder of calls is attached before signing in, and its
 * list is emptied between steps so that only the latest step is judged. One test saves a new crop
 * factor; the others only look.
 */
import type { Page } from '@playwright/test'
import { expect, readonlyTest, signIn, test } from './app'

const GROWER = '9000000009'
/**
 * Only the plot and the device vary; the last part decides which readings the page asks for.
 */
const address = (plot: string, device = 'GSM_GATEWAY') => `/plot-select/${plot}/sensor/x/lat/0/long/0/${device}`
const card = (page: Page, name: string | RegExp) =>
  page.getByRole('article').filter({ has: page.getByRole('heading', { name }) })
const tabs = (page: Page) => page.getByRole('tab').allTextContents()

/** Names of the calls about plots that the page sends. */
function followCalls(page: Page) {
  // The caller gets this very array, which goes on filling. It must be emptied through its length,
  // as a new array would not be filled.
  const calls: string[] = []
  // Listening on the page rather than on one socket also catches the socket of a later visit.
  // Attached after the sign-in, it would miss the socket already open.
  page.on('websocket', (line) =>
    line.on('framesent', ({ payload }) => {
      const { method, params } = JSON.parse(String(payload)) as { method?: string; params?: unknown[] }
      // A call without parameters turns into the text "undefined" and falls out here.
      if (method && String(params?.[0]).startsWith('plot-')) calls.push(method)
    }),
  )
  return calls
}

readonlyTest('the plot list leads here, and the tabs tell of air, forecast and soil', async ({ page }) => {
  await signIn(page, GROWER)
  await page.getByText('Old vineyard').first().click()
  await expect(page).toHaveURL(/\/plot-select\/plot-more\/sensor\/.*GSM_GATEWAY$/)
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Old vineyard')
  await expect(card(page, 'Temperature')).toContainText(/\d+\.\d\d°C.*Highest today/)

  await page.getByRole('tab', { name: 'Forecast' }).click()
  await expect(page.getByRole('rowheader', { name: 'Cloud Cover' })).toBeVisible()
  await page.getByRole('link', { name: 'Day-by-day forecast' }).click()
  await expect(page.getByRole('columnheader', { name: 'Tomorrow' })).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Forecast' })).toHaveAttribute('aria-selected', 'true')

  await page.getByRole('tab', { name: 'Soil' }).click()
  await expect(card(page, 'Soil Moisture')).toContainText(/Status: \w/)
  // One step back reaches the plot list, so neither the tabs nor the daily forecast may add to the
  // history.
  await page.goBack()
  await expect(page).toHaveURL('/dashboard')
})

test('the crop factor changes what the crop drinks at once, and stays when it is refused', async ({ page }) => {
  const calls = followCalls(page)
  await signIn(page, GROWER, address('plot-more'))
  const water = card(page, /Evapotranspiration/)
  // Without a reading this gives NaN, which is not greater than 0, so the poll below tries again.
  const today = async () => Number(/(\d+\.\d+) mm/.exec(await water.innerText())?.[1])
  await expect.poll(today).toBeGreaterThan(0)
  // Half of this is expected after saving 0.5, which presumes that the factor stands at 1 to begin
  // with.
  const before = await today()

  await water.getByRole('button').click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('textbox').fill('1.6')
  await dialog.getByRole('button', { name: 'Save' }).click()
  await expect(dialog).toContainText('Enter at most 1.5.')
  // A factor above the limit is stopped in the dialog, before any call is made.
  expect(calls).not.toContain('updateKcValue')

  await dialog.getByRole('textbox').fill('0')
  await dialog.getByRole('button', { name: 'Save' }).click()
  await expect(page.locator('#snackbar-container')).toContainText('Enter more than 0')
  // The refused entry stays in the open dialog to be corrected.
  await expect(dialog.getByRole('textbox')).toHaveValue('0')

  await dialog.getByRole('textbox').fill('0.5')
  // Whatever the refused 0 has sent must not count below.
  calls.length = 0
  await dialog.getByRole('button', { name: 'Save' }).dblclick()
  await expect(dialog).toHaveCount(0)
  // The margin leaves room for rounding: from 4.21 the half is 2.105, and both 2.10 and 2.11 pass.
  await expect.poll(async () => Math.abs((await today()) - before / 2)).toBeLessThan(0.011)
  // The double click has sent one call, not two.
  expect(calls).toEqual(['updateKcValue'])
})

readonlyTest('a soil unit is asked about its soil alone, a plot without a device about itself', async ({ page }) => {
  const calls = followCalls(page)
  await signIn(page, GROWER, address('plot-more-4', 'GSM_NODE4'))
  await expect(card(page, 'Soil Moisture')).toBeVisible()
  await expect.poll(() => tabs(page)).toEqual(['Soil', 'Activities', 'Finance'])
  // Repeats and order are dropped: what matters is which calls were made, and that none concerned
  // the weather.
  expect([...new Set(calls)].sort()).toEqual(['getPlotNameById', 'getSoilAndLefParametersNew'])

  calls.length = 0
  // The address asks for a weather tab that this plot lacks, so the first tab it does have opens
  // instead.
  await page.goto(`${address('plot-more-2', 'true')}#plot-weather-tab`)
  await expect.poll(() => tabs(page)).toEqual(['Activities', 'Finance'])
  await expect(page.getByRole('tab', { name: 'Activities' })).toHaveAttribute('aria-selected', 'true')
  await expect
    .poll(() => [...new Set(calls)].sort())
    .toEqual(['getKirvoFarmActivities', 'getPlotDetails', 'getPlotNameById'])
})

readonlyTest('on the plot of somebody else one only looks', async ({ page }) => {
  await signIn(page, GROWER, address('plot-shirke'))
  // The tabs are read once without waiting, so a card must show first that the page is there.
  await expect(card(page, /Evapotranspiration/)).toBeVisible()
  expect(await tabs(page)).toEqual(['Weather', 'Forecast', 'Soil & leaf'])
  await expect(page.getByRole('button', { name: /Activity|Edit/ })).toHaveCount(0)
})

readonlyTest('a wide screen shows all at once; the open tab outlives a turn of the screen', async ({ page }) => {
  await signIn(page, '9000000085', `${address('plot-shirke')}#soil-properties-tab`)
  await expect(page.getByRole('tab', { name: 'Soil' })).toHaveAttribute('aria-selected', 'true')
  await page.setViewportSize({ width: 1280, height: 800 })
  await expect(page.getByRole('heading', { name: 'Weather: Grapes at the road' })).toBeVisible()
  // On the wide screen the tabs are gone altogether, yet the choice of Soil is kept for when it
  // turns narrow again.
  await expect(page.getByRole('tab')).toHaveCount(0)
  await expect(page.getByText(/^Last 24 hours\s*\d+\.\d\d mm$/)).toBeVisible()
  await page.setViewportSize({ width: 390, height: 800 })
  await expect(page.getByRole('tab', { name: 'Soil' })).toHaveAttribute('aria-selected', 'true')
  await page.getByRole('tab', { name: 'Weather' }).click()
  await expect(card(page, 'Rainfall')).toContainText(/\d\.\d{3} inches/)
})
