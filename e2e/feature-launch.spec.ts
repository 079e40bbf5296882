/*
 * Follows a feature alert from the staff form to the customer's screen and on to its end, and
 * covers copying, editing, filtering and a failed load. The helpers at the top fill in the form,
 * so that the tests read as steps. Staff and customers sign in by turns on the same browser page,
 * and what one side publishes or ends is then looked for on the other. The filter test runs on
 * readonlyTest, as it changes no alert.
 */
import path from 'node:path'
import type { Page } from '@playwright/test'
import { expect, readonlyTest, signIn, test } from './app'

const STAFF = '9000000032'
const ALERTS = '/information-management/feature-launch-discovery-alerts'
const VIEW = new RegExp(`${ALERTS}/view`)
const PICTURE = path.resolve(import.meta.dirname, '../public/leaf.png')

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Matches on text anywhere in the item, so a status such as EXPIRED finds cards as well as a name
 * does.
 */
const card = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name })

/**
 * The preview has a button of the same name as the form below it. The last one is the preview's,
 * and a click on an ambiguous name would fail.
 */
const confirmed = (page: Page) => button(page, 'Preview and publish').last()

async function choose(page: Page, field: string, ...values: string[]) {
  await page.getByRole('button', { name: field }).click()
  for (const value of values) await page.getByLabel(value, { exact: true }).check()
  await button(page, 'Select').click()
}

async function pick(page: Page, picture: number) {
  // The wait begins before the click, and is awaited after it, because an event that has already
  // fired would be missed.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Select Image' }).nth(picture).click()
  await (await chooser).setFiles(PICTURE)
}

async function chooseDay(page: Page) {
  await page.locator('#alert-expiry').click()
  // The 15th of next month lies ahead on whatever day the test runs: from 31 January it is 15
  // February, fifteen days away.
  await page.getByRole('dialog').getByRole('button', { name: 'Next month' }).click()
  await page.getByRole('dialog').getByText('15', { exact: true }).click()
}

test('staff announce a feature to the customers of a list, who are led to it once, until it ends', async ({
  page,
  faults,
}) => {
  // Triples the time allowed, since this one test signs in four times.
  test.slow()
  await signIn(page, STAFF, ALERTS)
  await button(page, 'Add new update alert').click()
  const publish = button(page, 'Preview and publish')
  await page.getByLabel('Upload a CSV').check()
  await button(page, 'Upload CSV File').click()
  // A heading and one customer: the heading is not counted, hence "1 customers selected".
  const file = { name: 'mine.csv', mimeType: 'text/csv', buffer: Buffer.from('customer-questions\nnobody') }
  await page.setInputFiles('#file-upload', file)
  await button(page, 'Upload').click()
  await expect(page.getByText('1 customers selected.')).toBeVisible()
  await choose(page, 'Category of Customer', 'Retail')
  await page.getByLabel('Alert Banner Title').fill('Share a plot')
  await choose(page, 'Select Entitlement', 'Dashboard')
  await pick(page, 0)
  await page.getByLabel('Name of Update').fill('Sharing, first step')
  await chooseDay(page)
  await button(page, 'Add New Image').click()
  // The picture just added is not filled in yet, and that holds the whole form back. The click on
  // publish further down waits until the button is enabled.
  await expect(publish).toBeDisabled()
  await page.getByLabel('Clickable').check()
  await page.getByLabel('Redirect URL').fill('/analytics')
  await pick(page, 0)
  await publish.click()

  // Only the first upload is cut off; the next attempt gets through without filling in the form
  // again.
  await page.route('**/uploads/put/**', (route) => route.abort(), { times: 1 })
  await confirmed(page).click()
  await expect(page.getByText('There is an error uploading image')).toBeVisible()
  // Counts the one expected fault and takes it out of the list in the same step.
  expect(faults.splice(0)).toHaveLength(1)
  // Two quick clicks must still make a single alert, which the count of cards checks.
  await confirmed(page).dblclick()
  await expect(page.getByText('Successfully added the prompt.')).toBeVisible()
  await expect(page).toHaveURL(new RegExp(`${ALERTS}$`))
  await expect(card(page, 'Sharing, first step')).toHaveCount(1)

  await signIn(page, '9000000071')
  // No target was given at sign-in, so it is the app that leads the customer to the feature.
  await expect(page).toHaveURL(VIEW)
  await expect(page.getByRole('heading', { name: 'Share a plot' })).toBeVisible()
  await page.goBack()
  await page.locator('.home-page-prompts button.slide-content').click()
  await page.getByRole('button', { name: 'Open picture 1' }).click()
  await expect(page).toHaveURL(/\/analytics$/)
  await page.goto('/dashboard')
  // The banner has to be there before the address is judged; otherwise the check could pass before
  // a second redirect had its chance.
  await expect(page.locator('.home-page-prompts')).toBeVisible()
  await expect(page).toHaveURL(/\/dashboard$/)

  await signIn(page, STAFF, ALERTS)
  const alert = card(page, 'Sharing, first step')
  await alert.getByRole('button', { name: 'End' }).click()
  await button(page, 'YES, END NOW').click()
  await expect(page.getByText('The prompt is ended successfully.')).toBeVisible()
  await button(page, 'Close').click()
  await expect(alert).toContainText('EXPIRED')
  await signIn(page, '9000000071')
  // The heading shows that the page has loaded. A banner also counts as hidden on a page that is
  // still blank.
  await expect(page.getByRole('heading', { name: 'Plots' })).toBeVisible()
  await expect(page.locator('.home-page-prompts')).toBeHidden()
})

test('a copy needs an end of its own; of a live alert only the order of the pictures changes', async ({ page }) => {
  await signIn(page, STAFF, ALERTS)
  await card(page, 'Crop planner for grapes').getByRole('link', { name: 'Clone' }).click()
  const publish = button(page, 'Preview and publish')
  await expect(page.getByLabel('Name of Update')).toHaveValue('Crop planner for grapes')
  await expect(page.getByText('crops - 1 selected')).toBeVisible()
  // The copy brings its name and customers along but no end, so it cannot be published until a day
  // is chosen.
  await expect(publish).toBeDisabled()
  await chooseDay(page)
  await expect(publish).toBeEnabled()
  await button(page, 'Cancel').click()

  await card(page, 'Satellite view').getByRole('link', { name: 'Edit' }).click()
  // The title sits in an inert part: it can be read but not used, while the order of the pictures
  // can still be changed in the preview.
  await expect(page.locator('[inert]').getByLabel('Alert Banner Title')).toHaveValue(/See from above/)
  await publish.click()
  await button(page, 'Image 1 down').click()
  await confirmed(page).click()
  await expect(page.getByText('Successfully updated the prompt.')).toBeVisible()

  await signIn(page, '9000000072', `${ALERTS}/view`)
  await expect(page.getByRole('button', { name: 'Open picture 1' })).toBeVisible()
})

test('a feature that does not load does not keep a grower from the plots', async ({ page }) => {
  await page.routeWebSocket(/\/websocket$/, (app) => {
    const backend = app.connectToServer()
    app.onMessage((text) => {
      const { method, id } = JSON.parse(String(text))
      // Only this one call is refused; the rest reaches the real backend, so the plots and the
      // banner still load.
      if (method !== 'getActiveFLDPromptsForCustomer') return backend.send(text)
      app.send(JSON.stringify({ msg: 'result', id, error: { error: 503, reason: 'The server is busy' } }))
      // A DDP call is complete once both its result and this notice have come, so the refusal
      // needs the two messages.
      app.send(JSON.stringify({ msg: 'updated', methods: [id] }))
    })
  })
  await signIn(page, '9000000072')
  await expect(page).toHaveURL(VIEW)
  await expect(button(page, 'Try again')).toBeVisible()
  await page.getByRole('link', { name: 'Plots' }).click()
  await expect(page.locator('.home-page-prompts')).toBeVisible()
  // The banner is back, yet the grower is not led to the feature a second time.
  await expect(page).toHaveURL(/\/dashboard$/)
})

readonlyTest('the list shows what the filter asks for, and takes the filter back', async ({ page }) => {
  await signIn(page, STAFF, ALERTS)
  await expect(card(page, 'EXPIRED').first()).toBeVisible()
  await button(page, 'Filter').click()
  await page.getByLabel('Active').check()
  await page.getByLabel('Ascending').check()
  await button(page, 'Save').click()
  await expect(page.getByRole('listitem')).toHaveCount(4)
  await expect(page.getByRole('listitem').first()).toContainText('Market prices')
  // The button's name tells that a filter is in force.
  await button(page, 'Filter, applied').click()
  // Choosing everything and then nothing leaves no box ticked, whatever was ticked before. An
  // empty filter hides nothing, so expired alerts return.
  await button(page, 'Select all').click()
  await button(page, 'Deselect all').click()
  await button(page, 'Save').click()
  await expect(card(page, 'EXPIRED').first()).toBeVisible()
})
