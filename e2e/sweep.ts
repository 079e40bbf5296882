import { expect, test, type Page } from '@playwright/test'
import type { App } from 'vue'
import { routes } from './routes'
import { visit } from './visitor'

/** Longer than any page waits before it says that an answer is late. */
const PATIENCE = 16_000
/** What a script says when it did not expect what it got. */
const SCRIPT_WORDS =
  /\b(undefined|null|NaN)\b|\[object |is not (a function|iterable|defined)|Cannot (read|set) |Unexpected token/

/** What pages are about, though they ask something else before. */
const ASKED_SECOND = ['getPlantationDetailsForTrends', 'getCropV2Variety']

/** All that somebody can read or hear on the page. */
const words = (page: Page) =>
  page.evaluate(() => {
    const fields = [...document.querySelectorAll<HTMLInputElement>('input, textarea')].map(({ value }) => value)
    const labels = [...document.querySelectorAll('[aria-label]')].map((element) => element.getAttribute('aria-label'))
    return [document.body.innerText, ...fields, ...labels].join('\n')
  })

/** How much on the screen is still on its way. Further down a list may wait until somebody gets there. */
const loading = (page: Page) =>
  page.evaluate(() => {
    const isOnScreen = (element: Element) => {
      const { top, bottom, height } = element.getBoundingClientRect()
      return height > 0 && bottom > 0 && top < innerHeight && element.checkVisibility({ visibilityProperty: true })
    }
    return [...document.querySelectorAll('.shine, [aria-busy=true]')].filter(isOnScreen).length
  })

/** Goes to a page as a tap does. */
const go = (page: Page, address: string) =>
  page.evaluate((to) => {
    const { __vue_app__: app } = document.querySelector('#app') as Element & { __vue_app__?: App }
    void app!.config.globalProperties.$router.push(to)
  }, address)

for (const { area, path, at, as } of routes.filter(({ forSignedOut }) => !forSignedOut)) {
  test(`${path} with nulls in its answers`, { tag: `@${area}` }, async ({ browser }) => {
    const { page, line, faults } = await visit(browser, as)
    line.trouble = undefined
    for (const holes of [1, 2, 3])
      await test.step(`${holes} deep`, async () => {
        line.holes = undefined
        await page.goto(at.startsWith('/profile') ? '/dashboard' : '/profile')
        await line.quiet()
        line.holes = holes
        await go(page, at)
        await line.quiet()
        await expect.soft.poll(() => loading(page), 'an end of loading').toBe(0)
        expect.soft(await words(page), 'words of a script').not.toMatch(SCRIPT_WORDS)
        expect.soft(faults.splice(0), 'errors in the browser').toEqual([])
      })
    line.holes = undefined
  })

  test(`${path} while one answer that adds to the others is missing`, { tag: `@${area}` }, async ({ browser }) => {
    test.slow()
    const { page, line } = await visit(browser, as)
    const open = async (trouble?: 'unanswered', only?: string) => {
      line.trouble = undefined
      await page.goto(at.startsWith('/profile') ? '/dashboard' : '/profile')
      await line.quiet()
      Object.assign(line, { trouble, only })
      line.begin()
      await go(page, at)
      await line.quiet()
      return new Set((await words(page)).split('\n'))
    }
    await open()
    // Some pages go back by themselves where there is nothing to show.
    if (!page.url().endsWith(at)) return
    const additions = [...line.additions].filter((name) => !ASKED_SECOND.includes(name))
    const frame = additions.length ? await open('unanswered') : new Set()
    for (const name of additions) {
      await open('unanswered', name)
      const rest = async () => (await words(page)).split('\n').filter((text) => !frame.has(text))
      await expect.soft.poll(rest, `what has arrived, without ${name}`).not.toEqual([])
    }
    Object.assign(line, { trouble: undefined, only: undefined })
  })

  for (const trouble of ['refused', 'empty', 'unanswered'] as const) {
    test(`${path} while its calls are ${trouble}`, { tag: `@${area}` }, async ({ browser }) => {
      const { page, line, faults } = await visit(browser, as)
      const shown = (selector: string) => page.locator(selector).filter({ visible: true })
      const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true })
      const content = shown('.page-area :is(h1, h2, form, img, iframe)').first()

      line.trouble = undefined
      await page.clock.install()
      const start = at.startsWith('/profile') ? '/dashboard' : '/profile'
      await page.goto(start)
      await expect(content).toBeVisible()
      await line.quiet()
      // Who has not finished the onboarding gets nowhere else; what fails there shows in a later step.
      const isHeld = page.url().endsWith(at)

      line.trouble = trouble
      line.troubled.clear()
      await (isHeld ? page.reload() : go(page, at))
      await line.quiet()
      if (trouble === 'unanswered') {
        await page.clock.fastForward(PATIENCE)
        if (await loading(page)) await expect(again.first(), 'a way on while it loads for ever').toBeVisible()
      } else await expect.poll(() => loading(page), 'an end of loading').toBe(0)
      if (trouble === 'refused' && line.troubled.size && !isHeld)
        await expect(again.first(), `a way to ask again for ${[...line.troubled].join(', ')}`).toBeVisible()
      expect(await words(page), 'words of a script').not.toMatch(SCRIPT_WORDS)

      line.trouble = undefined
      for (let tries = 0; tries < 10 && (await again.count()); tries++) {
        // It may have gone by itself: what others change at the same farm is news here, too.
        await again
          .first()
          .click({ timeout: 2000 })
          .catch(() => {})
        await line.quiet()
      }
      await expect(again, 'nothing is missing once the calls are answered').toHaveCount(0)
      await expect.poll(() => loading(page), 'an end of loading').toBe(0)

      expect(faults, 'errors in the browser').toEqual([])
      // Some pages go back by themselves where there is nothing to show.
      if (isHeld || page.url().endsWith(start)) return
      const here = page.url()
      const back = shown('button[aria-label=Back]:not([inert] *)').first()
      if (await back.isVisible()) await back.click()
      // The first press closes what lies open over the page.
      else
        for (let press = 0; press < 2 && page.url() === here; press++) {
          await page.goBack()
          await page.waitForTimeout(300)
        }
      // Some pages ask first whether to leave what one began.
      const leave = page.getByRole('alertdialog').getByRole('button', { name: 'go back' })
      if (await leave.isVisible()) await leave.click()
      await expect(page, 'the way back').not.toHaveURL(at)
      await expect(content).toBeVisible()
      expect(faults, 'errors in the browser').toEqual([])
    })
  }
}
