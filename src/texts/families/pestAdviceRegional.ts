/*
 * Writes the pest advisories in the regional languages by composing them from short phrases, not
 * by translating sentences. For each English entry, the key gives the risk level and the variant,
 * and the placeholders found in the English text show whether to name the place, the spray and the
 * time. One function makes these choices for all languages, while a set of phrases per language
 * supplies words and word order. Rewording the English therefore changes nothing here unless a
 * placeholder or a key changes. The level is imported as a type only, so the two advice modules do
 * not depend on each other in a circle at run time.
 */
import type { Level } from './pestAdvice.ts'
import type { Family, Language, Table } from './table.ts'

/**
 * Phrases are concatenated without separators in most places, so each carries its own spaces and
 * punctuation.
 */
interface Wording {
  /** "… has a very high risk", by level. */
  risk: Record<Level, string>
  /**
   * The word for risk without a degree, used in the headline of the updated_ advisories.
   */
  plain: string
  /**
   * Must end with a space, as the advice follows directly. The place may be an empty string and
   * must then leave no stray separator behind.
   */
  headline: (place: string, risk: string) => string
  /**
   * Ends with its own separator, because the risk comes right after it.
   */
  place: string
  scout: string
  scoutOften: string
  /** Advice to spray what, when, how soon. */
  spray: (what: string, when: string) => string
  /**
   * Receives the finished spray sentence, with its closing punctuation, and puts the condition in
   * front of it.
   */
  ifNeeded: (advice: string) => string
  /**
   * Time phrases end with a space, since they are placed straight before the next word and may
   * follow one another.
   */
  at: string
  now: string
  inorganic: string
  organic: string
  both: string
  /**
   * Stands in for a product name when the disease is viral: the remedy is aimed at the insect that
   * spreads it.
   */
  vector: string
  advisor: string
  noChemical: string
}

/**
 * The Record type requires a full set of phrases for each language but English, so a language
 * added to the type fails to compile until it is worded here.
 */
export const WORDINGS: Record<Exclude<Language, 'en'>, Wording> = {
  hi: {
    risk: {
      MONITOR: 'कोई खतरा नहीं',
      LOW_RISK: 'कम खतरा',
      MODERATELY_LOW_RISK: 'थोड़ा खतरा',
      MODERATE_RISK: 'मध्यम खतरा',
      MODERATELY_HIGH_RISK: 'मध्यम से ज़्यादा खतरा',
      HIGH_RISK: 'ज़्यादा खतरा',
      VERY_HIGH_RISK: 'बहुत ज़्यादा खतरा',
      EXTREMELY_HIGH_RISK: 'बेहद ज़्यादा खतरा',
    },
    plain: 'खतरा',
    headline: (place, risk) => `${place}${risk}: __pestName__। `,
    place: '__plotName__, __farmName__ पर ',
    scout: 'प्लॉट की जाँच करें।',
    scoutOften: 'प्लॉट की नियमित जाँच करते रहें।',
    // With nothing to name, what && … yields the empty string and the sentence closes without a
    // colon. With __inorganicSpray__ it ends in ": __inorganicSpray__" before the full stop.
    spray: (what, when) => `प्लॉट की सुरक्षा के लिए ${when}छिड़काव करें${what && `: ${what}`}।`,
    ifNeeded: (advice) => `प्लॉट की जाँच करें और ज़रूरत हो तो ${advice}`,
    at: '__sprayTime__ बजे ',
    now: 'तुरंत ',
    inorganic: '__inorganicSpray__',
    organic: 'जैविक __organicSpray__',
    both: '__inorganicSpray__ (जैविक किसान: __organicSpray__)',
    vector: '__pestName__ फैलाने वाले कीट की दवा',
    advisor: 'कृपया दवा की सलाह के लिए अपने स्थानीय सलाहकार से संपर्क करें।',
    noChemical: '__pestName__ के लिए CIBRC ने कोई दवा नहीं बताई है।',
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
    // The time goes in front of the verb here as in the other languages; when it is empty, the
    // single space already in the template remains.
    spray: (what, when) => `प्लॉटच्या संरक्षणासाठी ${when}फवारणी करा${what && `: ${what}`}.`,
    ifNeeded: (advice) => `प्लॉटची पाहणी करा आणि गरज असल्यास ${advice}`,
    at: '__sprayTime__ वाजता ',
    now: 'लगेच ',
    inorganic: '__inorganicSpray__',
    organic: 'सेंद्रिय __organicSpray__',
    both: '__inorganicSpray__ (सेंद्रिय शेतकरी: __organicSpray__)',
    vector: '__pestName__ पसरवणाऱ्या किडीचे औषध',
    advisor: 'कृपया औषधाच्या सल्ल्यासाठी तुमच्या स्थानिक सल्लागाराशी संपर्क साधा.',
    noChemical: '__pestName__ साठी CIBRC ने कोणतेही औषध सुचवलेले नाही.',
  },
  kn: {
    risk: {
      MONITOR: 'ಅಪಾಯವಿಲ್ಲ',
      LOW_RISK: 'ಕಡಿಮೆ ಅಪಾಯ',
      MODERATELY_LOW_RISK: 'ಸ್ವಲ್ಪ ಅಪಾಯ',
      MODERATE_RISK: 'ಮಧ್ಯಮ ಅಪಾಯ',
      MODERATELY_HIGH_RISK: 'ಸ್ವಲ್ಪ ಹೆಚ್ಚು ಅಪಾಯ',
      HIGH_RISK: 'ಹೆಚ್ಚು ಅಪಾಯ',
      VERY_HIGH_RISK: 'ತುಂಬಾ ಹೆಚ್ಚು ಅಪಾಯ',
      EXTREMELY_HIGH_RISK: 'ಅತಿ ಹೆಚ್ಚು ಅಪಾಯ',
    },
    plain: 'ಅಪಾಯ',
    headline: (place, risk) => `${place}${risk}: __pestName__. `,
    place: '__plotName__, __farmName__ - ',
    scout: 'ಪ್ಲಾಟ್ ಪರಿಶೀಲಿಸಿ.',
    scoutOften: 'ಪ್ಲಾಟ್ ಅನ್ನು ನಿಯಮಿತವಾಗಿ ಪರಿಶೀಲಿಸುತ್ತಿರಿ.',
    spray: (what, when) => `ಬೆಳೆ ಕಾಪಾಡಲು ${when}ಸಿಂಪಡಿಸಿ${what && `: ${what}`}.`,
    ifNeeded: (advice) => `ಪ್ಲಾಟ್ ಪರಿಶೀಲಿಸಿ, ಅಗತ್ಯವಿದ್ದರೆ ${advice}`,
    at: '__sprayTime__ ಕ್ಕೆ ',
    now: 'ತಕ್ಷಣ ',
    inorganic: '__inorganicSpray__',
    organic: 'ಸಾವಯವ __organicSpray__',
    both: '__inorganicSpray__ (ಸಾವಯವ ರೈತರು: __organicSpray__)',
    vector: '__pestName__ ಹರಡುವ ಕೀಟದ ಔಷಧ',
    advisor: 'ಔಷಧದ ಸಲಹೆಗಾಗಿ ನಿಮ್ಮ ಸ್ಥಳೀಯ ಸಲಹೆಗಾರರನ್ನು ಸಂಪರ್ಕಿಸಿ.',
    noChemical: '__pestName__ ಗೆ CIBRC ಯಾವುದೇ ರಾಸಾಯನಿಕ ಸೂಚಿಸಿಲ್ಲ.',
  },
  ta: {
    risk: {
      MONITOR: 'ஆபத்து இல்லை',
      LOW_RISK: 'குறைந்த ஆபத்து',
      MODERATELY_LOW_RISK: 'சிறிதளவு ஆபத்து',
      MODERATE_RISK: 'மிதமான ஆபத்து',
      MODERATELY_HIGH_RISK: 'சற்று அதிக ஆபத்து',
      HIGH_RISK: 'அதிக ஆபத்து',
      VERY_HIGH_RISK: 'மிக அதிக ஆபத்து',
      EXTREMELY_HIGH_RISK: 'மிகக் கடுமையான ஆபத்து',
    },
    plain: 'ஆபத்து',
    headline: (place, risk) => `${place}${risk}: __pestName__. `,
    place: '__plotName__, __farmName__ - ',
    scout: 'நிலத்தைச் சோதித்துப் பார்க்கவும்.',
    scoutOften: 'நிலத்தைத் தொடர்ந்து கண்காணிக்கவும்.',
    spray: (what, when) => `பயிரைக் காக்க ${when}மருந்து தெளிக்கவும்${what && `: ${what}`}.`,
    ifNeeded: (advice) => `நிலத்தைச் சோதித்துப் பார்த்து, தேவைப்பட்டால் ${advice}`,
    at: '__sprayTime__ -க்கு ',
    now: 'உடனே ',
    inorganic: '__inorganicSpray__',
    organic: 'இயற்கை மருந்து __organicSpray__',
    both: '__inorganicSpray__ (இயற்கை விவசாயிகள்: __organicSpray__)',
    vector: '__pestName__ பரப்பும் பூச்சிக்கான மருந்து',
    advisor: 'மருந்து பற்றிய ஆலோசனைக்கு உங்கள் உள்ளூர் ஆலோசகரைத் தொடர்பு கொள்ளவும்.',
    noChemical: '__pestName__ -க்கு CIBRC எந்த இரசாயனத்தையும் பரிந்துரைக்கவில்லை.',
  },
  te: {
    risk: {
      MONITOR: 'ప్రమాదం లేదు',
      LOW_RISK: 'తక్కువ ప్రమాదం',
      MODERATELY_LOW_RISK: 'కొద్దిపాటి ప్రమాదం',
      MODERATE_RISK: 'మధ్యస్థ ప్రమాదం',
      MODERATELY_HIGH_RISK: 'కొంచెం ఎక్కువ ప్రమాదం',
      HIGH_RISK: 'ఎక్కువ ప్రమాదం',
      VERY_HIGH_RISK: 'చాలా ఎక్కువ ప్రమాదం',
      EXTREMELY_HIGH_RISK: 'తీవ్రమైన ప్రమాదం',
    },
    plain: 'ప్రమాదం',
    headline: (place, risk) => `${place}${risk}: __pestName__. `,
    place: '__plotName__, __farmName__ - ',
    scout: 'ప్లాట్‌ను పరిశీలించండి.',
    scoutOften: 'ప్లాట్‌ను క్రమం తప్పకుండా పరిశీలిస్తూ ఉండండి.',
    spray: (what, when) => `పంటను కాపాడటానికి ${when}పిచికారీ చేయండి${what && `: ${what}`}.`,
    ifNeeded: (advice) => `ప్లాట్‌ను పరిశీలించి, అవసరమైతే ${advice}`,
    at: '__sprayTime__ కు ',
    now: 'వెంటనే ',
    inorganic: '__inorganicSpray__',
    organic: 'సేంద్రియ __organicSpray__',
    both: '__inorganicSpray__ (సేంద్రియ రైతులు: __organicSpray__)',
    vector: '__pestName__ వ్యాప్తి చేసే పురుగు మందు',
    advisor: 'మందు సలహా కోసం మీ స్థానిక సలహాదారుని సంప్రదించండి.',
    noChemical: '__pestName__ కు CIBRC ఏ రసాయనాన్నీ సూచించలేదు.',
  },
  gu: {
    risk: {
      MONITOR: 'જોખમ નથી',
      LOW_RISK: 'ઓછું જોખમ',
      MODERATELY_LOW_RISK: 'થોડું જોખમ',
      MODERATE_RISK: 'મધ્યમ જોખમ',
      MODERATELY_HIGH_RISK: 'મધ્યમથી વધુ જોખમ',
      HIGH_RISK: 'વધુ જોખમ',
      VERY_HIGH_RISK: 'ખૂબ વધારે જોખમ',
      EXTREMELY_HIGH_RISK: 'અત્યંત વધારે જોખમ',
    },
    plain: 'જોખમ',
    headline: (place, risk) => `${place}${risk}: __pestName__. `,
    place: '__plotName__, __farmName__ - ',
    scout: 'પ્લોટ તપાસો.',
    scoutOften: 'પ્લોટ નિયમિત તપાસતા રહો.',
    spray: (what, when) => `પાકને બચાવવા ${when}છંટકાવ કરો${what && `: ${what}`}.`,
    ifNeeded: (advice) => `પ્લોટ તપાસો અને જરૂર હોય તો ${advice}`,
    at: '__sprayTime__ વાગ્યે ',
    now: 'તરત ',
    inorganic: '__inorganicSpray__',
    organic: 'જૈવિક __organicSpray__',
    both: '__inorganicSpray__ (જૈવિક ખેડૂતો: __organicSpray__)',
    vector: '__pestName__ ફેલાવતી જીવાતની દવા',
    advisor: 'દવાની સલાહ માટે તમારા સ્થાનિક સલાહકારનો સંપર્ક કરો.',
    noChemical: '__pestName__ માટે CIBRC એ કોઈ દવા સૂચવી નથી.',
  },
}

/** Says what the English text of a key says: its values, its level and its variant decide. */
function translate(key: string, english: string, words: Wording): string {
  // Takes the run of capitals and underscores at the end of the key. Variant names are in lower
  // case, so with_organic_VERY_HIGH_RISK yields VERY_HIGH_RISK and not just HIGH_RISK. A key
  // without such an ending would throw here, and the cast does not check that the match is a known
  // level.
  const level = /[A-Z][A-Z_]+$/.exec(key)![0] as Level
  // The surrounding underscores are part of the search, so organicSpray is not found inside
  // __inorganicSpray__.
  const has = (name: string) => english.includes(`__${name}__`)
  const updated = key.includes('updated_')
  // The place appears only where the English names the plot, which keeps most planner texts free
  // of it.
  const headline = words.headline(has('plotName') ? words.place : '', updated ? words.plain : words.risk[level])

  // The low levels return before the variant is looked at, so viral, organic and other variants
  // share one scouting text per level, apart from the headline.
  if (['MONITOR', 'LOW_RISK', 'MODERATELY_LOW_RISK'].includes(level)) return headline + words.scout
  if (level === 'MODERATE_RISK') return headline + words.scoutOften

  // Has to come before the spray is worked out: these variants send the reader to an advisor, and
  // falling through would tell them to spray.
  if (/without_spray|phi_mismatch/.test(key)) {
    // Only the highest level of without_spray adds that no chemical is recommended, as the English
    // does.
    const chemical = level === 'EXTREMELY_HIGH_RISK' && key.includes('without_spray') ? `${words.noChemical} ` : ''
    return headline + chemical + words.advisor
  }

  // Placeholders are tried before the key, and both sprays before either alone. A text without
  // spray placeholders names the vector if its key contains "viral", and otherwise nothing, as for
  // without_molecule.
  const what = has('organicSpray')
    ? has('inorganicSpray')
      ? words.both
      : words.organic
    : has('inorganicSpray')
      ? words.inorganic
      : key.includes('viral')
        ? words.vector
        : ''
  // Both parts can apply: with_inorganic at EXTREMELY_HIGH_RISK gives the Hindi "__sprayTime__ बजे
  // तुरंत ". At MODERATELY_HIGH_RISK the English has no __sprayTime__, so the result is empty.
  const when = (has('sprayTime') ? words.at : '') + (level === 'EXTREMELY_HIGH_RISK' ? words.now : '')
  const spray = words.spray(what, when)
  if (level === 'MODERATELY_HIGH_RISK') return headline + words.ifNeeded(spray)
  // HIGH_RISK and EXTREMELY_HIGH_RISK differ here only through the headline and the time phrase;
  // VERY_HIGH_RISK adds the call for regular checks.
  return headline + spray + (level === 'VERY_HIGH_RISK' ? ` ${words.scoutOften}` : '')
}

/**
 * The filter also protects translate, which needs a level at the end of the key; the e-mail
 * subject has none.
 */
const table = (english: Table, words: Wording): Table =>
  Object.fromEntries(
    Object.entries(english)
      .filter(([key]) => key.includes('_content_'))
      .map(([key, text]) => [key, translate(key, text, words)]),
  )

/**
 * Returns new tables and leaves the English one untouched. There is no en entry in the result, so
 * spreading it beside the English table overwrites nothing.
 */
export const regionalAdvice = (english: Table): Family =>
  Object.fromEntries(Object.entries(WORDINGS).map(([code, words]) => [code, table(english, words)]))
