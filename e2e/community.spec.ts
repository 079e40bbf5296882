/*
 * Plays two growers against each other on one post, then a seller changing a listing. The first
 * test keeps two pages open in separate browser contexts, so what one grower does has to reach the
 * other's page without a reload. The second breaks off the listing form halfway and stays, so the
 * entries must outlive the attempt to leave. Both sign in with numbers whose records must already
 * exist.
 */
import path from 'node:path'
import { expect, signIn, test } from './app'

const PHOTO = path.resolve(import.meta.dirname, '../public/activity-samples/leaf-spots.png')

test('a post with a picture shows at once, is liked and answered by another grower, and goes for both', async ({
  page,
  browser,
  baseURL,
}) => {
  await signIn(page, '9000000001', '/network')
  await page.getByRole('button', { name: 'Create Post' }).click()
  const send = page.getByRole('button', { name: 'Post', exact: true })
  // Blanks alone count as no text: sending them shows a field error, and the dialog stays open for
  // the real entry.
  await page.getByLabel('What is on your mind?').fill('   ')
  await send.click()
  await expect(page.getByRole('dialog').locator('.field-error')).toBeVisible()
  await page.getByLabel('What is on your mind?').fill('Look at <b>this</b> leaf')
  // The wait starts before the click, because a chooser that opens while nobody listens is missed
  // and the await would time out.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Add a picture' }).click()
  await (await chooser).setFiles(PHOTO)
  await expect(page.getByRole('dialog').getByRole('img', { name: 'Picture of the post' })).toBeVisible()
  await send.click()
  // Matches the tags as literal characters, so the post is found only if its markup is shown as
  // text. Rendered as HTML, its text would lack them. The page is a parameter because both growers
  // look for the same post.
  const post = (of: typeof page) => of.getByRole('listitem').filter({ hasText: 'Look at <b>this</b> leaf' })
  await expect(post(page)).toBeInViewport()

  const other = await (await browser.newContext({ baseURL })).newPage()
  await signIn(other, '9000000003', '/network')
  await expect(post(other).getByRole('button', { name: 'Delete' })).toHaveCount(0)
  await post(other).getByRole('button', { name: /^Like/ }).click()
  await post(other).getByPlaceholder('Write a comment').fill('Leaf spot!')
  // Leaving with a comment half written raises a question. After staying, the draft must still be
  // there, since the next step sends it without typing again.
  await post(other).getByRole('button', { name: 'Asha Patil' }).click()
  await other.getByRole('button', { name: 'Stay here' }).click()
  await post(other).getByRole('button', { name: 'Comment', exact: true }).click()
  await expect(post(page).getByText('Leaf spot!')).toBeVisible()
  await expect(post(page).getByRole('button', { name: 'Like 1' })).toBeVisible()

  await post(other).getByRole('button', { name: '1 Comments' }).click()
  await expect(other.getByRole('dialog').getByText('Leaf spot!')).toBeVisible()
  await post(page).getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(post(page)).toHaveCount(0)
  await expect(other.getByRole('dialog')).toBeHidden()
  await other.context().close()
})

test('a listing moves to a place found by its name, and takes a variety of its new crop', async ({ page }) => {
  await signIn(page, '9000000007', '/kirvo-fresh')
  await page.getByRole('button', { name: 'Edit: River field' }).click()
  await page.getByRole('button', { name: 'Location' }).click()
  await page.getByPlaceholder('Enter your address').fill('barama')
  await page.getByRole('button', { name: /^Baramati/ }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  // Steps back from inside the page, where the app answers with a question instead of leaving.
  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'Stay here' }).click()
  await page.locator('#fresh-crop').selectOption('Grape')
  const sell = page.getByRole('button', { name: 'Sell crop' })
  await sell.click()
  await expect(page.getByText('Please select crop variety')).toBeVisible()
  await page.locator('#fresh-variety').selectOption({ index: 1 })
  await sell.click()
  const listing = page.getByRole('listitem').filter({ hasText: 'River field' })
  await expect(listing).toContainText('Grape')
  await expect(listing).toContainText('Baramati Maharashtra')
})
