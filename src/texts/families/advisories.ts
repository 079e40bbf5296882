/*
 * Builds the tables of risk messages in English, Hindi and Marathi while the module loads, and
 * records which disease or pest a key is about. Most texts come from a frame and a code through
 * `say`, and `three` calls it for the up to three wordings of one model. Texts that fit no frame
 * are written into the tables directly. Later steps then adjust single texts and add highlighting,
 * so the order of the statements counts. The finished English table and the codes go to
 * `regionalAdvisories` at the very end.
 */
import { regionalAdvisories } from './advisoriesRegional.ts'
import { mark, sentence, SPOKEN, type Ending, type FrameName, type Spoken } from './advisoryWording.ts'
import type { Family, Table } from './table.ts'

/**
 * Filled step by step below. A later assignment to the same key replaces the earlier text without
 * a warning.
 */
const tables: Record<Spoken, Table> = { en: {}, hi: {}, mr: {} }
/** The disease or pest that a text is about. */
const codes: Record<string, string> = {}

/**
 * Writes one key into each spoken table and notes its code, so the languages cannot drift apart in
 * their keys. Texts assigned to `tables` directly bypass this and need their own entry in `codes`
 * where one is wanted.
 */
function say(key: string, frame: FrameName, code: string, ending?: Ending) {
  codes[key] = code
  for (const language of SPOKEN) tables[language][key] = sentence(language, frame, code, ending)
}

/**
 * Anchored at the start and without the global flag, so just one crop is taken off:
 * "banana_banana_cmv" leaves "banana_cmv". A stem whose crop is not listed keeps its prefix and
 * would give a code with the crop in it, so a new crop has to be added here first. `chill?i`
 * covers both "chili" and "chilli".
 */
const CROP =
  /^(apple|arecanut|banana|capsicum|cardamom|chill?i|coffee|corn|cucumber|cumin|dragon_fruit|grape|guava|mango|orange|paddy|pomegranate|tomato)_/
/**
 * Stems whose remainder differs from the code that the wording uses. "chilli_aphid" leaves APHID
 * and becomes APHIDS, the same code that "cucumber_aphids" gives without this table.
 */
const CODES: Record<string, string> = {
  APHID: 'APHIDS',
  SANJOSE_SCALE: 'SANJOSE',
  SIGATOKA_LEAF_SPOT: 'SIGATOKA',
}
/** The disease or pest of a key that starts with a crop. */
const codeOf = (stem: string) => {
  const code = stem.replace(CROP, '').toUpperCase()
  // A remainder that is not in the table is the code itself: "grape_flea_beetle" gives
  // FLEA_BEETLE.
  return CODES[code] ?? code
}

/**
 * The message keys of one model. A key that is left out gets no text at all, rather than a copy of
 * the plain one.
 */
interface Keys {
  plain: string
  organic?: string
  without?: string
}

/** One model's three wordings. */
function three(code: string, keys: Keys, kind: 'spray' | 'drench' = 'spray', ending?: Ending) {
  const drench = kind === 'drench'
  // The plain wording has four frames, by two questions: is the product drenched, and is the key
  // listed in `UNNAMED`? "grape_nematode_risk_message_active" is both and takes `drenchUnnamed`,
  // "banana_panama_wilt_risk_message" takes `unnamed`, and "chilli_thrips_risk_message" takes
  // `plain`. The set is a constant declared further down, so no call of `three` may stand above
  // it.
  say(
    keys.plain,
    UNNAMED.has(keys.plain) ? (drench ? 'drenchUnnamed' : 'unnamed') : drench ? 'drench' : 'plain',
    code,
    ending,
  )
  if (keys.organic) say(keys.organic, drench ? 'drenchOrganic' : 'organic', code, ending)
  if (keys.without) say(keys.without, drench ? 'drenchWithout' : 'without', code, ending)
}

/** Plain texts that name no product. */
const UNNAMED = new Set([
  'banana_rhizome_rot_risk_message',
  'banana_panama_wilt_risk_message',
  'banana_rhizome_weevil_risk_message_updated',
  'grape_nematode_risk_message_active',
  'grape_stem_girdler_risk_message',
])

/**
 * The end goes behind the variant, not behind the stem: "chilli_aphid_risk_message" with
 * "_initial" gives "chilli_aphid_risk_message_with_organic_initial". Without an end, the plain key
 * is the stem itself.
 */
const ruled = (stem: string, end = ''): Keys => ({
  plain: stem + end,
  organic: `${stem}_with_organic${end}`,
  without: `${stem}_without_molecule${end}`,
})

/**
 * Stems without their "_risk_message". The list is split at white space, line breaks included, so
 * it must neither begin nor end with a blank: an empty stem would add keys such as
 * "_risk_message".
 */
const REGULAR = `apple_alternaria_leaf_spot arecanut_inflorescence_dieback arecanut_koleroga arecanut_root_grub
  banana_banana_cmv banana_bunchy_top banana_panama_wilt banana_rhizome_rot capsicum_anthracnose capsicum_thrips
  cardamom_capsule_rot cardamom_shoot_and_capsule_borer cardamom_thrips chilli_anthracnose chilli_aphid
  chilli_black_thrips chilli_early_blight chilli_leaf_miner chilli_powdery_mildew chilli_thrips chilli_whitefly
  chilli_wilting cucumber_aphids cumin_alternaria_blight dragon_fruit_anthracnose dragon_fruit_aphids
  dragon_fruit_brown_spot grape_flea_beetle grape_leafhopper_jassid grape_stem_girdler guava_tea_mosquito_bug
  orange_psyllid pomegranate_alternaria_leaf_and_fruit_spot pomegranate_anar_butterfly
  pomegranate_cercospora_leaf_spot tomato_whitefly orange_anthracnose orange_aphids`
// From "cumin_alternaria_blight" come the code ALTERNARIA_BLIGHT and three keys:
// "cumin_alternaria_blight_risk_message" and the same with "_with_organic" and
// "_without_molecule".
for (const stem of REGULAR.split(/\s+/)) three(codeOf(stem), ruled(`${stem}_risk_message`))

/** The server's tables know the organic texts of these as "oraganic" only: both spellings find a text. */
const MISSPELT = `apple_powdery_mildew apple_spider_mite banana_aphids banana_sigatoka_leaf_spot corn_aphids
  corn_fall_armyworm corn_fusarium_stalk_rot corn_northern_leaf_blight corn_southern_leaf_blight cumin_aphids
  cumin_powdery_mildew cumin_wilting grape_downy_mildew grape_powdery_mildew orange_citrus_whitefly
  paddy_brown_plant_hopper paddy_leaf_blast paddy_sheath_blight paddy_white_back_planthopper paddy_yellow_stem_borer
  apple_sanjose_scale guava_fruitfly guava_fusarium_wilt guava_mealy_bug orange_gummosis orange_mealybug grape_thrips`
/**
 * Models for which no text without products is made. The pattern tests the beginning of a stem, so
 * "guava_" covers each guava model of the list above, and a guava model added there would lose
 * that text as well.
 */
const NEVER_WITHOUT = /^(apple_sanjose|guava_|orange_gummosis|grape_thrips)/
for (const stem of MISSPELT.split(/\s+/)) {
  const keys = ruled(`${stem}_risk_message`)
  // An undefined `without` makes `three` skip that wording, while the plain and organic ones are
  // still written.
  three(codeOf(stem), NEVER_WITHOUT.test(stem) ? { ...keys, without: undefined } : keys)
  // Takes the same frame and code as the regular organic key, so both spellings show the same
  // sentence.
  say(`${stem}_risk_message_with_oraganic`, 'organic', codeOf(stem))
}

/** Keys that follow no rule: the plain one, the organic one, the one without products. */
const IRREGULAR: [code: string, plain: string, organic: string, without?: string][] = [
  [
    'MARSSONINA_BLOTCH',
    'apple_marssonina_blotch_disease_risk_message_no_organic',
    'apple_marssonina_blotch_disease_risk_message',
    'apple_marssonina_blotch_disease_risk_message_without_molecule',
  ],
  [
    'WILTING',
    'capsicum_wilting_risk_message',
    'capsicum_wilting_risk_messsage_with_organic',
    'capsicum_wilting_risk_message_without_molecule',
  ],
  [
    'WILTING',
    'tomato_wilting_risk_message',
    'tomato_wilting_risk_messsage_with_organic',
    'tomato_wilting_risk_message_without_molecule',
  ],
  [
    'RHIZOME_WEEVIL',
    'banana_rhizome_weevil_risk_message_updated',
    'banana_rhizome_weevil_risk_message_with_organic',
    'banana_rhizome_weevil_risk_message_without_molecule',
  ],
  [
    'SKIPPER',
    'banana_skipper_pest_messageV1',
    'banana_skipper_pest_message_with_organic',
    'banana_skipper_pest_message_without_molecule',
  ],
  [
    'MEALYBUG',
    'grape_mealybug_message_risk_message',
    'grape_mealybug_message_with_organic',
    'grape_mealybug_message_without_molecule',
  ],
  [
    'CANKER',
    'orange_canker_disease_risk_messsage',
    'orange_canker_disease_risk_messsage_with_organic',
    'orange_canker_disease_risk_message_without_molecule',
  ],
  [
    'DIEBACK',
    'mango_dieback_risk_message_v2',
    'mango_dieback_risk_message_with_oraganic',
    'mango_dieback_risk_message_without_molecule',
  ],
  ['ANTHRACNOSE', 'guava_anthracnose_disease_risk_message', 'guava_anthracnose_disease_risk_message_with_organic'],
  [
    'ANTHRACNOSE',
    'grape_anthracnose_risk_message_v2',
    'grape_anthracnose_risk_message_with_organic_v2',
    'grape_anthracnose_risk_message_without_molecule_v2',
  ],
  ['BOTRYTIS_BUNCH_ROT', 'grape_botrytis_risk_message', 'grape_botrytis_risk_message_with_organic'],
]
// The order within an entry decides the frame, not the name of the key: for MARSSONINA_BLOTCH the
// key ending in "_no_organic" is the plain one, and the bare key is the organic one. Entries with
// three parts leave `without` undefined and get two texts.
for (const [code, plain, organic, without] of IRREGULAR) three(code, { plain, organic, without })
// The entries above give these three organic texts under another spelling of the key, "messsage"
// or "oraganic". With these lines either spelling finds the text.
say('capsicum_wilting_risk_message_with_organic', 'organic', 'WILTING')
say('tomato_wilting_risk_message_with_organic', 'organic', 'WILTING')
say('mango_dieback_risk_message_with_organic', 'organic', 'DIEBACK')

// These stems already contain their "_risk_message" or "_risk_messsage", and some also "_pest" or
// "_disease". `codeOf` would leave all that in the code, so the code is given by hand. The
// spelling of each stem carries over to its three keys.
for (const [code, stem] of [
  ['WHITEFLY', 'capsicum_whitefly_pest_risk_message'],
  ['THRIPS', 'pomegranate_thrips_pest_risk_message'],
  ['ANTHRACNOSE', 'pomegranate_anthracnose_disease_risk_message'],
  ['BACTERIAL_BLIGHT', 'pomegranate_bacterial_blight_disease_risk_message'],
  ['CERCOSPORA_LEAF_SPOT', 'chilli_cercospora_leaf_spot_risk_messsage'],
] as const)
  three(code, ruled(stem))

// In the soil, a product is drenched, not sprayed.
three('DAMPING_OFF', ruled('common_damping_off_risk_messsage'), 'drench')
// Only the plain key is exchanged, so the organic one stays
// "grape_nematode_risk_message_with_organic". The bare "grape_nematode_risk_message" gets its own
// text further down, in the `drench` frame and not in `drenchUnnamed`.
three('NEMATODE', { ...ruled('grape_nematode_risk_message'), plain: 'grape_nematode_risk_message_active' }, 'drench')
// Two crops and two kinds make four models with three keys each, for example
// "chilli_nematode_primary_risk_messsage_with_organic".
for (const crop of ['chilli', 'pomegranate'])
  for (const kind of ['primary', 'general'])
    three('NEMATODE', ruled(`${crop}_nematode_${kind}_risk_messsage`), 'drench')
// A separate set of keys with "_disease" in them, for three crops and with one wording each.
// `three` is not used, as they have no organic variant and none without products.
for (const crop of ['chilli', 'pomegranate', 'tomato'])
  for (const kind of ['primary', 'secondary'])
    say(`${crop}_nematode_${kind}_disease_risk_message`, 'drenchNamed', 'NEMATODE')
say('damping_off_common_disease_risk_messsage', 'drenchNamed', 'DAMPING_OFF')
for (const kind of ['primary', 'secondary']) say(`pomegranate_wilt_${kind}_disease_risk_message`, 'drenchNamed', 'WILT')

// Always without products.
say('pomegranate_mealybug_risk_message_without_molecule', 'without', 'MEALYBUG')
say('pomegranate_flat_mite_risk_message_without_molecule', 'without', 'FLAT_MITE')

// Gives keys such as "chilli_anthracnose_risk_message_without_molecule_harvest". They stand beside
// the texts of the same model without "_harvest" and differ from them by the ending.
for (const crop of ['capsicum', 'chilli'])
  three('ANTHRACNOSE', ruled(`${crop}_anthracnose_risk_message`, '_harvest'), 'spray', 'harvest3')

three('POWDERY_MILDEW', ruled('grape_powdery_mildew_risk_message', '_initial'), 'spray', 'initial')
// `ruled` has just made the "_with_organic_initial" key. This adds the other spelling with the
// same frame and ending, as for the regular text of this model.
say('grape_powdery_mildew_risk_message_with_oraganic_initial', 'organic', 'POWDERY_MILDEW', 'initial')
three('LEAF_MINER', ruled('chilli_leaf_miner_risk_message', '_initial'), 'spray', 'initial')
// No ending is passed here, so the "_initial" keys carry the same sentences as
// "chilli_aphid_risk_message" and its two variants.
three('APHIDS', ruled('chilli_aphid_risk_message', '_initial'))
three(
  'BOTRYTIS_BUNCH_ROT',
  { plain: 'grape_botrytis_risk_first_message', organic: 'grape_botrytis_risk_first_message_with_organic' },
  'spray',
  'initial',
)
say('grape_botrytis_bunch_rot_v2_risk_message', 'unnamed', 'BOTRYTIS_BUNCH_ROT')
say('grape_botrytis_bunch_rot_v2_risk_message_without_molecule', 'without', 'BOTRYTIS_BUNCH_ROT')
say('grape_thrips_pest_notification_without_molecule', 'without', 'THRIPS')

// Older wordings that the server may still name.
three('RHIZOME_WEEVIL', { plain: 'banana_rhizome_weevil_risk_message' })
// The entry in `IRREGULAR` covers just the keys ending in "_v2". These are the three without it,
// and both sets take the same frames and the same code.
three('ANTHRACNOSE', ruled('grape_anthracnose_risk_message'))
three('NEMATODE', { plain: 'grape_nematode_risk_message' }, 'drench')
// Written out because the text without products belongs to another stem, "_pest_notification",
// which `ruled` cannot derive.
three('SPIDER_MITE', {
  plain: 'grape_spider_mite_risk_message',
  organic: 'grape_spider_mite_risk_message_with_oraganic',
  without: 'grape_spider_mite_pest_notification_without_molecule',
})
say('chilli_cercospora_leaf_spot_risk_messsage_without_molecule_v2', 'without', 'CERCOSPORA_LEAF_SPOT')
say('chilli_damping_off_disease_risk_messsage_without_molecule', 'drenchWithout', 'DAMPING_OFF')
say('chilli_whitefly_risk_messsage_without_molecule', 'without', 'WHITEFLY')

/** One product, named by the record. */
const NAMED: Record<string, string> = {
  apple_scab_disease_risk_messsage: 'SCAB',
  apple_red_mites_risk_messsage: 'RED_MITE',
  apple_woolly_aphid_pest_notification: 'WOOLLY_APHID',
  capsicum_whitefly_disease_risk_messsage: 'WHITEFLY',
  chilli_whitefly_disease_risk_messsage: 'WHITEFLY',
  chilli_cercospora_leaf_spot_disease_risk_message: 'CERCOSPORA_LEAF_SPOT',
  chilli_early_blight_alert_message_with_sprayname: 'EARLY_BLIGHT',
  chilli_powdery_mildew_alert_message_with_sprayname: 'POWDERY_MILDEW',
  coffee_leaf_rust_disease_risk_messsage: 'LEAF_RUST',
  coffee_koleroga_risk_message: 'KOLEROGA',
  coffee_anthracnose_disease_risk_message: 'ANTHRACNOSE',
  coffee_white_stem_borer_disease_risk_messsage: 'WHITE_STEM_BORER',
  cucumber_powdery_mildew_alert_message_with_sprayname: 'POWDERY_MILDEW',
  grape_leafhopper_jassid_message: 'LEAFHOPPER_JASSID',
  grape_mealybug_message: 'MEALYBUG',
  guava_anthracnose_disease_risk_message_with_sprayname: 'ANTHRACNOSE',
  mango_anthracnose_disease_risk_message: 'ANTHRACNOSE',
  mango_powdery_mildew_alert_message_with_sprayname: 'POWDERY_MILDEW',
  oil_palm_rugose_spiralling_whitefly_risk_message: 'RUGOSE_SPIRALLING_WHITEFLY',
  orange_anthracnose_disease_risk_message: 'ANTHRACNOSE',
  orange_psyllid_pest_risk_messsage: 'PSYLLID',
  pest_grape_thrips_alert_message: 'THRIPS',
  pomegranate_anar_butterfly_pest_risk_message: 'ANAR_BUTTERFLY',
  pomegranate_bacterial_blight_disease_risk_message_v2: 'BACTERIAL_BLIGHT',
  tomato_early_blight_disease_risk_message_v2: 'EARLY_BLIGHT',
  tomato_late_blight_disease_risk_message_v2: 'LATE_BLIGHT',
}
// The code is given for each key, since the ends of these keys vary too much to derive it:
// "_risk_messsage", "_pest_notification", "_with_sprayname", "_v2".
for (const [key, code] of Object.entries(NAMED)) say(key, 'named', code)
// Changes the English text alone and must follow the loop that writes it. `replace` returns the
// text as it is when the phrase is not found, so a new wording of the `named` frame would switch
// this off silently. The same holds for the other replacements below.
tables.en.tomato_late_blight_disease_risk_message_v2 = tables.en.tomato_late_blight_disease_risk_message_v2!.replace(
  'Scout the plot and spray',
  'Spray',
)

// Each crop has a normal and a harvest message in the same frame. The ending is `harvest7` here,
// but `harvest3` for anthracnose of chilli just below.
for (const crop of ['orange', 'pomegranate']) {
  say(`${crop}_fruit_sucking_moth_message`, 'named', 'FRUIT_SUCKING_MOTH')
  say(`${crop}_fruit_sucking_moth_message_harvest`, 'named', 'FRUIT_SUCKING_MOTH', 'harvest7')
}
say('chilli_anthracnose_harvest_message', 'named', 'ANTHRACNOSE', 'harvest3')
// The four types share their wording: only the keys differ, and each resolves to the same two
// sentences.
for (const type of ['one', 'two', 'three', 'four']) {
  say(`coffee_shot_hole_borer_message_type_${type}`, 'named', 'SHOT_HOLE_BORER')
  say(`coffee_shot_hole_borer_message_type_${type}_without_molecule`, 'without', 'SHOT_HOLE_BORER')
}

/** The risk word of the record stands in front. */
for (const [stem, code] of [
  ['grape_anthracnose', 'ANTHRACNOSE'],
  ['grape_botrytis_bunch_rot', 'BOTRYTIS_BUNCH_ROT'],
  ['grape_powdery_midew', 'POWDERY_MILDEW'],
  ['mango_powdery_mildew', 'POWDERY_MILDEW'],
  ['cucumber_powdery_mildew', 'POWDERY_MILDEW'],
  ['chilli_powdery_mildew', 'POWDERY_MILDEW'],
  ['chilli_early_blight', 'EARLY_BLIGHT'],
  ['chilli_cercospora_leaf_spot', 'CERCOSPORA_LEAF_SPOT'],
] as const) {
  // Every stem gets a pair, one text for the first message and one for the general one. The keys
  // are built from the stem as spelled, so "grape_powdery_midew" stays as it is while its code is
  // the usual POWDERY_MILDEW.
  say(`${stem}_first_message`, 'namedFirst', code)
  say(`${stem}_general_message`, 'namedGeneral', code)
}
// English alone names the crop here. The inserted word separates "of" from "Anthracnose", so a
// text that has been changed does not match again.
tables.en.grape_anthracnose_general_message = tables.en.grape_anthracnose_general_message!.replaceAll(
  'of Anthracnose',
  'of Grape Anthracnose',
)

for (const crop of ['capsicum', 'chilli', 'pomegranate', 'tomato'])
  say(`${crop}_thrips_pest_notification`, 'pesticide', 'THRIPS')
// The same first and general pair, but from frames of their own, so these keys are not part of the
// list above.
for (const crop of ['capsicum', 'chilli', 'tomato']) {
  say(`${crop}_leaf_miner_first_message`, 'pesticideFirst', 'LEAF_MINER')
  say(`${crop}_leaf_miner_general_message`, 'pesticideGeneral', 'LEAF_MINER')
}

/**
 * The risk word by level and language. It is written into the sentence, whereas other texts keep a
 * placeholder for it. The keys are the ends of the aphid keys below, so they must stay in
 * capitals.
 */
const LEVELS: Record<string, Record<Spoken, string>> = {
  HIGH: { en: 'High', hi: 'ज़्यादा', mr: 'जास्त' },
  MEDIUM: { en: 'Moderate', hi: 'मध्यम', mr: 'मध्यम' },
  LOW: { en: 'Low', hi: 'कम', mr: 'कमी' },
}
// Four crops, three levels and two kinds give 24 keys in each language.
// "cucumber_aphid_first_message_MEDIUM" starts with "Moderate risk of Aphids" in English. The crop
// is "chili" with one l here, unlike in most keys of this table.
for (const crop of ['capsicum', 'chili', 'cucumber', 'tomato'])
  for (const [level, words] of Object.entries(LEVELS)) {
    const [first, general] = [`${crop}_aphid_first_message_${level}`, `${crop}_aphid_general_message_${level}`]
    // These texts do not go through `say`, so their code has to be recorded here.
    codes[first] = codes[general] = 'APHIDS'
    tables.en[first] =
      `${words.en} risk of Aphids infestation on __plotName__, __farmName__. Please take __pesticide__ preventive sprays with 100% coverage at __sprayTime__ if you haven’t taken it in the last 7 days.`
    tables.en[general] =
      `${words.en} risk of Aphids infestation on __plotName__, __farmName__. Scout the plots. If you find any traces of Aphids, spray __pesticide__ with 70% coverage at __sprayTime__.`
    tables.hi[first] =
      `__plotName__, __farmName__ पर माहू का ${words.hi} खतरा है। यदि पिछले 7 दिनों में छिड़काव नहीं किया है तो __sprayTime__ बजे __pesticide__ का 100% छिड़काव करें।`
    tables.hi[general] =
      `__plotName__, __farmName__ पर माहू का ${words.hi} खतरा है। प्लॉट की जाँच करें। माहू दिखें तो __sprayTime__ बजे __pesticide__ का 70% छिड़काव करें।`
    // Marathi writes the days of the chili and cucumber texts in its own digits, in both kinds of message.
    const seven = crop === 'chili' || crop === 'cucumber' ? '७' : '7'
    // Both Marathi messages contain this condition, so it is built once: the first message goes on
    // with 100%, the general one puts the sign of the pest in front and goes on with 70%.
    const notYet = `मागील ${seven} दिवसात फवारणी केली नसल्यास __sprayTime__ वाजता __pesticide__ ची`
    const start = `__plotName__, __farmName__ वर मावा किडीचा ${words.mr} धोका आहे.`
    tables.mr[first] = `${start} ${notYet} 100% फवारणी करा.`
    tables.mr[general] = `${start} मावा दिसल्यास आणि ${notYet} 70% फवारणी करा.`
  }

/** These name the farm before the plot. */
const STATUS: Record<string, string> = { HIGH: 'High', MODERATE: 'Moderate', LOW: 'Low' }
// The middle level is called MODERATE in these keys, but MEDIUM in the aphid keys above, which is
// why there is a second table for the English word.
for (const [level, status] of Object.entries(STATUS)) {
  const daily = (name: string) =>
    `${status} risk of ${name} on __farmName__, __plotName__. Take __sprayName__ preventive sprays with good coverage at __sprayTime__.`
  // Codes are recorded for the two families of keys whose English text comes from `daily`.
  codes[`grape_spider_mite_risk_message_${level}`] = 'SPIDER_MITE'
  codes[`grape_downy_mildew_v2_daily_risk_message_${level}`] = 'DOWNY_MILDEW'
  tables.en[`grape_spider_mite_risk_message_${level}`] = daily('Grape Spider Mites')
  tables.en[`grape_downy_mildew_v2_daily_risk_message_${level}`] = daily('Downy Mildew of Grape')
  tables.en[`grape_downy_mildew_v2_primary_happened_past_risk_${level}`] =
    `Primary infection conditions for Downy Mildew of Grapes has already been met on __farmName__, __plotName__. Please ensure to take a __sprayName__ spray at __sprayTime__ if you have not taken a spray in the last 10 days.\nCurrent risk status: ${status}.`

  // Translates the level for `LEVELS`: MODERATE reads the entry MEDIUM, HIGH and LOW read their
  // own. Without it the lookup would give undefined, and the Hindi line below would fail while
  // loading.
  const words = LEVELS[level === 'MODERATE' ? 'MEDIUM' : level]!
  for (const [stem, hi, mr] of [
    ['grape_spider_mite_risk_message', 'अंगूर की मकड़ी माइट', 'द्राक्षावरील कोळी किडी'],
    ['grape_downy_mildew_v2_daily_risk_message', 'अंगूर के डाउनी मिल्ड्यू', 'द्राक्षावरील डाऊनी'],
  ]) {
    tables.hi[`${stem}_${level}`] =
      `__farmName__, __plotName__ पर ${hi} का ${words.hi} खतरा है। __sprayTime__ बजे __sprayName__ का पूरे प्लॉट पर छिड़काव करें।`
    // The Marathi ending is joined to the name without a blank, so a name in the list above has to
    // end in the form that takes it.
    tables.mr[`${stem}_${level}`] =
      `__farmName__, __plotName__ वर ${mr}चा ${words.mr} धोका आहे. __sprayTime__ वाजता __sprayName__ ची सर्वत्र फवारणी करा.`
  }
  tables.hi[`grape_downy_mildew_v2_primary_happened_past_risk_${level}`] =
    `__farmName__, __plotName__ पर डाउनी मिल्ड्यू के प्राथमिक संक्रमण की स्थिति बन चुकी है। यदि पिछले 10 दिनों में छिड़काव नहीं किया है तो __sprayTime__ बजे __sprayName__ का छिड़काव करें।\nअभी का खतरा: ${words.hi}।`
  tables.mr[`grape_downy_mildew_v2_primary_happened_past_risk_${level}`] =
    `__farmName__, __plotName__ वर डाऊनीच्या प्राथमिक संसर्गाची स्थिती झाली आहे. मागील 10 दिवसांत फवारणी केली नसल्यास __sprayTime__ वाजता __sprayName__ ची फवारणी करा.\nसध्याचा धोका: ${words.mr}.`
}
// The two banana keys were already filled from `REGULAR`. These sentences replace them in each of
// the three languages, so the assignments must stay below that loop. Their codes and their organic
// and product-free variants remain as they were.
Object.assign(tables.en, {
  grape_downy_mildew_v2_primary_not_happened:
    'Conditions for the primary infection of Downy Mildew have not been met yet on __farmName__, __plotName__. Scout the plot regularly.',
  grape_downy_mildew_v2_primary_infection_daily:
    "Recommended __sprayName__ spray at __sprayTime__ for effective control of Grape Downy Mildew's primary infection on __farmName__, __plotName__.",
  banana_bunchy_top_risk_message:
    'Risk of BBTV disease on your farm. Control of aphids helps in checking spread of BBTV in the field.',
  banana_banana_cmv_risk_message:
    'Risk of CMV disease on your farm. Control of aphids helps in checking spread of CMV in the field.',
  oninon_downy_mildew_risk_message: 'Risk of Onion Downy Mildew',
  onion_purple_blotch_risk_message: 'Risk of Onion Purple Blotch',
})
Object.assign(tables.hi, {
  grape_downy_mildew_v2_primary_not_happened:
    '__farmName__, __plotName__ पर डाउनी मिल्ड्यू के प्राथमिक संक्रमण की स्थिति अभी नहीं बनी है। प्लॉट की नियमित जाँच करें।',
  grape_downy_mildew_v2_primary_infection_daily:
    '__farmName__, __plotName__ पर अंगूर के डाउनी मिल्ड्यू के प्राथमिक संक्रमण की रोकथाम के लिए __sprayTime__ बजे __sprayName__ के छिड़काव की सलाह है।',
  banana_bunchy_top_risk_message: 'आपके खेत पर BBTV रोग का खतरा है। माहू की रोकथाम से खेत में BBTV का फैलाव रुकता है।',
  banana_banana_cmv_risk_message: 'आपके खेत पर CMV रोग का खतरा है। माहू की रोकथाम से खेत में CMV का फैलाव रुकता है।',
  oninon_downy_mildew_risk_message: 'प्याज़ के डाउनी मिल्ड्यू का खतरा',
  onion_purple_blotch_risk_message: 'प्याज़ के बैंगनी धब्बे का खतरा',
})
Object.assign(tables.mr, {
  grape_downy_mildew_v2_primary_not_happened:
    '__farmName__, __plotName__ वर डाऊनीच्या प्राथमिक संसर्गाची स्थिती अजून झालेली नाही. प्लॉटची नियमित पाहणी करा.',
  grape_downy_mildew_v2_primary_infection_daily:
    '__farmName__, __plotName__ वर द्राक्षावरील डाऊनीच्या प्राथमिक संसर्गाच्या नियंत्रणासाठी __sprayTime__ वाजता __sprayName__ फवारणीची शिफारस आहे.',
  banana_bunchy_top_risk_message: 'तुमच्या शेतावर BBTV रोगाचा धोका आहे. माव्याच्या नियंत्रणामुळे शेतात BBTV चा प्रसार रोखता येतो.',
  banana_banana_cmv_risk_message: 'तुमच्या शेतावर CMV रोगाचा धोका आहे. माव्याच्या नियंत्रणामुळे शेतात CMV चा प्रसार रोखता येतो.',
  oninon_downy_mildew_risk_message: 'कांद्यावरील डाऊनीचा धोका',
  onion_purple_blotch_risk_message: 'कांद्यावरील जांभळ्या करप्याचा धोका',
})

// Subjects are written into the English table only, for example "cucumber_aphids_email_subject".
// The placeholders of plot and farm stay in them as in the messages.
for (const [key, name] of Object.entries({
  cucumber_aphids: 'Cucumber Aphids',
  grape_anthracnose: 'Grape Anthracnose',
  pomegranate_thrips: 'Pomegranate Thrips',
}))
  tables.en[`${key}_email_subject`] = `${name} Risk Assesment for __plotName__, __farmName__`

/** The first apple model names its products by the fields of its records. */
say('apple_alternaria_leaf_spot_disease_risk_message', 'organic', 'ALTERNARIA_LEAF_SPOT')
/**
 * Renames the first occurrence of each placeholder. The two cannot hit each other:
 * "__organicSpray__" needs the underscores right before the "o", and "__inorganicSpray__" has "in"
 * there.
 */
const asRecorded = (text: string) =>
  text.replace('__inorganicSpray__', '__inorganicSprayName__').replace('__organicSpray__', '__organicSprayName__')
// The texts changed here must exist in each language by now, as a missing one would stop the
// module from loading. That is given, because `say` has written all three keys in each spoken
// table.
for (const language of SPOKEN) {
  const table = tables[language]
  table.apple_alternaria_leaf_spot_disease_risk_message = asRecorded(
    table.apple_alternaria_leaf_spot_disease_risk_message!,
  )
  for (const kind of ['first', 'general']) {
    const key = `chilli_cercospora_leaf_spot_${kind}_message`
    // This model's records are read by another placeholder for the risk word. The other models
    // made from `namedFirst` and `namedGeneral` keep theirs.
    table[key] = table[key]!.replace('__riskType__', '__risk__')
  }
}
// Of the organic text for this model, just the Hindi one takes the field names of the record.
// English and Marathi keep the placeholders of the frame.
tables.hi.apple_marssonina_blotch_disease_risk_message = asRecorded(
  tables.hi.apple_marssonina_blotch_disease_risk_message!,
)

// Marathi writes these without digits, and one text without a blank around the product.
for (const model of ['cercospora_leaf_spot', 'early_blight', 'powdery_mildew']) {
  const key = `chilli_${model}_first_message`
  // Such edits come before the highlighting, so that they search the sentence as its frame made
  // it.
  tables.mr[key] = tables.mr[key]!.replace('7 दिवसांत', 'सात दिवसांत').replace('100%', 'शंभर टक्के')
}
tables.mr.apple_red_mites_risk_messsage = tables.mr.apple_red_mites_risk_messsage!.replace(
  'वाजता __sprayName__ ची',
  'वाजता__sprayName__ची',
)

say('banana_skipper_pest_notification', 'named', 'SKIPPER')
// The one text that is highlighted in English. `highlight` is a function declaration, so it can be
// called above the place where it stands.
highlight(tables.en, ['banana_skipper_pest_notification'], { values: 'span' })

/** Texts whose values are highlighted in a language, though not in English. */
const HIGHLIGHTED = `apple_scab_disease_risk_messsage capsicum_whitefly_disease_risk_messsage
  chilli_anthracnose_harvest_message chilli_cercospora_leaf_spot_disease_risk_message
  chilli_cercospora_leaf_spot_first_message chilli_cercospora_leaf_spot_general_message
  chilli_early_blight_first_message chilli_early_blight_general_message
  chilli_nematode_primary_disease_risk_message chilli_nematode_secondary_disease_risk_message
  chilli_powdery_mildew_first_message chilli_powdery_mildew_general_message chilli_whitefly_disease_risk_messsage
  coffee_koleroga_risk_message coffee_leaf_rust_disease_risk_messsage coffee_white_stem_borer_disease_risk_messsage
  cucumber_powdery_mildew_first_message cucumber_powdery_mildew_general_message
  damping_off_common_disease_risk_messsage`
/**
 * Both keys hold texts of the `organic` frame. They are marked alike in Hindi and Marathi, with
 * another tag for the values than for the place.
 */
const APPLE = ['apple_alternaria_leaf_spot_disease_risk_message', 'apple_marssonina_blotch_disease_risk_message']

/**
 * Replaces the texts in the given table by marked ones. A key must have its text by then, and
 * belongs in one call for each language, since a second call would work on text that is already
 * marked.
 */
function highlight(table: Table, keys: string[], marks: Parameters<typeof mark>[1]) {
  for (const key of keys) table[key] = mark(table[key]!, marks)
}
for (const key of HIGHLIGHTED.split(/\s+/)) {
  // The risk word is marked as well in the first and general messages of chilli, six texts of this
  // list. "cucumber_powdery_mildew_first_message" fails the pattern by its crop, and
  // "chilli_anthracnose_harvest_message" by its end.
  highlight(tables.mr, [key], { values: 'span', risk: /^chilli_.*_(first|general)_message$/.test(key) })
}
// Kept out of the list above because the values get another tag. The leaf miner texts of capsicum
// and tomato stay unmarked.
highlight(tables.mr, ['chilli_leaf_miner_first_message', 'chilli_leaf_miner_general_message'], { values: 'b' })
highlight(tables.mr, APPLE, { values: 'b', place: 'span' })
highlight(tables.hi, APPLE, { values: 'b', place: 'span' })
// In Marathi this text is already covered by the list, so it needs a call of its own for Hindi
// only.
highlight(tables.hi, ['apple_scab_disease_risk_messsage'], { values: 'span' })

/**
 * Has to remain the last statement: `regionalAdvisories` receives the English table with its
 * corrections and the codes recorded so far. Its result is spread last and would win over a spoken
 * table of the same name.
 */
export const advisories: Family = { ...tables, ...regionalAdvisories(tables.en, codes) }
