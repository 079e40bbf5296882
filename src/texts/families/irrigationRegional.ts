/*
 * Holds the irrigation phrases of every language but English and the two functions that turn them
 * into texts. regionalDecisions expands one language's phrases into a table of short decisions,
 * and regionalAmount builds one sentence about water for a whole plot. Both take phrases without a
 * final stop, nest them in one another and add the stop once at the very end. irrigation.ts calls
 * them for each language and supplies the key prefixes.
 */
import type { Language, Table } from './table.ts'

/**
 * Narrower than the chances in Wording: very_high occurs only in decisions, and no has no chance
 * sentence because nothing is said about rain then.
 */
export type Rain = 'no' | 'medium' | 'high'

/**
 * Fragments must come without a final stop, or the finished text has two. The sentences in chance,
 * the texts in states and the header are used as they stand and carry whatever punctuation they
 * need.
 */
interface Wording {
  /** Of the three kinds, with and without a time. */
  irrigate: Record<'irrigate' | 'light_irrigate' | 'deep_irrigate', string>
  /**
   * Receives an advice without its stop and places __time__ where the language's word order wants
   * it, which is why this is a function and not a prefix.
   */
  around: (advice: string) => string
  /**
   * An amount per plant through __cropwater__, unlike litres, which gives the total for a plot
   * through __amountOfWater__.
   */
  water: string
  /**
   * Whole sentences with their own stop; the callers add just a space after them.
   */
  chance: Record<'medium' | 'high' | 'very_high', string>
  /**
   * Wraps any advice, be it a kind of irrigation, the water per plant or the whole plot sentence,
   * so the phrase has to fit before all of them.
   */
  ifDry: (advice: string) => string
  /**
   * Complete texts under their decision names, copied unchanged into the table. A state missing
   * here would be missing in that language, as the Table type doesn't ask for particular names.
   */
  states: Table
  /** Water for a whole plot: where, by running the drip how long, how much. */
  plot: string
  /**
   * Gets the finished running time and must end so that litres can follow after a space.
   */
  drip: (time: string) => string
  /**
   * Unit words in a fixed order; regionalAmount reads them by position, so swapping two would
   * label the numbers wrongly.
   */
  time: [hours: string, minutes: string, seconds: string]
  litres: string
  header: string
  /**
   * Added once after the composed text: a danda for Hindi, a full stop for the other languages.
   */
  stop: string
}

/**
 * The key type demands an entry for each language except English, whose sentences are built in
 * irrigation.ts. That module loops over these entries, so a language added here gets all its texts
 * without further code.
 */
export const WORDINGS: Record<Exclude<Language, 'en'>, Wording> = {
  hi: {
    irrigate: {
      irrigate: 'सिंचाई करें',
      light_irrigate: 'हल्की सिंचाई करें',
      deep_irrigate: 'गहरी सिंचाई करें',
    },
    // The time comes first: with irrigate the table entry becomes "__time__ के आसपास सिंचाई करें।"
    // once the stop is added.
    around: (advice) => `__time__ के आसपास ${advice}`,
    water: 'अपने खेत में प्रति पौधा __cropwater__ लीटर पानी दें',
    chance: {
      medium: 'बारिश की मध्यम संभावना।',
      high: 'बारिश की ज़्यादा संभावना।',
      very_high: 'बारिश की बहुत ज़्यादा संभावना।',
    },
    // The condition stands before a colon, so the advice after it can stay an imperative.
    ifDry: (advice) => `बारिश न होने पर ही: ${advice}`,
    states: {
      irrigate_not_needed: 'अगले 12 घंटों में सिंचाई की ज़रूरत शायद नहीं होगी।',
      soil_dangerously_dry: 'मिट्टी बहुत ज़्यादा सूखी है। यदि फसल को जानबूझकर सूखा नहीं रखा जा रहा है तो जल्द से जल्द सिंचाई शुरू करें।',
      soil_dangerously_dry_with_water_requirement:
        'मिट्टी बहुत ज़्यादा सूखी है। यदि फसल को जानबूझकर सूखा नहीं रखा जा रहा है तो प्रति पौधा __cropwater__ लीटर पानी दें।',
      soil_saturation: 'मिट्टी में ज़्यादा पानी होने से फसल की बढ़त धीमी है। किर्वो की सलाह: मीटर 10 Cb से ऊपर रहने दें।',
      water_not_available: 'फसल को पानी आसानी से नहीं मिल रहा है - तुरंत सिंचाई शुरू करें।',
      water_not_available_with_water_requirement:
        'फसल को पानी आसानी से नहीं मिल रहा है। प्रति पौधा __cropwater__ लीटर पानी दें।',
    },
    plot: 'अपने प्लॉट __plotName__ (__plotSize__ एकड़) में',
    // Stands between plot and litres; its verb form leads on to the instruction to give water, so
    // it is no sentence by itself.
    drip: (time) => `ड्रिप ${time} चलाकर`,
    time: ['घंटे', 'मिनट', 'सेकंड'],
    litres: '__amountOfWater__ लीटर पानी दें',
    header: 'किर्वो इस प्लॉट पर सिंचाई की सलाह देता है',
    stop: '।',
  },
  mr: {
    irrigate: {
      irrigate: 'पाणी द्या',
      light_irrigate: 'हलके पाणी द्या',
      deep_irrigate: 'जमीन खोलवर भिजेल इतके पाणी द्या',
    },
    // Light irrigation gives "__time__ च्या सुमारास हलके पाणी द्या" here, before the stop.
    around: (advice) => `__time__ च्या सुमारास ${advice}`,
    water: 'शेतात प्रत्येक झाडाला __cropwater__ लिटर पाणी द्या',
    chance: {
      medium: 'पावसाची मध्यम शक्यता.',
      high: 'पावसाची जास्त शक्यता.',
      very_high: 'पावसाची खूप जास्त शक्यता.',
    },
    ifDry: (advice) => `पाऊस न पडल्यासच: ${advice}`,
    states: {
      irrigate_not_needed: 'पुढील 12 तासांत सिंचनाची गरज कदाचित लागणार नाही.',
      soil_dangerously_dry: 'जमीन अतिशय कोरडी आहे. पिकाला मुद्दाम ताण दिला जात नसेल तर लवकरात लवकर सिंचन सुरू करा.',
      soil_dangerously_dry_with_water_requirement:
        'जमीन अतिशय कोरडी आहे. पिकाला मुद्दाम ताण दिला जात नसेल तर प्रत्येक झाडाला __cropwater__ लिटर पाणी द्या.',
      soil_saturation: 'जमिनीत जास्त पाणी असल्यामुळे पिकाची वाढ मंद आहे. किर्वोचा सल्ला: मीटर 10 Cb च्या वर राहू द्या.',
      water_not_available: 'पिकाला पाणी सहज मिळत नाही - लगेच सिंचन सुरू करा.',
      water_not_available_with_water_requirement:
        'पिकाला पाणी सहज मिळत नाही. प्रत्येक झाडाला __cropwater__ लिटर पाणी द्या.',
    },
    plot: 'तुमच्या __plotName__ (__plotSize__ एकर) प्लॉटला',
    drip: (time) => `ठिबक ${time} चालवून`,
    time: ['तास', 'मिनिटे', 'सेकंद'],
    litres: '__amountOfWater__ लिटर पाणी द्या',
    header: 'किर्वो या प्लॉटवर सिंचन करण्याची शिफारस करते',
    stop: '.',
  },
  kn: {
    irrigate: {
      irrigate: 'ನೀರು ಕೊಡಿ',
      light_irrigate: 'ಸ್ವಲ್ಪ ನೀರು ಕೊಡಿ',
      deep_irrigate: 'ಮಣ್ಣು ಚೆನ್ನಾಗಿ ನೆನೆಯುವಂತೆ ನೀರು ಕೊಡಿ',
    },
    around: (advice) => `__time__ ರ ಸುಮಾರಿಗೆ ${advice}`,
    water: 'ಪ್ರತಿ ಗಿಡಕ್ಕೆ __cropwater__ ಲೀಟರ್ ನೀರು ಕೊಡಿ',
    chance: {
      medium: 'ಮಳೆಯ ಸಾಧ್ಯತೆ ಮಧ್ಯಮ.',
      high: 'ಮಳೆಯ ಸಾಧ್ಯತೆ ಹೆಚ್ಚು.',
      very_high: 'ಮಳೆಯ ಸಾಧ್ಯತೆ ತುಂಬಾ ಹೆಚ್ಚು.',
    },
    // Joins the condition to the advice without a colon, so the two read as one clause.
    ifDry: (advice) => `ಮಳೆ ಬಾರದಿದ್ದರೆ ಮಾತ್ರ ${advice}`,
    states: {
      irrigate_not_needed: 'ಮುಂದಿನ 12 ಗಂಟೆಗಳಲ್ಲಿ ನೀರಾವರಿ ಬೇಕಾಗಲಿಕ್ಕಿಲ್ಲ.',
      soil_dangerously_dry: 'ಮಣ್ಣು ತೀರಾ ಒಣಗಿದೆ. ಬೆಳೆಯನ್ನು ಬೇಕೆಂದೇ ಒಣಗಲು ಬಿಟ್ಟಿಲ್ಲದಿದ್ದರೆ ಆದಷ್ಟು ಬೇಗ ನೀರು ಕೊಡಿ.',
      soil_dangerously_dry_with_water_requirement:
        'ಮಣ್ಣು ತೀರಾ ಒಣಗಿದೆ. ಬೆಳೆಯನ್ನು ಬೇಕೆಂದೇ ಒಣಗಲು ಬಿಟ್ಟಿಲ್ಲದಿದ್ದರೆ ಪ್ರತಿ ಗಿಡಕ್ಕೆ __cropwater__ ಲೀಟರ್ ನೀರು ಕೊಡಿ.',
      soil_saturation: 'ಮಣ್ಣಿನಲ್ಲಿ ನೀರು ಹೆಚ್ಚಾಗಿ ಬೆಳೆ ನಿಧಾನವಾಗಿ ಬೆಳೆಯುತ್ತಿದೆ. ಅಳತೆ 10 Cb ದಾಟುವವರೆಗೆ ನೀರು ಕೊಡಬೇಡಿ ಎಂದು Kirvo ಸಲಹೆ ನೀಡುತ್ತದೆ.',
      water_not_available: 'ಬೆಳೆಗೆ ನೀರು ಸುಲಭವಾಗಿ ಸಿಗುತ್ತಿಲ್ಲ - ತಕ್ಷಣ ನೀರು ಕೊಡಿ.',
      water_not_available_with_water_requirement: 'ಬೆಳೆಗೆ ನೀರು ಸುಲಭವಾಗಿ ಸಿಗುತ್ತಿಲ್ಲ. ಪ್ರತಿ ಗಿಡಕ್ಕೆ __cropwater__ ಲೀಟರ್ ನೀರು ಕೊಡಿ.',
    },
    plot: 'ನಿಮ್ಮ __plotName__ ಪ್ಲಾಟ್‌ಗೆ (__plotSize__ ಎಕರೆ)',
    // The bracket with the size closes the plot phrase in this language. The space that
    // irrigation.ts removes along with it is the one regionalAmount puts before this phrase or
    // before litres.
    drip: (time) => `ಡ್ರಿಪ್ ಅನ್ನು ${time} ಓಡಿಸಿ`,
    time: ['ಗಂಟೆ', 'ನಿಮಿಷ', 'ಸೆಕೆಂಡು'],
    litres: '__amountOfWater__ ಲೀಟರ್ ನೀರು ಕೊಡಿ',
    header: 'ಈ ಪ್ಲಾಟ್‌ಗೆ ನೀರು ಕೊಡಲು Kirvo ಸಲಹೆ ನೀಡುತ್ತದೆ',
    stop: '.',
  },
  ta: {
    irrigate: {
      irrigate: 'தண்ணீர் பாய்ச்சவும்',
      light_irrigate: 'லேசாகத் தண்ணீர் பாய்ச்சவும்',
      deep_irrigate: 'மண் நன்கு நனையும்படி தண்ணீர் பாய்ச்சவும்',
    },
    // The case ending after the placeholder belongs to the time, so it has to stay next to it when
    // the phrase is changed.
    around: (advice) => `சுமார் __time__ -க்கு ${advice}`,
    water: 'ஒரு செடிக்கு __cropwater__ லிட்டர் தண்ணீர் விடவும்',
    chance: {
      medium: 'மழை பெய்ய மிதமான வாய்ப்பு.',
      high: 'மழை பெய்ய அதிக வாய்ப்பு.',
      very_high: 'மழை பெய்ய மிக அதிக வாய்ப்பு.',
    },
    ifDry: (advice) => `மழை வராவிட்டால் மட்டும் ${advice}`,
    states: {
      irrigate_not_needed: 'அடுத்த 12 மணி நேரத்தில் தண்ணீர் பாய்ச்சத் தேவையிருக்காது.',
      soil_dangerously_dry: 'மண் மிகவும் காய்ந்துள்ளது. பயிரை வேண்டுமென்றே காயவிடவில்லை என்றால் சீக்கிரம் தண்ணீர் பாய்ச்சவும்.',
      soil_dangerously_dry_with_water_requirement:
        'மண் மிகவும் காய்ந்துள்ளது. பயிரை வேண்டுமென்றே காயவிடவில்லை என்றால் ஒரு செடிக்கு __cropwater__ லிட்டர் தண்ணீர் விடவும்.',
      soil_saturation:
        'மண்ணில் தண்ணீர் அதிகமாக இருப்பதால் பயிர் மெதுவாக வளர்கிறது. அளவு 10 Cb-ஐத் தாண்டும் வரை தண்ணீர் பாய்ச்ச வேண்டாம் என Kirvo பரிந்துரைக்கிறது.',
      water_not_available: 'பயிருக்குத் தண்ணீர் எளிதில் கிடைக்கவில்லை - உடனே தண்ணீர் பாய்ச்சவும்.',
      water_not_available_with_water_requirement:
        'பயிருக்குத் தண்ணீர் எளிதில் கிடைக்கவில்லை. ஒரு செடிக்கு __cropwater__ லிட்டர் தண்ணீர் விடவும்.',
    },
    plot: 'உங்கள் __plotName__ நிலத்துக்கு (__plotSize__ ஏக்கர்)',
    drip: (time) => `சொட்டுநீரை ${time} இயக்கி`,
    time: ['மணி நேரம்', 'நிமிடங்கள்', 'விநாடிகள்'],
    litres: '__amountOfWater__ லிட்டர் தண்ணீர் விடவும்',
    header: 'இந்த நிலத்துக்குத் தண்ணீர் பாய்ச்ச Kirvo பரிந்துரைக்கிறது',
    stop: '.',
  },
  te: {
    irrigate: {
      irrigate: 'నీరు పెట్టండి',
      light_irrigate: 'కొద్దిగా నీరు పెట్టండి',
      deep_irrigate: 'నేల బాగా తడిసేలా నీరు పెట్టండి',
    },
    around: (advice) => `సుమారు __time__ కు ${advice}`,
    water: 'ఒక్కో మొక్కకు __cropwater__ లీటర్ల నీరు పెట్టండి',
    chance: {
      medium: 'వర్షం పడే అవకాశం మధ్యస్థం.',
      high: 'వర్షం పడే అవకాశం ఎక్కువ.',
      very_high: 'వర్షం పడే అవకాశం చాలా ఎక్కువ.',
    },
    ifDry: (advice) => `వర్షం పడకపోతేనే ${advice}`,
    states: {
      irrigate_not_needed: 'రాబోయే 12 గంటల్లో నీరు అవసరం ఉండకపోవచ్చు.',
      soil_dangerously_dry: 'నేల బాగా ఎండిపోయింది. పంటను కావాలని ఎండబెట్టకపోతే వీలైనంత త్వరగా నీరు పెట్టండి.',
      soil_dangerously_dry_with_water_requirement:
        'నేల బాగా ఎండిపోయింది. పంటను కావాలని ఎండబెట్టకపోతే ఒక్కో మొక్కకు __cropwater__ లీటర్ల నీరు పెట్టండి.',
      soil_saturation: 'నేలలో నీరు ఎక్కువై పంట నెమ్మదిగా పెరుగుతోంది. రీడింగ్ 10 Cb దాటే వరకు నీరు పెట్టవద్దని Kirvo సలహా ఇస్తుంది.',
      water_not_available: 'పంటకు నీరు సులభంగా అందడం లేదు - వెంటనే నీరు పెట్టండి.',
      water_not_available_with_water_requirement: 'పంటకు నీరు సులభంగా అందడం లేదు. ఒక్కో మొక్కకు __cropwater__ లీటర్ల నీరు పెట్టండి.',
    },
    plot: 'మీ __plotName__ ప్లాట్‌కు (__plotSize__ ఎకరాలు)',
    drip: (time) => `డ్రిప్‌ను ${time} నడిపి`,
    time: ['గంటలు', 'నిమిషాలు', 'సెకన్లు'],
    litres: '__amountOfWater__ లీటర్ల నీరు పెట్టండి',
    header: 'ఈ ప్లాట్‌కు నీరు పెట్టాలని Kirvo సలహా ఇస్తోంది',
    stop: '.',
  },
  gu: {
    irrigate: {
      irrigate: 'પાણી આપો',
      light_irrigate: 'હળવું પાણી આપો',
      deep_irrigate: 'જમીન ઊંડે સુધી ભીંજાય એટલું પાણી આપો',
    },
    around: (advice) => `__time__ ની આસપાસ ${advice}`,
    water: 'છોડ દીઠ __cropwater__ લિટર પાણી આપો',
    chance: {
      medium: 'વરસાદની મધ્યમ શક્યતા.',
      high: 'વરસાદની વધુ શક્યતા.',
      very_high: 'વરસાદની ખૂબ વધારે શક્યતા.',
    },
    ifDry: (advice) => `વરસાદ ન આવે તો જ ${advice}`,
    states: {
      irrigate_not_needed: 'આગામી 12 કલાકમાં કદાચ સિંચાઈની જરૂર નહીં પડે.',
      soil_dangerously_dry: 'જમીન ખૂબ જ સૂકી છે. પાકને જાણી જોઈને સૂકો ન રાખ્યો હોય તો જલદીથી સિંચાઈ શરૂ કરો.',
      soil_dangerously_dry_with_water_requirement:
        'જમીન ખૂબ જ સૂકી છે. પાકને જાણી જોઈને સૂકો ન રાખ્યો હોય તો છોડ દીઠ __cropwater__ લિટર પાણી આપો.',
      soil_saturation: 'જમીનમાં વધુ પાણી હોવાથી પાક ધીમો વધે છે. Kirvo ની સલાહ: મીટર 10 Cb થી ઉપર રહેવા દો.',
      water_not_available: 'પાકને પાણી સહેલાઈથી મળતું નથી - તરત સિંચાઈ શરૂ કરો.',
      water_not_available_with_water_requirement: 'પાકને પાણી સહેલાઈથી મળતું નથી. છોડ દીઠ __cropwater__ લિટર પાણી આપો.',
    },
    plot: '__plotName__ (__plotSize__ એકર) પ્લોટમાં',
    // With seconds and no rain the whole sentence is "__plotName__ (__plotSize__ એકર) પ્લોટમાં
    // ડ્રિપ __hours__ કલાક __minute__ મિનિટ __second__ સેકન્ડ ચલાવીને __amountOfWater__ લિટર પાણી
    // આપો."
    drip: (time) => `ડ્રિપ ${time} ચલાવીને`,
    time: ['કલાક', 'મિનિટ', 'સેકન્ડ'],
    litres: '__amountOfWater__ લિટર પાણી આપો',
    header: 'Kirvo આ પ્લોટમાં સિંચાઈની સલાહ આપે છે',
    stop: '.',
  },
}

/**
 * Yields 35 entries: the six states, nine for each of the three kinds, and two more names for
 * light irrigation. These are the same names that decisions holds in irrigation.ts, so a decision
 * added on one side needs its counterpart on the other.
 */
export function regionalDecisions({ irrigate, around, water, chance, ifDry, states, stop }: Wording): Table {
  // Starts from a copy, because the entries added below would otherwise end up in the shared
  // states of WORDINGS.
  const table: Table = { ...states }
  // The kind is both the key of the phrase and the stem of the table keys, for example
  // light_irrigate_around.
  for (const [kind, advice] of Object.entries(irrigate)) {
    table[kind] = advice + stop
    table[`${kind}_around`] = around(advice) + stop
    // The text is the same for all three kinds, as the litres replace the strength of irrigation.
    table[`${kind}_with_water_requirement`] = water + stop
    for (const [name, start] of Object.entries(chance)) {
      // For Hindi, high and irrigate this gives "बारिश की ज़्यादा संभावना। बारिश न होने पर ही:
      // सिंचाई करें।": the first stop belongs to the chance, the second is added here.
      table[`${name}_rainfall_${kind}`] = `${start} ${ifDry(advice)}${stop}`
      table[`${name}_rainfall_${kind}_with_water_requirement`] = `${start} ${ifDry(water)}${stop}`
    }
  }
  // These two reuse texts that the loop has just written, so they must come after it; before it,
  // both would be undefined.
  table.light_irrigatation_recommended = table.light_irrigate!
  table.light_irrigatation_recommended_with_water_requirement = table.light_irrigate_with_water_requirement!
  return table
}

/** Water for a whole plot, by drip or without. */
export function regionalAmount(words: Wording, byDrip: boolean, rain: Rain, seconds: boolean): string {
  const [h, min, s] = words.time
  // The placeholders are fixed and only the unit words change. seconds adds a third pair, which
  // irrigation.ts asks for under the prefix crop_v2_framework_ only.
  const time = `__hours__ ${h} __minute__ ${min}${seconds ? ` __second__ ${s}` : ''}`
  // Without drip the empty array adds no element, so join leaves no double space, and the time
  // just built goes unused.
  const advice = [words.plot, ...(byDrip ? [words.drip(time)] : []), words.litres].join(' ')
  // Testing for no first narrows rain to medium or high, the values that chance can be indexed
  // with. The condition wraps the whole advice, plot included, and the stop follows in either
  // case.
  return (rain === 'no' ? advice : `${words.chance[rain]} ${words.ifDry(advice)}`) + words.stop
}
