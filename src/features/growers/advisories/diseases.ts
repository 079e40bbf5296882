/*
 * Turns the record of a disease model into keys of texts, with one entry for each type of disease.
 * In an entry, `keys` offers candidates best first and holds false or undefined for those that do
 * not fit, `risk` speaks of the danger alone, and `alert` takes the place of `keys` in alerts. The
 * builders return functions that wait for the record and a stem. Nothing here keeps state, so the
 * order within a list decides which text wins.
 */
import {
  always,
  ALWAYS_NAMED,
  beforeHarvest,
  byInfection,
  firstOrGeneral,
  headline,
  initial,
  levelOf,
  molecules,
  ORGANIC,
  PREVENTIVE,
  texts,
  type Keys,
  type Model,
} from './model'
import type { AdvisoryRecord } from './record'

/**
 * `advisoryWithoutMolecule` counts as well, since such a record has a wording of its own. An
 * organic spray alone does not: through `ifNamed` it ends in an empty list.
 */
const namesProduct = (record: AdvisoryRecord) =>
  !!(record.sprayName || record.inorganicSpray || record.advisoryWithoutMolecule)

/** These name a product, or speak of the risk alone. */
const ifNamed =
  (keys: Keys, named: (record: AdvisoryRecord) => unknown = namesProduct): Keys =>
  (record, stem) =>
    named(record) ? keys(record, stem) : []

const bySprayName = (key: string) => ifNamed(always(key), ({ sprayName }) => sprayName)

/**
 * Both secondary stages build the risk into the key, so without one they give false and not a key
 * that ends in "undefined".
 */
const DOWNY_STAGES: Record<string, (risk?: string) => string | false> = {
  PRIMARY_NOT_HAPPENED: () => 'grape_downy_mildew_v2_primary_not_happened',
  PRIMARY_HAPPENED: () => 'grape_downy_mildew_v2_primary_infection_daily',
  SECONDARY_FIRST_TIME: (risk) => !!risk && `grape_downy_mildew_v2_primary_happened_past_risk_${risk}`,
  SECONDARY_DAILY: (risk) => !!risk && `grape_downy_mildew_v2_daily_risk_message_${risk}`,
}
/**
 * A type that the table does not list gives one undefined, which is passed over like false.
 */
const downyStage: Keys = ({ downyType = '', risk }) => [DOWNY_STAGES[downyType]?.(risk)]

/**
 * Gives a risk for every record, as a missing flag counts as the lower level. The headline's key
 * calls that level medium and the advice's key moderate, so one word cannot serve both.
 */
const downyRisk = ({ riskFlag }: AdvisoryRecord) => ({
  says: [`page_alert_${riskFlag ? 'high' : 'medium'}_risk`, 'page_alert_grape_downy_mildew_risk_assessment'],
  advice: `page_alert_grape_downy_mildew_spray_${riskFlag ? 'high' : 'moderate'}`,
})

/**
 * Has no stem of its own and takes the one passed in. The planner's keys and the alert share it,
 * each behind its own test.
 */
const DOWNY = molecules(ORGANIC)

/**
 * 0.3 is low, 0.5 and 1 are both moderate, 1.2 is high. Without an index there is no level, and so
 * no risk in words.
 */
function botrytisLevel(index?: number): string | undefined {
  if (typeof index !== 'number') return undefined
  return index > 0 && index < 0.5 ? 'low' : index >= 0.5 && index <= 1 ? 'moderate' : 'high'
}

/**
 * `inorganicSpray` goes before `sprayName`: a first notification with an inorganic and an organic
 * spray offers grape_botrytis_risk_first_message_with_organic, then
 * grape_botrytis_risk_first_message. With `sprayName` alone it offers
 * grape_botrytis_bunch_rot_first_message, then a general text.
 */
const botrytis: Keys = (record) =>
  record.inorganicSpray
    ? [
        !!record.organicSpray &&
          `grape_botrytis_risk_${record.isFirstNotification ? 'first_' : ''}message_with_organic`,
        `grape_botrytis_risk_${record.isFirstNotification ? 'first_' : ''}message`,
      ]
    : record.sprayName
      ? [...firstOrGeneral('grape_botrytis_bunch_rot_')(record, ''), 'grape_botrytis_risk_message']
      : []

/** Models whose words for the risk and for the sprays follow one index of 30 and 60. */
const indexed =
  (model: string) =>
  ({ cumulativeIndex, highRiskFlag }: AdvisoryRecord) => {
    // A bound belongs to the level below it: 30 is low, 60 is moderate, 61 is high.
    const level = levelOf(cumulativeIndex, 30, 60)
    if (!level) return undefined
    // The flag sharpens a high index and nothing else: with 45 it has no effect, with 72 it swaps
    // both the headline and the advice.
    const acute = level === 'high' && highRiskFlag
    // `model` has to end in an underscore, because the next word of the key follows it directly.
    return {
      says: [acute ? `page_alert_high_risk_${model}risk_assessment` : `page_alert_${model}risk_assessment_${level}`],
      advice: acute ? PREVENTIVE : `page_alert_${model}spray_${level}`,
    }
  }

/**
 * Here the bounds are 20 and 60, so 20 is low and 21 moderate. An index of 0 still counts as low;
 * a missing one gives undefined and thereby no risk.
 */
function eggplantPowdery({ dsi_total }: AdvisoryRecord) {
  const level = levelOf(dsi_total, 20, 60)
  return (
    level && {
      says: [`page_alert_risk_assessment_${level}`, 'page_alert_risk_eggplant_powdery'],
      advice: `page_alert_powdery_mildew_spray_${level}`,
    }
  )
}

/**
 * Puts the words for the risk into `keys`, as its entry has no `risk`. The flag outranks the
 * index: with it a `dsi_total` of 10, or none, ends in high_v2, while 45 without it ends in
 * moderate_v2.
 */
const chilliPowdery: Keys = (record, stem) => {
  // Tests `organicSpray` too, because by `namesProduct` alone a record with just an organic spray
  // would fall through to the risk levels.
  if (namesProduct(record) || record.organicSpray) return molecules()(record, stem)
  const level = record.highRiskFlag ? 'high' : levelOf(record.dsi_total, 30, 60)
  return [!!level && `page_alert_chilli_powdery_mildew_risk_assessment_${level}_v2`]
}

/**
 * Whatever is not PRIMARY, a missing type included, gets the general wording. The fixed stems win
 * over the one passed in.
 */
const nematode = (crop: string): Keys => {
  const primary = molecules({ stem: `${crop}_nematode_primary_risk_messsage` })
  const general = molecules({ stem: `${crop}_nematode_general_risk_messsage` })
  return (record, stem) => (record.infectionType === 'PRIMARY' ? primary : general)(record, stem)
}

/**
 * One object stands in the table for capsicum, chilli and tomato, so a change to it reaches all
 * three.
 */
const dampingOff: Model = { keys: molecules({ stem: 'common_damping_off_risk_messsage' }), product: 'sprayName' }

/**
 * An entry without `keys` is worded by the model's name. `always()` offers no key at all, which
 * leaves the words to `risk`. `product` sets the field that is read first, not the sole one.
 */
export const diseases: Record<string, Model> = {
  APPLE_ALTERNARIA_LEAF_SPOT: { product: 'inorganicSprayName' },
  APPLE_MARSSONINA_BLOTCH: {
    keys: molecules({ stem: 'apple_marssonina_blotch_disease_risk_message', plain: '_no_organic', organic: '' }),
    product: 'inorganicSprayName',
  },
  APPLE_POWDERY_MILDEW: { keys: molecules(ORGANIC) },
  APPLE_SCAB: { keys: always('apple_scab_disease_risk_messsage') },
  ARECANUT_INFLORESCENCE_DIEBACK: {},
  ARECANUT_KOLEROGA: {},
  BANANA_BANANA_CMV: {},
  BANANA_BUNCHY_TOP: {},
  BANANA_PANAMA_WILT: {},
  BANANA_RHIZOME_ROT: {},
  BANANA_SIGATOKA: { keys: molecules({ ...ORGANIC, stem: 'banana_sigatoka_leaf_spot_risk_message' }) },
  CAPSICUM_ANTHRACNOSE: { keys: molecules({ last: beforeHarvest }), product: 'sprayName' },
  CAPSICUM_DAMPING_OFF: dampingOff,
  CAPSICUM_WILTING: {
    keys: texts(
      'capsicum_wilting_risk_message',
      'capsicum_wilting_risk_messsage_with_organic',
      'capsicum_wilting_risk_message_without_molecule',
    ),
  },
  CARDAMOM_CAPSULE_ROT: {},
  CHILLI_ANTHRACNOSE: { keys: molecules({ last: beforeHarvest }), product: 'sprayName' },
  CHILLI_CERCOSPORA_LEAF_SPOT: {
    keys: ifNamed(molecules({ stem: 'chilli_cercospora_leaf_spot_risk_messsage' })),
    product: 'sprayName',
    risk: indexed('chilli_cercospora_leaf_spot_'),
  },
  CHILLI_DAMPING_OFF: dampingOff,
  CHILLI_EARLY_BLIGHT: {},
  CHILLI_POWDERY_MILDEW: { keys: chilliPowdery, product: 'sprayName' },
  CHILLI_ROOT_KNOT_NEMATODE: { keys: nematode('chilli'), product: 'sprayName' },
  CHILLI_WILTING: {},
  COFFEE_ANTHRACNOSE: { keys: always('coffee_anthracnose_disease_risk_message') },
  COFFEE_KOLEROGA: { keys: always('coffee_koleroga_risk_message') },
  COFFEE_LEAF_RUST: { keys: always('coffee_leaf_rust_disease_risk_messsage') },
  CORN_FUSARIUM_STALK_ROT: { keys: molecules(ORGANIC) },
  CORN_NORTHERN_LEAF_BLIGHT: { keys: molecules(ORGANIC) },
  CUCUMBER_POWDERY_MILDEW: { keys: always('cucumber_powdery_mildew_alert_message_with_sprayname') },
  CUMIN_ALTERNARIA_BLIGHT: {},
  CUMIN_POWDERY_MILDEW: { keys: molecules(ORGANIC) },
  CUMIN_WILTING: { keys: molecules(ORGANIC) },
  DRAGON_FRUIT_ANTHRACNOSE: {},
  DRAGON_FRUIT_BROWN_SPOT: {},
  EGGPLANT_EARLY_BLIGHT: {
    keys: always(),
    risk: headline('page_alert_eggplant_early_blight_risk_assessment'),
  },
  EGGPLANT_POWDERY_MILDEW: { keys: always(), risk: eggplantPowdery },
  GRAPE_ANTHRACNOSE: {
    // The wording for `sprayName` goes before those that end in _v2.
    keys: (record, stem) => [
      ...(record.sprayName ? firstOrGeneral('grape_anthracnose_')(record, stem) : []),
      ...ifNamed(molecules({ last: () => '_v2' }))(record, stem),
    ],
    product: 'sprayName',
    risk: () => ({ says: ['page_alert_grape_anthracnose_assessment'], before: 'page_alert_for' }),
  },
  GRAPE_BOTRYTIS_BUNCH_ROT: {
    keys: botrytis,
    risk({ riskIndex }) {
      const level = botrytisLevel(riskIndex)
      return level
        ? {
            says: [`page_alert_${level}_risk`, 'page_alert_grape_botrytis_bunch_rot_risk_assessment'],
            before: 'page_alert_for',
          }
        : undefined
    },
    alert(record, stem) {
      if (record.riskIndex) return []
      const unnamed = 'grape_botrytis_bunch_rot_v2_risk_message'
      if (record.advisoryWithoutMolecule) return [`${unnamed}_without_molecule`]
      // `botrytis` gives an empty list where no product is named, so the unnamed text comes last
      // as the one that needs nothing from the record.
      return [...botrytis(record, stem), unnamed]
    },
  },
  GRAPE_DOWNY_MILDEW: {
    keys: (record, stem) => [...downyStage(record, stem), ...ifNamed(DOWNY)(record, stem)],
    risk: downyRisk,
    alert: ifNamed(DOWNY, (record) => record.inorganicSpray || record.advisoryWithoutMolecule),
  },
  GRAPE_NEMATODE: { keys: molecules({ plain: '_active' }) },
  GRAPE_POWDERY_MILDEW: {
    keys: ifNamed(molecules({ ...ORGANIC, last: initial })),
    product: 'sprayName',
    risk: indexed('grape_powdery_mildew_'),
  },
  GUAVA_ANTHRACNOSE: {
    // ALWAYS_NAMED sets `without` to null, since undefined would bring back the default ending.
    // With null, `advisoryWithoutMolecule` has no effect and the texts that name products stay in
    // the list.
    keys: (record, stem) => [
      !!record.sprayName && 'guava_anthracnose_disease_risk_message_with_sprayname',
      ...molecules({ ...ALWAYS_NAMED, stem: 'guava_anthracnose_disease_risk_message' })(record, stem),
    ],
  },
  GUAVA_FUSARIUM_WILT: { keys: molecules({ ...ORGANIC, ...ALWAYS_NAMED }) },
  MANGO_ANTHRACNOSE: { keys: always('mango_anthracnose_disease_risk_message') },
  MANGO_DIEBACK: { keys: molecules({ ...ORGANIC, plain: '_v2' }), product: 'sprayName' },
  MANGO_POWDERY_MILDEW: {
    keys: ifNamed(firstOrGeneral('mango_powdery_mildew_'), ({ sprayName }) => sprayName),
    risk: indexed('mango_powdery_mildew_'),
    alert: bySprayName('mango_powdery_mildew_alert_message_with_sprayname'),
  },
  ONION_DOWNY_MILDEW: { keys: always(), risk: headline('oninon_downy_mildew_risk_message') },
  ONION_PURPLE_BLOTCH: { keys: always(), risk: headline('onion_purple_blotch_risk_message') },
  ORANGE_ANTHRACNOSE: {},
  ORANGE_CANKER: {
    keys: texts(
      'orange_canker_disease_risk_messsage',
      'orange_canker_disease_risk_messsage_with_organic',
      'orange_canker_disease_risk_message_without_molecule',
    ),
  },
  ORANGE_GUMMOSIS: { keys: molecules({ ...ORGANIC, ...ALWAYS_NAMED }) },
  PADDY_LEAF_BLAST: { keys: molecules(ORGANIC) },
  PADDY_SHEATH_BLIGHT: { keys: molecules(ORGANIC) },
  POMEGRANATE_ALTERNARIA_LEAF_AND_FRUIT_SPOT: {},
  POMEGRANATE_ANTHRACNOSE: {
    keys: molecules({ stem: 'pomegranate_anthracnose_disease_risk_message' }),
    product: 'sprayName',
  },
  POMEGRANATE_BACTERIAL_BLIGHT: {
    keys: ifNamed(molecules({ stem: 'pomegranate_bacterial_blight_disease_risk_message' })),
    risk: headline('page_alert_pomegranate_bacterial_blight_risk_assessment'),
  },
  POMEGRANATE_CERCOSPORA_LEAF_SPOT: {},
  POMEGRANATE_ROOT_KNOT_NEMATODE: { keys: nematode('pomegranate'), product: 'sprayName' },
  POMEGRANATE_WILT: {
    keys: byInfection(
      'pomegranate_wilt_primary_disease_risk_message',
      'pomegranate_wilt_secondary_disease_risk_message',
    ),
  },
  POTATO_EARLY_BLIGHT: { keys: always(), risk: headline('page_alert_potato_early_blight_risk_assessment') },
  POTATO_LATE_BLIGHT: { keys: always(), risk: headline('page_alert_potato_late_blight_risk_assessment') },
  TEA_BLISTER_BLIGHT: { keys: always(), risk: headline('page_alert_tea_blister_blight_risk_assessment') },
  TEA_RED_RUST: { keys: always(), risk: headline('page_alert_tea_red_rust_risk_assessment') },
  TOMATO_DAMPING_OFF: dampingOff,
  TOMATO_EARLY_BLIGHT: {
    keys: bySprayName('tomato_early_blight_disease_risk_message_v2'),
    risk: headline('page_alert_tomato_early_blight_risk_assessment'),
  },
  TOMATO_LATE_BLIGHT: {
    keys: bySprayName('tomato_late_blight_disease_risk_message_v2'),
    risk: headline('page_alert_tomato_late_blight_risk_assessment'),
  },
  TOMATO_ROOT_KNOT_NEMATODE: {
    keys: byInfection('tomato_nematode_primary_disease_risk_message', 'tomato_nematode_secondary_disease_risk_message'),
  },
  TOMATO_WILTING: {
    keys: texts(
      'tomato_wilting_risk_message',
      'tomato_wilting_risk_messsage_with_organic',
      'tomato_wilting_risk_message_without_molecule',
    ),
  },
}

/** Alerts that no model of the planner sends, by their types. */
export const onlyAlerts: Record<string, Model> = {
  CHILLI_CERCOSPORA_LEAF_SPOT: {
    keys: always(),
    // Goes by the flag alone, while the entry of the same type in `diseases` reads an index.
    risk: ({ highRiskFlag }) => ({
      says: [`page_alert_${highRiskFlag ? 'high_' : ''}risk_chilli_cercospora_leaf_spot_risk_assessment`],
    }),
  },
  GRAPE_DOWNY_MILDEW_MICRO_SPORANGIA_ALERT: { keys: always('page_alert_grape_downey_mildew_micro_sporengia') },
  GRAPE_DOWNY_MILDEW_V2_ALERT: { keys: downyStage },
}
