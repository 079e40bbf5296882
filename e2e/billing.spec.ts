/*
 * Tests that paid money is credited once, whatever happens to the confirmation. followPayments
 * sits on the websocket and lets a test decide, through `deed`, whether the question verifyPayment
 * is answered, refused or loses its reply. It must be called before signIn, because only sockets
 * opened afterwards are routed. Each test reads the balance first and later expects exactly that
 * sum plus the price.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'

/** What becomes of the questions about payments. */
type Deed = 'answers' | 'refuses' | 'loses the answer'

/** Stands between the page and the backend, and counts the orders. */
async function followPayments(page: Page) {
  // Tests change this object while the page is open, and the handler reads it anew for each
  // message.
  const backend = { deed: 'answers' as Deed, orders: 0 }
  await page.routeWebSocket(/\/websocket$/, (line) => {
    // Replies from the server still reach the page by themselves. Messages from the page no longer
    // do once onMessage is set, so the handler has to send them on.
    const server = line.connectToServer()
    line.onMessage((message) => {
      const { id, method } = JSON.parse(String(message))
      if (method === 'createOrderForPayment') backend.orders++
      // Everything but verifyPayment passes through, whatever the deed.
      if (method !== 'verifyPayment' || backend.deed === 'answers') return server.send(message)
      if (backend.deed === 'refuses')
        return line.send(JSON.stringify({ msg: 'result', id, error: { error: 503, reason: 'The server is busy' } }))
      // The backend hears of the payment; its answer never arrives.
      server.send(message)
      // Set back before the line closes, so that the question is answered when the page asks again
      // on a new connection. The first test also reads it as proof that the loss took place.
      backend.deed = 'answers'
      void line.close()
    })
  })
  return backend
}

const outcome = (page: Page) => page.locator('.transaction-status')
/**
 * Dropping all but digits turns '₹2,400' into 2400. It suits whole rupees only, as a decimal point
 * would vanish as well.
 */
const rupees = async (page: Page) => Number((await page.locator('.balance strong').innerText()).replace(/\D/g, ''))

async function chooseMonth(page: Page) {
  await page.getByRole('button', { name: 'Add credit' }).click()
  const month = page.locator('.payment-plans button', { hasText: 'For 1 month' })
  // The price is read before the click, while the plans are still on the page. On return the
  // gateway is about to open, not yet paid.
  const price = Number((await month.locator('b').innerText()).replace(/\D/g, ''))
  await page.getByRole('button', { name: 'Go to payment' }).click()
  return price
}

test('credit is added once, after a closed window and through a lost connection', async ({ page }) => {
  const backend = await followPayments(page)
  await signIn(page, '9000000008', '/billing-details')
  const before = await rupees(page)
  const price = await chooseMonth(page)
  await page.locator('#demo-checkout #close').click()
  await expect(outcome(page)).toContainText('Payment did not go through')
  await outcome(page).getByRole('button', { name: 'Try again' }).click()
  await page.getByRole('button', { name: 'Go to payment' }).click()
  await page.locator('#demo-checkout #refuse').click()
  backend.deed = 'loses the answer'
  await page.locator('#demo-checkout #pay').click()
  // The longer timeout leaves room for the page to connect again and repeat its question.
  await expect(outcome(page)).toContainText(`₹${before + price}`, { timeout: 15_000 })
  expect(backend.deed).toBe('answers')
  await outcome(page).getByRole('button', { name: 'Back to billing' }).click()
  await expect(page.locator('.transaction-history li').first()).toContainText(`₹ ${price}`)

  await page.reload()
  // After a reload the balance comes from the backend, and it has grown by one price only.
  await expect.poll(() => rupees(page)).toBe(before + price)
})

test('a payment that nobody confirms stays in sight, is never paid again, and counts on both billing pages', async ({
  page,
}) => {
  const backend = await followPayments(page)
  await signIn(page, '9000000008', '/billing-details')
  const before = await rupees(page)
  backend.deed = 'refuses'
  const price = await chooseMonth(page)
  await page.locator('#demo-checkout #pay').click()
  const again = outcome(page).getByRole('button', { name: 'Try again' })
  // Both tries are refused too. They ask about the same payment, which the single order counted at
  // the end confirms.
  await again.click()
  await again.click()
  await expect(outcome(page)).toContainText(/You paid ₹\d+.*pay_/s)

  await page.goto('/customer-billing-details')
  const payment = page.getByRole('listitem').filter({ hasText: `₹${price} paid` })
  await expect(payment).toContainText(/Not confirmed yet.*pay_/s)
  await expect(page.getByText('does not cover the next bill')).toBeHidden()
  // From here the backend may answer, and the reload is enough to settle the payment without any
  // click.
  backend.deed = 'answers'
  await page.reload()
  await expect(payment).toContainText('It is in your credit')
  await expect.poll(() => rupees(page)).toBe(before + price)
  expect(backend.orders).toBe(1)
})

test('what was begun at the gateway is told after the app has ended there, and what was paid counts on every phone', async ({
  page,
  browser,
  baseURL,
}) => {
  const backend = await followPayments(page)
  await signIn(page, '9000000008', '/billing-details')
  const before = await rupees(page)
  const price = await chooseMonth(page)
  await expect(page.locator('#demo-checkout')).toBeVisible()
  // The reload ends the app while the gateway is open, so the page knows that a payment was begun
  // but not how it ended.
  await page.reload()
  const begun = page.getByRole('listitem').filter({ hasText: `You began to pay ₹${price}` })
  await expect(begun).toContainText('do not pay again')

  // This phone has its own storage and an unrouted connection. It shows no notice of the payment
  // begun on the first one.
  const otherPhone = await (await browser.newContext({ baseURL })).newPage()
  await signIn(otherPhone, '9000000008', '/billing-details')
  await expect.poll(() => rupees(otherPhone)).toBe(before)
  await expect(otherPhone.getByText('You began to pay')).toBeHidden()

  backend.deed = 'refuses'
  await chooseMonth(page)
  await page.locator('#demo-checkout #pay').click()
  await expect(outcome(page)).toContainText('not confirmed yet')
  backend.deed = 'answers'
  // The confirmation is not tied to the billing pages: opening the profile settles the payment,
  // and the other phone gets the new balance without a reload.
  await page.goto('/profile')
  await expect(page.getByText(`Your payment of ₹${price} is confirmed.`)).toBeVisible()
  await expect.poll(() => rupees(otherPhone)).toBe(before + price)
  await page.goto('/billing-details')
  await expect.poll(() => rupees(page)).toBe(before + price)
  await expect(begun).toBeHidden()
})
