import { dateText, dayNumber, dayStart, HOUR } from '../clock'
import { crops, type CropCycle } from '../crops/crops'
import { actions } from '../diary/actions'
import { activities } from '../diary/activities'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { irrigationsOf } from '../weather/ground'
import { chance, numberOf } from '../weather/weather'

/** What growers ticked off or took back in the planner. */
const marks = new Table<{ _id: string; completedOn: Date | false }>('plannerMarks')

/** Without a word of the grower's it is as something else tells. */
export function completionOf(activityId: string, doneOn?: Date): { completedOn: Date } | false {
  const completedOn = marks.get(activityId)?.completedOn ?? doneOn
  return !!completedOn && { completedOn }
}

/** Growers did most of what is over. */
export const usuallyDone = (activityId: string, day: number) =>
  chance(31, numberOf(activityId)) < 0.85 ? new Date(dayStart(day).getTime() + 17 * HOUR) : undefined

export function markActivity(_id: string, isDone: boolean) {
  const completedOn = isDone && new Date()
  marks.insert({ _id, completedOn })
  return completedOn && { completedOn }
}

/** How the planner calls what weather, soil or a model has asked for on a day. */
export const askedId = (cycle: CropCycle, time: Date | number, name: string) =>
  `${cycle._id}:${dateText(time).split('-').reverse().join('-')}:${name}`

/** Less is a valve that was only tried. */
const LEAST = 1

/** When a plot got water on a day, as far as its ground or the growers' diaries tell. */
export function wateredOn(plotId: string, day: number): Date | undefined {
  const end = Math.min(dayStart(day + 1).getTime() - 1, Date.now())
  const run = irrigationsOf(plotId, dayStart(day), new Date(end)).find(({ mm }) => mm >= LEAST)
  const isThatDay = (time?: Date) => !!time && dayNumber(time) === day
  const [entry] = activities.find(
    ({ type, plotIds, activityDate }) => type === 'IRRIGATION' && plotIds.includes(plotId) && isThatDay(activityDate),
  )
  const [action] = actions.find(
    ({ selectedAction, plot, startTime }) =>
      selectedAction === 'page_take_action_predefined_irrigation' && plot === plotId && isThatDay(startTime),
  )
  return run?.start ?? entry?.activityDate ?? action?.startTime
}

/** Water that comes by a valve or into the diary was given, though somebody took it back in the planner before. */
export function noteWater(plotId: string, time: Date) {
  const cycle = crops.get(plots.get(plotId)?.activeCropId)
  const id = cycle && askedId(cycle, time, 'water')
  if (id && !marks.get(id)?.completedOn) marks.remove(id)
}

export function isDoneToday(plot: PlotRow, name: string, doneOn?: Date) {
  const cycle = crops.get(plot.activeCropId)
  return !!cycle && !!completionOf(askedId(cycle, Date.now(), name), doneOn)
}
