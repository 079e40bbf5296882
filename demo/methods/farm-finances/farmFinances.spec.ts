/*
 * Checks that money and seasons agree wherever a grower meets them. Entries are written through
 * the farm diary, crops are planted and ended directly in the world, and the finance handlers are
 * then asked what belongs where. Most of the season tests turn on plot-fallow and on the order of
 * planting, recording and ending, since an entry written before a change may be placed differently
 * from one written after it.
 */
import { expect, test } from 'vitest'
import type { StoredActivity } from '../../../src/backend/records'
import { newDraft, type Draft } from '../../../src/features/growers/farm-diary/entry/draft'
import { recordOf } from '../../../src/features/growers/farm-diary/entry/record'
import { sumUp } from '../../../src/features/growers/farm-finances/categories'
import { addDays, endOfDay, startOfDay } from '../../../src/ui/dates/days'
import { as, restoreWorld } from '../../testing'
import { activities, endSeason, ownPlots, plantCrop, seasonIdOf, setSeasonStart, world } from '../../world'
import { farmDiary } from '../farm-diary/farmDiary'
import { plotList } from '../plot-list/plotList'
import { farmFinances } from './farmFinances'

restoreWorld()

const grower = as('9000000001')
const all = { timeFrame: 'all' } as const
const diaryOf = (plotId: string) => farmFinances.getKirvoFarmActivities.call(grower, plotId, all) as object[]

// The list works out its sums on the server, while sumUp adds up the entries as the pages do.
// Comparing whole objects covers each plot of the grower, and the last line makes sure that there
// is income to compare at all.
test('the plot list and the pages of a plot tell of the same money', () => {
  const ids = ownPlots(grower.signedIn()).map(({ _id }) => _id)
  const listed = plotList.getKirvoFarmsPlotSpecificExpenseAndRevenue.call(grower, ids)
  const summed = ids.map((id) => {
    const { EXPENSE, REVENUE } = sumUp(diaryOf(id))
    return [id, { EXPENSE: EXPENSE.total, REVENUE: REVENUE.total }]
  })
  expect(listed).toEqual(Object.fromEntries(summed))
  expect(listed).toMatchObject({ 'plot-thompson': { REVENUE: expect.any(Number) }, 'plot-fallow': { EXPENSE: 0 } })
})

test('a category report adds up to its share of the plot', () => {
  const total = sumUp(diaryOf('plot-thompson')).EXPENSE.categories.find(({ key }) => key === 'labourDetails')!
  // A subType makes the handler take another path than the one that gave the total, so this
  // compares the two. Entries come back whole and can hold further categories, hence a check for
  // containing the total, not for equality.
  const asked = { ...all, subType: 'labourDetails', transactionType: 'EXPENSE' }
  const report = farmFinances.getKirvoFarmActivities.call(grower, 'plot-thompson', asked) as object[]
  expect(sumUp(report).EXPENSE.categories).toContainEqual(total)
})

test('a season keeps its entries to itself', () => {
  const count = (seasonId?: string) =>
    (farmFinances.getKirvoFarmActivities.call(grower, 'plot-thompson', { ...all, seasonId }) as object[]).length
  const past = count('past-crop-of-plot-thompson')
  expect(past).toBeGreaterThan(4)
  // Without a season the handler must answer for the current crop and not for the whole past of
  // the plot.
  expect(count()).toBe(count('crop-of-plot-thompson'))
})

/**
 * Counts from the start of today, so that entries and seasons fall on whole days, whatever the
 * hour of the run.
 */
const daysAgo = (days: number) => addDays(startOfDay(new Date()), -days)
const crop = { cropIdentifier: 'KIRVO_CROP_ONION' }

function record(type: Draft['type'], days: number, typed: Partial<Draft> = {}) {
  const entry = recordOf(newDraft({ type, plotId: 'plot-fallow', date: daysAgo(days), ...typed }))
  return farmDiary.createNewActivity.call(grower, entry) as string
}

/**
 * Asks each season of the plot for the entry and names those that hold it, ended ones as 'old'. An
 * entry in two seasons would give 'old,new' and one in none an empty text, so comparing with one
 * word also proves that it is in exactly one.
 */
function seasonOfEntry(id: string) {
  const cycles = world.crops.find(({ plotId }) => plotId === 'plot-fallow')
  const held = cycles.filter((cycle) => {
    const asked = { ...all, seasonId: seasonIdOf(cycle) }
    const entries = farmFinances.getKirvoFarmActivities.call(grower, 'plot-fallow', asked) as { _id?: string }[]
    return entries.some(({ _id }) => _id === id)
  })
  return held.map(({ harvestDate }) => (harvestDate ? 'old' : 'new')).join()
}

// Both seasons touch day 20: the first ends at the end of it and the second starts on it. Sales
// and harvests of that day go to the old crop, other work to the new one, and the days on either
// side are clear.
test.each<[string, Draft['type'], number, Partial<Draft>, 'old' | 'new']>([
  ['a sale on the day of the change', 'CROP_SALE', 20, { quantity: '1', price: '5000' }, 'old'],
  ['a harvest on that day', 'HARVEST', 20, { quantity: '1' }, 'old'],
  ['work on that day', 'PLOUGHING', 20, {}, 'new'],
  ['work on the day before', 'PLOUGHING', 21, {}, 'old'],
  ['a sale on the day after', 'CROP_SALE', 19, { quantity: '1', price: '5000' }, 'new'],
])('where one crop follows another, %s belongs to one of them', (_, type, days, typed, season) => {
  plantCrop('plot-fallow', { crop, date: daysAgo(60) })
  endSeason('plot-fallow', endOfDay(daysAgo(20)))
  plantCrop('plot-fallow', { crop, date: daysAgo(20) })
  expect(seasonOfEntry(record(type, days, typed))).toBe(season)
})

test('work stays with the crop for which it was written, though another follows it on the same day', () => {
  plantCrop('plot-fallow', { crop, date: daysAgo(60) })
  // Written while the first crop still stands. The same work on the day of a change goes to the
  // new crop in the table above, where it is written afterwards.
  const ploughing = record('PLOUGHING', 0)
  endSeason('plot-fallow', endOfDay(new Date()))
  plantCrop('plot-fallow', { crop, date: new Date() })
  expect(seasonOfEntry(ploughing)).toBe('old')
})

test('a sale stays with its crop, though that is said to have ended before it, and another to have followed', () => {
  plantCrop('plot-fallow', { crop, date: daysAgo(60) })
  // Both are dated 5 days ago, when only the first crop was there. Once that has ended 20 days ago
  // and another begun 15 days ago, the weeding moves and the sale does not.
  const [sale, weeding] = [record('CROP_SALE', 5, { quantity: '1', price: '5000' }), record('WEEDING', 5)]
  endSeason('plot-fallow', daysAgo(20))
  plantCrop('plot-fallow', { crop, date: daysAgo(15) })
  expect([sale, weeding].map(seasonOfEntry)).toEqual(['old', 'new'])
})

test('a season that turns out to have begun earlier takes its work along, and leaves the old harvest', () => {
  plantCrop('plot-fallow', { crop, date: daysAgo(60) })
  endSeason('plot-fallow', new Date())
  const { _id } = plantCrop('plot-fallow', { crop, date: new Date() })
  const [weeding, harvest, today] = [
    record('WEEDING', 5),
    record('HARVEST', 5, { quantity: '1' }),
    record('WEEDING', 0),
  ]
  // At first the new season starts today, so work from 5 days ago is still the old crop's.
  expect([weeding, harvest, today].map(seasonOfEntry)).toEqual(['old', 'old', 'new'])
  // Even before the old crop was there.
  for (const start of [10, 70]) {
    setSeasonStart(_id, daysAgo(start))
    expect([weeding, harvest, today].map(seasonOfEntry)).toEqual(['new', 'old', 'new'])
  }
})

test('the fees of a sale are taken off once, on every page', () => {
  plantCrop('plot-fallow', { crop, date: daysAgo(60) })
  const id = record('CROP_SALE', 1, {
    quantity: '1',
    unit: 'KILO_GRAM',
    price: '5000',
    agentFee: '600',
    transportationCharges: '400',
  })
  // The price of 5000 is income in full, and the fees of 600 and 400 are an expense of 1000.
  // Taking them off the income as well would leave 4000 there and count them twice.
  const money = { EXPENSE: 1000, REVENUE: 5000 }
  const listed = () => plotList.getKirvoFarmsPlotSpecificExpenseAndRevenue.call(grower, ['plot-fallow'])
  expect(listed()).toEqual({ 'plot-fallow': money })
  const entry = farmFinances.getKirvoFarmActivity.call(grower, id) as StoredActivity
  // The entry keeps the gross sum, both for itself and for its plot.
  expect([entry.activityTotal, entry.plotSpecificData!['plot-fallow']!.activityTotal]).toEqual([5000, 5000])
  endSeason('plot-fallow', new Date())
  // Ending the season must not move this money out of the list.
  expect(listed()).toEqual({ 'plot-fallow': money })
})

test('nobody looks into the diary of others', () => {
  const entry = activities.find(({ customer }) => customer === 'customer-patil')[0]!
  const stranger = as('9000000004')
  expect(() => farmFinances.getKirvoFarmActivities.call(stranger, 'plot-thompson', all)).toThrow()
  expect(() => farmFinances.getKirvoFarmActivity.call(stranger, entry._id)).toThrow()
  // Asking for plot names does not fail for a stranger; plots that are not theirs are just
  // missing.
  expect(farmFinances.getPlotDetailsForActivityDetails.call(stranger, ['plot-thompson'])).toEqual({})
})
