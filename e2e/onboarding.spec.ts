/*
 * Walks a new grower from the mobile number to the dashboard, once with a device and once without.
 * The helpers cover the steps both tests share and have to run in order: signUp, tellDetails,
 * tellFarmAndPlot, each ending with the submit that opens the next step. From there the tests part
 * over the device, the place on the map and the crop. An account is made anew for each, so the
 * dashboard holds just the plot entered here.
 */
import { expect, test } from './app'
import { followLine } from './line'
import type { Page } from '@playwright/test'

// The browser reports this place without asking. The map step shows its latitude with six
// decimals, 20.170000.
test.use({ permissions: ['geolocation'], geolocation: { latitude: 20.17, longitude: 73.98 } })

/**
 * The last eight digits of the clock in milliseconds, which repeat after about 28 hours. With the
 * leading 97 they make a mobile number of ten digits that is new for each run.
 */
const digits = () => String(Date.now()).slice(-8)

async function signUp(page: Page) {
  await page.goto('/?skip=1')
  await page.fill('#mobile-number', `97${digits()}`)
  await page.click('#submit-mobile')
  await page.fill('#otp', '123456')
  await page.press('#otp', 'Enter')
  await page.fill('#password', 'Green1.')
  await page.fill('#confirm-password', 'Green1.')
  await page.click('#submit-new-password')
  await page.click('#start-filling-details')
}

async function choose(page: Page, field: string, option: string) {
  await page.click(`#onboarding-${field}-select-kirvo-select button`)
  // hasText matches a part of the option's text, so the option must be worded to fit a single
  // entry of the list.
  await page.locator('.kirvo-search-select-option', { hasText: option }).click()
}

async function tellDetails(page: Page) {
  await page.fill('#onboarding-name', 'Asha Kale')
  await choose(page, 'country', 'India')
  await choose(page, 'state', 'Maharashtra')
  await choose(page, 'city', 'Niphad')
  await page.fill('#onboarding-pincode', '422303')
  await page.fill('#total-land-size', '6')
  await page.click('#onboarding-v4-submit-personal-details')
}

async function tellFarmAndPlot(page: Page) {
  await page.fill('#farm-name', 'Kale Farm')
  await page.fill('#farm-size', '6')
  await page.fill('#farm-address', 'By the canal, Niphad')
  await page.click('#onboarding-v4-submit-farm-details')
  await page.fill('#plot-name', 'North terrace')
  await page.fill('#plot-size', '2.5')
  // answer is a const declared further down. That works because this body runs after the whole
  // module has been evaluated.
  await answer(page, 'cultivation-type', 'PROTECTED_CULTIVATION')
  await page.click('#onboarding-v4-submit-plot-details')
}

const answer = (page: Page, name: string, value: string) => page.check(`[name="${name}"][value="${value}"]`)

test('a new grower gets from the mobile number to live readings, over a reload and a refused device', async ({
  page,
}) => {
  // Triples the time allowed for this long test.
  test.slow()
  await signUp(page)
  // Sending the empty form must mark four fields before any of them is filled.
  await page.click('#onboarding-v4-submit-personal-details')
  await expect(page.locator('#onboarding-customer-details-form .field-error')).toHaveCount(4)
  await tellDetails(page)
  await expect(page.locator('h1:visible')).toContainText('Asha Kale')
  await tellFarmAndPlot(page)
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '33')

  // With onboarding unfinished, the dashboard leads back to the start page. Going on and then one
  // step back shows that the plot's answer outlived the reload.
  await page.goto('/dashboard')
  await expect(page).toHaveURL('/get-started')
  await page.click('#start-filling-details')
  await page.click('.nav-back-btn')
  await expect(page.locator('[value="PROTECTED_CULTIVATION"]')).toBeChecked()
  await page.click('#onboarding-v4-submit-plot-details')
  await answer(page, 'device-bought', '1')
  await page.click('#onboarding-v4-submit-device-opt-in')
  // Two of the three questions are answered here; the button must wait for the third.
  for (const question of ['installed', 'switched']) await answer(page, `device-${question}`, '1')
  await expect(page.locator('#onboarding-v4-submit-device-status-confirmation')).toBeDisabled()
  await answer(page, 'device-nearby', '1')
  await page.click('#onboarding-v4-submit-device-status-confirmation')

  await page.click('#onboarding-v4-select-location')
  await expect(page.getByText('20.170000')).toBeVisible()
  // A click away from the centre of the map moves the chosen place, so the old latitude
  // disappears.
  await page.locator('.leaflet-container').click({ position: { x: 60, y: 60 } })
  await expect(page.getByText('20.170000')).toBeHidden()
  await page.click('#onboarding-v4-submit-selected-location')

  await page.fill('#device-id', '100000000000003')
  await page.click('#onboarding-v4-submit-device-id')
  await expect(page.locator('#snackbar-container')).toContainText("can't be used")
  // 7 fixed digits and 8 from the clock give 15, as many as in the device number refused above.
  const serial = `2000000${digits()}`
  // Each digit picks its Devanagari counterpart by index, 2 becoming '२'. The page must show the
  // serial in Latin digits again.
  await page.fill(
    '#device-id',
    serial.replace(/\d/g, (digit) => '०१२३४५६७८९'[Number(digit)]!),
  )
  await page.press('#device-id', 'Enter')
  await expect(page.getByText(serial)).toBeVisible()
  await page.click('#onboarding-v4-select-device-code-successfull')
  await page.fill('#primary-sm-depth', '6')
  await page.fill('#secondary-sm-depth', '12')
  await page.click('#save-sm-depth-details')

  await page.click('.soil-option[data-identifier="KIRVO_SOIL_SILT"]')
  await page.click('#onboarding-v4-submit-soil-selection')
  await page.click('.crop-option[data-crop="KIRVO_CROP_TOMATO"]')
  await page.click('#onboarding-v4-submit-crop-selection')
  await page.click('#onboarding-v4-submit-variety-selection')
  await page.selectOption('#select-crop-season', { label: 'Rabi' })
  await page.click('#onboarding-v4-submit-crop-growing-details-selection')
  await page.click('#onboarding-v4-finish-onboarding')

  await expect(page).toHaveURL('/dashboard')
  await expect(page.getByText('North terrace')).toBeVisible()
  await expect(page.getByText('Kale Farm')).toBeVisible()
  await expect(page.getByText('°C')).toBeVisible()

  // The tour: nothing leads away before its last OK.
  const card = page.locator('.coach-mark')
  for (const explained of ['Add another plot', 'Tap a plot']) {
    await expect(card).toContainText(explained)
    await card.getByRole('button').click()
  }
  await expect(page.locator('.plot-card .actionable-panel-container')).toHaveClass(/coach-mark-element/)
  await card.getByRole('button').click()
  // The tour has one more step when the floating button is there. count() does not wait, which is
  // enough because the tour is already on screen.
  if (await page.locator('.floating-scroll-animated-div').count()) await card.getByRole('button').click()
  await page.locator('.plot-card .card-header').click()
  await expect(page).toHaveURL(/plot-dashboard-v3/)
})

test('without a device, a crop with one variety is planted in one go', async ({ page }) => {
  const line = await followLine(page)
  await signUp(page)
  await tellDetails(page)
  await tellFarmAndPlot(page)
  await page.click('#onboarding-v4-submit-device-opt-in')
  await page.click('#onboarding-v4-submit-soil-selection')
  const apple = page.locator('.crop-option[data-crop="KIRVO_CROP_APPLE"]')
  await page.click('.crop-option[data-crop="KIRVO_CROP_TOMATO"]')
  // The later choice replaces the tomato. Apple has one variety, so the next page is the one with
  // the planting date.
  await apple.click()
  await line.quiet()
  await page.click('#onboarding-v4-submit-crop-selection')
  await expect(page.locator('#onboarding-new-crop-date')).toBeVisible()
  // Back must skip the variety step too and land on the crops, with apple still marked.
  await page.click('.nav-back-btn')
  await expect(apple).toHaveClass(/active/)
  await page.click('#onboarding-v4-submit-crop-selection')
  await page.click('#onboarding-v4-submit-crop-growing-details-selection')
  await page.click('#onboarding-v4-finish-onboarding')
  await expect(page).toHaveURL('/dashboard')
  await expect(page.getByText('North terrace')).toBeVisible()
})
