/*
 * Signs a test user in by publishing a customer and a user record and then setting `userId`.
 * `followAccount` runs once on loading, while the id, session values, open question, dialog and
 * toast are reset before each test.
 */
import { beforeEach } from 'vitest'
import { userId, type Customer, type User } from '@/backend'
import { closeDialog, openQuestion, toast } from '@/notices'
import { followAccount, resetSessionValues, type hasAccess, type hasEntitlement } from '@/session'
import { publish } from './backend'

interface Account {
  rights?: Parameters<typeof hasAccess>[0][]
  entitlements?: Parameters<typeof hasEntitlement>[0][]
  user?: Partial<User>
  customer?: Partial<Customer>
}

/** Signs Asha in, a grower who has finished the onboarding, with these rights and entitlements and no others. */
export function signedIn({ rights = [], entitlements = [], user, customer }: Account = {}) {
  // Overrides are spread last and shallowly: a `profile` given in `user` replaces the default one
  // whole, `onBoarded` included.
  publish('customer', { _id: 'patil', name: 'Patil', type: 'PAID', lang: 'en', entitlements, ...customer })
  publish('users', {
    _id: 'asha',
    username: '9000000001',
    roles: rights,
    customer: 'patil',
    profile: { name: 'Asha Patil', onBoarded: true },
    ...user,
  })
  userId.value = 'asha'
}

followAccount()

beforeEach(() => {
  userId.value = undefined
  resetSessionValues()
  openQuestion.value?.answer('closed')
  closeDialog()
  toast.value = undefined
})
