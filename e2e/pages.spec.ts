import { readFileSync, readdirSync } from 'node:fs'
import path from 'node:path'
import AxeBuilder from '@axe-core/playwright'
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'

const features = path.resolve(import.meta.dirname, '../src/features')

/** The addresses of all areas, read from their route files. */
const routes = readdirSync(features, { withFileTypes: true })
  .filter((area) => area.isDirectory())
  .flatMap((area) => {
    try {
      return [...readFileSync(path.join(features, area.name, 'routes.ts'), 'utf8').matchAll(/path: '([^']+)'/g)]
    } catch {
      return []
    }
  })
  .map((match) => match[1]!)

const GROWER = '9000000001'
const PARAMETERS: Record<string, string> = {
  plotId: 'plot-thompson',
  id: 'plot-thompson',
  farmId: 'farm-sahyadri',
  paramLv1: 'current',
  paramLv2: 'my-sensors',
}

/** Where a page needs another visitor than the grower with everything, or another address. */
const visits: Record<string, { as?: string | null; at?: string }> = {
  '/': { as: null },
  '/forgot-password': { as: null },
  '/get-started': { as: '9000000021' },
  '/crop-v2-add-crop/:plotId': { as: '9000000002', at: '/crop-v2-add-crop/plot-v2-empty' },
  '/device-add/:plotId': { at: '/device-add/plot-seven' },
  '/select-plot': { at: '/select-plot?deviceId=100000000000001' },
}

const address = (route: string) =>
  route.replace(/\/:(\w+)(\?)?/g, (_, name: string) => (PARAMETERS[name] ? `/${PARAMETERS[name]}` : ''))

/** Text keys that show because nobody wrote their text. */
const bareKeys = (page: Page) =>
  page.evaluate(() => {
    const found: string[] = []
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (walker.nextNode()) {
      const text = walker.currentNode.textContent!.trim()
      if (/^[a-zA-Z0-9-]+(_[a-zA-Z0-9]+){2,}$/.test(text)) found.push(text)
    }
    return found
  })

const brokenPictures = (page: Page) =>
  page.evaluate(() =>
    [...document.images].filter((image) => image.complete && !image.naturalWidth).map((image) => image.src),
  )

for (const route of routes) {
  test(`${route} opens without a fault`, async ({ page }) => {
    const { as = GROWER, at = address(route) } = visits[route] ?? {}
    if (as) await signIn(page, as)
    await page.goto(at)
    await expect(
      page.locator('.page-area').locator('h1, h2, form, [role=tab], img').filter({ visible: true }).first(),
    ).toBeVisible()
    await page.waitForLoadState('networkidle')
    await page.waitForTimeout(800)
    const path = (url: string) => new URL(url, page.url()).pathname.replace(/\/$/, '')
    expect(path(page.url())).toBe(path(at))
    expect(await bareKeys(page), 'texts that are missing').toEqual([])
    expect(await brokenPictures(page), 'pictures that are missing').toEqual([])
    const { violations } = await new AxeBuilder({ page }).withTags(['wcag2a', 'wcag2aa', 'wcag21aa']).analyze()
    const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')
    expect(
      serious.map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.target.join(' ')).slice(0, 4)}`),
      'what a screen reader or weak eyes would stumble over',
    ).toEqual([])
  })
}
