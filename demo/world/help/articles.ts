/*
 * Builds the help articles and the frequent questions that the samples offer. Texts are written
 * here with only what sets them apart; withStart then fills in the usual audience and language,
 * and takes a preview from the markup itself. The table joins them with the guides on watering and
 * the translated texts, which come from their own modules and pass through the same step. What is
 * listed first depends on the order of these lists.
 */
import type { HelpArticle } from '../../../src/features/common/help-desk/backend'
import { ago, DAY } from '../clock'
import { Table } from '../table'
import { translated } from './translated'
import { watering } from './watering'

/**
 * Narrows the content to a string, as withStart searches it for the first picture and paragraph.
 */
type Sample = Omit<HelpArticle, 'editorContent'> & { editorContent: string }

/**
 * The words serve both as the caption and as the text for those who cannot see the picture. They
 * go into the markup as they are, so they must hold no quotation marks. Keep src as the first
 * attribute: withStart finds a picture only by an img tag that begins with it.
 */
const picture = (name: string, words: string) =>
  `<figure><img src="/bucket/${name}" alt="${words}"><figcaption>${words}</figcaption></figure>`

/**
 * The first guide has to stay first, since the table puts the articles on watering right behind it
 * and the others after those. Visibility is given only where a text is meant for one kind of
 * customer, as PAID for mildew and DEMO for the trial; the plan for the next season is marked as a
 * draft. Home page prompts refer to irrigation-basics and mildew by id.
 */
const guides: Sample[] = [
  {
    _id: 'irrigation-basics',
    title: 'How deep do roots drink?',
    category: 'IRRIGATION',
    keywords: ['irrigation', 'roots', 'soil moisture'],
    editorContent: [
      '<p>A plant drinks most of its water from the <strong>upper third</strong> of its roots. What seeps deeper is lost to it, and takes the fertilizer along.</p>',
      picture('stage-image/FLOWERING', 'In bloom, a plant feels thirst soonest'),
      '<h2>Read the two sensors together</h2>',
      '<ul><li>The <strong>upper</strong> one tells when to begin.</li><li>The <strong>lower</strong> one tells when to stop: as soon as it gets wetter, the water has gone far enough.</li></ul>',
      '<table><tbody><tr><th>Soil</th><th>Begin at</th><th>Water</th></tr><tr><td>Sand</td><td>20 Cb</td><td>short, often</td></tr><tr><td>Loam</td><td>35 Cb</td><td>every second day</td></tr><tr><td>Clay</td><td>50 Cb</td><td>long, seldom</td></tr></tbody></table>',
      '<h3>Drip lines</h3><p>Open the end of each drip line once a month and let it run until the water is clear.</p>',
      '<blockquote><p>Water the roots, not the calendar.</p></blockquote>',
    ].join(''),
  },
  {
    _id: 'mildew',
    title: 'Mildew: see it before it spreads',
    category: 'DISEASE',
    keywords: ['mildew', 'grapes', 'spray'],
    visibility: 'PAID',
    editorContent: [
      picture('risk-image/mildew-1', 'First spots on the upper side of a leaf'),
      '<p>Mildew needs wet leaves and warm nights. Kirvo counts both and warns you <em>before</em> the first spot shows.</p>',
      '<h2>What to do</h2><ol><li>Look at ten leaves in the dampest corner.</li><li>Take off leaves with spots.</li><li>Spray in the evening, when no rain is forecast.</li></ol>',
      '<p>Read on: <a href="/help-section/article/irrigation-basics">How deep do roots drink?</a></p>',
    ].join(''),
  },
  {
    _id: 'leaf-colours',
    title: 'What the colour of a leaf tells',
    category: 'DISEASE',
    keywords: ['leaves', 'fertilizer'],
    editorContent:
      '<p>Yellow between the veins: iron. Yellow from the edge: potassium. Pale all over: nitrogen, or wet feet.</p>',
  },
  {
    _id: 'first-steps',
    title: 'The app in three minutes',
    category: 'VIDEOTUTORIAL',
    keywords: ['video', 'app'],
    editorContent:
      '<p>See how a grower begins the day: plots, weather, work.</p><iframe src="//www.youtube-nocookie.com/embed/irrigate-en" title="The app in three minutes" allowfullscreen="true"></iframe><p>Everything shown here is on the first page of the app.</p>',
  },
  {
    _id: 'frost-night',
    title: 'A night with frost',
    category: 'WEATHER',
    keywords: ['frost', 'weather'],
    editorContent:
      '<p>Cold air runs downhill. Keep the lower end of the plot open, and water the soil the day before.</p>',
  },
  {
    _id: 'rain-chance',
    title: 'What a 40 % chance of rain means',
    category: 'WEATHER',
    keywords: ['rain', 'forecast'],
    editorContent: '<p>Out of ten such days, four bring rain. Plan a spray for one of the other six.</p>',
  },
  {
    _id: 'trial-plot',
    title: 'Make the most of your trial',
    category: 'OTHER',
    visibility: 'DEMO',
    keywords: ['trial'],
    editorContent: '<p>Add a plot, choose its crop, and compare the forecast with what you see for a week.</p>',
  },
  {
    _id: 'mount-device',
    title: 'Where to put up your device',
    category: 'HARDWARE',
    keywords: ['device', 'drip'],
    editorContent:
      '<p>Open sky above, no wall near, and the soil sensors <strong>between two drippers</strong>, not under one.</p>',
  },
  {
    _id: 'next-season',
    title: 'Plan the next season',
    category: 'CROP',
    isInDraft: true,
    keywords: ['season'],
    editorContent: '<p>To be written.</p>',
  },
]

/**
 * Sets the type that withStart would otherwise fill in as ARTICLE. What is passed as more comes
 * last, so it can replace even the category.
 */
const faq = (_id: string, title: string, editorContent: string, more: Partial<Sample> = {}): Sample => ({
  _id,
  type: 'FAQ',
  category: 'OTHER',
  title,
  editorContent,
  ...more,
})

/**
 * These follow the guides in the table, in this order. Between them they cover a link into the
 * support desk, both values of visibility and a draft.
 */
const questions: Sample[] = [
  faq(
    'faq-no-readings',
    'Why does my device show no readings?',
    '<p>Most often dust lies on its solar panel. Wipe it and wait for half an hour.</p><p>Nothing yet? <a href="/support-desk/issues?categoryType=DEVICE">See what else may be wrong</a></p>',
  ),
  faq(
    'faq-language',
    'How do I change the language?',
    '<p>Open your profile and tap <b>Edit Profile</b>. The language is the last field.</p>',
  ),
  faq(
    'faq-share',
    'Can my family see my plots, too?',
    '<p>Yes. Open the plot, tap <b>Share</b> and choose who may see it.</p>',
  ),
  faq('faq-signal', 'Does it work without internet?', '<p>The device stores its readings and sends them later.</p>'),
  faq('faq-paid', 'When is my bill due?', '<p>On the 5th of each month.</p>', { visibility: 'PAID' }),
  faq('faq-trial', 'How long does my trial last?', '<p>30 days. Nothing is paid by itself.</p>', {
    visibility: 'DEMO',
  }),
  faq('faq-draft', 'Which crops will come next?', '<p>To be answered.</p>', { isInDraft: true }),
  faq('faq-battery', 'How long does a battery last?', '<p>Three years. The app tells you when it gets weak.</p>'),
]

/**
 * Drops the tags and keeps the words between them, so "the <strong>upper third</strong> of"
 * becomes "the upper third of". Entities are left as they stand.
 */
const textOf = (markup: string) => markup.replace(/<[^>]+>/g, '')
/**
 * Defaults come before the article, so whatever it states itself wins, such as the type of a
 * question. The preview takes the first picture and the first plain paragraph wherever they stand:
 * mildew begins with a figure, yet its firstPara is "Mildew needs wet leaves and warm nights" and
 * what follows up to the closing tag. Without a match both are empty strings. A paragraph with
 * attributes or a line break inside is not matched. The expiry for irrigation-basics is added
 * last, nine days ahead like that of its prompt.
 */
const withStart = (article: Sample): HelpArticle => ({
  type: 'ARTICLE',
  lang: 'en',
  cropMode: 'ALL_CROPS',
  cropsApplicableFor: [],
  customerTypesApplicableFor: ['DEMO', 'PAID', 'TRIAL'],
  customerCategoriesApplicableFor: ['RETAIL_CUSTOMER', 'IB_CUSTOMER'],
  firstImageUrl: /<img src="([^"]+)"/.exec(article.editorContent)?.[1] ?? '',
  firstPara: textOf(/<p>(.+?)<\/p>/.exec(article.editorContent)?.[1] ?? ''),
  ...article,
  ...(article._id === 'irrigation-basics' && { homePagePromptsData: { expiryDate: ago(-9 * DAY) } }),
})

/** In the order in which they are listed. */
export const articles = new Table<HelpArticle>('articles', () =>
  [...guides.slice(0, 1), ...watering, ...guides.slice(1), ...questions, ...translated].map(withStart),
)
