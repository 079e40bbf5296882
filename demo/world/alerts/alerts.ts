import { randomUUID } from 'node:crypto'
import type { User } from '../../../src/backend/records'
import { alarms } from '../alarms/alarms'
import { eachReading, newRings } from '../alarms/ringing'
import { ago, DAY, newestFirst } from '../clock'
import { articles } from '../help/articles'
import { isArticleFor } from '../help/audience'
import { isFullMember } from '../land/plots'
import { ownPlots } from '../people/access'
import { customers } from '../people/customers'
import { Table } from '../table'
import { alertOfRing, alertsOfPlots, type AlertRow } from './ofPlots'
import { rareAlerts } from './rare'

/** Alerts raised since the demo started. */
export const newAlerts = new Table<AlertRow>('alerts')

const earlier = new Map<string, AlertRow[]>()

/** Worked out when somebody of the customer first looks. */
function earlierAlerts(customer: string): AlertRow[] {
  const made = earlier.get(customer) ?? rareAlerts[customer]?.() ?? []
  earlier.set(customer, made)
  return made
}

function ringAlarms(customer: string) {
  for (const ring of newRings(customer)) newAlerts.insert({ ...alertOfRing(ring), _id: randomUUID() })
}

const timeOf = ({ datetime }: AlertRow) => datetime

/** Alerts of the plots that a user may see; those of the customer itself reach only who sees all plots. */
export function alertsOf(user: User): AlertRow[] {
  const { customer } = user
  if (!customer) return []
  ringAlarms(customer)
  const own = ownPlots(user)
  const seen = new Set(own.map(({ _id }) => _id))
  const told = [...earlierAlerts(customer), ...newAlerts.find((alert) => alert.customer === customer)]
  const isServed = customers.get(customer)?.type !== 'DEMO'
  return newestFirst(
    [
      ...told.filter(
        ({ plot, article }) =>
          (plot?._id ? seen.has(plot._id) : isFullMember(user, customer)) &&
          (!article || isArticleFor(user, articles.get(article))),
      ),
      ...alertsOfPlots(own.filter(({ isActive, activeCropId }) => isServed && isActive && activeCropId)),
    ],
    timeOf,
  )
}

interface Marks {
  _id: string
  seenUntil: Date
  readUntil: Date
  /** Ids of newer alerts that were read one by one. */
  read: string[]
  changedOn?: Date
}

const marks = new Table<Marks>('alertMarks')

const marksOf = ({ _id }: User): Marks => marks.get(_id) ?? { _id, seenUntil: ago(DAY), readUntil: ago(DAY), read: [] }

/** Notes on which alerts a user has seen or read, for all their phones. */
export const markAlerts = (user: User, change: (now: Marks) => Partial<Marks>) =>
  void marks.insert({ ...marksOf(user), ...change(marksOf(user)), changedOn: new Date() })

export function isRead(user: User, { _id, datetime }: AlertRow) {
  const { readUntil, read } = marksOf(user)
  return datetime <= readUntil || read.includes(_id)
}

/** What the dot on the bell follows. */
export const alertNews = (user: User) => ({
  _id: user._id,
  exists: alertsOf(user).some(({ datetime }) => datetime > marksOf(user).seenUntil),
  changedOn: marksOf(user).changedOn,
})

export const alertNewsTables = (userId: () => string | undefined) => [marks.row(userId), newAlerts, alarms, eachReading]
