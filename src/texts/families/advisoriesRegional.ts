import { trouble } from './names.ts'
import { WORDINGS as PEST_WORDINGS } from './pestAdviceRegional.ts'
import { word, type Table } from './table.ts'

interface Wording {
  prevent: string
  everywhere: string
  partly: (percent: string) => string
  spray: string
  drench: string
  traces: string
  notYet: (days: string) => string
  harvest: (days: string) => string
}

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
  },
  te: {
    prevent: 'నివారణగా',
    everywhere: 'ప్లాట్ అంతటా',
    partly: (percent) => `ప్లాట్‌లో ${percent}% భాగానికి`,
    spray: 'పిచికారీ చేయండి',
    drench: 'నేలలో మందు పోయండి',
    traces: 'లక్షణాలు కనిపిస్తే',
    notYet: (days) => `గత ${days} రోజుల్లో పిచికారీ చేయకపోతే`,
    harvest: (days) => `కోతకు ${days} రోజుల కంటే ఎక్కువ ఉంటేనే`,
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
  },
} satisfies Record<string, Wording>
type Composing = keyof typeof WORDINGS

/** Texts that were reviewed one by one. */
const REVIEWED: Record<Composing, RegExp> = {
  kn: /^apple_(alternaria_leaf_spot_disease|marssonina_blotch_disease|scab)|^arecanut_inflorescence_dieback_risk_message_with_organic$/,
  ta: /^apple_marssonina_blotch_disease_risk_message$/,
  te: /^apple_scab/,
  gu: /^apple_(alternaria|marssonina|powdery|red_mites|sanjose)/,
}

const LEVELS = { High: 'HIGH_RISK', Moderate: 'MODERATE_RISK', Low: 'LOW_RISK' } as const

/** Says what the English text says: its values and a few of its words decide. */
function translate(english: string, code: string, language: Composing): string {
  const words: Wording = WORDINGS[language]
  const common = PEST_WORDINGS[language]
  const [place] = /__\w+?__, __\w+?__/.exec(english)!
  const level = /^(High|Moderate|Low) risk/.exec(english)?.[1] as keyof typeof LEVELS | undefined
  const riskType = /^__risk(Type)?__ /.exec(english)?.[0] ?? ''
  const risk = level ? common.risk[LEVELS[level]] : riskType + common.plain

  const products = english.match(/__(inorganicSpray|organicSpray|sprayName|pesticide)(Name)?__/g) ?? []
  const what = products.length > 1 ? common.both : (products[0] ?? '')
  const [, notYet] = /last (\d+) days/.exec(english) ?? []
  const [, harvest] = /harvest after (\d+) days/.exec(english) ?? []
  const [, percent = '100'] = /(\d+)% coverage/.exec(english) ?? []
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
  return products[0]?.endsWith('SprayName__') ? text.replaceAll('Spray__', 'SprayName__') : text
}

/** The advisories of diseases and pests, which `codes` names by key. */
export const regionalAdvisories = (english: Table, codes: Record<string, string>): Record<Composing, Table> => {
  const table = (language: Composing) =>
    Object.fromEntries(
      Object.entries(codes)
        .filter(([key]) => english[key]!.includes('__sprayTime__') && !REVIEWED[language].test(key))
        .map(([key, code]) => [key, translate(english[key]!, code, language)]),
    )
  return { kn: table('kn'), ta: table('ta'), te: table('te'), gu: table('gu') }
}
