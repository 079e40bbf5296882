/*
 * Serves the staff pages for customers: listing, creating and changing them, switching
 * entitlements, and reading their change log. The writing methods settle rights and input first
 * and change the world afterwards, as nothing here undoes a write halfway. What a caller may reach
 * depends on whether they see all customers or work for a distributor, and that is asked anew in
 * each call. Changes to a customer end with a note in the log that getCustomerUpdateLogs reads.
 */
import { randomUUID } from 'node:crypto'
import { protectedCustomers } from '../../../public/settings.json'
import type { Customer, CustomerType, Right, User } from '../../../src/backend/records'
import type { CustomersMethods, EntitlementChange } from '../../../src/features/staff/customers/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { passwordDigest, setPassword } from '../../protocol/passwords'
import {
  billingPlans,
  changeCredits,
  changedFields,
  crops,
  cropKinds,
  customerLogs,
  enterCustomer,
  entitlementCatalogue,
  entitlements,
  homeOf,
  keepPastBills,
  listedCustomer,
  looksAfter,
  maySwitch,
  newestFirst,
  noteCustomerChange,
  ownCustomer,
  rights,
  seesAllCustomers,
  sendHome,
  world,
} from '../../world'
import type { Handlers } from '../handlers'
import { checkAccount, isName, publicFields } from './accounts'

/**
 * Entries on one page of the change log.
 */
const LOGS = 20

/**
 * Suggestions for the form, sent by getCustomerEntitlementMap. createNewCustomer does not read
 * them: it stores the entitlements it is given, after checking them.
 */
const startsWith: Partial<Record<CustomerType, string[]>> = {
  DEMO: entitlements.demo,
  TRIAL: entitlements.basic,
  PAID: entitlements.full,
  DISTRIBUTOR: entitlements.basic,
  SUPPORT: ['ENABLE_MANAGE_USER', 'ENABLE_AUDIT'],
}

/** The first user of a customer manages it. */
const firstUsers: Partial<Record<CustomerType, [role: string, rights: readonly Right[]]>> = {
  DISTRIBUTOR: ['DISTRIBUTOR', rights.distributor],
  SUPPORT: ['SUPPORT_L1', ['VIEW_USER', 'MANAGE_USER', 'VIEW_CUSTOMER']],
}

/** Staff and distributors: who works with customers at all. */
function customerStaff(caller: Caller): User {
  const user = caller.signedIn()
  // Looks at user.distributor and not at user.customer, because a distributor's user who has
  // entered a grower has that grower as customer.
  const works = seesAllCustomers(user) || world.customers.get(user.distributor)?.type === 'DISTRIBUTOR'
  return works ? user : caller.fail(403, 'You are not allowed to do this')
}

/**
 * A type that stays the same passes unchecked, so a distributor can still edit the other fields of
 * a customer whose type they could not choose.
 */
function checkType(caller: Caller, type: CustomerType | undefined, before?: CustomerType) {
  if (type === before) return
  const user = caller.signedIn()
  const special = type === 'DISTRIBUTOR' || type === 'SUPPORT'
  // DISTRIBUTOR and SUPPORT can be chosen just for a new customer and by a super admin. Changing
  // DEMO to DISTRIBUTOR has a before, so it is refused even to them.
  const known = special ? !before && caller.may('SUPER_ADMIN') : ['DEMO', 'TRIAL', 'PAID'].includes(type ?? '')
  if (!known || (type === 'PAID' && !maySwitch(user, 'ENABLE_BILLING')))
    caller.fail(403, 'You may not choose this type of customer')
}

/**
 * Each key must be in the catalogue and open to this caller. An empty list passes, since every is
 * true for it.
 */
const checkEntitlements = (caller: Caller, keys: readonly string[]) =>
  keys.every(
    (key) => entitlementCatalogue.some(({ entitlement }) => entitlement === key) && maySwitch(caller.signedIn(), key),
  ) || caller.fail(403, 'You may not give or take this entitlement')

/**
 * Takes away first and adds afterwards, so a key in both lists ends up held. Held A and B, deleted
 * A, added B and C gives B and C, each once.
 */
const withChange = (held: readonly string[], { added, deleted }: Pick<EntitlementChange, 'added' | 'deleted'>) => [
  ...new Set([...held.filter((key) => !deleted.includes(key)), ...added]),
]

/**
 * Cuts long text at 200 characters and turns anything but a string into undefined.
 */
const text = (value: unknown) => (typeof value === 'string' ? value.slice(0, 200) : undefined)
/**
 * Copies the listed fields and no others, so a form cannot slip in credits or the like this way.
 */
const billingOf = (given: object) =>
  Object.fromEntries(
    [
      'billingName',
      'billingAddress',
      'billingAddressLine',
      'pincode',
      'billingCountry',
      'billingState',
      'billingDistrict',
      'town',
      'billingPlan',
      'GSTNumber',
    ].flatMap((field) => {
      const value = text((given as Record<string, unknown>)[field])
      // A missing field is left out rather than set to undefined, so an update leaves the stored
      // value alone. An empty string is kept and blanks the field.
      return value === undefined ? [] : [[field, value]]
    }),
  ) as Partial<Customer>

export const customers: Handlers<CustomersMethods> = {
  updateCustomerForSuperAdmin(customerId) {
    // Uses the _id of the customer that listedCustomer returned, so entering happens after that
    // check.
    enterCustomer(this.signedIn()._id, listedCustomer(this, customerId)._id)
  },

  getDistributors() {
    const user = customerStaff(this)
    return world.customers
      .find((customer) => customer.type === 'DISTRIBUTOR' && looksAfter(user, customer))
      .map(({ _id, name }) => ({ _id, name }))
  },

  getKirvoCropsAndVarietiesList() {
    this.signedIn()
    return cropKinds.all().map(({ identifier, crop, varieties }) => ({ identifier, crop, variety: varieties }))
  },

  uniqueCustomerIdsWithCropAndVarieties({ selectedCrops, selectedVarieties }) {
    const user = customerStaff(this)
    // Crops with a harvest date no longer count. Crop and variety must both be selected, so an
    // empty list of either finds nothing.
    const growing = crops.find(
      ({ crop, harvestDate }) =>
        !harvestDate &&
        selectedCrops.includes(crop.cropIdentifier ?? '') &&
        selectedVarieties.includes(crop.varietyIdentifier ?? ''),
    )
    // A customer with several matching crops is named once, and those the caller does not look
    // after are dropped.
    return [...new Set(growing.map(({ customer }) => customer))].filter((id) => {
      const customer = world.customers.get(id)
      return customer && looksAfter(user, customer)
    })
  },

  getTimezones() {
    this.signedIn()
    return ['Asia/Kolkata', 'Asia/Kathmandu', 'Asia/Dubai', 'Africa/Nairobi', 'Europe/Madrid', 'America/Los_Angeles']
  },

  getALLBillingPlan() {
    customerStaff(this)
    return billingPlans.all().map(({ _id, name }) => ({ _id, name: name ?? _id }))
  },

  getCropListForAddCustomer() {
    this.signedIn()
    return cropKinds.all().map(({ crop }) => ({ crop }))
  },

  allEntitlement() {
    customerStaff(this)
    return entitlementCatalogue
  },

  getCustomerEntitlementMap(type) {
    customerStaff(this)
    // A type without suggestions gets an empty list.
    return { entitltments: startsWith[type] ?? [] }
  },

  createNewCustomer(given) {
    this.need('MANAGE_CUSTOMER')
    const staff = customerStaff(this)
    checkType(this, given.customerType)
    checkEntitlements(this, given.entitlements)
    if (!isName(given.customerName)) this.fail(400, 'A customer needs a name')
    checkAccount(this, given)
    const home = homeOf(staff)
    // Staff who see all customers may name a distributor, and an empty choice means none. For a
    // distributor's user the choice is ignored and their own home is used.
    const distributor = seesAllCustomers(staff) ? given.customerDistributor || undefined : home?._id
    if (distributor && world.customers.get(distributor)?.type !== 'DISTRIBUTOR') this.fail(404, 'Unknown distributor')

    // Users of these two kinds get a distributor field below and skip onboarding.
    const isStaff = given.customerType === 'DISTRIBUTOR' || given.customerType === 'SUPPORT'
    const customer = world.customers.insert({
      _id: randomUUID(),
      name: given.customerName.trim(),
      type: given.customerType,
      category: given.customerCategory as Customer['category'],
      createdOn: new Date(),
      credits: 0,
      distributor,
      entitlements: [...new Set(given.entitlements)],
      ...billingOf(given),
      primaryCrop: text(given.primaryCrop),
      timezone: text(given.timezone),
      lang: text(given.lang),
      internationalization: given.internationalization,
      isTestAccount: !!given.isTestAccount,
      isInfluentialCustomer: !!given.isInfluentialCustomer,
      isKirvoXCustomer: !!given.isKirvoXCustomer,
      totalLandSize: Number(given.totalLandSize) || undefined,
    })
    // DEMO, TRIAL and PAID have no entry in firstUsers, so their first user becomes a
    // CUSTOMER_ADMIN with the grower's rights.
    const [role, held] = firstUsers[given.customerType] ?? ['CUSTOMER_ADMIN', rights.grower]
    // The rights are copied into a new array, so that a later change to this user cannot reach the
    // shared list. For a distributor or support customer, the distributor field holds the
    // customer's own _id.
    const user = world.users.insert({
      _id: randomUUID(),
      username: given.username,
      countryCode: given.countryCode,
      emails: given.email ? [{ address: given.email, verified: false }] : undefined,
      createdAt: new Date(),
      roles: [...held],
      user_role: role,
      customer: customer._id,
      ...(isStaff && { distributor: customer._id }),
      scope: { plot: [] },
      plotEntitlement: {},
      profile: { name: given.name.trim(), lang: given.lang || 'en', ...(isStaff && { onBoarded: true }) },
    })
    // The password is stored apart from the user record, as a digest and under the _id just made.
    setPassword(user._id, passwordDigest(given.password))
    noteCustomerChange(staff, customer._id, {
      methodName: 'createNewCustomer',
      type: 'CUSTOMER_ADD',
      updatedData: { entitlements: { added: customer.entitlements, deleted: [] } },
    })
  },

  // The entitlements are split off as change, because they arrive as lists to add and delete and
  // not as a value to store.
  updateCustomer({ entitlements: change, ...given }) {
    const staff = this.need('MANAGE_CUSTOMER')
    const before = ownCustomer(this, given._id)
    if (protectedCustomers.includes(before._id)) this.fail(403, 'Nobody edits this customer')
    checkType(this, given.type, before.type)
    if (!isName(given.name)) this.fail(400, 'A customer needs a name')
    // A form that sends no ssl keeps the stored value.
    const ssl = given.ssl === undefined ? before.ssl : Number(given.ssl) || 0
    // A missing value and 0 count as equal, so saving a customer without ssl does not ask for
    // MANAGE_SSL.
    if ((ssl ?? 0) !== (before.ssl ?? 0)) this.need('MANAGE_SSL')
    const distributor = given.distributor || undefined
    // The distributor is checked when it changes, which lets distributors save their own
    // customers. Taking it away is a change too, and needs somebody who sees all customers.
    if (distributor !== before.distributor) {
      const isKnown = !distributor || world.customers.get(distributor)?.type === 'DISTRIBUTOR'
      if (!isKnown || !seesAllCustomers(staff)) this.fail(403, 'You may not choose this distributor')
    }
    // Taking an entitlement away needs the same permission as giving it.
    if (change) checkEntitlements(this, [...change.added, ...change.deleted])

    const isNoLongerPaid = before.type === 'PAID' && (given.type === 'TRIAL' || given.type === 'DEMO')
    const update: Partial<Customer> = {
      name: given.name.trim(),
      type: given.type,
      ...billingOf(given),
      distributor,
      ssl,
      primaryCrop: text(given.primaryCrop),
      timezone: text(given.timezone),
      lang: text(given.lang),
      totalLandSize: Number(given.totalLandSize) || undefined,
      category: given.category as Customer['category'],
      isTestAccount: !!given.isTestAccount,
      isInfluentialCustomer: !!given.isInfluentialCustomer,
      isKirvoXCustomer: !!given.isKirvoXCustomer,
    }
    // Compared before anything is written, while before still has the old values. The credits are
    // added here for the log alone; changeCredits does the clearing.
    const changedData = changedFields(before, { ...update, ...(isNoLongerPaid && { credits: 0 }) })
    // Has to run while the customer still has its old type and billing fields.
    keepPastBills()
    // Books the whole balance with a minus: 250 credits give an entry of -250 and leave 0. A
    // balance of 0 makes no entry.
    if (isNoLongerPaid && before.credits)
      changeCredits(before._id, { type: 'CUSTOMER_CREDIT_BALANCE_UPDATE', credits: -before.credits }, staff)
    world.customers.update(before._id, {
      ...update,
      ...(change && { entitlements: withChange(before.entitlements ?? [], change) }),
    })
    // Judged after the update, so that the new distributor counts. This relies on before being the
    // stored record that the update changes.
    const isStranger = (user: User) => !!user.distributor && !looksAfter(user, before)
    sendHome(world.users.find((user) => user.customer === before._id && isStranger(user)))
    // Saving an unchanged form leaves no entry in the log. An entitlement change is noted even if
    // its lists are empty.
    if (!changedData && !change) return
    noteCustomerChange(staff, before._id, {
      methodName: 'updateCustomer',
      type: 'CUSTOMER_UPDATE',
      updatedData: {
        ...(change && { entitlements: { added: change.added, deleted: change.deleted } }),
        ...(changedData && { changedData }),
      },
    })
  },

  updateEntitlement(customerId, entitlement, on) {
    const user = this.signedIn()
    // A user with the role DISTRIBUTOR needs no SUPER_ADMIN, but ownCustomer and checkEntitlements
    // below still limit them to their customers and entitlements.
    if (user.user_role !== 'DISTRIBUTOR') this.need('SUPER_ADMIN')
    const customer = ownCustomer(this, customerId)
    checkEntitlements(this, [entitlement])
    // One key on one side, so the same object serves for withChange and for the log.
    const change = { added: on ? [entitlement] : [], deleted: on ? [] : [entitlement] }
    world.customers.update(customer._id, { entitlements: withChange(customer.entitlements ?? [], change) })
    noteCustomerChange(user, customer._id, {
      methodName: 'updateEntitlement',
      type: 'ENTITLEMENT_UPDATE',
      updatedData: { entitlements: change },
    })
  },

  getCustomerUpdateLogs(customerId, page) {
    this.need('MANAGE_CUSTOMER')
    const { _id, name, type } = listedCustomer(this, customerId)
    // Page 0 covers entries 0 to 19, and page 2 covers 40 to 59.
    const first = countOf(page) * LOGS
    const logs = customerLogs.find(({ customer }) => customer === _id)
    // Sorted as a whole before the page is cut, or each page would be in order only within itself.
    const list = newestFirst(logs, ({ updatedOn }) => updatedOn)
      .slice(first, first + LOGS)
      .map(({ customer: _customer, ...entry }) => entry)
    return { list, custDetails: { name, type } }
  },

  findUserByEmailOrUsername(typed) {
    this.need('MANAGE_PLATFROM_USER')
    // Missing input becomes an empty string, and case and outer spaces do not matter. The match is
    // on the whole username or address, not on a part.
    const wanted = String(typed ?? '')
      .trim()
      .toLowerCase()
    return world.users
      .find(({ username, emails }) =>
        [username, ...(emails ?? []).map((e) => e.address.toLowerCase())].includes(wanted),
      )
      .map((user) => {
        // The customer may be gone; the empty object then leaves name undefined, and the user is
        // sent without one.
        const { name, type } = world.customers.get(user.customer) ?? {}
        // Goes through publicFields first, so that the profile too is cut down to its public part.
        const { _id, username, emails, user_role, profile } = publicFields(user)
        return { _id, username, emails, user_role, profile, customer: name ? { name, type } : undefined }
      })
  },
}
