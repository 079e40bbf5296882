import { ref } from 'vue'

/** Name of the alarm that the list brings into view when it opens. */
export const justSaved = ref<string>()
