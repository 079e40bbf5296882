import { expect, it } from 'vitest'
import { fill, t } from '@/texts'
import { alertAdvisory, alertSubject, plannerAdvisory } from './advise'
import { diseases, onlyAlerts } from './diseases'
import { pests } from './pests'
import type { AdvisoryRecord } from './record'

const place = { plot: { name: 'Plot 3' }, farm: { name: 'Farm A' } }
const time = { sprayTime: '6 AM' }
const X = { inorganicSpray: 'X', ...time }
const XO = { ...X, organicSpray: 'Neem' }
const NONE = { advisoryWithoutMolecule: true, ...time }

it.each<[identifier: string, record: AdvisoryRecord, key: string]>([
  ['BANANA_RHIZOME_ROT', { ...XO, ...NONE }, 'banana_rhizome_rot_risk_message_without_molecule'],
  ['ORANGE_GUMMOSIS', { ...X, ...NONE }, 'orange_gummosis_risk_message'],
  ['CAPSICUM_ANTHRACNOSE', { ...XO, harvest: true }, 'capsicum_anthracnose_risk_message_with_organic_harvest'],
  [
    'GRAPE_POWDERY_MILDEW',
    { ...NONE, isFirstNotification: true },
    'grape_powdery_mildew_risk_message_without_molecule_initial',
  ],
  [
    'POMEGRANATE_ROOT_KNOT_NEMATODE',
    { ...NONE, infectionType: 'PRIMARY' },
    'pomegranate_nematode_primary_risk_messsage_without_molecule',
  ],
  ['APPLE_MARSSONINA_BLOTCH', X, 'apple_marssonina_blotch_disease_risk_message_no_organic'],
  ['APPLE_MARSSONINA_BLOTCH', { ...X, organicSprayName: 'Neem' }, 'apple_marssonina_blotch_disease_risk_message'],
  ['GUAVA_ANTHRACNOSE', { ...XO, sprayName: 'Y' }, 'guava_anthracnose_disease_risk_message_with_sprayname'],
  [
    'GRAPE_DOWNY_MILDEW',
    { ...X, ...NONE, downyType: 'SECONDARY_DAILY', risk: 'LOW' },
    'grape_downy_mildew_v2_daily_risk_message_LOW',
  ],
  [
    'CHILLI_POWDERY_MILDEW',
    { dsi_total: 10, highRiskFlag: true },
    'page_alert_chilli_powdery_mildew_risk_assessment_high_v2',
  ],
  ['PEST_GUAVA_FRUITFLY', { ...XO, ...NONE }, 'guava_fruitfly_risk_message_with_oraganic'],
  ['PEST_CHILI_APHIDS', { ...XO, isFirstNotification: true }, 'chilli_aphid_risk_message_with_organic_initial'],
  ['PEST_CHILI_APHIDS', { pesticide: 'P', ...time }, 'chili_aphid_general_message_LOW'],
  ['PEST_CUCUMBER_APHIDS', { ...X, isFirstNotification: true }, 'cucumber_aphids_risk_message'],
  ['PEST_GRAPE_THRIPS', { ...X, sprayName: 'Y' }, 'pest_grape_thrips_alert_message'],
  ['PEST_POMEGRANATE_MEALYBUG', X, 'pomegranate_mealybug_risk_message_without_molecule'],
])('words %s by what the record holds: %o', (identifier, record, key) => {
  expect(plannerAdvisory(identifier, { ...place, ...record })?.text).toBe(t(key))
})

const read = (advisory = plannerAdvisory('', {})) =>
  advisory &&
  fill(advisory.text, advisory.params)
    .replace(/<br>/g, '\n')
    .replace(/<[^>]+>/g, '')

it.each<[type: string, record: AdvisoryRecord, text: string]>([
  [
    'POTATO_EARLY_BLIGHT_ALERT',
    {},
    'Risk of Potato Early Blight on Farm A, Plot 3.\nTake preventive sprays with good coverage.',
  ],
  [
    'GRAPE_POWDERY_MILDEW_ALERT',
    { cumulativeIndex: 45 },
    'Medium risk of Grape Powdery mildew on Farm A, Plot 3.\nTake preventive sprays with good coverage every 5 days.',
  ],
  [
    'GRAPE_DOWNY_MILDEW_ALERT',
    { sprayName: 'X', ...time, riskFlag: true },
    'High risk of Grape Downy Mildew on Farm A, Plot 3.\nTake preventive spray with good coverage every 2 days.',
  ],
  [
    'GRAPE_BOTRYTIS_BUNCH_ROT_ALERT',
    { riskIndex: 0.3 },
    'Low risk of grape botrytis bunch rot for Farm A, Plot 3.\nTake preventive sprays with good coverage.',
  ],
  [
    'PEST_ONION_THRIPS',
    {},
    'Possibility of Onion Thrips attack at Farm A, Plot 3.\nTake preventive sprays with good coverage.',
  ],
  [
    'GRAPE_SPIDER_MITE_ALERT',
    { sprayName: 'X' },
    'Spider Mite - Grape: Farm A, Plot 3.\nTake preventive sprays with good coverage: X.',
  ],
])('names place and remedy in alert %s', (type, record, text) => {
  expect(read(alertAdvisory(type, { ...place, ...record }))).toBe(text)
})

const types = [
  ...Object.keys(diseases).map((model) => `${model}_ALERT`),
  ...Object.keys(onlyAlerts),
  ...'POMEGRANATE_BACTERIAL_BLIGHT TEA_RED_RUST CHILLI_NEMATODE_ALERT POMEGRANATE_NEMATODE_ALERT'.split(' '),
  ...Object.keys(pests).map((model) => `${model}_ALERT`),
  ...'PEST_GRAPE_MEALYBUG PEST_TEA_RED_SPIDER_MITE GRAPE_THRIPS_ALERT'.split(' '),
]
const records: AdvisoryRecord[] = [
  {},
  time,
  NONE,
  X,
  XO,
  { sprayName: 'X', riskType: 'High', ...time },
  { pesticide: 'X' },
]

it('finds a whole sentence for every model, however little its record holds', () => {
  const texts = types.flatMap((type) =>
    records.flatMap((record) => [
      read(alertAdvisory(type, record)),
      read(alertAdvisory(type, record, true)),
      read(plannerAdvisory(type.replace(/_ALERT$/, ''), record) ?? { text: 'Other.', params: {} }),
    ]),
  )
  expect(
    texts.filter((text) => !text || /__|[a-z]_[a-z]|undefined| [.,]|  |^ |(spray|at|with)\.?$/.test(text)),
  ).toEqual([])
})

it('knows pests from diseases', () => {
  const kinds = ['GRAPE_THRIPS_ALERT', 'TEA_RED_RUST', 'RAINFALL_ALERT'].map(alertSubject)
  expect(kinds).toEqual(['pest', 'disease', undefined])
})
