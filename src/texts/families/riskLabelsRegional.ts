/*
 * Gives the last four texts of a risk row, in Kannada, Tamil, Telugu and Gujarati. `compose` calls
 * a small text function once per language in the order of COMPOSING, and the exports are built on
 * it. That order has to agree with the end of COLUMNS, because callers append the result to three
 * texts of their own.
 */
import { CROPS, trouble } from './names.ts'
import { word, type Language, type Row } from './table.ts'

/** Languages that put the words of a headline together: how high, of what, where. */
const COMPOSING = ['kn', 'ta', 'te', 'gu'] as const satisfies Language[]
type Composing = (typeof COMPOSING)[number]

interface Wording {
  risk: string
  high: string
  medium: string
  low: string
  spray: string
  every: (days: number) => string
}

const WORDINGS: Record<Composing, Wording> = {
  kn: {
    risk: 'ಅಪಾಯ',
    high: 'ಹೆಚ್ಚು',
    medium: 'ಮಧ್ಯಮ',
    low: 'ಕಡಿಮೆ',
    spray: 'ಇಡೀ ಪ್ಲಾಟ್‌ಗೆ ಮುನ್ನೆಚ್ಚರಿಕೆಯ ಸಿಂಪಡಣೆ ಮಾಡಿ',
    every: (days) => `ಪ್ರತಿ ${days} ದಿನಗಳಿಗೊಮ್ಮೆ`,
  },
  ta: {
    risk: 'ஆபத்து',
    high: 'அதிக',
    medium: 'மிதமான',
    low: 'குறைந்த',
    spray: 'நிலம் முழுவதும் தடுப்பு மருந்து தெளிக்கவும்',
    every: (days) => `${days} நாட்களுக்கு ஒருமுறை`,
  },
  te: {
    risk: 'ప్రమాదం',
    high: 'ఎక్కువ',
    medium: 'మధ్యస్థ',
    low: 'తక్కువ',
    spray: 'ప్లాట్ అంతటా ముందుజాగ్రత్తగా పిచికారీ చేయండి',
    every: (days) => `ప్రతి ${days} రోజులకు ఒకసారి`,
  },
  gu: {
    risk: 'જોખમ',
    high: 'વધુ',
    medium: 'મધ્યમ',
    low: 'ઓછું',
    spray: 'આખા પ્લોટમાં આગોતરો છંટકાવ કરો',
    every: (days) => `દર ${days} દિવસે`,
  },
}

type Level = 'high' | 'medium' | 'low'
/**
 * Has to be spelled exactly as in the English headlines, since `headline` looks for it there.
 */
const PLACE = '__plotName__, __farmName__'

const compose = (text: (words: Wording, code: Composing) => string): Row =>
  COMPOSING.map((code) => text(WORDINGS[code], code))

export const levels = (level: Level) => compose((words) => words[level])
export const risks = (level: Level) => compose((words) => `${words[level]} ${words.risk}`)
/**
 * Has no full stop, so that it can stand alone as a label; `spraysEvery` adds one.
 */
export const sprays = compose(({ spray }) => spray)
export const spraysEvery = (days: number) => compose(({ spray, every }) => `${every(days)} ${spray}.`)

/** Says what an English headline says of the disease or pest in its key. */
export function headline(key: string, english: string): Row {
  // `high_risk_mango_powdery_mildew_risk_assessment` gives 'mango' and 'powdery_mildew': the front
  // is skipped, and the lazy group leaves `_risk` out of the name. A key that doesn't match throws
  // here.
  const [, crop, code] = /^(?:high_)?(?:risk_)?([a-z]+)_(.+?)(?:_risk)?_assessment/.exec(key)!
  // "There is high risk of" gives 'high'. "Possibility of" has no level before it, so the level
  // word is left out.
  const level = /\b(high|medium|low) (risk|possibility)/i.exec(english)?.[1]!.toLowerCase() as Level | undefined
  return compose((words, language) => {
    const name = `${word(trouble(code!.toUpperCase()), language)} (${word(CROPS[crop!.toUpperCase()]!, language)})`
    // The card has said how high the risk is.
    if (english.startsWith('of ')) return `- ${name}`
    const risk = `${level ? `${words[level]} ` : ''}${words.risk}: ${name}`
    // Such a headline is followed by a place on the card, so a dash leads over to it.
    if (english.endsWith(' at')) return `${risk} -`
    return english.includes(PLACE) ? `${PLACE} - ${risk}` : risk
  })
}
