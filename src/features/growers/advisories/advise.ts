import { hasText, t, type Params } from '@/texts'
import { diseases, onlyAlerts } from './diseases'
import { PREVENTIVE, molecules, type Keys, type Model, type Risk } from './model'
import { olderKeys } from './older'
import { pests } from './pests'
import { valuesOf, type AdvisoryRecord } from './record'

/** For `<MarkedText>`: what is put in stays what it is. */
export interface Advisory {
  text: string
  params: Params
}

const models: Record<string, Model> = { ...diseases, ...pests }
const modelOf = (identifier: string) => (Object.hasOwn(models, identifier) ? models[identifier] : undefined)

/** Whether a text has a value for all that it names. */
export const isComplete = (key: string, params: Params) =>
  hasText(key) && [...t(key).matchAll(/__([A-Za-z]\w*?)__/g)].every(([, name]) => params[name!])

const ended = (sentence: string) => (/[.।:]$/.test(sentence) ? sentence : `${sentence}.`)

const PLACE = '<span class="text-alert">__farmName__, __plotName__.</span>'

/** Some texts speak of "your farm" only. */
const placed = (text: string) => (/__plot(Name)?__/.test(text) ? text : `${text} ${PLACE}`)

/** "Risk of Potato Late Blight on Farm A, Plot 3." and, on a line of its own, what to do. */
function inWords({ says, advice = PREVENTIVE, before = 'page_alert_disease_on' }: Risk, withPlace: boolean): string {
  const headline = says.map((key) => t(key)).join(' ')
  const lead = before ? `${t(before)} ` : ''
  const sentence =
    (withPlace || before === null) && !headline.includes('__plotName__')
      ? `${headline} <span class="text-alert">${lead}__farmName__, __plotName__.</span>`
      : ended(headline)
  return `${sentence}<br>${ended(t(advice))}`
}

/** For a record that fits none of its model's texts: whatever it does tell. */
function plainly(identifier: string, record: AdvisoryRecord, params: Params, withPlace: boolean): string {
  const product = params.inorganicSpray && !record.advisoryWithoutMolecule ? ': __inorganicSpray__' : ''
  const advice = `${t(PREVENTIVE)}${product}.`
  const name = `planner_${identifier}`
  return withPlace ? `${hasText(name) ? `${t(name)}: ` : ''}${PLACE}<br>${advice}` : advice
}

function advise(identifier: string, model: Model, record: AdvisoryRecord, keys: Keys, withPlace: boolean): Advisory {
  const params = valuesOf(record, model.product)
  const stem = `${identifier.replace(/^PEST_/, '').toLowerCase()}_risk_message`
  const key = keys(record, stem).find((key) => key && isComplete(key, params))
  if (key) return { text: withPlace ? placed(t(key)) : t(key), params }
  const risk = model.risk?.(record)
  return { text: risk ? inWords(risk, withPlace) : plainly(identifier, record, params, withPlace), params }
}

/** What the planner says below a model's name; nothing for a model that is not known. */
export function plannerAdvisory(identifier: string, record?: AdvisoryRecord | null): Advisory | undefined {
  if (identifier === 'PLOT_SATELLITE_UPDATE') return { text: t('gis_image_update_after_geotag'), params: {} }
  const model = modelOf(identifier)
  return model && advise(identifier, model, record ?? {}, model.keys ?? molecules(), false)
}

/** Some types lack the ending, some the "PEST_", and nematodes are alerted by their short name. */
function alertedModel(type: string): [identifier: string, model: Model] | undefined {
  if (Object.hasOwn(onlyAlerts, type)) return [type.replace(/(_V2)?_ALERT$/, ''), onlyAlerts[type]!]
  const name = type.replace(/_ALERT$/, '')
  const identifier = [name, `PEST_${name}`, name.replace(/_NEMATODE$/, '_ROOT_KNOT_NEMATODE')].find(modelOf)
  return identifier ? [identifier, modelOf(identifier)!] : undefined
}

/** Which of the two an alert warns of; nothing where it is another kind of alert. */
export function alertSubject(type: string): 'disease' | 'pest' | undefined {
  const model = alertedModel(type)
  return model && (model[0].startsWith('PEST_') ? 'pest' : 'disease')
}

/** What a disease or pest alert says. The older page words some models in its own way. */
export function alertAdvisory(type: string, record: AdvisoryRecord, older = false): Advisory | undefined {
  const found = alertedModel(type)
  if (!found) return undefined
  const [identifier, model] = found
  const present = model.alert ?? model.keys ?? molecules()
  const keys: Keys =
    older && !record.advisoryWithoutMolecule
      ? (...given) => [...(olderKeys[identifier]?.(...given) ?? []), ...present(...given)]
      : present
  return advise(identifier, model, record, keys, true)
}
