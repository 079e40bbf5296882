export interface Point {
  lat: number
  lng: number
}

/** Calls `found` once with the device's position, or `failed` once it can't be had. Gives back how to stop waiting. */
export function findPosition(found: (point: Point) => void, failed: () => void): () => void {
  const { geolocation } = navigator
  if (!geolocation) {
    failed()
    return () => {}
  }
  const stop = () => geolocation.clearWatch(watch)
  const watch = geolocation.watchPosition(
    ({ coords }) => {
      stop()
      found({ lat: coords.latitude, lng: coords.longitude })
    },
    () => {
      stop()
      failed()
    },
    { enableHighAccuracy: true, timeout: 20_000, maximumAge: 60_000 },
  )
  return stop
}
