import { expect, test as base, type Page } from '@playwright/test'

/** Every test fails on what the browser reports as an error. */
export const test = base.extend<{ faults: string[] }>({
  faults: [
    async ({ page }, use) => {
      const faults: string[] = []
      page.on('console', (message) => message.type() === 'error' && faults.push(message.text()))
      page.on('pageerror', (error) => faults.push(String(error.stack ?? error)))
      // A crop that has reached a new stage is celebrated once, whoever signs in first.
      const celebration = page.getByRole('dialog', { name: 'Namaste' })
      await page.addLocatorHandler(celebration, () => celebration.getByRole('button', { name: 'Close' }).click())
      await use(faults)
      expect(faults, 'errors in the browser').toEqual([])
    },
    { auto: true },
  ],
})

export { expect }

export const PASSWORD = 'farm1234'

export async function signIn(page: Page, mobile: string, password = PASSWORD) {
  await page.goto('/?skip=1')
  await page.fill('#mobile-number', mobile)
  await page.click('#submit-mobile')
  await page.fill('#onboarding-password', password)
  await page.press('#onboarding-password', 'Enter')
  await expect(page).not.toHaveURL(/\/(\?.*)?$/)
}
