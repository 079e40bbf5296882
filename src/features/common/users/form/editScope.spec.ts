// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { User } from '@/backend'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import EditScope from './EditScope.vue'

test('a change of what somebody sees begins with what they see now, not with what the list knew', async () => {
  signedIn()
  const user = { _id: 'nitin', username: '9000000010', scope: { plot: ['north'] } } as User
  answer({
    getAllPlotOfCustomer: ['north', 'south', 'east'].map((_id) => ({ _id, name: _id })),
    getAllUsersFilteredByPage: [{ ...user, scope: { plot: ['south'] } }],
    updateScopeOfTheUser: undefined,
  })
  const dialog = await show(EditScope, { user })
  await dialog.get('input[type=checkbox]:not(:checked)').setValue(true)
  await dialog.get('form').trigger('submit')
  await settled()
  expect(callsOf('updateScopeOfTheUser')).toMatchObject([[{ scope: { plot: ['north', 'south'] } }]])
})
