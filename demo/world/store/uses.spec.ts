/*
 * Tests how draws from the store are booked, corrected, refused and priced. The tables are shared
 * by all tests and not emptied between them, so each test buys its stock under a customer of its
 * own. Both purchases in `farm` have the same name and type, so they become two lots of one item.
 */
import { expect, test } from 'vitest'
import { buy, stockOf, items, leftIn } from './lots'
import { drawRecord, drawStock, transactionsOf } from './uses'

const day = (date: number) => new Date(2026, 0, date)
const farm = (customer: string) => {
  const urea = { customer, name: 'Urea', type: 'FERTILIZERS' as const }
  const first = buy(urea, { addedOn: day(1), bought: 3, selectedUnit: 'KILO_GRAM', totalCost: 300 })
  const second = buy(urea, { addedOn: day(2), bought: 5, selectedUnit: 'KILO_GRAM', totalCost: 600 })
  return { first, second, item: items.get(first.itemId)! }
}

test('an entry takes from lots, takes anew when corrected, and gives all back', () => {
  const { first, second, item } = farm('stock-a')
  drawStock('stock-a', 'entry', [
    { stockId: first._id, quantity: 3000, unit: 'GRAM' },
    { stockId: second._id, quantity: 0.7, unit: 'KILO_GRAM' },
  ])
  // Of 8 kg bought, 3.7 are drawn, which leaves 4300 g. There is just one entry because the first
  // lot is empty and stockLots drops it.
  expect(stockOf(item)[0]?.stocks.map(({ quantity }) => quantity.GRAM)).toEqual([4300])
  // The draw touched two lots but counts as one deduction, as its uses share an activity id.
  expect(transactionsOf(item._id, 'WEIGHT').map(({ type }) => type)).toEqual(['STOCK_DEDUCT', 'STOCK_ADD', 'STOCK_ADD'])

  // The earlier 3 kg and 0.7 kg go back before 1 kg is taken, so the second lot is full again.
  drawStock('stock-a', 'entry', [{ stockId: first._id, quantity: 1, unit: 'KILO_GRAM' }])
  expect([leftIn(first), leftIn(second)]).toEqual([2, 5])

  drawStock('stock-a', 'entry', [])
  expect([leftIn(first), leftIn(second)]).toEqual([3, 5])
})

test('nobody takes what is not there or not theirs', () => {
  const { first, second } = farm('stock-b')
  drawStock('stock-b', 'entry', [{ stockId: first._id, quantity: 2, unit: 'KILO_GRAM' }])
  const draw = (customer: string, stockId: string, quantity: number) => () =>
    drawStock(customer, 'other', [{ stockId, quantity, unit: 'KILO_GRAM' }])
  // One kilogram is left, and 'other' has no earlier draw to give back, so 1.1 is too much.
  expect(draw('stock-b', first._id, 1.1)).toThrow('stock_not_enough_error')
  expect(draw('stock-b', first._id, -1)).toThrow('stock_not_enough_error')
  expect(draw('stock-c', second._id, 1)).toThrow('stock_not_accessible_error')
  // Refused draws leave the lots as they were, because drawStock checks everything before it
  // writes.
  expect([leftIn(first), leftIn(second)]).toEqual([1, 5])
})

test('a stored draw tells what it would be in other units', () => {
  const { second } = farm('stock-d')
  const { price, quantityMap } = drawRecord({ stockId: second._id, quantity: 1, unit: 'KILO_GRAM' })
  // The second lot cost 600 for 5 kg: 120 for a kilogram, 0.12 for a gram.
  expect(price).toMatchObject({ KILO_GRAM: 120, GRAM: 0.12 })
  expect(quantityMap).toEqual({ QUINTAL: 0.01, KILO_GRAM: 1, GRAM: 1000, LBS: 62.5, OZ: 1000 })
})
