import type { ActivityRecord, StoredActivity, UsedItem, User } from '../../../src/backend/records'
import { plots } from '../land/plots'
import { ownPlots } from '../people/access'
import { users } from '../people/users'
import { drawRecord, drawStock } from '../store/uses'
import { Table } from '../table'
import { sharesOf, totalOf } from './shares'

interface Origin {
  _id: string
  customer: string
  /** Id of the user who recorded it. */
  creator: string
}

export interface ActivityRow extends ActivityRecord, Origin {
  /** Crops that stood on its plots when it was written. */
  writtenDuring: string[]
}

/** The farm diary of every customer. */
export const activities = new Table<ActivityRow>('activities')

const usedItems = ({ fertilizerDetails, sprayDetails }: ActivityRecord) => [
  ...(fertilizerDetails?.fertilizers ?? []),
  ...(sprayDetails?.sprays ?? []),
]

/** What its lots cost and hold is looked up when somebody asks. */
const bare = (item: UsedItem): UsedItem =>
  item.isNew
    ? item
    : {
        ...item,
        stocksInvolved: item.stocksInvolved.map(({ quantity, unit, cost, stockId }) => ({
          quantity,
          unit,
          cost,
          stockId,
        })),
      }

/** An entry with each item that it used changed. */
function withItems(record: ActivityRecord, change: (item: UsedItem) => UsedItem): Partial<ActivityRecord> {
  const { fertilizerDetails: fertilizer, sprayDetails: spray } = record
  return {
    ...(fertilizer && { fertilizerDetails: { ...fertilizer, fertilizers: fertilizer.fertilizers.map(change) } }),
    ...(spray && { sprayDetails: { ...spray, sprays: spray.sprays.map(change) } }),
  }
}

/** Stores an entry in place of what it was before, and takes what it used out of the store, or changes nothing. */
export function recordActivity(origin: Origin, entry: Omit<ActivityRecord, 'activityTotal'>) {
  const record = { ...entry, activityTotal: totalOf(entry) }
  const draws = usedItems(record).flatMap((item) => (item.isNew ? [] : item.stocksInvolved))
  drawStock(origin.customer, origin._id, draws, record.activityDate)
  const writtenDuring =
    activities.get(origin._id)?.writtenDuring ?? record.plotIds.flatMap((id) => plots.get(id)?.activeCropId ?? [])
  return activities.insert({ ...record, ...withItems(record, bare), ...origin, writtenDuring })
}

const withPrices = (item: UsedItem): UsedItem =>
  item.isNew ? item : { ...item, stocksInvolved: item.stocksInvolved.map(drawRecord) }

/** An entry as the client gets it. */
export function storedActivity({
  customer: _customer,
  creator,
  writtenDuring: _written,
  ...row
}: ActivityRow): StoredActivity {
  return {
    ...row,
    ...withItems(row, withPrices),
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
