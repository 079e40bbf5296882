import { DAY, dayNumber, dayStart } from '../clock'
import { awaitsSeasonStart, crops, type CropCycle } from '../crops/crops'
import { baseTemperatureOf, totalGDD } from '../crops/growth'
import { stageAt, stagesOf } from '../crops/stages'
import { plots, type PlotRow } from '../land/plots'
import { usesV2 } from '../people/customers'
import { Table } from '../table'
import { gddBetween } from '../weather/weather'
import { completionOf } from './done'
import { plannerOf } from './planners'

/** Crops whose work follows the warmth; that of the others follows the calendar. */
const BY_WARMTH = ['GRAPE', 'APPLE', 'MANGO', 'GUAVA'].map((name) => `KIRVO_CROP_${name}`)

/** A past season stays in the framework in which it was planned. */
export const isPlannedInV2 = (cycle: CropCycle) => (cycle.harvestDate ? cycle.version === 2 : usesV2(cycle))

export const plansByWarmth = (cycle: CropCycle) =>
  BY_WARMTH.includes(cycle.crop.cropIdentifier) && !isPlannedInV2(cycle)

/** The day on which a crop has had so many degree days, up to a year ahead; the whole season is walked once. */
export function seasonDays(cycle: CropCycle) {
  const plot = plots.get(cycle.plotId)!
  const base = baseTemperatureOf(cycle)
  const first = dayNumber(cycle.transplantedOn ?? cycle.createdOn)
  const last = dayNumber(cycle.harvestDate ?? Date.now() + 365 * DAY)
  const correction = cycle.gddCorrection ?? 0
  const sums: number[] = []
  let sum = correction
  for (let day = first; day <= last; day++) {
    const from = day === first ? (cycle.transplantedOn ?? cycle.createdOn) : dayStart(day)
    sum += gddBetween(plot.place, base, from, dayStart(day + 1))
    sums.push(sum)
  }
  return {
    first,
    last,
    gddOn: (day: number) => Math.round(sums[Math.min(day, last) - first] ?? 0),
    dayOf(gdd: number) {
      const at = sums.findIndex((reached) => reached >= gdd)
      return at < 0 ? undefined : first + at
    },
  }
}

const DETAILS = ['ACTIVITY_DESCRIPTION', 'EQUIPMENTS_NEEDED', 'TIP', 'COMMENTS'] as const

interface PlannedTask {
  _id: string
  task: string
  stage: string
  /** Degree days on which it is planned, and between which it makes sense. */
  gdd: number
  from: number
  to: number
  day: number
  /** How it is done, in keys of planner texts. */
  details: { [detail in (typeof DETAILS)[number]]?: string }
}

/** What the crop's planner holds, from the first stage to the last. */
export function plannedTasks(cycle: CropCycle): PlannedTask[] {
  const { createdOn } = cycle
  const days = seasonDays(cycle)
  const [firstStage, ...laterStages] = stagesOf(cycle)
  const isWaiting = awaitsSeasonStart(cycle)
  const ids = new Set<string>()
  return plannerOf(cycle).flatMap((row, at) => {
    const task = String(row.ACTIVITY_NAME ?? '').trim()
    const gdd = Number(row.GDD_DAY || days.gddOn(days.first + Number(row.DAY) - 1))
    const stage = stageAt(cycle, gdd) ?? laterStages.at(-1) ?? firstStage
    const day = isWaiting ? dayNumber(createdOn) + at : days.dayOf(gdd)
    if (!task || !stage || day === undefined || Number.isNaN(gdd) || (isWaiting && stage !== firstStage)) return []
    const name = `${cycle._id}:${stage.stageName}:${task}`
    const _id = ids.has(name) ? `${name}:${at}` : name
    ids.add(name)
    // A window that opens at 0 would count as none.
    const from = Math.max(1, Number(row.GDD_START) || stage.stageStartGDD)
    const to = Number(row.GDD_END) || stage.stageEndGDD
    const details = Object.fromEntries(DETAILS.flatMap((name) => (row[name] ? [[name, String(row[name])]] : [])))
    return { _id, task, stage: stage.stageName, gdd, from, to, day, details }
  })
}

/** What of the plan is to be done now on a plot: what the planner marks as due, and what still makes sense of before. */
export function dueTasks(plot: PlotRow | undefined): string[] {
  const cycle = crops.get(plot?.activeCropId)
  if (!cycle) return []
  const total = totalGDD(cycle)
  const today = dayNumber(Date.now())
  const isDue = ({ day, from, to }: PlannedTask) =>
    plansByWarmth(cycle) ? day <= today && total >= from && total <= to : day === today || (day < today && total <= to)
  return plannedTasks(cycle)
    .filter((task) => isDue(task) && !completionOf(task._id))
    .map(({ task }) => task)
}

const visits = new Table<{ _id: string }>('plannerVisits')
const visitOf = (user: string, cycle: CropCycle) => `${user} ${cycle._id} ${dayNumber(Date.now())}`

export const visitPlanner = (user: string, cycle: CropCycle) => void visits.insert({ _id: visitOf(user, cycle) })

/** Activities that the planner added since the user last looked. */
export const newActivities = (user: string, cycle: CropCycle) =>
  visits.get(visitOf(user, cycle)) || (dayNumber(Date.now()) + cycle._id.length) % 3 === 0
    ? 0
    : dueTasks(plots.get(cycle.plotId)).length
