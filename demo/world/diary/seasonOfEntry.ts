import { DAY, HOUR, dayNumber, dayStart } from '../clock'
import { crops, type CropCycle } from '../crops/crops'
import type { ActivityRow } from './activities'

type Dated = Pick<ActivityRow, 'activityDate'> &
  Partial<Pick<ActivityRow, 'type' | 'transactionType' | 'writtenDuring'>>

const startOf = ({ createdOn, transplantedOn = createdOn }: CropCycle) => Math.min(+createdOn, +transplantedOn)
const endOf = ({ harvestDate }: CropCycle) => Number(harvestDate ?? Infinity)

/** Entries are dated with the midnight of where they were written; any other time counts on the farms' clocks. */
const dayStartOf = (date: Date) => (+date % (HOUR / 4) ? +dayStart(dayNumber(date)) : +date)

/**
 * The season of a plot to which an entry belongs. A season lasts until the next one begins; what is harvested and earned
 * up to its last day is its own, whatever was planted meanwhile. So is what was written while it ran: the work of its last
 * day, and what was earned even later.
 */
export function seasonOfEntry(plotId: string, entry: Dated): string | undefined {
  const { activityDate, type, transactionType, writtenDuring = [] } = entry
  const seasons = crops
    .find((cycle) => cycle.plotId === plotId)
    .toSorted((a, b) => endOf(a) - endOf(b) || startOf(a) - startOf(b))
  const day = dayStartOf(activityDate)
  const begun = seasons.filter((cycle) => startOf(cycle) < day + DAY)
  const isYield = type === 'HARVEST' || transactionType === 'REVENUE'
  const ofEnded = begun.find((cycle) => {
    const [end, isOwn] = [endOf(cycle), writtenDuring.includes(cycle._id)]
    return isYield ? end >= day || isOwn : end >= day && end < day + DAY && isOwn
  })
  const season = ofEnded ?? begun.at(-1) ?? seasons[0]
  return season?._id
}
