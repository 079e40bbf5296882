interface Shell {
  isNativePlatform(): boolean
  getPlatform(): 'android' | 'ios'
}

/** The native shell announces itself before any script of the app runs. */
const shell = (globalThis as { Capacitor?: Shell }).Capacitor

/** Whether the app runs in its native shell. In a browser the phone services have web equivalents. */
export const isPhone = !!shell?.isNativePlatform()
export const platform = isPhone ? shell!.getPlatform() : 'web'
