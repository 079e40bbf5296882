import type { RuleRecord } from '../../../src/features/common/alarm-words/records'
import { DAY, HOUR, hourStart, MINUTE } from '../clock'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { alarmRecord, alarms } from './alarms'
import { evaluate } from './conditions'

interface Look {
  on: number
  isRinging: boolean
}

/** How each alarm stood on its plots when they were last looked at. */
const watches = new Table<{ _id: string; conditions: string; looks: Record<string, Look> }>('alarmWatches')

/** Devices have nothing new to say before. */
const PAUSE = 10 * MINUTE

export interface Ring {
  plot: PlotRow
  datetime: Date
  rule: RuleRecord
  met: boolean[]
}

/** Now, and each hour since somebody last looked. */
function momentsSince(lookedOn: number | undefined) {
  const now = Date.now()
  const first = hourStart(Math.max(lookedOn ?? now, now - DAY)).getTime() + HOUR
  const hours = Array.from({ length: Math.max(0, Math.ceil((now - first) / HOUR)) }, (_, index) => first + index * HOUR)
  return [...hours, now]
}

/** What has come to hold on a plot since the last look at it, and how it stands now. */
function lookAt(plot: PlotRow, rule: RuleRecord, last?: Look): { look: Look; found: Ring[] } {
  if (last && Date.now() - last.on < PAUSE) return { look: last, found: [] }
  let isRinging = !!last?.isRinging
  const found = momentsSince(last?.on).flatMap((time): Ring[] => {
    const { met, rings } = evaluate(rule, plot, time)
    const starts = rings && !isRinging
    isRinging = rings
    return starts ? [{ plot, datetime: new Date(time), rule, met }] : []
  })
  return { look: { on: Date.now(), isRinging }, found }
}

function ringsOf(customer: string, rule: RuleRecord): Ring[] {
  const conditions = JSON.stringify([rule.conditions, rule.conditionRelationShip])
  const known = watches.get(rule._id)
  const last = known?.conditions === conditions ? known.looks : {}
  const watched = rule.plots
    .flatMap((id) => plots.get(id) ?? [])
    .filter((plot) => plot.isActive && plot.customer === customer)
    .map((plot) => ({ plot, ...lookAt(plot, rule, last[plot._id]) }))
  const looks = Object.fromEntries(watched.map(({ plot, look }) => [plot._id, look]))
  watches.insert({ _id: rule._id, conditions, looks })
  return watched.flatMap(({ found }) => found)
}

const MOST_DAYS = 24

/** How an alarm rang last on a plot, before anybody could look. */
export function lastRing(plot: PlotRow, rule: RuleRecord): Ring | undefined {
  const yesterday = hourStart(Date.now() - DAY).getTime()
  for (let time = yesterday; time > yesterday - MOST_DAYS * DAY; time -= HOUR) {
    const { met, rings } = evaluate(rule, plot, time)
    if (rings && !evaluate(rule, plot, time - HOUR).rings) return { plot, datetime: new Date(time), rule, met }
  }
}

/** Alarms of a customer whose conditions have come to hold since somebody last looked, each told once. */
export const newRings = (customer: string): Ring[] =>
  alarms
    .find((alarm) => alarm.customer === customer)
    .map(alarmRecord)
    .flatMap((rule) => ringsOf(customer, rule))

/** Stands for a table that changes whenever devices have spoken. */
export const eachReading = {
  onChange(listener: () => void) {
    const timer = setInterval(listener, PAUSE).unref()
    return () => clearInterval(timer)
  },
}
