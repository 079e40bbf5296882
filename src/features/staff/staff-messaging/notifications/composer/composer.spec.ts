// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { openQuestion } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import type { NotificationRecord } from '../backend'
import Composer from './Composer.vue'
import { compositionOf } from './composition'

const content = { id: 'a', languages: ['en'], title: 'Rain', description: 'Soon', link: '', banner: '' }
/**
 * Months count from 0, so this is the fifth of February at 3 PM, the time the question has to
 * name.
 */
const at = { isNotificationScheduled: true, notificationScheduleTime: new Date(2099, 1, 5, 15) }

// The last column is how the question must begin; undefined means that none may be asked.
test.each<[string, Partial<NotificationRecord>, string | undefined]>([
  ['a draft goes out now', { saveAsDraft: true }, 'It goes out now'],
  ['a draft goes out at its time', { saveAsDraft: true, ...at }, 'It goes out on 05/02/2099 03:00 PM'],
  ['what waits for its time already is only changed', at, undefined],
])('changes are saved once it is clear that %s', async (_, stored, said) => {
  signedIn()
  answer({ editNotificationComposer: null })
  const start = compositionOf({ title: 'Rain', notification: [content], ...stored })
  const page = await show(Composer, { start, editedId: 'n1' })
  const save = page.findAll('button').find((button) => button.text() === 'Save Changes')!
  await save.trigger('click')
  await settled()
  const text = openQuestion.value?.text
  // Only the beginning is compared. Without an expected text the whole text is taken, so any
  // question would fail that row.
  expect(text?.slice(0, said?.length)).toBe(said)
  // Where a question is open nothing may be saved yet; without one the save has already gone out.
  expect(callsOf('editNotificationComposer')).toHaveLength(said ? 0 : 1)
  openQuestion.value?.answer('yes')
  await settled()
  // One call in every row: the answer releases the waiting save, and a save that needed no
  // question isn't repeated.
  expect(callsOf('editNotificationComposer')).toHaveLength(1)
})
