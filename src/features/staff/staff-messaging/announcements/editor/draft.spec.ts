/*
 * Checks that an announcement comes through the way from its stored form to a draft and back, and
 * what a fresh draft holds.
 */
import { expect, test } from 'vitest'
import { noFilters } from '../../targeting/targeting'
import { draftOf, newDraft, recordOf } from './draft'

const stored = {
  title: 'Fair',
  startDate: new Date(2026, 0, 5),
  endDate: new Date(2026, 0, 9),
  priority: 'NINETH',
  story: newDraft().story,
}
const customerFilters = { ...noFilters(), states: ['Goa'] }
const fileDetails = { Location: '/a.csv', name: 'a.csv', sizeBytes: 3 }

test('what is stored goes back as it was, with the list of customers under its other names', () => {
  const { targetCustomers, ...rest } = { ...stored, targetCustomers: { list: ['a'], fileDetails } }
  const draft = draftOf({ ...rest, targetCustomers, customerFilters })
  // The stored list wins over the filters given with it: the draft turns to csv, and the record
  // expected below has no customerFilters.
  expect(draft).toMatchObject({ priority: 'Nineth', targeting: { selectedOption: 'csv' } })
  expect(recordOf(draft)).toEqual({ ...rest, csvCustomerIds: ['a'], customerCSVFileDetails: fileDetails })
  // Without a list, the filters go back under their own name.
  expect(recordOf(draftOf({ ...stored, customerFilters }))).toEqual({ ...stored, customerFilters })
})

test('a new one is for today, in English, and has to say where it leads', () => {
  const { startDate, endDate, story } = newDraft(new Date(2026, 7, 31, 15))
  // Three in the afternoon is widened to the whole day, up to its last millisecond. Months count
  // from 0, so 7 is August.
  expect([startDate, endDate]).toEqual([new Date(2026, 7, 31), new Date(2026, 7, 31, 23, 59, 59, 999)])
  expect(story).toMatchObject([{ languages: ['en'], cta: { title: '', url: '' }, imageDuration: 7 }])
})
