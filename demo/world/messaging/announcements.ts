/*
 * Stores announcements and picks those that a user sees now. A row has to be within its period and
 * meant for the user's customer; the rest are sorted by priority and cut down to the one story
 * block in the user's language.
 */
import type { User } from '../../../src/backend/records'
import type { Announcement } from '../../../src/features/common/engagement/backend'
import type {
  PeriodFilter,
  StoredAnnouncement,
} from '../../../src/features/staff/staff-messaging/announcements/backend'
import { PRIORITIES } from '../../../src/features/staff/staff-messaging/announcements/priorities'
import { customers, languageOf } from '../people/customers'
import { Table } from '../table'
import { announcementSamples } from './announcementSamples'
import { isMeant } from './targeting'

export interface AnnouncementRow extends StoredAnnouncement {
  _id: string
  createdOn: Date
}

export const announcements = new Table<AnnouncementRow>('announcements', announcementSamples)

/**
 * Both ends belong to the period: a row is still live at the very moment of `endDate`.
 */
export const isOver = ({ endDate }: AnnouncementRow) => endDate < new Date()
const isLive = (row: AnnouncementRow) => !isOver(row) && row.startDate <= new Date()

/** Whether it is live at some time of a period; without one, all are. */
export const touches = ({ startDate, endDate }: AnnouncementRow, period: PeriodFilter) =>
  (!period.endDate || startDate <= period.endDate) && (!period.startDate || endDate >= period.startDate)

/**
 * A user whose customer is not in the table is told nothing.
 */
export function isAnnouncedTo(user: User, { customerFilters, targetCustomers }: AnnouncementRow) {
  const customer = customers.get(user.customer)
  return !!customer && isMeant(customer, { customerFilters, ids: targetCustomers?.list })
}

/**
 * A lower rank is shown earlier, and equal ranks go by the newer `createdOn`. Stored priorities
 * are upper case, hence the conversion; a name not in the list ranks -1, ahead of the rest.
 */
const rank = ({ priority }: AnnouncementRow) => PRIORITIES.findIndex((name) => name.toUpperCase() === priority)

/** What somebody sees now, in their language or else in English. */
export const announcementsFor = (user: User): Announcement[] =>
  announcements
    .find((row) => isLive(row) && isAnnouncedTo(user, row))
    .sort((a, b) => rank(a) - rank(b) || +b.createdOn - +a.createdOn)
    .flatMap(({ _id, story: blocks, createdOn, startDate }) => {
      const inLanguage = (code: string) => blocks.find(({ languages }) => languages.includes(code))
      // A Hindi reader gets the 'hi' block of 'Water in bloom', a Tamil reader the English one.
      const block = inLanguage(languageOf(user)) ?? inLanguage('en')
      // With neither language there is nothing to show, and the empty array drops the row.
      if (!block) return []
      const { id: _, languages: __, ...story } = block
      // One written ahead of its period counts as new from its start, not from the day it was
      // written.
      const since = createdOn > startDate ? createdOn : startDate
      return { _id, promptType: 'IN_APP_ANNOUNCEMENT' as const, createdOn: since, story }
    })
