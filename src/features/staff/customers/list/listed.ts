import type { Customer } from '@/backend'
import type { CustomerFilter } from '../filter/filter'

export interface CustomerQuery {
  /** Empty, or a part of the name. */
  search: string
  filter: CustomerFilter
  /** Ids of those who grow the chosen varieties. */
  growers: string[]
}

/** The text may be a pattern; one that is none is only text. */
function nameTest(search: string) {
  const text = search.toLowerCase()
  let pattern: RegExp | undefined
  try {
    pattern = new RegExp(search, 'i')
  } catch {
    // it stays text
  }
  return (name = '') => name.toLowerCase().includes(text) || !!pattern?.test(name)
}

/** The collection also holds the customer in context and the own organisation, whether they were asked for or not. */
export function listed(customers: readonly Customer[], { search, filter, growers }: CustomerQuery): Customer[] {
  const { types, states, crops } = filter
  const grows = new Set(growers)
  const hasName = nameTest(search)
  const time = ({ createdOn }: Customer) => createdOn?.getTime() ?? 0
  return customers
    .filter(
      (customer) =>
        (!states.length || states.includes(customer.billingState ?? '')) &&
        (!crops.selectedVarieties.length || grows.has(customer._id)) &&
        (!types.length || (!!customer.type && types.includes(customer.type))) &&
        hasName(customer.name),
    )
    .sort((a, b) => time(b) - time(a))
}
