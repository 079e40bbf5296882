/*
 * Finds the customers a message is meant for. Each filter group has a function in traits that
 * lists what a customer has of it, and isMeant compares these lists with the chosen values: one
 * match is enough within a group, but every group in use needs one.
 */
import type { Customer } from '../../../src/backend/records'
import type { CustomerFilters } from '../../../src/features/staff/staff-messaging/targeting/backend'
import { crops } from '../crops/crops'
import { devices } from '../devices/devices'
import { places } from '../land/places'
import { plots } from '../land/plots'
import { customers } from '../people/customers'

/** What a customer has of each group that staff choose by. */
const traits: Record<keyof CustomerFilters, (customer: Customer) => (string | undefined)[]> = {
  type: ({ type }) => [type],
  category: ({ category }) => [category],
  influencer: ({ isInfluentialCustomer }) => [isInfluentialCustomer ? 'influential' : 'nonInfluential'],
  // Missing credits count as 0, hence Expired.
  subscription: ({ credits = 0 }) => [credits > 0 ? 'Active' : 'Expired'],
  // With one paused and one running device a customer fits both values; without devices, neither.
  deviceStatus: ({ _id }) => devicesOf(_id).map(({ pauseData }) => (pauseData ? 'Paused' : 'Active')),
  deviceType: ({ _id }) => devicesOf(_id).map(({ deviceType }) => deviceType),
  // The billing state counts even if no plot lies there.
  states: ({ _id, billingState }) => [
    billingState,
    ...plots.find(({ customer }) => customer === _id).map(({ place }) => places[place].geoCode.state),
  ],
  // Harvested crops no longer count.
  crops: ({ _id }) =>
    crops.find(({ customer, harvestDate }) => customer === _id && !harvestDate).map(({ crop }) => crop.cropIdentifier),
  entitlements: ({ entitlements = [] }) => entitlements,
}

const devicesOf = (id: string) => devices.find(({ customer }) => customer === id)

/** For whom staff mean something: a list of ids, or all who have one of the chosen values in every group in use. */
export function isMeant(customer: Customer, by: { customerFilters?: Partial<CustomerFilters>; ids?: string[] }) {
  // Once there are filters, ids are ignored; with neither, nobody is meant.
  if (!by.customerFilters) return !!by.ids?.includes(customer._id)
  const used = Object.entries(by.customerFilters).filter(([, values]) => values.length)
  // every is true for an empty list, so without the length check filters with no value chosen
  // would reach all customers.
  return (
    used.length > 0 &&
    used.every(([group, values]) =>
      traits[group as keyof CustomerFilters](customer).some((value) => values.includes(value ?? '')),
    )
  )
}

export const meantCustomers = (by: Parameters<typeof isMeant>[1]) => customers.find((customer) => isMeant(customer, by))
