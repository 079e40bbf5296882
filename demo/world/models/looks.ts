/*
 * Gives each disease or pest model its pictures and its description in the reader's language. An
 * identifier is matched against the patterns in looks, and the entry found supplies both the name
 * in the picture's address and the sentence about the symptoms. A second sentence is filled with
 * the model's own temperature and humidity. descriptionOf puts a text from a sent file before this
 * usual description. Each row of words follows the order of LANGUAGES, so a new language needs an
 * entry at the same position in all of them.
 */
import { ago, DAY } from '../clock'
import type { RiskModel } from '../crops/riskModels'
import { textSent, putInForce, earlierFile } from '../knowledge/parses'
import { LANGUAGES, type Words } from '../languages'

/**
 * The same key has to be used for putting a file in force and for reading its texts in
 * descriptionOf.
 */
export const SPRAY_TEXTS = 'spray-texts'
// Runs when the module loads, so the earlier file is in force before anybody who imports this
// module can ask for a description. Its date is fixed at that moment too.
putInForce(earlierFile(SPRAY_TEXTS, 'spray-texts-2026', ago(31 * DAY)))

/** What a model's disease or pest leaves behind; the first name that fits. */
const looks: [RegExp, string, Words][] = [
  [
    /MILDEW/,
    'mildew',
    [
      'A white or grey coating on leaves, shoots and fruit.',
      'पत्तों, टहनियों और फलों पर सफ़ेद या स्लेटी परत।',
      'पाने, फुटवे आणि फळांवर पांढरा किंवा करडा थर.',
      'ಎಲೆ, ಚಿಗುರು ಮತ್ತು ಹಣ್ಣುಗಳ ಮೇಲೆ ಬಿಳಿ ಅಥವಾ ಬೂದು ಪದರ.',
      'இலை, தளிர், காய்களின் மேல் வெள்ளை அல்லது சாம்பல் படலம்.',
      'ఆకులు, చిగుళ్లు, కాయల మీద తెల్లని లేదా బూడిద రంగు పొర.',
      'પાન, ડૂંખ અને ફળ પર સફેદ કે રાખોડી પડ.',
    ],
  ],
  [
    /WILT|NEMATODE|BUNCHY/,
    'wilt',
    [
      'Plants turn yellow and hang their leaves although the ground is moist.',
      'ज़मीन गीली होने पर भी पौधे पीले पड़ते हैं और पत्ते लटक जाते हैं।',
      'जमीन ओली असूनही झाडे पिवळी पडतात आणि पाने लोंबतात.',
      'ನೆಲ ತೇವವಿದ್ದರೂ ಗಿಡಗಳು ಹಳದಿಯಾಗಿ ಎಲೆಗಳು ಜೋತು ಬೀಳುತ್ತವೆ.',
      'நிலம் ஈரமாக இருந்தும் செடிகள் மஞ்சளாகி இலைகள் தொங்கும்.',
      'నేల తడిగా ఉన్నా మొక్కలు పసుపు రంగుకు మారి ఆకులు వేలాడతాయి.',
      'જમીન ભીની હોવા છતાં છોડ પીળા પડે અને પાન લટકી જાય.',
    ],
  ],
  [
    /ROT|BLIGHT/,
    'rot',
    [
      'Brown, soft spots that grow quickly and join.',
      'भूरे, नरम धब्बे जो तेज़ी से बढ़कर मिल जाते हैं।',
      'तपकिरी, मऊ डाग जे वेगाने वाढून एकत्र होतात.',
      'ವೇಗವಾಗಿ ಬೆಳೆದು ಸೇರಿಕೊಳ್ಳುವ ಕಂದು, ಮೃದು ಕಲೆಗಳು.',
      'வேகமாகப் பரவி ஒன்றுசேரும் பழுப்பு நிற, மென்மையான புள்ளிகள்.',
      'వేగంగా పెరిగి కలిసిపోయే గోధుమ రంగు మెత్తని మచ్చలు.',
      'ઝડપથી વધીને ભળી જતા ભૂરા, પોચા ડાઘ.',
    ],
  ],
  [
    /MEALY|WOOLLY|WHITEFLY/,
    'mealybug',
    [
      'White, woolly insects below leaves and in bunches; sticky honeydew.',
      'पत्तों के नीचे और गुच्छों में सफ़ेद, रुई जैसे कीट; चिपचिपा रस।',
      'पानांखाली आणि घडांत पांढरे, कापसासारखे कीटक; चिकट स्राव.',
      'ಎಲೆಗಳ ಕೆಳಗೆ ಮತ್ತು ಗೊಂಚಲಲ್ಲಿ ಬಿಳಿ, ಹತ್ತಿಯಂಥ ಕೀಟಗಳು; ಅಂಟು ದ್ರವ.',
      'இலைகளின் அடியிலும் கொத்துகளிலும் வெண்பஞ்சு போன்ற பூச்சிகள்; பிசுபிசுப்பு.',
      'ఆకుల కింద, గుత్తుల్లో తెల్లని దూది లాంటి పురుగులు; జిగట ద్రవం.',
      'પાનની નીચે અને ઝૂમખામાં સફેદ, રૂ જેવી જીવાત; ચીકણો રસ.',
    ],
  ],
  [
    /BUTTERFLY|MOTH|MINER/,
    'moth',
    [
      'Holes in fruit and winding tunnels in leaves, made by caterpillars.',
      'इल्लियों से फलों में छेद और पत्तों में टेढ़ी सुरंगें।',
      'अळ्यांमुळे फळांत छिद्रे आणि पानांत नागमोडी रेषा.',
      'ಹುಳುಗಳಿಂದ ಹಣ್ಣಿನಲ್ಲಿ ರಂಧ್ರ, ಎಲೆಯಲ್ಲಿ ಅಂಕುಡೊಂಕು ಗೆರೆಗಳು.',
      'புழுக்களால் காய்களில் துளைகள், இலைகளில் வளைந்த கோடுகள்.',
      'పురుగుల వల్ల కాయల్లో రంధ్రాలు, ఆకుల్లో వంకర గీతలు.',
      'ઇયળોથી ફળમાં કાણાં અને પાનમાં વાંકીચૂકી સુરંગો.',
    ],
  ],
  [
    /FRUITFLY|MOSQUITO/,
    'fly',
    [
      'Small punctures in fruit, which turns soft around them and drops.',
      'फलों में छोटे छेद; आसपास फल नरम होकर गिर जाता है।',
      'फळांवर बारीक छिद्रे; भोवती फळ मऊ होऊन गळते.',
      'ಹಣ್ಣಿನಲ್ಲಿ ಚಿಕ್ಕ ಚುಚ್ಚುಗಳು; ಸುತ್ತ ಮೃದುವಾಗಿ ಹಣ್ಣು ಉದುರುತ್ತದೆ.',
      'காய்களில் சிறு துளைகள்; சுற்றிலும் மென்மையாகி உதிரும்.',
      'కాయల మీద చిన్న గాట్లు; చుట్టూ మెత్తబడి రాలిపోతాయి.',
      'ફળમાં ઝીણાં કાણાં; આસપાસ પોચું પડીને ફળ ખરી જાય.',
    ],
  ],
  [
    /BEETLE|WEEVIL|JASSID/,
    'beetle',
    [
      'Gnawed buds and leaf edges; the insects hide by day.',
      'कुतरी हुई कलियाँ और पत्तों के किनारे; कीट दिन में छिपे रहते हैं।',
      'कुरतडलेले डोळे आणि पानांच्या कडा; कीटक दिवसा लपतात.',
      'ಕಡಿದ ಮೊಗ್ಗು ಮತ್ತು ಎಲೆ ಅಂಚುಗಳು; ಕೀಟಗಳು ಹಗಲಿನಲ್ಲಿ ಅಡಗುತ್ತವೆ.',
      'கடிக்கப்பட்ட மொட்டுகளும் இலை ஓரங்களும்; பகலில் பூச்சிகள் ஒளிந்திருக்கும்.',
      'కొరికిన మొగ్గలు, ఆకుల అంచులు; పురుగులు పగలు దాక్కుంటాయి.',
      'કરડેલી કળીઓ અને પાનની ધાર; જીવાત દિવસે સંતાય છે.',
    ],
  ],
  [
    /PEST/,
    'thrips',
    [
      'Silvery streaks on leaves that curl, and scars on young fruit.',
      'मुड़ते पत्तों पर चाँदी जैसी धारियाँ और छोटे फलों पर दाग।',
      'वळणाऱ्या पानांवर चंदेरी रेषा आणि कोवळ्या फळांवर चट्टे.',
      'ಸುರುಳಿಯಾಗುವ ಎಲೆಗಳ ಮೇಲೆ ಬೆಳ್ಳಿ ಗೆರೆ, ಎಳೆ ಹಣ್ಣಿನ ಮೇಲೆ ಗಾಯ.',
      'சுருளும் இலைகளில் வெள்ளிக் கோடுகள், இளங்காய்களில் தழும்புகள்.',
      'ముడుచుకునే ఆకుల మీద వెండి గీతలు, లేత కాయల మీద మచ్చలు.',
      'વળી જતાં પાન પર ચાંદી જેવી રેખાઓ અને કુમળાં ફળ પર ડાઘ.',
    ],
  ],
  [
    /./,
    'spots',
    [
      'Small dark spots with a yellow rim on leaves and fruit.',
      'पत्तों और फलों पर पीले घेरे वाले छोटे काले धब्बे।',
      'पाने आणि फळांवर पिवळ्या कडेचे लहान काळे ठिपके.',
      'ಎಲೆ ಮತ್ತು ಹಣ್ಣುಗಳ ಮೇಲೆ ಹಳದಿ ಅಂಚಿನ ಚಿಕ್ಕ ಕಪ್ಪು ಚುಕ್ಕೆಗಳು.',
      'இலை, காய்களில் மஞ்சள் விளிம்புடன் சிறு கரும்புள்ளிகள்.',
      'ఆకులు, కాయల మీద పసుపు అంచు ఉన్న చిన్న నల్ల మచ్చలు.',
      'પાન અને ફળ પર પીળી ધારવાળાં નાનાં કાળાં ટપકાં.',
    ],
  ],
]

/**
 * Each translation needs both placeholders, spelled exactly so, and each just once:
 * usualDescription replaces only the first occurrence, and a misspelled one would be shown to the
 * reader as it stands.
 */
const spreads: Words = [
  'Spreads at _temperature_ °C and _humidity_ % air humidity.',
  '_temperature_ °C तापमान और _humidity_ % हवा की नमी में फैलता है।',
  '_temperature_ °C तापमान आणि _humidity_ % आर्द्रतेत पसरतो.',
  '_temperature_ °C ತಾಪಮಾನ ಮತ್ತು _humidity_ % ಆರ್ದ್ರತೆಯಲ್ಲಿ ಹರಡುತ್ತದೆ.',
  '_temperature_ °C வெப்பத்திலும் _humidity_ % காற்று ஈரப்பதத்திலும் பரவும்.',
  '_temperature_ °C ఉష్ణోగ్రత, _humidity_ % గాలి తేమలో వ్యాపిస్తుంది.',
  '_temperature_ °C તાપમાન અને _humidity_ % ભેજમાં ફેલાય છે.',
]

/**
 * One entry for each picture. The position plus one ends the address, as in mildew-1 to mildew-3,
 * so another caption calls for another picture of every look.
 */
const captions: Words[] = [
  ['First signs', 'पहले निशान', 'पहिली लक्षणे', 'ಮೊದಲ ಲಕ್ಷಣಗಳು', 'முதல் அறிகுறிகள்', 'తొలి లక్షణాలు', 'પહેલાં ચિહ્નો'],
  ['Up close', 'पास से', 'जवळून', 'ಹತ್ತಿರದಿಂದ', 'அருகில்', 'దగ్గరగా', 'નજીકથી'],
  ['On the shoot', 'टहनी पर', 'फुटव्यावर', 'ಚಿಗುರಿನ ಮೇಲೆ', 'தளிரில்', 'చిగురు మీద', 'ડૂંખ પર'],
]

/**
 * The order of looks decides. PEST_GRAPE_MEALYBUG also fits /PEST/, but the mealybug entry stands
 * before it; PEST_GRAPE_THRIPS fits nothing earlier and becomes thrips. GRAPE_ANTHRACNOSE gets as
 * far as the last entry, spots, whose pattern fits any identifier of at least one character. That
 * entry must stay last: it keeps the result from being undefined, and anything placed after it
 * would never be reached.
 */
const lookOf = (identifier: string) => looks.find(([names]) => names.test(identifier))!
/**
 * Without a language, or with an unknown one, findIndex gives -1; row[-1] is undefined, so the
 * first entry, English, is taken.
 */
const inLanguage = (row: Words, lang?: string) => row[LANGUAGES.findIndex((code) => code === lang)] ?? row[0]

/** What it looks like, in three pictures. */
export const picturesOf = (identifier: string, lang?: string) =>
  captions.map((caption, index) => ({
    url: `/bucket/risk-image/${lookOf(identifier)[1]}-${index + 1}`,
    caption: inLanguage(caption, lang),
  }))

/** What the service knows by itself. */
export function usualDescription({ identifier, temperature, humidity }: RiskModel, lang?: string) {
  // Both ranges are joined with a dash: [18, 26] and [60, 90] give "Spreads at 18–26 °C and 60–90
  // % air humidity."
  const conditions = inLanguage(spreads, lang)
    .replace('_temperature_', temperature.join('–'))
    .replace('_humidity_', humidity.join('–'))
  // Both halves get the same lang, so they fall back to English together and the text doesn't mix
  // languages.
  return `${inLanguage(lookOf(identifier)[2], lang)} ${conditions}`
}

/**
 * The key for GRAPE_ANTHRACNOSE is GRAPE_ANTHRACNOSE_ABOUT. Only null or undefined from textSent
 * leads to the usual description; an empty text would stay. The texts of pestModels call
 * usualDescription directly and so don't follow a sent file.
 */
export const descriptionOf = (model: RiskModel, lang?: string) =>
  textSent(SPRAY_TEXTS, `${model.identifier}_ABOUT`, lang) ?? usualDescription(model, lang)
