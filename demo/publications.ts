import type { User } from '../src/backend/records'
import type { Caller } from './protocol/caller'
import type { AllPublications, Feed } from './protocol/publication'
import { type Table, unreadReplies, unseenAlerts, world } from './world'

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
const customerOf = (field: 'customer' | 'distributor'): AllPublications['customerData'] =>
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

/** The row of a table that is kept by user. */
const ownRow = <Name, Doc extends { _id: string }>(collection: Name, table: Table<Doc>) =>
  function (this: Caller): Feed<Name, Doc>[] {
    const documents = () => [table.get(this.userId)].filter((found) => !!found)
    return [{ collection, tables: [table.row(() => this.userId)], documents }]
  }

/** Every publication by its name. Signed out, those of the start are ready without documents. */
export const publications: AllPublications = {
  userData() {
    const documents = () => (this.user ? [ownFields(this.user)] : [])
    return [{ collection: 'users', tables: [users.row(() => this.userId)], documents }]
  },
  customerData: customerOf('customer'),
  distributorData: customerOf('distributor'),
  unseenALertsExistence: ownRow('unseenAlertsExists', unseenAlerts),
  issueUnreadCounts: ownRow('issueUnreadCount', unreadReplies),
}
