/*
 * Checks the plot lists a customer may meet: the older one, the one for many farms, and the
 * newest, which an entitlement switches on or off. Different users stand for the different lists,
 * since the account decides which one opens. Some tests only look; others remove a shared plot,
 * set a first day, mark a favourite or switch an entitlement, and then look at the list again, at
 * times after a fresh load.
 */
import { expect, readonlyTest, signIn, test } from './app'

readonlyTest(
  'the list that older customers know: devices first, their stages and readings at a glance',
  async ({ page }) => {
    await signIn(page, '9000000009')
    await expect(page.getByRole('heading', { name: 'Your plots' })).toBeVisible()
    const card = (name: string) => page.locator('.plot-card', { hasText: name })
    // Taking the first card tests the order too: a plot with a device has to lead the list.
    const vineyard = page.locator('.plot-card').first()
    await expect(vineyard).toContainText('Old vineyard')
    await expect(vineyard.locator('[aria-current=step]')).toContainText('.')
    await expect(vineyard).toContainText(/\d°C/)
    // How much there is to do depends on the weather.
    await expect(vineyard.locator('.actionable-panel-container li').first()).toContainText(/\p{L}/u)
    // A plot whose device is silent stays on the list and says what to do about it.
    await expect(card('Far onions')).toContainText("Please recharge the device's battery.")
    await expect(card('Far onions').getByRole('img', { name: 'No signal' })).toBeVisible()
    await expect(card('Chillies')).toContainText('Expense')

    await vineyard.locator('.card-header').click()
    await expect(page).toHaveURL(/\/plot-select\/plot-more\//)
  },
)

readonlyTest('who has bought no list is told so', async ({ page }) => {
  await signIn(page, '9000000089')
  await expect(page.getByText("You don't have access for this feature.")).toBeVisible()
})

test('a plot of somebody else leaves the list, and does not come back', async ({ page }) => {
  await signIn(page, '9000000009')
  const remove = page.getByRole('button', { name: 'Remove from my list' })
  // Cancelled the first time. That the same button can be pressed again shows that the plot has
  // stayed.
  await remove.click()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await remove.click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('The plot is no longer on your list.')).toBeVisible()
  await expect(page.getByText('Plots shared with you')).toBeHidden()
  await page.reload()
  // Some plot must be there before the button is judged, since on a blank page it counts as hidden
  // as well.
  await expect(page.locator('.plot-card').first()).toBeVisible()
  await expect(remove).toBeHidden()
})

test('many farms: one list at a time, a season that gets its first day, and a new favourite', async ({ page }) => {
  await signIn(page, '9000000086')
  const cards = page.locator('.plot-card')
  await expect(cards).toHaveCount(2)
  // The option is looked for on the whole page, not inside the box that was clicked.
  const choose = async (name: string) => {
    await page.click('#enterprise-plot-filter-select-kirvo-select button')
    await page.getByRole('option', { name }).click()
  }
  await choose('Green-Valley Farm')
  await expect(cards).toHaveCount(3)

  const tomatoes = cards.filter({ hasText: 'Tomatoes on the slope' })
  await expect(tomatoes.getByRole('button', { name: 'Watch the video' })).toBeVisible()
  await tomatoes.getByRole('button', { name: 'Transplanting date' }).click()
  const sheet = page.getByRole('dialog', { name: 'Tomatoes on the slope' })
  await expect(sheet).toContainText('Without the transplanting date')
  // No date is picked here, so the sheet goes with what it offers. The second click must neither
  // disturb the saving nor land on the card beneath, which would open the plot; the address is
  // checked for that below.
  await sheet.getByRole('button', { name: 'Submit' }).dblclick()
  await expect(sheet).toBeHidden()
  await expect(tomatoes.getByRole('button', { name: 'Transplanting date' })).toBeHidden()
  await expect(page).toHaveURL('/dashboard')

  await tomatoes.locator('.favourite').click()
  await choose('Favourites')
  // Three cards, with the tomatoes just marked among them.
  await expect(cards).toHaveCount(3)
  await expect(cards.filter({ hasText: 'Chillies' }).getByRole('button', { name: 'Transplanting date' })).toBeVisible()
  await choose('Shared Plots')
  await page.getByRole('button', { name: 'Remove from my list' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  // The only shared plot has gone, and the list says so instead of staying blank.
  await expect(page.getByText('You do not have any plots shared.')).toBeVisible()

  await page.getByRole('button', { name: 'Activity' }).click()
  await expect(page).toHaveURL('/kirvo-farms/create/DIRECT')
})

test('a new grower is shown around', async ({ page }) => {
  await signIn(page, '9000000088', '/get-started')
  await page.click('#start-filling-details')
  await page.click('#onboarding-v4-finish-onboarding')
  const step = page.locator('.coach-mark')
  for (const text of ['Add another plot', 'Tap a plot', 'What to do on this plot', 'Write down']) {
    // Each text is awaited before its button is pressed, so a slow change of step cannot make one
    // click hit the step before. The order of the texts is the order of the tour.
    await expect(step).toContainText(text)
    await step.getByRole('button').click()
  }
  await expect(step).toBeHidden()
  await page.locator('.plot-card .card-header').click()
  await expect(page).toHaveURL(/\/plot-/)
})

test('what a customer has bought decides at the next start', async ({ page }) => {
  const title = page.locator('#plot-select-v2-container h1')
  await signIn(page, '9000000099')
  // A plain string must match the whole heading, so "Your plots" would not pass here.
  await expect(title).toHaveText('Plots')
  await page.goto('/manage-customer-entitlement')
  const newest = page.getByRole('switch', { name: /^Newest plot list/ })
  await newest.click()
  // The switch has to show its new state before the page is left, or the change might not have
  // been taken in.
  await expect(newest).not.toBeChecked()
  // Loading the address afresh is the next start: only now does the older list take over.
  await page.goto('/dashboard')
  await expect(title).toHaveText('Your plots')
})
