/*
 * Checks how an entry is put into words: a plot's part of a quantity, durations, the cost of each
 * worker and the rows of a sale. The helper makes a harvest of 300 on two plots, and each test
 * overrides what it needs.
 */
import { expect, test } from 'vitest'
import type { StoredActivity } from '@/backend'
import { costCards, durationText, partOfQuantity, typeRows } from './entryRows'

const entry = (details: Partial<StoredActivity>) =>
  ({
    type: 'HARVEST',
    transactionType: 'EXPENSE',
    activityTotal: 300,
    plotIds: ['a', 'b'],
    ...details,
  }) as StoredActivity

// 10 × 100 / 300 gives 3.33, and 10 × 25 / 80 is 3.125, which goes up to 3.13. A single plot gets
// all 10 before any money is looked at, so totals of 0 do no harm there.
test.each([
  ['by its part of the money', 300, 100, ['a', 'b'], 3.33],
  ['halves upward', 80, 25, ['a', 'b'], 3.13],
  ['all of it on a single plot', 0, 0, ['a'], 10],
  ['unknown where no money went', 0, 0, ['a', 'b'], undefined],
])('a plot has of a harvest %s', (_, activityTotal, share, plotIds, part) =>
  expect(partOfQuantity(10, { entry: entry({ activityTotal, plotIds }), part: { activityTotal: share } })).toBe(part),
)

test.each([
  [{ hour: 2, minutes: 30 }, '2 hour 30 minutes'],
  [{ hour: 1 }, '1 hour'],
  [{ minutes: 45 }, '45 minutes'],
  [{}, ''],
])('a duration in words', (duration, text) => expect(durationText(duration)).toBe(text))

const workers = (number: string) =>
  entry({ labourDetails: { isAdvanced: false, labours: [{ number, cost: 0 }], totalCost: 1000 } })

test.each([
  ['3', ['3', '₹333.3333333333333', '₹1000']],
  ['0', ['—', '—', '₹1000']],
])('what each of %s workers cost', (number, values) => {
  // The same object as entry and part stands for the whole entry.
  const shown = workers(number)
  expect(costCards({ entry: shown, part: shown }).map((rows) => rows.map(({ value }) => value))).toEqual([values])
})

test('a sale shows the fees of the chosen plot and no costs', () => {
  const sale = entry({
    type: 'CROP_SALE',
    transactionType: 'REVENUE',
    soldQuantity: { quantity: 10, unit: 'QUINTAL' },
    sellingPriceBreakdown: { price: 40, unit: 'QUINTAL' },
    agentFee: 60,
  })
  // A third of the 300 gives a third of the 10 quintal, while the fee is the part's own 20 and not
  // the sale's 60.
  const part = { activityTotal: 100, agentFee: 20 }
  expect(typeRows({ entry: sale, part }).map(({ value }) => value)).toEqual(['3.33 quintal', '₹40 / quintal', '₹20'])
  expect(costCards({ entry: sale, part })).toEqual([])
})
