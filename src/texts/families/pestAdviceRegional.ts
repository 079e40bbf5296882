import type { Level } from './pestAdvice.ts'
import type { Family, Table } from './table.ts'

interface Wording {
  /** "… has a very high risk", by level. */
  risk: Record<Level, string>
  plain: string
  headline: (place: string, risk: string) => string
  place: string
  scout: string
  scoutOften: string
  /** Advice to spray what, when, how soon. */
  spray: (what: string, when: string) => string
  ifNeeded: (advice: string) => string
  at: string
  now: string
  inorganic: string
  organic: string
  both: string
  vector: string
  advisor: string
  noChemical: string
}

const WORDINGS: Record<'hi' | 'mr', Wording> = {
  hi: {
    risk: {
      MONITOR: 'कोई जोखिम नहीं',
      LOW_RISK: 'कम जोखिम',
      MODERATELY_LOW_RISK: 'थोड़ा जोखिम',
      MODERATE_RISK: 'मध्यम जोखिम',
      MODERATELY_HIGH_RISK: 'मध्यम से ज़्यादा जोखिम',
      HIGH_RISK: 'ज़्यादा जोखिम',
      VERY_HIGH_RISK: 'बहुत ज़्यादा जोखिम',
      EXTREMELY_HIGH_RISK: 'अत्यधिक जोखिम',
    },
    plain: 'जोखिम',
    headline: (place, risk) => `${place}${risk}: __pestName__। `,
    place: '__plotName__, __farmName__ पर ',
    scout: 'प्लॉट की जाँच करें।',
    scoutOften: 'प्लॉट की नियमित जाँच करते रहें।',
    spray: (what, when) => `प्लॉट की सुरक्षा के लिए ${when}छिड़काव करें${what && `: ${what}`}।`,
    ifNeeded: (advice) => `प्लॉट की जाँच करें और ज़रूरत हो तो ${advice}`,
    at: '__sprayTime__ बजे ',
    now: 'तुरंत ',
    inorganic: '__inorganicSpray__',
    organic: 'जैविक __organicSpray__',
    both: '__inorganicSpray__ (जैविक किसान: __organicSpray__)',
    vector: '__pestName__ फैलाने वाले कीट की दवा',
    advisor: 'कृपया दवा की सलाह के लिए अपने स्थानीय सलाहकार से संपर्क करें।',
    noChemical: '__pestName__ के लिए CIBRC ने कोई रसायन नहीं सुझाया है।',
  },
  mr: {
    risk: {
      MONITOR: 'धोका नाही',
      LOW_RISK: 'कमी धोका',
      MODERATELY_LOW_RISK: 'थोडा धोका',
      MODERATE_RISK: 'मध्यम धोका',
      MODERATELY_HIGH_RISK: 'मध्यम ते जास्त धोका',
      HIGH_RISK: 'जास्त धोका',
      VERY_HIGH_RISK: 'खूप जास्त धोका',
      EXTREMELY_HIGH_RISK: 'अत्यंत जास्त धोका',
    },
    plain: 'धोका',
    headline: (place, risk) => `${place}${risk}: __pestName__. `,
    place: '__plotName__, __farmName__ वर ',
    scout: 'प्लॉटची पाहणी करा.',
    scoutOften: 'प्लॉटची नियमित पाहणी करत राहा.',
    spray: (what, when) => `प्लॉटच्या संरक्षणासाठी ${when}फवारणी करा${what && `: ${what}`}.`,
    ifNeeded: (advice) => `प्लॉटची पाहणी करा आणि गरज असल्यास ${advice}`,
    at: '__sprayTime__ वाजता ',
    now: 'लगेच ',
    inorganic: '__inorganicSpray__',
    organic: 'सेंद्रिय __organicSpray__',
    both: '__inorganicSpray__ (सेंद्रिय शेतकरी: __organicSpray__)',
    vector: '__pestName__ पसरवणाऱ्या किडीचे औषध',
    advisor: 'कृपया औषधाच्या सल्ल्यासाठी तुमच्या स्थानिक सल्लागाराशी संपर्क साधा.',
    noChemical: '__pestName__ साठी CIBRC ने कोणतेही रसायन सुचवलेले नाही.',
  },
}

/** Says what the English text of a key says: its values, its level and its variant decide. */
function translate(key: string, english: string, words: Wording): string {
  const level = /[A-Z][A-Z_]+$/.exec(key)![0] as Level
  const has = (name: string) => english.includes(`__${name}__`)
  const updated = key.includes('updated_')
  const headline = words.headline(has('plotName') ? words.place : '', updated ? words.plain : words.risk[level])

  if (['MONITOR', 'LOW_RISK', 'MODERATELY_LOW_RISK'].includes(level)) return headline + words.scout
  if (level === 'MODERATE_RISK') return headline + words.scoutOften

  if (/without_spray|phi_mismatch/.test(key)) {
    const chemical = level === 'EXTREMELY_HIGH_RISK' && key.includes('without_spray') ? `${words.noChemical} ` : ''
    return headline + chemical + words.advisor
  }

  const what = has('organicSpray')
    ? has('inorganicSpray')
      ? words.both
      : words.organic
    : has('inorganicSpray')
      ? words.inorganic
      : key.includes('viral')
        ? words.vector
        : ''
  const when = (has('sprayTime') ? words.at : '') + (level === 'EXTREMELY_HIGH_RISK' ? words.now : '')
  const spray = words.spray(what, when)
  if (level === 'MODERATELY_HIGH_RISK') return headline + words.ifNeeded(spray)
  return headline + spray + (level === 'VERY_HIGH_RISK' ? ` ${words.scoutOften}` : '')
}

const table = (english: Table, words: Wording): Table =>
  Object.fromEntries(
    Object.entries(english)
      .filter(([key]) => key.includes('_content_'))
      .map(([key, text]) => [key, translate(key, text, words)]),
  )

export const regionalAdvice = (english: Table): Family => ({
  hi: table(english, WORDINGS.hi),
  mr: table(english, WORDINGS.mr),
})
