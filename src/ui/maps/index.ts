import LocationMap from './LocationMap.vue'

export type { MapPoint } from './point'

export const maps = { LocationMap }
