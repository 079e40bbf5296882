/*
 * Searches customers for staff or for a distributor, and feeds the matches with the names of their
 * distributors and of the billing plans. Who may ask is checked when the subscription is set up;
 * which customers that caller gets is decided by `looksAfter` on each read.
 */
import type { CustomersPublications } from '../../src/features/staff/customers/backend'
import type { Caller } from '../protocol/caller'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { billingPlans, looksAfter, seesAllCustomers, world } from '../world'

interface Question {
  search: string
  types: string[]
  distributorId?: string
  limit: number
  states: string[]
  customerIds: string[]
  varieties: string[]
}

/**
 * Upper bound for one answer: a limit of 9000 gives 5000 customers at most.
 */
const MOST = 5000

function find(caller: Caller, { search, types, distributorId, limit, states, customerIds, varieties }: Question) {
  // An empty search is part of every name, so it filters nothing.
  const typed = String(search ?? '').toLowerCase()
  const user = caller.signedIn()
  // These ids count only when varieties are chosen. With varieties but no ids nobody matches;
  // without varieties the ids are ignored.
  const grows = new Set(customerIds)
  // Empty lists of types or states mean no restriction. A customer without a date sorts as if from
  // 1970, thus last, and the cut follows the sort so that the newest stay.
  return world.customers
    .find(
      (customer) =>
        looksAfter(user, customer) &&
        customer.name.toLowerCase().includes(typed) &&
        (!types.length || types.includes(customer.type ?? '')) &&
        (!states.length || states.includes(customer.billingState ?? '')) &&
        (!varieties.length || grows.has(customer._id)) &&
        (!distributorId || customer.distributor === distributorId),
    )
    .sort((a, b) => +(b.createdOn ?? 0) - +(a.createdOn ?? 0))
    .slice(0, Math.min(MOST, countOf(limit)))
}

const planNames = () => billingPlans.all().map(({ _id, name }) => ({ _id, name: name ?? _id }))

function feeds(caller: Caller, question: Question) {
  const tables = [world.customers]
  // Only distributors of the customers found within the limit are named, each once.
  const distributors = () =>
    [...new Set(find(caller, question).map(({ distributor }) => distributor))].flatMap((id) => {
      const found = world.customers.get(id)
      return found ? [{ _id: found._id, name: found.name }] : []
    })
  return [
    { collection: 'customer' as const, tables, documents: () => find(caller, question) },
    { collection: 'distributor' as const, tables, documents: distributors },
    { collection: 'billingPlan' as const, tables: [billingPlans], documents: planNames },
  ]
}

export const customers: Feeds<CustomersPublications> = {
  allCustomer(search, types, distributorId, limit, states, customerIds, varieties) {
    if (!seesAllCustomers(this.signedIn())) this.fail(403, 'You are not allowed to do this')
    return feeds(this, { search, types, distributorId, limit, states, customerIds, varieties })
  },
  selectedCustomer(search, types, limit, states, customerIds, varieties) {
    // The caller's own distributor record must really be of this type; having none fails as well.
    if (world.customers.get(this.signedIn().distributor)?.type !== 'DISTRIBUTOR')
      this.fail(403, 'You are not allowed to do this')
    return feeds(this, { search, types, limit, states, customerIds, varieties })
  },
}
