import { formatAs, today } from '@/format'
import { getLanguage, tCrop } from '@/texts'
import type { CommodityRecord, MarketPriceRecord, MarketPrices, MarketRecord } from './backend'

export interface Commodity {
  name: string
  varieties: string[]
}

/** One entry for each crop, in the order in which they come. */
export function grouped(records: readonly CommodityRecord[]): Commodity[] {
  const varieties = new Map<string, string[]>()
  for (const { commodity, variety } of records)
    if (commodity) varieties.set(commodity, [...(varieties.get(commodity) ?? []), variety])
  return [...varieties].map(([name, varieties]) => ({ name, varieties }))
}

const crops: Record<string, string> = {
  Onion: 'ONION',
  Grapes: 'GRAPE',
  'Green Chilli': 'CHILLI',
  Tomato: 'TOMATO',
  Potato: 'POTATO',
  Brinjal: 'EGGPLANT',
  pomegranate: 'POMEGRANATE',
  Tea: 'TEA',
  'Ivy Gourd': 'IVY_GOURD',
  Capsicum: 'CAPSICUM',
}

export const cropOf = (commodity: string) =>
  Object.hasOwn(crops, commodity) ? `KIRVO_CROP_${crops[commodity]!}` : undefined

/** In the reader's language, where the app knows the crop. In English it is what the markets call it. */
export function commodityName(commodity: string): string {
  if (getLanguage() === 'en') return commodity
  const crop = cropOf(commodity) ?? commodity
  const name = tCrop(crop)
  return name === crop ? commodity : name
}

const MONTHS = 12
const monthOf = (date: Date) => formatAs('MMMM YYYY', date) ?? ''

/** The prices of this month and the eleven before it, latest month first. Without any price there are no months. */
export function pricesByMonth({ data }: MarketPrices, now = today.value): Map<string, MarketPriceRecord[]> {
  const months = new Map<string, MarketPriceRecord[]>()
  for (let back = 0; data && back < MONTHS; back++)
    months.set(monthOf(new Date(now.getFullYear(), now.getMonth() - back, 1)), [])
  for (const record of data ?? []) months.get(monthOf(record.createdOn))?.push(record)
  return months
}

/** Positions of the markets of which a word begins with the text. */
export function marketsFound(markets: readonly MarketRecord[], typed: string): number[] {
  const text = typed.trim().toLowerCase()
  const begins = (name = '') =>
    name
      .toLowerCase()
      .split(' ')
      .some((word) => word.startsWith(text))
  return markets.flatMap(({ district, market }, at) => (!text || begins(district) || begins(market) ? [at] : []))
}
