// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { User } from '@/backend'
import { openQuestion } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import EditScope from './EditScope.vue'

test('a change of what somebody sees begins with what they see now, and gives back no plot unasked', async () => {
  signedIn()
  const user = { _id: 'nitin', username: '9000000010', scope: { plot: ['north'] } } as User
  answer({
    getAllPlotOfCustomer: ['north', 'south', 'east'].map((_id) => ({ _id, name: _id })),
    getAllUsersFilteredByPage: [{ ...user, scope: { plot: ['south'] } }],
    updateScopeOfTheUser: undefined,
  })
  const dialog = await show(EditScope, { user })
  // The list from the backend says `south`, not the `north` of the passed user. So `north` is the
  // first box without a tick, and ticking it makes the two plots.
  await dialog.get('input[type=checkbox]:not(:checked)').setValue(true)
  // Somebody else has meanwhile taken all plots away: saving must ask first and send nothing until
  // the answer is yes.
  answer({ getAllUsersFilteredByPage: [{ ...user, scope: { plot: [] } }] })
  await dialog.get('form').trigger('submit')
  await settled()
  expect([openQuestion.value?.title, callsOf('updateScopeOfTheUser')]).toEqual(['save_over_question', []])
  openQuestion.value!.answer('yes')
  await settled()
  // The plots go out in the order of the list, whichever was ticked first.
  expect(callsOf('updateScopeOfTheUser')).toMatchObject([[{ scope: { plot: ['north', 'south'] } }]])
})
