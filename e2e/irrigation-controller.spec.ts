/*
 * Sets up irrigation controllers, starts and stops the water, and types into the start form the
 * way quick fingers do on a slow page. The form is tested for its handling of focus: a number that
 * stands in a field gives way to what is typed, but digits just typed must not. To bring about the
 * awkward order of events, focus and input are set from inside the page, followed by short pauses
 * for work that the page has put off.
 */
import { expect, readonlyTest, signIn, test } from './app'

test('what a controller is, and what it waters', async ({ page }) => {
  await signIn(page, '9000000001')
  await page.goto('/irrigation-integration')
  await page.getByRole('radio').first().click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('Account number - 4711')).toBeVisible()
  await expect(page.getByText('Sonaka terrace')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await page.getByRole('radio').nth(1).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.locator('#config-form-valves').fill('4')
  await page.locator('#config-form-apiKey').fill('short')
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByRole('alert')).toContainText('does not know these details')
  // Only the key is typed again. The 4 valves entered before the refusal must still be in the
  // form, as the last line of the test expects them.
  await page.locator('#config-form-apiKey').fill('long enough')
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Done' }).click()
  await expect(page.getByText('Valves - 4')).toBeVisible()
})

test('two quick taps start the water once, and it can be stopped', async ({ page }) => {
  // Gets one entry for each sent frame that contains the method name after a dot. The frame is
  // searched as text and not parsed.
  const starts: string[] = []
  page.on('websocket', (line) =>
    line.on('framesent', ({ payload }) => String(payload).includes('.startPlotIrrigation') && starts.push('start')),
  )
  await signIn(page, '9000000001', '/plot-dashboard/plot-thompson/GSM_GATEWAY')
  await page.getByRole('button', { name: 'Start irrigation' }).click()
  await page.locator('#mobitech-start-time-minutes').fill('5')
  // Both clicks come without a wait in between, so the second may arrive before the page has
  // reacted to the first.
  await page.getByRole('button', { name: 'Irrigate the plot' }).dblclick()
  await expect(page.getByText('The start has been sent to the controller.')).toBeVisible()
  expect(starts).toHaveLength(1)
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('The controller is starting the irrigation.')).toBeVisible()

  // Elsewhere it runs already.
  await page.goto('/crop-planner-vue/season/crop-of-plot-sonaka')
  const stop = page.getByRole('button', { name: 'Stop irrigation' })
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the page content
  // first. Each failed attempt below then goes 300 pixels further up.
  await page.mouse.move(200, 500)
  await expect(async () => {
    // The latest advice to irrigate may be some days old.
    if (!(await stop.isVisible())) await page.mouse.wheel(0, -300)
    await expect(stop).toBeVisible({ timeout: 500 })
  }).toPass()
  await stop.click()
  await page.getByRole('button', { name: 'Yes, stop' }).click()
  await expect(page.getByText('The stop has been sent to the controller.')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('The controller is stopping the irrigation.')).toBeVisible()
})

readonlyTest('what is typed into the start form replaces the number that stands there', async ({ page }) => {
  await signIn(page, '9000000008', '/plot-dashboard/plot-chavan-valve/GSM_GATEWAY')
  await page.getByRole('button', { name: 'Start irrigation' }).click()
  const hours = page.locator('#mobitech-start-time-hours')
  const minutes = page.locator('#mobitech-start-time-minutes')
  const volume = page.locator('#mobitech-start-time-volume')
  await hours.click()
  await page.keyboard.type('2')
  await minutes.tap()
  await page.keyboard.type('30')
  await expect(hours).toHaveValue('2')
  await expect(minutes).toHaveValue('30')

  // A busy page gets to the first field only when the user is in the second.
  await page.evaluate(() => {
    // Both calls run in one task. What the page puts off when the hours get the focus can
    // therefore run only when the minutes already have it.
    document.getElementById('mobitech-start-time-hours')!.focus()
    document.getElementById('mobitech-start-time-minutes')!.focus()
  })
  // The pause after each digit lets such late work run. If it selected the content again after the
  // 4, the 5 would replace it and leave 5 instead of 45.
  for (const digit of '45') {
    await page.keyboard.type(digit)
    await page.evaluate(() => new Promise((done) => setTimeout(done, 20)))
  }
  expect([await hours.inputValue(), await minutes.inputValue()]).toEqual(['2', '45'])

  // Nor does it lose a digit that was typed before the page got to the field, not even the one that stood there.
  await minutes.fill('1')
  await hours.focus()
  await page.evaluate(() => {
    // Typed in the same task as the focus, and equal to the 1 that stands there, so the value
    // alone does not tell that something was typed. With the 5 below, 15 is right; 5 would mean
    // that the new digit was lost, 115 that the old one stayed.
    document.getElementById('mobitech-start-time-minutes')!.focus()
    document.execCommand('insertText', false, '1')
  })
  await page.evaluate(() => new Promise((done) => setTimeout(done, 20)))
  await page.keyboard.type('5')
  await expect(minutes).toHaveValue('15')

  await page.getByRole('radio', { name: 'Quantity of water' }).tap()
  await volume.tap()
  await page.keyboard.type('600')
  await expect(volume).toHaveValue('600')
})
