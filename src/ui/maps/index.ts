/*
 * Offers the map component, whose code loads when first shown.
 */
import { onDemand } from '../onDemand'

export type { MapPoint } from './point'

const LocationMap = onDemand(() => import('./LocationMap.vue'))

export const maps = { LocationMap }
