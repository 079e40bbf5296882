import { ref } from 'vue'

export const loaderActive = ref(false)

/** Covers the page area until it is called with false: call it in a `finally`. */
export const setLoaderActive = (show: boolean) => {
  loaderActive.value = show
}
