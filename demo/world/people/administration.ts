import type { Customer, User } from '../../../src/backend/records'
import { fail, type Caller } from '../../protocol/caller'
import { customers } from './customers'
import { roleCatalogue } from './catalogues'
import { users } from './users'

type Who = Pick<Caller, 'signedIn' | 'need'>

const isSuper = (user: User | undefined) => !!user?.roles?.includes('SUPER_ADMIN')

/** The organisation that somebody works for: staff who stepped into a customer stay with theirs. */
export const homeOf = (user: User) => customers.get(user.distributor ?? user.customer)

/** Whether somebody works with all customers: staff do. */
export const seesAllCustomers = (user: User) => isSuper(user) || customers.get(user.distributor)?.type === 'SUPPORT'

/** A customer whom somebody may look up and step into. Distributors have their own ones, and themselves. */
export function looksAfter(user: User, customer: Customer) {
  if (seesAllCustomers(user)) return true
  const home = customers.get(user.distributor)
  return home?.type === 'DISTRIBUTOR' && (customer._id === home._id || customer.distributor === home._id)
}

/** A customer of the caller's list, or the call ends here. */
export function listedCustomer(caller: Who, id: string | undefined): Customer {
  const customer = customers.get(id)
  return customer && looksAfter(caller.signedIn(), customer) ? customer : fail(404, 'This customer is not open to you')
}

/** One whom the caller may change. Distributors don't change themselves. */
export function ownCustomer(caller: Who, id: string | undefined): Customer {
  const user = caller.signedIn()
  const customer = listedCustomer(caller, id)
  return seesAllCustomers(user) || customer._id !== user.distributor
    ? customer
    : fail(403, 'This customer is not open to you')
}

/** The entitlements that somebody may give and take: a distributor's are those of their organisation. */
export const maySwitch = (user: User, entitlement: string) =>
  seesAllCustomers(user) || !!customers.get(user.distributor)?.entitlements?.includes(entitlement)

/** Everybody who is with the customer in context, staff who have just stepped in included. */
export const usersAround = (customer: string | undefined) =>
  users.find((user) => !!customer && (user.customer === customer || user.distributor === customer))

/** A user of the customer in context. Those who stepped into it belong elsewhere. */
export function ownUser(caller: Who, id: string | undefined): User {
  const { customer } = caller.signedIn()
  const user = users.get(id)
  return user && customer && homeOf(user)?._id === customer ? user : fail(404, 'user_not_accessible_error')
}

/** One whom others may change: nobody changes an administrator of the whole service. */
export function changeableUser(caller: Who, id: string | undefined): User {
  const user = ownUser(caller, id)
  return isSuper(user) && user._id !== caller.signedIn()._id ? fail(403, 'user_not_accessible_error') : user
}

export const rolesOf = (customer: Customer | undefined) =>
  customer?.type === 'SUPPORT'
    ? roleCatalogue.support
    : customer?.type === 'DISTRIBUTOR'
      ? roleCatalogue.distributor
      : roleCatalogue.customer
