import { readFileSync } from 'node:fs'
import path from 'node:path'
import type { Page } from '@playwright/test'
import { expect, signIn, test } from './app'

const PHOTO = path.resolve(import.meta.dirname, '../public/activity-samples/leaf-spots.png')

async function addPhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Add a photo' }).click()
  await (await chooser).setFiles({ name: 'leaf.png', mimeType: 'image/png', buffer: readFileSync(PHOTO) })
}

async function speak(page: Page) {
  await page.getByRole('button', { name: 'Tap and speak' }).click()
  await expect(page.getByRole('timer')).toHaveText('00:02')
  await page.getByRole('button', { name: 'I have said it all' }).click()
}

test('a spoken ticket with a photo arrives, and its maker can listen to it', async ({ page, context }) => {
  await context.grantPermissions(['microphone'])
  await signIn(page, '9000000001', '/support-desk-tickets')
  await page.getByRole('button', { name: 'Report an Issue' }).click()
  const send = page.getByRole('button', { name: 'Send' })
  await addPhoto(page)
  await expect(send).toBeDisabled()
  await speak(page)
  await expect(page.getByText('1 Recording')).toBeVisible()
  await expect(send).toBeEnabled()

  await page.getByRole('button', { name: 'Write', exact: true }).click()
  await page.getByRole('button', { name: 'Ok, Continue Talking' }).click()
  await expect(send).toBeEnabled()
  await send.click()

  await page
    .getByRole('button', { name: /^New answer|You raised a ticket/ })
    .first()
    .click()
  await expect(page.getByRole('button', { name: 'Show the photo large' })).toBeVisible()
  await page.getByRole('button', { name: 'Play the recording' }).click()
  await expect(page.locator('.player time')).toHaveText('00:01')
})

test('nothing is lost when the line is, and leaving offers a call', async ({ page, context, faults }) => {
  await context.grantPermissions(['microphone'])
  await signIn(page, '9000000001', '/raise-a-support-ticket')
  await page.getByRole('button', { name: 'Write', exact: true }).click()
  await page.getByPlaceholder('Enter text').fill('The pump is silent.\nWhat now?')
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
  await page.getByPlaceholder('Enter text').fill('It shows <b>5 %</b> now.')
  await page.getByRole('button', { name: 'Send' }).click()
  await page.getByRole('button', { name: /Battery of the weather station/ }).click()
  await expect(page.getByText('It shows <b>5 %</b> now.')).toBeInViewport()
})
