import { expect, signIn, test } from './app'

const newNumber = () => `98${String(Date.now()).slice(-8)}`

test('a known number signs in with its password, and a reload keeps it signed in', async ({ page }) => {
  await page.goto('/dashboard')
  await expect(page).toHaveURL('/?skip=1')
  await expect(page.locator('#submit-mobile')).toBeDisabled()

  await page.fill('#mobile-number', '9000000001')
  await page.press('#mobile-number', 'Enter')
  await page.fill('#onboarding-password', 'not this one')
  await page.click('#login-btn')
  await expect(page.locator('#auth-password-form .field-error')).toBeVisible()

  await page.fill('#onboarding-password', 'farm1234')
  await page.click('#login-btn')
  await expect(page).toHaveURL('/dashboard')
  await page.reload()
  await expect(page).toHaveURL('/dashboard')
  await expect(page.locator('#open-sidebar')).toBeVisible()
})

test('a new number proves itself with a code and gets an account', async ({ page }) => {
  const mobile = newNumber()
  await page.goto('/')
  await page.fill('#mobile-number', mobile)
  await page.click('#submit-mobile')
  await expect(page.locator('#otp')).toBeFocused()
  await page.fill('#otp', '000000')
  await page.click('#submit-otp')
  await expect(page.locator('#otp-form .field-error')).toBeVisible()
  await page.fill('#otp', '123456')
  await page.press('#otp', 'Enter')

  await page.fill('#password', 'Green1.')
  await expect(page.locator('#create-password-form li.met')).toHaveCount(5)
  await expect(page.locator('#submit-new-password')).toBeDisabled()
  await page.fill('#confirm-password', 'Green1.')
  await page.click('#submit-new-password')
  await expect(page).toHaveURL('/get-started')
})

test('a forgotten password is replaced, and ends the other sign-ins', async ({ page, browser }) => {
  const mobile = '9000000014'
  const other = await (await browser.newContext()).newPage()
  await signIn(other, mobile)

  await page.goto('/forgot-password')
  await page.fill('#mobile-number', '9111111111')
  await page.click('#submit-mobile')
  await expect(page.locator('#auth-mobile-form .field-error')).toBeVisible()
  await page.fill('#mobile-number', mobile)
  await page.click('#submit-mobile')
  await page.fill('#otp', '123456')
  await page.click('#submit-otp')
  await page.fill('#password', ' farm5678 ')
  await page.fill('#confirm-password', ' farm5678 ')
  await page.click('#submit-new-password')
  await expect(page.locator('#snackbar-container')).toContainText('new password')
  await expect(page).toHaveURL('/')
  await expect(other).toHaveURL('/?skip=1')

  await signIn(page, mobile, 'farm5678')
  await expect(page).toHaveURL('/dashboard')
})
