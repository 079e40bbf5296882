/*
 * Exercises the profile page from signing in to deleting the account: language, password, e-mail
 * address, unsaved changes, settings and units. Several tests try the refused case first and then
 * the accepted one in the same form, which shows that a refusal leaves the form usable. Signing
 * out, changing the password and deleting the account end at the same signed-out address. One test
 * stands between the page and its WebSocket to refuse a single kind of call.
 */
import type { Page } from '@playwright/test'
import { expect, PASSWORD, readonlyTest, signIn, signInByHand, test } from './app'

/**
 * Waiting for the address matters to callers, which go on to inspect or clear what is left in the
 * browser.
 */
const logOut = async (page: Page) => {
  await page.click('#log-out')
  await expect(page).toHaveURL(/\/\?skip=1$/)
}

test('a new language shows once it is saved, and again after the next sign-in', async ({ page }) => {
  await signInByHand(page, '9000000009')
  await page.goto('/profile?editProfile=1')
  // A class added by hand doesn't survive a reload, so finding it later proves that the new
  // language appeared without one.
  await page.evaluate(() => document.body.classList.add('not-reloaded'))
  await page.selectOption('#language-select', 'hi')
  await page.locator('.profile-details .button').first().click()
  await expect(page.getByRole('button', { name: 'प्रोफ़ाइल बदलें' })).toBeVisible()
  await expect(page.locator('.bottom-navigation')).toContainText('प्लॉट')
  await expect(page.locator('body')).toHaveClass(/not-reloaded/)

  await logOut(page)
  await expect(page.locator('html')).toHaveAttribute('lang', 'hi')
  // With the browser's own store emptied, the language can't be read back from there after the
  // next sign-in.
  await page.evaluate(() => localStorage.clear())
  await signInByHand(page, '9000000009')
  await expect(page.locator('.bottom-navigation')).toContainText('प्लॉट')
})

test('a new password signs out and counts from then on', async ({ page }) => {
  const mobile = '9000000007'
  // Tries a wrong current password first and expects an alert. Then just that field is filled
  // again, so the form must have kept the new password in the other two. Success signs out, so the
  // caller has to sign in again before the next change.
  const change = async (current: string, next: string) => {
    await page.goto('/profile')
    await page.getByRole('button', { name: 'Change Password' }).click()
    const dialog = page.locator('#reset-password-modal')
    await dialog.locator('[name=current-password]').fill(`not ${current}`)
    await dialog.locator('[name=new-password]').fill(next)
    await dialog.locator('[name=repeat-password]').fill(next)
    await dialog.getByRole('button', { name: 'Submit' }).click()
    await expect(dialog.getByRole('alert')).toBeVisible()
    await dialog.locator('[name=current-password]').fill(current)
    await dialog.getByRole('button', { name: 'Submit' }).click()
    await expect(page).toHaveURL(/\/\?skip=1$/)
  }
  await signInByHand(page, mobile)
  await change(PASSWORD, 'rain2027')
  await signInByHand(page, mobile, 'rain2027')
  // Sets the first password again, so that the account can be used as before by whatever signs in
  // next.
  await change('rain2027', PASSWORD)
})

test('the way from the plot list ends in the field for the e-mail address', async ({ page }) => {
  await signIn(page, '9000000012', '/profile?addemail=true')
  const address = page.locator('#user-email-edit')
  await expect(address).toBeFocused()
  // An address whose domain has no dot is refused by this form; with an ending added, it is taken
  // and the field goes away.
  await address.fill('sanjay@farm')
  await address.press('Enter')
  await page.locator('.profile-details .button').first().click()
  await expect(address).toHaveAttribute('aria-invalid', 'true')
  await address.fill('sanjay@farm.example')
  await page.locator('.profile-details .button').first().click()
  await expect(address).toBeHidden()
  // The pattern ends right after /profile, so the query that opened the field must be gone too.
  await expect(page).toHaveURL(/\/profile$/)
})

readonlyTest('no link beside a half-written profile takes it away unasked, nor does signing out', async ({ page }) => {
  await signIn(page, '9000000001', '/profile?editProfile=1')
  const name = page.locator('#user-name-edit')
  await name.fill('Asha')
  const links = ['View details', 'Rate this app'].map((label) => page.getByRole('link', { name: label }))
  // Staying must keep the page and the typed name, since the next way out is tried from the same
  // half-written form.
  for (const wayOut of [...links, page.locator('#log-out')]) {
    await wayOut.click()
    await page.getByRole('button', { name: 'Stay here' }).click()
    await expect(name).toHaveValue('Asha')
  }
})

test('a refused setting stays as it was, and a unit counts at once', async ({ page }) => {
  let refuses = true
  // Must be in place before signing in, because it catches just the sockets that are opened
  // afterwards. Messages from the server still reach the page by themselves, as only the page's
  // side has a handler.
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) => {
      const { id, method } = JSON.parse(String(message))
      if (!refuses || method !== 'toggleNotificationMode') return void server.send(message)
      // Answers in the server's place under the id of the call. A DDP call is over only when both
      // its result and an updated message naming that id have come, so both are sent.
      line.send(JSON.stringify({ msg: 'result', id, error: { error: 403, reason: 'Not today' } }))
      line.send(JSON.stringify({ msg: 'updated', methods: [id] }))
    })
  })
  await signIn(page, '9000000012', '/profile')
  const sms = page.getByLabel('SMS')
  await sms.click()
  await expect(page.getByText('Not today')).toBeVisible()
  await expect(sms).not.toBeChecked()
  // The handler reads this variable for every message, so from here on the same call goes through
  // to the server.
  refuses = false
  await sms.click()
  await expect(sms).toBeChecked()

  // Nobody has chosen units for this customer yet.
  await expect(page.locator('[name=currencyType]:checked')).toHaveCount(0)
  await page.click('[name=currencyType][value=USD]')
  await page.click('[name=rainfallMeasurementUnit][value=INCHES]')
  for (const value of ['USD', 'INCHES']) await expect(page.locator(`[value=${value}]`)).toBeChecked()
  // Choosing a currency and a rainfall unit must not choose a measurement standard along with
  // them.
  await expect(page.locator('[name=measurementStandard]:checked')).toHaveCount(0)
  await expect(sms).toBeChecked()
})

test('an account goes only after two questions and the right password', async ({ page }) => {
  test.skip(!!process.env.E2E_PORT, 'the account would be missing there')
  await signIn(page, '9000000005', '/profile')
  const dialog = page.getByRole('alertdialog')
  await page.click('#delete-account')
  await dialog.getByRole('button', { name: 'Yes, Delete account' }).click()
  await dialog.locator('[name=deletion-reason]').fill('I have sold the farm')
  // The wrong password must bring an alert and leave the account alone; the dialog stays open for
  // the right one.
  await dialog.locator('[name=deletion-password]').fill(`not ${PASSWORD}`)
  await dialog.locator('[name=deletion-password]').press('Enter')
  await expect(dialog.getByRole('alert')).toBeVisible()
  await dialog.locator('[name=deletion-password]').fill(PASSWORD)
  await dialog.locator('[name=deletion-password]').press('Enter')
  await expect(page).toHaveURL(/\/\?skip=1$/)
  await expect(page.getByText('Your account is deleted.')).toBeVisible()
})
