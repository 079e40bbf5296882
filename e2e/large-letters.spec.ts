/*
 * Looks for numbers that become unreadable when the root font size is doubled on a narrow screen.
 * The search runs inside the page, walks through the visible text of the main element and measures
 * each number as a range of characters. It returns a description of each spoilt number, so an
 * empty list means success. The test switches the account to Tamil first and then visits several
 * pages that are full of figures.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'

/** Numbers that read as others with letters of twice the size: on two lines, partly out of sight, or covered. */
const spoiltNumbers = (page: Page) =>
  page.evaluate(() => {
    document.documentElement.style.fontSize = '200%'
    const hides = (element: Element) => /hidden|clip/.test(getComputedStyle(element).overflowX)
    const found: string[] = []
    const walker = document.createTreeWalker(document.querySelector('main')!, NodeFilter.SHOW_TEXT)
    while (walker.nextNode()) {
      const text = walker.currentNode as Text
      if (!text.parentElement!.checkVisibility() || text.parentElement!.closest('.visually-hidden')) continue
      // Takes a number with its separators and, where present, its unit: "1,250.5%" is one match,
      // while "12." gives 12, as a match without a unit ends on a digit. A break between number
      // and unit counts as broken too.
      for (const { 0: number, index } of text.data.matchAll(/[\d.,]*\d( cb|%|°C)?/g)) {
        const range = document.createRange()
        range.setStart(text, index)
        range.setEnd(text, index + number.length)
        const { left, right, top, bottom } = range.getBoundingClientRect()
        // What a table still hides to the right comes whole when it is moved.
        const table = text.parentElement!.closest('[role=region]')
        if (table && right > table.getBoundingClientRect().right) continue
        // Asks what lies on top just inside the left edge of the number, such as a label that
        // stays in place while the table moves. Outside the window the answer is null, and the
        // number is then not taken as covered.
        const onTop = table && document.elementFromPoint(left + 1, (top + bottom) / 2)
        let isCut = right > innerWidth + 1 || (!!onTop && !onTop.contains(text.parentElement))
        for (let around = text.parentElement; around; around = around.parentElement) {
          const box = around.getBoundingClientRect()
          // An ancestor cuts the number if it hides what overflows and the number sticks out by
          // more than one pixel, which leaves room for fractions.
          isCut ||= hides(around) && (left < box.left - 1 || right > box.right + 1)
        }
        // A range that runs over two lines has a rectangle for each of them.
        if (isCut || range.getClientRects().length > 1) found.push(`${number} in "${text.data.trim()}"`)
      }
    }
    return found
  })

test('with letters of twice the size no number is cut or broken', async ({ page }) => {
  test.slow()
  // The great height brings more of the page into the window, where elementFromPoint can give an
  // answer.
  await page.setViewportSize({ width: 360, height: 4000 })
  await signIn(page, '9000000001', '/profile?editProfile=1')
  await page.selectOption('#language-select', 'ta')
  await page.locator('.profile-details .button').first().click()
  await expect(page.locator('.bottom-navigation')).toContainText('நிலங்கள்')
  for (const [address, numbers] of [
    ['/dashboard', '.alone .label + .pill .figure-text'],
    ['/plot-dashboard-v3/plot-thompson/current/my-sensors', '.reading-row .figure-text'],
    ['/plot-dashboard-v3/plot-thompson/forecast', '.forecast-table td'],
    ['/farm/farm-sahyadri/plot/plot-thompson', '.plot-facts dd'],
    ['/billing-details', '.transaction-history dd'],
    ['/harvested-crop-data/plot/plot-thompson/season/season-past-crop-of-plot-thompson', '.total .figure-text'],
  ] as const) {
    await page.goto(address)
    await expect(page.locator(numbers).first()).toBeVisible()
    // A soft check notes the failure under its address and lets the remaining pages be examined.
    expect.soft(await spoiltNumbers(page), address).toEqual([])
  }
})
