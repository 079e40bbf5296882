/*
 * Exercises the drawing of stock without a component: taking amounts out of lots, mixing lots of
 * two standards, and correcting an entry that took stock before. Lots and groups are built by
 * hand, pickerRows turns them into rows, and the tests read what can be taken and what it costs.
 */
import { describe, expect, it, test } from 'vitest'
import type { StockGroupRecord, UsedStock } from '@/backend/records'
import { available, drawFrom, drawnAnew, pickerRows, totalCostOf, unitsOf, usedStock, type Lot } from './draws'

/**
 * The price is for one kilogram, so a gram costs a thousandth of it.
 */
const lot = (_id: string, kilos: number, price: number): Lot => ({
  _id,
  quantity: { GRAM: 1000 * kilos, KILO_GRAM: kilos },
  price: { GRAM: price / 1000, KILO_GRAM: price },
  baseUnit: 'GRAM',
  measurement: { standard: 'SI', type: 'WEIGHT' },
})

test.each<[string, Lot[], number, [lot: string, quantity: number, cost: number][]]>([
  ['the first lot is emptied first', [lot('a', 3, 100), lot('b', 5, 120)], 4, [['a', 3, 300], ['b', 1, 120]]], // prettier-ignore
  ['a lot that is just enough leaves the next alone', [lot('a', 3, 100), lot('b', 5, 120)], 3, [['a', 3, 300]]],
  ['all of it can be used, whatever 0.7 + 0.1 makes', [lot('a', 0.7, 10), lot('b', 0.1, 10)], 0.7 + 0.1, [['a', 0.7, 7], ['b', 0.1, 1]]], // prettier-ignore
  ['nothing needs no lot', [lot('a', 3, 100)], 0, []],
  ['each part costs whole paise, halves upwards', [lot('a', 1, 0.335), lot('b', 1, 1.005)], 2, [['a', 1, 0.34], ['b', 1, 1.01]]], // prettier-ignore
])('%s', (_, lots, amount, draws) => {
  expect(drawFrom(lots, amount, 'KILO_GRAM').map((draw) => [draw.stockId, draw.quantity, draw.cost])).toEqual(draws)
})

test('what was bought in kilograms is used in kilograms at its price, also by a farm that reckons in pounds by now', () => {
  const pounds: Lot = {
    _id: 'new',
    quantity: { OZ: 160, LBS: 10, GRAM: 160, KILO_GRAM: 0.16 },
    price: { OZ: 2, LBS: 32, GRAM: 2, KILO_GRAM: 2000 },
    baseUnit: 'OZ',
    measurement: { standard: 'USU', type: 'WEIGHT' },
  }
  const stocks = [pounds, lot('old', 40, 60)]
  const group = { combinedGroup: { itemId: 'urea', type: 'WEIGHT' }, item: { name: 'Urea' }, stocks }
  const [row] = pickerRows([group as StockGroupRecord], [], 'USU')
  expect(unitsOf(row!, 'USU')).toEqual(['OZ', 'LBS', 'GRAM', 'KILO_GRAM'])
  // Each unit counts the lots of its own standard: the 0.16 kg of the pound lot is not added to
  // the 40.
  expect([available(row!, 'KILO_GRAM'), available(row!, 'LBS')]).toEqual([40, 10])
  const [used] = usedStock([{ ...row!, isPicked: true, quantity: '10', unit: 'KILO_GRAM' }])
  expect([used!.cost, used!.stocksInvolved.map(({ stockId }) => stockId)]).toEqual([600, ['old']])

  const draw = { stockId: 'old', quantity: 10, unit: 'LBS' as const, cost: 9.6 }
  const earlier: UsedStock = { ...used!, quantity: 10, unit: 'LBS', cost: 9.6, stocksInvolved: [draw] }
  const old: Lot = { ...lot('old', 40, 60), price: { LBS: 0.96 } }
  const rows = pickerRows([{ ...group, stocks: [old, pounds] } as StockGroupRecord], [earlier], 'USU')
  // The earlier draw marks the old lot as taken in pounds, so 10 LBS at 0.96 cost 9.6 again.
  // Without that mark they would come from the other lot at 32 and cost 320. The match is partial
  // because new draws also carry wasPresent.
  expect(drawnAnew([earlier], rows), 'an entry that did otherwise stays as it is').toMatchObject([earlier])
})

describe('correcting an entry', () => {
  const group = (itemId: string, ...stocks: Lot[]) =>
    ({ combinedGroup: { itemId, type: 'WEIGHT' }, item: { _id: itemId, name: itemId }, stocks }) as StockGroupRecord
  const used = (itemId: string, stockId: string, quantity: number): UsedStock => ({
    name: itemId,
    measurement: 'WEIGHT',
    itemId,
    quantity,
    unit: 'KILO_GRAM',
    cost: 100 * quantity,
    stocksInvolved: [
      {
        stockId,
        quantity,
        unit: 'KILO_GRAM',
        cost: 100 * quantity,
        price: { GRAM: 0.1, KILO_GRAM: 100 },
        quantityMap: { GRAM: 1000 * quantity, KILO_GRAM: quantity },
      },
    ],
  })
  const stock = [group('sulphur', lot('s1', 9, 50)), group('urea', lot('u2', 4, 120), lot('u1', 1, 100))]
  // Urea gets its 2 kg back into u1, which makes 3, and 7 with the 4 in u2. Potash is not in the
  // stock and has only the lot rebuilt from its draw.
  const rows = pickerRows(stock, [used('urea', 'u1', 2), used('potash', 'p1', 3)], 'SI')

  it('offers what it took besides what is left, also of what is used up', () => {
    expect(rows.map((row) => [row.itemId, row.isPicked, available(row, 'KILO_GRAM')])).toEqual([
      ['urea', true, 7],
      ['potash', true, 3],
      ['sulphur', false, 9],
    ])
  })

  it('leaves an item alone that names no lots, until its amount is changed', () => {
    const older = { ...used('urea', 'u1', 9), stocksInvolved: [] }
    const [row] = pickerRows(stock, [older], 'SI')
    // The lots hold 4 + 1 = 5, yet 9 are on offer, because the entry already claims that many.
    expect([available(row!, 'KILO_GRAM'), usedStock([row!])]).toEqual([9, [older]])
    const [changed] = usedStock([{ ...row!, quantity: '3' }])
    // With no earlier draws to put first, the order of the stock counts, and u2 covers all 3.
    expect(changed!.stocksInvolved).toMatchObject([{ stockId: 'u2', quantity: 3 }])
  })

  it('draws on the same lots again', () => {
    // In the stock u1 stands behind u2, but lots that the entry drew on come first.
    const again = usedStock(rows)
    expect(again.map(({ stocksInvolved }) => stocksInvolved)).toEqual([
      [{ stockId: 'u1', quantity: 2, unit: 'KILO_GRAM', cost: 200, wasPresent: true }],
      [{ stockId: 'p1', quantity: 3, unit: 'KILO_GRAM', cost: 300, wasPresent: true }],
    ])
    expect(totalCostOf(again)).toBe(500)
  })
})
