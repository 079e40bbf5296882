/*
 * Checks two tools for developers: the authorization page that sends a browser back to an
 * application with a code, and the debug page that lists device messages. The first test goes from
 * a wrong password to a granted code, then through two refusals; the second compares device ids
 * before and after another device is chosen.
 */
import { expect, PASSWORD, readonlyTest as test, signIn } from './app'

test('an application gets its code only through the backend, and only where it is registered', async ({
  page,
  baseURL,
  faults,
}) => {
  // The state holds an encoded ampersand and has to come back as a%26b; decoded on the way, it
  // would split into two parameters.
  const ask = (redirect: string, client = 'field-notes') =>
    page.goto(`/oauth/authorize?client_id=${client}&state=a%26b&redirect_uri=${encodeURIComponent(redirect)}`)
  await ask(`${baseURL}/oauth/sample-application`)
  await page.fill('[name=email]', 'asha.patil@example.com')
  await page.fill('[name=password]', `not ${PASSWORD}`)
  await page.press('[name=password]', 'Enter')
  await expect(page.getByRole('alert')).toBeVisible()
  await page.fill('[name=password]', PASSWORD)
  await page.press('[name=password]', 'Enter')
  await page.getByRole('button', { name: 'authorize' }).click()
  await expect(page).toHaveURL(/\/oauth\/sample-application\?code=[\w-]+&state=a%26b$/)

  await ask('https://elsewhere.example/')
  await page.getByRole('button', { name: 'authorize' }).click()
  await expect(page.getByText('not registered for this redirect address')).toBeVisible()
  await ask(`${baseURL}/oauth/sample-application`, 'app-rain-diary')
  await page.getByRole('button', { name: 'authorize' }).click()
  await expect(page.getByText('has not been approved')).toBeVisible()
  // The browser notes the refusal, and that these pages have no icon.
  faults.length = 0
})

test('messages of one device never stand among those of another', async ({ page }) => {
  await signIn(page, '9000000004', '/debug-data')
  const messages = page.locator('.panel pre')
  const devices = async () => {
    const list: { deviceId: string }[] = JSON.parse(await messages.innerText())
    return [...new Set(list.map(({ deviceId }) => deviceId))]
  }
  await expect(messages).toContainText('deviceId')
  const before = await devices()
  expect(before).toHaveLength(1)
  await page.locator('#debug-device-kirvo-select button').click()
  await page.getByRole('option').nth(2).click()
  // Waiting for the old id to vanish and then for any deviceId keeps devices() from parsing the
  // previous list or a panel not yet filled.
  await expect(messages).not.toContainText(before[0]!)
  await expect(messages).toContainText('deviceId')
  expect(await devices()).toHaveLength(1)
})
