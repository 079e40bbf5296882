/*
 * Lets staff compose, schedule, edit, list and delete push notifications. What a client sends is
 * rebuilt and judged by recordOf, stored as a row, noted in the log and then left to sendDue,
 * which sends what is due. Handlers that depend on whether something has gone out call sendDue
 * first, so a schedule takes effect by the time anyone asks. Once sent, a row can no longer be
 * edited or deleted; changeable guards both.
 */
import { randomUUID } from 'node:crypto'
import { isSafeAddress } from '../../../src/format/addresses'
import type {
  NotificationContent,
  NotificationMethods,
  NotificationRecord,
} from '../../../src/features/staff/staff-messaging/notifications/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { newestFirst, noteChange, notifications, sendDue, type NotificationRow } from '../../world'
import type { Handlers } from '../handlers'
import { knownLanguages, ownTargeting, text } from './ownTargeting'

/**
 * Copies known fields only; a null entry becomes empty texts. The limits for title and description
 * are checked later, so a title of 70 characters is refused and not cut to fit.
 */
const ownContent = (given: NotificationContent): NotificationContent => ({
  id: text(given?.id, 100) || randomUUID(),
  languages: knownLanguages(given?.languages),
  title: text(given?.title),
  description: text(given?.description),
  link: text(given?.link),
  banner: isSafeAddress(given?.banner) ? given.banner : '',
})

function recordOf(caller: Caller, given: NotificationRecord) {
  const files = notifications.all().flatMap(({ fileDetails = [] }) => fileDetails)
  const { customerFilters, ids, file } = ownTargeting(
    { customerFilters: given.customerFilters, ids: given.targetCustomers, file: given.fileDetails },
    files,
  )
  // A time is kept only if the notification is scheduled and the time is a real Date. Only a
  // literal true makes a draft.
  const record = {
    title: text(given.title).trim(),
    notification: (given.notification ?? []).map(ownContent),
    customerFilters,
    targetCustomers: ids,
    fileDetails: file,
    isNotificationScheduled: !!given.isNotificationScheduled,
    notificationScheduleTime:
      given.isNotificationScheduled && given.notificationScheduleTime instanceof Date
        ? given.notificationScheduleTime
        : undefined,
    saveAsDraft: given.saveAsDraft === true ? (true as const) : undefined,
  }
  const { title, notification, isNotificationScheduled, notificationScheduleTime: time, saveAsDraft } = record
  // A scheduled notification without a time fails here, because Number(undefined) is NaN and no
  // comparison with NaN holds; a time already past fails too. The audience is not judged at this
  // point.
  const isWhole =
    title &&
    title.length <= 200 &&
    notification.length > 0 &&
    notification.every((content) => {
      // languages holds known codes only, so a content with nothing but unknown ones is refused. A
      // title of 65 characters passes, one of 66 does not.
      const { languages, title, description } = content
      return languages.length && title.trim() && title.length <= 65 && description.trim() && description.length <= 250
    }) &&
    (!isNotificationScheduled || Number(time) > Date.now())
  // A draft skips all the conditions above, so it may lack even a title.
  return saveAsDraft || isWhole ? record : caller.fail(400, 'This notification is not complete')
}

/**
 * Drafts and scheduled ones are the two kinds still open to change; any other status counts as
 * gone out, FAILED included.
 */
const isSent = ({ saveAsDraft, status }: NotificationRow) => !saveAsDraft && status !== 'SCHEDULED'

/** One that has not gone out yet: nobody can take back what phones have shown. */
function changeable(caller: Caller, id: string) {
  caller.need('UPDATE_PUSH_NOTIFICATIONS_IM')
  // Comes before the lookup, so that one whose time has just come is sent and then refused,
  // instead of being edited on the strength of an outdated status.
  sendDue()
  const row = notifications.get(id) ?? caller.fail(404, 'This notification does not exist any more')
  return isSent(row) ? caller.fail(409, 'This notification has gone out already') : row
}

function note(caller: Caller, type: 'CREATED_NOTIFICATION_COMPOSER' | 'UPDATED_NOTIFICATION_COMPOSER', id: string) {
  // Reads the stored row, so note must run after the insert; before it, the title and time would
  // be old or the row absent.
  const { title = '', notificationScheduleTime: scheduledAt } = notifications.get(id)!
  const by = caller.signedIn().profile?.name
  const author = type === 'CREATED_NOTIFICATION_COMPOSER' ? { createdBy: by } : { updatedBy: by }
  noteChange(caller, type, { _id: id, name: title }, { entity: { name: title, ...author, scheduledAt } })
}

const matching = (search: string) => {
  // An empty search finds everything, since each title contains the empty text. A row without a
  // title is searched as if it were empty.
  const wanted = text(search).trim().toLowerCase()
  const found = notifications.find(({ title = '' }) => title.toLowerCase().includes(wanted))
  return newestFirst(found, ({ createdOn }) => createdOn)
}

export const notificationMethods: Handlers<NotificationMethods> = {
  publishNotificationContent(given) {
    this.need('UPDATE_PUSH_NOTIFICATIONS_IM')
    const { _id } = notifications.insert({ _id: randomUUID(), createdOn: new Date(), ...recordOf(this, given) })
    note(this, 'CREATED_NOTIFICATION_COMPOSER', _id)
    // Sends at once what has no schedule, within the same call.
    sendDue()
  },

  editNotificationComposer(id, given) {
    const { _id, createdOn } = changeable(this, id)
    // Keeps the id and createdOn, and with it the place in the list, which is ordered by creation.
    // The rest comes from the new content alone; if recordOf refuses it, the old row stays.
    notifications.insert({ _id, createdOn, updatedOn: new Date(), ...recordOf(this, given) })
    note(this, 'UPDATED_NOTIFICATION_COMPOSER', _id)
    sendDue()
  },

  getNotificationComposerDetails(id) {
    this.need('UPDATE_PUSH_NOTIFICATIONS_IM')
    const row = notifications.get(id)
    if (!row) return undefined
    // Takes out the bookkeeping of sending, which is no part of what was composed.
    const { unopened: _, sends: __, ...record } = row
    return record
  },

  getTotalNumberOfNotification() {
    this.need('VIEW_PUSH_NOTIFICATIONS_IM')
    return notifications.all().length
  },

  getAllNotificationComposerDetails(page, size, search) {
    this.need('VIEW_PUSH_NOTIFICATIONS_IM')
    sendDue()
    // A size of 0 becomes 10 and one of 500 becomes 100. With 10 a page, page 2 covers rows 20 to
    // 29.
    const count = Math.min(countOf(size) || 10, 100)
    return matching(search)
      .slice(countOf(page) * count, (countOf(page) + 1) * count)
      .map(({ unopened: _, sends, ...row }) => {
        // Is called only where sends exists. It adds up the languages: 3 sent in one and 2 in
        // another make 5.
        const sum = (field: 'statusSent' | 'statusOpen') => sends!.reduce((all, counts) => all + counts[field], 0)
        const metrics = sends && {
          notificationStatusSent: sum('statusSent'),
          notificationStatusOpen: sum('statusOpen'),
        }
        return { ...row, metrics }
      })
  },

  deleteNotification(id) {
    // changeable asks for the right and refuses what has gone out, so drafts and scheduled ones
    // are what can be removed.
    notifications.remove(changeable(this, id)._id)
  },

  getNotificationMetricsDetails(id) {
    this.need('VIEW_PUSH_NOTIFICATIONS_IM')
    sendDue()
    // An unknown id and a notification not sent yet both give an empty list.
    return notifications.get(id)?.sends ?? []
  },
}
