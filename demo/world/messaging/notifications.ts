import type {
  ListedNotification,
  NotificationMetrics,
} from '../../../src/features/staff/staff-messaging/notifications/backend'
import { languageOf } from '../people/customers'
import { noticesOf } from '../people/notices'
import { users } from '../people/users'
import { Table } from '../table'
import { notificationSamples } from './notificationSamples'
import { meantCustomers } from './targeting'

export interface NotificationRow extends Omit<ListedNotification, 'metrics'> {
  createdOn: Date
  /** By language; nothing before it has gone out. */
  sends?: NotificationMetrics[]
  /** Ids of the users whose phones got it and who have not opened it yet. */
  unopened?: string[]
}

export const notifications = new Table<NotificationRow>('notifications', notificationSamples)

/** What a phone shows in its user's language, or in English. */
const contentFor = ({ notification }: NotificationRow, language: string) =>
  notification.find(({ languages }) => languages.includes(language)) ??
  notification.find(({ languages }) => languages.includes('en'))

function sendOut(row: NotificationRow) {
  const meant = meantCustomers({ customerFilters: row.customerFilters, ids: row.targetCustomers })
  const ids = new Set(meant.map(({ _id }) => _id))
  const receivers = users.find(({ _id, customer }) => ids.has(customer ?? '') && noticesOf(_id).modes.PUSH)
  const sends = new Map<string, NotificationMetrics>()
  const unopened: string[] = []
  for (const user of receivers) {
    const own = languageOf(user)
    const content = contentFor(row, own)
    if (!content) continue
    const language = content.languages.includes(own) ? own : 'en'
    const counts = sends.get(language) ?? { _id: language, statusSent: 0, statusOpen: 0 }
    counts.statusSent++
    sends.set(language, counts)
    unopened.push(user._id)
  }
  const status = unopened.length ? 'ACTIVE' : 'FAILED'
  notifications.update(row._id, { status, sends: [...sends.values()], unopened })
  console.log(`Message "${row.title}" to ${unopened.length} phones of ${ids.size} customers`)
}

/** Those that wait for their time go out as soon as somebody asks after it. */
export function sendDue() {
  for (const row of notifications.all()) {
    const { saveAsDraft, isNotificationScheduled, notificationScheduleTime } = row
    if (saveAsDraft || row.sends || (row.status && row.status !== 'SCHEDULED')) continue
    if (!isNotificationScheduled || Number(notificationScheduleTime) <= Date.now()) sendOut(row)
    else if (!row.status) notifications.update(row._id, { status: 'SCHEDULED' })
  }
}

/** Counts the first time that somebody opens what their phone got. */
export function noteOpened(id: string, userId: string) {
  const row = notifications.get(id)
  if (!row?.unopened?.includes(userId)) return
  const language = languageOf(users.get(userId))
  const counts = row.sends?.find(({ _id }) => _id === language) ?? row.sends?.find(({ _id }) => _id === 'en')
  if (counts) {
    counts.statusSent--
    counts.statusOpen++
  }
  notifications.update(id, { unopened: row.unopened.filter((other) => other !== userId) })
}
