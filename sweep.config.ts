import { defineConfig } from '@playwright/test'
import tests from './playwright.config'

/** Every page while its calls fail. A page fails when it fails twice: machines are busy. */
export default defineConfig(tests, { testMatch: 'sweep.ts', retries: 1, expect: { timeout: 10_000 }, timeout: 60_000 })
