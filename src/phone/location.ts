import { isPhone } from './platform'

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

const SERVICE_IS_OFF = 'OS-PLUG-GLOC-0007'

/** Whether the phone's location service is on; where it is off, its settings open. */
export async function locationIsOn(): Promise<boolean> {
  if (!isPhone) return true
  const { Geolocation } = await import('@capacitor/geolocation')
  try {
    await Geolocation.checkPermissions()
    return true
  } catch (error) {
    if ((error as { code?: string }).code !== SERVICE_IS_OFF) throw error
  }
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.Location, optionIOS: IOSSettings.App })
  return false
}
