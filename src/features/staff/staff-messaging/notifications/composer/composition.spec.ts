/*
 * Checks the conversion between what staff enter and the stored record, in both directions, on
 * plain objects alone. The first two tests build records with `recordOf`, and the second sends
 * them back through `compositionOf`. The last gives `compositionOf` a record with both ways of
 * naming customers, which `recordOf` does not write itself. Cases spread from `written` and name
 * only what differs.
 */
import { expect, test } from 'vitest'
import { noFilters } from '../../targeting/targeting'
import { compositionOf, newComposition, recordOf } from './composition'

const file = { Location: '/uploads/a', name: 'a.csv', sizeBytes: 20 }
const written = { ...newComposition(), notificationTitle: 'Rain' }

test('only the chosen way to name customers is sent, with all nine groups', () => {
  const record = recordOf(written)
  expect(record).toMatchObject({ title: 'Rain', customerFilters: noFilters(), isNotificationScheduled: false })
  expect(Object.keys(record).sort()).toEqual(['customerFilters', 'isNotificationScheduled', 'notification', 'title'])

  const targeting = { ...written.targeting, csvCustomerIds: ['a'], customerCSVFileDetails: file }
  // The list is filled in, but `selectedOption` is still 'type', so it stays out of the record.
  expect(recordOf({ ...written, targeting })).not.toHaveProperty('targetCustomers')
  const listed = recordOf({ ...written, targeting: { ...targeting, selectedOption: 'csv' } }, true)
  expect(listed).toMatchObject({ targetCustomers: ['a'], fileDetails: file, saveAsDraft: true })
  expect(listed).not.toHaveProperty('customerFilters')
})

test.each([
  ['two blanks, as the picker writes it', '05/02/2027  03:00 PM', new Date(2027, 1, 5, 15)],
  ['one blank, as it is loaded', '05/02/2027 12:30 AM', new Date(2027, 1, 5, 0, 30)],
  ['no time yet, in a draft', null, undefined],
])('a schedule with %s', (_, text, time) => {
  const scheduled = {
    ...written,
    scheduleNotificationType: 'SCHEDULE_NOTIFICATION' as const,
    scheduleNotificationDateAndTime: text,
  }
  const record = recordOf(scheduled)
  expect(record).toMatchObject({ isNotificationScheduled: true, ...(time && { notificationScheduleTime: time }) })
  // A match passes over keys it was not told of, so the missing time of a draft needs a check of
  // its own.
  expect('notificationScheduleTime' in record).toBe(!!time)
  // The time goes through a Date and is written afresh, so two blanks come back as one, and null
  // stays null.
  expect(compositionOf(record).scheduleNotificationDateAndTime).toBe(text && text.replace('  ', ' '))
})

test('a stored notification with both ways opens by its traits', () => {
  const stored = { ...recordOf(written), customerFilters: { ...noFilters(), states: ['Goa'] } }
  const { targeting } = compositionOf({ ...stored, targetCustomers: ['a'], fileDetails: file })
  expect(targeting).toMatchObject({ selectedOption: 'type', customerFilters: { states: ['Goa'], crops: [] } })
  // Only without filters does the stored list decide.
  const byList = compositionOf({ ...stored, customerFilters: undefined, targetCustomers: ['a'], fileDetails: file })
  expect(byList.targeting).toMatchObject({ selectedOption: 'csv', csvCustomerIds: ['a'], customerCSVFileDetails: file })
})
