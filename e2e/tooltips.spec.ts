/*
 * Follows help texts from the staff who manage them to the grower who reads them. One test fills
 * in the form with mistakes, corrects them, switches the entry on and then signs in as a grower to
 * open it. Another answers an upload in place of the server to see what is sent again, and the
 * last checks paging and search against the address. The small helpers find buttons and rows by
 * name and make a CSV file in memory.
 */
import type { Page } from '@playwright/test'
import { expect, readonlyTest, signIn, test } from './app'

const STAFF = '9000000032'
const TOOLTIPS = '/information-management/manage-help-text-and-tooltips'

/**
 * Without `exact` a name also matches as part of a longer one, whatever its case.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const row = (page: Page, name: string) => page.getByRole('row').filter({ hasText: name })
const texts = (rows: string) => ({ name: 'texts.csv', mimeType: 'text/csv', buffer: Buffer.from(rows) })

test('what staff write about a place of the app helps growers there once it is switched on', async ({ page }) => {
  await signIn(page, STAFF, TOOLTIPS)
  await page.getByRole('searchbox').fill('wind')
  await button(page, 'Add Wind Speed').click()
  const save = button(page, 'Save')
  await save.click()
  await expect(page.getByText('The title key is a mandatory field.')).toBeVisible()

  await page.locator('#title-key').fill('help_wind_title')
  // Misspelt on purpose: the one "Key not found." further down belongs to this field, and the
  // corrected key then lets the form go on.
  await page.locator('#description-key').fill('help_wnd_text')
  await page.getByRole('radiogroup', { name: 'Primary CTA' }).getByLabel('Yes').check()
  await page.locator('#primary-key').fill('help_see_plots')
  await page.locator('#primary-en').fill('https://elsewhere.example/dashboard')
  await save.click()
  await expect(page.getByText('Please enter a valid address on my.farm.example')).toBeVisible()
  await page.locator('#primary-en').fill('https://my.farm.example/analytics')
  await button(page, 'Add a language').click()
  await page.getByRole('combobox', { name: 'Language' }).selectOption('ta')
  await page.locator('#primary-ta').fill('https://my.farm.example/dashboard')
  await save.click()
  await expect(page.getByText('Key not found.')).toHaveCount(1)
  await page.locator('#description-key').fill('help_wind_text')
  await save.click()
  // The second click must not add a second entry: the switch below is looked up by name, and a
  // check on it fails when two match.
  await button(page, 'Submit').dblclick()

  // The path has to end here or go on with a query, so an address below it does not count as the
  // list.
  await expect(page).toHaveURL(new RegExp(`${TOOLTIPS}(\\?|$)`))
  const status = page.getByRole('switch', { name: 'Status Wind Speed' })
  await expect(status).not.toBeChecked()
  await status.click()
  await expect(status).toBeChecked()
  await button(page, 'Details of Wind Speed').click()
  await expect(page.getByRole('dialog')).toContainText('ta: https://my.farm.example/dashboard')

  await signIn(page, '9000000001', '/dashboard')
  await page
    .getByRole('button', { name: /Thompson/ })
    .first()
    .click()
  const wind = page.locator('.sensor-card, .card').filter({ hasText: 'Wind' }).last()
  await wind.getByRole('button', { name: 'Learn more' }).click()
  await expect(page.getByRole('dialog')).toContainText('Spray while the wind is below 10 km/h')
  await page.getByRole('dialog').getByRole('button', { name: 'See my plots' }).click()
  await expect(page).toHaveURL(/\/analytics$/)
})

test('a file of help texts is read once; when its request is refused, the same one goes out again', async ({
  page,
}) => {
  const asked: string[] = []
  await page.routeWebSocket(/\/websocket$/, (app) => {
    const backend = app.connectToServer()
    app.onMessage((text) => {
      const { method = '', id } = JSON.parse(String(text))
      // Notes `set` or `que` for each call of the upload, in order.
      if (/^(set|queue)Contextual/.test(method)) asked.push(method.slice(0, 3))
      // The first call passes with one entry in `asked`, the second is refused with two, and the
      // repeated one passes with three. The refused call does not reach the server.
      if (method !== 'queueContextualHelpLocalizationForParsing' || asked.length > 2) return backend.send(text)
      app.send(JSON.stringify({ msg: 'result', id, error: { error: 503, reason: 'The server is busy' } }))
      // In DDP a method call is finished only when both its result and this message have come, so
      // a refusal needs the two.
      app.send(JSON.stringify({ msg: 'updated', methods: [id] }))
    })
  })
  await signIn(page, STAFF, TOOLTIPS)
  await button(page, 'Update Localization').click()
  // The quotes keep the comma inside the text, which would otherwise begin a third column.
  await page.setInputFiles('#file-upload', texts('KEY,EN\nhelp_days_title,"Two weeks, seen from today"'))
  await button(page, 'Upload').click()
  await expect(page.getByText('The server is busy')).toBeVisible()
  await button(page, 'Upload').click()
  await expect(page.getByText('Please wait while the file is being uploaded.')).toBeVisible()
  expect(asked).toEqual(['set', 'que', 'que'])
  await page.reload()
  await expect(page.getByText('Please wait while the file is being uploaded.')).toBeVisible()
  await expect(button(page, 'Update Localization')).toBeHidden()
})

readonlyTest(
  'the list of tooltips keeps its place in the address, and finds by identifier and screen',
  async ({ page }) => {
    await signIn(page, STAFF, `${TOOLTIPS}?size=10&page=2`)
    // The heading counts as a row: two entries on the second page and, in the last check, ten on
    // the first.
    await expect(page.getByRole('row')).toHaveCount(3)
    await page.getByRole('searchbox').fill('FORECAST')
    await expect(row(page, 'Forecast')).toHaveCount(3)
    // Three hits fit on one page, so a search made on page 2 has to lead back to page 1.
    await expect(page).toHaveURL(/page=1/)
    await page.getByRole('searchbox').fill('no such place')
    await expect(page.getByText('no such place not found')).toBeVisible()
    await button(page, 'Ok').click()
    await expect(page.getByRole('row')).toHaveCount(11)
  },
)
