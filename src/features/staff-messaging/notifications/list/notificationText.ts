import { titleCase } from '@/ui/choices/options'
import { labelOf, type FilterOptions, type Group } from '../../targeting/options'
import type { ListedNotification } from '../backend'

/** What staff read about how far a notification is. */
export function statusOf({ saveAsDraft, status = 'ACTIVE', metrics }: ListedNotification) {
  if (saveAsDraft) return 'Draft'
  // Some phones can't be reached; the rest have it.
  if (status === 'FAILED' && metrics?.notificationStatusSent) return 'Completed'
  return titleCase(status)
}

/** What has gone out stays as it is. */
export const canChange = (notification: ListedNotification) =>
  !['Completed', 'Active', 'Failed'].includes(statusOf(notification))

const names: Record<Group, string> = {
  type: 'Type',
  category: 'Category',
  influencer: 'Influential',
  subscription: 'Subscription',
  deviceStatus: 'Device',
  deviceType: 'Customer Device Type',
  states: 'State',
  crops: 'Crops',
  entitlements: 'Entitlements',
}

/** For whom a notification is, line by line. */
export function targetLines(notification: ListedNotification, options: FilterOptions): string[] {
  const { customerFilters, targetCustomers, fileDetails } = notification
  if (customerFilters)
    return (Object.entries(customerFilters) as [Group, string[] | undefined][]).map(([group, values]) => {
      const labels = (values ?? []).map((value) => labelOf(options[group]?.options ?? [], value))
      return `${names[group] ?? group}:${labels.join(', ') || 'No'}`
    })
  if (targetCustomers)
    return [`Sheet Name : ${fileDetails?.name ?? ''}`, `Total Number of customers selected : ${targetCustomers.length}`]
  return []
}
