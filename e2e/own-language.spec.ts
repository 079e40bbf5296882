/*
 * Runs one long journey per language, from sign-up through planting to an irrigation entry, with
 * numbers entered in that language's own digits. The fields are expected to turn them into Latin
 * digits. The two languages also differ in how the text arrives, as finished characters or through
 * a composition, so both kinds of input are covered.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app'

/** Some keyboards hand over each digit, others write it under the cursor first. */
async function handOver(page: Page, text: string) {
  // insertText raises an input event without key events, so a field that listens for keys alone
  // would miss the digit.
  for (const digit of text) await page.keyboard.insertText(digit)
}
async function compose(page: Page, text: string) {
  // The composition is sent over the DevTools protocol, which ties it to Chromium. It grows by one
  // character, '1', '12', '120', with the cursor at its end, and the last call commits the whole.
  const keyboard = await page.context().newCDPSession(page)
  for (let end = 1; end <= text.length; end++)
    await keyboard.send('Input.imeSetComposition', {
      text: text.slice(0, end),
      selectionStart: end,
      selectionEnd: end,
    })
  await keyboard.send('Input.insertText', { text })
}

for (const [language, zero, hand, soil, grape, seasons] of [
  ['Marathi', '०', handOver, 'रेताड', 'द्राक्ष', ['गोडी छाटणी', 'खरड छाटणी']],
  ['Tamil', '௦', compose, 'மணல்', 'திராட்சை', ['முன் கவாத்து', 'பின் கவாத்து']],
] as const)
  test(`a newcomer signs up, waters and notes a cost in the words and digits of ${language} alone`, async ({
    page,
  }) => {
    test.slow()
    // The ten digits of a script follow one another in Unicode, so adding the value to the code of
    // its zero gives the digit: 5 in Marathi is '५'. Other characters stay, and 2.5 becomes '२.५'.
    const own = (text: string) =>
      text.replace(/\d/g, (digit) => String.fromCharCode(zero.charCodeAt(0) + Number(digit)))
    const type = async (field: string, number: string) => {
      // Selecting first gives the field the focus and lets the new number replace what is there.
      await page.locator(field).selectText()
      await hand(page, own(number))
      await expect(page.locator(field)).toHaveValue(number)
    }
    const paste = (field: string, text: string) =>
      page.locator(field).evaluate((element, copied) => {
        // A paste event made by script inserts nothing by itself, so the code reaches the field
        // through the page's own handler, which has to pick the digits out of the message.
        const clipboardData = new DataTransfer()
        clipboardData.setData('text', copied)
        element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
      }, own(text))
    const choose = async (field: string, option: string) => {
      await page.click(`#onboarding-${field}-select-kirvo-select button`)
      await page.locator('.kirvo-search-select-option', { hasText: option }).click()
    }

    await page.goto('/?skip=1')
    await page.click('.language-change-btn')
    await page.getByRole('radio', { name: language }).click()
    await page.click('#save-language')
    // The prefix 96 keeps these numbers apart from those starting with 97 in the onboarding tests.
    await type('#mobile-number', `96${String(Date.now()).slice(-8)}`)
    await page.click('#submit-mobile')
    await paste('#otp', 'Kirvo: 123456')
    await page.click('#submit-otp')
    await page.fill('#password', 'Green1.')
    await page.fill('#confirm-password', 'Green1.')
    await page.click('#submit-new-password')

    await page.click('#start-filling-details')
    await page.fill('#onboarding-name', 'Asha Kale')
    await choose('country', 'India')
    await choose('state', 'Maharashtra')
    await choose('city', 'Niphad')
    await type('#onboarding-pincode', '422303')
    await type('#total-land-size', '6')
    await page.click('#onboarding-v4-submit-personal-details')
    await page.fill('#farm-name', 'Kale Farm')
    await type('#farm-size', '6')
    await page.fill('#farm-address', 'By the canal, Niphad')
    await page.click('#onboarding-v4-submit-farm-details')
    await page.fill('#plot-name', 'North terrace')
    await type('#plot-size', '2.5')
    await page.click('#onboarding-v4-submit-plot-details')
    await page.click('#onboarding-v4-submit-device-opt-in')
    await page.locator('.soil-option').getByText(soil, { exact: true }).click()
    await page.click('#onboarding-v4-submit-soil-selection')
    await page.locator('.crop-option').getByText(grape, { exact: true }).click()
    await page.click('#onboarding-v4-submit-crop-selection')
    await expect(page.locator('h1:visible')).toContainText(grape)
    await page.click('#onboarding-v4-submit-variety-selection')
    // A list demands the same number of options in the same order.
    await expect(page.locator('#select-crop-season option')).toHaveText([...seasons])
    await page.click('#onboarding-v4-submit-crop-growing-details-selection')
    await page.click('#onboarding-v4-finish-onboarding')
    await expect(page).toHaveURL('/dashboard')

    await page.reload()
    await page.click('.floating-scroll-animated-div')
    await page.click('[href$="/IRRIGATION"]')
    await type('#activity-irrigation-quantity', '1200')
    await type('#activity-irrigation-cost', '499.5')
    // The total equals the cost alone; the quantity of 1200 does not enter it.
    await expect(page.locator('.total-bar b')).toHaveText('₹ 499.5')
    await page.click('.total-bar button')
    await expect(page).toHaveURL('/dashboard')
    await expect(page.getByText('₹ 499.5')).toBeVisible()
  })
