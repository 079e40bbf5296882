/*
 * Puts together alerts for two customers, some with fixed details and some drawn from the world's
 * current data. The exported record maps a customer's id to a function, and that function reads
 * plots, rain spells, rings, transactions or chilling at the moment it is called. Alerts of a plot
 * go through alertOn, while those of the customer as a whole are built in place with ids of their
 * own. Times are counted back from now, so the list stays recent whenever it is asked for.
 */
import { wateringTime } from '../advice/irrigation'
import { alarmRecord, wetLeaves } from '../alarms/alarms'
import { lastRing } from '../alarms/ringing'
import { ago, DAY, HOUR, hourText, newestFirst } from '../clock'
import { chilling, needsChilling } from '../crops/chilling'
import { plots, type PlotRow } from '../land/plots'
import { transactions, type Transaction } from '../people/transactions'
import { reportAddress } from '../people/weeklyReports'
import { rainWord } from '../weather/rain'
import { spellsBetween } from '../weather/weather'
import { alertOfRing, alertOn, type AlertRow } from './ofPlots'

/**
 * Groups digits in the Indian way: 150000 becomes ₹1,50,000.00.
 */
const rupees = new Intl.NumberFormat('en-IN', { style: 'currency', currency: 'INR' })

/** The latest of a customer's bills or payments. */
const latest = (customer: string, passes: (row: Transaction) => boolean) =>
  newestFirst(
    transactions.find((row) => row.customer === customer && passes(row)),
    ({ createdOn }) => createdOn,
  ).slice(0, 1)

/** Kinds of alerts that weather and soil don't bring forth by themselves. */
function forPatil(): AlertRow[] {
  // The names stand in the order of the variables, so both lists must change together; plot-seven
  // is the one called tomatoes. The ! and the cast convince only the type checker: without
  // plot-thompson the function fails at thompson.place below.
  const [thompson, sonaka, bhagwa, river, tomatoes] = ['thompson', 'sonaka', 'bhagwa', 'river', 'seven'].map((name) =>
    plots.get(`plot-${name}`)!,
  ) as [PlotRow, PlotRow, PlotRow, PlotRow, PlotRow]
  // Starts at 0 in each call and grows in the order of the list below, so ids repeat from call to
  // call while the same entries are present. With a bill and a payment the article gets 4; without
  // the payment it gets 2.
  let number = 0
  // The details are spread last and may replace the datetime. Bills and payments use this: they
  // pass 0 days and bring the time of their transaction.
  const ofCustomer = (type: string, days: number, details: Partial<AlertRow> = {}): AlertRow => ({
    _id: `a1e27000000000000000000${(number++).toString(16)}`,
    customer: thompson.customer,
    type,
    datetime: ago(days * DAY),
    ...details,
  })
  const at = (days: number) => ago(days * DAY)
  const rains = spellsBetween(thompson.place, at(24), Date.now())
  // Only a spell that has begun counts, so its alerts lie in the past: rain from 14:00 gives a
  // nowcast at 13:30 and a radar alert at 13:00.
  const heavy = rains.findLast(({ start, mm }) => start < Date.now() && rainWord(mm) === 'high')
  // Stays undefined without heavy rain in the 24 days, and then both rain alerts are left out.
  const foreseen = heavy && { startTime: hourText(heavy.start), endTime: hourText(heavy.end) }
  const ring = lastRing(thompson, alarmRecord(wetLeaves))
  return [
    ...(foreseen
      ? [
          alertOn(thompson, 'NOWCASTING_ALERT', new Date(heavy.start - HOUR / 2), foreseen),
          alertOn(thompson, 'RADAR_ALERT', new Date(heavy.start - HOUR), foreseen),
        ]
      : []),
    alertOn(thompson, 'NEW_SATELLITE_IMAGE_AVAILABLE', at(1.2), {
      imageData: { data: { gisHealthImageId: 'health-plot-thompson-0' } },
    }),
    ofCustomer('WEEKLY_REPORT_GENERATED', 2.1, {
      awsResponse: { Location: reportAddress(thompson.customer) },
    }),
    ...(ring ? [{ ...alertOfRing(ring), _id: 'alert-of-wet-leaves' }] : []),
    ...latest(thompson.customer, ({ type }) => type === 'CUSTOMER_BILLING').map(({ createdOn: datetime }) =>
      ofCustomer('BILL_GENERATED', 0, { datetime }),
    ),
    ...latest(thompson.customer, ({ paymentId }) => !!paymentId).flatMap(({ createdOn: datetime, credits }) => [
      ofCustomer('PAID_INVOICE_GENERATED', 0, { datetime }),
      ofCustomer('BILL_PAID', 0, { datetime, amount: rupees.format(credits) }),
    ]),
    ofCustomer('NEW_KIRVO_ARTICLE', 4.3, { article: 'irrigation-basics', title: 'How deep do roots drink?' }),
    ofCustomer('MANDI_PRICE_ALERT', 4.8, {
      commodity: 'Grapes',
      variety: 'Thompson',
      comparator: 'ABOVE',
      price: 4200,
      inMarkets: [
        { district: 'Nashik', market: 'Lasalgaon' },
        { district: 'Pune', market: 'Pune' },
      ],
    }),
    alertOn(bhagwa, 'PDD_THRESHOLD_ALERT', at(5.2), {
      pestName: 'Fruit borer',
      threshold: 'Larva',
      status: 0,
      totalPDD: 214.5,
    }),
    alertOn(tomatoes, 'PDD_UNAPPLYING', at(6.1), { pestName: 'Leaf miner', totalPDD: 388.25 }),
    alertOn(tomatoes, 'MANUAL_UNAPPLY_PEST_MODEL_ALERT', at(6.4), { pestName: 'Whitefly' }),
    alertOn(river, 'MOBITECH_SYSTEM_IRRIGATION_STOP_EVENT_ALERT', at(7.3), { offBy: 'PHASE FAIL' }),
    alertOn(river, 'SMART_IRRIGATION', at(8.9), {
      message: 'smart_irrigation_decision_light_irrigate_around',
      options: hourText(wateringTime()),
    }),
    alertOn(sonaka, 'PEST_GRAPE_MEALYBUG', at(9.5)),
    alertOn(thompson, 'GRAPE_DOWNY_MILDEW_V2_ALERT', at(10.2), {
      downyType: 'SECONDARY_FIRST_TIME',
      risk: 'MODERATE',
      sprayName: 'Mancozeb 75 WP (2.5 g/l)',
      sprayTime: '7 AM',
    }),
    alertOn(sonaka, 'DEVICE_MOVED', at(11.4), { message: 'alerts_device_moved' }),
  ]
}

/**
 * A plot without a need for chilling adds nothing, so the list may be empty.
 */
const forJadhav = () =>
  plots
    .find((plot) => plot.customer === 'customer-jadhav' && needsChilling(plot))
    .flatMap((plot) => {
      const days = chilling(plot.place)
      // Sums first and rounds once. The weekly alert takes the last seven entries, today's
      // unfinished day among them; on 3 November there are just three, and both totals agree.
      const total = (list: typeof days) => Math.round(list.reduce((sum, { hours }) => sum + hours, 0))
      return [
        alertOn(plot, 'CHILLING_HOURS_V2_ALERT', ago(1.5 * DAY), { totalChillingHours: total(days) }),
        alertOn(plot, 'CHILLING_HOURS_V2_WEEKLY_ALERT', ago(3 * DAY), { totalChillingHours: total(days.slice(-7)) }),
      ]
    })

/**
 * Other customers have no entry, though the type doesn't say so: a lookup for them gives undefined
 * instead of a function.
 */
export const rareAlerts: Record<string, () => AlertRow[]> = {
  'customer-patil': forPatil,
  'customer-jadhav': forJadhav,
}
