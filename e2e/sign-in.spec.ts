/*
 * Drives the sign-in pages in a real browser and checks where each path ends: on the dashboard, on
 * the page for a new account or back at the start. Some tests stand between the page and its
 * server: they intercept the websocket or hold back script files, so that an answer or the app
 * itself comes late, and then let it through. Others open several windows, either in one browser
 * context, where they share `localStorage` and its `loginToken`, or in a second context that
 * stands for another device.
 */
import type { Page, WebSocketRoute } from '@playwright/test'
import { expect, PASSWORD, signInByHand, readonlyTest, test } from './app'

/**
 * Ten digits: 98 and the last eight of the clock in milliseconds, so 1700000012345 gives
 * 9800012345. A number comes round again after some 28 hours, and two calls within one millisecond
 * get the same one.
 */
const newNumber = () => `98${String(Date.now()).slice(-8)}`

readonlyTest('a known number signs in with its password, and a reload keeps it signed in', async ({ page }) => {
  await page.goto('/dashboard')
  await expect(page).toHaveURL('/?skip=1')
  await expect(page.locator('#submit-mobile')).toBeDisabled()

  await page.fill('#mobile-number', '9000000001')
  await page.press('#mobile-number', 'Enter')
  await page.fill('#onboarding-password', 'not this one')
  await page.click('#login-btn')
  await expect(page.locator('#auth-password-form .field-error')).toBeVisible()

  await page.fill('#onboarding-password', 'farm1234')
  await page.click('#login-btn')
  await expect(page).toHaveURL('/dashboard')
  // A reload throws away what the app holds in memory, so staying on the dashboard shows that the
  // sign-in was stored.
  await page.reload()
  await expect(page).toHaveURL('/dashboard')
  await expect(page.locator('#open-sidebar')).toBeVisible()
})

readonlyTest('a new number proves itself with a code and gets an account', async ({ page }) => {
  const mobile = newNumber()
  await page.goto('/')
  await page.fill('#mobile-number', mobile)
  await page.click('#submit-mobile')
  await expect(page.locator('#otp')).toBeFocused()
  await page.fill('#otp', '000000')
  await page.click('#submit-otp')
  await expect(page.locator('#otp-form .field-error')).toBeVisible()
  await page.fill('#otp', '123456')
  await page.press('#otp', 'Enter')

  await page.fill('#password', 'Green1.')
  // This password of seven characters meets five listed rules, yet the button stays disabled until
  // the second field holds the same text.
  await expect(page.locator('#create-password-form li.met')).toHaveCount(5)
  await expect(page.locator('#submit-new-password')).toBeDisabled()
  await page.fill('#confirm-password', 'Green1.')
  await page.click('#submit-new-password')
  await expect(page).toHaveURL('/get-started')
})

test('a forgotten password is replaced, and ends the other sign-ins', async ({ page, browser }) => {
  const mobile = '9000000014'
  // A context of its own has its own `localStorage`. A second page in the same context would share
  // the token and so be the same sign-in.
  const other = await (await browser.newContext()).newPage()
  await signInByHand(other, mobile)

  await page.goto('/forgot-password')
  await page.fill('#mobile-number', '9111111111')
  await page.click('#submit-mobile')
  await expect(page.locator('#auth-mobile-form .field-error')).toBeVisible()
  await page.fill('#mobile-number', mobile)
  await page.click('#submit-mobile')
  await page.fill('#otp', '123456')
  await page.click('#submit-otp')
  // The spaces around the password are typed on purpose: the sign-in at the end uses `farm5678`
  // without them and has to succeed.
  await page.fill('#password', ' farm5678 ')
  await page.fill('#confirm-password', ' farm5678 ')
  await page.click('#submit-new-password')
  await expect(page.locator('#snackbar-container')).toContainText('new password')
  await expect(page).toHaveURL('/')
  // Nothing is done in this window after its sign-in, so it has to learn by itself that its
  // session has ended.
  await expect(other).toHaveURL('/?skip=1')

  await signInByHand(page, mobile, 'farm5678')
  await expect(page).toHaveURL('/dashboard')
})

readonlyTest('a number sent without a connection goes on when it is back', async ({ page }) => {
  let reachable = true
  let line: WebSocketRoute | undefined
  // The route has to stand before the page opens its socket. While `reachable` is false a new
  // socket is closed without being joined to the server, and `line` keeps the last one that was
  // let through.
  await page.routeWebSocket(/\/websocket$/, (opened) => {
    if (!reachable) return opened.close()
    line = opened
    opened.connectToServer()
  })
  await page.goto('/')
  await page.fill('#mobile-number', '9000000001')
  // Set before the socket closes, or a quick reconnect could still get through.
  reachable = false
  await line!.close()
  await page.press('#mobile-number', 'Enter')
  await expect(page.locator('#submit-mobile')).toHaveAttribute('aria-busy', 'true')
  await expect(page.locator('#clear-mobile-number')).toBeHidden()
  reachable = true
  // The browser itself was never offline and would not send this event, so the test sends it.
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await expect(page.locator('#onboarding-password')).toBeFocused({ timeout: 15_000 })
})

readonlyTest('what is typed and tapped before the app is there counts', async ({ page }) => {
  let arrive = () => {}
  await page.route('**/assets/base-*.js', async (route) => {
    // Each request for the base script waits for its own promise, and `arrive` becomes the
    // function that lets the latest one go on.
    await new Promise<void>((resolve) => (arrive = resolve))
    await route.continue()
  })
  const start = async () => {
    // By default `goto` waits for the load event, which a held script can delay, so this goes on
    // as soon as the response has begun.
    await page.goto('/', { waitUntil: 'commit' })
    await page.fill('#mobile-number', '9000000001')
  }

  await start()
  await page.press('#mobile-number', 'Enter')
  arrive()
  await expect(page.locator('#onboarding-password')).toBeFocused()

  await start()
  await page.getByRole('button', { name: 'English' }).click()
  arrive()
  await expect(page.getByText('Choose your language')).toBeVisible()
  await expect(page.locator('#mobile-number')).toHaveValue('9000000001')
})

readonlyTest('an answer that comes after going back moves nobody, and nobody waits for it', async ({ page }) => {
  let release: (() => void) | undefined
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    let held = ''
    line.onMessage((message) => {
      const { method, id } = JSON.parse(String(message))
      // Remembers the id of the call whose answer is to be late. Only the result with that id is
      // kept back, as a function that sends it on; other messages pass in both directions.
      if (method === 'validateMobileNumber') held = id
      server.send(message)
    })
    server.onMessage((message) => {
      const { msg, id } = JSON.parse(String(message))
      if (msg === 'result' && id === held) release = () => line.send(message)
      else line.send(message)
    })
  })
  await page.goto('/')
  await page.fill('#mobile-number', newNumber())
  await page.press('#mobile-number', 'Enter')
  await page.fill('#otp', '123456')
  await page.press('#otp', 'Enter')
  await page.click('.nav-back-btn')
  await expect(page.locator('#submit-mobile')).toBeEnabled()
  await expect(page.locator('#submit-otp')).toHaveAttribute('aria-busy', 'true')
  // `release` is set once the server has answered, which may be later than the steps above, so it
  // is polled before it is called.
  await expect.poll(() => !!release, 'the answer is held back').toBe(true)
  release!()
  await expect(page.locator('#submit-otp')).not.toHaveAttribute('aria-busy')
  await expect(page.locator('#mobile-number')).toBeVisible()
})

test('all windows follow who signs in and out, and nothing of the user before stays', async ({ page, browser }) => {
  const content = page.locator('.page-area')
  const elsewhere = await (await browser.newContext()).newPage()
  await signInByHand(elsewhere, '9000000001')
  const token = await elsewhere.evaluate(() => localStorage.getItem('loginToken')!)

  await signInByHand(page, '9000000001')
  const other = await page.context().newPage()
  // A plain file of the same origin gives access to the shared `localStorage` without the app
  // running in this window, so the first window has to notice the change on its own.
  await other.goto('/settings.json')
  await other.evaluate(() => localStorage.removeItem('loginToken'))
  await expect(page).toHaveURL('/?skip=1')
  await signInByHand(other, '9000000004')
  await expect(page).toHaveURL('/dashboard')
  await expect(content).toContainText('Favourite Plots')

  await other.close()
  const third = await page.context().newPage()
  await third.goto('/settings.json')
  // Removing and setting in one script leaves no pause between the two changes: the first window
  // has to get from one user to the next even when sign-out and sign-in come together.
  await third.evaluate((next) => {
    localStorage.removeItem('loginToken')
    localStorage.setItem('loginToken', next)
  }, token)
  await expect(content).toContainText('Thompson')
  await expect(content).not.toContainText('Favourite Plots')
})

readonlyTest('two windows that sign in as two people at the same moment end up as one', async ({ page }) => {
  const other = await page.context().newPage()
  const windows: [Page, string][] = [
    [page, '9000000001'],
    [other, '9000000004'],
  ]
  for (const [window, mobile] of windows) {
    await window.goto('/?skip=1')
    await window.fill('#mobile-number', mobile)
    await window.click('#submit-mobile')
    await window.fill('#onboarding-password', PASSWORD)
  }
  // Both windows are ready with their passwords by now, so the two sign-ins start together and
  // compete for the one stored token.
  await Promise.all(windows.map(([window]) => window.press('#onboarding-password', 'Enter')))
  await Promise.all(windows.map(([window]) => expect(window.locator('#open-sidebar')).toBeVisible()))
  const plots = (window: Page) => window.locator('.page-area').getByRole('heading', { level: 2 }).allTextContents()
  // Which of the two people wins is left open. The block is repeated until both windows agree, and
  // the first check keeps two empty lists from counting as agreement.
  await expect(async () => {
    expect(await plots(page)).not.toEqual([])
    expect(await plots(other)).toEqual(await plots(page))
  }).toPass()
})

test('on a weak line nobody reads text keys, staff start at their own page, and a chosen language stays', async ({
  page,
}) => {
  await page.route(/\/i18n\/|\/staffRoutes-/, async (request) => {
    await new Promise((later) => setTimeout(later, 2500))
    await request.continue()
  })
  await page.goto('/')
  // Wants two words with a space between them. A text key such as `help_wind_title` is a single
  // word to `\w`, underscores included, and does not match.
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/^\w+ \w+/)

  await page.click('.language-change-btn')
  await page.getByRole('radio', { name: /Marathi/ }).click()
  await page.click('#save-language')
  // Typed key by key with a zero in front, eleven digits in all, and still expected to sign in the
  // user of 9000000031.
  await page.locator('#mobile-number').pressSequentially('09000000031')
  await page.press('#mobile-number', 'Enter')
  await page.fill('#onboarding-password', PASSWORD)
  await page.press('#onboarding-password', 'Enter')
  await expect(page).toHaveURL('/manage-customer')
  await expect(page.locator('html')).toHaveAttribute('lang', 'mr')
  await page.reload()
  await expect(page.locator('html')).toHaveAttribute('lang', 'mr')
})
