/*
 * Checks what surrounds the pages: the menu, the connection strip, loading after a release, the
 * way back, the language and notices of unsaved work. Much of it is brought about by standing
 * between page and server, with routes that drop the WebSocket, hold it silent, refuse a call or
 * withhold a script. Such routes are set before the page makes the request they are meant for, and
 * flags in the tests switch them while the page runs.
 */
import type { WebSocketRoute } from '@playwright/test'
import { expect, signIn, readonlyTest as test } from './app'

test('the menu opens over the page, and closes by Escape or a tap beside it', async ({ page }) => {
  // Staff have nothing to celebrate: a dialog that came over the menu would take the key.
  await signIn(page, '9000000031')
  const menu = page.locator('#sidebar-navigation')
  await expect(menu).toBeHidden()
  await page.click('#open-sidebar')
  await expect(menu).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(menu).toBeHidden()
  await expect(page.locator('#open-sidebar')).toBeFocused()

  await page.click('#open-sidebar')
  await expect(menu).toBeVisible()
  // The point has to lie beside the open menu, because a tap inside would not close it.
  await page.mouse.click(380, 400)
  await expect(menu).toBeHidden()
})

test('a lost connection is told in one strip, which goes by itself', async ({ page }) => {
  let reachable = true
  // Keeps the open connections, so the test can cut them later on.
  const lines = new Set<WebSocketRoute>()
  await page.routeWebSocket(/\/websocket$/, (line) => {
    // Cutting the open lines isn't enough: the page tries again, and each new attempt must fail
    // too while `reachable` is false.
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
  // The page itself has to stay in use under the strip.
  await expect(page.locator('#open-sidebar')).toBeVisible()

  reachable = true
  // Allows more time than for the loss, since the page comes back only with its next attempt to
  // connect.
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
  // A mark that lives only in the current document. Its absence further down proves that the page
  // was really loaded anew, and not just drawn again.
  await page.evaluate(() => document.body.classList.add('old-release'))
  await page.click('#profile-icon')
  const again = page.getByRole('button', { name: 'Try again' })
  await expect(again).toBeVisible()
  // Loading the document stands for getting the new release, so from then on the script is
  // delivered. Set after signing in, or that navigation would already have turned the flag.
  page.on('request', (request) => request.isNavigationRequest() && (isOld = false))
  await again.click()
  await expect(page.locator('#log-out')).toBeVisible()
  await expect(page).toHaveURL('/profile')
  await expect(page.locator('body')).not.toHaveClass(/old-release/)
  // The failed loads were intended here. The array is emptied in place, because the fixture holds
  // this same one.
  faults.length = 0
})

test('a sheet and a tab whose code is gone after a release lead to a new start, too', async ({ page, faults }) => {
  await signIn(page, '9000000001')
  let isOld = true
  page.on('request', (request) => request.isNavigationRequest() && (isOld = false))
  await page.route(/\/assets\/(TransplantationBottomSheet|forecast)-.*\.js/, (route) =>
    isOld ? route.fulfill({ status: 404, body: '' }) : route.continue(),
  )
  const again = page.getByRole('button', { name: 'Try again' })
  const addDate = page.getByRole('button', { name: /add transplantation date/i }).first()
  await addDate.click()
  await again.click()
  // Turns false only through a navigation, so this waits for the new start before the button is
  // tapped again.
  await expect.poll(() => isOld).toBe(false)
  await addDate.click()
  await expect(page.getByRole('combobox', { name: 'Transplantation date' })).toBeVisible()

  await page.goto('/plot-dashboard-v3/plot-thompson/current/my-sensors')
  const forecast = page.getByRole('button', { name: 'Forecast' })
  await expect(forecast).toBeVisible()
  // Has to come after the goto, which is a navigation itself and would turn the flag straight back
  // to false.
  isOld = true
  await forecast.click()
  await again.click()
  await expect.poll(() => isOld).toBe(false)
  await expect(page).toHaveURL(/plot-thompson\/forecast/)
  await expect(again).toBeHidden()
  faults.length = 0
})

test('a small circle turns until a weak line brings the first page', async ({ page }) => {
  // The handler neither connects to the server nor answers, so the line is open but silent and the
  // first page never gets its data.
  await page.routeWebSocket(/\/websocket$/, () => {})
  await signIn(page, '9000000001')
  const circle = page.locator('.page-area > .starting')
  await expect(circle).toBeVisible()
  // The offset sizes leave transforms out of account. A bounding box would change with the angle
  // of the turning circle.
  expect(await circle.evaluate((element: HTMLElement) => [element.offsetWidth, element.offsetHeight])).toEqual([56, 56])
})

test('who changes the page goes on in the new one, and its name is in the browser’s tab', async ({ page }) => {
  await signIn(page, '9000000031')
  const customers = page.getByRole('link', { name: /^Customers/ })
  await page.click('#open-sidebar')
  await customers.focus()
  await page.keyboard.press('Enter')
  await expect(page).toHaveTitle('Customers · Patil Vineyards')
  // The next Tab must land inside the new page's content, and not go on from the menu link that
  // was used.
  await page.keyboard.press('Tab')
  await expect(page.getByRole('main').locator(':focus')).toBeVisible()
})

test('back and Escape close what lies on top, one thing at a time, and then leave', async ({ page }) => {
  await signIn(page, '9000000001')
  const day = page.getByRole('combobox', { name: 'Transplantation date' })
  const calendar = page.getByRole('grid')
  await page
    .getByRole('button', { name: /add transplantation date/i })
    .first()
    .click()
  // Both ways of closing are tried on the same sheet. Each may take away only the calendar, so the
  // date field below has to remain.
  for (const close of [() => page.evaluate(() => history.back()), () => page.keyboard.press('Escape')]) {
    await day.click()
    await expect(calendar).toBeVisible()
    await close()
    await expect(calendar).toBeHidden()
    await expect(day).toBeVisible()
  }
  // With the calendar gone, one more step back closes the sheet, and the address must still be the
  // dashboard's.
  await page.evaluate(() => history.back())
  await expect(day).toBeHidden()
  await expect(page).toHaveURL('/dashboard')

  await signIn(page, '9000000008', '/plot-dashboard/plot-chavan/GSM_GATEWAY')
  await page.getByRole('button', { name: 'More', exact: true }).click()
  const entry = page.getByRole('button', { name: 'End season' })
  await expect(entry).toBeVisible()
  await page.evaluate(() => history.back())
  await expect(entry).toBeHidden()
  await expect(page).toHaveURL(/plot-chavan/)
})

test('two quick taps on back lead one page back', async ({ page }) => {
  await signIn(page, '9000000001')
  // Builds up a history: help, dashboard, then the page opened next. If both taps counted, they
  // would end at help and not at the dashboard.
  for (const tab of ['/help-section', '/dashboard']) await page.click(`.bottom-navigation a[href="${tab}"]`)
  await page.locator('.actionable-panel-container').first().click()
  await expect(page.locator('.today')).toBeVisible()
  await page.dblclick('#top-nav-back')
  await expect(page.locator('.plot-card').first()).toBeVisible()
  await expect(page).toHaveURL('/dashboard')
})

test('what somebody has written is lost by no way back unless they say so', async ({ page }) => {
  await signIn(page, '9000000001', '/farm')
  await page.getByRole('button', { name: 'Add farm' }).click()
  const name = page.locator('#farm-name')
  const question = page.getByRole('alertdialog')
  await name.fill('South')
  for (const leave of [() => page.evaluate(() => history.back()), () => page.click('#top-nav-back')]) {
    await leave()
    await question.getByRole('button', { name: 'Stay here' }).click()
    await expect(name).toHaveValue('South')
  }
  // Waiting starts before the reload, or the dialog could open unnoticed.
  const asked = page.waitForEvent('dialog')
  // The timer lets evaluate return first. Reloading directly would tie the call to a page that is
  // held up by its own question.
  await page.evaluate(() => setTimeout(() => location.reload()))
  expect((await asked).type()).toBe('beforeunload')
  // Dismissing this dialog means staying, so the form is still open for the last part.
  await (await asked).dismiss()

  await page.evaluate(() => history.back())
  await question.getByRole('button', { name: 'Leave' }).click()
  await expect(page).toHaveURL('/farm')
})

test('what the account says while the texts are still on their way counts, too', async ({ page }) => {
  // Holds the Marathi texts back for 1.5 seconds, so that the account's data can arrive before
  // them.
  await page.route('**/i18n/start.mr.json*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500))
    await route.continue()
  })
  // Runs in every new document, so the second sign-in starts in Marathi, too. The check of the
  // host skips blank pages, where reaching for localStorage would throw.
  await page.addInitScript(() => location.host && localStorage.setItem('lastLanguage', 'mr'))
  // Somebody whose first questions are still open.
  await signIn(page, '9000000021')
  await expect(page).toHaveURL('/get-started')
  // Somebody who has chosen English on another phone.
  await signIn(page, '9000000001')
  await expect(page.locator('#open-sidebar')).toBeVisible()
  // The texts requested first arrive late and must not win over the language of the account.
  await expect(page.locator('html')).toHaveAttribute('lang', 'en')
})

test('who has left a page reads what was not saved there, until it is tapped away', async ({ page }) => {
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) => {
      const { msg, method, id } = JSON.parse(String(message))
      if (msg !== 'method' || method !== 'updateInventory') return server.send(message)
      const refuse = () => {
        line.send(JSON.stringify({ msg: 'result', id, error: { error: 403, reason: 'This stock is locked' } }))
        // A Meteor client settles a call only when it has both the result and this message, so the
        // refusal would stay unnoticed without it.
        line.send(JSON.stringify({ msg: 'updated', methods: [id] }))
      }
      // Two seconds leave time to go back and confirm leaving, so the refusal arrives when the
      // form is already gone.
      setTimeout(refuse, 2000)
    })
  })
  await signIn(page, '9000000001', '/farm-expenses')
  await page.getByRole('link', { name: 'Vine saplings' }).click()
  await page.getByRole('link', { name: 'Edit' }).click()
  await page.getByLabel('Name').fill('Vines')
  await page.getByRole('button', { name: 'Save' }).click()
  await page.goBack()
  await page.getByRole('button', { name: 'Leave' }).click()
  const notice = page.getByRole('alert')
  await expect(notice).toContainText('Not saved: Edit Inventory')
  await expect(notice).toContainText('This stock is locked')
  await notice.getByRole('button', { name: 'Close' }).click()
  await expect(notice).toBeHidden()
})
