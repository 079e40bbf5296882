import { spawn } from 'node:child_process'
import { expect, test as base, type Page } from '@playwright/test'

/** A farm of its own for each test, fresh from the start; E2E_PORT names a server that runs already. */
async function openFarm() {
  const server = spawn(process.execPath, ['--import', 'tsx', 'demo/serve.ts'], {
    env: { ...process.env, PORT: '0', DEMO_CODE: '123456', TZ: 'Asia/Kolkata' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const address = await new Promise<string>((resolve, reject) => {
    server.stdout.on('data', (text) => {
      const found = /http:\/\/localhost:\d+/.exec(String(text))
      if (found) resolve(found[0])
    })
    server.on('exit', () => reject(new Error('The demo did not start.')))
  })
  return { address, close: () => server.kill() }
}

/** Every test fails on what the browser reports as an error. */
export const test = base.extend<{ faults: string[] }>({
  baseURL: async ({}, use) => {
    if (process.env.E2E_PORT) return use(`http://localhost:${process.env.E2E_PORT}`)
    const farm = await openFarm()
    await use(farm.address)
    farm.close()
  },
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
