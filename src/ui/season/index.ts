import { onDemand } from '../onDemand'

export * from './endSeasonOf'
export * from './refusal'

/** For `showDialog`, on a page whose address holds the plot. */
export const EndSeasonDialog = onDemand(() => import('./EndSeasonDialog.vue'))
export { useSeasonEnd } from './useSeasonEnd'
