import { shallowRef } from 'vue'

type Texts = Record<string, string>

/** Irrigation advice texts that the server sends; their placeholders are an at sign before a name. */
const smartIrrigationLocaleMap = shallowRef<Texts>({})
/** Texts of the planner that is shown. */
const cropPlannerLocale = shallowRef<Texts>({})

export const mergeIrrigationTexts = (texts?: Texts | null) => {
  if (texts) smartIrrigationLocaleMap.value = { ...smartIrrigationLocaleMap.value, ...texts }
}
export const replacePlannerTexts = (texts?: Texts | null) => {
  cropPlannerLocale.value = texts ?? {}
}
export const clearServerTexts = () => {
  smartIrrigationLocaleMap.value = {}
  cropPlannerLocale.value = {}
}

const lookUp = (texts: Texts, key: string) => (Object.hasOwn(texts, key) && texts[key]) || key

export const cropPlannerLocalization = (key: string) => lookUp(cropPlannerLocale.value, key)

/** Names match in any case; where several fit at one place, the first in the record's order wins. */
export function localizeDynamically(key: string, params?: Record<string, unknown>): string {
  const text = lookUp(smartIrrigationLocaleMap.value, key)
  const names = Object.keys(params ?? {})
  if (!names.length) return text
  const pattern = new RegExp(
    `@(?:${names.map((n) => `(${n.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`).join('|')})`,
    'gi',
  )
  return text.replace(pattern, (_, ...groups) => String(params![names[groups.findIndex((g) => g !== undefined)]!]))
}
