/*
 * Turns the record of a pest model into keys of texts, by the same rules as the table of diseases.
 * Some entries first decide between wordings for a molecule and wordings for a pesticide, and then
 * the chosen function builds the list, best first. Entries that offer no keys leave the words to
 * their `risk`. All of it depends on the record and the stem alone.
 */
import {
  always,
  ALWAYS_NAMED,
  firstOrGeneral,
  headline,
  initial,
  molecules,
  ORGANIC,
  texts,
  type Keys,
  type Model,
} from './model'
import type { AdvisoryRecord } from './record'

/**
 * An ending for `firstOrGeneral`, which adds it without a separator, so it brings its own
 * underscore. A general notification without a risk gives tomato_aphid_general_message_LOW.
 */
const level = ({ risk }: AdvisoryRecord) => `_${risk || 'LOW'}`

/** Records that name a molecule, or none on purpose, are worded by it; older ones name a pesticide. */
const orPesticide =
  (keys: Keys, pesticide: Keys): Keys =>
  (record, stem) =>
    (record.advisoryWithoutMolecule || record.inorganicSpray ? keys : pesticide)(record, stem)

/**
 * No product field is read here, so `advisoryWithoutMolecule` changes nothing. With
 * `isLastLowRange` orange gets orange_fruit_sucking_moth_message_harvest.
 */
const fruitSuckingMoth = (crop: string): Keys => {
  const key = `${crop}_fruit_sucking_moth_message`
  return ({ isLastLowRange }) => [isLastLowRange ? `${key}_harvest` : key]
}

/**
 * The flag has to be tested up front, because `molecules` with ALWAYS_NAMED disregards it and
 * would still offer texts that name products. Otherwise the text for `sprayName` comes first, then
 * the organic one, then the plain one.
 */
const grapeThrips: Keys = (record, stem) =>
  record.advisoryWithoutMolecule
    ? ['grape_thrips_pest_notification_without_molecule']
    : [
        !!record.sprayName && 'pest_grape_thrips_alert_message',
        ...molecules({ ...ORGANIC, ...ALWAYS_NAMED })(record, stem),
      ]

/**
 * Both spellings, chili and chilli, occur in types and keys, and PEST_CHILI_APHIDS uses one for
 * each of its wordings: a first notification with `inorganicSpray` offers
 * chilli_aphid_risk_message_initial, one with just a pesticide chili_aphid_first_message_LOW.
 * PEST_COFFEE_SHOT_HOLE_BORER takes its key from the record itself. The null given for
 * PEST_ONION_THRIPS means that its headline leads to the place without a further word.
 */
export const pests: Record<string, Model> = {
  PEST_APPLE_RED_MITE: { keys: always('apple_red_mites_risk_messsage') },
  PEST_APPLE_SANJOSE: { keys: molecules({ ...ORGANIC, ...ALWAYS_NAMED, stem: 'apple_sanjose_scale_risk_message' }) },
  PEST_APPLE_SPIDER_MITE: { keys: molecules(ORGANIC) },
  PEST_APPLE_WOOLLY_APHID: { keys: always('apple_woolly_aphid_pest_notification') },
  PEST_ARECANUT_ROOT_GRUB: {},
  PEST_BANANA_APHIDS: { keys: molecules(ORGANIC) },
  PEST_BANANA_RHIZOME_WEEVIL: { keys: molecules({ plain: '_updated' }) },
  PEST_BANANA_SKIPPER: {
    keys: texts(
      'banana_skipper_pest_messageV1',
      'banana_skipper_pest_message_with_organic',
      'banana_skipper_pest_message_without_molecule',
    ),
  },
  PEST_CAPSICUM_APHIDS: { keys: firstOrGeneral('capsicum_aphid_', level) },
  PEST_CAPSICUM_LEAF_MINER: { keys: firstOrGeneral('capsicum_leaf_miner_') },
  PEST_CAPSICUM_THRIPS: { product: 'pesticide' },
  PEST_CAPSICUM_WHITEFLY: { keys: molecules({ stem: 'capsicum_whitefly_pest_risk_message' }) },
  PEST_CARDAMOM_SHOOT_AND_CAPSULE_BORER: {},
  PEST_CARDAMOM_THRIPS: {},
  PEST_CHILI_APHIDS: {
    keys: orPesticide(
      molecules({ stem: 'chilli_aphid_risk_message', last: initial }),
      firstOrGeneral('chili_aphid_', level),
    ),
  },
  PEST_CHILLI_BLACK_THRIPS: {},
  PEST_CHILLI_LEAF_MINER: { keys: orPesticide(molecules({ last: initial }), firstOrGeneral('chilli_leaf_miner_')) },
  PEST_CHILLI_THRIPS: { keys: orPesticide(molecules(), always('chilli_thrips_pest_notification')) },
  PEST_CHILLI_WHITEFLY: { product: 'sprayName' },
  PEST_COFFEE_SHOT_HOLE_BORER: { keys: ({ notificationText }) => [notificationText] },
  PEST_COFFEE_WHITE_STEM_BORER: { keys: always('coffee_white_stem_borer_disease_risk_messsage') },
  PEST_CORN_APHIDS: { keys: molecules(ORGANIC) },
  PEST_CORN_FALL_ARMYWORM: { keys: molecules(ORGANIC) },
  PEST_CUCUMBER_APHIDS: { keys: orPesticide(molecules(), firstOrGeneral('cucumber_aphid_', level)) },
  PEST_CUMIN_APHIDS: { keys: molecules(ORGANIC) },
  PEST_DRAGON_FRUIT_APHIDS: {},
  PEST_EGGPLANT_FRUIT_AND_SHOOT_BORER: {
    keys: always(),
    risk: headline('page_alert_eggplant_fruit_and_shoot_borer_risk_assessment'),
  },
  PEST_GRAPE_FLEA_BEETLE: {},
  PEST_GRAPE_LEAFHOPPER_JASSID: { product: 'sprayName' },
  PEST_GRAPE_MEALYBUG: {
    // `molecules` offers its plain key even for a record without products, so without this test
    // the list would never be empty and the risk in words would not get its turn. An organic spray
    // alone is enough to pass.
    keys: (record, stem) =>
      record.inorganicSpray || record.sprayName || record.organicSpray || record.advisoryWithoutMolecule
        ? molecules({ stem: 'grape_mealybug_message', plain: '_risk_message' })(record, stem)
        : [],
    risk: headline('page_alert_grape_mealybug_risk_assessment'),
  },
  PEST_GRAPE_SPIDER_MITE: { keys: ({ risk }) => [!!risk && `grape_spider_mite_risk_message_${risk}`] },
  PEST_GRAPE_STEM_GIRDLER: {},
  PEST_GRAPE_THRIPS: { keys: grapeThrips },
  PEST_GUAVA_FRUITFLY: { keys: molecules({ ...ORGANIC, ...ALWAYS_NAMED }) },
  PEST_GUAVA_MEALY_BUG: { keys: molecules({ ...ORGANIC, ...ALWAYS_NAMED }) },
  PEST_GUAVA_TEA_MOSQUITO_BUG: {},
  PEST_OIL_PALM_RUGOSE_SPIRALLING_WHITEFLY: { keys: always('oil_palm_rugose_spiralling_whitefly_risk_message') },
  PEST_ONION_THRIPS: { keys: always(), risk: headline('page_alert_onion_thrips_risk_assessment', null) },
  PEST_ORANGE_APHIDS: {},
  PEST_ORANGE_CITRUS_WHITEFLY: { keys: molecules(ORGANIC) },
  PEST_ORANGE_FRUIT_SUCKING_MOTH: { keys: fruitSuckingMoth('orange') },
  PEST_ORANGE_MEALYBUG: { keys: molecules(ORGANIC) },
  PEST_ORANGE_PSYLLID: { product: 'sprayName' },
  PEST_PADDY_WHITE_BACK_PLANTHOPPER: { keys: molecules(ORGANIC) },
  PEST_PADDY_YELLOW_STEM_BORER: { keys: molecules(ORGANIC) },
  PEST_POMEGRANATE_ANAR_BUTTERFLY: { product: 'sprayName' },
  PEST_POMEGRANATE_FLAT_MITE: { keys: always('pomegranate_flat_mite_risk_message_without_molecule') },
  PEST_POMEGRANATE_FRUIT_SUCKING_MOTH: { keys: fruitSuckingMoth('pomegranate') },
  PEST_POMEGRANATE_MEALYBUG: { keys: always('pomegranate_mealybug_risk_message_without_molecule') },
  PEST_POMEGRANATE_THRIPS: {
    keys: molecules({ stem: 'pomegranate_thrips_pest_risk_message' }),
    product: 'sprayName',
  },
  PEST_TEA_RED_SPIDER_MITE: {
    keys: always(),
    risk: headline('page_alert_tea_red_spider_mite_risk_assessment'),
  },
  PEST_TOMATO_APHIDS: { keys: firstOrGeneral('tomato_aphid_', level) },
  PEST_TOMATO_LEAF_MINER: { keys: firstOrGeneral('tomato_leaf_miner_') },
  PEST_TOMATO_THRIPS: { keys: always('tomato_thrips_pest_notification') },
  PEST_TOMATO_WHITEFLY: {},
}
