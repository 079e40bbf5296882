import type { AccountMethods } from '../../../src/features/common/account/backend'
import type { Handlers } from '../handlers'

export const account: Handlers<AccountMethods> = {
  auditChangePassword() {
    this.signedIn()
  },
}
