/*
 * Takes a grower through the steps that give a plot its crop: crop, variety, dates and other
 * properties, then irrigation. The progress bar stands at 25, 50, 75 and 100 on them, and the
 * tests use it to know which step is open. One test goes straight through, one goes back and forth
 * around a refusal, and one holds the final request unanswered to see that the earlier steps are
 * locked.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'
import { followLine } from './line'

const GROWER = '9000000002'
const goOn = (page: Page) => page.getByRole('button', { name: 'Continue' }).click()
const back = (page: Page) => page.getByRole('main').getByRole('button', { name: 'Back' }).click()
const toast = (page: Page) => page.locator('#snackbar-container')
const progress = (page: Page, percent: number) =>
  expect(page.getByRole('main').getByRole('progressbar')).toHaveAttribute('aria-valuenow', String(percent))

/**
 * Creates a plot without a device and leaves the page at the end of that form, from where the app
 * goes on to adding a crop.
 */
async function addPlot(page: Page, name: string) {
  await page.goto('/farm-management/create?farmId=farm-jadhav&farmName=Jadhav')
  await page.check('[name="device-attach"][value="0"]')
  await page.fill('#plot-name', name)
  await page.fill('#plot-size', '2')
  await page.click('#save-plot-details')
  await page.click('#onboarding-v4-submit-soil-selection')
  await page.click('#onboarding-v4-finish-crop-addition')
}

async function pickToday(page: Page) {
  await page.click('#transplantation-date')
  await page.getByRole('dialog').locator('[aria-current="date"]').click()
}

test('a new plot gets its crop, and the plot list shows it at once', async ({ page }) => {
  // The last nine digits of the clock in milliseconds set the plot apart from those of earlier
  // runs, which the list at the end may still contain.
  const name = `Rows ${String(Date.now()).slice(-9)}`
  await signIn(page, GROWER)
  await addPlot(page, name)
  await expect(page).toHaveURL(/crop-v2-add-crop/)

  await page.getByText('Tomato').click()
  await goOn(page)
  await progress(page, 50)
  await goOn(page)
  await progress(page, 75)
  await page.selectOption('#selectedVarietySeason', { label: 'Rabi' })
  await page.selectOption('#numberOfPickings', { label: '12' })
  await goOn(page)
  // Season and pickings are filled in, but the date is missing, so the step must not be left yet.
  await expect(toast(page)).toContainText('Missing properties')
  await pickToday(page)
  await goOn(page)

  await progress(page, 100)
  await page.fill('#emitter-spacing', '5')
  await expect(page.getByText('Please enter value between 0.1 and 4')).toBeVisible()
  // Switching to no irrigation details and back must drop the 5 typed before, or a value out of
  // range would come back unseen.
  await page.check('[name="hasIrrigationDetails"][value="0"]')
  await page.check('[name="hasIrrigationDetails"][value="1"]')
  await expect(page.locator('#emitter-spacing')).toHaveValue('')
  // The flow rate is left out on purpose: four valid fields out of five are still refused.
  const drip = { 'emitter-spacing': '0.5', 'lateral-spacing': '1.5', 'emitter-count': '1', 'drip-efficiency': '90' }
  for (const [id, value] of Object.entries(drip)) await page.fill(`#${id}`, value)
  await goOn(page)
  await expect(toast(page)).toContainText('Missing properties')
  await page.fill('#drip-flow-rate', '4')
  await goOn(page)

  await expect(toast(page)).toContainText('Crop Added Successfully')
  await expect(page).toHaveURL('/dashboard')
  await expect(page.locator('article, li, section').filter({ hasText: name }).last()).toContainText('Tomato')
})

test('back goes screen by screen, also after a refusal, keeps what was entered, and leads out to where one came from', async ({
  page,
}) => {
  await signIn(page, GROWER, '/crop-v2-add-crop/plot-v2-grape?from=plotDashboardV3')
  await page.getByText('Grape').click()
  await goOn(page)
  await page.getByText('Thompson').click()
  await goOn(page)
  await back(page)
  await expect(page.getByRole('radio', { name: 'Other variety' })).toBeChecked()
  await back(page)

  await page.getByText('Potato').click()
  await goOn(page)
  // Potato has no variety step, so the bar jumps from 25 to 75. Going back later has to skip that
  // step too.
  await progress(page, 75)
  await expect(page.locator('select')).toHaveCount(0)
  await pickToday(page)
  const day = await page.locator('#transplantation-date').inputValue()
  await goOn(page)
  // The spacing of 5 is above the limit of 4. With all fields filled, the refusal moves the focus
  // to the wrong one.
  const drip = { 'emitter-spacing': '5', 'lateral-spacing': '1.5', 'emitter-count': '1', 'drip-efficiency': '90' }
  for (const [id, value] of Object.entries({ ...drip, 'drip-flow-rate': '4' })) await page.fill(`#${id}`, value)
  await goOn(page)
  await expect(page.locator('#emitter-spacing'), 'a value out of its range').toBeFocused()
  await page.fill('#emitter-spacing', '3')
  await goOn(page)
  // This plot has a crop, so the finished form is refused. The steps behind it must still be there
  // with their entries.
  await expect(toast(page)).toContainText('already has a crop')
  await back(page)
  await progress(page, 75)
  await expect(page.locator('#transplantation-date')).toHaveValue(day)
  await goOn(page)
  await expect(page.locator('#emitter-spacing')).toHaveValue('3')
  // Two steps back lead from 100 over 75 to 25. A third leaves the form for the plot dashboard
  // named by `from` in the address.
  await back(page)
  await back(page)
  await progress(page, 25)
  await back(page)
  await expect(page).toHaveURL('/plot-dashboard-v3/plot-v2-grape/current/my-sensors')
})

test('while the crop is being planted, nothing can be changed on the steps before', async ({ page }) => {
  // Followed before signing in, so that the connection is watched from its start.
  const line = await followLine(page)
  await signIn(page, GROWER, '/crop-v2-add-crop/plot-v2-grape')
  await page.getByText('Potato').click()
  await goOn(page)
  await pickToday(page)
  await goOn(page)
  await page.check('[name="hasIrrigationDetails"][value="0"]')
  // Holds back the answer to this one call only, which keeps the planting under way for the rest
  // of the test.
  Object.assign(line, { trouble: 'unanswered', only: 'addV2NewCropToPlot' })
  await goOn(page)
  // Going back makes sense only once the request is out, otherwise the step would not be locked
  // yet.
  await expect.poll(() => [...line.troubled]).toEqual(['addV2NewCropToPlot'])
  await back(page)
  const day = page.locator('#transplantation-date')
  await expect(day).toBeVisible()
  // Clicks by coordinates, 9 pixels inside the corner, because a locator's click waits for an
  // enabled element and would time out on a locked field. The raw click must simply open no
  // calendar.
  const { x, y } = (await day.boundingBox())!
  await page.mouse.click(x + 9, y + 9)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
