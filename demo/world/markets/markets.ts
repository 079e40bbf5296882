/*
 * Makes up market prices by formula instead of storing them. A usual price per commodity is
 * shifted by a number drawn from the commodity, variety and market, and then drifts with the day.
 * The same formula, asked for a day in the future, tells whether prices rise or fall. Some markets
 * are set apart to show missing or outdated prices.
 */
import type { MarketPriceRecord, MarketPrices, MarketRecord } from '../../../src/features/growers/market-prices/backend'
import { DAY, dayNumber, dayStart } from '../clock'
import { numberOf, wave } from '../weather/weather'

interface Crop {
  /** Rupees for a quintal in a usual year. */
  price: number
  varieties: string[]
}

export const commodities: Record<string, Crop> = {
  Tomato: { price: 1900, varieties: ['Hybrid', 'Local', 'Cherry'] },
  Onion: { price: 1600, varieties: ['Red', 'White'] },
  Grapes: { price: 5200, varieties: ['Thompson', 'Sonaka'] },
  pomegranate: { price: 8400, varieties: ['Bhagwa'] },
  'Green Chilli': { price: 3300, varieties: ['Green Chilly'] },
  Potato: { price: 1400, varieties: ['Jyoti', 'Other'] },
  Brinjal: { price: 1700, varieties: ['Round'] },
  Capsicum: { price: 3000, varieties: ['Capsicum'] },
  'Ivy Gourd': { price: 2400, varieties: ['Thondekai'] },
  Tea: { price: 19000, varieties: ['Other'] },
  Garlic: { price: 9800, varieties: ['Average'] },
}

const districts: Record<string, string[]> = {
  Nashik: ['Lasalgaon', 'Pimpalgaon Baswant', 'Nashik', 'Yeola', 'Manmad', 'Sinnar', 'Dindori'],
  Pune: ['Pune', 'Manchar', 'Junnar', 'Baramati', 'Khed', 'Shirur'],
  Ahmednagar: ['Rahata', 'Sangamner', 'Kopargaon', 'Rahuri'],
  Solapur: ['Solapur', 'Pandharpur', 'Barshi'],
  Sangli: ['Sangli', 'Tasgaon', 'Vita'],
  Satara: ['Karad', 'Phaltan', 'Wai'],
  Kolhapur: ['Kolhapur', 'Gadhinglaj'],
  'Bangalore Rural': ['Doddaballapur', 'Hosakote'],
  Belgaum: ['Belgaum', 'Gokak'],
  Indore: ['Indore', 'Mhow'],
  'New Delhi': ['Azadpur', 'Okhla'],
  Surat: ['Surat', 'Bardoli'],
  Guntur: ['Guntur', 'Tenali'],
}

/** Each with an id of its own, which the client hands back. */
export const markets: (MarketRecord & { marketId: string })[] = Object.entries(districts).flatMap(([district, names]) =>
  names.map((market) => ({ marketId: `${district}/${market}`, district, market })),
)

const WITHOUT_PRICES = 'Yeola'
const CLOSED_THIS_MONTH = 'Manmad'
const MONTHS_KEPT = 13

const modalPrice = (commodity: string, variety: string, market: string, day: number) => {
  // The remainder stays between -89 and 89, so the lasting shift below is less than a tenth of the
  // price. An `own` of 45 adds 5 %: tomatoes at 1900 become 1995 before the drift.
  const own = numberOf(`${commodity} ${variety} ${market}`) % 89
  // A slow wave carries most of the drift and a quicker, weaker one ripples on it.
  const drift = 0.16 * wave(Math.abs(own), day / 9) + 0.05 * wave(Math.abs(own) + 1, day / 2)
  // The commodity has to be a key of `commodities`; an unknown one throws here.
  return commodities[commodity]!.price * (1 + own / 900 + drift)
}

const toTens = (price: number) => Math.round(price / 10) * 10

/**
 * The three prices come from one unrounded value: 1900 gives a minimum of 1480, a maximum of 2200
 * and a modal price of 1900.
 */
function priceOn(commodity: string, variety: string, market: string, day: number): MarketPriceRecord {
  const price = modalPrice(commodity, variety, market, day)
  return {
    createdOn: new Date(dayStart(day).getTime() + DAY / 2),
    min_price: toTens(price * 0.78),
    max_price: toTens(price * 1.16),
    modal_price: toTens(price),
  }
}

/** What a market paid, latest day first, and where it is heading. Markets rest on Sundays. */
export function pricesAt(commodity: string, variety: string, market: string): MarketPrices {
  // Leaves out `data` altogether rather than giving an empty list.
  if (market === WITHOUT_PRICES) return {}
  const today = dayNumber(Date.now())
  const isOpen = (day: number) => {
    // Asks half a day in, because the start of a day in a time zone ahead of UTC still falls on
    // the previous UTC weekday.
    const date = dayStart(day + 0.5)
    // The closed market loses today and the 31 days before it, so its latest price is at least 32
    // days old.
    return date.getUTCDay() !== 0 && (market !== CLOSED_THIS_MONTH || today - day > 31)
  }
  // Counts back over 403 days from today, which puts the latest first without sorting.
  const days = Array.from({ length: MONTHS_KEPT * 31 }, (_, back) => today - back).filter(isOpen)
  // Compares five days ahead with today. From 1900 to 1950 is 2.6 % and sets the flag; 1930 would
  // be 1.6 %, within the 2 % that counts as steady.
  const change = modalPrice(commodity, variety, market, today + 5) / modalPrice(commodity, variety, market, today) - 1
  return {
    data: days.map((day) => priceOn(commodity, variety, market, day)),
    ...(Math.abs(change) > 0.02 && { increaseDecreseFlag: change > 0 ? 'INCREASE' : 'DECREASE' }),
  }
}
