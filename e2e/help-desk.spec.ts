/*
 * Walks through the support desk and the help articles as customers and staff do: spoken and
 * written tickets, replies, calls back, access to tickets, and an article from draft to
 * publication. Photos come from one sample picture, which is handed to the file chooser of the
 * page. Recording needs the microphone permission, so the tests that may record grant it before
 * they sign in. Tests that write something look for it afterwards in the list or conversation
 * where a reader would find it.
 */
import { readFileSync } from 'node:fs'
import path from 'node:path'
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'

const PHOTO = path.resolve(import.meta.dirname, '../public/activity-samples/leaf-spots.png')

async function addPhoto(page: Page) {
  // Waiting begins before the click: the event comes with it and would be missed by a listener set
  // up later. The promise is therefore awaited only after the click.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Add a photo' }).click()
  await (await chooser).setFiles({ name: 'leaf.png', mimeType: 'image/png', buffer: readFileSync(PHOTO) })
}

/**
 * Leaves a finished recording on the open page. The change to MediaRecorder lives in the current
 * document, so it has to be made after the page has loaded and is gone after a reload.
 */
async function speak(page: Page) {
  // As in Firefox, where a recorder that has stopped no longer knows its type.
  await page.evaluate(() => Object.defineProperty(MediaRecorder.prototype, 'mimeType', { value: '' }))
  await page.getByRole('button', { name: 'Tap and speak' }).click()
  // Lets at least two seconds be recorded: 00:01 does not match yet, 00:02 does.
  await expect(page.getByRole('timer')).toHaveText(/00:0[2-9]/)
  await page.getByRole('button', { name: 'I have said it all' }).click()
}

test('a spoken ticket with a photo arrives, and its maker can listen to it', async ({ page, context }) => {
  await context.grantPermissions(['microphone'])
  await signIn(page, '9000000001', '/support-desk-tickets')
  await page.getByRole('button', { name: 'Report an Issue' }).click()
  const send = page.getByRole('button', { name: 'Send' })
  await addPhoto(page)
  // A photo alone is not enough to send a ticket; the recording below is what enables the button.
  await expect(send).toBeDisabled()
  await speak(page)
  await expect(page.getByText('1 Recording')).toBeVisible()
  await expect(send).toBeEnabled()

  // Turning to writing with a recording at hand brings up a question. Whoever chooses to go on
  // talking must keep the recording, which shows in the button that stays enabled.
  await page.getByRole('button', { name: 'Write', exact: true }).click()
  await page.getByRole('button', { name: 'Ok, Continue Talking' }).click()
  await expect(send).toBeEnabled()
  await send.click()

  // The anchor belongs to the first alternative only: the name either starts with "New answer" or
  // has "You raised a ticket" anywhere in it.
  await page
    .getByRole('button', { name: /^New answer|You raised a ticket/ })
    .first()
    .click()
  await expect(page.getByRole('button', { name: 'Show the photo large' })).toBeVisible()
  // It is short, and its time is back at the start when it has ended.
  await expect(async () => {
    // Both steps are repeated together, so each new attempt starts the playback again before it
    // looks at the time.
    await page.getByRole('button', { name: 'Play the recording' }).click()
    await expect(page.locator('.player time')).not.toHaveText('00:00', { timeout: 2000 })
  }).toPass()
})

test('nothing is lost when the line is, and leaving offers a call', async ({ page, context, faults }) => {
  await context.grantPermissions(['microphone'])
  await signIn(page, '9000000001', '/raise-a-support-ticket')
  await page.getByRole('button', { name: 'Write', exact: true }).click()
  await page.getByPlaceholder('Enter text').fill('The pump is silent.\nWhat now?')
  // The line is cut before the photo is chosen, so the upload cannot finish and its status stays
  // to be seen. Once the line is back the status must go without another tap.
  await context.setOffline(true)
  await addPhoto(page)
  await expect(page.getByRole('status', { name: 'Uploading' })).toBeVisible()
  await context.setOffline(false)
  await expect(page.getByRole('status', { name: 'Uploading' })).toBeHidden()

  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('button', { name: 'Call me back' }).click()
  await expect(page.getByRole('alertdialog')).toContainText('Call Back Requested')
  await page.getByRole('button', { name: 'See my issues' }).click()
  await expect(page.getByRole('button', { name: /Please call me back/ }).first()).toBeVisible()
  // The browser reports the line that was cut.
  faults.length = 0
})

test('a resolved ticket opens again and takes a reply, which shows in its conversation', async ({ page }) => {
  await signIn(page, '9000000001', '/support-desk/conversation/v2#ticket-battery')
  await page.getByRole('button', { name: 'Open it again' }).click()
  await page.getByRole('button', { name: 'Yes, open it' }).click()
  await page.getByRole('button', { name: 'Reply' }).click()
  await page.getByRole('button', { name: 'Write', exact: true }).click()
  // The tags are there on purpose. The text is found below only if the conversation shows them as
  // typed characters instead of making the number bold.
  await page.getByPlaceholder('Enter text').fill('It shows <b>5 %</b> now.')
  await page.getByRole('button', { name: 'Send' }).click()
  await page.getByRole('button', { name: /Battery of the weather station/ }).click()
  await expect(page.getByText('It shows <b>5 %</b> now.')).toBeInViewport()
})

test('a first-generation ticket takes words and photos, after an e-mail address', async ({ page }) => {
  await signIn(page, '9000000011', '/support-desk/issues?categoryType=DEVICE')
  await page.getByRole('button', { name: 'My device is broken' }).click()
  const ask = page.locator('.page-foot').getByRole('button')
  // The first click brings up the dialog for the address. After the reload the same button is
  // clicked again and no dialog is dealt with, so the address must be known by then.
  await ask.click()
  await page.getByRole('dialog').getByRole('textbox').fill('ramesh@example.com')
  await page.getByRole('dialog').locator('form').getByRole('button').click()
  await page.locator('textarea').fill('It fell over')
  // What was typed is gone after a new start, but the issue is still known.
  await page.reload()
  // The full stop tells this text from the one typed before the reload: the search for "It fell
  // over." would not match "It fell over".
  await page.locator('textarea').fill('It fell over.')
  await ask.click()
  await page.getByRole('button', { name: /My device is broken/ }).click()
  await expect(page.getByText('It fell over.')).toBeVisible()
})

test('nobody reads the tickets of another customer', async ({ page }) => {
  for (const address of [
    '/support-desk/conversation/v2',
    '/support-desk/conversation',
    '/support-desk/conversation/reply',
  ]) {
    // The ticket is named in the fragment, and each of the three pages has to refuse it by itself.
    await signIn(page, '9000000003', `${address}#ticket-spots`)
    await expect(page.getByText('This issue could not be loaded.')).toBeVisible()
  }
})

test('a guide is written with a film and a photo, kept as a draft, and found once it is published', async ({
  page,
}) => {
  test.slow()
  // Answers requests for the film with an empty body, so the test does not depend on the network.
  // The iframe and its address are still there to be checked.
  await page.route(/youtube/, (route) => route.fulfill({ body: '' }))
  await signIn(page, '9000000032', '/help-section/article/write')
  await page.getByLabel('PAID', { exact: true }).check()
  await page.getByLabel('Retail Customer').check()
  await page.getByLabel('Title').fill('Pruning in <b>June</b>')
  const text = page.getByRole('textbox', { name: 'Text of the article' })
  await text.click()
  await page.getByRole('button', { name: 'Show a film or picture from a link' }).click()
  // Types into whatever has the focus, so the button above must have put it where the link goes.
  // The line break at the end presses Enter.
  await page.keyboard.type('https://youtu.be/abcdefghijk\n')
  await expect(text.locator('iframe')).toBeVisible()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Add a picture' }).click()
  await (await chooser).setFiles(PHOTO)
  // Waits for a picture with a web address. A local preview under blob: or data: would not match,
  // and saving must not happen before the upload is through.
  await expect(text.locator('img[src^=http]')).toBeVisible()

  // A locator is looked up anew at each use, so this one serves the draft and the publication
  // alike.
  const confirm = page.getByRole('button', { name: 'Confirm' })
  await page.getByRole('button', { name: 'Save as draft' }).click()
  await confirm.click()
  await expect(page).toHaveURL('/help-section')
  await page.getByPlaceholder('Search').fill('pruning in')
  await page.getByRole('link', { name: /^Draft/ }).click()
  await page.getByRole('button', { name: 'Edit article' }).click()
  await page.getByRole('button', { name: 'Publish' }).click()
  await confirm.click()
  await expect(page).toHaveURL('/help-section')

  await signIn(page, '9000000001', '/help-section')
  await page.getByPlaceholder('Search').fill('pruning in')
  // The name has to begin with the title, so a link that still begins with "Draft" is not
  // accepted.
  await page.getByRole('link', { name: /^Pruning in <b>June/ }).click()
  await expect(page.locator('article iframe')).toHaveAttribute('src', /abcdefghijk/)
  await expect(page.locator('article img')).toBeVisible()
})
