import { onDemand } from '../onDemand'
import type LocationMapType from './LocationMap.vue'

export type { MapPoint } from './point'

const LocationMap: typeof LocationMapType = onDemand(() => import('./LocationMap.vue').then((part) => part.default))

export const maps = { LocationMap }
