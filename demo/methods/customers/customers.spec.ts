// @vitest-environment node
import { expect, it } from 'vitest'
import type { CustomerUpdate, NewCustomer } from '../../../src/features/staff/customers/backend'
import type { NewUser } from '../../../src/features/common/users/backend'
import { createLogin, findLogin } from '../../protocol/logins'
import { publications } from '../../publications'
import { as, restoreWorld } from '../../testing'
import { creditHistory, world } from '../../world'
import { methods } from '../index'

// The tests below change customers and users freely and count on starting from the same world.
restoreWorld()

/**
 * The arguments are unknown on purpose of the table below: it also sends values that the method
 * types would refuse, such as ENABLE_EVERYTHING.
 */
type Call = [method: keyof typeof methods, ...args: unknown[]]

/**
 * Calls the method with the user of this mobile number as its this. Being async, it turns an error
 * thrown at once into a rejected promise, which the rejects checks need.
 */
const send = async (mobile: string, [method, ...args]: Call) =>
  (methods[method] as (...given: unknown[]) => unknown).apply(as(mobile), args)

const patil = 'customer-patil'
/**
 * Shared by newUser and the updateScopeOfTheUser calls, which add an _id to it.
 */
const scope = { scope: { plot: ['plot-thompson'] }, plotEntitlement: {} }
const newUser: NewUser = {
  ...scope,
  password: 'secret',
  profile: { name: 'Somebody' },
  username: '9811100000',
  countryCode: '+91',
  customer: patil,
  userRole: 'FARM_VIEWER',
}
/**
 * Accepted as it stands when customer care sends it, so a refusal of a variant from care comes
 * from the one field that the variant changes.
 */
const newCustomer = {
  customerName: 'New farm',
  customerType: 'DEMO',
  entitlements: ['ENABLE_DASHBOARD'],
  name: 'Somebody',
  username: '9811100001',
  password: 'secret',
} as Partial<NewCustomer>

/** What a form sends that changes nothing but this. */
function update(id: string, change: Partial<CustomerUpdate> = {}): Partial<CustomerUpdate> {
  // The customer must exist, or taking it apart throws. A missing ssl is sent as 0, which
  // updateCustomer treats as no change. The table below calls this while the file loads, so its
  // rows hold the values of that moment.
  const { _id, name, type, distributor, ssl = 0 } = world.customers.get(id)!
  return { _id, name, type, distributor, ssl, ...change }
}
/**
 * An entitlement change that only adds. The server reads added and deleted; the two lists of names
 * just complete the shape.
 */
const give = (...added: string[]) => ({ added, deleted: [], addedNames: added, deletedNames: [] })

/**
 * Names and numbers are matched by position, so a new caller must be put at the same place in both
 * lists.
 */
const [grower, viewer, care, distributor, association] = [
  '9000000001',
  '9000000010',
  '9000000031',
  '9000000035',
  '9000000006',
]

// Each row is one test: who calls, their mobile number, and calls that must all be refused. The
// calls of a row share one world, which works because none of them may change it.
it.each<[who: string, mobile: string, calls: Call[]]>([
  [
    'a grower, who manages the people of one customer',
    grower,
    [
      ['updateCustomerForSuperAdmin', 'customer-godavari'],
      ['getDistributors'],
      ['getALLBillingPlan'],
      ['allEntitlement'],
      ['getCustomerEntitlementMap', 'PAID'],
      ['uniqueCustomerIdsWithCropAndVarieties', { selectedCrops: [], selectedVarieties: [] }],
      ['createNewCustomer', newCustomer],
      ['updateCustomer', update(patil)],
      ['updateEntitlement', patil, 'ENABLE_NOWCASTING_FORECAST', true],
      ['getCustomerUpdateLogs', patil, 0],
      ['findUserByEmailOrUsername', '9000000004'],
      ['getUserDetils', 'user-9000000004'],
      ['updateAccessRight', 'user-9000000004', 'VIEW_FARM', false],
      ['updateAccessRight', 'user-9000000010', 'SUPER_ADMIN', true],
      ['updateAccessRight', 'user-9000000001', 'MANAGE_CUSTOMER', true],
      ['updateAccessRight', 'user-9000000031', 'VIEW_FARM', false],
      ['deleteUser', 'user-9000000001'],
      ['deleteUser', 'user-9000000004'],
      ['deleteUser', 'user-9000000099'],
      ['markUserOnboarded', 'user-9000000023'],
      ['createNewUser', { ...newUser, customer: 'customer-godavari' }],
      ['createNewUser', { ...newUser, userRole: 'SUPPORT_L2' }],
      ['createNewUser', { ...newUser, scope: { plot: ['plot-north-1'] } }],
      ['updateScopeOfTheUser', { ...scope, _id: 'user-9000000004' }],
      ['updateScopeOfTheUser', { _id: 'user-9000000010', scope: { plot: ['plot-north-1'] }, plotEntitlement: {} }],
    ],
  ],
  [
    'somebody who only looks',
    viewer,
    [
      ['getAllUsersFilteredByPage', '', [], 0],
      ['getRoles', false],
      ['getAllPlotOfCustomer'],
      ['getUserDetils', 'user-9000000010'],
      ['allAccessRight'],
      ['createNewUser', newUser],
      ['updateScopeOfTheUser', { ...scope, _id: 'user-9000000010' }],
      ['updateAccessRight', 'user-9000000010', 'VIEW_FARM', true],
      ['deleteUser', 'user-9000000023'],
    ],
  ],
  [
    'customer care, who are no administrators',
    care,
    [
      ['updateEntitlement', patil, 'ENABLE_NOWCASTING_FORECAST', true],
      ['createNewCustomer', { ...newCustomer, customerType: 'SUPPORT' }],
      ['createNewCustomer', { ...newCustomer, entitlements: ['ENABLE_EVERYTHING'] }],
      ['updateCustomer', update('customer-support')],
      ['updateCustomer', update(patil, { ssl: 1 })],
      ['updateCustomer', update(patil, { type: 'DISTRIBUTOR' })],
      ['updateAccessRight', 'user-9000000001', 'ADD_FARM', false],
      ['deleteUser', 'user-9000000004'],
      ['findUserByEmailOrUsername', '9000000004'],
    ],
  ],
  [
    'a distributor, beyond their own customers and entitlements',
    distributor,
    [
      ['updateCustomerForSuperAdmin', patil],
      ['updateCustomer', update(patil)],
      ['updateCustomer', update('customer-distributor')],
      ['updateCustomer', update('customer-greenleaf', { distributor: 'customer-konkan' })],
      ['updateCustomer', update('customer-greenleaf', { entitlements: give('ENABLE_NOWCASTING_FORECAST') })],
      ['updateEntitlement', patil, 'ENABLE_DASHBOARD', true],
      ['updateEntitlement', 'customer-distributor', 'ENABLE_DASHBOARD', true],
      ['updateEntitlement', 'customer-greenleaf', 'ENABLE_NOWCASTING_FORECAST', true],
      ['createNewCustomer', { ...newCustomer, customerType: 'DISTRIBUTOR' }],
      ['createNewCustomer', { ...newCustomer, entitlements: ['ENABLE_NOWCASTING_FORECAST'] }],
      ['getCustomerUpdateLogs', patil, 0],
      ['deleteUser', 'user-9000000014'],
    ],
  ],
  [
    'anybody but one of their own kind, an administrator of the service',
    association,
    [['deleteUser', 'user-krishna-6']],
  ],
])('refuses %s', async (_, mobile, calls) => {
  // Customers and users are compared as text before and after, so a call that writes something and
  // then refuses is caught as well.
  const before = JSON.stringify([world.customers.all(), world.users.all()])
  // One call after the other, with the call itself as the message, so a failure shows which one
  // got through. Only the codes 400, 403 and 404 count as a refusal: a TypeError has no such code
  // and cannot pass for one.
  for (const call of calls)
    await expect(send(mobile, call), JSON.stringify(call)).rejects.toMatchObject({
      error: expect.toSatisfy((code) => [400, 403, 404].includes(code as number)),
    })
  expect(JSON.stringify([world.customers.all(), world.users.all()])).toBe(before)
})

// The counterpart of the table above: nearly the same calls, now within the caller's reach, have
// to succeed.
it('lets each of them do what is theirs', async () => {
  await send(care, ['createNewCustomer', newCustomer])
  await send(care, ['updateCustomer', update(patil, { name: 'Patil Estate' })])
  // ENABLE_VPD is given through the form and taken back through the single switch, so the absence
  // checked below proves that the second call worked.
  await send(distributor, ['updateCustomer', update('customer-greenleaf', { entitlements: give('ENABLE_VPD') })])
  await send(distributor, ['updateEntitlement', 'customer-greenleaf', 'ENABLE_VPD', false])
  expect(world.customers.get(patil)!.name).toBe('Patil Estate')
  expect(world.customers.get('customer-greenleaf')!.entitlements).not.toContain('ENABLE_VPD')
  expect(world.customers.find(({ name }) => name === newCustomer.customerName)).toHaveLength(1)
})

// Follows a chain of makers: staff make a distributor, its first user makes a colleague, and then
// each of the two adds a grower.
it('lets a distributor whom staff have made add growers, and their colleagues, too', async () => {
  // The entitlements are copied from an existing distributor. Everybody who makes a customer here
  // must be allowed to give each of them, or checkEntitlements ends the call.
  const made = (type: string, username: string) => ({
    ...newCustomer,
    customerName: `Made by ${username}`,
    customerType: type,
    username,
    entitlements: [...world.customers.get('customer-distributor')!.entitlements!],
  })
  const [first, colleague] = ['9811100002', '9811100003']
  // A new customer of type DISTRIBUTOR needs the right SUPER_ADMIN, so another account than
  // customer care sends this.
  await send('9000000099', ['createNewCustomer', made('DISTRIBUTOR', first)])
  // createNewCustomer writes the new customer's own _id into the distributor field of its first
  // user, so this is the id of the new distributor.
  const home = as(first).user!.distributor!
  const given = { ...newUser, scope: { plot: [] }, customer: home, userRole: 'DISTRIBUTOR', username: colleague }
  await send(first, ['createNewUser', given])
  await send(first, ['createNewCustomer', made('DEMO', '9811100004')])
  // PAID also asks that the colleague may switch ENABLE_BILLING, so this tests more than the DEMO
  // customer above.
  await send(colleague, ['createNewCustomer', made('PAID', '9811100005')])
  // Neither maker named a distributor: both growers got this one from their maker's home.
  expect(world.customers.find(({ distributor }) => distributor === home)).toHaveLength(2)
  await expect(send(colleague, ['updateCustomer', update(patil)])).rejects.toThrow()
})

it('lists all customers to staff alone, and to distributors their own', () => {
  const listed = (mobile: string, name: 'allCustomer' | 'selectedCustomer') => {
    // allCustomer takes one argument more than selectedCustomer, in third place.
    const args = name === 'allCustomer' ? ['', ['PAID'], '', 100, [], [], []] : ['', ['PAID'], 100, [], [], []]
    const [customers] = (publications[name] as (...given: unknown[]) => { documents(): { _id: string }[] }[]).apply(
      as(mobile),
      args,
    )
    return customers!.documents().map(({ _id }) => _id)
  }
  expect(listed(care, 'allCustomer')).toContain(patil)
  // Sorted, because the order of the list is not what is tested.
  expect(listed(distributor, 'selectedCustomer').sort()).toEqual(['customer-godavari', 'customer-greenleaf'])
  // The publications throw at once instead of returning a promise, so the call is wrapped in a
  // function.
  for (const mobile of [grower, distributor]) expect(() => listed(mobile, 'allCustomer')).toThrow()
  expect(() => listed(grower, 'selectedCustomer')).toThrow()
})

it('leaves a distributor none of the plots of a customer who goes to another', async () => {
  // Kept across the calls and read again after each, so the checks rely on the user record being
  // changed in place.
  const visitor = as(distributor).user!
  await send(distributor, ['updateCustomerForSuperAdmin', 'customer-greenleaf'])
  expect(visitor.scope!.plot).not.toEqual([])
  // The new distributor makes the visitor a stranger to this customer, and updateCustomer sends
  // them home with an empty list of plots.
  await send(care, ['updateCustomer', update('customer-greenleaf', { distributor: 'customer-konkan' })])
  expect(visitor).toMatchObject({ customer: 'customer-distributor', scope: { plot: [] } })
})

it('makes nobody who may do more than their maker, and leaves what others have shared', async () => {
  await send(grower, ['createNewUser', { ...newUser, userRole: 'CUSTOMER_ADMIN' }])
  const made = world.users.find(({ username }) => username === newUser.username)[0]!
  const own = as(grower).user!.roles!
  // Lists the rights that the new user has and the maker lacks; there must be none, although the
  // role asked for is CUSTOMER_ADMIN.
  expect(made.roles!.filter((right) => !own.includes(right))).toEqual([])

  // Written straight into the world, since the grower may not share plot-north-1, as the table
  // above shows.
  world.users.update(made._id, { scope: { plot: ['plot-thompson', 'plot-north-1'] } })
  // The grower asks for plot-apple alone. Their own plot-thompson goes, as it was not asked for,
  // and plot-north-1 stays because it is not theirs to take away.
  await send(grower, ['updateScopeOfTheUser', { _id: made._id, scope: { plot: ['plot-apple'] }, plotEntitlement: {} }])
  expect(world.users.get(made._id)!.scope).toEqual({ plot: ['plot-apple', 'plot-north-1'] })
})

it('signs somebody who was removed out everywhere', async () => {
  // The login is made before the removal, so the token would still be found if deleteUser left
  // logins behind.
  const { token } = createLogin('user-9000000023')
  await send(grower, ['deleteUser', 'user-9000000023'])
  expect(findLogin(token)).toBeUndefined()
})

it('takes the credits of a customer who no longer pays, and says so in the history', async () => {
  // The customer is PAID until now; the change to TRIAL is what clears the balance.
  await send(care, ['updateCustomer', update(patil, { type: 'TRIAL' })])
  expect(world.customers.get(patil)!.credits).toBe(0)
  const history = creditHistory(patil, false)
  expect(history[0]).toMatchObject({ type: 'CUSTOMER_CREDIT_BALANCE_UPDATE' })
  // The entries must add up to the balance of 0, so the removal is booked with the full amount.
  // Compared loosely, because credits may have fractions.
  expect(history.reduce((sum, { credits }) => sum + credits, 0)).toBeCloseTo(0)
})
