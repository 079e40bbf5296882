import { join, type Family, type Table } from './table.ts'

const SYSTEMS = ['drip_irrigation_details', 'no_drip_irrigation_details'] as const
const RAIN = { high: 'High chance of rainfall. ', medium: 'Medium chance of rainfall. ', no: '' } as const
const USES = ['actionitems', 'alert'] as const

type Rain = keyof typeof RAIN
type Use = (typeof USES)[number]

/** How an advice ends; the two uses differ in their punctuation. */
const DRIP_ENDS: Record<Rain, Record<Use, string>> = {
  high: { actionitems: ' if rainfall does not happen.', alert: ' if rainfall does not happen.”' },
  medium: { actionitems: ' if rainfall does not happen', alert: ', if rainfall does not happen' },
  no: { actionitems: '', alert: '.' },
}

function advice(system: (typeof SYSTEMS)[number], rain: Rain, use: Use, seconds: boolean): string {
  const noDrip = system === 'no_drip_irrigation_details'
  const size = noDrip && use === 'alert' && rain !== 'medium' ? '( __plotSize__ acres)' : '(__plotSize__ acres)'
  const water = noDrip && use === 'alert' && rain === 'medium' ? 'liters  of water' : 'liters of water'
  const start = `${RAIN[rain]}Irrigate your plot __plotName__ ${size} with __amountOfWater__ ${water}`
  if (noDrip) return start + (rain === 'no' ? '.' : ', if rainfall does not happen')

  const minutes = rain === 'no' ? 'minute' : 'minutes'
  const time = `__hours__ hours __minute__ ${minutes}${seconds ? ' __second__ seconds' : ''}`
  return `${start} by running your drip irrigation system for ${time}${DRIP_ENDS[rain][use]}`
}

/** Advice with the amount of water; each also for plots of unknown size. */
function amounts(prefix: string, seconds: boolean): Table {
  const table: Table = {}
  for (const system of SYSTEMS)
    for (const rain of Object.keys(RAIN) as Rain[])
      for (const use of USES) {
        const key = `${prefix}${system}_${rain}_rainfall_message_${use}`
        const text = advice(system, rain, use, seconds)
        table[key] = text
        table[`${key}_without_plot_size`] = text.replace(/\( ?__plotSize__ acres\)/, '')
      }
  return table
}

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

for (const [name, chance] of Object.entries({ medium: 'Medium', high: 'High', very_high: 'Very high' })) {
  const start = `${chance} chance of rainfall.`
  decisions[`${name}_rainfall_irrigate`] = `${start} Irrigation recommended ${IF_DRY}`
  decisions[`${name}_rainfall_light_irrigate`] = `${start} Light irrigation recommened ${IF_DRY}`
  decisions[`${name}_rainfall_deep_irrigate`] = `${start} Deep irrigation recommened ${IF_DRY}`
  for (const kind of ['irrigate', 'light_irrigate', 'deep_irrigate'])
    decisions[`${name}_rainfall_${kind}_with_water_requirement`] = `${start} ${WITH_WATER} ${IF_DRY}`
}

interface Wording {
  /** Of the three kinds, with and without a time. */
  irrigate: Record<'irrigate' | 'light_irrigate' | 'deep_irrigate', string>
  around: (advice: string) => string
  water: string
  chance: Record<'medium' | 'high' | 'very_high', string>
  ifDry: (advice: string) => string
  states: Table
  stop: string
}

const WORDINGS: Record<'hi' | 'mr', Wording> = {
  hi: {
    irrigate: {
      irrigate: 'सिंचाई की सलाह दी जाती है',
      light_irrigate: 'हल्की सिंचाई की सलाह दी जाती है',
      deep_irrigate: 'गहरी सिंचाई की सलाह दी जाती है',
    },
    around: (advice) => `__time__ बजे के आसपास ${advice}`,
    water: 'अपने खेत में प्रति पौधा __cropwater__ लीटर पानी दें',
    chance: {
      medium: 'वर्षा की मध्यम संभावना।',
      high: 'वर्षा की ज़्यादा संभावना।',
      very_high: 'वर्षा की बहुत ज़्यादा संभावना।',
    },
    ifDry: (advice) => `वर्षा न होने पर ही: ${advice}`,
    states: {
      irrigate_not_needed: 'अगले 12 घंटों में सिंचाई की ज़रूरत शायद नहीं होगी।',
      soil_dangerously_dry: 'मिट्टी बहुत ज़्यादा सूखी है। यदि फसल को जानबूझकर सूखा नहीं रखा जा रहा है तो जल्द से जल्द सिंचाई शुरू करें।',
      soil_dangerously_dry_with_water_requirement:
        'मिट्टी बहुत ज़्यादा सूखी है। यदि फसल को जानबूझकर सूखा नहीं रखा जा रहा है तो प्रति पौधा __cropwater__ लीटर पानी दें।',
      soil_saturation: 'मिट्टी में ज़्यादा पानी होने से फसल की बढ़त धीमी है। किर्वो हमेशा 10 Cb से ऊपर मिट्टी की नमी की सलाह देता है।',
      water_not_available: 'फसल को पानी आसानी से नहीं मिल रहा है - तुरंत सिंचाई शुरू करें।',
      water_not_available_with_water_requirement:
        'फसल को पानी आसानी से नहीं मिल रहा है। प्रति पौधा __cropwater__ लीटर पानी दें।',
    },
    stop: '।',
  },
  mr: {
    irrigate: {
      irrigate: 'सिंचन करण्याची शिफारस आहे',
      light_irrigate: 'हलके सिंचन करण्याची शिफारस आहे',
      deep_irrigate: 'खोल सिंचन करण्याची शिफारस आहे',
    },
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
      soil_saturation:
        'जमिनीत जास्त पाणी असल्यामुळे पिकाची वाढ मंद आहे. किर्वो नेहमी 10 Cb पेक्षा जास्त जमिनीतील ओलावा ठेवण्याची शिफारस करते.',
      water_not_available: 'पिकाला पाणी सहज मिळत नाही - लगेच सिंचन सुरू करा.',
      water_not_available_with_water_requirement:
        'पिकाला पाणी सहज मिळत नाही. प्रत्येक झाडाला __cropwater__ लिटर पाणी द्या.',
    },
    stop: '.',
  },
}

function regional({ irrigate, around, water, chance, ifDry, states, stop }: Wording): Table {
  const table: Table = { ...states }
  for (const [kind, advice] of Object.entries(irrigate)) {
    table[kind] = advice + stop
    table[`${kind}_around`] = around(advice) + stop
    table[`${kind}_with_water_requirement`] = water + stop
    for (const [name, start] of Object.entries(chance)) {
      table[`${name}_rainfall_${kind}`] = `${start} ${ifDry(advice)}${stop}`
      table[`${name}_rainfall_${kind}_with_water_requirement`] = `${start} ${ifDry(water)}${stop}`
    }
  }
  table.light_irrigatation_recommended = table.light_irrigate!
  table.light_irrigatation_recommended_with_water_requirement = table.light_irrigate_with_water_requirement!
  return table
}

const decided = (table: Table) =>
  Object.fromEntries(Object.entries(table).map(([name, text]) => [`smart_irrigation_decision_${name}`, text]))

export const irrigation: Family = join(
  {
    en: {
      ...amounts('updated_crop_v2_framework_', false),
      ...amounts('crop_v2_framework_', true),
      planner_v2_irrigation_header: 'Kirvo recommends irrigation on this plot',
      smart_irrigation_mail_subject: '',
    },
    hi: { planner_v2_irrigation_header: 'किर्वो इस प्लॉट पर सिंचाई की सलाह देता है' },
    mr: {
      planner_v2_irrigation_header: 'किर्वो या प्लॉटवर सिंचन करण्याची शिफारस करते',
      crop_v2_framework_no_drip_irrigation_details_no_rainfall_message_alert:
        'तुमच्या __plotName__ प्लॉटला __amountOfWater__ लिटर पाणी द्या.',
    },
  },
  { en: decided(decisions), hi: decided(regional(WORDINGS.hi)), mr: decided(regional(WORDINGS.mr)) },
)
