import { ref } from 'vue'

/** Where a newer version of the app can be had; the update notice shows while it is known. */
export const updateUrl = ref('')
