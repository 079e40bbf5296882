/*
 * Records farm work as a grower: weeding, harvest and sale, fertigation and scouting. An entry
 * starts from a plot, gets its costs through dialogs or fields, shows a running total, and is sent
 * by the button in the total bar. The helpers cover these shared steps, and the tests check the
 * sums, the stock, edits from two windows and uploads that fail halfway.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'

const GROWER = '9000000001'

/**
 * Dialogs can lie on top of one another, and last() takes the one latest in the document.
 */
const dialog = (page: Page) => page.getByRole('dialog').last()
const saveDialog = (page: Page) => dialog(page).getByRole('button', { name: 'Save' }).click()
const total = (page: Page) => page.locator('.total-bar b')
const submit = (page: Page) => page.locator('.total-bar button').click()
const expectSaved = (page: Page) => expect(page.getByText('Activity created successfully.')).toBeVisible()

test('from the plots to a day of weeding on two of them', async ({ page }) => {
  await signIn(page, GROWER, '/kirvo-farms/create/plot-sonaka')
  await page.getByRole('link', { name: 'Weeding' }).click()

  await page.getByRole('button', { name: 'Select plots' }).click()
  await page.getByLabel('Bhagwa slope').check()
  await page.locator('.plot-selector').getByRole('button', { name: 'Save' }).click()
  await expect(page.locator('.plot-selector li')).toHaveText(['Sonaka terrace', 'Bhagwa slope'])

  await page.getByRole('button', { name: 'Worker cost' }).click()
  await page.fill('#cost-number', '3')
  await page.fill('#cost-each', '333.5')
  await saveDialog(page)
  await page.fill('#fuel-cost', '0.25')
  // Three workers at 333.5 make 1000.5, and 0.25 for fuel brings the total to 1000.75.
  await expect(total(page)).toHaveText('₹ 1000.75')
  await submit(page)
  await expectSaved(page)
  await expect(page).toHaveURL('/dashboard')
})

test('a harvest leads on to the sale from its plots, whose fees must leave something', async ({ page }) => {
  await signIn(page, GROWER, '/kirvo-farms/create/plot-onion/HARVEST')
  await page.getByRole('button', { name: 'Select plots' }).click()
  for (const name of ['Sonaka terrace', 'Bhagwa slope']) await page.getByLabel(name).check()
  // The entry was opened from the onion plot, so that plot is already ticked and has to be taken
  // out.
  await page.getByLabel('Onion').uncheck()
  await page.locator('.plot-selector').getByRole('button', { name: 'Save' }).click()
  await page.fill('#harvest-quantity', '2')
  await submit(page)
  await page.getByRole('button', { name: 'Yes' }).click()
  await expect(page).toHaveURL(/CROP_SALE/)
  await expect(page.locator('.plot-selector li')).toHaveText(['Sonaka terrace', 'Bhagwa slope'])

  await page.fill('#harvest-quantity', '2')
  await page.fill('#crop-selling-price', '1500')
  await page.selectOption('#crop-selling-price-unit', 'QUINTAL')
  // The price per quintal is 1500 and the quantity of 2 counts as 20 quintals, which makes 30000.
  // A fee of the same amount leaves nothing and is refused, while a fee of 500 leaves 29500.
  await page.fill('#crop-agent-fee', '30000')
  await submit(page)
  await expect(page.getByText('Selling price can not be lower than agent fee.')).toBeVisible()
  await page.fill('#crop-agent-fee', '500')
  await expect(total(page)).toHaveText('₹ 29500')
  await submit(page)
  await expectSaved(page)
})

test('what an entry used goes out of the store, and comes back when it is corrected', async ({ page }) => {
  const water = () => page.getByRole('listitem').filter({ hasText: 'Water-soluble' })
  await signIn(page, GROWER, '/kirvo-farms/create/plot-river/FERTIGATION')
  const pick = async (quantity: string) => {
    await page.getByRole('button', { name: 'Fertilizer Cost' }).click()
    // The box is ticked only if it isn't yet, so pick can also be used when the fertilizer was
    // chosen before.
    if (!(await water().getByRole('checkbox').isChecked())) await water().getByRole('checkbox').check()
    await water().getByRole('combobox').selectOption('KILO_GRAM')
    await water().getByLabel('Quantity').fill(quantity)
    await saveDialog(page)
  }
  // The store holds 25 kilos, so 26 is refused and the dialog stays open for a new quantity. The
  // 25 that follow cost 3125, or 125 a kilo, and leave the store empty.
  await pick('26')
  await expect(page.getByText('You do not have so much in stock.')).toBeVisible()
  await water().getByLabel('Quantity').fill('25')
  await saveDialog(page)
  await expect(total(page)).toHaveText('₹ 3125')
  await submit(page)
  await expectSaved(page)

  await page.goto('/kirvo-farms/create/plot-river/FERTIGATION')
  await page.getByRole('button', { name: 'Fertilizer Cost' }).click()
  await expect(water()).toContainText('Out of Stock')
})

test('costs that somebody else has added to an entry are not saved over unasked', async ({ page }) => {
  const other = await page.context().newPage()
  await signIn(page, GROWER, '/kirvo-farms/update/activity-patil-11')
  // Both windows must have loaded the entry before either saves, or the second would already know
  // the new cost and there would be no conflict to report.
  await other.goto(page.url())
  await other.fill('#fuel-cost', '300')
  await page.fill('#fuel-cost', '50')
  await submit(other)
  await expectSaved(other)

  await submit(page)
  await expect(page.getByText('Save over the change?')).toBeVisible()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('button', { name: 'Show it' }).click()
  await page.getByRole('button', { name: 'Leave' }).click()
  await expect(page.locator('#fuel-cost')).toHaveValue('300')
})

test('photos that did not arrive keep the entry, and only they are sent again', async ({ page, faults }) => {
  await signIn(page, GROWER, '/kirvo-farms/create/plot-river/SCOUTING')
  await page.fill('#scouting-title', 'Mites under the leaves')
  // A screenshot serves as the photo, which gives a real PNG without a file on disk.
  const picture = { mimeType: 'image/png', buffer: await page.screenshot() }
  for (const name of ['one.png', 'two.png']) {
    const chooser = page.waitForEvent('filechooser')
    await page.click('.add-more-attachments')
    await (await chooser).setFiles({ name, ...picture })
  }
  await expect(page.getByRole('button', { name: 'Remove' })).toHaveCount(2)

  let sent = 0
  // Only the first upload is turned away. The first submit sends two photos and the second repeats
  // just the one that failed, which makes three; sending both again would make four.
  await page.route('**/uploads/put/*', (route) => (++sent === 1 ? route.fulfill({ status: 413 }) : route.continue()))
  await submit(page)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await submit(page)
  await expectSaved(page)
  expect(sent).toBe(3)
  // splice(0) hands over the noted faults and empties the list, so the 413 caused on purpose has
  // to be the only one.
  expect(faults.splice(0)).toEqual([expect.stringContaining('413')])
})
