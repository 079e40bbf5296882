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
/** Pages that open for somebody else than the grower with everything. */
const visitors: Record<string, string | undefined> = {
  '/': undefined,
  '/forgot-password': undefined,
  '/get-started': '9000000021',
  '/crop-v2-add-crop/:plotId': '9000000002',
}
const plots: Record<string, string> = { '9000000002': 'plot-v2-grape' }
const PARAMETERS: Record<string, string> = {
  plotId: 'plot-thompson',
  id: 'plot-thompson',
  farmId: 'farm-sahyadri',
  paramLv1: 'current',
  paramLv2: 'my-sensors',
}

const address = (route: string, plot?: string) =>
  route.replace(/\/:(\w+)(\?)?/g, (_, name: string) => {
    const value = (name === 'plotId' && plot) || PARAMETERS[name]
    return value ? `/${value}` : ''
  })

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
    const visitor = route in visitors ? visitors[route] : GROWER
    if (visitor) await signIn(page, visitor)
    const target = address(route, visitor && plots[visitor])
    await page.goto(target)
    await expect(page.locator('.page-area').locator('h1, h2, form, [role=tab], img').first()).toBeVisible()
    await page.waitForLoadState('networkidle')
    await page.waitForTimeout(800)
    expect(new URL(page.url()).pathname.replace(/\/$/, '')).toBe(target.replace(/\/$/, ''))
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
