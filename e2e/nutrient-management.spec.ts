/*
 * Adds a fertilizer through the staff dialog, whose Save is disabled at first, and finds it in the
 * list.
 */
import { expect, signIn, test } from './app'

test('staff add a fertilizer once its contents are numbers', async ({ page }) => {
  await signIn(page, '9000000032', '/information-management/nutrient-management')
  await page.getByRole('link', { name: 'Fertilizer List' }).click()
  await page.getByRole('button', { name: 'Add New Fertilizer' }).click()
  const dialog = page.getByRole('dialog')
  const save = dialog.getByRole('button', { name: 'Save' })
  await expect(save).toBeDisabled()
  await dialog.getByLabel('Key').fill('FERTILIZER_OWN')
  // The message speaks of positive numbers, yet it also appears for 1.234. 12.5 is accepted and
  // must show in the new row.
  await dialog.getByLabel('Potassium value').fill('1.234')
  await expect(dialog.getByText('Value must be positive')).toBeVisible()
  await dialog.getByLabel('Potassium value').fill('12.5')
  await dialog.getByRole('radio', { name: 'Potassium' }).check()
  await save.click()
  await expect(dialog).toBeHidden()
  await expect(page.getByRole('row', { name: 'FERTILIZER_OWN' })).toContainText('12.5')
})
