/*
 * Visits the addresses from the route list, one test per entry, and puts them through the same
 * checks: visible content, an address that held, one main landmark, a heading, a title, no bare
 * text keys, no broken pictures, no sideways overflow and no serious accessibility findings. The
 * helpers run inside the browser and hand back plain values that the test compares. Faults
 * gathered since the visit began are judged last, so that those raised during the earlier checks
 * count as well.
 */
import AxeBuilder from '@axe-core/playwright'
import { expect, test, type Page } from '@playwright/test'
import { CONTENT, routes } from './routes'
import { visit } from './visitor'

/** Text keys that show because nobody wrote their text. Identifiers that are meant to be read stand as code. */
const bareKeys = (page: Page) =>
  page.evaluate(() => {
    const found: string[] = []
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (walker.nextNode()) {
      const text = walker.currentNode.textContent!.trim()
      if (walker.currentNode.parentElement!.closest('code')) continue
      // It takes three or more parts joined by underscores: crop_season_name is caught, my_plot is
      // not. The anchors spare a sentence that merely contains such a key.
      if (/^[a-zA-Z0-9-]+(_[a-zA-Z0-9]+){2,}$/.test(text)) found.push(text)
    }
    return found
  })

const brokenPictures = (page: Page) =>
  page.evaluate(() =>
    [...document.images].filter((image) => image.complete && !image.naturalWidth).map((image) => image.src),
  )

/** By how much the page is wider than the screen for who needs letters of twice the size. */
const surplusWithLargeLetters = (page: Page) =>
  page.evaluate(() => {
    const { style } = document.documentElement
    style.fontSize = '200%'
    const root = document.querySelector('.page-area > *')
    // Reading these widths forces a new layout, so the doubled size already counts. A page without
    // that root yields 0 and passes.
    const surplus = root ? root.scrollWidth - root.clientWidth : 0
    style.fontSize = ''
    return surplus
  })

for (const { path: route, at, as } of routes) {
  test(`${route} opens without a fault`, async ({ browser }) => {
    const { page, line, faults } = await visit(browser, as)
    await page.goto(at)
    await expect(page.locator(CONTENT).filter({ visible: true }).first()).toBeVisible()
    await line.quiet()
    // Query, hash and a closing slash are dropped, so /farm/?a=1 equals /farm, while a redirect to
    // another page fails.
    const path = (url: string) => new URL(url, page.url()).pathname.replace(/\/$/, '')
    expect(path(page.url())).toBe(path(at))
    await expect(page.locator('main')).toHaveCount(1)
    const headings = page.locator('h1').filter({ hasText: /\S/, visible: true })
    await expect(headings.first(), 'a heading, in the bar or on the page').toBeVisible()
    if (!['/', '/dashboard'].includes(at)) await expect(page, 'a title of its own').not.toHaveTitle(/^Plots( ·|$)/)
    expect(await bareKeys(page), 'texts that are missing').toEqual([])
    expect(await brokenPictures(page), 'pictures that are missing').toEqual([])
    // One pixel is let through because both widths are rounded to whole numbers.
    expect(await surplusWithLargeLetters(page), 'what slides sideways with large letters').toBeLessThanOrEqual(1)
    const { violations } = await new AxeBuilder({ page })
      .options({ runOnly: ['wcag2a', 'wcag2aa', 'wcag21aa'], resultTypes: ['violations'] })
      .setLegacyMode()
      .analyze()
    const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')
    expect(
      serious.map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.target.join(' ')).slice(0, 4)}`),
      'what a screen reader or weak eyes would stumble over',
    ).toEqual([])
    expect(faults, 'errors in the browser').toEqual([])
  })
}
