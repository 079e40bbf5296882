import type { RuleCondition, RuleRecord } from '../../../src/features/common/alarm-words/records'
import { DAY, HOUR, hourStart, MINUTE } from '../clock'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { alarmRecord, alarms } from './alarms'
import { evaluate } from './conditions'

interface Watch {
  _id: string
  conditions: RuleCondition[]
  lookedOn: number
  isRinging: boolean
}

/** How each alarm stood on each of its plots when it was last looked at. */
const watches = new Table<Watch>('alarmWatches')

/** Devices have nothing new to say before. */
const PAUSE = 10 * MINUTE

interface Ring {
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

function ringsOn(plot: PlotRow, rule: RuleRecord): Ring[] {
  const _id = `${rule._id} ${plot._id}`
  const known = watches.get(_id)
  const before = known?.conditions === rule.conditions ? known : undefined
  if (before && Date.now() - before.lookedOn < PAUSE) return []
  let isRinging = !!before?.isRinging
  const found = momentsSince(before?.lookedOn).flatMap((time): Ring[] => {
    const { met, rings } = evaluate(rule, plot, time)
    const starts = rings && !isRinging
    isRinging = rings
    return starts ? [{ plot, datetime: new Date(time), rule, met }] : []
  })
  watches.insert({ _id, conditions: rule.conditions, lookedOn: Date.now(), isRinging })
  return found
}

/** Alarms of a customer whose conditions have come to hold since somebody last looked, each told once. */
export const newRings = (customer: string): Ring[] =>
  alarms
    .find((alarm) => alarm.customer === customer)
    .map(alarmRecord)
    .flatMap((rule) =>
      rule.plots.flatMap((id) => {
        const plot = plots.get(id)
        return plot?.isActive && plot.customer === customer ? ringsOn(plot, rule) : []
      }),
    )

/** Stands for a table that changes whenever devices have spoken. */
export const eachReading = {
  onChange(listener: () => void) {
    const timer = setInterval(listener, PAUSE).unref()
    return () => clearInterval(timer)
  },
}
