/*
 * Checks the arithmetic behind the finances: sums by category, percentages, figures by day and the
 * choice of a period. The tests of sums and of single amounts share one season of entries. The
 * latter pick entries by index, so a change of order there changes what they look at.
 */
import { expect, test } from 'vitest'
import { amountIn, largestFirst, shareOf, sumUp } from './categories'
import { figuresOf, sumsByDay } from './figures'
import { fromDay, periodOf, untilDay } from './period/period'

/**
 * Months count from 0, so 2 is March.
 */
const day = (date: number) => new Date(2026, 2, date)

/**
 * Holds the edge cases on purpose side by side: a block of 0, a cost given as text, fields and
 * fees of 0, a fee both on its sale and as its own entry, and income of a kind that has no
 * category.
 */
const season = [
  {
    type: 'HARVEST',
    transactionType: 'EXPENSE',
    labourDetails: { totalCost: 0.1 },
    machineDetails: { totalCost: 1000 },
    fuelExpenseDetails: { totalCost: 0 },
  },
  { type: 'MULCHING', transactionType: 'EXPENSE', mulchCost: '99.9', labourDetails: { totalCost: 0.2 } },
  { type: 'IRRIGATION', transactionType: 'EXPENSE', waterCost: 0, activityTotal: 0 },
  { type: 'MACHINE_PURCHASE', transactionType: 'EXPENSE', machinePurchasedCost: 3000, activityTotal: 3000 },
  { type: 'CROP_SALE', transactionType: 'REVENUE', activityTotal: 900, agentFee: 100 },
  { type: 'agentFee', transactionType: 'EXPENSE', activityTotal: 100 },
  { type: 'transportationCharges', transactionType: 'EXPENSE', activityTotal: 0 },
  { type: 'HONEY', transactionType: 'REVENUE', activityTotal: 50 },
  { type: 'CROP_SALE', transactionType: 'REVENUE', activityTotal: 0.55 },
]

test('money is summed by category, to the last paisa', () => {
  const { EXPENSE, REVENUE } = sumUp(season)
  // Labour 0.1 + 0.2, machines 1000, mulch 99.9 and the agent's fee 100. The fee counts once, from
  // its own entry, since sumUp takes only the total of a sale. The 3000 of the purchase is not in
  // it, as no category reads that field.
  expect(EXPENSE.total).toBe(1200.2)
  // Fuel is listed with 0 because its block is there; water and transport, a field and a fee of 0,
  // are not.
  expect(largestFirst(EXPENSE.categories).map(({ key }) => key)).toEqual([
    'machineDetails',
    'agentFee',
    'mulchCost',
    'labourDetails',
    'fuelExpenseDetails',
  ])
  expect(REVENUE).toEqual({
    total: 950.55,
    categories: [
      { key: 'CROP_SALE', amount: 900.55 },
      { key: 'HONEY', amount: 50 },
    ],
  })
})

// 0.4 percent would round to 0 and is lifted to 1, 12.5 goes up to 13, and a total of 0 gives 0
// without dividing.
test.each([
  [4, 1000, 1],
  [125, 1000, 13],
  [0, 0, 0],
])('%s of %s is %s%%', (amount, total, share) => expect(shareOf(amount, total)).toBe(share))

test('a sale has a part in the category of its fee', () => {
  // Here the fee is read from the sale itself, unlike in sumUp.
  expect([amountIn(season[4]!, 'agentFee', 'EXPENSE'), amountIn(season[4]!, 'CROP_SALE', 'REVENUE')]).toEqual([
    100, 900,
  ])
  expect([amountIn(season[0]!, 'machineDetails', 'EXPENSE'), amountIn(season[0]!, 'mulchCost', 'EXPENSE')]).toEqual([
    1000, 0,
  ])
})

test('days with entries make the average; the chart shows those between, too', () => {
  const entries = [
    { activityDate: day(27), sum: 100 },
    { activityDate: day(27), sum: 50 },
    { activityDate: day(30), sum: 150 },
  ]
  const sum = (entry: { sum: number }) => entry.sum
  // 300 over the two distinct days gives 150, although there are three entries.
  expect(figuresOf(entries, sum)).toEqual({ total: '300.00', average: '150.00', days: 2 })
  expect(figuresOf([], sum)).toEqual({ total: '0.00', average: '0', days: 0 })
  const undated = { activityDate: undefined!, sum: 70 }
  // Entries without a day are skipped wherever they stand, and the 28th and 29th are filled in
  // with 0.
  expect(sumsByDay([undated, ...entries, undated], sum).map((of) => of.sum)).toEqual([150, 0, 0, 150])
})

test('a first day after the last one moves the last one, in one request', () => {
  // The end after the first step depends on today, but untilDay replaces it, so the result is the
  // same on any date.
  const march = untilDay(fromDay(periodOf('custom'), day(3)), day(5))
  expect(march.asked).toEqual({ timeFrame: 0, startDate: day(3), endDate: day(5) })
  expect(fromDay(march, day(9)).asked).toEqual({ timeFrame: 0, startDate: day(9), endDate: day(9) })
  // Until a day is picked, the request names the frame and has no dates; picking one turns the
  // frame into 0 with both days.
  expect(periodOf('custom').asked).toEqual({ timeFrame: 'custom' })
})
