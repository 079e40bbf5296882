import { shallowReactive, watch } from 'vue'
import { hasText, language, localization } from './lookup'
import { readLocal, writeLocal } from './stored'

/** Texts of crop identifiers in one language, as remote answers carry them (`updatedLocale` and the like). */
export interface LocaleDocument {
  _id: string
  lang?: Record<string, string>
}

type Texts = Map<string, string>

const KEPT = 'cropTexts'
/** Texts come in bursts, one answer for each plot. */
const PAUSE = 1000

/** Pages opened directly or anew ask for no such texts: those of the last visit serve until others come. */
function readKept(): [code: string, texts: Texts][] {
  try {
    const [code, texts] = JSON.parse(readLocal(KEPT) ?? '[]') as [string?, [string, string][]?]
    return code && texts ? [[code, new Map(texts)]] : []
  } catch {
    return []
  }
}

const store = shallowReactive(new Map(readKept()))

let timer: ReturnType<typeof setTimeout> | undefined
function keep() {
  const code = language.value || 'en'
  writeLocal(KEPT, JSON.stringify([code, [...(store.get(code) ?? [])]]))
}

// Whoever changes the language finds it on the next visit, too.
watch(language, (code) => store.has(code) && keep())

/** Pass on the documents of an answer before showing anything of it. */
export function updateCropV2Localization(documents?: LocaleDocument[] | null) {
  // They come along with any answer: what is unreadable among them must not cost the rest.
  const readable = Array.isArray(documents) ? documents.filter((one) => one?._id) : []
  for (const { _id, lang } of readable) {
    store.set(_id, new Map([...(store.get(_id) ?? []), ...Object.entries(lang ?? {})]))
  }
  if (!readable.length) return
  clearTimeout(timer)
  timer = setTimeout(keep, PAUSE)
}

/** Crops and seasons that the app can name itself, by identifier or English name, and "default", any other variety. */
function ownText(name: string, code?: string | null) {
  const crop = name.replace('KIRVO_CROP_', '').toUpperCase()
  const key = [
    `risk_dial_KIRVO_CROP_${crop}`,
    `crop_season_management_season_name_${name}`,
    `kirvo_crop_${name}_variety_other_variety_label`,
  ]
    .map((key) => key.replaceAll(' ', '_'))
    .find(hasText)
  return key && localization(key, code)
}

function localizationCropV2<T>(identifier: T, code?: string | null): T | string {
  if (typeof identifier !== 'string') return identifier
  const told = store.get(code ?? '')?.get(identifier) || store.get('en')?.get(identifier)
  return told || ownText(identifier, code) || identifier
}

/** The text of a crop identifier in the current (or the given) language. */
export const tCrop = <T>(identifier: T, code?: string) => localizationCropV2(identifier, code ?? language.value)

/** The same for what may have been left empty: no text of its own, and there is none. */
export function tCropText(identifier: string | undefined) {
  const text = tCrop(identifier)
  return text === identifier ? undefined : text
}

export function clearCropTexts() {
  clearTimeout(timer)
  store.clear()
  writeLocal(KEPT, '')
}

/** A name as far as it is known; "KIRVO_CROP_DRAGON_FRUIT" is "DRAGON FRUIT" until it has come. */
export function tCropName(identifier: string, key = identifier) {
  const name = tCrop(key)
  return name === key ? identifier.replace('KIRVO_CROP_', '').replaceAll('_', ' ') : name
}

/** Copies of records for display: the names of crop and variety beside their identifiers, other identifiers as texts. */
export const updateFromKeyToAvailableValue = <T>(records: readonly T[], code?: string): T[] =>
  records.map((record) => {
    if (!record || typeof record !== 'object') return record
    const shown: Record<string, unknown> = {}
    const { cropIdentifier, varietyIdentifier, ...others } = record as Record<string, unknown>
    for (const [field, value] of Object.entries(others)) shown[field] = tCrop(value, code)
    if ('cropIdentifier' in record) Object.assign(shown, { cropIdentifier, cropName: tCrop(cropIdentifier, code) })
    if ('varietyIdentifier' in record)
      Object.assign(shown, { varietyIdentifier, varietyName: tCrop(varietyIdentifier, code) })
    return shown as T
  })
