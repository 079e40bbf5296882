/*
 * Builds the sample announcements in three groups: live now, due next month and already over.
 * Dates are counted from the moment of the call, so the groups keep their meaning whenever the
 * demo starts. Small helpers supply the story blocks, periods and audiences, and each group
 * spreads them into its rows. Live and coming ones go to a single sample customer, while those
 * that are over rotate through several audiences.
 */
import type { StoryBlock } from '../../../src/features/staff/staff-messaging/announcements/backend'
import { PRIORITIES } from '../../../src/features/staff/staff-messaging/announcements/priorities'
import type { CustomerFilters } from '../../../src/features/staff/staff-messaging/targeting/backend'
import { noFilters } from '../../../src/features/staff/staff-messaging/targeting/targeting'
import { ago, dateText, DAY, dayNumber, dayStart, HOUR, MINUTE } from '../clock'
import type { AnnouncementRow } from './announcements'

/** What is live covers the screen: it is for one sample customer alone. */
const readers = {
  targetCustomers: {
    list: ['customer-news'],
    fileDetails: {
      Location: '/uploads/news-readers.csv',
      Key: 'uploads/news-readers.csv',
      name: 'news-readers.csv',
      sizeBytes: 25,
    },
  },
}

/**
 * Starts from a full set of filters, so that a sample names just the ones it narrows.
 */
const traits = (chosen: Partial<CustomerFilters>) => ({ customerFilters: { ...noFilters(), ...chosen } })

type Picture = 'bloom' | 'mildew' | 'harvest'

/**
 * `more` is spread last and so replaces the defaults. The id comes from the picture: blocks of one
 * announcement that share a picture need ids of their own, as the Marathi and Hindi ones have.
 */
const says = (description: string, picture: Picture, more: Partial<StoryBlock> = {}): StoryBlock => ({
  id: `story-${picture}`,
  languages: ['en'],
  banner: `/announcement/banner-${picture}.svg`,
  type: 'image',
  story: `/announcement/story-${picture}.svg`,
  description,
  cta: {},
  imageDuration: 7,
  ...more,
})

/**
 * A function, so that the day is read when rows are built and not once at import.
 */
const today = () => dayNumber(Date.now())

/** From the first day to the end of the last. */
const period = (first: number, last: number) => ({
  startDate: dayStart(first),
  endDate: new Date(+dayStart(last + 1) - 1),
})

/**
 * Runs from the day it was created to the end of the fifth day from now. `createdOn` must
 * therefore not lie in the future by more than that, or the period would end before it starts.
 */
const live = (name: string, createdOn: Date, title: string, story: StoryBlock[], priority: string) => ({
  _id: `news-${name}`,
  createdOn,
  title,
  ...period(dayNumber(createdOn), today() + 5),
  priority,
  story,
  ...readers,
})

const now = (): AnnouncementRow[] => [
  live(
    'irrigation',
    ago(20 * MINUTE),
    'Water in bloom',
    [
      says('Your vines are in bloom. See on which plots they are thirsty.', 'bloom', {
        cta: {
          title: 'Read how deep roots drink',
          url: 'https://my.farm.example/help-section/article/irrigation-basics',
        },
      }),
      says('तुमच्या वेली फुलोऱ्यात आहेत. कोणत्या प्लॉटला पाणी हवे आहे ते पाहा.', 'bloom', { id: 'story-mr', languages: ['mr'] }),
      says('आपकी बेलों में फूल आ रहे हैं। देखें कि किन प्लॉट को पानी चाहिए।', 'bloom', { id: 'story-hi', languages: ['hi'] }),
    ],
    'FIRST',
  ),
  live(
    'mildew',
    ago(5 * HOUR),
    'Mildew after damp nights',
    [
      says('Damp nights are coming: look for the first spots of mildew <on the upper side> of the leaves.', 'mildew', {
        cta: { title: 'More about mildew', url: 'https://www.kirvo.example/mildew' },
      }),
    ],
    'SECOND',
  ),
  live(
    'harvest',
    ago(9 * DAY),
    'Write down your harvest',
    [
      says(
        'Harvest is near. Write down what you pick, and see at the end of the season what it has brought.',
        'harvest',
      ),
    ],
    'THIRD',
  ),
  live(
    'film',
    ago(12 * DAY),
    'How news are watched',
    [says('New here? This is how news are watched.', 'bloom', { type: 'video', story: '/announcement/tutorial.mp4' })],
    'NINETH',
  ),
]

/** As many as can be live at once, all in one week of the next month. */
function soon(): AnnouncementRow[] {
  // The month counts from 1 here but from 0 in Date.UTC, so passing it on unchanged means the next
  // month. In March it is 3, which is April there; in December 12 rolls over to January of the
  // next year.
  const [year, month] = dateText(Date.now()).split('-').map(Number)
  // The period runs from the 12th to the end of the 18th.
  const monday = dayNumber(Date.UTC(year!, month!, 12))
  const about =
    'Pruning,Soil samples,Drip lines,Thrips,Bee boxes,Compost,Shade nets,Weather stations,Cold stores,Fruit fair'
  // The position of a title also picks its priority, so there must not be more titles than
  // PRIORITIES has entries. Each was created an hour before the one ahead of it, from 24 to 33
  // hours ago.
  return about.split(',').map((title, at) => ({
    _id: `announcement-soon-${at + 1}`,
    createdOn: ago(DAY + at * HOUR),
    title: `Week of the farm: ${title.toLowerCase()}`,
    ...period(monday, monday + 6),
    priority: PRIORITIES[at]!.toUpperCase(),
    story: [
      says(`${title}: see in the app what your neighbours do.`, (['bloom', 'harvest', 'mildew'] as const)[at % 3]!),
    ],
    ...readers,
  }))
}

/**
 * Handed out in turn to the announcements that are over: the first, fifth and ninth get the paying
 * and trial customers.
 */
const audiences = [
  traits({ type: ['PAID', 'TRIAL'] }),
  traits({ states: ['Maharashtra', 'Karnataka'], crops: ['KIRVO_CROP_GRAPE'] }),
  readers,
  traits({ deviceType: ['GSM_GATEWAY'], deviceStatus: ['Active'] }),
]

/**
 * Each lasts eight days and lies twelve days before the previous one: the first ran from 15 to 8
 * days ago, the second from 27 to 20. Creation falls a day before the start. Steps of three modulo
 * ten go through ten different priorities (0, 3, 6, 9, 2, 5, 8, 1, 4, 7) before the last two
 * titles repeat 0 and 3.
 */
const over = (): AnnouncementRow[] =>
  [
    'Spray less, at the right hour',
    'New: chilling hours',
    'Prices of your district',
    'Share a plot with your advisor',
    'Rain gauges need a wash',
    'Welcome to the new plot page, where all readings stand together and you see at once what needs your attention today',
    'Fruit flies are early',
    'Top up before the weekend',
    'Your season in numbers',
    'Save water in May',
    'Harvest festival',
    'First steps',
  ].map((title, at) => ({
    _id: `announcement-over-${at + 1}`,
    createdOn: ago((16 + at * 12) * DAY),
    title,
    ...period(today() - 15 - at * 12, today() - 8 - at * 12),
    priority: PRIORITIES[(at * 3) % 10]!.toUpperCase(),
    story: [says(`${title}. Tap to read more.`, (['harvest', 'mildew', 'bloom'] as const)[at % 3]!)],
    ...audiences[at % audiences.length]!,
  }))

export const announcementSamples = () => [...now(), ...soon(), ...over()]
