import { defineAsyncComponent } from 'vue'

export * from './refusal'

/** For `showDialog`, on a page whose address holds the plot. */
export const EndSeasonDialog = defineAsyncComponent(() => import('./EndSeasonDialog.vue'))
export { useSeasonEnd } from './useSeasonEnd'
