/*
 * Checks the texts for what is left in stock and what was moved, then the unit tables behind them.
 * The texts are built from lots, each holding an amount in its own base unit.
 */
import { expect, test } from 'vitest'
import { movedText, stockText, type StockAmount } from './stockText'
import { MEASUREMENT_INFO, unitsToBuy, type InventoryType, type StockUnit } from './stockUnits'

const lots = (baseUnit: StockUnit, ...amounts: number[]): StockAmount[] =>
  amounts.map((amount) => ({ quantity: { [baseUnit]: amount }, baseUnit }))

const grams = (...amounts: number[]) => lots('GRAM', ...amounts)
const millilitres = (...amounts: number[]) => lots('MILLI_LITRE', ...amounts)

// Totals are kept for each base unit, so grams and ounces are joined by a plus and not added up.
// Within one unit the largest size goes first: 250 OZ is 15 times 16 with 10 left over.
test.each<[string, StockAmount[], string]>([
  ['no lot', [], 'Out of Stock'],
  ['an emptied lot', grams(0), 'Out of Stock'],
  ['two lots', grams(1000, 250), '1 kgs 250 grams'],
  ['parts that are 0', grams(100_001), '1 Quintal 1 grams'],
  ['halves', grams(2.5, 2.5), '5 grams'],
  ['a volume', millilitres(1500), '1 litre 500 ml'],
  ['pounds', lots('OZ', 250), '15 LBS 10 OZ'],
  ['a volume in US units', lots('FL_OZ', 33), '1 QT 1 FL OZ'],
  ['bought before and after the farm changed its units', [...grams(40_000), ...lots('OZ', 32)], '40 kgs + 2 LBS'], // prettier-ignore
  ['saplings', lots('SAPLINGS', 10, 2.5), '12.5 Saplings'],
  ['trays', lots('TRAYS', 0.1, 0.2), '0.3 Trays'],
  ['no tray left', lots('TRAYS', 0), 'Out of Stock'],
])('what is left: %s', (_, stock, text) => expect(stockText(stock)).toBe(text))

// Each lot is cut to whole units before the sum: 2.5 and 2.5 give 2 + 2 = 4, where stockText says
// 5. If every lot is cut to 0, the text is "0 grams" and not that the stock is out.
test.each([
  [grams(2.5, 2.5), '4 grams'],
  [grams(0.4), '0 grams'],
  // 1.005 kg
  [grams(1004.9999999999999), '1 kgs 5 grams'],
])('what was moved counts by whole units', (stock, text) => expect(movedText(stock)).toBe(text))

test('units convert by their size, and the base units of both standards count alike', () => {
  const { WEIGHT, VOLUME } = MEASUREMENT_INFO.SI
  expect([WEIGHT.baseUnit, VOLUME.baseUnit, MEASUREMENT_INFO.USU.WEIGHT.baseUnit]).toEqual([
    'GRAM',
    'MILLI_LITRE',
    'OZ',
  ])
  // A gram and an ounce both have size 1, so a kilogram is 1000 / 16 = 62.5 LBS here, which is not
  // the physical weight.
  expect(WEIGHT.conversion.KILO_GRAM).toEqual({ QUINTAL: 0.01, KILO_GRAM: 1, GRAM: 1000, LBS: 62.5, OZ: 1000 })
  expect(VOLUME.conversion.LITRE?.QT).toBe(31.25)
  expect(MEASUREMENT_INFO.USU.WEIGHT.conversion.LBS?.KILO_GRAM).toBe(0.016)
})

test.each<[string | undefined, InventoryType | undefined, string]>([
  [undefined, 'SEEDS', 'GRAM KILO_GRAM QUINTAL'],
  ['USU', 'SEEDS', 'OZ LBS'],
  ['USU', 'SPRAYS', 'OZ LBS FL_OZ QT'],
  ['SI', 'SAPLINGS', 'TRAYS SAPLINGS'],
  ['SI', undefined, ''],
])('in %s one buys %s in %s', (standard, type, units) => expect(unitsToBuy(standard, type).join(' ')).toBe(units))
