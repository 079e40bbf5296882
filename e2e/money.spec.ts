/*
 * Follows a grower's money through the pages: the amount on a plot's card must agree with the
 * finance page, and a purchase must show in the store and stay editable. The last test delays part
 * of the form's code to see that nothing is sent while the date field is missing.
 */
import { expect, signIn, test } from './app'

test('money leads from the list of plots down to the single entry', async ({ page }) => {
  await signIn(page, '9000000001')
  const card = page.locator('.plot-card', { hasText: 'Tomatoes at the gate' })
  // The card writes a space after the currency sign and the finance page does not, so the first
  // space is removed: '₹ 500' is compared as '₹500'.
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
  // 1500 in the unit first offered is listed as 1 kgs 500 grams.
  await page.getByLabel('Quantity').fill('1500')
  await page.getByLabel('Total Cost').fill('1250.50')
  await page.getByRole('button', { name: 'Add Inventory' }).click()
  await expect(page.getByText('Item Added to the Inventory')).toBeVisible()

  await page.getByRole('link', { name: 'Neem cake Fertilizers 1 kgs 500 grams' }).click()
  await page.getByRole('link', { name: 'Edit' }).click()
  // An empty quantity is not saved; the focus goes to the field instead.
  await page.getByLabel('Quantity').fill('')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByLabel('Quantity')).toBeFocused()
  await page.getByLabel('Quantity').fill('2')
  await page.getByLabel('Unit').selectOption('kgs')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('link', { name: 'Neem cake Fertilizers 2 kgs' })).toBeVisible()
})

test('a form keeps the place of a date whose code is late, and is not sent without it', async ({ page }) => {
  // The promise's executor runs at once, so letThrough is already the resolver when the route is
  // set. The route must precede signIn, or the script could load unhindered.
  let letThrough = () => {}
  const held = new Promise<void>((resolve) => (letThrough = resolve))
  await page.route(/assets\/fields-/, async (route) => {
    await held
    await route.continue()
  })
  await signIn(page, '9000000001', '/kirvo-inventory/add')
  await page.getByLabel('Name').fill('Neem cake')
  await page.getByLabel('Inventory Type').selectOption('Fertilizers')
  await page.getByLabel('Quantity').fill('1500')
  await page.getByLabel('Total Cost').fill('1250')
  const place = page.locator('.field-on-its-way')
  await expect(place).toHaveText('Date')
  // The height of the placeholder is kept to compare it with the finished field, so the form does
  // not jump.
  const { height } = (await place.boundingBox())!
  await page.getByLabel('Total Cost').press('Enter')
  const add = page.getByRole('button', { name: 'Add Inventory' })
  await expect(add).toBeDisabled()
  // Force skips the wait for an enabled button, which would otherwise never end here. Neither this
  // click nor the Enter before it may store the item.
  await add.click({ force: true })
  letThrough()
  const day = page.locator('#activity-date')
  await expect(day).toBeVisible()
  expect((await page.locator('.text-field', { has: day }).boundingBox())!.height).toBe(height)
  await expect(page.getByText('Item Added to the Inventory')).toBeHidden()
  await add.click()
  await expect(page.getByText('Item Added to the Inventory')).toBeVisible()
})
