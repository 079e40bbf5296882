import { configure, normalizeRules, useField, useForm, useFormValues, validate } from 'vee-validate'
import { computed, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'
import './rules'

export { addRule, knownRules } from './rules'

configure({ generateMessage: () => 'field_not_valid' })

/** "required|min:1", or a record from a rule's name to its parameters. */
export type Rules = string | Record<string, unknown>

/**
 * Watches over one value. Its group knows at once whether it passes; the message, a text key, shows from the first
 * edit or from the group's first check.
 */
export function useValidated(
  id: string,
  value: MaybeRefOrGetter<unknown>,
  rules: MaybeRefOrGetter<Rules>,
  customMessages: MaybeRefOrGetter<Record<string, string> | undefined> = undefined,
) {
  const others = useFormValues()
  const edited = ref(false)

  async function check(checked: unknown) {
    for (const [rule, params] of Object.entries(normalizeRules(toValue(rules)))) {
      const { errors } = await validate(checked, { [rule]: params }, { name: id, values: others.value })
      if (errors[0]) return toValue(customMessages)?.[rule] ?? errors[0]
    }
    return true
  }

  const field = useField<unknown>(id, check, { initialValue: toValue(value), validateOnValueUpdate: false })
  watch(
    () => toValue(value),
    (now) => field.setValue(now, edited.value || field.meta.validated),
  )
  watch(
    () => toValue(rules),
    () => field.validate({ mode: field.meta.validated ? 'validated-only' : 'silent' }),
  )

  return {
    message: computed(() => field.errorMessage.value),
    valid: computed(() => field.meta.valid),
    /** From now on messages show. */
    markEdited: () => void (edited.value = true),
    /** Says what is wrong, for somebody who has left the field as it was. */
    showFault: () => void field.validate(),
  }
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

/** Joins the checked fields inside a page or component. */
export function useFormGroup() {
  const form = useForm()
  return {
    valid: computed(() => form.meta.value.valid),
    /** Checks every field and shows what is wrong. */
    validate: async () => (await form.validate()).valid,
    /** Messages by field id, for what only the backend can know. */
    setMessages: (messages: Record<string, string | undefined>) => form.setErrors(messages),
  }
}
