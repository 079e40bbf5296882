/*
 * Writes out for whom something is: a line for each stored group of filters, or two lines for a
 * customer list. Filters win when both are there, and with neither there are no lines.
 */
import type { CustomerFile, CustomerFilters } from './backend'
import type { Group } from './options'

/**
 * Typed by string because `Object.entries` gives plain strings; `satisfies` still demands a name
 * for each group.
 */
const names: Record<string, string> = {
  type: 'Type',
  category: 'Category',
  influencer: 'Influential',
  subscription: 'Subscription',
  deviceStatus: 'Device',
  deviceType: 'Customer Device Type',
  states: 'State',
  crops: 'Crops',
  entitlements: 'Entitlements',
} satisfies Record<Group, string>

interface Stored {
  customerFilters?: Partial<CustomerFilters>
  ids?: readonly string[]
  file?: CustomerFile
}

/** For whom something is, line by line. `say` puts the values of a group into words. */
export function targetLines({ customerFilters, ids, file }: Stored, say: (values: string[], group: Group) => string) {
  // A group without values reads 'Crops:No', as its empty text is falsy.
  if (customerFilters)
    return Object.entries(customerFilters).map(
      ([group, values]) => `${names[group] ?? ''}:${say(values ?? [], group as Group) || 'No'}`,
    )
  return ids ? [`Sheet Name : ${file?.name ?? ''}`, `Total Number of customers selected : ${ids.length}`] : []
}
