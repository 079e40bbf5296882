// @vitest-environment node
import { expect, test } from 'vitest'
import type { NotificationRecord } from '../../../src/features/staff/staff-messaging/notifications/backend'
import { as, restoreWorld } from '../../testing'
import { meantCustomers, noticesOf, users } from '../../world'
import { methods } from '../index'

restoreWorld()

const staff = as('9000000032')
const grower = as('9000000070')
const none = { type: [], category: [], influencer: [], subscription: [], deviceStatus: [] }
/**
 * Has each filter group, all of them empty, which the tests use as a choice that means nobody.
 */
const noFilters = { ...none, deviceType: [], states: [], crops: [], entitlements: [] }
const content = { id: 'a', languages: ['en'], title: 'Rain', description: 'Soon', link: '', banner: '' }
/**
 * Has no audience of its own; each test adds a list or filters where it matters.
 */
const record = (more: Partial<NotificationRecord>): NotificationRecord => ({
  title: 'Rain',
  notification: [content],
  ...more,
})

/**
 * Publishing returns nothing, so the row is read back from the listing, where the newest comes
 * first. Listing also adds the metrics that the tests look at.
 */
async function publish(given: NotificationRecord) {
  await methods.publishNotificationContent.call(staff, given)
  return (await methods.getAllNotificationComposerDetails.call(staff, 0, 10, ''))[0]!
}

test('customers are meant who have one of the chosen values in every group; nothing chosen means nobody', () => {
  const named = (customerFilters: object) => meantCustomers({ customerFilters }).map(({ _id }) => _id)
  // Two values in one group widen the choice: having either crop is enough. In the next line a
  // second group narrows it, as both must fit.
  expect(named({ crops: ['KIRVO_CROP_TOMATO', 'KIRVO_CROP_GUAVA'] })).toContain('customer-questions')
  expect(named({ crops: ['KIRVO_CROP_GUAVA'], states: ['Himachal Pradesh'] })).not.toContain('customer-questions')
  expect(named(noFilters)).toEqual([])
})

test('a notification reaches the phones of its list, and each opening counts once', async () => {
  // The second id belongs to no customer and must be gone from the stored row.
  const targetCustomers = ['customer-news', 'customer-of-nobody']
  // Worked out from the world rather than written as a number, because a customer can have several
  // users and only those who accept PUSH count.
  const phones = users.find(({ _id, customer }) => customer === 'customer-news' && noticesOf(_id).modes.PUSH).length
  const row = await publish(record({ targetCustomers }))
  expect(row).toMatchObject({ status: 'ACTIVE', targetCustomers: ['customer-news'] })
  expect(row.metrics).toEqual({ notificationStatusSent: phones, notificationStatusOpen: 0 })

  // The same grower opens it twice and another caller once, yet one opening is counted. It moves
  // from sent to open, so the sent count falls by one.
  for (const who of [grower, grower, as('9000000001')]) await methods.updateNotificationOpenStatus.call(who, row._id)
  expect(await methods.getNotificationMetricsDetails.call(staff, row._id)).toEqual([
    { _id: 'en', statusSent: phones - 1, statusOpen: 1 },
  ])
  await expect(async () => methods.editNotificationComposer.call(staff, row._id, record({}))).rejects.toThrow()
  await expect(async () => methods.deleteNotification.call(staff, row._id)).rejects.toThrow()
})

test('what waits for its time can still be changed; what is incomplete is a draft or nothing', async () => {
  const later = { isNotificationScheduled: true, notificationScheduleTime: new Date(Date.now() + 3_600_000) }
  const row = await publish(record({ customerFilters: { ...noFilters, type: ['PAID'] }, ...later }))
  // Nothing has been sent yet, so there are no metrics at all rather than zeros.
  expect([row.status, row.metrics]).toEqual(['SCHEDULED', undefined])
  // An edit replaces the whole content, so the schedule left out here is gone and the notification
  // is due at once. Its empty filters mean nobody, hence FAILED.
  await methods.editNotificationComposer.call(staff, row._id, record({ customerFilters: noFilters }))
  expect(await methods.getNotificationComposerDetails.call(staff, row._id)).toMatchObject({ status: 'FAILED' })

  await expect(publish(record({ notification: [] }))).rejects.toThrow()
  // The same empty content that was refused a line above is accepted as a draft.
  expect(await publish({ notification: [], saveAsDraft: true })).toMatchObject({ saveAsDraft: true })
})

test('growers and those who only read compose nothing', async () => {
  // One caller is a customer and the other may only read; both must fail at the right, before
  // anything is composed or looked up.
  for (const who of [grower, as('9000000031')]) {
    await expect(async () => methods.publishNotificationContent.call(who, record({}))).rejects.toThrow()
    await expect(async () => methods.getCustomerIds.call(who, ['customer-patil'])).rejects.toThrow()
  }
})
