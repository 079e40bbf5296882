/*
 * Answers a subscription with a list of feeds, each a collection name, the tables it depends on
 * and a `documents` function. Nothing is read from the world while the list is built: `documents`
 * reads the caller and the tables anew at each call, so rights and user are those of that moment.
 * Feeds about the caller give an empty list when signed out, while the others go through
 * `signedIn`, `need` or `may` first.
 */
import type { User } from '../src/backend/records'
import type { AllPublications } from './protocol/publication'
import {
  actions,
  alarmRecord,
  alarms,
  alertNews,
  alertNewsTables,
  billingPlans,
  customerOfDevice,
  devices,
  everyFewSeconds,
  messagesOf,
  ownPlots,
  type Table,
  tickets,
  unreadReplies,
  world,
} from './world'

const { users, customers, farms, plots } = world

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
    // A lookup that finds nothing is dropped here, so the list holds one record or none and never
    // an undefined entry.
    const documents = () => [customers.get(this.user?.[field])].filter((found) => !!found)
    return [
      {
        collection: 'customer',
        tables: [users.row(() => this.userId), customers.row(() => this.user?.[field])],
        documents,
      },
    ]
  }

/** Every publication by its name. Signed out, those of the start are ready without documents. */
export const publications: AllPublications = {
  userData() {
    const documents = () => (this.user ? [ownFields(this.user)] : [])
    return [{ collection: 'users', tables: [users.row(() => this.userId)], documents }]
  },
  customerData: customerOf('customer'),
  distributorData: customerOf('distributor'),
  // The user id goes to `alertNewsTables` as a function, so it is read when asked for and not
  // fixed at the time of subscribing.
  unseenALertsExistence() {
    const documents = () => (this.user ? [alertNews(this.user)] : [])
    return [{ collection: 'unseenAlertsExists', tables: alertNewsTables(() => this.userId), documents }]
  },
  issueUnreadCounts() {
    const documents = () => (this.userId ? [unreadReplies(this.userId)] : [])
    return [{ collection: 'issueUnreadCount', tables: [tickets], documents }]
  },
  deviceData({ deviceSerialNo }, limit) {
    const documents = () => {
      const user = this.signedIn()
      const customer = customers.get(user.customer)
      // Either the customer's entitlement or the user's own right opens the data. Nothing tests
      // the result of `need`, so the guard relies on it throwing.
      if (!customer?.entitlements?.includes('ENABLE_DEVICE_DATA_VIEWER')) this.need('VIEW_DEVICE_DATA')
      const device = devices.get(deviceSerialNo)
      // A device of another customer gets the same 404 as one that does not exist, so the answer
      // does not tell them apart.
      if (!device || customerOfDevice(device) !== user.customer) return this.fail(404, 'Unknown device')
      // Turns whatever the client sent into a whole count from 0 up: 20.7 becomes 20, while -3,
      // undefined and 'abc' become 0.
      return messagesOf(device, Math.max(0, Math.trunc(Number(limit) || 0)))
    }
    return [{ collection: 'DeviceTelemetry', tables: [devices, everyFewSeconds], documents }]
  },
  authorizedOAuth: () => [],
  allRuleAlerts() {
    const documents = () => {
      // Without the right this is `false`, which equals no customer id, so the list comes out
      // empty instead of the subscription failing.
      const customer = this.may('VIEW_RULE') && this.signedIn().customer
      return alarms.find((alarm) => alarm.customer === customer).map(alarmRecord)
    }
    return [{ collection: 'rules', tables: [alarms], documents }]
  },
  getALLBillingPlan() {
    // The comma runs the check first and then yields the plans; swapping the two would read before
    // checking.
    const documents = () => (this.need('VIEW_INFORMATION_MANAGEMENT'), billingPlans.all())
    return [{ collection: 'billingPlan', tables: [billingPlans], documents }]
  },
  actions(limit) {
    // The other feeds of this publication derive from this list, so farms, plots and people are
    // named only if a shown action refers to them.
    const shown = () => {
      const user = this.need('VIEW_ACTION')
      const own = new Set(ownPlots(user).map(({ _id }) => _id))
      // Sorting comes before cutting: with a limit of 2 and actions of May, July and June, those
      // of July and June remain.
      return actions
        .find(({ plot }) => own.has(plot))
        .sort((a, b) => b.createdOn.getTime() - a.createdOn.getTime())
        .slice(0, Math.max(0, Math.trunc(Number(limit) || 0)))
    }
    // Many actions share a farm or plot, so the ids go through a set and each is named once. Ids
    // without a row are left out.
    const named = (table: Table<{ _id: string; name: string }>, field: 'farm' | 'plot') => () =>
      [...new Set(shown().map((action) => action[field]))].flatMap((id) => {
        const row = table.get(id)
        return row ? [{ _id: row._id, name: row.name }] : []
      })
    /** The caller's own record comes with `userData`. */
    const people = () =>
      [...new Set(shown().map(({ creator }) => creator))]
        .filter((id) => id !== this.userId)
        .map((_id) => {
          // A creator without a record or profile still gets a document, with both profile fields
          // undefined.
          const { name, imageUrl } = users.get(_id)?.profile ?? {}
          return { _id, profile: { name, imageUrl } }
        })
    const tables = [actions]
    return [
      { collection: 'actions', tables, documents: () => shown().map(({ customer: _customer, ...row }) => row) },
      { collection: 'farm', tables, documents: named(farms, 'farm') },
      { collection: 'plot', tables, documents: named(plots, 'plot') },
      { collection: 'users', tables, documents: people },
    ]
  },
}
