import { Capacitor } from '@capacitor/core'

/** Whether the app runs in its native shell. In a browser the phone services have web equivalents. */
export const isPhone = Capacitor.isNativePlatform()
