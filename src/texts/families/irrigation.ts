/*
 * Generates the irrigation texts: amounts of water for a plot, and short decisions, each for
 * English and the other languages. Keys are put together from system, rain and use, so one
 * sentence builder covers a whole grid of them. English comes from advice and decisions, the rest
 * from irrigationRegional.ts, through the same key builders frameworks and decided. The loop that
 * extends decisions must run before irrigation is built, since decided copies the entries it
 * finds.
 */
import { regionalAmount, regionalDecisions, WORDINGS, type Rain } from './irrigationRegional.ts'
import { join, type Family, type Table } from './table.ts'

/**
 * These strings are parts of the generated keys, so changing one renames the texts.
 */
const SYSTEMS = ['drip_irrigation_details', 'no_drip_irrigation_details'] as const
/**
 * The sentence put before an advice, with its trailing space. The keys of this record also supply
 * the rain values that amounts loops over.
 */
const RAIN: Record<Rain, string> = { high: 'High chance of rainfall. ', medium: 'Medium chance of rainfall. ', no: '' }
const USES = ['actionitems', 'alert'] as const

type System = (typeof SYSTEMS)[number]
type Use = (typeof USES)[number]

/** How an advice ends; the two uses differ in their punctuation. */
const DRIP_ENDS: Record<Rain, Record<Use, string>> = {
  high: { actionitems: ' if rainfall does not happen.', alert: ' if rainfall does not happen.”' },
  medium: { actionitems: ' if rainfall does not happen', alert: ', if rainfall does not happen' },
  no: { actionitems: '', alert: '.' },
}

/**
 * Punctuation and spacing vary with system, rain and use. Without drip, no rain and use alert give
 * "Irrigate your plot __plotName__ ( __plotSize__ acres) with __amountOfWater__ liters of water."
 */
function advice(system: System, rain: Rain, use: Use, seconds: boolean): string {
  const noDrip = system === 'no_drip_irrigation_details'
  // One case has a space after the bracket. The pattern given to frameworks for English allows for
  // it; a new form of the size must match that pattern too.
  const size = noDrip && use === 'alert' && rain !== 'medium' ? '( __plotSize__ acres)' : '(__plotSize__ acres)'
  const water = noDrip && use === 'alert' && rain === 'medium' ? 'liters  of water' : 'liters of water'
  const start = `${RAIN[rain]}Irrigate your plot __plotName__ ${size} with __amountOfWater__ ${water}`
  // Without drip there is no running time, so seconds has no effect and DRIP_ENDS isn't consulted.
  if (noDrip) return start + (rain === 'no' ? '.' : ', if rainfall does not happen')

  const minutes = rain === 'no' ? 'minute' : 'minutes'
  const time = `__hours__ hours __minute__ ${minutes}${seconds ? ' __second__ seconds' : ''}`
  return `${start} by running your drip irrigation system for ${time}${DRIP_ENDS[rain][use]}`
}

/** Advice with the amount of water; each also for plots of unknown size. */
function amounts(prefix: string, say: (system: System, rain: Rain, use: Use) => string, size: RegExp): Table {
  // Two systems, three rain values and two uses make 12 texts, each stored twice, so a call
  // returns 24 entries.
  const table: Table = {}
  for (const system of SYSTEMS)
    for (const rain of Object.keys(RAIN) as Rain[])
      for (const use of USES) {
        // With the prefix crop_v2_framework_ a key reads
        // crop_v2_framework_drip_irrigation_details_no_rainfall_message_alert.
        const key = `${prefix}${system}_${rain}_rainfall_message_${use}`
        const text = say(system, rain, use)
        table[key] = text
        // If the pattern doesn't match, replace returns the text unchanged and this entry would
        // still show the size.
        table[`${key}_without_plot_size`] = text.replace(size, '')
      }
  return table
}

/** The older framework counts the seconds, too. */
const frameworks = (say: (system: System, rain: Rain, use: Use, seconds: boolean) => string, size: RegExp): Table => ({
  ...amounts('updated_crop_v2_framework_', (system, rain, use) => say(system, rain, use, false), size),
  ...amounts('crop_v2_framework_', (system, rain, use) => say(system, rain, use, true), size),
})

/**
 * Has no full stop, because it is followed either by one or by IF_DRY, which brings its own.
 */
const WITH_WATER = 'Irrigate your field with __cropwater__ litres of water per plant'
const IF_DRY = 'only if rainfall does not happen.'

/** Every decision ends in exactly one full stop: an alert replaces it with the plot's name. */
const decisions: Table = {
  irrigate: 'Irrigation recommended.',
  irrigate_around: 'Irrigation recommended around __time__.',
  irrigate_with_water_requirement: `${WITH_WATER}.`,
  irrigate_not_needed: 'Irrigation may not be needed in the next 12 hours.',
  light_irrigate: 'Light irrigation recommended.',
  light_irrigate_around: 'Light irrigation recommended around __time__.',
  light_irrigate_with_water_requirement: `${WITH_WATER}.`,
  light_irrigatation_recommended: 'Light irrigation recommended.',
  light_irrigatation_recommended_with_water_requirement: `${WITH_WATER}.`,
  deep_irrigate: 'Deep irrigation recommended.',
  deep_irrigate_around: 'Deep irrigation recommended around __time__.',
  deep_irrigate_with_water_requirement: `${WITH_WATER}.`,
  soil_dangerously_dry:
    'Soil is dangerously dry. Irrigation must be started for an active crop as soon as possible unless it is being stressed.',
  soil_dangerously_dry_with_water_requirement:
    'Soil is dangerously dry. Irrigation must be started for an active crop with __cropwater__ litres of water per plant unless it is being stressed.',
  soil_saturation:
    'Crop growth slow due to excessive water in the soil. Kirvo always recommends soil moisture above 10 Cb.',
  water_not_available: 'Water is not easily available to the crop - Start irrigation immediately.',
  water_not_available_with_water_requirement:
    'Water is not easily available to the crop. Irrigate the field with __cropwater__ litres of water per plant.',
}

// Adds 18 entries, six for each chance of rain, such as very_high_rainfall_irrigate. The names in
// this object become part of the key, the values open the sentence.
for (const [name, chance] of Object.entries({ medium: 'Medium', high: 'High', very_high: 'Very high' })) {
  const start = `${chance} chance of rainfall.`
  decisions[`${name}_rainfall_irrigate`] = `${start} Irrigation recommended ${IF_DRY}`
  decisions[`${name}_rainfall_light_irrigate`] = `${start} Light irrigation recommened ${IF_DRY}`
  decisions[`${name}_rainfall_deep_irrigate`] = `${start} Deep irrigation recommened ${IF_DRY}`
  // All three kinds get the same text here, since it gives the litres instead of the strength of
  // irrigation.
  for (const kind of ['irrigate', 'light_irrigate', 'deep_irrigate'])
    decisions[`${name}_rainfall_${kind}_with_water_requirement`] = `${start} ${WITH_WATER} ${IF_DRY}`
}

const decided = (table: Table) =>
  Object.fromEntries(Object.entries(table).map(([name, text]) => [`smart_irrigation_decision_${name}`, text]))

/**
 * The use is ignored outside English, so actionitems and alert share one text. The size pattern
 * includes the space after the bracket, so removing the size leaves a single space between the
 * words around it.
 */
const regional: Family = Object.fromEntries(
  Object.entries(WORDINGS).map(([code, words]) => [
    code,
    {
      ...frameworks(
        (system, rain, _, seconds) => regionalAmount(words, system === 'drip_irrigation_details', rain, seconds),
        /\(__plotSize__[^)]*\) /,
      ),
      ...decided(regionalDecisions(words)),
      planner_v2_irrigation_header: words.header,
    },
  ]),
)

/**
 * The Marathi entry has a key that regional also generates, but a text without the plot size.
 * Which of the two stands is settled by join.
 */
export const irrigation = join(regional, {
  en: {
    ...frameworks(advice, /\( ?__plotSize__ acres\)/),
    ...decided(decisions),
    planner_v2_irrigation_header: 'Kirvo recommends irrigation on this plot',
    smart_irrigation_mail_subject: '',
  },
  mr: {
    crop_v2_framework_no_drip_irrigation_details_no_rainfall_message_alert:
      'तुमच्या __plotName__ प्लॉटला __amountOfWater__ लिटर पाणी द्या.',
  },
})
