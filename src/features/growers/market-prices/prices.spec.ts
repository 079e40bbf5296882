/*
 * Checks the pure helpers behind the market prices: sorting records into months, searching markets
 * and naming crops.
 */
import { expect, it } from 'vitest'
import { language, setTable } from '@/texts'
import { readSources, wholeTable } from '../../../../scripts/texts/merge'
import { commodityName, marketsFound, pricesByMonth } from './prices'

const on = (createdOn: Date) => ({ createdOn, min_price: 1, max_price: '3', modal_price: 2 })

it('keeps the prices of twelve months, also from the last day of a long one', () => {
  const data = [
    on(new Date(2027, 3, 1)),
    on(new Date(2027, 2, 30)),
    on(new Date(2026, 3, 1)),
    on(new Date(2026, 2, 31)),
    on(undefined as never),
  ]
  // From 31 March 2027 the months reach back to April 2026. Stepping back with day 31 would turn
  // February into March, so a month would be missing. 1 April 2027 and 31 March 2026 fall just
  // outside, and a record without a date finds no month.
  const months = pricesByMonth({ data }, new Date(2027, 2, 31))
  expect([...months.keys()].slice(0, 3)).toEqual(['March 2027', 'February 2027', 'January 2027'])
  expect(months.size).toBe(12)
  expect([...months.values()].flat()).toEqual([data[1], data[2]])
  expect(pricesByMonth({}).size).toBe(0)
})

it('finds markets by the beginning of a word', () => {
  const markets = [
    { district: 'Bangalore Rural', market: 'Hosakote' },
    { district: 'Nashik', market: 'Pimpalgaon Baswant' },
    { district: 'New Delhi', market: 'Urban Bazar' },
  ]
  // Trimmed and in small letters this is "ba", which begins Bangalore, Baswant and Bazar.
  expect(marketsFound(markets, ' BA')).toEqual([0, 1, 2])
  expect(marketsFound(markets, 'ban')).toEqual([0])
  // Names are split at spaces, so no single word can begin with a text that holds one.
  expect(marketsFound(markets, 'new delhi')).toEqual([])
  expect(marketsFound(markets, '  ')).toHaveLength(3)
})

it('names crops in the language of the reader before any answer has brought their names', () => {
  const names = () => ['Green Chilli', 'pomegranate', 'Ivy Gourd', 'Garlic', 'Wheat'].map(commodityName)
  expect(names()).toEqual(['Green Chilli', 'pomegranate', 'Ivy Gourd', 'Garlic', 'Wheat'])
  setTable('mr', wholeTable(readSources(), 'mr'))
  language.value = 'mr'
  // Wheat has no entry among the known crops and keeps the name that the markets use.
  expect(names()).toEqual(['मिरची', 'डाळिंब', 'तोंडली', 'लसूण', 'Wheat'])
  language.value = ''
})
