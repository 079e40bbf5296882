/*
 * Holds the sample news and the prompts of the home page, and a table without samples for what
 * users have watched. Both kinds of samples name the same customer, which keeps them apart from
 * what staff publish for everybody. Their dates are distances from the clock, not fixed days. A
 * prompt leads to a help article by its id, so the two have to be kept in step.
 */
import type { Announcement, HomePagePrompt, PromptData } from '../../../src/features/engagement/backend'
import { ago, DAY, HOUR, MINUTE } from '../clock'
import { Table } from '../table'

/**
 * Here the customer is required, while a prompt may do without one.
 */
type AnnouncementRow = Announcement & { customer: string }
/** What staff have published is for everybody whom its data describe; the samples only for one of them. */
type PromptRow = HomePagePrompt & { customer?: string; promptData?: Partial<PromptData> }

const NEWS = 'customer-news'
const picture = (name: string) => `/bucket/${name}`

/**
 * Fills in what the samples have in common, so that each states only its id, its age and its
 * story.
 */
const story = (_id: string, createdOn: Date, details: NonNullable<Announcement['story']>): AnnouncementRow => ({
  _id,
  customer: NEWS,
  promptType: 'IN_APP_ANNOUNCEMENT',
  createdOn,
  story: details,
})

/**
 * From the newest to the oldest: 20 minutes, 5 hours, 9 and 12 days. Between them they cover a
 * picture with a link, one with neither link nor duration, and a film.
 */
export const announcements = new Table<AnnouncementRow>('announcements', () => [
  story('news-irrigation', ago(20 * MINUTE), {
    type: 'image',
    story: '/announcement/story-bloom.svg',
    imageDuration: 6,
    description: 'Your vines are in bloom. See on which plots they are thirsty.',
    banner: '/announcement/banner-bloom.svg',
    cta: { title: 'Read how deep roots drink', url: 'https://app.example/help-section/article/irrigation-basics' },
  }),
  story('news-mildew', ago(5 * HOUR), {
    type: 'image',
    story: '/announcement/story-mildew.svg',
    imageDuration: 6,
    description: 'Damp nights are coming: look for the first spots of mildew <on the upper side> of the leaves.',
    banner: '/announcement/banner-mildew.svg',
    cta: { title: 'More about mildew', url: 'https://kirvo.example/mildew' },
  }),
  story('news-harvest', ago(9 * DAY), {
    type: 'image',
    story: '/announcement/story-harvest.svg',
    description: 'Harvest is near. Write down what you pick, and see at the end of the season what it has brought.',
    banner: '/announcement/banner-harvest.svg',
  }),
  story('news-film', ago(12 * DAY), {
    type: 'video',
    story: '/announcement/tutorial.mp4',
    description: 'New here? This is how news are watched.',
    banner: '/announcement/banner-bloom.svg',
  }),
])

/**
 * A negative distance lies ahead, so the prompts run out in nine days. This is worked out once,
 * when the module loads. Spreading it copies only the outer object: both prompts share these
 * lists, so replace a list instead of changing it in place.
 */
const everybody: Partial<PromptData> = {
  customerTypes: ['DEMO', 'TRIAL', 'PAID'],
  customerCategories: ['RETAIL_CUSTOMER', 'IB_CUSTOMER'],
  languages: ['en', 'mr', 'hi', 'gu', 'kn', 'ta', 'te'],
  cropMode: 'ALL_CROPS',
  expiryDate: ago(-9 * DAY),
}

/**
 * One prompt has a picture and the other has none; the type has to agree with whether imgUrl is
 * given.
 */
export const homePagePrompts = new Table<PromptRow>('homePagePrompts', () => [
  {
    _id: 'prompt-irrigation',
    customer: NEWS,
    promptType: 'IN_APP_PROMPT',
    articleId: 'irrigation-basics',
    category: 'IRRIGATION',
    promptData: {
      ...everybody,
      tag: 'Water',
      type: 'IMAGED',
      imgUrl: picture('stage-image/FLOWERING'),
      description: 'How deep do roots drink? Read it in two minutes.',
    },
  },
  {
    _id: 'prompt-mildew',
    customer: NEWS,
    promptType: 'IN_APP_PROMPT',
    articleId: 'mildew',
    category: 'DISEASE',
    promptData: {
      ...everybody,
      tag: 'Diseases',
      type: 'NO_IMAGE',
      description: 'Mildew: see it before it spreads',
    },
  },
])

/** What was watched, how far, and which links were followed. */
export const announcementViews = new Table<{ _id: string; user: string; announcementId: string; seen: unknown }>(
  'announcementViews',
)
