/*
 * Checks the crop planner from the grower's side: ticking off a task, choosing sprays, finding the
 * way back, and passing midnight. The advice, the tasks and the sprays depend on data and season,
 * so the tests read names from the screen and reuse them as expectations. Only the first test
 * changes stored data. The last one controls both the page's clock and the date it gets from the
 * server.
 */
import { expect, readonlyTest, signIn, test } from './app'

test('a task that is ticked off in the planner leaves the plot’s card', async ({ page }) => {
  await signIn(page, '9000000001')
  const advice = page.locator('.plot-card').filter({ hasText: 'Bhagwa slope' }).locator('.actionable-panel-container')
  await expect(advice.getByRole('listitem').first()).toBeVisible()
  // Kept before leaving the dashboard, because the task to tick is chosen by comparing the planner
  // with this text.
  const advised = await advice.textContent()
  await advice.click()

  const today = page.locator('.today')
  await expect(today).toBeInViewport({ ratio: 1 })
  // What is to be done depends on the season.
  const open = today.getByRole('button', { name: /^Mark as done: / })
  // evaluateAll does not wait for elements, so at least one open task must be visible before the
  // names are collected.
  await expect(open.first()).toBeVisible()
  const names = await open.evaluateAll((marks) => marks.map((mark) => mark.ariaLabel!.replace('Mark as done: ', '')))
  // With much rain and many pests the card names none of them.
  const name = names.find((each) => advised!.includes(each)) ?? names[0]!
  const progress = page.locator('.planner-header .progress b')
  // The counter reads as done/total, so '3/10' gives 3.
  const done = async () => Number((await progress.textContent())!.split('/')[0])
  const before = await done()
  // A double click on one task may raise the counter by 1 only.
  await today.getByRole('button', { name: `Mark as done: ${name}` }).dblclick()
  await expect(today.getByRole('button', { name: `Done: ${name}` })).toBeDisabled()
  await expect.poll(done).toBe(before + 1)

  await today.getByRole('button', { name }).filter({ hasText: name }).first().click()
  const task = page.locator('.planned').filter({ hasText: name }).filter({ visible: true }).last()
  await expect(task).toContainText('Done')
  await expect(task).toBeInViewport()

  await page.getByRole('button', { name: 'Show the next 14 days' }).click()
  await expect(page.locator('.future-disabled-card').first()).toBeAttached()
  await expect(page.getByRole('button', { name: 'Show the next 14 days' })).toHaveCount(0)

  await page.locator('#top-nav-back').click()
  await expect(advice).toBeVisible()
  await expect(advice).not.toContainText(name)
})

readonlyTest('sprays are listed for the chosen diseases, in the order of choosing', async ({ page }) => {
  await signIn(page, '9000000002', '/crop-planner-vue-v2/season/crop-of-plot-v2-grape/spray')
  const cards = page.locator('.sprays article h2')
  await expect(cards.first()).toBeVisible()
  const all = await cards.allTextContents()
  const filter = page.getByRole('button', { name: 'Select diseases' })
  const sheet = page.getByRole('dialog')
  const tick = (name: string) => sheet.getByRole('checkbox', { name }).click()

  await filter.click()
  // The third disease is ticked before the first, and the cards must come in that order instead of
  // the order of the full list.
  await tick(all[2]!)
  await tick(all[0]!)
  await sheet.getByRole('button', { name: 'Apply' }).click()
  await expect(cards).toHaveText([all[2]!, all[0]!])

  await filter.click()
  // Unticking and then closing, without Apply, must leave the earlier choice in force.
  await tick(all[0]!)
  await sheet.getByRole('button', { name: 'Close' }).click()
  await expect(cards).toHaveText([all[2]!, all[0]!])

  await page.getByRole('button', { name: `Remove ${all[2]!}` }).click()
  await page.getByRole('button', { name: `Remove ${all[0]!}` }).click()
  await expect(cards).toHaveText(all)
  await expect(sheet).toBeHidden()
})

readonlyTest('back from what to spray one stands at the advice that led there', async ({ page }) => {
  await signIn(page, '9000000002', '/crop-planner-vue-v2/season/crop-of-plot-v2-grape')
  // The last button lies far enough down that today's card is out of view. Returning to the top
  // would therefore fail the checks at the end.
  const toSprays = page.getByRole('button', { name: 'What to spray' }).last()
  await toSprays.click()
  await expect(page.locator('.sprays article').first()).toBeVisible()
  await page.goBack()
  await expect(toSprays).toBeInViewport()
  await expect(page.locator('.today')).not.toBeInViewport()
})

readonlyTest('a planner that lies open over night goes on with the new day', async ({ page }) => {
  const DAY = 24 * 60 * 60_000
  let night = 0
  // Installed before the page loads, so that the timers the app sets are under the test's control.
  await page.clock.install()
  // Answers HEAD requests with a date shifted by `night`, while other requests go through.
  // Date.now() here is the test's own clock, which the fake clock in the page does not move.
  await page.route('/settings.json', (route) =>
    route.request().method() === 'HEAD'
      ? route.fulfill({ headers: { date: new Date(Date.now() + night).toUTCString() } })
      : route.continue(),
  )
  let asked = 0
  page.on('websocket', (line) => {
    line.on('framesent', ({ payload }) => void (String(payload).includes('"getCurrentPlanner"') && asked++))
  })
  await signIn(page, '9000000001', '/crop-planner-vue/season/crop-of-plot-bhagwa')
  const today = page.locator('.today h2')
  const day = await today.textContent()
  expect(asked).toBe(1)

  // The server's date moves on before the page's timers do, so that whatever wakes up finds the
  // new day. One more request for the planner must follow, making two.
  night = DAY
  await page.clock.fastForward(DAY)
  await expect(today).not.toHaveText(day!)
  await expect.poll(() => asked).toBe(2)
  await expect(today).toBeInViewport()
})
