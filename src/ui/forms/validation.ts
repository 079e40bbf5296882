import { configure, normalizeRules, useField, useForm, useFormValues, validate } from 'vee-validate'
import { computed, onScopeDispose, provide, ref, toValue, watch } from 'vue'
import { CHECK, type Check } from './checks'
import './rules'

configure({ generateMessage: () => 'field_not_valid' })

function watchOver(...[id, value, rules, customMessages]: Parameters<Check>) {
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
    markEdited: () => void (edited.value = true),
    showFault: () => void field.validate(),
    /** As if nobody had been there. */
    reset() {
      edited.value = false
      field.resetField({ value: toValue(value) })
    },
  }
}

/** Joins the checked fields inside a page or component. */
export function useFormGroup() {
  const form = useForm()
  const fields = new Set<ReturnType<typeof watchOver>>()
  provide(CHECK, (...given) => {
    const field = watchOver(...given)
    fields.add(field)
    onScopeDispose(() => fields.delete(field))
    return field
  })
  return {
    valid: computed(() => form.meta.value.valid),
    /** Checks every field and shows what is wrong. */
    checkParametersValid: async () => (await form.validate()).valid,
    /** Messages by field id, for what only the backend can know. */
    setMessages: (messages: Record<string, string | undefined>) => form.setErrors(messages),
    /** For a form that has just been emptied: its fields say nothing until they are filled in again. */
    reset: () => fields.forEach((field) => field.reset()),
  }
}
