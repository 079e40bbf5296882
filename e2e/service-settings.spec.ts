/*
 * Checks three pages of the service settings: billing plans, applications waiting for approval,
 * and app versions. Two tests make changes as one account and look for the result in the list; the
 * last signs in as another that may look at plans and requests but finds no buttons to change
 * them.
 */
import { expect, signIn, test } from './app'

const HOME = '/information-management'

test('a plan is refused without prices, added, and changed in its own currency', async ({ page }) => {
  await signIn(page, '9000000099', `${HOME}/billing-plan`)
  await page.getByRole('button', { name: 'Add billing plan' }).click()
  // Locators are looked up anew at each use, so this one serves the adding dialog and later the
  // editing one.
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Plan name').fill('Small farms')
  for (const id of ['main', 'satellite', 'polyhouse', 'nursery'])
    await dialog.locator(`#billing-plan-${id}-unit-price`).fill('99.5')
  const last = dialog.locator('#billing-plan-soil-moisture-unit-price')
  // A negative price keeps the dialog open, while 0 is accepted below. The other four prices are
  // valid, so only this field can be the cause.
  await last.fill('-1')
  await dialog.getByRole('button', { name: 'Save' }).click()
  await expect(dialog).toBeVisible()
  await last.fill('0')
  await dialog.getByRole('button', { name: 'Save' }).click()
  const added = page.getByRole('listitem').filter({ hasText: 'Small farms' })
  await expect(added).toContainText('99.5')
  // A price of zero has to be shown as 0 and not left blank.
  await expect(added.locator('dd').last()).toHaveText('0')

  await page.getByRole('button', { name: 'Edit billing plan: Export estates' }).click()
  await dialog.getByLabel('Plan name').fill('Estates abroad')
  await dialog.getByRole('button', { name: 'Save' }).click()
  // Only the name was changed, so the plan must still be in USD after saving.
  await expect(page.getByRole('listitem').filter({ hasText: 'Estates abroad' })).toContainText('USD')
})

test('an approved application leaves the requests', async ({ page }) => {
  await signIn(page, '9000000099', `${HOME}/developer-app-approval`)
  const row = page.getByRole('row').filter({ hasText: 'Rain Diary' })
  await row.getByRole('button', { name: 'Approve' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(row).toBeHidden()
  await page.getByRole('tab', { name: 'Current Apps' }).click()
  // The same locator now finds the application in the other tab, where it was hidden from the
  // requests before.
  await expect(row).toContainText('APPROVED')
})

test('who only reads sees plans and requests and decides nothing', async ({ page }) => {
  await signIn(page, '9000000032', `${HOME}/billing-plan`)
  await expect(page.getByText('Enterprise')).toBeVisible()
  // Matches part of the name, so it covers both the adding button and the editing ones.
  await expect(page.getByRole('button', { name: /billing plan/ })).toHaveCount(0)
  await page.goto(`${HOME}/developer-app-approval`)
  await expect(page.getByText('Rain Diary')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Approve' })).toHaveCount(0)
  await page.goto(`${HOME}/manage-app-version`)
  await expect(page.getByText('Only administrators')).toBeVisible()
})
