/*
 * Turns what staff enter into the record that is stored, and a stored record back into something
 * to edit. A blank start and the gaps of a stored record get the same defaults. The way there and
 * back is not lossless: `recordOf` drops the targeting that is not chosen, and the time of a
 * notification that is sent now.
 */
import { formatAs, given } from '@/format'
import { readDateTime } from '@/ui/dates/timeOfDay'
import { newId } from '../../languages/languages'
import { byFilters, byList, newTargeting, type Targeting } from '../../targeting/targeting'
import type { NotificationContent, NotificationRecord } from '../backend'

export type ScheduleType = 'SEND_NOW' | 'SCHEDULE_NOTIFICATION'

/** All that staff enter for one notification. */
export interface Composition {
  /** Names it in the staff's list. */
  notificationTitle: string
  settingsData: NotificationContent[]
  /**
   * Keeps both ways of naming customers at once; `selectedOption` decides which one reaches the
   * record.
   */
  targeting: Targeting
  scheduleNotificationType: ScheduleType
  /** "05/02/2024 03:00 PM", on the clock here. */
  scheduleNotificationDateAndTime: string | null
  /** Nothing of it has gone out, nor will by itself. */
  isDraft?: boolean
}

export const newContent = (languages: string[] = []): NotificationContent => ({
  id: newId(),
  languages,
  title: '',
  description: '',
  link: '',
  banner: '',
})

export const newComposition = (): Composition => ({
  notificationTitle: '',
  settingsData: [newContent(['en'])],
  targeting: newTargeting(),
  scheduleNotificationType: 'SEND_NOW',
  scheduleNotificationDateAndTime: null,
})

/**
 * Filters win over a list, even when no group has a value, since an object is truthy. An empty
 * array still counts as a list. With neither, the targeting starts blank.
 */
const targetingOf = ({ customerFilters, targetCustomers, fileDetails }: NotificationRecord) =>
  (customerFilters && byFilters(customerFilters)) ||
  (targetCustomers ? byList(targetCustomers, fileDetails) : newTargeting())

/** A stored notification, to change it or to start from it. */
export function compositionOf(record: NotificationRecord): Composition {
  // A missing flag counts as sending now, and a stored time is then passed over.
  const isScheduled = !!record.isNotificationScheduled
  // Each stored content is laid over a blank one, so a field it lacks gets its default. No
  // contents at all become one blank in 'en', so `settingsData` has at least one entry.
  return {
    notificationTitle: record.title ?? '',
    settingsData: record.notification?.length
      ? record.notification.map((content) => ({ ...newContent(), ...given(content) }))
      : [newContent(['en'])],
    targeting: targetingOf(record),
    scheduleNotificationType: isScheduled ? 'SCHEDULE_NOTIFICATION' : 'SEND_NOW',
    scheduleNotificationDateAndTime:
      isScheduled && record.notificationScheduleTime
        ? (formatAs('DD/MM/YYYY hh:mm A', record.notificationScheduleTime) ?? null)
        : null,
    isDraft: !!record.saveAsDraft,
  }
}

export function recordOf(composition: Composition, saveAsDraft = false): NotificationRecord {
  const { notificationTitle, settingsData, targeting, scheduleNotificationType } = composition
  const { selectedOption, customerFilters, csvCustomerIds, customerCSVFileDetails } = targeting
  const isNotificationScheduled = scheduleNotificationType === 'SCHEDULE_NOTIFICATION'
  // `day` carries the time of day, too. Sending now gives false and a schedule without a text
  // gives undefined; either way the key is left out below.
  const time = isNotificationScheduled && readDateTime(composition.scheduleNotificationDateAndTime)?.day
  return {
    ...(notificationTitle && { title: notificationTitle }),
    notification: settingsData,
    ...(selectedOption === 'type'
      ? { customerFilters }
      : { targetCustomers: csvCustomerIds, fileDetails: customerCSVFileDetails }),
    isNotificationScheduled,
    ...(time && { notificationScheduleTime: time }),
    ...(saveAsDraft && { saveAsDraft }),
  }
}
