/*
 * Takes staff through the upkeep of seasons, ages and climatic zones, and shows that a reader
 * finds no buttons for it. The forms are first sent incomplete or wrong, then corrected and saved,
 * and the result is looked up in the list behind them. Names made from the clock keep the entries
 * of one run apart from older ones. One test makes a request fail on purpose to see what the page
 * keeps.
 */
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'
import { followLine } from './line'

const STAFF = '9000000032'
const CROP = '/information-management/crops/KIRVO_CROP_GRAPE'
/**
 * The role 'dialog' doesn't include 'alertdialog', so the questions before deleting are looked up
 * separately.
 */
const dialog = (page: Page) => page.getByRole('dialog')
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const says = (page: Page, text: string) => expect(page.getByText(text).first()).toBeVisible()
const card = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name })

test('a season gets its ages, and its properties from another variety', async ({ page }) => {
  // The last six digits of the clock repeat after 1,000,000 ms, about 17 minutes, which is enough
  // to tell apart entries made shortly after one another.
  const name = `Late ${String(Date.now()).slice(-6)}`
  await signIn(page, STAFF, CROP)
  await page.getByRole('link', { name: 'Thompson Seedless' }).click()
  await says(page, 'Seasons of Thompson Seedless (grape)')

  await button(page, 'Add season').click()
  await page.fill('#season-name', ` ${name} `)
  await button(page, 'Generate from the name').click()
  // The blanks typed around the name must not get into the key: ' Late 123456 ' ends in
  // Late_123456. The name has a single space, so replacing the first one is enough.
  await expect(page.locator('#season-key')).toHaveValue(`crop_season_management_season_name_${name.replace(' ', '_')}`)
  await button(page, 'Save').click()
  await page.getByRole('link', { name, exact: true }).click()
  await says(page, 'This season has no ages yet.')

  await button(page, 'Add age').click()
  await page.fill('#age-min', '5')
  // 5.5 is refused and 6 is taken, so the dialog must stay open with the lower age still filled
  // in.
  await page.fill('#age-max', '5.5')
  await button(page, 'Save').click()
  await says(page, 'Enter ages in years')
  await page.fill('#age-max', '6')
  await button(page, 'Save').click()
  await page.getByRole('link', { name: '5 to 6 years' }).click()
  // The page before has a button of that name, too.
  await expect(page).toHaveURL(/\/age\//)

  await button(page, 'Copy properties').click()
  await expect(page.locator('#source-set')).not.toHaveValue('')
  await page.selectOption('#source-variety', { label: 'Sonaka' })
  // No property is ticked yet, so the copy is refused. The next check shows that the source set
  // followed the change of variety.
  await button(page, 'Save').click()
  await says(page, 'Please fill out all the necessary information!')
  await expect(page.locator('#source-set')).toHaveValue(/sonaka/)
  await button(page, 'Select all').click()
  await button(page, 'Save').click()
  await says(page, 'Crop Properties copied successfully!')
  await page.getByRole('link', { name: 'West Coast Plains and Ghats' }).click()
  await says(page, 'Sandy loam')
})

test('a season is cloned, loses its ages for a while, and goes', async ({ page }) => {
  const name = `Clone ${String(Date.now()).slice(-6)}`
  await signIn(page, STAFF, `${CROP}/GRAPE_SONAKA/seasons?name=Sonaka`)
  await button(page, 'Clone season').click()
  await page.fill('#season-name', name)
  await button(page, 'Generate from the name').click()
  // The season list can be used only after a wait, yet saving straight away must still be refused,
  // because no season has been chosen.
  await expect(page.locator('#source-season')).toBeEnabled()
  await button(page, 'Save').click()
  await says(page, 'choose a variety and a season')
  await page.selectOption('#source-season', { label: 'Back pruning' })
  await button(page, 'Save').click()

  await page.getByRole('link', { name, exact: true }).click()
  await says(page, '0 to 3 years')
  await page.getByLabel('Tell ages apart').click()
  await says(page, 'Manage the variety’s properties')
  await expect(button(page, 'Add age')).toBeHidden()
  // Switching back must show the same ages again: turning the distinction off hides them but
  // doesn't delete them.
  await page.getByLabel('Tell ages apart').click()
  await says(page, '0 to 3 years')

  await page.locator('#top-nav-back').click()
  await card(page, name).getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(card(page, name)).toHaveCount(0)
})

test('a zone needs a country and whole pincodes', async ({ page }) => {
  const name = `Zone ${String(Date.now()).slice(-6)}`
  await signIn(page, STAFF, '/information-management/manage-agro-climatic-zone')
  await button(page, 'Add zone').click()
  await button(page, 'Save').click()
  await says(page, 'Choose a country')
  await page.fill('#zone-name', name)
  await page.selectOption('#zone-country', 'Nepal')
  // The second entry has five digits instead of six. The message quotes it with the blank after
  // the comma, just as it was typed.
  await page.fill('#zone-pincodes', '422001, 42200')
  await button(page, 'Save').click()
  await says(page, '“ 42200” is no pincode')
  // The comma at the end adds no empty entry, so the card counts 2 pincodes.
  await page.fill('#zone-pincodes', '422001, 422002,')
  await button(page, 'Save').click()
  await expect(card(page, name)).toContainText('Nepal - 2 Pincodes')
  await expect(dialog(page)).toBeHidden()
  await card(page, name).getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(card(page, name)).toHaveCount(0)
})

test('what was saved shows at once and stays, also while nothing newer comes', async ({ page }) => {
  // The line is followed before signing in, so that its trouble can be switched on later, in the
  // middle of the test.
  const line = await followLine(page)
  await signIn(page, STAFF, '/information-management/manage-agro-climatic-zone')
  const zone = card(page, 'Western Plateau and Hills')
  await zone.getByRole('button', { name: 'Edit' }).click()
  await page.fill('#zone-name', 'High plateau')
  // Trouble is limited to this one call, so the save itself goes through. The card must then show
  // the new name although the call is refused.
  Object.assign(line, { trouble: 'refused', only: 'getAgroClimaticZones' })
  await button(page, 'Save').click()
  await expect(card(page, 'High plateau')).toBeVisible()
  await says(page, 'The server is busy')
  line.trouble = undefined
  await button(page, 'Try again').click()
  await expect(button(page, 'Try again')).toBeHidden()
  // After the retry has succeeded, the form is opened again to make sure that the new name wasn't
  // replaced by the old one.
  await card(page, 'High plateau').getByRole('button', { name: 'Edit' }).click()
  await expect(page.locator('#zone-name')).toHaveValue('High plateau')
})

test('readers change nothing', async ({ page }) => {
  await signIn(page, '9000000036', `${CROP}/GRAPE_SONAKA/seasons`)
  await page.getByRole('link', { name: 'Forward pruning' }).click()
  await page.getByRole('link', { name: '0 to 3 years' }).click()
  // This link marks the page as drawn; the counts of 0 below would otherwise pass on an empty
  // page.
  await expect(page.getByRole('link', { name: 'West Coast Plains and Ghats' })).toBeVisible()
  // These names match as parts and without regard to case, so 'Add' also rules out 'Add season'
  // and 'Add age'.
  for (const name of ['Add', 'Copy', 'Clone', 'Edit', 'Delete'])
    await expect(page.getByRole('main').getByRole('button', { name })).toHaveCount(0)
})
