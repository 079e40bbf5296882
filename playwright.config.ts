import { existsSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'

const chromium = [process.env.CHROMIUM, '/usr/bin/chromium', '/usr/bin/chromium-browser'].find(
  (p) => p && existsSync(p),
)

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/start.ts',
  // A busy machine is slow, not broken.
  timeout: process.env.CI ? 90_000 : 30_000,
  expect: { timeout: 15_000 },
  fullyParallel: true,
  // A browser and its farm keep a core and a half busy.
  workers: Math.max(1, Math.floor(availableParallelism() / 1.5)),
  retries: process.env.CI ? 1 : 0,
  reporter: process.env.CI ? [['list']] : [['line']],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: chromium,
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--no-first-run',
        // A microphone that beeps, for those who are allowed to use one.
        '--use-fake-device-for-media-stream',
      ],
    },
  },
})
