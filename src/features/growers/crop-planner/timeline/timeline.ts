import { asNumber, formatAs, today } from '@/format'
import type { PlannerActivity, PlannerRecord } from '../backend'
import { HEALTH_IMAGE, SPRAY, type Rules } from './rules'
import { stageFinder } from './stages'

/** Where an entry stands for the grower. */
export type Standing = 'past' | 'due' | 'ahead'

/** One row of the timeline: what is worked out about an entry stands beside its record. */
export interface Row {
  activity: PlannerActivity
  /** Its place in the planner, counted over all entries. */
  index: number
  /** Chooses the card; nothing for what the crop's calendar plans. */
  kind?: string
  /** Everything that its card shows, itself first. */
  group: PlannerActivity[]
  /** The growth stage that begins here. */
  stage?: string
  standing: Standing
  /** Hidden at first, and drawn grey. */
  isFuture: boolean
}

export interface Timeline {
  rows: Row[]
  /** Number of the row above which today lies; that of rows where everything shown is past. */
  today: number
  /** Nothing is left to do or to come: a season of the past. */
  isOver: boolean
  /** Something lies ahead that is not shown yet. */
  hasMore: boolean
  /** Entries that the progress counts, and those among them that were done when they came. */
  counted: PlannerActivity[]
  advisories: { diseases: PlannerActivity[]; pests: PlannerActivity[] }
  latestIrrigation?: string
  capsRain: boolean
  stagesPassed: number
}

/** How far one wants to see: degree days, or a day. */
export type Ahead = { warmth: number } | { day: string }

/** Days as texts that sort. */
const dayOf = (date?: string) =>
  String(date ?? '')
    .split('-')
    .reverse()
    .join('')
const asDay = (date: Date) => formatAs('YYYYMMDD', date)!

const isKnown = (value: unknown): value is number => !Number.isNaN(asNumber(value))

export const goesByWarmth = ({ gddBasedPlanner, totalGDD }: PlannerRecord, { hidesFuture }: Rules) =>
  hidesFuture && !!gddBasedPlanner && isKnown(totalGDD)

/** Finds out for each entry, in their order, whether it is past, due or ahead, and which one is today's. */
function calendar(planner: PlannerRecord, rules: Rules, ahead?: Ahead) {
  const present = asDay(today.value)
  const total = asNumber(planner.totalGDD)
  const byWarmth = goesByWarmth(planner, rules)
  let found = false
  let stopped = false

  const beyond = ({ GDD_START, date }: PlannerActivity) =>
    !ahead || ('warmth' in ahead ? asNumber(GDD_START) > ahead.warmth : dayOf(date) > ahead.day)

  function standing({ GDD_START, GDD_END, date }: PlannerActivity): Standing {
    if (byWarmth && GDD_START && GDD_END) return total > GDD_END ? 'past' : total < GDD_START ? 'ahead' : 'due'
    const day = dayOf(date)
    return !day || day === present ? 'due' : day < present ? 'past' : 'ahead'
  }

  return (activity: PlannerActivity) => {
    const stands = standing(activity)
    const windowed = !!(activity.GDD_START && activity.GDD_END)
    const isFuture = byWarmth ? windowed && stands === 'ahead' : rules.hidesFuture && found && stands === 'ahead'
    const isHidden = isFuture && (stopped || beyond(activity))
    if (isHidden && rules.stopsAtLimit) stopped = true
    const isNext = byWarmth
      ? !isFuture && isKnown(activity.GDD_DAY) && total <= activity.GDD_DAY
      : dayOf(activity.date) >= present
    const isToday = !found && isNext
    found ||= isToday
    return { standing: stands, isFuture, isHidden, isToday }
  }
}

/** The first entry of the last day. */
function lastDay(timeline: readonly PlannerActivity[]) {
  let at = timeline.length - 1
  while (at > 0 && timeline[at - 1]!.date && timeline[at - 1]!.date === timeline[at]!.date) at--
  return at
}

/** What is drawn of a planner, in its own order. */
export function layOut(planner: PlannerRecord, rules: Rules, ahead?: Ahead): Timeline {
  const timeline = planner.timeline ?? []
  const place = calendar(planner, rules, ahead)
  const byWarmth = goesByWarmth(planner, rules)
  const stages = stageFinder(planner, rules)
  const heads = new Map<string, Row>()
  const counted: PlannerActivity[] = []
  const advisories: Timeline['advisories'] = { diseases: [], pests: [] }
  const rows: Row[] = []
  let todaysIndex = -1
  let hidden = 0
  let stage: string | undefined

  timeline.forEach((activity, index) => {
    const { ACTIVITY_TYPE: type = '', identifier, date, isDynamicActivity, isDiseasePestDependentActivity } = activity
    const { isHidden, isToday, ...where } = place(activity)
    if (isToday) todaysIndex = index
    if (isHidden) hidden++
    const isPlanned = !isDynamicActivity || (rules.hidesFuture && !!isDiseasePestDependentActivity)
    if (!(byWarmth && where.isFuture) && !rules.uncounted.includes(type) && identifier !== HEALTH_IMAGE)
      counted.push(activity)

    const isSpray = !isPlanned && rules.sprays.includes(type)
    if (isSpray && !(byWarmth && isHidden))
      advisories[type === 'DISEASE_PREDICTION' ? 'diseases' : 'pests'].push(activity)
    if (byWarmth && isHidden) return
    // Where a stage begins inside another entry's card, the next row opens it.
    stage = stages.beginsWith(activity) ?? stage

    const kind = isPlanned ? undefined : isSpray ? SPRAY : type
    const day = [kind, date].join(' ')
    const head = heads.get(day)
    if (head) return void head.group.push(activity)
    const row: Row = { activity, index, kind, group: [activity], stage, ...where }
    stage = undefined
    if (kind && (isSpray || rules.grouped.includes(kind))) heads.set(day, row)
    if (!isHidden) rows.push(row)
  })

  const last = timeline.length - 1
  if (todaysIndex < 0 && last >= 0) todaysIndex = lastDay(timeline)
  const at = rows.findIndex(({ index }) => index >= todaysIndex)
  return {
    rows,
    today: at < 0 ? rows.length : at,
    isOver: !hidden && !rows.some(({ standing }) => standing !== 'past'),
    hasMore: hidden > 0,
    counted,
    advisories,
    latestIrrigation: planner.irrigationSystemDetails
      ? timeline.findLast(({ ACTIVITY_TYPE }) => ACTIVITY_TYPE === rules.irrigation)?._id
      : undefined,
    capsRain: rules.capsRain === 'always' || (rules.capsRain === 'by date' && !byWarmth),
    stagesPassed: stages.passed(),
  }
}

/** Entries that came later say themselves how they want to be shown. */
export const rowsOfLater = (entries: readonly PlannerActivity[] = [], first: number, { sprays }: Rules): Row[] =>
  entries.flatMap((activity, at) => {
    const { showThisActivity, showStage, STAGE, isDynamicActivity, ACTIVITY_TYPE = '' } = activity
    if (!showThisActivity) return []
    return {
      activity,
      index: first + at,
      kind: !isDynamicActivity ? undefined : sprays.includes(ACTIVITY_TYPE) ? SPRAY : ACTIVITY_TYPE,
      group: [activity],
      stage: showStage ? STAGE : undefined,
      standing: 'ahead',
      isFuture: false,
    }
  })
