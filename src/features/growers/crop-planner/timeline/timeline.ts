import { asNumber, formatAs, now, today } from '@/format'
import type { PlannerActivity, PlannerRecord } from '../backend'
import { HEALTH_IMAGE, SPRAY, type Rules } from './rules'
import { stageFinder } from './stages'

/** Where an entry stands for the grower. It is due soon when the warmth allows it already, but its day has not come. */
export type Standing = 'past' | 'due' | 'soon' | 'ahead'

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
  /** Number of the row above which today lies; that of rows where everything shown is past. None once the season is over. */
  today?: number
  /** Number of the row at which the planner opens. */
  start: number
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

const isOver = ({ currentSeason, cropDetails }: PlannerRecord) =>
  currentSeason === undefined ? !!cropDetails?.harvestDate && cropDetails.harvestDate <= now() : !currentSeason

/** Finds out for each entry, in their order, whether it is past, due or ahead, and on which side of today it stands. */
function calendar(planner: PlannerRecord, rules: Rules, ahead?: Ahead) {
  const present = asDay(today.value)
  const total = asNumber(planner.totalGDD)
  const byWarmth = goesByWarmth(planner, rules)
  let found = false
  let stopped = false

  const beyond = ({ GDD_START, date }: PlannerActivity) =>
    !ahead || ('warmth' in ahead ? asNumber(GDD_START) > ahead.warmth : dayOf(date) > ahead.day)

  function standing({ GDD_START, GDD_END, date }: PlannerActivity): Standing {
    const day = dayOf(date)
    if (byWarmth && GDD_START && GDD_END) {
      if (total > GDD_END) return 'past'
      if (total < GDD_START) return 'ahead'
      return day > present ? 'soon' : 'due'
    }
    return !day || day === present ? 'due' : day < present ? 'past' : 'ahead'
  }

  return (activity: PlannerActivity) => {
    const stands = standing(activity)
    const { GDD_START, GDD_END, GDD_DAY, date } = activity
    const isFuture = stands === 'ahead' && (byWarmth ? !!(GDD_START && GDD_END) : rules.hidesFuture && found)
    const isHidden = isFuture && (stopped || beyond(activity))
    if (isHidden && rules.stopsAtLimit) stopped = true
    const isBelowToday = isFuture || (byWarmth && isKnown(GDD_DAY) ? total <= GDD_DAY : dayOf(date) >= present)
    found ||= isBelowToday
    return { standing: stands, isFuture, isHidden, isBelowToday }
  }
}

/** The first row of the last day. */
function lastDay(rows: readonly Row[]) {
  const day = rows.at(-1)?.activity.date
  return day ? rows.findLastIndex(({ activity }) => activity.date !== day) + 1 : Math.max(0, rows.length - 1)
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
  const belowToday = new Set<Row>()
  let stage: string | undefined

  timeline.forEach((activity, index) => {
    const { ACTIVITY_TYPE: type = '', identifier, date, isDynamicActivity, isDiseasePestDependentActivity } = activity
    const { isHidden, isBelowToday, ...where } = place(activity)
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
    const row: Row = head ?? { activity, index, kind, group: [], stage, ...where }
    row.group.push(activity)
    if (isBelowToday) belowToday.add(row)
    if (head) return
    stage = undefined
    if (kind && (isSpray || rules.grouped.includes(kind))) heads.set(day, row)
    if (!isHidden) rows.push(row)
  })

  const next = rows.findIndex((row) => belowToday.has(row))
  const present = isOver(planner) ? undefined : next < 0 ? rows.length : next
  return {
    rows,
    today: present,
    start: present ?? lastDay(rows),
    counted,
    advisories,
    latestIrrigation:
      planner.irrigationSystemDetails && present !== undefined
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
