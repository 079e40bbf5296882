/*
 * Follows what the home page puts before a user: news stories, banners, questions about plots, and
 * articles that staff publish there. The accounts differ because each is met with other prompts
 * after signing in. Dialogs replace one another quickly, so the tests wait for a text to appear or
 * go before pressing a button that the next dialog may have too.
 */
import path from 'node:path'
import { expect, signIn, test } from './app'

const PICTURE = path.resolve(import.meta.dirname, '../public/leaf.png')

test('news play once; a banner plays its own, and a card leads to its article', async ({ page }) => {
  await signIn(page, '9000000070')
  await page.getByRole('button', { name: 'I have understood' }).click({ timeout: 20_000 })
  const stories = page.getByRole('dialog', { name: 'News' })
  await expect(stories).toContainText('Your vines are in bloom')
  await page.keyboard.press('Escape')
  await expect(stories).toBeHidden()

  const news = page.locator('.home-page-prompts')
  // Slides out of view carry tabindex -1, so this finds the one on display. It is evaluated at
  // each use and follows the bullets, whose nth() counts from zero.
  const shown = news.locator('button.slide-content:not([tabindex="-1"])')
  await news.locator('[class*=bullet] button').nth(1).click()
  await expect(shown.getByRole('img')).toHaveAttribute('alt', /mildew/)
  await shown.click()
  await expect(stories).toContainText('Damp nights are coming')
  await page.keyboard.press('Escape')

  await news.locator('[class*=bullet] button').nth(4).click()
  await expect(shown).toContainText('How deep do roots drink?')
  await shown.click()
  await expect(page).toHaveURL(/article\/irrigation-basics\?prompt=/)
  await page.goBack()
  // Coming back from the article must not play the news again, so the stories have to stay hidden
  // once the banner is there.
  await expect(shown).toBeVisible()
  await expect(stories).toBeHidden()
})

test('questions about the plots come one kind after the other, and the app starts anew after a new season', async ({
  page,
}) => {
  // Triples the time limit, as the test goes through a long row of dialogs and a restart.
  test.slow()
  await signIn(page, '9000000071')
  const dialog = page.getByRole('dialog')
  const button = (name: string | RegExp) => dialog.getByRole('button', { name }).first()
  await expect(dialog).toContainText('Have you harvested?', { timeout: 25_000 })
  await button('Yes, harvested').click()
  await expect(dialog).toContainText('Guavas')
  await button('No').click()

  await button('Yes, pruned').click()
  await button('Submit').click()
  // Waits until this plot's question has gone, so that 'Ask me later' answers the next one.
  await expect(dialog).not.toContainText('Old vines')
  await button('Ask me later').click()

  await button('Yes, irrigated').click()
  await button('Save').click()
  await expect(dialog).toContainText('Please enter water amount.')
  await button('Save without details').click()
  await expect(dialog).not.toContainText('Tomatoes at the well')
  // The wait starts before the click, because a load that came before anyone listened would be
  // missed and the test would hang.
  const restart = page.waitForEvent('load')
  await button('No').click()
  await restart
  await expect(page.getByRole('heading', { name: 'Plots' })).toBeVisible()
})

test('staff put an article on the home page of those it is for, and take it away', async ({ page }) => {
  await signIn(page, '9000000032', '/help-section/article/leaf-colours')
  await page.getByRole('button', { name: 'Publish On HomePage' }).click()
  const publish = page.getByRole('button', { name: 'Preview and publish' })
  const sheet = page.getByRole('dialog')
  // In each row the first entry is the button to open and the rest are the boxes to tick, so 'Type
  // of Customer' gets three ticks.
  for (const [field, ...values] of [
    ['Type of Customer', 'demo', 'Trial', 'Paid'],
    ['Category of Customer', 'Retail'],
    ['Languages', 'English'],
  ]) {
    await page.getByRole('button', { name: field }).click()
    for (const value of values) await sheet.getByLabel(value, { exact: true }).check()
    await sheet.getByRole('button', { name: 'Select', exact: true }).click()
  }
  await page.locator('#prompt-expiry').click()
  await sheet.getByRole('button', { name: 'Next month' }).click()
  await sheet.getByText('15', { exact: true }).click()
  await page.getByLabel('Enter the text to be displayed').fill('Yellow leaves?')
  await page.getByLabel('Add a tag').fill('Leaves')
  // force skips the checks that an element is visible and not covered, which a styled radio button
  // can fail.
  await page.getByRole('radio', { name: 'With a picture' }).check({ force: true })
  // The picture is still missing here although everything else is filled in, so publishing must
  // not be possible yet.
  await expect(publish).toBeDisabled()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Select Image' }).click()
  await (await chooser).setFiles(PICTURE)
  await publish.click()
  await page.getByRole('button', { name: 'PUBLISH', exact: true }).click()
  const remove = page.getByRole('button', { name: 'Remove HomePage Banner' })
  await expect(remove).toBeVisible()

  await signIn(page, '9000000071')
  await page.getByRole('button', { name: /Yellow leaves/ }).click()
  await expect(page).toHaveURL(/leaf-colours\?prompt=/)

  await signIn(page, '9000000032', '/help-section/article/leaf-colours')
  await remove.click()
  await page.getByRole('button', { name: 'Yes, Remove' }).click()
  await expect(page.getByRole('button', { name: 'Publish On HomePage' })).toBeVisible()
})
