/*
 * Lets staff list, create, change and end announcements, which live in the shared announcements
 * table. What a client sends to create or modify one passes through recordOf, which rebuilds it
 * field by field, refuses what is not whole and keeps to the limit of live announcements. Changes
 * to a row that exists, ending included, then go through change, which stores the new row and
 * writes to the log; creation does both itself. Each handler asks for its right before it does
 * anything else, and a refusal leaves through caller.fail, so nothing is stored after one.
 */
import { randomUUID } from 'node:crypto'
import { isSafeAddress } from '../../../src/format/addresses'
import type {
  AnnouncementMethods,
  AnnouncementRecord,
  AnnouncementsQuery,
  StoryBlock,
} from '../../../src/features/staff/staff-messaging/announcements/backend'
import { storyFaults } from '../../../src/features/staff/staff-messaging/announcements/editor/storyFaults'
import { PRIORITIES } from '../../../src/features/staff/staff-messaging/announcements/priorities'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { ago, announcements, dayNumber, isOver, noteChange, touches, type AnnouncementRow } from '../../world'
import type { Handlers } from '../handlers'
import { knownLanguages, ownTargeting, text } from './ownTargeting'

const PAGE = 10
/**
 * The limit concerns periods alone, whoever the announcements are for. FULL names the same number
 * in words, so the two must change together.
 */
const MOST_AT_ONCE = 10
const FULL = 'Already 10 different announcements are live. Please check and schedule for a different date'

const address = (value: unknown) => (isSafeAddress(value) ? value : '')
/**
 * The names are put in upper case for the comparison but the value is not, so 'FIRST' can pass and
 * 'first' cannot.
 */
const isPriority = (value: unknown) => PRIORITIES.some((name) => name.toUpperCase() === value)

/**
 * Copies known fields only, and copes with an entry that is null. The duration falls back to 7
 * when it is missing, zero or no number, and is then held between 1 and 60: 0.5 becomes 1, 90
 * becomes 60, 0 becomes 7. A call to action with just a title or just a url keeps both fields, the
 * absent one as an empty text.
 */
const ownBlock = (given: StoryBlock): StoryBlock => ({
  id: text(given?.id, 100) || randomUUID(),
  languages: knownLanguages(given?.languages),
  banner: address(given?.banner),
  type: given?.type === 'video' ? 'video' : 'image',
  story: address(given?.story),
  description: text(given?.description),
  cta: given?.cta?.title || given?.cta?.url ? { title: text(given.cta.title), url: text(given.cta.url) } : {},
  imageDuration: Math.min(Math.max(Number(given?.imageDuration) || 7, 1), 60),
})

/**
 * Counts each row that touches the period, even if two of those rows do not touch each other.
 * Without an id to except, no row is left out.
 */
const liveIn = (startDate: Date, endDate: Date, except?: string | null) =>
  announcements.find((row) => row._id !== except && touches(row, { startDate, endDate }))

/** What is sent, as far as it belongs to an announcement; one that is not whole ends the call. */
function recordOf(caller: Caller, given: AnnouncementRecord, before?: AnnouncementRow) {
  // The files of earlier announcements are handed over so that a list whose file is no longer in
  // the store keeps its details when it is saved again.
  const files = announcements.all().flatMap(({ targetCustomers }) => targetCustomers?.fileDetails ?? [])
  const { csvCustomerIds: sent, customerCSVFileDetails } = given
  const targeting = { customerFilters: given.customerFilters, ids: sent, file: customerCSVFileDetails }
  // Filters win over a list: when they are given, ids and file come back undefined, and list falls
  // back to an empty array.
  const { customerFilters, ids: list = [], file: fileDetails } = ownTargeting(targeting, files)
  const { startDate, endDate, priority } = given
  const title = text(given.title).trim()
  const story = (given.story ?? []).map(ownBlock)
  // Judges the cleaned values, not the ones sent, so unknown customers or languages have already
  // dropped out. The instanceof checks come before the comparisons; an invalid Date passes them
  // but then fails, since comparing NaN gives false. Start and end may be equal, a title of 200
  // characters passes and one of 201 does not. Filters need a value in at least one group, a list
  // at least one customer.
  const isWhole =
    title &&
    title.length <= 200 &&
    startDate instanceof Date &&
    endDate instanceof Date &&
    startDate <= endDate &&
    endDate > new Date() &&
    isPriority(priority) &&
    story.length > 0 &&
    !storyFaults(story) &&
    (customerFilters ? Object.values(customerFilters).some((values) => values.length) : list.length)
  if (!isWhole) caller.fail(400, 'This announcement is not complete')
  // On its first day it can still be put off.
  if (before && dayNumber(before.startDate) < dayNumber(Date.now()) && +startDate !== +before.startDate)
    caller.fail(409, 'This announcement has begun already')
  // The row being changed is not counted, nor is a new one, which is not stored yet. So nine
  // others let this one in as the tenth, and ten refuse it.
  if (liveIn(startDate, endDate, before?._id).length >= MOST_AT_ONCE) caller.fail(409, FULL)
  // Just one way of targeting goes into the row. As modifyAnnouncement does not spread the old
  // row, switching from a list to filters leaves no list behind.
  const target = customerFilters ? { customerFilters } : { targetCustomers: { list, fileDetails } }
  return { title, startDate, endDate, priority, story, ...target }
}

const rowOf = (caller: Caller, id: string) =>
  announcements.get(id) ?? caller.fail(404, 'This announcement does not exist any more')

function running(caller: Caller, id: string) {
  const row = rowOf(caller, id)
  return isOver(row) ? caller.fail(409, 'This announcement has ended already') : row
}

/**
 * What the log records of an announcement; story and targeting are not part of it.
 */
const summary = ({ title, startDate, endDate, priority }: AnnouncementRow) => ({ title, startDate, endDate, priority })

/** Puts a changed announcement in the place of the old one. */
function change(caller: Caller, before: AnnouncementRow, after: AnnouncementRow) {
  // Callers must pass a new object as after. If they edited before in place, the log would show
  // the same old and new values.
  announcements.insert(after)
  noteChange(
    caller,
    'ANNOUNCEMENT_MODIFY',
    { _id: after._id, name: after.title },
    {
      oldValue: summary(before),
      newValue: { ...summary(after), modifiedOn: new Date() },
      userName: caller.signedIn().profile?.name,
    },
  )
  return after._id
}

/** First what customers see now or next; of what is over, the last. */
function matching({ type, filterDateRange }: AnnouncementsQuery) {
  // Any other type means what has not ended, and that includes announcements still to begin.
  const isCompleted = type === 'COMPLETED'
  const { startDate, endDate } = filterDateRange ?? {}
  const asked = { startDate: startDate ?? null, endDate: endDate ?? null }
  return announcements
    .find((row) => isOver(row) === isCompleted && touches(row, asked))
    .sort((a, b) => (isCompleted ? +b.endDate - +a.endDate : +a.startDate - +b.startDate))
}

export const announcementMethods: Handlers<AnnouncementMethods> = {
  getAnnouncements({ pageOffset, ...query }) {
    this.need('VIEW_FEATURE_ALERT_IM')
    // Pages count from 0, so page 2 takes rows 20 to 29; a page beyond the end is an empty list.
    const from = countOf(pageOffset) * PAGE
    return matching(query)
      .slice(from, from + PAGE)
      .map(({ _id, title, startDate, endDate, story }) => ({ _id, title, startDate, endDate, story }))
  },

  getAnnouncementsCount(query) {
    this.need('VIEW_FEATURE_ALERT_IM')
    // Uses the same selection as the pages, so the total fits them for the same query.
    return matching(query).length
  },

  getAnnouncementDetails(id) {
    this.need('VIEW_FEATURE_ALERT_IM', 'UPDATE_FEATURE_ALERT_IM')
    const found = announcements.get(id)
    if (!found) return undefined
    const { _id, createdOn: _, ...record } = found
    return record
  },

  checkDateRange(start, end, id) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    if (!(start instanceof Date && end instanceof Date))
      this.fail(400, 'Please select Announcement start and end dates!')
    // The same count that recordOf holds against the limit, with the same row left out, so an
    // editor can learn before saving whether the dates are free.
    return liveIn(start, end, id).map(({ _id, title, startDate, endDate }) => ({ _id, title, startDate, endDate }))
  },

  createAnnouncement(given) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    // recordOf fails before insert runs, so a refused announcement leaves neither a row nor a log
    // entry.
    const row = { _id: randomUUID(), createdOn: new Date(), ...recordOf(this, given) }
    const { _id, createdOn, title } = announcements.insert(row)
    const userName = this.signedIn().profile?.name
    noteChange(this, 'ANNOUNCEMENT_ADD', { _id, name: title }, { entity: { ...summary(row), createdOn }, userName })
    return _id
  },

  modifyAnnouncement(given, id) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    // An ended announcement is refused before its new content is judged. Passing before on to
    // recordOf switches on the rule about the first day and takes the row out of the count.
    const before = running(this, id)
    return change(this, before, { _id: id, createdOn: before.createdOn, ...recordOf(this, given, before) })
  },

  modifyAnnouncementPriority(id, priority) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    const before = rowOf(this, id)
    if (!isPriority(priority)) this.fail(400, 'Please select a priority')
    // Dates, story and targeting stay as they are, so recordOf and its limit are not needed here.
    return change(this, before, { ...before, priority })
  },

  endActiveAnnouncement(id) {
    this.need('UPDATE_FEATURE_ALERT_IM')
    const before = running(this, id)
    // The last moment in which it was live is over.
    change(this, before, { ...before, endDate: ago(1) })
  },
}
