/*
 * Builds the rows with which the notifications table begins: a few picked by hand, one for each
 * state a message can be in, and then a longer tail of plain ones that have gone out. Texts pass
 * through says, send counts through counts, and sample puts both into a row with defaults that its
 * last argument can override. Dates are worked out when notificationSamples is called, not when
 * the module loads, so ages count from that moment.
 */
import type {
  NotificationContent,
  NotificationMetrics,
} from '../../../src/features/staff/staff-messaging/notifications/backend'
import { noFilters } from '../../../src/features/staff/staff-messaging/targeting/targeting'
import { DAY, HOUR, ago } from '../clock'
import type { NotificationRow } from './notifications'

/**
 * Spread into several rows below. A spread is shallow, so lists inside it are shared between rows:
 * replace a group, don't change it in place.
 */
const everywhere = noFilters()
/**
 * The default audience in sample. Values of one group are alternatives, so PAID or TRIAL is
 * enough.
 */
const growers = { ...everywhere, type: ['PAID', 'TRIAL'] }

/**
 * The id comes from the first language alone: content-en occurs in many rows, and within one row
 * the contents need different first languages to be told apart. What is in more wins over the
 * empty link and banner.
 */
const says = (languages: string[], title: string, description: string, more: Partial<NotificationContent> = {}) => ({
  id: `content-${languages[0]}`,
  languages,
  title,
  description,
  link: '',
  banner: '',
  ...more,
})
/**
 * _id is a language code. noteOpened takes one off statusSent when it adds one to statusOpen, so
 * statusSent holds those not opened yet: 412 and 168 mean 580 phones.
 */
const counts = (_id: string, statusSent: number, statusOpen: number): NotificationMetrics => ({
  _id,
  statusSent,
  statusOpen,
})

/**
 * more is spread last, so even an undefined in it wipes out a default. The draft loses its status
 * that way, and the list loses customerFilters, without which isMeant goes by targetCustomers.
 */
const sample = (
  name: string,
  days: number,
  title: string,
  notification: NotificationContent[],
  more: Partial<NotificationRow> = {},
): NotificationRow => ({
  _id: `notification-${name}`,
  createdOn: ago(days * DAY),
  title,
  notification,
  customerFilters: growers,
  isNotificationScheduled: false,
  status: 'ACTIVE',
  ...more,
})

const rain = says(
  ['en'],
  'Rain is coming',
  'Pick what is ripe and close the vents of your polyhouse before Thursday.',
  {
    link: 'https://my.farm.example/weather-forecast',
    banner: '/announcement/banner-bloom.svg',
  },
)

/**
 * sendDue must leave these as they are: the draft is held back by saveAsDraft, the scheduled one
 * by a time nine days ahead (a negative ago), and the uncounted one, which has no sends, by its
 * status ACTIVE.
 */
const special = (): NotificationRow[] => [
  sample('draft', 0.2, 'Offer on soil moisture units', [says(['en'], 'Know when roots are thirsty', '')], {
    customerFilters: { ...everywhere, crops: ['KIRVO_CROP_GRAPE'] },
    status: undefined,
    saveAsDraft: true,
  }),
  sample('scheduled', 0.6, 'Pruning week', [says(['en'], 'Time to prune', 'Write down the day: the season starts.')], {
    customerFilters: { ...everywhere, states: ['Maharashtra'], crops: ['KIRVO_CROP_GRAPE', 'KIRVO_CROP_POMEGRANATE'] },
    status: 'SCHEDULED',
    isNotificationScheduled: true,
    notificationScheduleTime: ago(-9 * DAY),
    updatedOn: ago(2 * HOUR),
  }),
  sample(
    'languages',
    1,
    'Heavy rain in the west',
    [
      rain,
      says(['hi'], 'बारिश आ रही है', 'पके फल तोड़ लें और गुरुवार से पहले पॉलीहाउस बंद कर दें।'),
      says(['mr'], 'पाऊस येत आहे', 'पिकलेली फळे काढा आणि गुरुवारपूर्वी पॉलीहाऊस बंद करा.'),
    ],
    { sends: [counts('en', 412, 168), counts('hi', 230, 61), counts('mr', 640, 377)], updatedOn: ago(20 * HOUR) },
  ),
  sample(
    'list',
    2,
    'Thanks to our first growers',
    [says(['en'], 'Five years with you', 'Thank you. Here is to the next.')],
    {
      customerFilters: undefined,
      targetCustomers: ['customer-patil', 'customer-godavari', 'customer-news'],
      fileDetails: {
        Location: '/uploads/first-growers.csv',
        Key: 'uploads/first-growers.csv',
        name: 'first-growers.csv',
        sizeBytes: 57,
      },
      sends: [counts('en', 3, 2)],
    },
  ),
  sample('nobody', 3, 'Nursery units in Kerala', [says(['en'], 'New seedlings', 'See how warm they have it.')], {
    customerFilters: { ...everywhere, states: ['Kerala'], deviceType: ['GSM_NODE5'] },
    status: 'FAILED',
    sends: [],
  }),
  sample('partly', 4, 'Maintenance tonight', [says(['en'], 'A short break', 'Readings come again from 2 AM on.')], {
    status: 'FAILED',
    sends: [counts('en', 12, 5)],
  }),
  sample('uncounted', 5, 'Welcome to the new help pages', [
    says(['en'], 'Questions?', 'Find answers and films in Help.'),
  ]),
]

/**
 * From newest to oldest; the position sets both age and counts.
 */
const earlier = [
  'Mildew after damp nights',
  'Frost in Himachal Pradesh',
  'Prices of onions',
  'Harvest festival',
  'New: chilling hours',
  'Thrips in bloom',
  'Top up before the weekend',
  'Your yearly report',
  'Share a plot with your advisor',
  'Strong wind on Sunday',
  'How to clean the leaf wetness sensor, and why it should be done before every rainy season',
  'Fruit flies are early this year',
  'Save water in May',
  'New languages',
  'Rate your visit',
  'A film about pruning',
]

/**
 * The earlier ones start at 8 days, behind the oldest special one at 5, and follow every 6 days up
 * to 98. The remainders spread the counts without chance, so they are the same on each call: the
 * second title gets 300 + 137 = 437 and 40 + 53 = 93, the fifth 300 + 548 % 500 = 348 and 40 + 212
 * % 210 = 42.
 */
export const notificationSamples = () => [
  ...special(),
  ...earlier.map((title, at) =>
    sample(`earlier-${at + 1}`, 8 + at * 6, title, [says(['en'], title, 'Open the app to read more.')], {
      sends: [counts('en', 300 + ((at * 137) % 500), 40 + ((at * 53) % 210))],
    }),
  ),
]
