// @vitest-environment node
import { expect, test } from 'vitest'
import type { AnnouncementRecord, StoryBlock } from '../../../src/features/staff/staff-messaging/announcements/backend'
import { storyFaults } from '../../../src/features/staff/staff-messaging/announcements/editor/storyFaults'
import { as } from '../../testing'
import { announcements, audits } from '../../world'
import { methods } from '../index'

/**
 * These callers stand for different phone numbers; what separates them in the tests is the rights
 * they hold, the customer they belong to and the language they read.
 */
const staff = as('9000000032')
const reader = as('9000000072')
const inMarathi = as('9000000073')
const HOUR = 3_600_000

/**
 * The description doubles as the id, and seenBy reads descriptions back, so blocks that a test
 * must tell apart need different texts.
 */
const says = (description: string, ...languages: string[]): StoryBlock => ({
  id: description,
  languages,
  banner: '/b.png',
  type: 'image',
  story: '/s.png',
  description,
  cta: {},
  imageDuration: 7,
})
/**
 * Live from an hour ago until an hour from now, and whole as it stands, so a test passes only the
 * fields it is about. The second block is in Marathi: which description comes back shows which
 * language was chosen.
 */
const record = (more: Partial<AnnouncementRecord> = {}): AnnouncementRecord => ({
  title: 'Fair',
  startDate: new Date(Date.now() - HOUR),
  endDate: new Date(Date.now() + HOUR),
  priority: 'FIFTH',
  story: [says('The fair opens', 'en', 'ta'), says('जत्रा', 'mr')],
  csvCustomerIds: ['customer-features'],
  ...more,
})
/**
 * The order of the answer is kept, so the toEqual checks below cover the order by priority as well
 * as who sees what.
 */
const seenBy = async (who: typeof staff) =>
  (await methods.getActiveAnnouncementsForCustomer.call(who, { dateTime: new Date() })).map(
    ({ story }) => story!.description,
  )

test('customers see what is live for them in their language, the most important first, until it ends', async () => {
  const id = await methods.createAnnouncement.call(staff, record())
  await methods.createAnnouncement.call(staff, record({ story: [says('Sun', 'en')], priority: 'FOURTH' }))
  // Starts in an hour, so 'Later' is stored but must be missing from the lists below.
  const tomorrow = { startDate: new Date(Date.now() + HOUR), endDate: new Date(Date.now() + 2 * HOUR) }
  await methods.createAnnouncement.call(staff, record({ story: [says('Later', 'en')], ...tomorrow }))
  expect(await seenBy(reader)).toEqual(['Sun', 'The fair opens'])
  expect(await seenBy(inMarathi)).toEqual(['Sun', 'जत्रा'])
  expect(await seenBy(as('9000000071'))).toEqual([])

  await methods.modifyAnnouncementPriority.call(staff, id, 'FIRST')
  expect(await seenBy(reader)).toEqual(['The fair opens', 'Sun'])
  await methods.endActiveAnnouncement.call(staff, id)
  expect(await seenBy(reader)).toEqual(['Sun'])
  // The async arrow turns an error thrown at once into a rejected promise, which rejects needs.
  // The record itself is whole; what refuses it is the end that the call before has set.
  await expect(async () => methods.modifyAnnouncement.call(staff, record(), id)).rejects.toThrow(/ended already/)
  // Ending is logged as a modification too, hence two of them after the creation. The refused
  // change adds no entry, because running() fails before change() is reached.
  const changes = audits.find(({ auditData }) => auditData.object.id === id).map(({ details }) => details.type)
  expect(changes).toEqual(['ANNOUNCEMENT_ADD', 'ANNOUNCEMENT_MODIFY', 'ANNOUNCEMENT_MODIFY'])
})

test('what began today can be put off, and nothing that began before', async () => {
  const [today, later] = [Date.now(), Date.now() + 30 * HOUR].map((time) => new Date(time))
  const endDate = new Date(Date.now() + 60 * HOUR)
  const id = (await methods.createAnnouncement.call(staff, record({ startDate: today, endDate }))) as string
  await methods.modifyAnnouncement.call(staff, record({ startDate: later, endDate }), id)
  expect(announcements.get(id)!.startDate).toEqual(later)
  // Thirty hours back falls on an earlier day at any hour of the day, so the rule about the first
  // day no longer lets the start move.
  const old = announcements.update(id, { startDate: new Date(Date.now() - 30 * HOUR) })!
  const change = async (more: object) => methods.modifyAnnouncement.call(staff, record({ endDate, ...more }), id)
  await expect(change({ startDate: later })).rejects.toThrow(/begun already/)
  // The start is compared by its time, so sending the same one back passes, and other fields can
  // still change after the beginning.
  expect(await change({ startDate: old.startDate })).toBe(id)
})

test('ten are live at once, one that changes not counted', async () => {
  const { _id, startDate, endDate, story } = announcements.get('announcement-soon-1')!
  const check = async (id: string | null) => (await methods.checkDateRange.call(staff, startDate, endDate, id)).length
  // With null all ten rows in this period count; with its own id the row is left out and nine
  // remain.
  expect([await check(null), await check(_id)]).toEqual([10, 9])
  const same = record({ startDate, endDate, story })
  await expect(async () => methods.createAnnouncement.call(staff, same)).rejects.toThrow(/Already 10/)
  // Nine others are below the limit of ten, so the row that is already there can be saved, while a
  // new one with the same dates was refused just before.
  expect(await methods.modifyAnnouncement.call(staff, same, _id)).toBe(_id)
})

// Each case spoils one condition of a record that is otherwise whole. An unknown customer id is
// dropped, which leaves an empty list, and a start two hours ahead lies after the default end one
// hour ahead.
test.each<[string, Partial<AnnouncementRecord>]>([
  ['without anybody to see it', { csvCustomerIds: ['nobody'] }],
  ['with a script for a picture', { story: [{ ...says('a', 'en'), banner: 'javascript:alert(1)' }] }],
  ['that is over before it begins', { startDate: new Date(Date.now() + 2 * HOUR) }],
  ['without a priority', { priority: 'NINTH' }],
])('none goes out %s', async (_, fields) => {
  await expect(async () => methods.createAnnouncement.call(staff, record(fields))).rejects.toThrow(/not complete/)
})

test('what there is from the start can be saved again', () => {
  // recordOf runs the same check on each save, so a row in the sample data that failed it could
  // not be edited any more.
  expect(announcements.find(({ story }) => !!storyFaults(story))).toEqual([])
})

test('growers and those who only read announce nothing', async () => {
  // The right is asked for before the record or the id is looked at, so neither caller gets as far
  // as a lookup.
  for (const who of [reader, as('9000000031')]) {
    await expect(async () => methods.createAnnouncement.call(who, record())).rejects.toThrow()
    await expect(async () => methods.endActiveAnnouncement.call(who, 'news-film')).rejects.toThrow()
  }
})
