import type { ActivityRecord, StoredActivity, User } from '../../../src/backend/records'
import { ownPlots } from '../people/access'
import { users } from '../people/users'
import { Table } from '../table'
import { sampleActivities } from './seasonOfWork'
import { sharesOf } from './shares'

export interface ActivityRow extends ActivityRecord {
  _id: string
  customer: string
  /** Id of the user who recorded it. */
  creator: string
}

/** The farm diary of every customer. */
export const activities = new Table<ActivityRow>('activities', sampleActivities)

/** An entry as the client gets it. */
export function storedActivity({ customer: _customer, creator, ...row }: ActivityRow): StoredActivity {
  return {
    ...row,
    creatorName: users.get(creator)?.profile?.name,
    ...(row.plotIds.length > 0 && { plotSpecificData: sharesOf(row) }),
  }
}

/** Entries of the customer in context that the user may see, oldest first. */
export function ownActivities(user: User): ActivityRow[] {
  const own = new Set(ownPlots(user).map(({ _id }) => _id))
  return activities
    .find(
      ({ customer, plotIds }) => customer === user.customer && (!plotIds.length || plotIds.some((id) => own.has(id))),
    )
    .sort((a, b) => a.activityDate.getTime() - b.activityDate.getTime())
}
