/*
 * Checks what the plot list tells different visitors: growers with many plots or none, one who may
 * only look, and one whose plot names contain markup. The imported test is the read-only one under
 * a shorter name, so these steps stop short of saving anything; the season dialog, for instance,
 * is confirmed without a day. Most tests sign in, pick a card by its text and read it, and a few
 * follow a tap to another page and back.
 */
import { expect, signIn, readonlyTest as test } from './app'

test('every plot tells how it is, and a tap opens it', async ({ page }) => {
  await signIn(page, '9000000001')
  const cards = page.locator('.plot-card')
  await expect(cards).toHaveCount(9)

  const vineyard = cards.first()
  await expect(vineyard.locator('.card-header')).toContainText('Thompson by the old well')
  await expect(vineyard).toContainText(/Synced \d\d \w{3} \d{4}/)
  await expect(vineyard).toContainText(/\d°C|\d °C/)
  await expect(vineyard.locator('.actionable-panel-container li')).toHaveCount(3)

  await expect(cards.filter({ hasText: 'Sonaka terrace' })).toContainText('Low Internet Connectivity')
  const tomatoes = cards.filter({ hasText: 'Tomatoes at the gate' })
  await expect(tomatoes).toContainText('no device')
  await expect(tomatoes).toContainText(/add transplantation date/i)

  await vineyard.locator('.crop').getByRole('button', { name: 'Learn more' }).click()
  const help = page.getByRole('dialog', { name: 'Learn more' })
  await expect(help).toContainText('Growth stages')
  // The help button sits inside a card that opens its plot when tapped, so this proves that its
  // click didn't open the plot as well.
  await expect(page).toHaveURL('/dashboard')
  await help.getByRole('button', { name: 'Close' }).click()

  await vineyard.locator('.card-header').click()
  await expect(page).toHaveURL('/plot-dashboard-v3/plot-thompson/current/my-sensors')
})

test('the plots need no texts but their own', async ({ page }) => {
  // The handler neither answers nor passes the request on, so these texts never arrive. It has to
  // be set before signing in, or the page could have fetched them already.
  await page.route('**/i18n/pages.*', () => {})
  for (const [mobile, plot] of [
    ['9000000001', 'Sonaka terrace'],
    ['9000000006', ''],
    ['9000000009', ''],
  ] as const) {
    await signIn(page, mobile)
    await expect(page.locator('.plot-card', { hasText: plot }).first()).toBeVisible()
    await expect(page.locator('.shine')).toHaveCount(0)
    // innerText is read once without retrying, hence the waits above. The pattern catches keys of
    // three parts, such as add_plot_title, and lets a name with one underscore pass.
    expect(await page.locator('#app').innerText()).not.toMatch(/\b[a-z]+_[a-z]+_\w+/i)
  }
})

test('names are text, whatever they hold', async ({ page }) => {
  await signIn(page, '9000000041')
  // The name holds two traps: <b> would vanish if it were inserted as HTML, and $& would turn into
  // the matched text if the name were used as a replacement string in replace().
  await expect(page.locator('.plot-card')).toContainText('Plot <b>7</b> $&')
  await page.goto('/farm')
  await expect(page.locator('main')).toContainText('Hill <Orchard> & Garden')
})

test('a season that is over ends on the day that the grower picks', async ({ page }) => {
  await signIn(page, '9000000001')
  const onions = page.locator('.plot-card', { hasText: 'Onions behind the shed' })
  await onions.getByRole('button', { name: 'End season' }).click()
  const dialog = page.getByRole('dialog', { name: 'End season' })
  // No day has been picked, so the dialog must refuse and stay open, and the season goes on.
  await dialog.getByRole('button', { name: 'Confirm' }).click()
  await expect(dialog).toContainText('Please pick the day')
  await expect(page).toHaveURL('/dashboard')
})

test('the irrigation advice says yes, no, or how old it is', async ({ page }) => {
  await signIn(page, '9000000002')
  const card = (name: string) => page.locator('.plot-card', { hasText: name })
  await expect(card('Well block').locator('.irrigation')).toContainText('Irrigate')
  await expect(card('Stony slope')).toContainText('Irrigation advisory updated 2 days ago')
})

test('who has no plot, or only tries the service, sees where to begin', async ({ page }) => {
  await signIn(page, '9000000003')
  await expect(page.locator('.plot-card .actionable-panel-container li').first()).toBeVisible()
  await expect(page.locator('.plot-card').first()).toContainText('no device')
})

test('who may only look finds nothing that would be refused', async ({ page }) => {
  await signIn(page, '9000000010')
  // This button shows that the page is drawn; without the wait, the missing 'Add plot' could just
  // mean that nothing had loaded.
  await expect(page.getByRole('button', { name: 'Scouting' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Add plot' })).toHaveCount(0)
  await page.getByRole('button', { name: 'Apple terraces' }).click()
  // Again the visible heading comes first, so that the absent button is judged on a finished page.
  await expect(page.getByRole('heading', { name: 'Soil Moisture' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'End season' })).toHaveCount(0)
})

test('who comes back to fifty plots finds the one that was opened', async ({ page }) => {
  await signIn(page, '9000000006')
  const plot = page.getByRole('button', { name: 'Kadam 4' })
  await plot.click()
  await page.getByRole('button', { name: 'Back' }).last().click()
  // This assertion doesn't scroll by itself, so it passes only if the list came back to the
  // position of the opened plot.
  await expect(plot).toBeInViewport()
})
