import type { User } from '../../src/backend/records'
import type { AccountPublications } from '../../src/session/backend'
import type { Feeds } from '../protocol/publication'
import { world } from '../world'

const { users, customers } = world

/** The fields that a user may see of their own record. */
const ownFields = ({ _id, username, emails, createdAt, roles, user_role, ...user }: User): User => ({
  _id,
  username,
  countryCode: user.countryCode,
  emails,
  createdAt,
  roles,
  user_role,
  customer: user.customer,
  distributor: user.distributor,
  scope: user.scope,
  plotEntitlement: user.plotEntitlement,
  profile: user.profile,
})

/** The record that a field of the signed-in user names. */
const customerOf = (field: 'customer' | 'distributor'): Feeds<AccountPublications>['customerData'] =>
  function () {
    const documents = () => [customers.get(this.user?.[field])].filter((found) => !!found)
    return [
      {
        collection: 'customer',
        tables: [users.row(() => this.userId), customers.row(() => this.user?.[field])],
        documents,
      },
    ]
  }

/** Signed out, they are ready without documents. */
export const account: Feeds<AccountPublications> = {
  userData() {
    const documents = () => (this.user ? [ownFields(this.user)] : [])
    return [{ collection: 'users', tables: [users.row(() => this.userId)], documents }]
  },
  customerData: customerOf('customer'),
  distributorData: customerOf('distributor'),
}
