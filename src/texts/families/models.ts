/*
 * Builds the display names of crop diseases and pests in several languages, as rows with one text
 * per language and English first. Compact lists of codes per crop are expanded into identifiers,
 * and each identifier gets a row put together from the words for the trouble and for the crop. The
 * same lists are run twice with different naming functions, once for the planner and once for the
 * risk dials, while the analytics names come from a smaller list with its own phrasing. The three
 * sets are joined at the end under separate key prefixes.
 */
import { CROPS, trouble } from './names.ts'
import { fromRows, join, type Row } from './table.ts'

/**
 * Codes are parted by exactly one space, since they are split on ' '; a doubled space would yield
 * an empty code. Each crop used as a key must also be a key of CROPS, which is read with a
 * non-null assertion.
 */
const DISEASES: Record<string, string> = {
  APPLE: 'ALTERNARIA_LEAF_SPOT MARSSONINA_BLOTCH POWDERY_MILDEW SCAB',
  ARECANUT: 'INFLORESCENCE_DIEBACK KOLEROGA',
  BANANA: 'BANANA_CMV BUNCHY_TOP PANAMA_WILT RHIZOME_ROT SIGATOKA',
  CAPSICUM: 'ANTHRACNOSE DAMPING_OFF WILTING',
  CARDAMOM: 'CAPSULE_ROT',
  CHILLI:
    'ANTHRACNOSE CERCOSPORA_LEAF_SPOT DAMPING_OFF EARLY_BLIGHT NEMATODE POWDERY_MILDEW ROOT_KNOT_NEMATODE WILTING',
  COFFEE: 'ANTHRACNOSE KOLEROGA LEAF_RUST',
  CORN: 'FUSARIUM_STALK_ROT NORTHERN_LEAF_BLIGHT SOUTHERN_LEAF_BLIGHT',
  CUCUMBER: 'POWDERY_MILDEW',
  CUMIN: 'ALTERNARIA_BLIGHT POWDERY_MILDEW WILTING',
  DRAGON_FRUIT: 'ANTHRACNOSE BROWN_SPOT',
  EGGPLANT: 'EARLY_BLIGHT POWDERY_MILDEW',
  GRAPE: 'ANTHRACNOSE BOTRYTIS_BUNCH_ROT DOWNY_MILDEW NEMATODE POWDERY_MILDEW',
  GUAVA: 'ANTHRACNOSE FUSARIUM_WILT',
  MANGO: 'ANTHRACNOSE DIEBACK POWDERY_MILDEW',
  ONION: 'DOWNY_MILDEW PURPLE_BLOTCH',
  ORANGE: 'ANTHRACNOSE CANKER GUMMOSIS',
  PADDY: 'LEAF_BLAST SHEATH_BLIGHT',
  POMEGRANATE:
    'ALTERNARIA_LEAF_AND_FRUIT_SPOT ANTHRACNOSE BACTERIAL_BLIGHT CERCOSPORA_LEAF_SPOT NEMATODE ROOT_KNOT_NEMATODE WILT',
  POTATO: 'EARLY_BLIGHT LATE_BLIGHT',
  TEA: 'BLISTER_BLIGHT RED_RUST',
  TOMATO: 'DAMPING_OFF EARLY_BLIGHT LATE_BLIGHT NEMATODE ROOT_KNOT_NEMATODE WILTING',
}

/**
 * A code may stand under many crops, because the crop becomes part of the identifier: THRIPS gives
 * PEST_ONION_THRIPS and PEST_TOMATO_THRIPS.
 */
const PESTS: Record<string, string> = {
  APPLE: 'RED_MITE SANJOSE SPIDER_MITE WOOLLY_APHID',
  ARECANUT: 'ROOT_GRUB',
  BANANA: 'APHIDS RHIZOME_WEEVIL SKIPPER',
  CAPSICUM: 'APHIDS LEAF_MINER THRIPS WHITEFLY',
  CARDAMOM: 'SHOOT_AND_CAPSULE_BORER THRIPS',
  CHILLI: 'APHIDS BLACK_THRIPS LEAF_MINER THRIPS WHITEFLY',
  COFFEE: 'SHOT_HOLE_BORER WHITE_STEM_BORER',
  CORN: 'APHIDS FALL_ARMYWORM',
  CUCUMBER: 'APHIDS',
  CUMIN: 'APHIDS',
  DRAGON_FRUIT: 'APHIDS',
  EGGPLANT: 'FRUIT_AND_SHOOT_BORER',
  GRAPE: 'FLEA_BEETLE LEAFHOPPER_JASSID MEALYBUG SPIDER_MITE STEM_GIRDLER THRIPS',
  GUAVA: 'FRUITFLY MEALY_BUG TEA_MOSQUITO_BUG',
  OIL_PALM: 'RUGOSE_SPIRALLING_WHITEFLY',
  ONION: 'THRIPS',
  ORANGE: 'APHIDS CITRUS_WHITEFLY FRUIT_SUCKING_MOTH MEALYBUG PSYLLID',
  PADDY: 'BROWN_PLANT_HOPPER WHITE_BACK_PLANTHOPPER YELLOW_STEM_BORER',
  POMEGRANATE: 'ANAR_BUTTERFLY FLAT_MITE FRUIT_SUCKING_MOTH MEALYBUG THRIPS',
  TEA: 'RED_SPIDER_MITE',
  TOMATO: 'APHIDS LEAF_MINER THRIPS WHITEFLY',
}

/**
 * Keyed by the finished identifier, including PEST_ for pests, and replacing the English text
 * only. The crop may stand before or after " - ", but that separator must be kept, because
 * dialName splits on it.
 */
const EXCEPTIONS: Record<string, string> = {
  BANANA_SIGATOKA: 'Sigatoka Leaf Spot - Banana',
  BANANA_BANANA_CMV: 'Banana CMV - Banana',
  CHILLI_ROOT_KNOT_NEMATODE: 'Nematode - Chilli',
  POMEGRANATE_ROOT_KNOT_NEMATODE: 'Nematode - Pomegranate',
  TOMATO_ROOT_KNOT_NEMATODE: 'Nematode - Tomato',
  COFFEE_KOLEROGA: 'Koleroga/Black Rot - Coffee',
  PEST_APPLE_RED_MITE: 'Apple - Red Mites',
  PEST_APPLE_SANJOSE: 'Sanjose Scale - Apple',
  PEST_CAPSICUM_WHITEFLY: 'Whiteflies - Capsicum',
  PEST_CHILLI_WHITEFLY: 'Whiteflies - Chilli',
  PEST_COFFEE_SHOT_HOLE_BORER: 'Coffee - Shot Hole Borer',
  PEST_EGGPLANT_FRUIT_AND_SHOOT_BORER: 'Fruit and Shoot Borer - Eggplant',
  PEST_GRAPE_LEAFHOPPER_JASSID: 'Leafhopper / Jassid - Grape',
  PEST_ORANGE_PSYLLID: 'Citrus Psyllid - Orange',
  PEST_POMEGRANATE_ANAR_BUTTERFLY: 'Fruit Borer - Pomegranate',
}

/** "Scab - Apple", in every language that has a name for both. */
function name(identifier: string, crop: string, code: string): Row {
  // Both rows are read by the same column number, so the trouble and crop tables must list their
  // languages in the same order.
  const row = trouble(code).map((text, column) => `${text} - ${CROPS[crop]![column]}`)
  return [EXCEPTIONS[identifier] ?? row[0]!, ...row.slice(1)]
}

/**
 * Turns a crop table into pairs of identifier and row, ready for Object.fromEntries. The naming
 * function can be swapped, which lets the planner and the dials share identifiers while showing
 * different texts.
 */
const named = (prefix: string, models: Record<string, string>, naming = name) =>
  Object.entries(models).flatMap(([crop, codes]) =>
    codes.split(' ').map((code) => {
      // The chilli aphid alone is spelt with one L.
      const identifier = `${prefix}${crop === 'CHILLI' && code === 'APHIDS' ? 'CHILI' : crop}_${code}`
      // The crop is handed on as CHILLI even where the identifier says CHILI, so the lookup in
      // CROPS still succeeds. An exception for that one pest would have to be keyed
      // PEST_CHILI_APHIDS.
      return [identifier, naming(identifier, crop, code)] as const
    }),
  )

/**
 * The PEST_ prefix keeps pests and diseases apart in one object, where a repeated key would
 * silently replace the earlier one.
 */
const plannerNames = Object.fromEntries([...named('', DISEASES), ...named('PEST_', PESTS)])

/** Crops whose risks are shown on their own plots. */
const WITH_DIALS = ['POMEGRANATE', 'GRAPE', 'GUAVA', 'BANANA']

/** "Anthracnose" alone, where the crop is known anyway. */
function dialName(identifier: string, crop: string, code: string): Row {
  // Other crops keep the full name with the crop in it, exceptions included.
  if (!WITH_DIALS.includes(crop)) return name(identifier, crop, code)
  const [english, ...regional] = trouble(code)
  // Drops the crop from an exception by taking the first part that differs from the English crop
  // name. "Leafhopper / Jassid - Grape" becomes "Leafhopper / Jassid" if that name is "Grape"; the
  // slash is no separator here.
  const exception = EXCEPTIONS[identifier]?.split(' - ').find((part) => part !== CROPS[crop]![0])
  return [exception ?? english!, ...regional]
}

/**
 * A crop added here also needs an entry in GUJARATI_SOUND, or its Gujarati text would end in
 * "undefined".
 */
const ANALYTICS: Record<string, string> = {
  CHILLI: 'CERCOSPORA_LEAF_SPOT EARLY_BLIGHT POWDERY_MILDEW',
  EGGPLANT: 'EARLY_BLIGHT POWDERY_MILDEW',
  GRAPE: 'BOTRYTIS_BUNCH_ROT DOWNY_MILDEW POWDERY_MILDEW',
  ONION: 'DOWNY_MILDEW PURPLE_BLOTCH',
  POMEGRANATE: 'BACTERIAL_BLIGHT',
  POTATO: 'EARLY_BLIGHT LATE_BLIGHT',
  TOMATO: 'EARLY_BLIGHT LATE_BLIGHT',
}

/** Telugu adds the English name of the disease but for these. */
const TELUGU_ALONE = ['CHILLI_CERCOSPORA_LEAF_SPOT', 'CHILLI_EARLY_BLIGHT', 'EGGPLANT_EARLY_BLIGHT']
/** Gujarati writes these names as they sound in English. */
const GUJARATI_SOUND: Record<string, string> = {
  CHILLI: 'ચિલી',
  EGGPLANT: 'એગપ્લાન્ટ',
  GRAPE: 'ગ્રેપ',
  ONION: 'ઓનિયન',
  POMEGRANATE: 'પોમિગ્રેનેટ',
  POTATO: 'પોટેટો',
  TOMATO: 'ટોમેટો',
}

/**
 * Word order differs by language, so each text has its own template, and the result must keep the
 * column order en, hi, mr, kn, ta, te, gu. The Gujarati crop name comes from GUJARATI_SOUND, not
 * from CROPS.
 */
function analyticsName(crop: string, code: string): Row {
  const [en, hi, mr, kn, ta, te, gu] = trouble(code)
  const [cropEn, cropHi, cropMr, cropKn, cropTa, cropTe] = CROPS[crop]!
  // Onion takes a fixed Telugu word instead of the one in CROPS.
  const telugu = `${crop === 'ONION' ? 'ఉల్లిపాయి' : cropTe} యొక్క ${te}`
  return [
    `${en} of ${cropEn}`,
    `${cropHi} का ${hi}`,
    `${cropMr} - ${mr}`,
    `${cropKn} - ${kn}`,
    `${cropTa} - ${ta}`,
    TELUGU_ALONE.includes(`${crop}_${code}`) ? telugu : `${telugu}/${en}`,
    `${gu} ઓફ ${GUJARATI_SOUND[crop]}`,
  ]
}

/**
 * Identifiers are built here without the special chilli spelling that named applies, which matters
 * only for APHIDS, a code this list does not hold.
 */
const analyticsNames = Object.fromEntries(
  Object.entries(ANALYTICS).flatMap(([crop, codes]) =>
    codes.split(' ').map((code) => [`${crop}_${code}`, analyticsName(crop, code)]),
  ),
)

/**
 * One row serves two planner keys, so an edit changes both texts.
 */
const SATELLITE: Row = [
  'Satellite View',
  'सैटेलाइट दृश्य',
  'सॅटेलाइट दृश्य',
  'ಉಪಗ್ರಹ ಚಿತ್ರ',
  'செயற்கைக்கோள் படம்',
  'ఉపగ్రహ చిత్రం',
  'ઉપગ્રહ ચિત્ર',
]

/**
 * The dial set also holds the bare crop rows under keys of their own, passed through unchanged
 * from CROPS.
 */
export const models = join(
  fromRows('planner_', {
    ...plannerNames,
    PLOT_HEALTH_IMAGE: SATELLITE,
    PLOT_SATELLITE_UPDATE: SATELLITE,
  }),
  fromRows('risk_dial_', {
    ...Object.fromEntries([...named('', DISEASES, dialName), ...named('PEST_', PESTS, dialName)]),
    ...Object.fromEntries(Object.entries(CROPS).map(([crop, row]) => [`KIRVO_CROP_${crop}`, row])),
  }),
  fromRows('analytics_', analyticsNames),
)
