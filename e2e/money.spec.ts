import { expect, signIn, test } from './app'

test('money leads from the list of plots down to the single entry', async ({ page }) => {
  await signIn(page, '9000000001')
  const card = page.locator('.plot-card', { hasText: 'Tomatoes at the gate' })
  const listed = await card.getByText(/^₹ \d/).first().textContent()
  await page.goto('/plot-dashboard-v3/plot-seven/finance')
  await expect(page.locator('.total strong')).toHaveText(listed!.replace(' ', ''))

  await page.getByRole('link', { name: /^Workers/ }).click()
  await page.getByRole('link', { name: /^Sowing/ }).click()
  await expect(page.getByRole('heading', { name: 'Sowing Details' })).toBeVisible()
  await expect(page.getByText('Total Workers Cost')).toBeVisible()
})

test('a purchase is in the store at once, and can be corrected', async ({ page }) => {
  await signIn(page, '9000000001', '/farm-expenses')
  await page.getByRole('button', { name: 'Add Inventory' }).click()
  await page.getByLabel('Name').fill('Neem cake')
  await page.getByLabel('Inventory Type').selectOption('Fertilizers')
  await page.getByLabel('Quantity').fill('1500')
  await page.getByLabel('Total Cost').fill('1250.50')
  await page.getByRole('button', { name: 'Add Inventory' }).click()
  await expect(page.getByText('Item Added to the Inventory')).toBeVisible()

  await page.getByRole('link', { name: 'Neem cake Fertilizers 1 kgs 500 grams' }).click()
  await page.getByRole('link', { name: 'Edit' }).click()
  await page.getByLabel('Quantity').fill('')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByLabel('Quantity')).toBeFocused()
  await page.getByLabel('Quantity').fill('2')
  await page.getByLabel('Unit').selectOption('kgs')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('link', { name: 'Neem cake Fertilizers 2 kgs' })).toBeVisible()
})
