/*
 * Builds the English advisory texts for pest risks and then has them rendered in the other
 * languages. A text is put together from a headline for the risk level, an optional place, a
 * joiner and a piece of advice that depends on the variant. Loops over levels and variants write
 * the results into one shared table while the module loads, under keys that end in the level. The
 * regional texts are derived from the keys and placeholders of that table, so it has to be filled
 * completely before the export at the end. Double underscores mark placeholders, which are left in
 * the texts as they are.
 */
import { regionalAdvice } from './pestAdviceRegional.ts'
import type { Family, Table } from './table.ts'

/**
 * Ordered from lowest to highest risk, and the order counts: isLow compares positions, so a level
 * inserted among the first three would shift which headlines end with a comma.
 */
const LEVELS = [
  'MONITOR',
  'LOW_RISK',
  'MODERATELY_LOW_RISK',
  'MODERATE_RISK',
  'MODERATELY_HIGH_RISK',
  'HIGH_RISK',
  'VERY_HIGH_RISK',
  'EXTREMELY_HIGH_RISK',
] as const
/**
 * Derived from the list, so a new level makes the compiler ask for it in each full Record<Level,
 * …>, such as HEADLINES.
 */
export type Level = (typeof LEVELS)[number]

/**
 * Begins with a space because it is attached straight to __pestName__. Its __plotName__ also tells
 * the regional translation to name the place.
 */
const ON_PLOT = ' on __plotName__, __farmName__'
/** The first levels end their headline with a comma. */
const isLow = (level: Level) => LEVELS.indexOf(level) < 3

const HEADLINES: Record<Level, string> = {
  MONITOR: 'No Risk',
  LOW_RISK: 'Low Risk',
  MODERATELY_LOW_RISK: 'Moderate Low Risk',
  MODERATE_RISK: 'Moderate Risk',
  MODERATELY_HIGH_RISK: 'Moderate High risk',
  HIGH_RISK: 'High Risk',
  VERY_HIGH_RISK: 'Very High Risk',
  EXTREMELY_HIGH_RISK: 'Extremely High Risk',
}

/**
 * Fallback advice for levels a variant leaves out. Nothing is defined from MODERATELY_HIGH_RISK
 * upwards, so each variant must supply advice for those four levels, or the text would end in
 * "undefined".
 */
const SCOUTING: Partial<Record<Level, string>> = {
  MONITOR: 'SCOUT for __pestName__ to avoid risk for __pestName__',
  LOW_RISK: 'SCOUT for __pestName__',
  MODERATELY_LOW_RISK: 'keep a watch for __pestName__',
  MODERATE_RISK: 'SCOUT regularly.',
}

/**
 * Only what differs from the defaults is given; the function text fills the gaps from HEADLINES,
 * the comma rule and SCOUTING.
 */
interface Variant {
  headlines?: Partial<Record<Level, string>>
  /**
   * What stands between the place and the advice, including any space after the punctuation.
   */
  joiners?: Partial<Record<Level, string>>
  advice: Partial<Record<Level, string>>
}

const ADVISOR = 'Please contact your local advisor and follow instructions given to protect your plot.'

/**
 * The names become part of the text keys, and the regional translation looks for without_spray in
 * them, so renaming a variant can change more than the key. The placeholders in the advice matter
 * too: they decide which spray and time the translations mention.
 */
const VARIANTS: Record<string, Variant> = {
  with_inorganic: {
    advice: {
      MODERATELY_HIGH_RISK: 'SCOUT and if needed then SPRAY __inorganicSpray__ to protect your plot.',
      HIGH_RISK: 'SPRAY __inorganicSpray__ at __sprayTime__ to protect your plot.',
      VERY_HIGH_RISK:
        'SPRAY __inorganicSpray__ at __sprayTime__ to protect your plot and keep regular monitoring for __pestName__',
      EXTREMELY_HIGH_RISK: 'SPRAY __inorganicSpray__ IMMEDIATELY at __sprayTime__ to protect your plot.',
    },
  },
  with_organic: {
    headlines: { VERY_HIGH_RISK: 'Very high risk', EXTREMELY_HIGH_RISK: 'Extremely high risk' },
    advice: {
      MODERATELY_HIGH_RISK: 'SCOUT and if needed then SPRAY organic __organicSpray__ to protect your plot.',
      HIGH_RISK: 'SPRAY oraganic __organicSpray__ at __sprayTime__ to protect your plot.',
      VERY_HIGH_RISK:
        'SPRAY organic __organicSpray__ at __sprayTime__ to protect your plot and keep regular monitoring __pestName__.',
      EXTREMELY_HIGH_RISK: 'SPRAY organic __organicSpray__ IMMEDIATELY at __sprayTime__ .',
    },
  },
  without_molecule: {
    advice: {
      MODERATELY_HIGH_RISK: 'SCOUT and if needed then spray action will be required.',
      HIGH_RISK: 'SPRAY action needed to protect your plot.',
      VERY_HIGH_RISK: 'Need SPRAY action and regular monitoring to protect your plot',
      EXTREMELY_HIGH_RISK: 'Need Immediate SPRAY action to protect your plot.',
    },
  },
  without_spray: {
    headlines: { MODERATELY_HIGH_RISK: 'Moderate High Risk' },
    joiners: { MODERATE_RISK: '.', MODERATELY_HIGH_RISK: '.', HIGH_RISK: '.', VERY_HIGH_RISK: '.' },
    advice: {
      MODERATELY_HIGH_RISK: 'Please contact your local advisory and keep Scouting regularly.',
      HIGH_RISK: ADVISOR,
      VERY_HIGH_RISK: ADVISOR,
      EXTREMELY_HIGH_RISK: `There are no chemicals recommended by CIBRC for __pestName__. ${ADVISOR} Please contact Kirvo's field executive and follow instructions given.`,
    },
  },
}

/** What only the planner says: both sprays at once, or no chemical this close to the harvest. */
const PLANNER_VARIANTS: Record<string, Variant> = {
  '': {
    headlines: { HIGH_RISK: 'High risk', VERY_HIGH_RISK: 'Very high risk', EXTREMELY_HIGH_RISK: 'Extremely high risk' },
    joiners: { MODERATELY_LOW_RISK: '. ' },
    advice: {
      MODERATELY_LOW_RISK: 'SCOUT regularly.',
      MODERATELY_HIGH_RISK:
        'Scout and if needed spray organic __organicSpray__ if you are an organic farmer else spray __inorganicSpray__ to protect your plot.',
      HIGH_RISK:
        'If you are an organic farmer SPRAY __organicSpray__ else spray __inorganicSpray__ at __sprayTime__ to protect your plot.',
      VERY_HIGH_RISK:
        'If you are an organic farmer SPRAY __organicSpray__ else spray __inorganicSpray__ at __sprayTime__ to protect your plot and kepp regular monitoring __pestName__.',
      EXTREMELY_HIGH_RISK:
        'If you are an organic farmer SPRAY __organicSpray__ else spray __inorganicSpray__ IMMEDIATELY at __sprayTime__ .',
    },
  },
  phi_mismatch: {
    headlines: { MODERATELY_HIGH_RISK: 'Moderate High Risk' },
    joiners: {
      MODERATE_RISK: '.',
      MODERATELY_HIGH_RISK: '.',
      HIGH_RISK: '.',
      VERY_HIGH_RISK: '.',
      EXTREMELY_HIGH_RISK: '.',
    },
    advice: {
      MODERATELY_HIGH_RISK:
        'Please contact your local advisor for Chemical recommendation and keep Scouting regularly.',
      HIGH_RISK: 'Please contact your local advisor for Chemical recommendation.',
      VERY_HIGH_RISK: 'Please contact your local advisor for Chemical recommendation.',
      EXTREMELY_HIGH_RISK: 'Please contact your local advisor for Chemical recommendation.',
    },
  },
}

/**
 * For with_inorganic at HIGH_RISK with ON_PLOT, no headline or joiner is overridden, so the result
 * is "High Risk of __pestName__ on __plotName__, __farmName__. SPRAY __inorganicSpray__ at
 * __sprayTime__ to protect your plot." At LOW_RISK the joiner would be ", " and the advice would
 * come from SCOUTING.
 */
function text({ headlines, joiners, advice }: Variant, level: Level, place: string) {
  const headline = headlines?.[level] ?? HEADLINES[level]
  const joiner = joiners?.[level] ?? (isLow(level) ? ', ' : '. ')
  return `${headline} of __pestName__${place}${joiner}${advice[level] ?? SCOUTING[level]}`
}

/**
 * An unnamed variant gives the level alone, without a leading underscore; with_organic at
 * HIGH_RISK gives with_organic_HIGH_RISK.
 */
const key = (variant: string, level: Level) => (variant ? `${variant}_${level}` : level)

/**
 * Filled by the loops below. The subject key lacks "_content_", so the regional tables leave it
 * out.
 */
const advisories: Table = {
  pest_v2_email_subject: 'Kirvo recommends spray on __plotName__ , __farmName__ for __pestName__ ',
}
// Each pass writes an alert key and a planner key for every variant of both tables, so the two
// families of keys cover the same variants and levels.
for (const level of LEVELS) {
  for (const [name, variant] of Object.entries(VARIANTS)) {
    advisories[`pest_v2_email_content_${key(name, level)}`] = text(variant, level, ON_PLOT)
    // The planner text usually names no place, and the translation follows suit because it finds
    // no __plotName__. The without_spray variant keeps the place in both.
    advisories[`planner_pest_v2_email_content_${key(name, level)}`] = text(
      variant,
      level,
      name === 'without_spray' ? ON_PLOT : ' ',
    )
  }
  for (const [name, variant] of Object.entries(PLANNER_VARIANTS)) {
    // The quotation mark goes into the planner text only; the alert for the same variant and level
    // is written without it.
    const opening = name === '' && level === 'MODERATELY_HIGH_RISK' ? '“' : ''
    advisories[`planner_pest_v2_email_content_${key(name, level)}`] = opening + text(variant, level, ' ')
    advisories[`pest_v2_email_content_${key(name, level)}`] = text(variant, level, ON_PLOT)
  }
}

/**
 * The newer advisories have no text for MONITOR, so no updated_ key ends in it.
 */
type UpdatedLevel = Exclude<Level, 'MONITOR'>

/** The newer advisories: first what an alert says, then the planner. A viral disease is fought at its vector. */
const UPDATED: Record<UpdatedLevel, { plain: string; bare?: string; viral?: string; viralBare?: string }> = {
  LOW_RISK: { plain: 'SCOUT for __pestName__.' },
  MODERATELY_LOW_RISK: { plain: 'keep a watch for __pestName__.' },
  MODERATE_RISK: { plain: 'SCOUT regularly.' },
  MODERATELY_HIGH_RISK: {
    plain: 'SCOUT and if needed then SPRAY  to protect your plot.',
    bare: 'SCOUT and if needed then spray action will be required.',
    viral: 'SCOUT and if needed then SPRAY for the vector of __pestName__ to protect your plot.',
    viralBare: 'SCOUT and if needed then spray action will be required for the vector of __pestName__.',
  },
  HIGH_RISK: {
    plain: '',
    bare: 'SPRAY action needed to protect your plot.',
    viral: 'SPRAY for the vector of  __pestName__ to protect your plot.',
    viralBare: 'SPRAY action needed to protect your plot.',
  },
  VERY_HIGH_RISK: {
    plain: 'SPRAY chemical to protect your plot and keep monitoring regularly for __pestName__.',
    bare: 'Need SPRAY action and keep monitoring regularly for __pestName__',
    viral: 'SPRAY for the vector of __pestName__ to protect your plot and keep monitoring regularly for __pestName__.',
    viralBare: 'Need SPRAY action for the vector of __pestName__ and keep monitoring regularly for __pestName__',
  },
  EXTREMELY_HIGH_RISK: {
    plain: '',
    bare: 'Need Immediate SPRAY action to protect your plot.',
    viral: 'SPRAY IMMEDIATELY for the vector of __pestName__ to protect your plot.',
    viralBare: 'Need Immediate SPRAY action for the vector of __pestName__ to protect your plot.',
  },
}

/**
 * The second text is for viral diseases. Where it is missing, the loop below uses the first for
 * both.
 */
const UPDATED_PLANNER: Record<UpdatedLevel, [plain: string, viral?: string]> = {
  LOW_RISK: [
    'Scout your plot to identify any traces of infestation for __pestName__.',
    'Scout your plot to identify any traces of infestation for the vector of __pestName__.',
  ],
  MODERATELY_LOW_RISK: ['Regular scouting and monitoring of __pestName__ is recommended for your plot.'],
  MODERATE_RISK: ['Regular scouting is recommended on your plot identify any traces of infestation.'],
  MODERATELY_HIGH_RISK: [
    'Scout your plot and if needed then spray chemical to protect your crop from infestation.',
    'Scout your plot and if needed then spray chemical for the vector of __pestName__ to protect your crop from infestation.',
  ],
  HIGH_RISK: [
    'Spray action is recommended to protect your crop from infestation.',
    'Spray action for the vector of __pestName__ is recommended to protect your crop infestation.',
  ],
  VERY_HIGH_RISK: [
    'Spray action and continuous monitoring for __pestName__ is recommended to protect your crop from infestation.',
    'Spray action and continuous monitoring for the vector of __pestName__ is recommended to protect your crop from infestation.',
  ],
  EXTREMELY_HIGH_RISK: [
    'Immediate spray is recommended to protect your crop from infestation.',
    'Immediate spray is recommended for the vector of __pestName__ to protect your crop from infestation.',
  ],
}

// Object.entries widens the keys to string, hence the cast back to the level type.
for (const [level, alert] of Object.entries(UPDATED) as [UpdatedLevel, (typeof UPDATED)[UpdatedLevel]][]) {
  // The opening sentence is added before the default applies, so a viral text that falls back to
  // the plain one has it as well. For MODERATELY_LOW_RISK, with one entry, both names hold the
  // same full sentence.
  const [plain, viral = plain] = UPDATED_PLANNER[level].map((advice) => `Risk of __pestName__ on your plot. ${advice}`)
  const start = `Risk of __pestName__${ON_PLOT}${isLow(level) ? ', ' : '. '}`
  // The first three levels define no bare text and so repeat the plain advice.
  const bare = start + (alert.bare ?? alert.plain)
  // Each pair holds the alert first and the planner text second. An alert whose plain advice is
  // empty takes the whole planner sentence, so it does not stop after the headline. At HIGH_RISK
  // the alert of without_molecule is prefixed to begin "High Risk of __pestName__", while the
  // other levels start with "Risk of".
  const variants: Record<string, [alert: string, planner: string]> = {
    '': [alert.plain ? start + alert.plain : plain!, plain!],
    without_molecule: [level === 'HIGH_RISK' ? `High ${bare}` : bare, plain!],
    viral: [start + (alert.viral ?? alert.plain), viral!],
    viral_without_molecule: [start + (alert.viralBare ?? alert.plain), viral!],
  }
  // Seven levels with four variants and two texts each add 56 entries. The "updated_" in the keys
  // is also what makes the translation choose a headline without a level.
  for (const [name, [alertText, plannerText]] of Object.entries(variants)) {
    advisories[`updated_pest_v2_email_content_${key(name, level)}`] = alertText
    advisories[`planner_updated_pest_v2_email_content_${key(name, level)}`] = plannerText
  }
}

/**
 * Must stay below the loops, since the regional tables are computed from the entries present at
 * this moment.
 */
export const pestAdvice: Family = { en: advisories, ...regionalAdvice(advisories) }
