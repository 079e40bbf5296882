import { watch } from 'vue'
import { userId } from '@/backend'
import { loadTexts } from '@/texts/load'
import { language } from '@/texts'
import { customer, user } from './account'

/** The profile's language, else the customer's; set when the user or the resolved code changes. */
export function followLanguage() {
  watch(
    () => (customer.value ? `${userId.value}/${user.value?.profile?.lang || customer.value.lang || ''}` : ''),
    (resolved) => {
      if (!resolved) return
      language.value = resolved.slice(resolved.indexOf('/') + 1)
      void loadTexts(language.value || 'en')
    },
  )
}
