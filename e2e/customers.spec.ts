/*
 * Drives the customer pages in a browser: finding, adding, editing and choosing customers, their
 * credits and entitlements, and the people of an association. Each test signs in with a phone
 * number and a path to open, acts through roles and labels, and checks what the page then shows.
 * Some tests open a second window in the same browser context, where choosing another customer
 * must not redirect work begun in the first. The helpers at the top find a card by its heading and
 * pick from select boxes.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, signInByHand, test } from './app'

/**
 * A string name matches part of a heading and ignores case, so 'Godavari' finds the card of
 * 'Godavari Fruit Exports'. The locator searches anew at each use, so it stays valid while the
 * list changes.
 */
const card = (page: Page, name: string) =>
  page.getByRole('listitem').filter({ has: page.getByRole('heading', { name }) })

/**
 * The id is built from the field, as in customer-country-kirvo-select. An entry can match both as
 * an option and as plain text, and Playwright refuses to click several matches, so last() settles
 * on the one latest in the document.
 */
async function choose(page: Page, field: string, option: string) {
  await page.locator(`#${field}-kirvo-select button`).click()
  await page
    .getByRole('option', { name: option, exact: true })
    .or(page.getByText(option, { exact: true }))
    .last()
    .click()
}

test('staff find a customer by name or crop, and step in without losing their place', async ({ page }) => {
  await signIn(page, '9000000031', '/manage-customer')
  const search = page.getByRole('searchbox', { name: 'Search customers' })
  await search.fill('godav')
  // An array checks the number of matches as well as their text, so this passes only when a single
  // customer is left.
  await expect(page.getByRole('heading', { level: 2 })).toHaveText(['Godavari Fruit Exports'])
  await card(page, 'Godavari').getByRole('button', { name: /^Use/ }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('Customer: Godavari Fruit Exports')).toBeVisible()
  await expect(search).toHaveValue('godav')

  await search.fill('')
  await page.getByRole('button', { name: /^Filter/ }).click()
  await page.getByRole('button', { name: /^Crops/ }).click()
  await page.getByRole('checkbox', { name: 'Apple', exact: true }).check()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Crops - 1 selected | Varieties - 1 selected')).toBeVisible()
  await page.getByRole('button', { name: 'Apply Filter' }).click()
  await expect(card(page, 'Patil Vineyards')).toBeVisible()
  await expect(card(page, 'Godavari')).toHaveCount(0)

  await search.fill('nobody has this name')
  await expect(page.getByText('No customers found!')).toBeVisible()
})

test('a new customer’s administrator signs in, and a customer who pays gets what belongs to it', async ({ page }) => {
  await signIn(page, '9000000099', '/manage-customer')
  await page.getByRole('button', { name: 'Add customer' }).click()
  await page.fill('#customer', 'Wai Orchards')
  await page.selectOption('#customer-type', 'TRIAL')
  await page.getByLabel('Retail customer').check()
  await page.selectOption('#primary-crop', 'Grape')
  await page.fill('#total-land-size', '12.5')
  await page.fill('#customer-billing-name', 'Wai Orchards')
  await page.fill('#customer-billing-address', '12 Main Road')
  await choose(page, 'customer-country', 'India')
  await choose(page, 'customer-billing-state', 'Maharashtra')
  await choose(page, 'customer-district-city', 'Pune, Junnar')
  await page.fill('#customer-pincode', '410502')
  await page.fill('#user', 'Mala Shinde')
  await page.fill('#phone', '9812345678')
  await page.fill('#password', 'farm1234')
  await page.getByRole('button', { name: 'Add', exact: true }).click()
  await expect(page.getByText('Customer added')).toBeVisible()
  await expect(card(page, 'Wai Orchards'), 'though the list began with those who pay').toBeVisible()

  await page.getByRole('searchbox', { name: 'Search customers' }).fill('wai or')
  await page.getByRole('button', { name: /^Filter/ }).click()
  await page.getByRole('button', { name: 'Reset' }).click()
  await page.getByRole('button', { name: 'Apply Filter' }).click()
  await page.getByRole('button', { name: 'Edit Wai Orchards' }).click()
  await page.selectOption('#edit-customer-type', 'PAID')
  await expect(page.locator('#edit-customer-billing-address')).toHaveValue('12 Main Road')
  await expect(page.getByRole('switch', { name: 'Billing', exact: true })).toBeDisabled()
  await page.getByRole('button', { name: 'Update' }).click()
  await expect(page.getByRole('row', { name: 'Type TRIAL PAID' })).toBeVisible()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(card(page, 'Wai Orchards').getByText('Paid', { exact: true })).toBeVisible()

  // Staff and the new administrator use the same browser here, so the stored state is cleared
  // before signing in with the number typed into #phone above.
  await page.evaluate(() => localStorage.clear())
  await signInByHand(page, '9812345678')
  await expect(page).toHaveURL(/get-started/)
})

test('what staff write in one window stays and goes to its customer, whoever is chosen in another', async ({
  page,
}) => {
  await signIn(page, '9000000031', '/manage-customer-billing/customer-patil')
  await page.getByRole('button', { name: 'Add/Remove credits' }).click()
  await page.fill('#billing-credits', '250')

  // Pages of one context share cookies and local storage, like two windows of one browser. The
  // first stays on customer-patil with 250 typed but unsaved while Godavari is chosen here.
  const other = await page.context().newPage()
  await other.goto('/manage-customer')
  await other.getByRole('searchbox', { name: 'Search customers' }).fill('godav')
  await card(other, 'Godavari').getByRole('button', { name: /^Use/ }).click()
  await other.getByRole('button', { name: 'Confirm' }).click()
  await expect(other.getByText('Customer: Godavari Fruit Exports')).toBeVisible()

  await expect(page.locator('#billing-credits')).toHaveValue('250')
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('listitem').filter({ hasText: '250' }).first()).toContainText('Initial credits added')
})

// Runs the test for two kinds of failure. With isTaken false the line is closed before Continue is
// pressed, so the save can't leave the page. With isTaken true the line stays open but swallows
// messages, so the page can't know whether its save arrived, and it must say 'May not have been
// saved' instead of 'Not saved'.
for (const isTaken of [false, true])
  test(`a save that waits for the line never reaches the customer chosen meanwhile, ${isTaken ? 'cut off' : 'unsent'}`, async ({
    page,
  }) => {
    let isDead = false
    const cuts: (() => void)[] = []
    // Set before signIn, since only sockets created afterwards are caught, and on this page alone,
    // so the second window keeps a working line. While isDead is set, new lines are closed at once
    // and messages on open ones are dropped. Server messages pass through by themselves, but with
    // onMessage set the page's own must be sent on by hand.
    await page.routeWebSocket(/\/websocket$/, (line) => {
      if (isDead) return void line.close()
      const server = line.connectToServer()
      line.onMessage((message) => void (isDead || server.send(message)))
      cuts.push(() => void line.close())
    })
    // splice empties the list as it returns it, so each line is closed once and a later cut finds
    // only those opened since.
    const cut = () => cuts.splice(0).forEach((end) => end())

    await signIn(page, '9000000099', '/add-farm')
    await page.fill('#farm-name', 'Ankali group')
    await page.fill('#farm-size', '7')
    await page.fill('#farm-address', 'Ankali')
    isDead = true
    if (!isTaken) cut()
    await page.getByRole('button', { name: 'Continue' }).click()
    await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled()

    const other = await page.context().newPage()
    await other.goto('/manage-customer')
    await other.getByRole('searchbox', { name: 'Search customers' }).fill('godav')
    await card(other, 'Godavari').getByRole('button', { name: /^Use/ }).click()
    await other.getByRole('button', { name: 'Confirm' }).click()
    await expect(other.getByText('Customer: Godavari Fruit Exports')).toBeVisible()

    // The flag is cleared before the cut, or the page's attempt to reconnect could be closed as
    // well. In the unsent case nothing is left to close, because lines refused while dead were not
    // recorded.
    isDead = false
    cut()
    const told = isTaken ? 'May not have been saved' : 'Not saved'
    await expect(page.getByRole('alert')).toContainText(`${told}: Add farm · Patil Vineyards`)
    await expect(page.getByText('Customer: Godavari Fruit Exports')).toBeVisible()
    await expect(page.locator('#farm-name')).toHaveValue('')
    await other.goto('/farm')
    // Waiting for a first card shows that the list has loaded; without it, a count of zero could
    // pass on a page still empty.
    await expect(other.locator('.entry-card').first()).toBeVisible()
    await expect(other.getByText('Ankali group')).toHaveCount(0)
  })

test('a switch shows what the server has agreed to', async ({ page }) => {
  await signIn(page, '9000000099', '/manage-customer-entitlement')
  const nowcasting = page.getByRole('switch', { name: /^Nowcasting/ })
  await nowcasting.click()
  // The refusal is awaited before the switch is read, as an unchecked switch could also mean that
  // no answer has come yet.
  await expect(page.getByText('can not be active together')).toBeVisible()
  await expect(nowcasting).not.toBeChecked()
  await page.getByRole('switch', { name: /^Rainfall radar/ }).click()
  await expect(page.getByText('Rainfall radar switched off')).toBeVisible()
  await nowcasting.click()
  await expect(nowcasting).toBeChecked()

  // Distributors may not change what their own organisation holds.
  await signIn(page, '9000000035', '/manage-customer-entitlement')
  const dashboard = page.getByRole('switch', { name: /^Dashboard/ })
  await dashboard.click()
  await expect(page.getByText('This customer is not open to you')).toBeVisible()
  await expect(dashboard).toBeChecked()
})

test('an association adds somebody, shows them two plots and a right, and lets them go', async ({ page }) => {
  await signIn(page, '9000000006', '/admin/users')
  await card(page, 'Ashok Lokhande').scrollIntoViewIfNeeded()
  await expect(card(page, 'Prashant')).toBeVisible()
  await expect(card(page, 'Sarika Nikam'), 'an administrator of the service').toHaveCount(0)

  await page.getByRole('button', { name: 'Add person' }).click()
  await page.fill('#user-name', 'Mala Shinde')
  await page.fill('#user-phone', '9812345678')
  await page.fill('#user-password', 'farm1234')
  await page.selectOption('#user-role', 'FARM_VIEWER')
  await page.getByRole('checkbox', { name: /^Mane 1/ }).check()
  await page.getByRole('button', { name: 'Add', exact: true }).click()
  await page.getByRole('searchbox', { name: 'Search' }).fill('98123')
  const mala = card(page, 'Mala Shinde')
  await mala.getByRole('button', { name: 'Plots' }).click()
  // Mane 1 was ticked in the form for the new person, so finding it ticked here shows that adding
  // stored the plot too.
  await expect(page.getByRole('checkbox', { name: /^Mane 1/ })).toBeChecked()
  await page.getByRole('checkbox', { name: /^Kadam 1/ }).check()
  await page.getByRole('button', { name: 'Submit' }).click()
  await mala.getByRole('button', { name: 'Plots' }).click()
  await expect(page.getByRole('checkbox', { name: /^Kadam 1/ })).toBeChecked()
  await page.getByRole('button', { name: 'Cancel' }).click()

  await mala.getByRole('link', { name: 'Rights' }).click()
  const right = page.getByRole('switch', { name: /^Add farm ADD_FARM$/ })
  await right.click()
  await expect(right).toBeChecked()
  await page.goBack()
  await page.getByRole('searchbox', { name: 'Search' }).fill('98123')
  await mala.getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(mala).toHaveCount(0)
})
