/*
 * Follows announcements from the staff form to the dashboard of a customer and back to their end.
 * Helpers build images of exact sizes and find buttons, rows, upload fields and calendar days by
 * what the page shows. The long first test provokes one form message after another, then sets
 * `line.trouble` to disturb uploads, publishing and ending, and clears it before each retry. The
 * second covers editing and cloning, and the third, on the shared farm, only reads and filters.
 */
import { Resvg } from '@resvg/resvg-js'
import type { Page } from '@playwright/test'
import { expect, readonlyTest, signIn, test } from './app'
import { followLine } from './line'

const STAFF = '9000000032'
const HERE = '/information-management/in-app-announcements'

/**
 * The form checks the dimensions of an image, so this renders a real PNG of the given size. The
 * name can be set apart from the content, to test the check on file names.
 */
const picture = (width: number, height: number, name = 'picture.png') => ({
  name,
  mimeType: 'image/png',
  buffer: new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="teal"/></svg>`,
  )
    .render()
    .asPng(),
})

/**
 * Without exact, a name also matches as part of a longer one: 'Save' would find 'Save Changes'
 * too.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const row = (page: Page, name: string) => page.getByRole('row').filter({ hasText: name })
const place = (page: Page, name: string) => page.getByRole('group', { name, exact: true })

/**
 * The day of the month in India, whatever the time zone of the machine that runs the test. It is
 * computed once, when the module loads.
 */
const today = new Intl.DateTimeFormat('en', { day: 'numeric', timeZone: 'Asia/Kolkata' }).format()

async function pickDay(page: Page, field: string, day: string, turn?: 'Next month' | 'Previous month') {
  await page.locator(field).click()
  const calendar = page.getByRole('dialog')
  if (turn) await calendar.getByRole('button', { name: turn }).click()
  // The exact match keeps day 1 from matching 10 to 19, 21 or 31.
  await calendar.getByText(day, { exact: true }).click()
}

async function choosePriority(page: Page, name: string) {
  await page.getByRole('button', { name: 'Set Announcement Priority' }).click()
  await page.getByRole('option', { name }).click()
}

test('what staff announce is checked step by step, goes out once, and shows until it ends', async ({ page }) => {
  // Triples the time limit, as this test goes through the whole life of an announcement.
  test.slow()
  const line = await followLine(page)
  await signIn(page, STAFF, HERE)
  await expect(page.getByText('Total Announcements : 14')).toBeVisible()
  await page.getByRole('link', { name: 'Add New' }).click()

  const preview = button(page, 'Preview')
  await preview.click()
  await expect(page.getByText('At least one filter should be selected')).toBeVisible()
  await page.getByText('Upload List of Customer CSV').click()
  await button(page, 'Upload CSV File').click()
  // A header and one customer id, hence the count of 1 below.
  const list = { name: 'one.csv', mimeType: 'text/csv', buffer: Buffer.from('CUSTOMER_ID\ncustomer-questions') }
  await page.getByRole('dialog').locator('input[type=file]').setInputFiles(list)
  await button(page, 'Upload').click()
  await expect(page.getByText('1 customers selected.')).toBeVisible()

  // The form names one problem at a time. An end date next month meets ten live announcements;
  // once the end is moved back to today that message gives way to the next one, about the title,
  // then the priority, then the banner.
  await pickDay(page, '#end-date-picker', '15', 'Next month')
  await preview.click()
  await expect(page.getByText('Already 10 different announcements are live')).toBeVisible()
  // The calendar opens at the month chosen before, so it has to be turned back to reach today.
  await pickDay(page, '#end-date-picker', today, 'Previous month')
  await preview.click()
  await expect(page.getByText('Please enter the characters up to 200')).toBeVisible()
  await page.getByLabel('Title for Manage Announcement Page').fill('Scale insects')
  await preview.click()
  await expect(page.getByText('Please select a priority')).toBeVisible()
  await choosePriority(page, 'Ninth')
  await preview.click()
  await expect(page.getByText('Please upload a banner image')).toBeVisible()

  const banner = page.locator('#web-file-upload-input-banner-0')
  // One pixel too wide, which is enough to be refused.
  await banner.setInputFiles(picture(321, 50))
  await expect(place(page, 'Banner on Dashboard')).toContainText('The dimension of the image should be 320*50')
  // The size is right this time; only the name in capitals differs from the upload that succeeds
  // later.
  await banner.setInputFiles(picture(320, 50, 'BANNER.PNG'))
  await expect(page.getByText('There is an error uploading image')).toBeVisible()
  // The upload gets no reply, so Preview stays disabled until the user cancels. Cancelling must
  // free the form even though the upload never finished.
  line.trouble = 'unanswered'
  await banner.setInputFiles(picture(320, 50))
  await expect(preview).toBeDisabled()
  await place(page, 'Banner on Dashboard').getByRole('button', { name: 'Cancel' }).click()
  await expect(preview).toBeEnabled()
  line.trouble = undefined
  let arrive = () => {}
  // The promise hands its resolve function to `arrive`, and the route below waits for it. The
  // upload therefore stays under way until arrive() is called, which gives a steady moment to see
  // Preview disabled.
  const held = new Promise<void>((resolve) => (arrive = resolve))
  await page.route('**/uploads/put/**', (route) => held.then(() => route.continue()))
  await banner.setInputFiles(picture(320, 50))
  await expect(preview).toBeDisabled()
  arrive()
  await expect(place(page, 'Banner on Dashboard').locator('img')).toBeVisible()
  await page.locator('#web-file-upload-input-story-0').setInputFiles(picture(1080, 1920))
  await expect(place(page, 'Upload Story').locator('img')).toBeVisible()
  await page.getByLabel('Add Story Description').fill('Look under the bark.')
  await page.getByLabel('Enter CTA Name').fill('Read more')
  await page.getByLabel('Add link to article').fill('http://example.org/a')
  await preview.click()
  await expect(page.getByText("Only secure URLs (starting with 'https://') are allowed.")).toBeVisible()
  await page.getByLabel('Add link to article').fill('https://example.org/a')
  await preview.click()
  await expect(page.locator('dl').first()).toContainText('Look under the bark.')

  const publish = button(page, 'Publish')
  // A first attempt that fails must leave the form ready for another.
  line.trouble = 'empty'
  await publish.click()
  await expect(page.getByText('Something went wrong!')).toBeVisible()
  line.trouble = undefined
  // The double click must publish once: the total goes from 14 to 15, not 16.
  await publish.dblclick()
  await expect(page.getByText('The announcement has been published successfully')).toBeVisible()
  await expect(page).toHaveURL(HERE)
  await expect(page.getByText('Total Announcements : 15')).toBeVisible()

  await signIn(page, '9000000071')
  // The story opens by itself on the dashboard and may take a while, hence the longer timeout.
  await button(page, 'I have understood').click({ timeout: 20_000 })
  await expect(page.getByRole('dialog', { name: 'News' })).toContainText('Look under the bark.')
  await page.keyboard.press('Escape')
  // After the story is closed the banner stays on the page, with the story's description as its
  // alternative text.
  await expect(page.locator('.home-page-prompts img')).toHaveAttribute('alt', 'Look under the bark.')

  await signIn(page, STAFF, HERE)
  await row(page, 'Scale insects').getByRole('button', { name: 'End' }).click()
  // When the request is refused the dialog stays open with the same announcement, so the same
  // button can be pressed again.
  line.trouble = 'refused'
  await button(page, 'Yes, End').click()
  await expect(page.getByRole('alertdialog')).toContainText('Scale insects')
  line.trouble = undefined
  await button(page, 'Yes, End').click()
  await expect(page.getByText('The announcement has been ended successfully')).toBeVisible()
  await expect(page.getByText('Total Announcements : 14')).toBeVisible()
  await expect(row(page, 'Scale insects')).toBeHidden()
  await signIn(page, '9000000071')
  // Waits for the dashboard to be there first. On a page still loading, the check for hidden
  // prompts would pass without proving anything.
  await expect(page.getByRole('heading', { name: 'Plots' })).toBeVisible()
  await expect(page.locator('.home-page-prompts')).toBeHidden()
})

test('one that runs keeps its first day; one that has ended starts another, on new days', async ({ page }) => {
  await signIn(page, STAFF, HERE)
  await row(page, 'Week of the farm: pruning').getByRole('link', { name: 'Edit' }).click()
  await page.getByLabel('Title for Manage Announcement Page').fill('Pruning week')
  await button(page, 'Save Changes').click()
  await expect(page.getByText('The changes you have made updated successfully')).toBeVisible()
  await expect(row(page, 'Pruning week')).toBeVisible()

  await row(page, 'Write down your harvest').getByRole('link', { name: 'Edit' }).click()
  await expect(page.locator('#end-date-picker')).toBeVisible()
  // A running announcement offers only its end date for change; its start is not shown.
  await expect(page.locator('#start-date-picker')).toBeHidden()
  await page.goBack()

  await page.getByRole('tab', { name: 'Completed Announcements' }).click()
  await row(page, 'Save water in May').getByRole('link', { name: 'CLONE' }).click()
  // A clone takes over the content but not usable dates, so Preview is refused until both are
  // chosen.
  await button(page, 'Preview').click()
  await expect(page.getByText('Please select a valid Start and end date!')).toBeVisible()
  await pickDay(page, '#start-date-picker', today)
  await pickDay(page, '#end-date-picker', today)
  const film = 'public/announcement/tutorial.mp4'
  // The banner refuses a film and keeps the image that came with the clone, while the story field
  // below accepts the same film.
  await page.locator('#web-file-upload-input-banner-0').setInputFiles(film)
  await expect(place(page, 'Banner on Dashboard')).toContainText('Please upload a banner image')
  await expect(place(page, 'Banner on Dashboard').locator('img')).toBeVisible()
  await page.locator('#web-file-upload-input-story-0').setInputFiles(film)
  await expect(place(page, 'Upload Story').locator('video')).toBeVisible()
  await button(page, 'Preview').click()
  await expect(page.locator('dl video')).toHaveAttribute('src', /\/uploads\/.+\.mp4$/)
  // Going back from the preview must not lose what the form held.
  await button(page, 'Edit').click()
  await expect(page.getByLabel('Title for Manage Announcement Page')).toHaveValue('Save water in May')
  // An id that does not exist leads to the empty form for a new announcement.
  await page.goto(`${HERE}/clone/gone`)
  await expect(page).toHaveURL(`${HERE}/create`)
})

readonlyTest('a filter holds for its tab; staff see for whom an announcement is', async ({ page }) => {
  await signIn(page, STAFF, `${HERE}#completed-announcements`)
  await expect(page.getByText('Total Announcements : 12')).toBeVisible()
  await page.getByRole('row').last().scrollIntoViewIfNeeded()
  // Twelve announcements and the heading row.
  await expect(page.getByRole('row')).toHaveCount(13)
  await row(page, 'New: chilling hours').getByRole('button', { name: 'View Customer' }).click()
  const target = page.getByRole('dialog', { name: "Customer's List" })
  await expect(target).toContainText('State:Maharashtra,Karnataka')
  await expect(target).toContainText('Type:No')
  // Save needs a changed priority. The dialog is then closed without saving, since other tests
  // share this farm.
  await expect(button(page, 'Save')).toBeDisabled()
  await choosePriority(page, 'Tenth')
  await expect(button(page, 'Save')).toBeEnabled()
  await target.getByRole('button', { name: 'Close' }).click()

  await button(page, 'Filter Announcements').click()
  const apply = button(page, 'Apply')
  await expect(apply).toBeDisabled()
  await pickDay(page, '#start-date', '1')
  // One date is not a range, so Apply waits for the second.
  await expect(apply).toBeDisabled()
  await pickDay(page, '#end-date', '28')
  await apply.click()
  // Checks only that the total is no longer 12, not what it has become. The other tab must still
  // show all 14.
  await expect(page.getByText('Total Announcements : 12')).toBeHidden()
  await page.getByRole('tab', { name: 'Active Announcements' }).click()
  await expect(page.getByText('Total Announcements : 14')).toBeVisible()
  await expect(button(page, 'Filter Announcements')).toBeVisible()
})
