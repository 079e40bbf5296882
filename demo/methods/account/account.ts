/*
 * Handles two requests about the caller's own account, both of which start from the signed-in
 * user.
 */
import type { AccountMethods } from '../../../src/features/common/account/backend'
import { users } from '../../world'
import type { Handlers } from '../handlers'

const ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

export const account: Handlers<AccountMethods> = {
  auditChangePassword() {
    this.signedIn()
  },

  addEmailToUser(address) {
    const { _id } = this.signedIn()
    if (typeof address !== 'string' || !ADDRESS.test(address)) this.fail(400, 'page_signup_email_valide_error')
    // The whole list is replaced, so earlier addresses go, and the new one starts unverified.
    users.update(_id, { emails: [{ address, verified: false }] })
  },
}
