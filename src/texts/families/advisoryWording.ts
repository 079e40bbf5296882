/*
 * Builds advisory sentences in English, Hindi and Marathi from interchangeable parts. A frame
 * joins an opening, which names the place and the trouble, to an advice; sentence then fills in
 * the trouble's name and adds an optional ending and the language's full stop. Placeholders in
 * double underscores pass through untouched, while {x} is resolved here. mark is a separate step
 * that wraps placeholders of a text in HTML, so it has to run while they are still in place.
 */
import { trouble } from './names.ts'

/**
 * The order matters: sentence uses a language's position here as the index into the names that
 * trouble returns, so hi reads index 1.
 */
export const SPOKEN = ['en', 'hi', 'mr'] as const
export type Spoken = (typeof SPOKEN)[number]
/**
 * Requires a text in all three languages, so a frame or ending that lacks one doesn't compile.
 */
export type Frame = Record<Spoken, string>

/**
 * Each opening ends in a space because after joins the parts without a separator.
 */
const OUTBREAK: Frame = {
  en: 'Risk of {x} outbreak on __plotName__, __farmName__. ',
  hi: '__plotName__, __farmName__ पर खतरा: {x}। ',
  mr: '__plotName__, __farmName__ वर धोका: {x}. ',
}
/**
 * Differs from OUTBREAK in carrying __riskType__, so a frame built on it needs that value as well.
 */
const RISK: Frame = {
  en: '__riskType__ risk of {x} infestation on __plotName__, __farmName__. ',
  hi: '__plotName__, __farmName__ पर __riskType__ खतरा: {x}। ',
  mr: '__plotName__, __farmName__ वर __riskType__ धोका: {x}. ',
}

/**
 * Returns a new Frame and leaves start unchanged, which lets many frames share one opening. The
 * result still has no final stop, so an ending can follow.
 */
const after = (start: Frame, en: string, hi: string, mr: string): Frame => ({
  en: start.en + en,
  hi: start.hi + hi,
  mr: start.mr + mr,
})

/**
 * name is a placeholder, not a product: plain passes __inorganicSpray__ and named passes
 * __sprayName__.
 */
const spray = (name: string) =>
  after(
    OUTBREAK,
    `Scout the plot and spray ${name} as a preventive measure with maximum coverage at __sprayTime__`,
    `प्लॉट की जाँच करें और बचाव के लिए __sprayTime__ बजे ${name} का पूरे प्लॉट पर छिड़काव करें`,
    `प्लॉटची पाहणी करा आणि प्रतिबंधासाठी __sprayTime__ वाजता ${name} ची सर्वत्र फवारणी करा`,
  )

/**
 * The English names {x} a second time after the opening, which is why sentence replaces all
 * occurrences.
 */
const drench = (name: string) =>
  after(
    OUTBREAK,
    `Kirvo recommends drenching the soil with ${name} for effective control of {x} at __sprayTime__`,
    `किर्वो रोकथाम के लिए __sprayTime__ बजे मिट्टी में ${name} डालने की सलाह देता है`,
    `किर्वो नियंत्रणासाठी __sprayTime__ वाजता जमिनीत ${name} ची आळवणी करण्याची शिफारस करते`,
  )

/**
 * The start is a parameter because namedGeneral opens with RISK and pesticideGeneral with
 * OUTBREAK.
 */
const ifTraces = (start: Frame, name: string) =>
  after(
    start,
    `Scout the plots. If you find any traces of {x} outbreak, spray ${name} with maximum coverage as a preventive measure at __sprayTime__`,
    `प्लॉट की जाँच करें। लक्षण दिखें तो बचाव के लिए __sprayTime__ बजे ${name} का पूरे प्लॉट पर छिड़काव करें`,
    `प्लॉटची पाहणी करा. लक्षणे दिसल्यास प्रतिबंधासाठी __sprayTime__ वाजता ${name} ची सर्वत्र फवारणी करा`,
  )

/**
 * Already contains the condition of the last 7 days; combined with the ending initial, a sentence
 * would state it twice.
 */
const ifNotYet = (start: Frame, name: string) =>
  after(
    start,
    `Please take ${name} preventive sprays with 100% coverage at __sprayTime__ if you haven’t taken it in the last 7 days`,
    `यदि पिछले 7 दिनों में छिड़काव नहीं किया है तो __sprayTime__ बजे ${name} का 100% छिड़काव करें`,
    `मागील 7 दिवसांत फवारणी केली नसल्यास __sprayTime__ वाजता ${name} ची 100% फवारणी करा`,
  )

/** What an advisory says, without its final stop. {x} is the disease or pest. */
const FRAMES = {
  plain: spray('__inorganicSpray__'),
  named: spray('__sprayName__'),
  pesticide: spray('__pesticide__'),
  organic: after(
    OUTBREAK,
    'Inorganic growers can spray __inorganicSpray__ and organic growers can spray __organicSpray__ as a preventive measure with maximum coverage at __sprayTime__',
    'बचाव के लिए __sprayTime__ बजे पूरे प्लॉट पर छिड़काव करें: रासायनिक खेती में __inorganicSpray__, जैविक खेती में __organicSpray__',
    'प्रतिबंधासाठी __sprayTime__ वाजता सर्वत्र फवारणी करा: रासायनिक शेतीत __inorganicSpray__, सेंद्रिय शेतीत __organicSpray__',
  ),
  without: after(
    OUTBREAK,
    'Please take a preventive spray at __sprayTime__',
    'कृपया __sprayTime__ बजे बचाव का छिड़काव करें',
    'कृपया __sprayTime__ वाजता प्रतिबंधात्मक फवारणी करा',
  ),
  unnamed: after(
    OUTBREAK,
    'Scout the plot and take a preventive spray with maximum coverage at __sprayTime__',
    'प्लॉट की जाँच करें और __sprayTime__ बजे पूरे प्लॉट पर बचाव का छिड़काव करें',
    'प्लॉटची पाहणी करा आणि __sprayTime__ वाजता सर्वत्र प्रतिबंधात्मक फवारणी करा',
  ),
  drench: drench('__inorganicSpray__'),
  drenchNamed: drench('__sprayName__'),
  drenchOrganic: after(
    OUTBREAK,
    'Kirvo recommends drenching the soil at __sprayTime__: inorganic growers with __inorganicSpray__, organic growers with __organicSpray__',
    'किर्वो __sprayTime__ बजे मिट्टी में दवा डालने की सलाह देता है: रासायनिक खेती में __inorganicSpray__, जैविक खेती में __organicSpray__',
    'किर्वो __sprayTime__ वाजता जमिनीत आळवणी करण्याची शिफारस करते: रासायनिक शेतीत __inorganicSpray__, सेंद्रिय शेतीत __organicSpray__',
  ),
  drenchWithout: after(
    OUTBREAK,
    'Kirvo recommends drenching the soil at __sprayTime__',
    'किर्वो __sprayTime__ बजे मिट्टी में दवा डालने की सलाह देता है',
    'किर्वो __sprayTime__ वाजता जमिनीत आळवणी करण्याची शिफारस करते',
  ),
  drenchUnnamed: after(
    OUTBREAK,
    'Scout the plot and drench the soil as a preventive measure at __sprayTime__',
    'प्लॉट की जाँच करें और बचाव के लिए __sprayTime__ बजे मिट्टी में दवा डालें',
    'प्लॉटची पाहणी करा आणि प्रतिबंधासाठी __sprayTime__ वाजता जमिनीत आळवणी करा',
  ),
  namedFirst: ifNotYet(RISK, '__sprayName__'),
  namedGeneral: ifTraces(RISK, '__sprayName__'),
  pesticideFirst: ifNotYet(OUTBREAK, '__pesticide__'),
  pesticideGeneral: ifTraces(OUTBREAK, '__pesticide__'),
} satisfies Record<string, Frame>
export type FrameName = keyof typeof FRAMES

/**
 * Each ending brings its own leading space or comma, so it attaches directly to a frame. The empty
 * key is the default of sentence. The English "harvest after 3 days" is also a pattern that
 * translate in advisoriesRegional.ts looks for.
 */
const ENDINGS = {
  '': { en: '', hi: '', mr: '' },
  initial: {
    en: ' if you haven’t taken it in the last 7 days',
    hi: ', यदि पिछले 7 दिनों में नहीं किया है',
    mr: ', मागील 7 दिवसांत केली नसल्यास',
  },
  harvest3: {
    en: ' only if you are planning to harvest after 3 days',
    hi: ', केवल यदि कटाई 3 दिन के बाद है',
    mr: ', फक्त काढणी 3 दिवसांनंतर असल्यास',
  },
  harvest7: {
    en: ' only if you are planning to harvest after 7 days',
    hi: ', केवल यदि कटाई 7 दिन के बाद है',
    mr: ', फक्त काढणी 7 दिवसांनंतर असल्यास',
  },
} satisfies Record<string, Frame>
export type Ending = keyof typeof ENDINGS

/**
 * Kept apart from the frames because an ending has to come before it; Hindi closes with a danda.
 */
const STOP: Frame = { en: '.', hi: '।', mr: '.' }

/**
 * Joins frame, ending and stop in that order. For en, without and harvest3 the text closes with
 * "Please take a preventive spray at __sprayTime__ only if you are planning to harvest after 3
 * days."
 */
export function sentence(language: Spoken, frame: FrameName, code: string, ending: Ending = ''): string {
  // Lowers "And" and "Off" inside a name, so "Root And Stem Rot" becomes "Root and Stem Rot". The
  // leading space spares a first word, and the word boundary spares longer words such as
  // "Offshoot".
  const name = trouble(code)[SPOKEN.indexOf(language)]!.replace(/ (And|Off)\b/g, (small) => small.toLowerCase())
  return FRAMES[frame][language].replaceAll('{x}', name) + ENDINGS[ending][language] + STOP[language]
}

interface Marks {
  /** What the values stand in; the place alone may differ. */
  values: 'span' | 'b'
  /**
   * When left out, the place gets the same tag as the values.
   */
  place?: 'span' | 'b'
  /** The risk word starts with a capital letter. */
  risk?: boolean
}

/**
 * Opening tag first, closing tag second; wrap relies on this order.
 */
const tags = { span: ["<span class='text-alert'>", '</span>'], b: ['<b>', '</b>'] } as const

/** Highlights the values of a text. */
export function mark(text: string, { values, place = values, risk }: Marks): string {
  // Returns a replacer function. replace also passes groups and offsets to it, but only the first
  // argument, the whole match, is used, so the underscores stay inside the tag.
  const wrap = (tag: 'span' | 'b') => (value: string) => tags[tag][0] + value + tags[tag][1]
  // The place is wrapped as one unit, once, and only when the plot comes before the farm. The
  // second pattern covers sprays, their names and times, and the pesticide; it can't match the
  // place's placeholders, so nothing is wrapped twice.
  const marked = text
    .replace('__plotName__, __farmName__', wrap(place))
    .replace(/__(\w*[sS]pray(?:Name|Time)?|\w+SprayName|pesticide)__/g, wrap(values))
  // $& puts the matched placeholder back inside the span. Without a g flag only the first one is
  // wrapped.
  return risk ? marked.replace(/__risk(?:Type)?__/, "<span class='capitalize'>$&</span>") : marked
}
