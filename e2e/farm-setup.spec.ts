/*
 * Drives the farm and plot pages in a browser, from listing and adding farms to renaming, sharing,
 * retiring and refitting single plots. A test signs in as the user whose data it needs, lands on
 * the page under test, acts through labels and field ids, and then waits for the outcome on the
 * page. Locators look the page up anew at each use, so one made before a change also serves after
 * it. Where an absence is expected, something visible is mostly awaited first, because an empty
 * page would pass too.
 */
import { expect, signIn, test } from './app'

const ASSOCIATION = '9000000006'
const FARM = '/farm/farm-krishna-1?name=Nandgaon'

test('farms come page by page, each once; a new one stands among them', async ({ page }) => {
  await signIn(page, ASSOCIATION, '/farm')
  const names = page.locator('.entry-card h2')
  // The tenth card, index 9, tells that the first page of farms has come. Without this wait, the
  // last card scrolled to next might not be the end of that page, and the following page might not
  // be asked for.
  await expect(names.nth(9)).toBeAttached()
  await names.last().scrollIntoViewIfNeeded()
  await expect(page.getByText('Walwa group')).toBeAttached()
  // The names are read once, without waiting, so no placeholder may be left by then.
  await expect(page.locator('.entry-skeleton')).toHaveCount(0)
  const shown = await names.allTextContents()
  // A set drops repeats: twelve cards with one farm twice would give 11 against 12.
  expect(new Set(shown).size).toBe(shown.length)

  await page.getByRole('button', { name: 'Add Farm' }).click()
  await page.fill('#farm-name', 'Budhgaon group')
  await page.fill('#farm-size', '12.5')
  // The wheel turns where the mouse stands, here over the size field that has just been filled.
  // The 12.5 Acres expected at the end show that scrolling has not altered the number.
  await page.hover('#farm-size')
  await page.mouse.wheel(0, 100)
  await page.fill('#farm-address', 'Budhgaon')
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page).toHaveURL('/farm')
  // The list starts anew after the form, so the further farms have to be scrolled for again.
  await expect(names.nth(9)).toBeAttached()
  await names.last().scrollIntoViewIfNeeded()
  await expect(page.locator('.entry-card', { hasText: 'Budhgaon group' })).toContainText('12.5 Acres')
})

test('a farm whose saving had no answer is made once, however often one tries', async ({ page }) => {
  /** Answers wait here until the second try. */
  let waiting: (() => void)[] | undefined = []
  // Id of the latest createNewFarm call, empty until the page has sent one. A second try that
  // sends the call again replaces it.
  let held = ''
  // Only sockets opened after this line are routed, so it has to come before the sign-in.
  await page.routeWebSocket(/\/websocket$/, (line) => {
    const server = line.connectToServer()
    line.onMessage((message) => {
      const { method, id } = JSON.parse(String(message))
      if (method === 'createNewFarm') held = id
      // With a handler in place nothing is forwarded by itself; leaving this out would cut the app
      // off from the server.
      server.send(message)
    })
    server.onMessage((message) => {
      const { msg, id } = JSON.parse(String(message))
      // Only the result of the farm call is kept back. Other messages pass, so the connection
      // looks healthy while this one answer is missing.
      if (waiting && msg === 'result' && id === held) waiting.push(() => line.send(message))
      else line.send(message)
    })
  })
  await signIn(page, ASSOCIATION)
  // The clock is replaced before the form is loaded, so that the timers of that page obey it.
  await page.clock.install()
  await page.goto('/add-farm')
  await page.fill('#farm-name', 'Ankali group')
  await page.fill('#farm-size', '7')
  await page.fill('#farm-address', 'Ankali')
  await page.getByRole('button', { name: 'Continue' }).click()
  // The call must have left before the clock jumps, or the wait for its answer might not have
  // begun.
  await expect.poll(() => held, 'the farm is on its way').not.toBe('')
  // Fires the timers due within fifteen seconds without spending that time.
  await page.clock.runFor(15_000)
  await expect(page.getByText('No answer yet')).toBeVisible()
  await page.getByRole('button', { name: 'Try again' }).click()
  const late = waiting
  // Clearing comes before the release: from here on results go straight to the page, and those
  // collected in late follow at once. An answer that came between the click and this line is in
  // the same array and is not lost.
  waiting = undefined
  for (const answer of late) answer()
  await expect(page).toHaveURL('/farm')
  await page.locator('.entry-card').last().scrollIntoViewIfNeeded()
  // Two cards would mean that the second try had made a second farm.
  await expect(page.locator('.entry-card', { hasText: 'Ankali group' })).toHaveCount(1)
})

test('renaming a plot shows what changes and leaves its size alone', async ({ page }) => {
  await signIn(page, ASSOCIATION, FARM)
  await page.getByRole('button', { name: 'Edit Bhosale 1' }).click()
  await expect(page.locator('#edit-size')).toHaveValue('2.5')
  // A name of nothing but blanks counts as no name.
  await page.fill('#edit-name', '   ')
  await expect(page.getByRole('button', { name: 'Update' })).toBeDisabled()
  await page.fill('#edit-name', 'Bhosale by the canal ')
  await page.getByRole('button', { name: 'Update' }).click()
  const question = page.getByRole('alertdialog')
  // The row holds the old and the new value side by side, and \s* spans whatever blank lies
  // between the two cells. The size, which was not touched, therefore reads 2.5 twice.
  await expect(question.getByRole('row', { name: 'Name' })).toHaveText(/Bhosale 1\s*Bhosale by the canal/)
  await expect(question.getByRole('row', { name: 'Size' })).toHaveText(/2\.5\s*2\.5/)
  await question.getByRole('button', { name: 'Confirm' }).click()

  // Without exact, the edit button of the plot would match as well, since its name contains the
  // plot's.
  await page.getByRole('button', { name: 'Bhosale by the canal', exact: true }).click()
  await expect(page.locator('.plot-facts').first()).toContainText('2.5 Acres')
})

test('a plot is shared with the people chosen, and nobody chosen is offered again', async ({ page }) => {
  await signIn(page, ASSOCIATION, FARM)
  const plot = page.locator('.entry-card', { hasText: 'Salunkhe 1' })
  await plot.getByRole('button', { name: 'Share' }).click()
  // Devanagari digits for the beginning of 9000000004. They must find the same person as Latin
  // ones would.
  await page.fill('#share-plot-search', '९०००००००')
  const results = page.locator('.results li')
  await results.filter({ hasText: 'Farhan Sheikh' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Sharing has been saved.')).toBeVisible()

  await plot.getByRole('button', { name: 'Share' }).click()
  // A list with one pattern also demands that exactly one person is chosen.
  await expect(page.locator('.chosen li')).toHaveText([/Farhan Sheikh - 9000000004/])
  await page.locator('#share-plot-search').click()
  // Some result must be there first; a list still empty would satisfy the count of zero below.
  await expect(results.first()).toBeVisible()
  await expect(results.filter({ hasText: 'Farhan Sheikh' })).toHaveCount(0)
})

test('taking a plot out of use ends its season, here and on its dashboard', async ({ page }) => {
  await signIn(page, ASSOCIATION, '/farm/farm-krishna-1/plot/plot-krishna-2')
  const crop = page.locator('dd', { hasText: 'Pomegranate' })
  // Seen once here, so that its absence further down means it has gone.
  await expect(crop).toBeVisible()
  await page.getByRole('button', { name: 'Inactivate plot' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText(/The season has ended\..*status/)).toBeVisible()
  await expect(page.getByText('Inactive', { exact: true })).toBeVisible()
  await expect(crop).toHaveCount(0)

  await page.getByRole('button', { name: 'Activate plot' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  // Exact matters: a loose search ignores case and would find "active" inside "Inactive".
  await expect(page.getByText('Active', { exact: true })).toBeVisible()
  await page.goto('/dashboard')
  // The plot is in use again, yet its ended season has not come back with it.
  await expect(page.locator('.plot-card', { hasText: 'Salunkhe 1' })).not.toContainText('Pomegranate')
})

test('a device leaves the plot, and with it what depends on it', async ({ page }) => {
  await signIn(page, '9000000099', '/farm/farm-orchard/plot/plot-peppers')
  await expect(page.getByText('Depth of the soil sensors')).toBeVisible()
  await page.getByRole('button', { name: /^Detach/ }).click()
  await expect(page.getByRole('alertdialog')).toContainText('The season ends for good')
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('There is no device on this plot.')).toBeVisible()
  // A new crop is offered only now that the season has gone with the device.
  await expect(page.getByRole('button', { name: 'Add new crop' })).toBeVisible()
  await expect(page.getByText('Depth of the soil sensors')).toHaveCount(0)
})

test('another soil shows at once, and a crop can only gain degree days', async ({ page }) => {
  await signIn(page, '9000000001', '/farm/farm-sahyadri/plot/plot-sonaka')
  // The sheet is opened anew for each entry, and the entry is sought inside it, so equal words
  // elsewhere on the page do not count.
  const choose = async (entry: string) => {
    await page.getByRole('button', { name: 'More' }).click()
    await page.locator('.bottom-sheet').getByText(entry).click()
  }
  await choose('Edit soil type')
  await page.selectOption('#plot-soil-type', { label: 'Silt clay' })
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.locator('#snackbar-container')).toContainText('soil type is saved')
  await expect(page.locator('.plot-details')).toContainText('Silt clay')

  await choose('Update total GDD')
  // The value is read only once below; read too early, an empty field would become 0.
  await expect(page.locator('#current-gdd')).toHaveValue(/^\d+$/)
  const current = Number(await page.inputValue('#current-gdd'))
  await page.getByText('By growth stage').click()
  await page.selectOption('#gdd-stage', { index: 2 })
  // The stage chosen fills in a total above zero. Going back to a plain number empties the field
  // again, so the suggestion is not carried over.
  await expect(page.locator('#new-total-gdd')).toHaveValue(/^[1-9]\d*$/)
  await page.getByText('By a number').click()
  await expect(page.locator('#new-total-gdd')).toHaveValue('')
  // The current total itself is refused: from 500, another 500 fails and 510 is taken.
  await page.fill('#new-total-gdd', String(current))
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.locator('#snackbar-container')).toContainText('above the current one')
  await page.fill('#new-total-gdd', String(current + 10))
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.locator('#snackbar-container')).toContainText('new total is saved')
  await choose('Update total GDD')
  await expect(page.locator('#current-gdd')).toHaveValue(String(current + 10))
})

test('drip lines take whole emitters, and show their new measure at the next look', async ({ page }) => {
  await signIn(page, '9000000002', '/farm/farm-jadhav/plot/plot-v2-soil')
  const open = async () => {
    await page.getByRole('button', { name: 'More' }).click()
    await page.locator('.bottom-sheet').getByText('Edit drip details').click()
  }
  const save = () => page.getByRole('button', { name: 'Save' }).click()
  const toast = page.locator('#snackbar-container')

  await open()
  const count = Number(await page.inputValue('#emitter-count'))
  await page.fill('#emitter-count', `${count}.5`)
  await save()
  await expect(page.getByText('Please enter a whole number')).toBeVisible()
  // Had 8.5 been cut down to the old 8, this message would appear. The refusal has to come from
  // the check for whole numbers.
  await expect(toast).not.toContainText('Nothing was changed')
  await page.fill('#emitter-count', String(count))
  await save()
  await expect(toast).toContainText('Nothing was changed')
  await page.fill('#emitter-count', String(count + 1))
  await save()
  await expect(toast).toContainText('drip details are saved')
  // Opening the sheet again shows whether it starts from the saved count or from the old one.
  await open()
  await expect(page.locator('#emitter-count')).toHaveValue(String(count + 1))
})
