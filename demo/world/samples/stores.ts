/*
 * Fills the stores of two customers by passing each purchase to `buy`, which makes the item at its
 * first lot and adds later lots to the same item. Ages are given in days before today, so the
 * stock keeps its age whenever the demo starts.
 */
import type { InventoryType, StockUnit } from '../../../src/format/stockUnits'
import { dayNumber, dayStart } from '../clock'
import { buy } from '../store/lots'

type Lot = [daysAgo: number, amount: number, unit: StockUnit, cost: number]
type Crop = { name: string; variety: string }

/** What farms have bought, some of it long used up. */
function store(customer: string, stock: [name: string, type: InventoryType, lots: Lot[], crop?: Crop][]) {
  // Item ids are built from customer and name: 'Water-soluble 19:19:19' of 'customer-patil'
  // becomes 'item-patil-water-soluble-19-19-19'. Lots are numbered in the order they are listed,
  // so reordering them changes their ids.
  for (const [name, type, lots, crop] of stock)
    for (const [daysAgo, bought, selectedUnit, totalCost] of lots)
      buy(
        { customer, name, type, ...(crop && { crop }) },
        { addedOn: dayStart(dayNumber(Date.now()) - daysAgo), bought, selectedUnit, totalCost },
        `${customer.replace('customer', 'item')}-${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`,
      )
}

// Potassium humate is bought once by weight and once by volume, so stockOf returns two groups for
// it.
store('customer-patil', [
  [
    'Urea',
    'FERTILIZERS',
    [
      [118, 50, 'KILO_GRAM', 355],
      [34, 100, 'KILO_GRAM', 875],
    ],
  ],
  [
    'Potassium humate',
    'FERTILIZERS',
    [
      [96, 10, 'KILO_GRAM', 2350],
      [61, 20, 'LITRE', 3900],
    ],
  ],
  ['Water-soluble 19:19:19', 'FERTILIZERS', [[47, 25, 'KILO_GRAM', 3125]]],
  ['Neem oil', 'SPRAYS', [[88, 2, 'LITRE', 960]]],
  ['Wettable sulphur', 'SPRAYS', [[52, 5000, 'GRAM', 800]]],
  ['Onion seed', 'SEEDS', [[130, 4, 'KILO_GRAM', 7200]], { name: 'Onion', variety: 'Red Nashik' }],
  ['Tomato saplings', 'SAPLINGS', [[72, 60, 'TRAYS', 10800]], { name: 'Tomato', variety: 'Hybrid' }],
  ['Vine saplings', 'SAPLINGS', [[20, 25, 'SAPLINGS', 1750]], { name: 'Grape', variety: 'Thompson' }],
])

store('customer-dsouza', [
  ['Compost tea', 'FERTILIZERS', [[80, 42, 'QT', 55]]],
  [
    'Potash',
    'FERTILIZERS',
    [
      [75, 55, 'LBS', 38],
      [12, 30, 'LBS', 24.5],
    ],
  ],
])
