/*
 * Composes plant disease and pest advisories in Kannada, Tamil, Telugu and Gujarati by reading the
 * English texts. regionalAdvisories walks the keys of codes, and translate picks placeholders,
 * numbers and marker words out of each English sentence and rebuilds the advice from WORDINGS and
 * the wording shared with the pest advice. The English is therefore input to the code: rewording
 * "last 7 days" or "drench" there changes what the four languages say. Texts with a shape of their
 * own come from single, which is spread in last.
 */
import { CROPS, trouble } from './names.ts'
import { WORDINGS as PEST_WORDINGS } from './pestAdviceRegional.ts'
import { word, type Table } from './table.ts'

/**
 * A phrase has no closing full stop unless it is a whole text, as aphids and the notYet and
 * possible entries of primary are. The functions below add the remaining punctuation.
 */
interface Wording {
  prevent: string
  everywhere: string
  /**
   * Takes bare digits; the phrase itself supplies the percent sign. For 100 translate uses
   * everywhere instead.
   */
  partly: (percent: string) => string
  spray: string
  drench: string
  traces: string
  /**
   * The days are digits in a string, either captured from the English or the fixed 10 that single
   * passes.
   */
  notYet: (days: string) => string
  harvest: (days: string) => string
  /** The first infection of downy mildew: not yet possible, possible, its treatment. */
  primary: Record<'notYet' | 'possible' | 'spray' | 'now', string>
  aphids: (virus: string) => string
}

/**
 * Checked with satisfies instead of a type annotation, so the four language codes stay known as
 * literal keys and Composing can be derived from them.
 */
const WORDINGS = {
  kn: {
    prevent: 'ಮುನ್ನೆಚ್ಚರಿಕೆಯಾಗಿ',
    everywhere: 'ಎಲ್ಲೆಡೆ',
    partly: (percent) => `ಪ್ಲಾಟ್‌ನ ${percent}% ಭಾಗಕ್ಕೆ`,
    spray: 'ಸಿಂಪಡಿಸಿ',
    drench: 'ಮಣ್ಣಿಗೆ ಔಷಧ ಸುರಿಯಿರಿ',
    traces: 'ಲಕ್ಷಣ ಕಂಡರೆ',
    notYet: (days) => `ಕಳೆದ ${days} ದಿನಗಳಲ್ಲಿ ಸಿಂಪಡಿಸಿಲ್ಲದಿದ್ದರೆ`,
    harvest: (days) => `ಕೊಯ್ಲಿಗೆ ${days} ದಿನಗಳಿಗಿಂತ ಹೆಚ್ಚು ಇದ್ದರೆ ಮಾತ್ರ`,
    primary: {
      notYet: 'ಡೌನಿ ಮಿಲ್ಡ್ಯೂ ಮೊದಲ ಸೋಂಕಿಗೆ ಅನುಕೂಲ ಸ್ಥಿತಿ ಇನ್ನೂ ಬಂದಿಲ್ಲ.',
      possible: 'ಡೌನಿ ಮಿಲ್ಡ್ಯೂ ಮೊದಲ ಸೋಂಕಿಗೆ ಅನುಕೂಲ ಸ್ಥಿತಿ ಬಂದಿದೆ.',
      spray: 'ಡೌನಿ ಮಿಲ್ಡ್ಯೂ ಮೊದಲ ಸೋಂಕು ತಡೆಯಲು',
      now: 'ಈಗಿನ ಸ್ಥಿತಿ',
    },
    aphids: (virus) => `ನಿಮ್ಮ ಜಮೀನಿನಲ್ಲಿ ${virus} ರೋಗದ ಅಪಾಯವಿದೆ. ಗಿಡಹೇನು ನಿಯಂತ್ರಿಸಿದರೆ ${virus} ಹರಡುವುದು ಕಡಿಮೆಯಾಗುತ್ತದೆ.`,
  },
  ta: {
    prevent: 'தடுப்பு நடவடிக்கையாக',
    everywhere: 'நிலம் முழுவதும்',
    partly: (percent) => `நிலத்தின் ${percent}% பகுதியில்`,
    spray: 'தெளிக்கவும்',
    drench: 'மண்ணில் மருந்து ஊற்றவும்',
    traces: 'அறிகுறி தெரிந்தால்',
    notYet: (days) => `கடந்த ${days} நாட்களில் தெளிக்கவில்லை என்றால்`,
    harvest: (days) => `அறுவடைக்கு ${days} நாட்களுக்கு மேல் இருந்தால் மட்டும்`,
    primary: {
      notYet: 'அடிச்சாம்பல் நோயின் முதல் தொற்றுக்கான சூழல் இன்னும் ஏற்படவில்லை.',
      possible: 'அடிச்சாம்பல் நோயின் முதல் தொற்றுக்கான சூழல் ஏற்பட்டுள்ளது.',
      spray: 'அடிச்சாம்பல் நோயின் முதல் தொற்றைத் தடுக்க',
      now: 'தற்போதைய நிலை',
    },
    aphids: (virus) => `உங்கள் பண்ணையில் ${virus} நோய் ஆபத்து உள்ளது. அசுவினியைக் கட்டுப்படுத்தினால் ${virus} பரவுவது குறையும்.`,
  },
  te: {
    prevent: 'ముందుజాగ్రత్తగా',
    everywhere: 'ప్లాట్ అంతటా',
    partly: (percent) => `ప్లాట్‌లో ${percent}% భాగానికి`,
    spray: 'పిచికారీ చేయండి',
    drench: 'నేలలో మందు పోయండి',
    traces: 'లక్షణాలు కనిపిస్తే',
    notYet: (days) => `గత ${days} రోజుల్లో పిచికారీ చేయకపోతే`,
    harvest: (days) => `కోతకు ${days} రోజుల కంటే ఎక్కువ ఉంటేనే`,
    primary: {
      notYet: 'డౌనీ బూజు తెగులు మొదటిసారి సోకే పరిస్థితి ఇంకా రాలేదు.',
      possible: 'డౌనీ బూజు తెగులు మొదటిసారి సోకే పరిస్థితి వచ్చింది.',
      spray: 'డౌనీ బూజు తెగులు మొదటిసారి సోకకుండా',
      now: 'ప్రస్తుత పరిస్థితి',
    },
    aphids: (virus) => `మీ పొలంలో ${virus} తెగులు ప్రమాదం ఉంది. పేనుబంకను అదుపు చేస్తే ${virus} వ్యాప్తి తగ్గుతుంది.`,
  },
  gu: {
    prevent: 'બચાવ માટે',
    everywhere: 'આખા પ્લોટમાં',
    partly: (percent) => `પ્લોટના ${percent}% ભાગમાં`,
    spray: 'છંટકાવ કરો',
    drench: 'જમીનમાં દવા રેડો',
    traces: 'લક્ષણો દેખાય તો',
    notYet: (days) => `છેલ્લા ${days} દિવસમાં છંટકાવ ન કર્યો હોય તો`,
    harvest: (days) => `કાપણીને ${days} દિવસથી વધુ વાર હોય તો જ`,
    primary: {
      notYet: 'ડાઉની મિલ્ડ્યુના પહેલા ચેપની સ્થિતિ હજી થઈ નથી.',
      possible: 'ડાઉની મિલ્ડ્યુના પહેલા ચેપની સ્થિતિ થઈ ચૂકી છે.',
      spray: 'ડાઉની મિલ્ડ્યુનો પહેલો ચેપ રોકવા',
      now: 'હાલની સ્થિતિ',
    },
    aphids: (virus) => `તમારા ખેતરમાં ${virus} રોગનું જોખમ છે. મોલોના નિયંત્રણથી ${virus} નો ફેલાવો અટકે છે.`,
  },
} satisfies Record<string, Wording>
/**
 * A language added to WORDINGS widens this union, and the compiler then asks for its pattern in
 * REVIEWED and its table in regionalAdvisories.
 */
type Composing = keyof typeof WORDINGS

/** Texts that were reviewed one by one. */
const REVIEWED: Record<Composing, RegExp> = {
  kn: /^apple_(alternaria_leaf_spot_disease|marssonina_blotch_disease|scab)|^arecanut_inflorescence_dieback_risk_message_with_organic$/,
  ta: /^apple_marssonina_blotch_disease_risk_message$/,
  te: /^apple_scab/,
  gu: /^apple_(alternaria|marssonina|powdery|red_mites|sanjose)/,
}

/**
 * Leads from the English word that opens a text to the key of the risk phrase in the pest wording.
 */
const LEVELS = { High: 'HIGH_RISK', Moderate: 'MODERATE_RISK', Low: 'LOW_RISK' } as const

/** Says what the English text says: its values and a few of its words decide. */
function translate(english: string, code: string, language: Composing): string {
  const words: Wording = WORDINGS[language]
  const common = PEST_WORDINGS[language]
  // Keeps the two placeholders in the order the English has them. A text without such a pair makes
  // exec return null, and the destructuring throws.
  const [place] = /__\w+?__, __\w+?__/.exec(english)!
  // Only a level at the very start counts; otherwise this is undefined and the plain risk wording
  // is used.
  const level = /^(High|Moderate|Low) risk/.exec(english)?.[1] as keyof typeof LEVELS | undefined
  // The match includes its trailing space, so it can be put straight before common.plain.
  const riskType = /^__risk(Type)?__ /.exec(english)?.[0] ?? ''
  const risk = level ? common.risk[LEVELS[level]] : riskType + common.plain

  // Collects whole placeholders such as __inorganicSpray__ or __sprayName__. __sprayTime__ does
  // not match, so the time is never taken for a product.
  const products = english.match(/__(inorganicSpray|organicSpray|sprayName|pesticide)(Name)?__/g) ?? []
  // Counts occurrences, not different products: two matches select the phrase for both, one is
  // used as it stands, none leaves the text without a product.
  const what = products.length > 1 ? common.both : (products[0] ?? '')
  const [, notYet] = /last (\d+) days/.exec(english) ?? []
  const [, harvest] = /harvest after (\d+) days/.exec(english) ?? []
  // "maximum coverage" has no number and falls back to 100, so it reads the same as "100%
  // coverage". "80% coverage" would give 80 and the partly phrase.
  const [, percent = '100'] = /(\d+)% coverage/.exec(english) ?? []
  // The order here is the word order of the result. Conditions that don't apply leave false or
  // undefined, which filter(Boolean) drops before joining. Drenching replaces both the coverage
  // and the spray phrase, since coverage of the plot is said only of spraying.
  const advice = [
    english.includes('Scout') && common.scout,
    english.includes('any traces') && words.traces,
    notYet && words.notYet(notYet),
    harvest && words.harvest(harvest),
    words.prevent,
    common.at.trim(),
    ...(english.includes('drench')
      ? [words.drench]
      : [percent === '100' ? words.everywhere : words.partly(percent), words.spray]),
  ]
  const text = `${place} - ${risk}: ${word(trouble(code), language)}. ${advice.filter(Boolean).join(' ')}${what && `: ${what}`}.`
  // When the English uses names such as __inorganicSprayName__, placeholders ending in Spray__ are
  // renamed to match. __sprayName__ has a small s, so it doesn't trigger this.
  return products[0]?.endsWith('SprayName__') ? text.replaceAll('Spray__', 'SprayName__') : text
}

/** Texts that no other one is like. */
function single(language: Composing): Table {
  const { primary, everywhere, spray, notYet, aphids }: Wording = WORDINGS[language]
  const common = PEST_WORDINGS[language]
  const place = '__farmName__, __plotName__ - '
  // common.at is put directly before the next phrase here, while translate trims it and lets join
  // set the spaces.
  const treatment = `${common.at}${everywhere} ${spray}: __sprayName__.`
  const onion = (code: string) => `${common.plain}: ${word(trouble(code), language)} (${word(CROPS.ONION!, language)})`
  const downy = 'grape_downy_mildew_v2_primary_'
  return {
    [`${downy}not_happened`]: `${place}${primary.notYet} ${common.scoutOften}`,
    [`${downy}infection_daily`]: `${place}${primary.spray} ${treatment}`,
    ...Object.fromEntries(
      (['HIGH', 'MODERATE', 'LOW'] as const).map((level) => [
        `${downy}happened_past_risk_${level}`,
        `${place}${primary.possible} ${notYet('10')} ${treatment}\n${primary.now}: ${common.risk[`${level}_RISK`]}.`,
      ]),
    ),
    banana_bunchy_top_risk_message: aphids('BBTV'),
    banana_banana_cmv_risk_message: aphids('CMV'),
    oninon_downy_mildew_risk_message: onion('DOWNY_MILDEW'),
    onion_purple_blotch_risk_message: onion('PURPLE_BLOTCH'),
  }
}

/** The advisories of diseases and pests, which `codes` names by key. */
export const regionalAdvisories = (english: Table, codes: Record<string, string>): Record<Composing, Table> => {
  // Reviewed keys are left out, so this table has no entry for them. Every key of codes must exist
  // in english, or includes throws. The entries of single are added whatever codes holds and win
  // over a translated text with the same key.
  const table = (language: Composing): Table => ({
    ...Object.fromEntries(
      Object.entries(codes)
        .filter(([key]) => english[key]!.includes('__sprayTime__') && !REVIEWED[language].test(key))
        .map(([key, code]) => [key, translate(english[key]!, code, language)]),
    ),
    ...single(language),
  })
  return { kn: table('kn'), ta: table('ta'), te: table('te'), gu: table('gu') }
}
