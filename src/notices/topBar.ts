import { ref } from 'vue'

export interface TopNavigationData {
  title: string
  /** Where back leads when there is no history. */
  lastPage?: string
  additionalLink: { text?: string; link?: string }
}

export const topNavigationData = ref<TopNavigationData>({ title: '', additionalLink: {} })

/** Where back leads, however one came. */
export const pageAbove = ref<string>()

export function updateTopNavigationData(title: string, lastPage?: string, additionalLink = {}) {
  topNavigationData.value = { title, lastPage, additionalLink }
}
