/*
 * Follows staff as they build up a crop and then change an existing set of crop knowledge. The
 * first test creates a crop and two varieties, each visible before the next step uses it. The
 * second edits one or two fields at a time and checks that the untouched ones survive the save.
 */
import { expect, signIn, test } from './app'

const CROPS = '/information-management/crops'
const [SEASON, AGE, ZONE] = [
  'season-grape-forward-pruning-grape-sonaka',
  'age-grape-forward-pruning-bearing-grape-sonaka',
  'zone-western-plateau',
]
const SET = `${CROPS}/KIRVO_CROP_GRAPE/GRAPE_SONAKA/season/${SEASON}/age/${AGE}/zone/${ZONE}/property/property-grape-sonaka_${SEASON}_${AGE}_${ZONE}`

test('a crop gets its varieties, the second as a copy of the first', async ({ page }) => {
  await signIn(page, '9000000032', CROPS)
  await page.getByRole('button', { name: 'Add crop' }).click()
  // The locator is evaluated anew at each use, so it serves every dialog opened in this test.
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Crop').fill('  ')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await expect(dialog.getByText('more than blanks')).toBeVisible()
  await dialog.getByLabel('Crop').fill('Dragon fruit')
  await dialog.getByRole('button', { name: 'Submit' }).click()
  await page.getByRole('link', { name: 'Dragon fruit' }).click()

  // The order matters: the first variety is added from nothing, and the second is offered as a
  // clone once there is one to copy.
  for (const [offer, name] of [
    ['Add variety', 'Red'],
    ['Clone variety', 'White'],
  ] as const) {
    await page.getByRole('button', { name: offer }).click()
    await dialog.getByLabel('Variety').fill(name)
    await dialog.getByRole('button', { name: 'Submit' }).click()
    await expect(page.locator('.tile-grid').getByText(name)).toBeVisible()
  }
})

test('what staff change of a set shows at once, and what they leave stays', async ({ page }) => {
  await signIn(page, '9000000032', SET)
  const dialog = page.getByRole('dialog')
  const save = () => dialog.getByRole('button', { name: 'Submit' }).click()

  await page.getByRole('button', { name: 'Manage properties' }).click()
  await dialog.getByLabel('Yield in ton/acre').fill('12.5')
  await save()
  await expect(dialog).toBeHidden()
  await expect(page.getByText('12.5 ton/acre')).toBeVisible()
  // The soil was not edited, so it must still be there after the yield alone was changed.
  await expect(page.getByText('Sandy loam')).toBeVisible()

  await page.getByRole('button', { name: 'Manage stages' }).click()
  // An end of 90 makes the first stage run into another, and the save is refused with the dialog
  // still open. An end of 55 clears the overlap.
  await dialog.locator('#stage-end-0').fill('90')
  await save()
  await expect(page.getByText('One or more stage GDD range is overlapping')).toBeVisible()
  await dialog.locator('#stage-end-0').fill('55')
  await dialog.locator('#stage-name-0').fill('After pruning')
  await save()
  await expect(dialog).toBeHidden()
  const stage = page.getByRole('listitem').filter({ hasText: 'After pruning' })
  await expect(stage).toContainText('55')
  // The pest was attached to the stage before, and renaming the stage must not lose it.
  await expect(stage).toContainText('Nematode - Grape')
})
