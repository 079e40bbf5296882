import { expect, test as base, type Page } from '@playwright/test'
import { loginToken, openFarm, PASSWORD } from './farm'

/** The farm of the present test. */
let farm: string

/** A test with a farm of its own, fresh from the start. It fails on what the browser reports as an error. */
export const test = base.extend<{ ownFarm: boolean; faults: string[] }>({
  ownFarm: [true, { option: true }],
  baseURL: async ({ ownFarm }, use) => {
    const own = ownFarm && !process.env.E2E_PORT ? await openFarm() : undefined
    farm = own?.address ?? process.env.SHARED_FARM!
    await use(farm)
    own?.close()
  },
  faults: [
    async ({ page }, use) => {
      const faults = collectFaults(page)
      await closeCelebrations(page)
      await use(faults)
      expect(faults, 'errors in the browser').toEqual([])
    },
    { auto: true },
  ],
})

/** For tests that change nothing: they share one farm, which is open already. */
export const readonlyTest = test.extend({ ownFarm: false })

export { expect, PASSWORD }

export function collectFaults(page: Page) {
  const faults: string[] = []
  page.on('console', (message) => message.type() === 'error' && faults.push(message.text()))
  page.on('pageerror', (error) => faults.push(String(error.stack ?? error)))
  return faults
}

/** A crop that has reached a new stage is celebrated once, whoever signs in first. */
export async function closeCelebrations(page: Page) {
  const celebration = page.getByRole('dialog', { name: 'Namaste' })
  await page.addLocatorHandler(celebration, () => celebration.getByRole('button', { name: 'Close' }).click())
}

/** Opens an address as a sample user, who is signed in already. */
export async function signIn(page: Page, mobile: string, address = '/dashboard', at = farm) {
  const localStorage = [{ name: 'loginToken', value: await loginToken(at, mobile) }]
  // An open page would follow the other user at once, and get in the way of the address.
  await page.goto('about:blank')
  await page.context().setStorageState({ cookies: [], origins: [{ origin: at, localStorage }] })
  await page.goto(address)
}

/** Signs in as users do, through the sign-in page. */
export async function signInByHand(page: Page, mobile: string, password = PASSWORD) {
  await page.goto('/?skip=1')
  await page.fill('#mobile-number', mobile)
  await page.click('#submit-mobile')
  await page.fill('#onboarding-password', password)
  await page.press('#onboarding-password', 'Enter')
  await expect(page).not.toHaveURL(/\/(\?.*)?$/)
}
