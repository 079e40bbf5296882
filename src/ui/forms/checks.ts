import { computed, inject, toValue, type ComputedRef, type InjectionKey, type MaybeRefOrGetter } from 'vue'

/** "required|min:1", or a record from a rule's name to its parameters. */
export type Rules = string | Record<string, unknown>

export interface Checked {
  /** A text key: what is wrong, from the first edit or the group's first check. */
  message: ComputedRef<string | undefined>
  /** From now on messages show. */
  markEdited(): void
  /** Says what is wrong, for somebody who has left the field as it was. */
  showFault(): void
}

export type Check = (
  id: string,
  value: MaybeRefOrGetter<unknown>,
  rules: MaybeRefOrGetter<Rules>,
  customMessages?: MaybeRefOrGetter<Record<string, string> | undefined>,
) => Checked

/** The group brings the rules and hands its fields what watches over them: without rules a field is light. */
export const CHECK: InjectionKey<Check> = Symbol('check')

/** Watches over one value, whose `FormGroup` knows at once whether it passes. */
export const useValidated: Check = (...field) => {
  const check = inject(CHECK, undefined)
  if (check) return check(...field)
  const [id, , rules] = field
  if (toValue(rules)) throw new Error(`The field ${id} has rules and stands in no FormGroup (imported from @/ui/forms)`)
  return { message: computed(() => undefined), markEdited() {}, showFault() {} }
}

export interface ChoiceRules {
  id: string
  rules?: Rules
  /** Text keys by the rule's name. */
  messages?: Record<string, string>
  /** A message of the page's own. */
  error?: string | false | null
}

/** The fault of a choice. Without rules it takes no part in its group, and may stand outside any. */
export function useChoiceRules(props: ChoiceRules, value: MaybeRefOrGetter<unknown>) {
  const rules = () => props.rules ?? ''
  const field = props.rules === undefined ? undefined : useValidated(props.id, value, rules, () => props.messages)
  return {
    fault: computed(() => props.error || field?.message.value),
    markEdited: () => field?.markEdited(),
    showFault: () => field?.showFault(),
  }
}
