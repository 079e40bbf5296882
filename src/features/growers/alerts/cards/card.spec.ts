/*
 * Checks the words that `cardOf` makes of an alert, as a reader gets them once the parameters are
 * filled in. `alert` builds a record with a plot and a farm, `rain` adds the message of a rainfall
 * alert, and `read` joins the filled text and the place into one string. The tests compare parts
 * of that string, for recent alerts, for the older page and for market prices in two languages.
 */
import { expect, it } from 'vitest'
import { fill, language, setTable } from '@/texts'
import type { AlertRecord } from '../backend'
import { readSources, wholeTable } from '../../../../../scripts/texts/merge'
import { cardOf } from './card'

const MM = { rainfallMeasurementUnit: 'MM' } as const
/**
 * Details are spread last, so a case can replace the plot or any other default.
 */
const alert = (type: string, details: Partial<AlertRecord> = {}): AlertRecord => ({
  _id: '1',
  type,
  datetime: new Date(),
  plot: { _id: 'p', name: 'Plot <b>7</b>', internationalization: MM },
  farm: { name: 'Farm A' },
  ...details,
})

/**
 * The place follows a bar only if the card gives one apart from its text, so an expected bar shows
 * that the place stands on its own.
 */
const read = (shown: AlertRecord, older = false) => {
  const { text, place } = cardOf(shown, older)
  return `${fill(text?.text ?? '', text?.params)}${place ? ` | ${place}` : ''}`
}

/**
 * The unit is told by the ending of the text key: none for millimetres, `_inches` for inches. The
 * amount is a string, as in the records these cases stand for.
 */
const rain = (totalRain: string, unit = '') =>
  alert('RAINFALL_ALERT', {
    messageOptions: {
      alertMessage: `platform_alert_rain_fall_notification_high_chance_of_rain_after${unit}`,
      time: '4 PM',
      farmName: 'Farm A',
      totalRain,
    },
  })

// The caps differ by unit: 72 mm reads as 50+ and 2 inches as 2+, while 49.99 mm lies below its
// cap and stays as it came. Further cases leave out a size, a pest name or the message itself, to
// show what the card falls back on. A plot size of 0 counts as no size.
it.each([
  ['caps an amount by the unit of its text', rain('72'), 'Expected rainfall is 50+ mm.'],
  ['knows inches by the key', rain('2', '_inches'), 'Expected rainfall is 2+ inches.'],
  ['shows a small amount as it came', rain('49.99'), 'in Farm A. Expected rainfall is 49.99 mm.'],
  [
    'tells of rain without knowing the unit of the plot',
    { ...rain('3.2'), plot: { _id: 'p', name: 'Plot 7' } },
    'in Farm A. Expected rainfall is 3.2 mm.',
  ],
  ['takes finished words where the parts are missing', alert('RAINFALL_ALERT', { renderingMessage: 'Rain!' }), 'Rain!'],
  [
    'asks for the text without a size',
    alert('SMART_IRRIGATION_V2', {
      message: 'updated_crop_v2_framework_no_drip_irrigation_details_no_rainfall_message_alert',
      plotSize: 0,
      amountOfWater: 900,
    }),
    'plot Plot <b>7</b>  with 900 liters of water.',
  ],
  [
    'puts the place before the full stop',
    alert('SMART_IRRIGATION', { message: 'smart_irrigation_decision_irrigate_around', options: '6 AM' }),
    'around 6 AM <span class="text-alert">in Plot <b>7</b>, Farm A</span>.',
  ],
  [
    'names no spray that it does not know',
    alert('PEST_V2_ALERT', { messageToSend: 'pest_v2_email_content_with_inorganic_HIGH_RISK', pestIdentifier: 'X' }),
    'SPRAY action needed to protect your plot.',
  ],
  [
    'says where, if its text does not',
    alert('OF_TOMORROW', { message: 'Look here' }),
    'Look here | Plot <b>7</b>, Farm A',
  ],
  ['shows a dash for what nobody knows', alert('PDD_THRESHOLD_ALERT', { pestName: 'Borer' }), "Pest stage '—'"],
  ['fills both ways of naming an amount', alert('BILL_PAID', { amount: '₹ 5' }), 'Your payment of ₹ 5 has arrived.'],
  ['keeps a bare key to itself', alert('OF_TOMORROW', { message: 'text_of_tomorrow' }), ' | Plot'],
  [
    'names the pest where its text is not there',
    alert('PEST_V2_ALERT', { messageToSend: 'x_y', pestIdentifier: 'X' }),
    'on Farm A',
  ],
  ['says nothing of a record without words', alert('OF_TOMORROW'), ' | Plot'],
])('%s', (_, shown, words) => {
  expect(read(shown)).toContain(words)
})

// The same 72 mm that reads as 50+ on a recent card is given in full here.
it('caps nothing on the older page', () => {
  expect(read(rain('72'), true)).toContain('72 mm')
})

it.each([
  ['en', 'ABOVE', 'Onion (Red) price reached above Rs.2000 per quintal in Nashik - Lasalgaon'],
  ['en', 'BELOW', 'below Rs.2000 per quintal'],
  ['en', 'AROUND', 'around Rs.2000 per quintal'],
  ['ta', 'BELOW', 'வெங்காயம் (Red) விலை எட்டியது: குவிண்டாலுக்கு Rs.2000-க்குக் கீழ்'],
])('says in %s on which side of a price a market is: %s', (code, comparator, words) => {
  // The Tamil table is put together from the text sources and set before the language changes, so
  // that the words are there when the card is read.
  setTable('ta', wholeTable(readSources(), 'ta'))
  language.value = code
  const inMarkets = [{ district: 'Nashik', market: 'Lasalgaon' }]
  const onion = { commodity: 'Onion', variety: 'Red', comparator, price: 2000, inMarkets }
  expect(read(alert('MANDI_PRICE_ALERT', onion))).toContain(words)
  // The language is shared by the whole module, so it is put back for whatever runs next.
  language.value = ''
})
