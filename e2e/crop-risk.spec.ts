/*
 * Tests the tab that tells a grower when to spray and which diseases and pests threaten a plot.
 * One test reads the tab and a risk in detail, one cuts off two server calls to see the notices
 * and the retry, and one tries details that do not belong to the plot. Nothing is stored, so all
 * of them run on the read-only fixture.
 */
import AxeBuilder from '@axe-core/playwright'
import type { Page } from '@playwright/test'
import { expect, signIn, readonlyTest as test } from './app'

const tab = '/plot-dashboard-v3/plot-thompson/current/disease-pest'

/**
 * Only serious and critical findings count. Comparing the list with an empty one, and not just its
 * length, prints the findings when the check fails.
 */
async function expectReadable(page: Page) {
  const { violations } = await new AxeBuilder({ page }).analyze()
  expect(violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')).toEqual([])
}

test('tells when to spray and what threatens, and opens a risk with its history', async ({ page }) => {
  await signIn(page, '9000000001', tab)
  await expect(page.getByText('Can I spray?')).toBeVisible()
  const hours = page.getByRole('region', { name: 'Hours to spray' })
  await expect(hours.getByRole('article')).toHaveCount(13)

  // Finds the list item through its link, whose name must match exactly, so a risk with a longer
  // name is not picked up.
  const dial = (name: string) =>
    page.getByRole('listitem').filter({ has: page.getByRole('link', { name, exact: true }) })
  await expect(dial('Powdery Mildew')).toContainText(/(No|Low|Medium|High) risk/)
  await expectReadable(page)
  await expect(dial('Mealybug')).toContainText('Not known')
  await expect(dial('Bacterial Blight')).toContainText('Pomegranate')
  await page.getByRole('button', { name: 'Also watched' }).click()
  await expect(page.getByRole('dialog')).toContainText('1. Late Blight - Tomato')
  await page.getByRole('button', { name: 'Close' }).click()

  await dial('Powdery Mildew').getByRole('link').click()
  await expect(page).toHaveURL(/disease-pest-details\/GRAPE_POWDERY_MILDEW$/)
  await expect(page.getByText(/risk since/)).toBeVisible()
  await page.getByRole('button', { name: 'Open picture 3' }).click()
  await expect(page.getByRole('dialog').getByRole('group', { name: '3 / 3' })).toBeInViewport({ ratio: 0.9 })
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: 'Monthly' }).click()
  await expect(page.getByText(/risk since/)).toBeVisible()
  await expectReadable(page)

  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page).toHaveURL(tab)
})

test('says so when hours and risks did not load, and loads them when asked again', async ({ page }) => {
  const refused = new Set(['getDeltaTData', 'dashboardV3.GetRiskValues'])
  // Must be set up before signing in, as only sockets opened afterwards are routed. With no
  // handler on the server's side, its messages still reach the page by themselves.
  await page.routeWebSocket(/\/websocket/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) => {
      const { msg, id, method } = JSON.parse(String(message))
      // Only calls to the refused methods are answered here. Everything else, including the
      // sign-in, goes on to the server untouched.
      if (msg !== 'method' || !refused.has(method)) return server.send(message)
      line.send(JSON.stringify({ msg: 'result', id, error: { error: 503, reason: 'The server is busy' } }))
      // In this protocol a method is finished once both its result and an 'updated' message have
      // arrived, so a refusal has to send the two.
      line.send(JSON.stringify({ msg: 'updated', methods: [id] }))
    })
  })
  await signIn(page, '9000000001', tab)
  const failures = [
    ['The hours to spray did not load', 'Can I spray?'],
    ['The risks did not load', 'Powdery Mildew'],
  ] as const
  const noticeOf = (failed: string) => page.getByRole('alert').filter({ hasText: failed })
  for (const [failed] of failures) await expect(noticeOf(failed)).toBeVisible()
  for (const [failed, loaded] of failures) {
    const notice = noticeOf(failed)
    // Risks that failed to load must not be shown as no risk. In the second round the server
    // answers again, but the risks must still wait for their own retry.
    await expect(page.getByText(/No risk/)).toHaveCount(0)
    refused.clear()
    await notice.getByRole('button', { name: 'Try again' }).click()
    await expect(page.getByText(loaded).first()).toBeVisible()
  }
})

test('refuses details that the plot does not have', async ({ page }) => {
  await signIn(page, '9000000001')
  // Each pair joins a plot with a disease of a different crop. The model is passed as the message,
  // so a failure tells which pair it was.
  for (const [plot, model] of [
    ['plot-thompson', 'PADDY_LEAF_BLAST'],
    ['plot-apple', 'GRAPE_DOWNY_MILDEW'],
  ]) {
    await page.goto(`/plot-dashboard-v3/${plot}/current/disease-pest-details/${model}`)
    await expect(page, model).toHaveURL('/dashboard')
  }
})
