import { computed, reactive } from 'vue'
import type { ValueField, Values } from './setting'

/** What is typed over the stored values, and what it comes to. */
export function useEntries(fields: readonly ValueField[]) {
  const typed = reactive<Record<string, string>>({})

  const valueOf = ({ name, stored, read }: ValueField) => (typed[name] === undefined ? stored : read(typed[name]))
  const faultOf = (field: ValueField) =>
    typed[field.name] === undefined ? undefined : field.refuse?.(valueOf(field) ?? '')
  const isTaken = (field: ValueField) => (valueOf(field) ?? '') !== '' && !faultOf(field)

  return {
    entryOf: ({ name, stored }: ValueField) => typed[name] ?? stored,
    enter: ({ name }: ValueField, text: string) => void (typed[name] = text),
    faultOf,
    values: computed((): Values => Object.fromEntries(fields.map((field) => [field.name, valueOf(field)]))),
    isChanged: computed(() => fields.some((field) => valueOf(field) !== field.stored)),
    /** Every field holds something that can be taken. */
    isComplete: computed(() => fields.every(isTaken)),
  }
}
