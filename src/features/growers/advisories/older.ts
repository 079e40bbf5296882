/*
 * Gives each listed type of disease or pest exactly one key, with no second choice to fall back
 * on. The functions look at the record for the first notification, the infection or the risk, if
 * at all, and ignore the stem passed in. A type that is not listed gives undefined when looked up.
 */
import { always, byInfection, firstOrGeneral, type Keys } from './model'

/**
 * The risk goes into the key as it comes: a first notification with HIGH gives
 * chili_aphid_first_message_HIGH, and one without a risk ends in _LOW.
 */
const aphids = (crop: string) => firstOrGeneral(`${crop}_aphid_`, ({ risk }) => `_${risk || 'LOW'}`)

/**
 * Unlike its namesake among the diseases it has no endings for organic products, and whatever is
 * not PRIMARY counts as secondary.
 */
const nematode = (crop: string) =>
  byInfection(`${crop}_nematode_primary_disease_risk_message`, `${crop}_nematode_secondary_disease_risk_message`)

/**
 * Shared by capsicum, chilli and tomato. The key is not the stem that the disease table uses, so
 * the two cannot stand in for each other.
 */
const dampingOff = always('damping_off_common_disease_risk_messsage')

/** Wordings of the time when every advisory named one product. */
export const olderKeys: Record<string, Keys> = {
  APPLE_ALTERNARIA_LEAF_SPOT: always('apple_alternaria_leaf_spot_disease_risk_message'),
  APPLE_MARSSONINA_BLOTCH: always('apple_marssonina_blotch_disease_risk_message'),
  CAPSICUM_DAMPING_OFF: dampingOff,
  CHILLI_CERCOSPORA_LEAF_SPOT: firstOrGeneral('chilli_cercospora_leaf_spot_'),
  CHILLI_DAMPING_OFF: dampingOff,
  CHILLI_EARLY_BLIGHT: always('chilli_early_blight_alert_message_with_sprayname'),
  CHILLI_POWDERY_MILDEW: always('chilli_powdery_mildew_alert_message_with_sprayname'),
  CHILLI_ROOT_KNOT_NEMATODE: nematode('chilli'),
  GRAPE_BOTRYTIS_BUNCH_ROT: firstOrGeneral('grape_botrytis_bunch_rot_'),
  GRAPE_POWDERY_MILDEW: firstOrGeneral('grape_powdery_midew_'),
  GUAVA_ANTHRACNOSE: always('guava_anthracnose_disease_risk_message'),
  ORANGE_ANTHRACNOSE: always('orange_anthracnose_disease_risk_message'),
  ORANGE_CANKER: always('orange_canker_disease_risk_messsage'),
  POMEGRANATE_ANTHRACNOSE: always('pomegranate_anthracnose_disease_risk_message'),
  POMEGRANATE_BACTERIAL_BLIGHT: always('pomegranate_bacterial_blight_disease_risk_message_v2'),
  POMEGRANATE_ROOT_KNOT_NEMATODE: nematode('pomegranate'),
  TOMATO_DAMPING_OFF: dampingOff,

  PEST_CAPSICUM_THRIPS: always('capsicum_thrips_pest_notification'),
  PEST_CAPSICUM_WHITEFLY: always('capsicum_whitefly_disease_risk_messsage'),
  PEST_CHILI_APHIDS: aphids('chili'),
  PEST_CHILLI_LEAF_MINER: firstOrGeneral('chilli_leaf_miner_'),
  PEST_CHILLI_THRIPS: always('chilli_thrips_pest_notification'),
  PEST_CHILLI_WHITEFLY: always('chilli_whitefly_disease_risk_messsage'),
  PEST_CUCUMBER_APHIDS: aphids('cucumber'),
  PEST_GRAPE_LEAFHOPPER_JASSID: always('grape_leafhopper_jassid_message'),
  PEST_GRAPE_MEALYBUG: always('grape_mealybug_message'),
  PEST_GRAPE_THRIPS: always('pest_grape_thrips_alert_message'),
  PEST_ORANGE_PSYLLID: always('orange_psyllid_pest_risk_messsage'),
  PEST_POMEGRANATE_ANAR_BUTTERFLY: always('pomegranate_anar_butterfly_pest_risk_message'),
  PEST_POMEGRANATE_THRIPS: always('pomegranate_thrips_pest_notification'),
}
