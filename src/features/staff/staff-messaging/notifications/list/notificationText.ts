import { titleCase } from '@/ui/choices/options'
import { labelOf, type FilterOptions } from '../../targeting/options'
import { targetLines as linesOf } from '../../targeting/targetLines'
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

/** For whom a notification is, line by line. */
export const targetLines = (
  { customerFilters, targetCustomers, fileDetails }: ListedNotification,
  options: FilterOptions,
) =>
  linesOf({ customerFilters, ids: targetCustomers, file: fileDetails }, (values, group) =>
    values.map((value) => labelOf(options[group]?.options ?? [], value)).join(', '),
  )
