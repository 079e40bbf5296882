import { watch } from 'vue'
import { userId } from '@/backend'
import { getLanguage, language, ready, rememberLanguage } from '@/texts'
import { customer, user } from './account'

/** The profile's language, else the customer's; set when the user or the resolved code changes. */
export function followLanguage() {
  watch(
    () => (customer.value ? `${userId.value ?? ''}/${user.value?.profile?.lang || customer.value.lang || ''}` : ''),
    (resolved) => {
      if (!resolved) return
      language.value = resolved.slice(resolved.indexOf('/') + 1)
      rememberLanguage(getLanguage())
      // Pages behind the sign-in wait for their whole table: the small one for the first screens would come for nothing.
      void ready(getLanguage())
    },
    { immediate: true },
  )
}
