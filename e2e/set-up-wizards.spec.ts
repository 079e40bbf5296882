/*
 * Walks through the wizards that set up farms, plots, devices and crops, including the ways back
 * and the refusals on the way. Helpers fill one step each and send it, so a test reads as the
 * order of steps and shows where it departs from it. Names and serials come from the clock,
 * because the tests leave farms and plots behind that later runs must not confuse with their own.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, readonlyTest, test } from './app'
import { followLine } from './line'

// The location step takes the position from the browser, so both the permission and a place are
// given beforehand and no prompt comes up.
test.use({ permissions: ['geolocation'], geolocation: { latitude: 20.17, longitude: 73.98 } })

const GROWER = '9000000014'
/**
 * Keeps the last nine digits of the time in milliseconds: 1700000123456 gives "000123456". With
 * "200000" in front this makes a serial of 15 digits. Two calls within the same millisecond would
 * give the same value.
 */
const unique = () => String(Date.now()).slice(-9)
const back = (page: Page) => page.click('#top-nav-back')
const toast = (page: Page) => page.locator('#snackbar-container')

async function confirmReady(page: Page) {
  for (const part of ['installed', 'switched', 'nearby']) await page.check(`[name="device-${part}"][value="1"]`)
  await page.click('#onboarding-v4-submit-device-status-confirmation')
}

/**
 * Accepts the position that is offered, without moving it.
 */
async function chooseLocation(page: Page) {
  await page.click('#onboarding-v4-select-location')
  await page.click('#onboarding-v4-submit-selected-location')
}

async function tellDepths(page: Page) {
  await page.fill('#primary-sm-depth', '6')
  await page.fill('#secondary-sm-depth', '12')
  await page.click('#save-sm-depth-details')
}

async function describePlot(page: Page, name: string) {
  await page.fill('#plot-name', name)
  await page.fill('#plot-size', '2.5')
  await page.click('#save-plot-details')
}

async function attachDevice(page: Page, serial: string) {
  await page.fill('#device-id', serial)
  await page.click('#onboarding-v4-submit-device-id')
}

test('a plot with its device and crop is made once, however often one goes back', async ({ page }) => {
  const name = `Terrace ${unique()}`
  await signIn(page, GROWER, '/farm-management/create')
  await page.click('#save-farm-selection')
  await describePlot(page, `First ${name}`)
  await expect(page.locator('#onboarding-v4-submit-device-status-confirmation')).toBeVisible()
  await back(page)
  // The plot was already sent once under another name. Sending the step again must rename that
  // plot and not make a second one.
  await describePlot(page, name)
  await confirmReady(page)
  await chooseLocation(page)

  await attachDevice(page, '100000000000005')
  await expect(toast(page)).toContainText('belongs to somebody else')
  // After a refusal the focus has to be back on the button, so that whoever works by keyboard
  // isn't thrown to the top of the page.
  await expect(page.locator('#onboarding-v4-submit-device-id'), 'the next key goes on from here').toBeFocused()
  await attachDevice(page, `200000${unique()}`)
  const goOn = page.locator('#onboarding-v4-select-device-code-successfull')
  await goOn.click()
  // Goes back over a device that is already attached. Going on a second time must not fail on its
  // being taken.
  await back(page)
  await goOn.click()
  await tellDepths(page)

  // Nothing is picked in these steps; each is sent with what it already holds.
  await page.click('#onboarding-v4-submit-soil-selection')
  await page.click('#onboarding-v4-submit-crop-selection')
  await page.click('#onboarding-v4-submit-variety-selection')
  await page.click('#onboarding-v4-submit-crop-growing-details-selection')
  await page.click('#done-plot-creation')

  await expect(page).toHaveURL('/dashboard')
  // Text is matched in part, so a leftover "First Terrace …" would raise this count to 2 as well.
  // The next line tells the two cases apart.
  await expect(page.getByText(name)).toHaveCount(1)
  await expect(page.getByText(`First ${name}`)).toHaveCount(0)
})

test('a plot of the second crop framework gets its crop later; without a device its steps are left out', async ({
  page,
}) => {
  await signIn(page, '9000000002', '/farm-management/create?farmId=farm-jadhav&farmName=Jadhav')
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '18')
  await page.check('[name="device-attach"][value="0"]')
  await describePlot(page, `Slope ${unique()}`)
  // Without a device its steps are left out, so the progress leaps from 18 to 64 after a single
  // step.
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '64')
  await back(page)
  // Sent again without filling anything in: the name and size must still be there after going
  // back.
  await page.click('#save-plot-details')
  await page.click('#onboarding-v4-submit-soil-selection')
  await expect(page.locator('#onboarding-v4-finish-crop-addition')).toBeVisible()
  await page.click('#done-plot-creation')
  await expect(page).toHaveURL('/dashboard')
})

test('a step waits for its answer as it was sent, and goes on being filled in after a refusal', async ({ page }) => {
  // Stays undefined until the plot is sent, and then holds the function that answers it. The test
  // thereby decides how long the step waits.
  let refuse: (() => void) | undefined
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) => {
      const { method, id } = JSON.parse(String(message))
      // With a handler set, messages from the page are no longer passed on by themselves, so all
      // others must be forwarded here. Answers from the server still get through on their own.
      if (method !== 'createNewPlot') return server.send(message)
      // The id has to be that of the call, or the page couldn't tell which call was refused.
      refuse = () => line.send(JSON.stringify({ msg: 'result', id, error: { error: 503, reason: 'Busy' } }))
    })
  })
  await signIn(page, '9000000002', '/farm-management/create?farmId=farm-jadhav&farmName=Jadhav')
  await page.fill('#plot-name', 'Slope')
  await page.fill('#plot-size', '2')
  await page.press('#save-plot-details', 'Enter')
  await expect.poll(() => !!refuse, 'the plot is on its way').toBe(true)
  // Clicks by coordinates, since a locator's click would wait for the element to become usable and
  // the step is locked just now. Five pixels inward from the corner lands on the label.
  const { x, y } = (await page.getByText('Under cover').boundingBox())!
  await page.mouse.click(x + 5, y + 5)
  await expect(page.locator('[value="OPEN_CULTIVATION"]')).toBeChecked()

  refuse!()
  await expect(toast(page)).toContainText('Busy')
  await expect(page.locator('#save-plot-details')).toBeFocused()
  // The same tap that had no effect during the wait must work now.
  await page.getByText('Under cover').click()
  await expect(page.locator('[value="PROTECTED_CULTIVATION"]')).toBeChecked()
})

test('a known device finds a plot, which can take no second one', async ({ page }) => {
  const serial = `200000${unique()}`
  const name = `Rows ${unique()}`
  await signIn(page, GROWER, `/select-plot?deviceId=${serial}`)
  await page.click('#save-farm-selection')
  await page.click('#add-plot-link')
  await describePlot(page, name)
  await expect(page.locator('#onboarding-v4-submit-device-status-confirmation')).toBeVisible()
  await back(page)
  // The plot was made before going back, so it must be in the list and already chosen.
  await expect(page.getByRole('radio', { name })).toBeChecked()
  await page.click('#save-plot-selection')
  await confirmReady(page)
  await chooseLocation(page)
  // The serial came with the address, so the wizard shows it instead of asking for it.
  await expect(page.getByText(serial)).toBeVisible()
  const addCrop = page.locator('#add-crop-to-plot')
  await expect(addCrop, 'it would lead away from a device without a plot').toHaveCount(0)
  await page.click('#onboarding-v4-select-device-code-successfull')
  await tellDepths(page)
  await page.click('#onboarding-v4-submit-soil-selection')
  await expect(toast(page)).toContainText('attached')
  await addCrop.click()
  await expect(page).toHaveURL(/crop-add/)

  await page.goto(`/select-plot?deviceId=200000${unique()}`)
  await page.click('#save-farm-selection')
  // Waits for the list before counting. Otherwise the zero below would also be met by a page that
  // hasn't loaded.
  await expect(page.locator('#add-plot-link')).toBeVisible()
  // The plot has its device by now, so it must not be offered to another new one.
  await expect(page.getByRole('radio', { name })).toHaveCount(0)
  await page.goto('/device-add/plot-greenleaf')
  await expect(page).toHaveURL('/dashboard')
})

test('a new farm is marked where it was missed, and one step back leads out', async ({ page }) => {
  const name = `Farm ${unique()}`
  await signIn(page, GROWER, `/select-plot?deviceId=200000${unique()}`)
  await page.click('#add-farm-link')
  // The keys complete the ids of the fields: `size` fills #farm-size.
  for (const [field, entry] of Object.entries({ name, size: '3', address: 'Niphad' }))
    await page.fill(`#farm-${field}`, entry)
  await page.press('#farm-address', 'Enter')
  await expect(page.getByRole('radio', { name })).toBeChecked()
  // One step must lead out of the wizard, so the finished farm form may not remain in the history.
  await back(page)
  await expect(page).not.toHaveURL(/select-plot/)
})

readonlyTest('a planted plot refuses a second crop, and a single variety is not asked for', async ({ page }) => {
  const line = await followLine(page)
  await signIn(page, GROWER, '/crop-add/plot-greenleaf')
  await page.click('[data-crop="KIRVO_CROP_APPLE"]')
  await line.quiet()
  await page.click('#onboarding-v4-submit-crop-selection')
  // Comes right after the crop step: the variety is passed over, as there is just one to choose.
  await page.click('#onboarding-v4-submit-crop-growing-details-selection')
  await expect(toast(page)).toContainText('already has a crop')
  await back(page)
  // The refusal must not cost the choice that was made before it.
  await expect(page.locator('[data-crop="KIRVO_CROP_APPLE"]')).toHaveClass(/active/)
})
