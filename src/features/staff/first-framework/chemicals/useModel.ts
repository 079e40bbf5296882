import { computed, watchEffect } from 'vue'
import { call } from '@/backend'
import { updateTopNavigationData } from '@/notices'
import { hasText, t } from '@/texts'
import { useLoad } from '@/ui/useLoad'

/** The name of a disease or pest, which titles the page. */
export function useModel(identifier: string, back: string) {
  const { data } = useLoad(() => call('getModelNameFromIdentifier', identifier))
  const name = computed(() => data.value ?? '')
  watchEffect(() => updateTopNavigationData(hasText(identifier) ? t(identifier) : name.value, back))
  return name
}
