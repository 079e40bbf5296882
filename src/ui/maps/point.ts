/** Decimal degrees. */
export interface MapPoint {
  lat: number
  lng: number
}

/**
 * Two absent points are the same, whether null or undefined.
 */
export const samePoint = (a?: MapPoint | null, b?: MapPoint | null) => a?.lat === b?.lat && a?.lng === b?.lng
