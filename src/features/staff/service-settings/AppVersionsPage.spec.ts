// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { openQuestion } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import AppVersionsPage from './AppVersionsPage.vue'
import type { AppInformationRecord } from './backend'

test('a version that a colleague has raised is not put back unasked, also after a save', async () => {
  signedIn({ rights: ['SUPER_ADMIN'] })
  let stored: AppInformationRecord = { _id: 'app', androidVersion: '3.1', iOSVersion: '3.1' }
  // The stub keeps what is saved, so that a later read gets it back.
  answer({
    getAppInformation: () => stored,
    updateAppInformation: (information) => (stored = information),
  })
  const page = await show(AppVersionsPage)
  // Gives the title of the question that is open after submitting, and the number of updates sent
  // so far in all.
  const save = async (iOS: string) => {
    await page.get('#iOSAppVersion').setValue(iOS)
    await page.get('form').trigger('submit')
    await settled()
    return [openQuestion.value?.title, callsOf('updateAppInformation').length]
  }
  expect(await save('3.2')).toEqual([undefined, 1])
  // The page's own earlier save must not count as a colleague's change.
  expect(await save('3.3')).toEqual([undefined, 2])

  // Changes the store without the page knowing. The count then stays at 2, because the question
  // comes before the update.
  stored = { ...stored, androidVersion: '4.0' }
  expect(await save('3.4')).toEqual(['save_over_question', 2])
  openQuestion.value!.answer('no')
  await settled()
  await page
    .findAll('button')
    .find((one) => one.text() === 'Show it')!
    .trigger('click')
  // The button asks a question of its own before the field takes over 4.0.
  openQuestion.value!.answer('yes')
  await settled()
  expect(page.get<HTMLInputElement>('#androidAppVersion').element.value).toBe('4.0')
  // Now that 4.0 is shown, the same save goes through unasked and keeps it.
  expect(await save('3.4')).toEqual([undefined, 3])
  expect(stored).toMatchObject({ androidVersion: '4.0', iOSVersion: '3.4' })
})
