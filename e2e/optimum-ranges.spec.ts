/*
 * Checks two staff pages on optimum ranges: which choices a range depends on, and which colours a
 * status accepts.
 */
import { expect, readonlyTest, signIn, test } from './app'

const RANGES = '/information-management/optimum-range/default'

readonlyTest('ranges of soil moisture follow soil and device, the others the stages of a crop', async ({ page }) => {
  await signIn(page, '9000000032', RANGES)
  await page.getByRole('link', { name: 'Primary Soil Moisture' }).click()
  await expect(page.getByText('Start GDD:')).toBeVisible()
  // With a device chosen, soil moisture is no longer split by growth stage, so the GDD line goes
  // and soil states such as VERY_DRY appear.
  await page.getByLabel('Device').selectOption('SM Unit')
  await expect(page.getByText('Start GDD:')).toBeHidden()
  await expect(page.getByRole('cell', { name: 'VERY_DRY' })).toBeVisible()
})

test('growers see a status in the colour that staff give it', async ({ page }) => {
  await signIn(page, '9000000032', '/information-management/manage-optimum-range-color-status')
  await page.getByRole('button', { name: 'Manage status and colour codes' }).click()
  const dialog = page.getByRole('dialog')
  const colour = dialog.getByLabel('Colour').first()
  // A colour name is refused, though CSS would know it; a # with six hex digits passes and shows
  // on the page.
  await colour.fill('green')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await expect(page.getByText('Invalid colour code found')).toBeVisible()
  await colour.fill('#123456')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await expect(dialog).toBeHidden()
  await expect(page.getByText('#123456')).toBeVisible()
})
