/*
 * Makes the texts of the risk cards: headlines, single words, spray advice, and both headline and
 * advice in one text. A row follows the order of COLUMNS: English, Hindi and Marathi are written
 * here, and the four languages after them mostly come from the helpers of riskLabelsRegional.ts,
 * which return their texts in that same order. `headline` reads the key and the English text of a
 * row, so these are input for the other languages and not just labels. At the end the groups are
 * put under their prefixes and joined into one Family.
 */
import { headline, levels, risks, sprays, spraysEvery } from './riskLabelsRegional.ts'
import { fromRows, join, type Row } from './table.ts'

/** Headlines of the older cards, which a card completes with the plot or with a spray interval. */
const headlines: Record<string, Row> = {
  chilli_cercospora_leaf_spot_risk_assessment_high: [
    'High risk of Chilli Cercospora leaf spot on __plotName__, __farmName__',
    '__plotName__, __farmName__ पर मिर्च के सर्कोस्पोरा पत्ती धब्बे का ज़्यादा खतरा',
    '__plotName__, __farmName__ वर मिरचीवरील सर्कोस्पोरा ठिपक्यांचा जास्त धोका',
  ],
  chilli_cercospora_leaf_spot_risk_assessment_moderate: [
    'Medium risk of Chilli Cercospora leaf spot on __plotName__, __farmName__',
    '__plotName__, __farmName__ पर मिर्च के सर्कोस्पोरा पत्ती धब्बे का मध्यम खतरा',
    '__plotName__, __farmName__ वर मिरचीवरील सर्कोस्पोरा ठिपक्यांचा मध्यम धोका',
  ],
  chilli_cercospora_leaf_spot_risk_assessment_low: [
    'Low risk of Chilli Cercospora leaf spot on __plotName__, __farmName__',
    '__plotName__, __farmName__ पर मिर्च के सर्कोस्पोरा पत्ती धब्बे का कम खतरा',
    '__plotName__, __farmName__ वर मिरचीवरील सर्कोस्पोरा ठिपक्यांचा कमी धोका',
  ],
  high_risk_chilli_cercospora_leaf_spot_risk_assessment: [
    'High risk of Chilli Cercospora leaf spot',
    'मिर्च के सर्कोस्पोरा पत्ती धब्बे का ज़्यादा खतरा',
    'मिरचीवरील सर्कोस्पोरा ठिपक्यांचा जास्त धोका',
  ],
  risk_chilli_cercospora_leaf_spot_risk_assessment: [
    'Risk of Chilli Cercospora leaf spot',
    'मिर्च के सर्कोस्पोरा पत्ती धब्बे का खतरा',
    'मिरचीवरील सर्कोस्पोरा ठिपक्यांचा धोका',
  ],
  eggplant_early_blight_risk_assessment: [
    'Risk of Eggplant Early Blight',
    'बैंगन के अगेती झुलसा का खतरा',
    'वांग्यावरील लवकर येणाऱ्या करप्याचा धोका',
  ],
  eggplant_fruit_and_shoot_borer_risk_assessment: [
    'Possibility of Eggplant Fruit and Shoot Borer attack',
    'बैंगन पर फल और तना छेदक के हमले की संभावना',
    'वांग्यावर फळ व शेंडा पोखरणाऱ्या अळीची शक्यता',
  ],
  grape_anthracnose_assessment: [
    'There is high risk of Grape Anthracnose',
    'अंगूर के एन्थ्रेक्नोज का ज़्यादा खतरा है',
    'द्राक्षावरील अँथ्रॅकनोजचा जास्त धोका आहे',
  ],
  grape_botrytis_bunch_rot_risk_assessment: [
    'of grape botrytis bunch rot',
    '- अंगूर का बोट्राइटिस गुच्छा सड़न',
    '- द्राक्षावरील बोट्रायटिस घडकूज',
  ],
  grape_downy_mildew_risk_assessment: ['of Grape Downy Mildew', '- अंगूर का डाउनी मिल्ड्यू', '- द्राक्षावरील डाऊनी'],
  grape_mealybug_risk_assessment: [
    'Possibility of Grape Mealybug attack',
    'अंगूर पर मिलीबग के हमले की संभावना',
    'द्राक्षावर पिठ्या ढेकणाची शक्यता',
  ],
  grape_powdery_mildew_risk_assessment_high: [
    'High risk of Grape Powdery mildew',
    'अंगूर के पाउडरी मिल्ड्यू का ज़्यादा खतरा',
    'द्राक्षावरील भुरीचा जास्त धोका',
  ],
  grape_powdery_mildew_risk_assessment_moderate: [
    'Medium risk of Grape Powdery mildew',
    'अंगूर के पाउडरी मिल्ड्यू का मध्यम खतरा',
    'द्राक्षावरील भुरीचा मध्यम धोका',
  ],
  grape_powdery_mildew_risk_assessment_low: [
    'Low risk of Grape Powdery mildew',
    'अंगूर के पाउडरी मिल्ड्यू का कम खतरा',
    'द्राक्षावरील भुरीचा कमी धोका',
  ],
  high_risk_mango_powdery_mildew_risk_assessment: [
    'High risk of Mango Powdery Mildew',
    'आम के पाउडरी मिल्ड्यू का ज़्यादा खतरा',
    'आंब्यावरील भुरीचा जास्त धोका',
  ],
  mango_powdery_mildew_risk_assessment_high: [
    'High risk of Mango Powdery Mildew',
    'आम के पाउडरी मिल्ड्यू का ज़्यादा खतरा',
    'आंब्यावरील भुरीचा जास्त धोका',
  ],
  mango_powdery_mildew_risk_assessment_moderate: [
    'Medium risk of Mango Powdery Mildew',
    'आम के पाउडरी मिल्ड्यू का मध्यम खतरा',
    'आंब्यावरील भुरीचा मध्यम धोका',
  ],
  mango_powdery_mildew_risk_assessment_low: [
    'Low risk of Mango Powdery Mildew',
    'आम के पाउडरी मिल्ड्यू का कम खतरा',
    'आंब्यावरील भुरीचा कमी धोका',
  ],
  onion_thrips_risk_assessment: [
    'Possibility of Onion Thrips attack at',
    'प्याज़ पर थ्रिप्स के हमले की संभावना:',
    'कांद्यावर फुलकिड्यांची शक्यता:',
  ],
  pomegranate_bacterial_blight_risk_assessment: [
    'High risk of Pomegranate Bacterial Blight',
    'अनार के बैक्टीरियल ब्लाइट का ज़्यादा खतरा',
    'डाळिंबावरील तेल्याचा जास्त धोका',
  ],
  potato_early_blight_risk_assessment: [
    'Risk of Potato Early Blight',
    'आलू के अगेती झुलसा का खतरा',
    'बटाट्यावरील लवकर येणाऱ्या करप्याचा धोका',
  ],
  potato_late_blight_risk_assessment: [
    'Risk of Potato Late Blight',
    'आलू के पछेती झुलसा का खतरा',
    'बटाट्यावरील उशिरा येणाऱ्या करप्याचा धोका',
  ],
  tea_blister_blight_risk_assessment: [
    'High risk of Tea Blister Blight',
    'चाय के ब्लिस्टर ब्लाइट का ज़्यादा खतरा',
    'चहावरील ब्लिस्टर ब्लाइटचा जास्त धोका',
  ],
  tea_red_rust_risk_assessment: [
    'High risk of Tea Red Rust',
    'चाय के लाल रतुआ का ज़्यादा खतरा',
    'चहावरील लाल तांबेऱ्याचा जास्त धोका',
  ],
  tea_red_spider_mite_risk_assessment: [
    'High possibility of Tea Red Spider Mite',
    'चाय पर लाल मकड़ी माइट की ज़्यादा संभावना',
    'चहावर लाल कोळीची जास्त शक्यता',
  ],
  tomato_early_blight_risk_assessment: [
    'Risk of Tomato Early Blight',
    'टमाटर के अगेती झुलसा का खतरा',
    'टोमॅटोवरील लवकर येणाऱ्या करप्याचा धोका',
  ],
  tomato_late_blight_risk_assessment: [
    'Risk of Tomato Late Blight',
    'टमाटर के पछेती झुलसा का खतरा',
    'टोमॅटोवरील उशिरा येणाऱ्या करप्याचा धोका',
  ],
}

/**
 * Lengthens each row from three texts to seven. For `grape_powdery_mildew_risk_assessment_low`,
 * `headline` takes the crop and the disease from the key, and the level from "Low risk" in the
 * English text. A key without `_assessment` in it would make `headline` throw while this module
 * loads, and rewording the English can change what the last four languages say.
 */
const composed = Object.fromEntries(
  Object.entries(headlines).map(([key, row]) => [key, [...row, ...headline(key, row[0]!)]]),
)

/**
 * Rows that don't fit the pattern of a headline. They are either written out in all seven
 * languages or end in the four texts of a helper, which have to come last to land in their
 * columns. Medium and moderate differ only in English: both take the regional words for 'medium'.
 * Where English has a linking word such as "on" or "for", the other languages show a dash.
 */
const WORDS: Record<string, Row> = {
  grape_downey_mildew_micro_sporengia: [
    'Downy mildew propagation has started for __farm__, __plot__. If it rains in next 24 hours the risk will be very high.',
    '__farm__, __plot__ पर डाउनी मिल्ड्यू फैलना शुरू हो गया है। अगले 24 घंटों में बारिश हुई तो खतरा बहुत बढ़ जाएगा।',
    '__farm__, __plot__ वर डाऊनीचा प्रसार सुरू झाला आहे. पुढील 24 तासांत पाऊस झाल्यास धोका खूप वाढेल.',
    '__farm__, __plot__ - ಡೌನಿ ಮಿಲ್ಡ್ಯೂ ಹರಡಲು ಶುರುವಾಗಿದೆ. ಮುಂದಿನ 24 ಗಂಟೆಗಳಲ್ಲಿ ಮಳೆ ಬಂದರೆ ಅಪಾಯ ತುಂಬಾ ಹೆಚ್ಚಾಗುತ್ತದೆ.',
    '__farm__, __plot__ - அடிச்சாம்பல் நோய் பரவத் தொடங்கியுள்ளது. அடுத்த 24 மணி நேரத்தில் மழை பெய்தால் ஆபத்து மிக அதிகமாகும்.',
    '__farm__, __plot__ - డౌనీ బూజు తెగులు వ్యాపించడం మొదలైంది. వచ్చే 24 గంటల్లో వర్షం పడితే ప్రమాదం చాలా ఎక్కువ అవుతుంది.',
    '__farm__, __plot__ - ડાઉની મિલ્ડ્યુ ફેલાવા લાગ્યો છે. આગામી 24 કલાકમાં વરસાદ પડે તો જોખમ ઘણું વધી જશે.',
  ],
  risk_eggplant_powdery: [
    'risk of Eggplant Powdery Mildew',
    '- बैंगन के पाउडरी मिल्ड्यू का खतरा',
    '- वांग्यावरील भुरीचा धोका',
    '- ಅಪಾಯ: ಬೂದಿ ರೋಗ (ಬದನೆ)',
    '- ஆபத்து: சாம்பல் நோய் (கத்தரிக்காய்)',
    '- ప్రమాదం: బూడిద తెగులు (వంకాయ)',
    '- જોખમ: પાવડરી મિલ્ડ્યુ (રીંગણ)',
  ],
  take_preventive_sprays: [
    'Take preventive sprays with good coverage',
    'पूरे प्लॉट पर बचाव का छिड़काव करें',
    'सर्वत्र प्रतिबंधात्मक फवारणी करा',
    ...sprays,
  ],
  high_risk: ['High risk', 'ज़्यादा खतरा', 'जास्त धोका', ...risks('high')],
  medium_risk: ['Medium risk', 'मध्यम खतरा', 'मध्यम धोका', ...risks('medium')],
  moderate_risk: ['Moderate risk', 'मध्यम खतरा', 'मध्यम धोका', ...risks('medium')],
  low_risk: ['Low risk', 'कम खतरा', 'कमी धोका', ...risks('low')],
  risk_assessment_high: ['High', 'ज़्यादा', 'जास्त', ...levels('high')],
  risk_assessment_moderate: ['Medium', 'मध्यम', 'मध्यम', ...levels('medium')],
  risk_assessment_low: ['Low', 'कम', 'कमी', ...levels('low')],
  disease_on: ['on', '-', '-', '-', '-', '-', '-'],
  for: ['for', '-', '-', '-', '-', '-', '-'],
}

/**
 * The second parameter only changes the English: `every(2, 'spray')` starts with "Take preventive
 * spray", `every(5)` with "Take preventive sprays". Inside this function it hides the imported
 * `sprays`. The advice is a full sentence with its full stop in each language, so callers add
 * none.
 */
const every = (days: number, sprays = 'sprays'): Row => [
  `Take preventive ${sprays} with good coverage every ${days} days.`,
  `हर ${days} दिन में पूरे प्लॉट पर बचाव का छिड़काव करें।`,
  `दर ${days} दिवसांनी सर्वत्र प्रतिबंधात्मक फवारणी करा.`,
  ...spraysEvery(days),
]

/**
 * Downy mildew has its own shorter intervals and no entry for a low risk, so it stays out of the
 * loop below.
 */
const intervals: Record<string, Row> = {
  grape_downy_mildew_spray_high: every(2, 'spray'),
  grape_downy_mildew_spray_moderate: every(3, 'spray'),
}
// Adds twelve rows, four models with three levels each. 'mango_' and 'high' make
// `mango_powdery_mildew_spray_high` with 5 days, while 'chilli_' and 'low' make
// `chilli_cercospora_leaf_spot_spray_low` with 7, since chilli is the one prefix here that goes
// with another disease.
for (const model of ['', 'grape_', 'mango_', 'chilli_'])
  for (const [level, days] of [
    ['high', 5],
    ['moderate', 5],
    ['low', 7],
  ] as const)
    intervals[`${model}${model === 'chilli_' ? 'cercospora_leaf_spot' : 'powdery_mildew'}_spray_${level}`] = every(days)

/** Headline and advice in one text. */
const joined: Record<string, Row> = Object.fromEntries(
  (
    [
      ['high', 'High', 'ज़्यादा', 'जास्त', 5],
      ['moderate', 'Medium', 'मध्यम', 'मध्यम', 5],
      ['low', 'Low', 'कम', 'कमी', 7],
    ] as const
  ).map(([level, en, hi, mr, days]) => {
    // Takes the three texts written here off the front, which leaves Kannada, Tamil, Telugu and
    // Gujarati in `advice`. Its index 0 is then Kannada, as it is in the result of `headline`, so
    // the two can be paired by column below.
    const [adviceEn, adviceHi, adviceMr, ...advice] = every(days)
    // Serves twice: as the English headline, and as what `headline` searches for the level and the
    // place. It needs "High risk" or its like and the two marks exactly as they stand, or the
    // regional texts lose their level or their plot and farm.
    const start = `${en} risk of Chilli Powdery Mildew on __plotName__, __farmName__`
    // The level and `_v2` come after `_assessment`, where `headline` stops reading, so all three
    // keys give it the crop chilli and the disease `powdery_mildew`.
    const key = `chilli_powdery_mildew_risk_assessment_${level}_v2`
    return [
      key,
      [
        `${start}.\n${adviceEn}`,
        `__plotName__, __farmName__ पर मिर्च के पाउडरी मिल्ड्यू का ${hi} खतरा।\n${adviceHi}`,
        `__plotName__, __farmName__ वर मिरचीवरील भुरीचा ${mr} धोका.\n${adviceMr}`,
        ...headline(key, start).map((text, column) => `${text}.\n${advice[column]}`),
      ],
    ]
  }),
)
// This one has neither a level nor an interval. The short English text passed to `headline` is
// never shown: it has no level word, so none is written, and it names the plot and farm, so these
// are put in front. Unlike the sentences from `every`, the texts in `sprays` have no full stop,
// which is why one is added here.
joined.chilli_early_blight_risk_assessment_v2 = [
  'Risk of Chilli Early Blight on __plotName__, __farmName__.\nTake preventive sprays with good coverage.',
  '__plotName__, __farmName__ पर मिर्च के अगेती झुलसा का खतरा।\nपूरे प्लॉट पर बचाव का छिड़काव करें।',
  '__plotName__, __farmName__ वर मिरचीवरील लवकर येणाऱ्या करप्याचा धोका.\nसर्वत्र प्रतिबंधात्मक फवारणी करा.',
  ...headline('chilli_early_blight_risk_assessment', 'Risk on __plotName__, __farmName__').map(
    (text, column) => `${text}.\n${sprays[column]}.`,
  ),
]

/**
 * In the first group a name that occurs twice would keep the row of the later spread, without any
 * warning. The second group has a prefix of its own, `page_alerts_`, and so needs its own call
 * before `join` merges the two language by language.
 */
export const riskLabels = join(
  fromRows('page_alert_', { ...composed, ...WORDS, ...intervals, ...joined }),
  fromRows('page_alerts_', { smart_irrigation_in: ['in', 'स्थान:', 'ठिकाण:', 'ಸ್ಥಳ:', 'இடம்:', 'స్థలం:', 'સ્થળ:'] }),
)
