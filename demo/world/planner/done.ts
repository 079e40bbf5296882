import { dayStart, HOUR, dateText, dayNumber } from '../clock'
import { type CropCycle, crops } from '../crops/crops'
import type { PlotRow } from '../land/plots'
import { Table } from '../table'
import { chance, numberOf } from '../weather/weather'

/** What growers ticked off or took back; without a row it is as the season's past has it. */
const marks = new Table<{ _id: string; completedOn: Date | false }>('plannerMarks')

/** Growers did most of what is over. */
export function completionOf(activityId: string, day: number, isOver: boolean): { completedOn: Date } | false {
  const mark = marks.get(activityId)
  if (mark) return mark.completedOn && { completedOn: mark.completedOn }
  return (
    isOver && chance(31, numberOf(activityId)) < 0.85 && { completedOn: new Date(dayStart(day).getTime() + 17 * HOUR) }
  )
}

export function markActivity(_id: string, isDone: boolean) {
  const completedOn = isDone && new Date()
  marks.insert({ _id, completedOn })
  return completedOn && { completedOn }
}

/** How the planner calls what weather, soil or a model has asked for on a day. */
export const askedId = (cycle: CropCycle, time: Date | number, name: string) =>
  `${cycle._id}:${dateText(time).split('-').reverse().join('-')}:${name}`

export function isDoneToday(plot: PlotRow, name: string) {
  const cycle = crops.get(plot.activeCropId)
  return !!cycle && !!completionOf(askedId(cycle, Date.now(), name), dayNumber(Date.now()), false)
}
