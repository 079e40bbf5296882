/*
 * Holds the sample prompts of the home page and, without samples, the record of which
 * announcements were watched. Each prompt combines one common description of its audience with its
 * own words, and points to a help article by id.
 */
import type { HomePagePrompt, PromptData } from '../../../src/features/common/engagement/backend'
import { ago, DAY } from '../clock'
import { Table } from '../table'

/** What staff have published is for everybody whom its data describe; the samples only for one of them. */
type PromptRow = HomePagePrompt & { customer?: string; promptData?: Partial<PromptData> }

const NEWS = 'customer-news'
const picture = (name: string) => `/bucket/${name}`

/**
 * Fields that a prompt sets after spreading this win over it. The lists themselves are shared
 * between the prompts, and the expiry, nine days ahead, is fixed when the module loads.
 */
const everybody: Partial<PromptData> = {
  customerTypes: ['DEMO', 'TRIAL', 'PAID'],
  customerCategories: ['RETAIL_CUSTOMER', 'IB_CUSTOMER'],
  languages: ['en', 'mr', 'hi', 'gu', 'kn', 'ta', 'te'],
  cropMode: 'ALL_CROPS',
  expiryDate: ago(-9 * DAY),
}

/**
 * The ids of the articles have to exist among the help articles, as irrigation-basics and mildew
 * do.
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
