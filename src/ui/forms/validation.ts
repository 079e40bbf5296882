import { configure, normalizeRules, useField, useForm, useFormValues, validate } from 'vee-validate'
import { computed, provide, ref, toValue, watch } from 'vue'
import { CHECK, type Check } from './checks'
import './rules'

configure({ generateMessage: () => 'field_not_valid' })

const watchOver: Check = (id, value, rules, customMessages) => {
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
  }
}

/** Joins the checked fields inside a page or component. */
export function useFormGroup() {
  const form = useForm()
  provide(CHECK, watchOver)
  return {
    valid: computed(() => form.meta.value.valid),
    /** Checks every field and shows what is wrong. */
    validate: async () => (await form.validate()).valid,
    /** Messages by field id, for what only the backend can know. */
    setMessages: (messages: Record<string, string | undefined>) => form.setErrors(messages),
  }
}
