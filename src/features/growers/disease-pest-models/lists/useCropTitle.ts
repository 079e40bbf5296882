import { watch } from 'vue'
import { updateTopNavigationData } from '@/notices'
import { t } from '@/texts'

/** Heads the page of a crop's models with the crop's name, which may come late. The label is a text key. */
export function useCropTitle(name: () => string | undefined, label: string, above: string) {
  watch(
    () => `${name() ?? ''} ${t(label)}`.trim(),
    (title) => updateTopNavigationData(title, above),
    { immediate: true },
  )
}
