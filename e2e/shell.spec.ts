import type { WebSocketRoute } from '@playwright/test'
import { expect, signIn, readonlyTest as test } from './app'

test('the menu opens over the page, and closes by Escape or a tap beside it', async ({ page }) => {
  await signIn(page, '9000000001')
  const menu = page.locator('#sidebar-navigation')
  await expect(menu).toBeHidden()
  await page.click('#open-sidebar')
  await expect(menu).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(menu).toBeHidden()
  await expect(page.locator('#open-sidebar')).toBeFocused()

  await page.click('#open-sidebar')
  await expect(menu).toBeVisible()
  await page.mouse.click(380, 400)
  await expect(menu).toBeHidden()
})

test('a lost connection is told in one strip, which goes by itself', async ({ page }) => {
  let reachable = true
  const lines = new Set<WebSocketRoute>()
  await page.routeWebSocket(/\/websocket$/, (line) => {
    if (!reachable) return line.close()
    lines.add(line)
    line.connectToServer()
  })
  await signIn(page, '9000000001')
  await expect(page.locator('#open-sidebar')).toBeVisible()
  const strip = page.locator('.strip')
  await expect(strip).toBeHidden()

  reachable = false
  for (const line of lines) await line.close()
  await expect(strip).toBeVisible({ timeout: 10_000 })
  await expect(page.locator('#open-sidebar')).toBeVisible()

  reachable = true
  await expect(strip).toBeHidden({ timeout: 25_000 })
})

test('a page whose code is gone after a release opens with a new start at the same address', async ({
  page,
  faults,
}) => {
  await signIn(page, '9000000001')
  let isOld = true
  await page.route(/\/assets\/ProfilePage-.*\.js/, (route) =>
    isOld ? route.fulfill({ status: 404, body: '' }) : route.continue(),
  )
  await page.evaluate(() => document.body.classList.add('old-release'))
  await page.click('#profile-icon')
  const again = page.getByRole('button', { name: 'Try again' })
  await expect(again).toBeVisible()
  page.on('request', (request) => request.isNavigationRequest() && (isOld = false))
  await again.click()
  await expect(page.locator('#language-select')).toBeVisible()
  await expect(page).toHaveURL('/profile')
  await expect(page.locator('body')).not.toHaveClass(/old-release/)
  faults.length = 0
})
