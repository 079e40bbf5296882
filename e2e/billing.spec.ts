import { expect, signIn, test } from './app'

test('credit is added once, after a closed window and through a lost connection', async ({ page }) => {
  let lost = false
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) => {
      server.send(message)
      if (lost || !String(message).includes('verifyPayment')) return
      // The backend hears of the payment; its answer never arrives.
      lost = true
      void line.close()
    })
  })
  await signIn(page, '9000000008', '/billing-details')
  const balance = page.locator('.billing-details .balance strong')
  const amount = async () => Number((await balance.innerText()).replace(/\D/g, ''))
  const before = await amount()

  await page.getByRole('button', { name: 'Add credit' }).click()
  const month = page.locator('.payment-plans button', { hasText: 'For 1 month' })
  const price = Number((await month.locator('b').innerText()).replace(/\D/g, ''))
  await page.getByRole('button', { name: 'Go to payment' }).click()
  await page.locator('#demo-checkout #close').click()
  const outcome = page.locator('.transaction-status')
  await expect(outcome).toContainText('Payment did not go through')
  await outcome.getByRole('button', { name: 'Try again' }).click()
  await page.getByRole('button', { name: 'Go to payment' }).click()
  await page.locator('#demo-checkout #refuse').click()
  await page.locator('#demo-checkout #pay').click()
  await expect(outcome).toContainText(`₹${before + price}`, { timeout: 15_000 })
  expect(lost).toBe(true)
  await outcome.getByRole('button', { name: 'Back to billing' }).click()
  await expect(page.locator('.transaction-history li').first()).toContainText(`₹ ${price}`)

  await page.reload()
  await expect.poll(amount).toBe(before + price)
})
