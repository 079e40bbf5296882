import { cameraAllowed } from '@/phone/scanner'
import { sessionValue } from '@/session'

/** The device step opens its scanner as soon as this is set, and sets it back. */
export const scanAtOnce = sessionValue(false)

/** Lets the device step start with the scanner where the camera is allowed already. */
export async function scanIfAllowed() {
  scanAtOnce.value = await cameraAllowed()
}
